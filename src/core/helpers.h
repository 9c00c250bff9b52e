#pragma once
#include <algorithm>
#include <cmath>
#include <iterator>

class Clip;
struct GameState;

constexpr double PI = 3.141592653589793;

/// Cuts a fraction toward zero; what is not finite is 0.
inline int Whole(double value) { return std::isfinite(value) ? static_cast<int>(std::clamp(value, -2147483648.0, 2147483647.0)) : 0; }

/// The nearest whole number; halves go upward, so -2.5 gives -2.
inline int Rounded(double value) { return Whole(std::floor(value + 0.5)); }

/// Gives one family of fields its start values: Reset<MatchTallies>(game).
template <class Family, class Owner>
void Reset(Owner& owner) {
    static_cast<Family&>(owner) = Family();
}

/// Takes one off a timer that still runs.
template <class Number>
void CountDown(Number& timer) {
    if (timer > 0) timer -= 1;
}

// ---- Chance ----

int Rnd(GameState&, int min, int max);                     ///< min..max; both ends are half as likely as a value between
int RandomBetween(GameState&, int min, int max);           ///< the same
double RandomDecimal(GameState&, double min, double max);  ///< a real in [min, max)
double RndDec(GameState&, double min, double max);         ///< the same

/// An entry from `min` on; the first and the last are half as likely as the others.
template <class List>
const auto& RndArray(GameState& game, const List& list, int min) {
    return list[Rnd(game, min, static_cast<int>(std::size(list)) - 1)];
}

template <class List, class Value>
int FindInArray(const List& list, const Value& value) {
    return std::find(std::begin(list), std::end(list), value) != std::end(list) ? 1 : 0;
}

// ---- Distances and angles; y grows downward, angles are degrees clockwise from straight up ----

double FindHighest(double a, double b);
double GetDistance(double sourceX, double sourceY, double destX, double destY);  ///< the larger of both ways
inline bool Within(double value, double least, double most) { return value >= least && value <= most; }
bool Reached(double current, double target, int range);                         ///< edges included
bool ReachedCord(double sX, double sY, double tX, double tY, int range);         ///< within a square
double CleanAngle(double angle);                                                ///< brought into 0..360, both included
double AdvanceX(double angle, double distance);
double AdvanceY(double angle, double distance);
/// Where the straight edge from base to top stands at the height currentY.
double AngleEdgeX(double baseX, double baseY, double topX, double topY, double currentY);

// ---- Numbers ----

double PercentOf(double num, double percent);
double RoundOff(double num, int degree);      ///< the nearest multiple of degree
double DecimalPlace(double num, int places);  ///< 10 keeps one decimal, 100 two

/// Tints a picture and makes it opaque again; set its opacity afterwards.
void ChangeColour(Clip&, double r, double g, double b);
