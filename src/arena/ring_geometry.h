#pragma once

struct GameState;
struct PlayerRecord;

/// The ring's outline and what lies in it. The back edge is short and high, the front edge long and low.

void MeasureRing(GameState&);
bool InsideRing(const GameState&, const PlayerRecord&);  ///< by his floor line; aprons and posts belong to the ring
bool InsideRingXY(const GameState&, int checkX, int checkY);
bool BetweenRopes(const GameState&, double x, double ground);  ///< on the mat, and at most leaning into the ropes
bool OpenSpace(const GameState&, int checkX, int checkY);  ///< a falling body may land there: not on an apron

/// By x alone, whatever the depth: no further aside than the ropes at the front, and than the apron at the back or at the front.
bool BetweenFrontPosts(const GameState&, double x);
bool OverRing(const GameState&, double x);
bool BeforeRing(const GameState&, double x);

/// The floor lines of the ropes at the back and at the front, and of the apron's edge before them.
int BackRopes(const GameState&);
int FrontRopes(const GameState&);
int FrontEdge(const GameState&);
/// Where somebody stands on the apron behind the ropes, and on the one before them.
int BackApronY(const GameState&);
int FrontApronY(const GameState&);

/// Where a side of the ring stands at the height y, in whole pixels.
int LeftRopeX(const GameState&, double y);
int RightRopeX(const GameState&, double y);
int LeftEdgeX(const GameState&, double y);  ///< of the apron, where the floor begins
int RightEdgeX(const GameState&, double y);
int LeftFootingX(const GameState&, double y);  ///< where a body stands on the apron
int RightFootingX(const GameState&, double y);
int HalfRing(const GameState&, double y);          ///< from the ring's middle to its side ropes
double SideApronZ(const GameState&, double y);     ///< where bodies on a side apron are drawn: behind the side rope
double BehindRing(double line);                    ///< where people and things beside the ring are drawn: below its canvas
