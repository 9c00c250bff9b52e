#pragma once
#include <cstdint>

/// So often chance is asked for somebody or something suitable: where nothing is, the game must go on.
constexpr int mostTries = 1000;

/// The only source of chance. The same seed gives the same numbers on every machine.
class Random {
public:
    explicit Random(std::uint64_t seed = 1) : state(seed) {}

    /// A real in [0, 1).
    double Real() { return static_cast<double>(Next() >> 11) * 0x1.0p-53; }
    /// A whole number 0..below - 1, all equally likely.
    int Below(int below) { return static_cast<int>(Real() * below); }
    /// A whole number min..max; both ends are half as likely as a value between.
    int Rnd(int min, int max);
    /// A real in [min, max).
    double Decimal(double min, double max) { return min + Real() * (max - min); }
    bool OneIn(int n) { return Below(n) == 0; }

private:
    std::uint64_t Next() {
        std::uint64_t z = (state += 0x9E3779B97F4A7C15u);
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9u;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EBu;
        return z ^ (z >> 31);
    }
    std::uint64_t state;
};
