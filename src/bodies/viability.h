#pragma once

struct GameState;
struct PlayerRecord;

/// What a body's state allows.

/// How others can hit it now. From hands and knees on, it counts as down.
namespace Reach { enum : int { None, Standing, Low, HandsAndKnees, Lying }; }
int AttackViable(const GameState&, const PlayerRecord&);
bool FocViable(const GameState&, const PlayerRecord&);      ///< its player may choose another opponent
bool GrimaceViable(const GameState&, const PlayerRecord&);  ///< the face may show effort or pain
