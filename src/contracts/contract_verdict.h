#pragma once
struct GameState;

/// What the other side says to the terms that were signed; negVerdict. Above 0 is a refusal with its reason.
namespace Verdict { enum : int { YesAllTheSame = -1, Yes = 0, TooMuch = 1, WalkedOut = 99 }; }

void GetContractVerdict(GameState&, int character);  ///< `character` is whose contract it is

/// The two judges: a house judges what the player asks for, somebody else what the player offers him. Each returns the reason to refuse, or 0.
int JudgeAsHouse(GameState&);
int JudgeAsWrestler(GameState&);
bool IsApproach(const GameState&);  ///< he came to the booker by himself
