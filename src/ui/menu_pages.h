#pragma once
struct GameState;

void ChangeMenu(GameState&);  ///< boxes and texts of the present page of the title screen or the editor
