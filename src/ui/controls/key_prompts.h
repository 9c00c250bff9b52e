#pragma once
#include <vector>

class Clip;
struct GameState;

void LoadKeyPrompts(GameState&);     ///< pictures of keys or buttons that teach the controls, unless they are switched off
void DisplayKeyPrompts(GameState&);  ///< one frame: what is held lights up and is named
void HideKeyMessage(GameState&);     ///< until the next frame of the match
void RemoveKeyPrompts(GameState&);
void NameControls(GameState&, std::vector<Clip>&);  ///< the same at rest, for whoever wants to read them
