/*
 * SetUpNegotiations lays out the talk that ContractScreen then advances call by call.
 */
#pragma once
struct GameState;

void SetUpNegotiations(GameState&);
void ContractScreen(GameState&);
