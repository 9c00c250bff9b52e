#pragma once
struct GameState;

void HangSpeechLight(GameState&);
void LightSpeaker(GameState&);  ///< a frame: in the ring the hall goes dark around whoever speaks, until he has finished
