/*
 * Makes one finished sound from a recipe. Forge first picks out the lines about the finish, then
 * makes each remaining line into a stereo layer, mixes it in, and applies drive, hall, trimming
 * and loudness in that order. One Dice runs through all of it, so moving or adding a draw can
 * change every later one. A `loop` above 0 fixes the length at the start and leaves out the
 * trimming.
 */
#include "smith.h"

#include <algorithm>
#include <cmath>

#include "crowd.h"
#include "layers.h"
#include "loudness.h"

namespace {

/// Cut where it has sunk 60 dB, without a click at either end.
void TrimAndFade(Stereo& sound) {
    const double quiet = 0.0015 * std::max(Peak(sound.left), Peak(sound.right));
    std::size_t count = std::min(sound.left.size(), sound.right.size());
    while (count > 100 && std::fabs(sound.left[count - 1]) < quiet && std::fabs(sound.right[count - 1]) < quiet) --count;
    // The fade at the end takes a quarter of the sound, at most 0.03 s: 0.08 s fade over the last
    // 0.02 s.
    const double length = static_cast<double>(count) / kRate, out = std::min(length / 4, 0.03);
    for (Wave* side : {&sound.left, &sound.right}) {
        side->resize(count);
        *side = Shape(std::move(*side), [=](double t) { return std::min({1.0, t / 0.0005, (length - t) / out}); });
        side->insert(side->begin(), Samples(0.002), 0.0f);  // a breath before a sharp blow
    }
}

struct Finish {
    double drive = 0, room = 0.5, wet = 0.1, peak = -3, loop = 0, loud = 0;
};

/// Lines that say how the whole is finished, not what it is made of.
bool IsFinish(const Line& line, Finish& finish, Dice& dice) {
    // The second number serves a line without a value: a bare `drive` means 2, while no such line
    // leaves 0, which is off.
    if (line.verb == "drive") finish.drive = line.Plain(0, 2, dice);
    else if (line.verb == "peak") finish.peak = line.Plain(0, -3, dice);
    else if (line.verb == "loud") finish.loud = line.Plain(0, -12, dice);
    else if (line.verb == "loop") finish.loop = line.Plain(0, 8, dice);
    else if (line.verb == "room") finish.room = line.Plain(0, 0.5, dice), finish.wet = line.Plain(1, 0.1, dice);
    else return false;
    return true;
}

Stereo MakeWide(const Line& line, Dice& dice, double loop) {
    if (line.verb == "crowd") return MakeCrowd(line, dice, loop);
    if (line.verb == "chant") return MakeChant(line, dice);
    const Wave middle = MakeLine(line, dice, {});
    // At 0.5 both sides keep their strength; at 0 the left gets 1.41 times and the right nothing.
    // Values outside 0 to 1 would put a negative number under a root.
    const double side = line.Number("side", 0.5, dice);  // 0 left, 1 right
    Stereo wide{middle, middle};
    for (float& x : wide.left) x = Sample(x * std::sqrt(2 * (1 - side)));
    for (float& x : wide.right) x = Sample(x * std::sqrt(2 * side));
    return wide;
}

}  // namespace

Forged Forge(const std::vector<Line>& recipe, std::uint64_t seed) {
    Dice dice(seed);
    Finish finish;
    // The layers wait for a second pass because `loop` may stand on any line and has to be known
    // before the first is made. The pointers lead into `recipe`.
    std::vector<const Line*> layers;
    for (const Line& line : recipe)
        if (!IsFinish(line, finish, dice)) layers.push_back(&line);
    const bool loops = finish.loop > 0;
    Stereo sound{Silence(finish.loop), Silence(finish.loop)};
    for (const Line* line : layers) {
        const Stereo made = MakeWide(*line, dice, finish.loop);
        // The layer is made once and repeated at each `at`, with its gain drawn anew each time.
        for (const double at : line->Numbers("at", {0}, dice)) Mix(sound, made, at, line->Number("gain", 1, dice), loops);
        line->CheckAllUsed();
    }
    Level(sound, 1);
    if (finish.drive > 0) sound = {Drive(std::move(sound.left), finish.drive), Drive(std::move(sound.right), finish.drive)};
    sound = InHall(sound, finish.room, finish.wet, loops);
    if (!loops) TrimAndFade(sound);
    if (finish.loud < 0) {  // as loud as the others of its kind: what rises above the peak is bent, not cut
        const double top = FromDecibels(finish.peak);
        // Bending takes away some loudness, so it is measured and raised again in each pass.
        for (int pass = 0; pass < 6; ++pass) {
            const double gain = FromDecibels(finish.loud - Measure(sound).loudest);
            for (Wave* side : {&sound.left, &sound.right})
                for (float& x : *side) {
                    // Up to 0.6 of the peak nothing changes; above, 1 becomes 0.6 + 0.4 * tanh(1)
                    // = 0.90, and no input gets beyond 1.
                    const double y = std::fabs(x * gain) / top, bent = y < 0.6 ? y : 0.6 + 0.4 * std::tanh((y - 0.6) / 0.4);
                    x = Sample(std::copysign(bent * top, x));
                }
        }
        return {std::move(sound), loops};
    }
    Level(sound, FromDecibels(finish.peak));
    return {std::move(sound), loops};
}
