#pragma once
#include <string>

struct GameState;
struct PlayerRecord;

void FacialExpressions(GameState&, PlayerRecord&);  ///< blinking, brows, mouth and blood, after the body was drawn

/// What stands over somebody's head while he moves his lips.
bool MayWhisper(const GameState&, const PlayerRecord&);  ///< the match is rated, labels are shown, and he says nothing yet
void Whisper(PlayerRecord&, const std::string& text, int frames = 100);
