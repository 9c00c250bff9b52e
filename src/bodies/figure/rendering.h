#pragma once
#include "bodies/limbs.h"

struct GameState;
struct PlayerRecord;
struct Picture;

void RenderFrame(GameState&, PlayerRecord&);  ///< places the 13 limbs of a body for this frame
double SmoothTransition(double current, double target, int transition);
void SharpTransition(const GameState&, PlayerRecord&, int limb, int frame);  ///< the limb takes the pose at once
void SwingRound(PlayerRecord&, Limbs::Set);  ///< he turns: these limbs stay where they were on the screen, and swing into the pose from there
void RollOnto(const GameState&, PlayerRecord&, int pose);  ///< from his back onto his front, or the other way: he faces the other way and stays where he lies

/// Depths of what lies behind all people of a scene without being sorted among them.
constexpr double backgroundDepth = -3e9, panelDepth = -2e9;

void ResetDepth(GameState&);                                ///< a scene begins
int LogEntity(GameState&, Picture* sprite, int displayZ);  ///< registers what is drawn in depth; keeps its place in the list
void DepthSorting(GameState&);
