#pragma once
#include <string_view>

struct GameState;

void PostMessage(GameState&, std::string_view script);  ///< the caption slides in
void AddTagline(GameState&, int character);             ///< right after his name was posted: his titles or where he comes from
void RunBanner(GameState&);                             ///< one frame, while comTim runs
void HideBannerWords(GameState&);                       ///< until its next frame
