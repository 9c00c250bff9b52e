#pragma once

struct GameState;
struct PlayerRecord;

/// What a body's state allows.
bool GrimaceViable(const GameState&, const PlayerRecord&);  ///< the face may show effort or pain
