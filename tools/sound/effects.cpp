/*
 * Carries out the effects that a recipe line applies to its sound. Apply picks the effect by its
 * verb, reads its values with their defaults and hands the wave on, to a helper here or to the
 * shared wave functions. Values that change over time become curves stretched over the length of
 * the incoming wave.
 */
#include "effects.h"

#include <algorithm>
#include <cmath>

#include "voice.h"

// Needs at least one point, and with octaves none may be zero. Halfway from 200 to 400, octaves
// give about 283 and the straight way 300. A single point gives a constant, and times outside the
// length hold the nearest end.
Curve Through(std::vector<double> points, double length, bool octaves) {
    return [points = std::move(points), length, octaves](double t) {
        const double place = std::clamp(t / length, 0.0, 1.0) * static_cast<double>(points.size() - 1);
        const std::size_t from = static_cast<std::size_t>(place), to = std::min(from + 1, points.size() - 1);
        const double u = place - static_cast<double>(from);
        return octaves ? points[from] * std::pow(points[to] / points[from], u) : points[from] + (points[to] - points[from]) * u;
    };
}

namespace {

Wave Bounce(const Wave& wave, const Line& effect, Dice& dice) {
    Wave out = wave;
    // With the defaults the copies fall at 0.06 s with gain 0.45 and at 0.093 s with gain 0.2025,
    // as each gap is 0.55 of the last.
    double gap = effect.Plain(1, 0.06, dice), at = gap, gain = 1;
    const double shrink = effect.Plain(2, 0.55, dice), weaker = effect.Plain(3, 0.45, dice);
    for (int hop = 0; hop < static_cast<int>(effect.Plain(0, 2, dice)); ++hop, gap *= shrink, at += gap) Mix(out, wave, at, gain *= weaker);
    return out;
}

/// A torn voice: its loudness trembles 50 to 80 times a second.
Wave Flutter(Wave wave, double rate, double depth) {
    // The inner sine bends the rate by about 7 Hz either way, so the tremble is not mechanical.
    // The gain stays between 1 - depth and 1.
    return Shape(std::move(wave), [=](double t) { return 1 - depth * (0.5 + 0.5 * std::sin(2 * kPi * rate * t + 2 * std::sin(23 * t))); });
}

/// Laughter: a voice cut into "ha ha ha".
Wave Chop(Wave wave, double rate, double start) {
    return Shape(std::move(wave), [=](double t) {
        const double x = std::fmod(t * rate + start, 1);
        return x < 0.5 ? std::pow(std::sin(2 * kPi * x), 0.7) : 0.03;
    });
}

/// The whole voice goes up and down with its breath: above 1 it is higher, and quicker.
Wave Glide(const Wave& wave, const Curve& speed) {
    Wave out;
    // The curve is asked at the place in the old wave, not the new one, so it fits the old length.
    // Speeds must be above 0 or the loop would not end.
    for (double place = 0; place + 2 < static_cast<double>(wave.size()); place += speed(place / kRate)) {
        const std::size_t k = static_cast<std::size_t>(place);
        const double u = place - static_cast<double>(k);
        out.push_back(Sample(wave[k] * (1 - u) + wave[k + 1] * u));
    }
    return out;
}

Wave SoftEnds(Wave wave, double seconds) {
    const double length = Seconds(wave);
    return Shape(std::move(wave), [=](double t) { return std::sqrt(std::clamp(std::min(t, length - t) / seconds, 0.0, 1.0)); });
}

}  // namespace

Wave Apply(const Line& effect, Wave wave, Dice& dice) {
    // Taken before any branch moves the wave away, and never 0 because curves divide by it.
    const double length = std::max(Seconds(wave), 0.001);
    const auto curve = [&](bool octaves) {
        if (effect.plain.empty()) effect.Stop("wants a value");
        return Through(Points(effect.plain[0], dice), length, octaves);
    };
    const std::string& verb = effect.verb;
    if (verb == "low" || verb == "high" || verb == "band") {
        const Pass pass = verb == "low" ? Pass::Low : verb == "high" ? Pass::High : Pass::Band;
        const Curve hertz = curve(true);
        return Filter(std::move(wave), pass, hertz, effect.Plain(1, 0.7, dice));
    }
    if (verb == "eq") return Equalize(std::move(wave), effect.Plain(0, 1000, dice), effect.Plain(1, 1, dice), effect.Plain(2, 3, dice));
    if (verb == "drive") return Drive(Level(std::move(wave)), effect.Plain(0, 2, dice));
    if (verb == "level") return Level(std::move(wave));
    if (verb == "swell") return Shape(std::move(wave), curve(false));
    if (verb == "ends") return SoftEnds(std::move(wave), effect.Plain(0, 0.01, dice));
    if (verb == "flutter") return Flutter(std::move(wave), effect.Plain(0, 65, dice), effect.Plain(1, 0.45, dice));
    if (verb == "chop") return Chop(std::move(wave), effect.Plain(0, 5, dice), dice.Unit());
    if (verb == "bounce") return Bounce(wave, effect, dice);
    if (verb == "speed") return Resample(wave, effect.Plain(0, 1, dice));
    if (verb == "glide") return Glide(wave, curve(true));
    if (verb == "raise") return Raise(std::move(wave), effect.Plain(0, 0.5, dice), dice, effect.Plain(1, 0.03, dice));
    // Stop must not return, as there is no wave to give back here.
    effect.Stop("is nothing that can be done to a sound");
}
