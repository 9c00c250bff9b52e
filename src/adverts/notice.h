#pragma once
#include <string>
#include <string_view>

#include "stage/download.h"
struct GameState;

/// The notice: one line of numbers, with strokes between them, that says once a start what is new outside.
/// It comes from the server or, as long as there is none, with the game. Nobody waits for it.
void AskForNotice(GameState&, const std::string& server, Download::Allows = Download::Allows::EncryptedOnly);
void AwaitNotice(GameState&);  ///< between two frames

void RetrievedOnlineData(GameState&, std::string_view text);
void OnlineFailed(GameState&);

/// A field as a whole number. It is 0 when it is missing, no number, or above the highest.
int NoticeField(const GameState&, std::size_t field, int highest);
