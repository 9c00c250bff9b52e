#pragma once
struct GameState;

/// The deal that two sides talk about.

void ContractContext(GameState&);  ///< whose contract it is, and why they talk
void PrepareContract(GameState&);  ///< what is offered first
bool DealChanged(const GameState&);  ///< from that
void PushLuck(GameState&, int decrement);  ///< after a refusal: back to the form, or to the closing words once no chance is left
/// What the form allows: nobody signs for more than he has, or for less than somebody's present house wants.
void KeepTermsWithinBounds(GameState&);
