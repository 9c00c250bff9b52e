#pragma once

struct GameState;
struct Picture;

/// What bursts, sprays and pools of one style have in common.

bool IsAllowed(const GameState&, int style);  ///< blood only for those who want to see it
void ShowStyle(Picture&, int style, double alpha);
