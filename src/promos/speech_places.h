#pragma once
#include <optional>

struct GameState;
struct PlayerRecord;

/// Where people stand while somebody speaks: side by side, so that every face is seen.

struct SpeechPlace { int x, feet; };

void GatherForSpeech(GameState&);  ///< who is there as a match begins that a speech opens
bool IsSpeechOn(const GameState&); ///< or about to open the match
std::optional<SpeechPlace> FindBetterPlace(GameState&, const PlayerRecord&);  ///< nothing for whoever stands well
