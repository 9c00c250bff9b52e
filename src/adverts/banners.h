#pragma once
struct GameState;

void ChangeAdProvider(GameState&);  ///< draws who sells the next banner

/// A banner whose top left corner lies there, in stage pixels.
void ShowAd(GameState&, int startX, int startY, int bannerWidth, int bannerHeight);
void RemoveAd(GameState&);
void MoveAd(GameState&, int newPosition);  ///< notes the side; nothing moves
