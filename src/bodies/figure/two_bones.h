#pragma once

struct Spot { double x = 0, y = 0; };

double Shortest(double degrees);  ///< the same direction within -180..180

/// Two bones that reach for a point.
enum class Bend { Elbow, Knee };  ///< elbows bend forward, knees back
struct Reach { double upper = 0, lower = 0, missedBy = 0; };  ///< screen directions, 0 hanging, 90 ahead

Reach ReachFor(Spot joint, Spot target, double upperLength, double lowerLength, Bend);
