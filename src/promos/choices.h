#pragma once

struct GameState;

/// A speech may end in a question with two answers.

namespace TalkStage { enum : int { Speech, Choice, Reply, ContractForm, Signing, ClosingWords }; }  // negStage

bool AwaitsPlayer(const GameState&);      ///< pages do not turn by themselves now
void NextStage(GameState&, int newStage);
/// Whoever still holds what skipped the last page has not read what he is asked: an answer is a press of its own.
bool HeldFromBefore(GameState&, bool mayAnswer);
void TakeAnswer(GameState&);              ///< 1 the upper one, -1 the lower one
void ShowAnswers(GameState&);             ///< in place of what the script says; whoever chooses speaks his answer
