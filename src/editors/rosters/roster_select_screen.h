#pragma once
struct GameState;

/// The signs of the federations: whose roster is to be seen, or who gets somebody new.
void SetUpRosterSelect(GameState&);
void RosterSelectScreen(GameState&);
