#pragma once
struct GameState;

void LoadKeyPrompts(GameState&);     ///< pictures of keys or buttons that teach the controls, unless they are switched off
void DisplayKeyPrompts(GameState&);  ///< one frame: what is held lights up and is named
void RemoveKeyPrompts(GameState&);
