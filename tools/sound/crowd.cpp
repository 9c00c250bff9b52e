/*
 * Makes the sound of many people from a few spoken lines. Gather has a voice made for each head,
 * evens out its loudness and lets Seat mix several altered copies into one stereo wave. MakeCrowd
 * does this once for all its lines, MakeChant once for each word, which it then sets on the beat
 * together with claps. All chance comes from the one Dice handed down, so changing the order of
 * draws changes the result.
 */
#include "crowd.h"

#include <algorithm>
#include <cmath>
#include <sstream>

#include "layers.h"

namespace {

Wave AtEqualLoudness(Wave wave) {
    // The lower bound keeps a silent wave from dividing by zero.
    const double gain = 1 / std::max(Rms(wave), 1e-9);
    for (float& x : wave) x = Sample(x * gain);
    return wave;
}

/// One head heard from its seat.
void Seat(Stereo& crowd, const Wave& voice, double at, bool round, Dice& dice) {
    // The fourth power puts most heads far away: a draw of 0.5 gives near 0.0625 and a gain of
    // 0.32.
    const double near = std::pow(dice.Unit(), 4), side = dice.Unit(), gain = 0.25 + 1.1 * near;
    Wave heard = Resample(voice, dice.Between(0.92, 1.09));
    if (near < 0.6) heard = Filter(std::move(heard), Pass::Low, 2600 + 12000 * near, 0.6);
    // The squares of both factors add up to 1, so the side does not change the power.
    Mix(crowd.left, heard, at, gain * std::sqrt(1 - side), round);
    Mix(crowd.right, heard, at, gain * std::sqrt(side), round);
}

// Filled by position, so the order of the fields matters.
struct Gathering {
    int heads, copies;  // each made voice is heard `copies` times, at another pitch, place and moment
    double women, spread;
    double loop;  // seconds of a loop in which voices come at any time, else 0
};

Stereo Gather(const Gathering& people, const std::vector<Line>& voices, Dice& dice) {
    Stereo crowd{Silence(people.loop), Silence(people.loop)};
    for (int h = 0; h < people.heads; ++h) {
        const Head head{dice.Unit() < people.women};
        const Wave voice = AtEqualLoudness(MakeLine(voices[dice.Below(voices.size())], dice, head));
        for (int c = 0; c < people.copies; ++c) {
            const double at = people.loop > 0 ? dice.Unit() * people.loop : people.spread * std::fabs(dice.Normal());
            Seat(crowd, voice, at, people.loop > 0, dice);
        }
    }
    Level(crowd, 1);
    return crowd;
}

/// Every hand claps together, nearly.
Wave ClapOnce(Dice& dice) {
    Wave clap;
    for (int p = 0; p < 90; ++p)
        Mix(clap, Filter(Burst(dice, 0.0004, dice.Between(0.012, 0.03)), Pass::Band, dice.Between(800, 2600), 1.1),
            std::max(0.0, 0.05 + 0.025 * dice.Normal()), 0.3 + dice.Unit());
    return Level(std::move(clap));
}

}  // namespace

Stereo MakeCrowd(const Line& line, Dice& dice, double loop) {
    const Gathering people{static_cast<int>(line.Plain(0, 60, dice)), static_cast<int>(line.Number("copies", 3, dice)),
                           line.Number("women", 0.35, dice), line.Number("spread", 0.4, dice), loop};
    return Gather(people, line.body, dice);
}

Stereo MakeChant(const Line& line, Dice& dice) {
    const double beat = line.Number("beat", 0.36, dice), beats = line.Number("beats", 4, dice);
    const int rounds = static_cast<int>(line.Number("rounds", 2, dice));
    const std::vector<double> on = line.Numbers("on", {0, 1, 2, 3, 4, 5, 6, 7}, dice), claps = line.Numbers("claps", {}, dice);
    const std::string how =
        " pitch 155~225 size .95..1.1 lively 12 stretch " + std::to_string(line.Number("stretch", 1.1, dice)) + " | raise .5";
    Stereo chant;
    std::istringstream words(line.PlainText(dice));
    std::size_t index = 0;
    for (std::string word; words >> word; ++index) {
        const Line voice = ReadLine("say \"" + word + "\"" + how, line.place);
        // Made once per word and reused in every round.
        const Stereo shout = Gather({30, 5, 0.3, 0.02, 0}, {voice}, dice);
        // With the defaults the third word comes in the second round at (2 + 4) * 0.36 + 0.01 =
        // 2.17 s. More words than entries in "on" make at() throw.
        for (int round = 0; round < rounds; ++round) Mix(chant, shout, (on.at(index) + beats * round) * beat + 0.01, 1);
    }
    for (const double at : claps) {
        const Wave clap = ClapOnce(dice);
        // The claps centre on 0.05 s within their wave, so an early start puts them 0.02 s behind
        // the beat.
        for (int round = 0; round < rounds; ++round) Mix(chant, {clap, clap}, std::max(0.0, (at + beats * round) * beat - 0.03), 0.5);
    }
    return chant;
}
