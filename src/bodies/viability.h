#pragma once

struct GameState;
struct PlayerRecord;

/// What a body's state allows, so that everybody who asks hears the same.

/// How high a body can be hit.
namespace Reach { enum : int { None, Standing, Low, HandsAndKnees, Lying }; }
int AttackViable(const GameState&, const PlayerRecord&);

namespace TauntFit { enum : int { None, WholeBody, UpperBody }; }
int TauntViable(const PlayerRecord&);

bool CollapseViable(const GameState&, const PlayerRecord&);
bool KnockViable(const GameState&, const PlayerRecord&);    ///< his moving mass knocks over what is in its way
bool FocViable(const GameState&, const PlayerRecord&);      ///< the controls may choose whom he means
bool PlaysAlong(const GameState&, const PlayerRecord&);    ///< a trainer, who lets his student do what he wants
bool GrimaceViable(const GameState&, const PlayerRecord&);  ///< the face may show effort or pain
