/*
 * Measures loudness in three stages: two filters imitate the ear, the power of both sides is
 * gathered in 100 ms steps, and overlapping 400 ms blocks are built from those steps. The loudest
 * block gives one result; the other is the mean of the blocks that pass two gates.
 */
#include "loudness.h"

#include <algorithm>
#include <cmath>

namespace {

// The coefficients are already divided by a0. Run overwrites the samples and starts from silence
// each time, so one side leaves nothing behind for the next.
struct Biquad {
    double b0, b1, b2, a1, a2;

    void Run(std::vector<double>& samples) const {
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (double& x : samples) {
            const double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            x2 = x1;
            x1 = x;
            y2 = y1;
            y1 = y;
            x = y;
        }
    }
};

/// The head lifts what lies above 1700 Hz ...
Biquad HeadShelf() {
    const double k = std::tan(kPi * 1681.974450955533 / kRate), q = 0.7071752369554196;
    // The gain is 1 at 0 Hz and rises to `high`, about 1.58 or 4 dB, at the top.
    const double high = std::pow(10, 3.999843853973347 / 20), middle = std::pow(high, 0.4996667741545416), a0 = 1 + k / q + k * k;
    return {(high + middle * k / q + k * k) / a0, 2 * (k * k - high) / a0, (high - middle * k / q + k * k) / a0, 2 * (k * k - 1) / a0,
            (1 - k / q + k * k) / a0};
}

/// ... and the ear misses what lies below 40.
Biquad EarHighPass() {
    const double k = std::tan(kPi * 38.13547087602444 / kRate), q = 0.5003270373238773, a0 = 1 + k / q + k * k;
    return {1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0};
}

/// Power of both sides together, in steps of 100 ms.
std::vector<double> HeardPower(const Stereo& sound) {
    const std::size_t step = Samples(0.1);
    // The extra step holds the samples left over at the end.
    std::vector<double> power(sound.left.size() / step + 1);
    for (const Wave* side : {&sound.left, &sound.right}) {
        std::vector<double> heard(side->begin(), side->end());
        HeadShelf().Run(heard);
        EarHighPass().Run(heard);
        for (std::size_t i = 0; i < heard.size(); ++i) power[i / step] += heard[i] * heard[i] / static_cast<double>(step);
    }
    return power;
}

double Lufs(double power) { return -0.691 + 10 * std::log10(std::max(power, 1e-10)); }

// Averages power, not decibels. If no block passes it gives 0, which Lufs turns into its floor of
// -100.691.
double MeanAbove(const std::vector<double>& blocks, double gate) {
    double sum = 0, count = 0;
    for (const double block : blocks)
        if (Lufs(block) > gate) sum += block, ++count;
    return count > 0 ? sum / count : 0;
}

}  // namespace

Loudness Measure(const Stereo& sound) {
    std::vector<double> power = HeardPower(sound), blocks;
    // Padding with silence gives even the shortest sound one whole block.
    power.resize(std::max<std::size_t>(power.size(), 4));
    for (std::size_t i = 0; i + 4 <= power.size(); ++i) blocks.push_back((power[i] + power[i + 1] + power[i + 2] + power[i + 3]) / 4);
    const double heard = MeanAbove(blocks, -70);
    // The second gate lies 10 below the mean of the first pass: a mean of -20 drops blocks at -30
    // or less.
    return {Lufs(*std::max_element(blocks.begin(), blocks.end())), Lufs(MeanAbove(blocks, Lufs(heard) - 10))};
}
