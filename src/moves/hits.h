#pragma once

struct GameState;
struct PlayerRecord;

/// What blows and falls do to people, and who can reach whom.

int GetDT(GameState&, const PlayerRecord&, double pain);  ///< frames that he stays down
int AddDT(GameState&, double pain);
bool InLine(const GameState&, const PlayerRecord&, const PlayerRecord& other, int rangeY);  ///< in depth, as the ring allows it
bool IsOnCage(const PlayerRecord&);  ///< clings to it or stands on it: no place for a grapple
int GroundReaction(GameState&, PlayerRecord&);  ///< the state into which a blow on the ground sends him
bool RisingImmunity(const GameState&, const PlayerRecord&);  ///< he gets up and is spared
