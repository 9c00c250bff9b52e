#pragma once
struct GameState;
struct PlayerRecord;

/// What of a body a place in the world touches.
enum class Touched { Nothing, UpperBody, Legs, Lying };
/// `range` is the margin in percent of his size.
Touched TouchingBody(const GameState&, const PlayerRecord&, double tX, double tY, int range);

/// The compass point around a place that lies nearest to another: 1 above, then clockwise to 8. Four points leave the corners out.
int NearestPoint(double sX, double sY, double tX, double tY, int points);
