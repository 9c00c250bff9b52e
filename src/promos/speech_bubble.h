#pragma once

struct GameState;

/// What is seen of a speech: the bubble with its words and answers, who speaks, and what the crowd calls out.

void LoadSpeechBubble(GameState&);
void DisplayPromo(GameState&, bool speaks);                ///< a frame of it; hidden where nobody speaks
void CallOut(GameState&, int cyc, int reaction);           ///< the crowd's answer stands over the stands for a moment
