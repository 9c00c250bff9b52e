#pragma once

struct GameState;
struct PlayerRecord;

/// Who may take part in the fight, and where the others wait.

bool LegalMan(const GameState&, const PlayerRecord&);

namespace Block { enum : int { Free, OffTheCanvas, OutOfRing }; }
int RingBlock(const GameState&, const PlayerRecord&);  ///< how far the rules let a body into the ring

int TagPosition(const GameState&, int checkX, int checkY);  ///< whose tag corner holds the point, 0 none
/// Tags the partner whom the legal man reaches from where he stands. -1: the computer wants to tag but finds nobody.
int FindTags(GameState&, PlayerRecord&, int aimX, int aimY);

/// A team-mate takes over the legal role, and the control that goes with it. `newbie` 0: the first who can.
void GetNewLegal(GameState&, PlayerRecord& leaver, int newbie);

void CauseChaos(GameState&, int chaos);  ///< for so many frames nobody asks who is legal
