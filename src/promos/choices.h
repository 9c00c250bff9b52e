#pragma once

struct GameState;

/// A speech may end in a question with two answers.

namespace TalkStage { enum : int { Speech, Choice, Reply, ContractForm, Signing, ClosingWords }; }  // negStage

bool AwaitsPlayer(const GameState&);      ///< pages do not turn by themselves now
void NextStage(GameState&, int newStage);
void TakeAnswer(GameState&);              ///< 1 the upper one, -1 the lower one
void ShowAnswers(GameState&);             ///< in place of what the script says; whoever chooses speaks his answer
