#pragma once
struct CharacterRecord;
struct GameState;

/// The deal that two sides talk about.

int BuyOutOf(const CharacterRecord&);  ///< what his house wants for the weeks that he still owes it
void ContractContext(GameState&);  ///< whose contract it is, and why they talk
void PrepareContract(GameState&);  ///< what is offered first
bool DealChanged(const GameState&);  ///< from that
void PushLuck(GameState&, int decrement);  ///< after a refusal: back to the form, or to the closing words once no chance is left
/// What the form allows: nobody signs for more than he has, or for less than somebody's present house wants.
void KeepTermsWithinBounds(GameState&);
