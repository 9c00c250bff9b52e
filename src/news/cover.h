#pragma once
struct GameState;
struct PlayerRecord;

/// The people on the cover of the page that is read, each frame. Both faces show.
void ShowFigures(GameState&);
bool HidesFace(const PlayerRecord& before, const PlayerRecord& behind);
