#pragma once
struct GameState;

namespace Verdict { enum : int { YesAllTheSame = -1, Yes = 0, TooMuch = 1, WalkedOut = 99 }; }  // negVerdict of a contract; else a reason to refuse

void GetContractVerdict(GameState&, int character);  ///< on the terms that were signed; `character` is whose contract it is
