/*
 * Does the small arithmetic that the rest of the game shares: chance, distances per axis, angles
 * and rounding. The chance functions all end in game.random and so move its sequence on; the
 * others work from their arguments alone.
 */
#include "core/helpers.h"

#include "core/game_state.h"

int Rnd(GameState& game, int min, int max) { return game.random.Rnd(min, max); }
int RandomBetween(GameState& game, int min, int max) { return Rnd(game, min, max); }
double RandomDecimal(GameState& game, double min, double max) { return game.random.Decimal(min, max); }
double RndDec(GameState& game, double min, double max) { return RandomDecimal(game, min, max); }

double FindHighest(double a, double b) { return b > a ? b : a; }
double GetDistance(double sourceX, double sourceY, double destX, double destY) {
    return FindHighest(std::abs(destX - sourceX), std::abs(destY - sourceY));
}

bool Reached(double current, double target, int range) { return Within(current, target - range, target + range); }
bool ReachedCord(double sX, double sY, double tX, double tY, int range) { return Reached(sX, tX, range) && Reached(sY, tY, range); }

double CleanAngle(double angle) {
    if (!std::isfinite(angle)) return 0;
    if (angle > 360) {
        const double rest = std::fmod(angle, 360);
        return rest == 0 ? 360 : rest;  // whole turns end at 360, not at 0
    }
    // The first remainder lies above -360, so one more turn makes it positive: -450 becomes -90,
    // then 270.
    return angle < 0 ? std::fmod(std::fmod(angle, 360) + 360, 360) : angle;
}

// Taking off 90 degrees makes 0 point up: angle 0 gives x 0 and y -distance, angle 90 gives x
// +distance and y 0.
double AdvanceX(double angle, double distance) { return distance * std::cos((angle - 90) * PI / 180); }
double AdvanceY(double angle, double distance) { return distance * std::sin((angle - 90) * PI / 180); }

double AngleEdgeX(double baseX, double baseY, double topX, double topY, double currentY) {
    const double edge = topX - (topX - baseX) * std::abs(currentY - topY) / std::abs(baseY - topY);
    // A base and top at the same height divide by zero; the top's x is the answer then.
    return std::isfinite(edge) ? edge : topX;
}

double PercentOf(double num, double percent) { return num / 100 * percent; }
// Halves go upward: with degree 5, 12 gives 10, 12.5 gives 15 and -7.5 gives -5.
double RoundOff(double num, int degree) { return std::floor(num / degree + 0.5) * degree; }
double DecimalPlace(double num, int places) { return std::floor(num * places + 0.5) / places; }

void ChangeColour(Clip& clip, double r, double g, double b) { clip->Tint(r, g, b); }
