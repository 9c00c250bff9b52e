/*
 * Makes human sounds in two ways. A sung cry starts as pulses and breath, computed sample by
 * sample, and runs through a chain of resonances whose tuning follows the mouth while the pulse
 * rate follows the pitch. Spoken words come from Flite, lose their silent ends and are resampled
 * to fit another size of throat. A separate step gives a finished voice the colour of effort by
 * rebalancing its tones and adding breath. Chance comes from the caller's dice, so the order of
 * draws shapes the result.
 */
#include "voice.h"

#include <flite/flite.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <map>

extern "C" {
cst_voice* register_cmu_us_awb(const char* path);
cst_voice* register_cmu_us_slt(const char* path);
}

namespace {

constexpr std::size_t kResonances = 13;  // fewer leave a voice dead above 4 kHz

/// A chain of resonances: each passes on what it rings.
class Resonances {
public:
    // Only the factors change here. The last two outputs of each resonance stay, so a vowel can
    // move in mid-sound without a break. From the fourth on they stand 1000 Hz apart: k = 5 gives
    // 3500 + 2000 = 5500 Hz at size 1. One at 20000 Hz or above gets no feedback and an input of
    // 1, so it passes the sound unchanged.
    void Form(const Vowel& vowel, double effort, double size) {
        for (std::size_t k = 0; k < kResonances; ++k) {
            const double upper = static_cast<double>(k) - 3;
            const double hertz = size * (k == 0 ? vowel.first : k == 1 ? vowel.second : k == 2 ? vowel.third : 3500 + 1000 * upper);
            const double width = size * (k == 0 ? 70 + 60 * effort : k == 1 ? 95 : k == 2 ? 140 : 250 + 90 * upper);
            const double r = std::exp(-kPi * width / kRate);
            const bool heard = hertz < 20000;
            back[k] = heard ? -r * r : 0;
            recent[k] = heard ? 2 * r * std::cos(2 * kPi * hertz / kRate) : 0;
            // Keeps the gain at 0 Hz at 1, whatever the vowel.
            input[k] = 1 - recent[k] - back[k];
        }
    }
    double Pass(double x) {
        for (std::size_t k = 0; k < kResonances; ++k) {
            const double y = input[k] * x + recent[k] * last[k] + back[k] * beforeLast[k];
            beforeLast[k] = last[k];
            last[k] = x = y;
        }
        return x;
    }

private:
    std::array<double, kResonances> input{}, recent{}, back{}, last{}, beforeLast{};
};

/// Where a list of points spread evenly over 0..1 stands at x: between which two, and how far.
struct Between {
    std::size_t from, to;
    double part;
};
// Needs at least one point, as count - 1 is unsigned. With three points, x = 0.6 gives place 1.2:
// from 1 to 2, with u = 0.2 eased to 0.104. At x = 1 both indices are the last point.
Between PointsAt(std::size_t count, double x) {
    const double place = std::clamp(x, 0.0, 1.0) * static_cast<double>(count - 1);
    const std::size_t from = std::min(static_cast<std::size_t>(place), count - 1);
    const double u = place - static_cast<double>(from);
    return {from, std::min(from + 1, count - 1), u * u * (3 - 2 * u)};
}

double PitchAt(const std::vector<double>& pitch, double x) {
    const Between at = PointsAt(pitch.size(), x);
    return pitch[at.from] + (pitch[at.to] - pitch[at.from]) * at.part;
}

Vowel VowelAt(const std::vector<Vowel>& mouth, double x) {
    const Between at = PointsAt(mouth.size(), x);
    const Vowel &a = mouth[at.from], &b = mouth[at.to];
    return {a.first + (b.first - a.first) * at.part, a.second + (b.second - a.second) * at.part, a.third + (b.third - a.third) * at.part};
}

/// The pulses of the vocal cords, never two alike.
class Cords {
public:
    Cords(const Throat& throat, Dice& dice) : throat(throat), dice(dice), vibrato(dice.Between(4.8, 6.8)), flutter(dice.Between(45, 85)) {
        for (Wobble& w : wobbles) w = {dice.Between(0.7, 3.5), dice.Between(0, 6.28)};
    }
    double At(double t) {
        // The count starts at -1, so the very first call finds a pitch before the phase needs one.
        if (++sample % 16 == 0) {
            pitch = PitchAt(throat.pitch, t / throat.length) * (1 + Drift(t));
            torn = 1 - throat.rough * 0.5 * (0.5 + 0.5 * std::sin(2 * kPi * flutter * t));
        }
        phase += pitch * (1 + unevenPitch) / kRate;
        if (phase >= 1) NextPulse();
        const double open = phase / (0.72 - 0.22 * throat.effort);
        // This curve sums to zero over the open phase and ends at -1, so the cords shut with a
        // sharp edge, rich in high tones. Effort shortens the open phase from 0.72 of a pulse to
        // 0.5.
        double flow = open < 1 ? (2 * open - 3 * open * open) * strength : 0;
        flow *= torn;
        flow += dice.Normal() * throat.breath * (open < 1 ? 1 : 0.35);
        dulled += (0.12 + 0.8 * throat.effort) * (flow - dulled);  // a soft voice is dull
        return dulled;
    }

private:
    struct Wobble {
        double rate, phase;
    };

    // At most 0.01 + 3 * 0.009 = 0.037 either way, which is less than a semitone.
    double Drift(double t) const {
        double drift = 0.01 * std::sin(2 * kPi * vibrato * t);
        for (const Wobble& w : wobbles) drift += 0.009 * std::sin(w.phase + 2 * kPi * w.rate * t);
        return drift;
    }
    void NextPulse() {
        // Keeps the remainder: setting the phase to 0 would round each pulse to whole samples and
        // put the pitch off.
        phase -= 1;
        weak = !weak;
        unevenPitch = dice.Normal() * (0.004 + 0.03 * throat.rough);
        // In a rough voice every second pulse is weaker, which adds a tone an octave below.
        strength = 1 + dice.Normal() * (0.04 + 0.25 * throat.rough) - (weak ? 0.7 * throat.rough : 0);
    }

    // Held by reference: both must outlive the cords.
    const Throat& throat;
    Dice& dice;
    double vibrato, flutter, phase = 0, strength = 1, unevenPitch = 0, dulled = 0;
    double pitch = 0, torn = 1;  // they move slowly: found anew every 16 samples
    int sample = -1;
    std::array<Wobble, 3> wobbles{};
    bool weak = false;
};

cst_voice* Speaker(bool woman) {
    // Flite must be initialised before a voice is registered. The statics run in this order, once,
    // on the first call.
    static cst_voice* const man = (flite_init(), register_cmu_us_awb(nullptr));
    static cst_voice* const her = register_cmu_us_slt(nullptr);
    return woman ? her : man;
}

/// Speaking voices begin and end with silence.
Wave WithoutSilence(const Wave& wave) {
    std::size_t from = 0, to = wave.size();
    while (from < to && std::fabs(wave[from]) < 0.006) ++from;  // an f or th is soft
    while (to > from && std::fabs(wave[to - 1]) < 0.01) --to;
    // Steps back 32 samples so that the quiet beginning of the first sound survives.
    from = from > 32 ? from - 32 : 0;
    return Wave(wave.begin() + static_cast<std::ptrdiff_t>(from), wave.begin() + static_cast<std::ptrdiff_t>(to));
}

Wave SoftEnds(Wave wave, double seconds) {
    const double length = Seconds(wave);
    // The burst of a "t" lasts 10 ms: it must not be faded away.
    return Shape(std::move(wave), [=](double t) { return std::min({1.0, t / 0.002, (length - t) / seconds}); });
}

}  // namespace

Wave Sing(const Throat& throat, Dice& dice) {
    Wave wave = Silence(throat.length);
    Cords cords(throat, dice);
    Resonances resonances;
    for (std::size_t i = 0; i < wave.size(); ++i) {
        const double t = static_cast<double>(i) / kRate;
        if (i % 32 == 0) resonances.Form(VowelAt(throat.mouth, t / throat.length), throat.effort, throat.size);
        // If attack and release overlap, the swell never reaches 1: a length of 0.1 with 0.03 and
        // 0.12 peaks at 0.67, eased to 0.74.
        const double swell = std::clamp(std::min(t / throat.attack, (throat.length - t) / throat.release), 0.0, 1.0);
        wave[i] = Sample(resonances.Pass(cords.At(t)) * swell * swell * (3 - 2 * swell));
    }
    return wave;
}

Vowel VowelNamed(const std::string& name) {
    static const std::map<std::string, Vowel> vowels{{"a", {850, 1250, 2600}},  {"e", {600, 1850, 2550}}, {"i", {330, 2200, 2950}},
                                                     {"o", {480, 850, 2500}},   {"u", {340, 750, 2300}},  {"uh", {640, 1150, 2450}},
                                                     {"ae", {780, 1650, 2500}}, {"b", {280, 900, 2300}}};
    const auto found = vowels.find(name);
    if (found != vowels.end()) return found->second;
    std::fprintf(stderr, "No vowel is called \"%s\"\n", name.c_str());
    std::exit(1);
}

Wave Say(const Words& words) {
    cst_voice* const speaker = Speaker(words.woman);
    // Resampling by `size` raises the pitch and shortens the words, so both are countered
    // beforehand. For 220 Hz at size 1.17 Flite speaks at 188 Hz and 1.17 times as slowly;
    // afterwards pitch and length are right and only the resonances have moved up.
    feat_set_float(speaker->features, "int_f0_target_mean", Sample(words.pitch / words.size));
    feat_set_float(speaker->features, "int_f0_target_stddev", Sample(words.lively));
    feat_set_float(speaker->features, "duration_stretch", Sample(words.stretch * words.size));
    cst_wave* const spoken = flite_text_to_wave(words.text.c_str(), speaker);
    Wave wave(static_cast<std::size_t>(spoken->num_samples));
    for (std::size_t i = 0; i < wave.size(); ++i) wave[i] = Sample(spoken->samples[i] / 32768.0);
    // Has to be read before the wave is deleted.
    const double speed = spoken->sample_rate * words.size / kRate;
    delete_wave(spoken);
    return Filter(SoftEnds(Resample(WithoutSilence(wave), speed), 0.009), Pass::Low, 7600 * words.size);
}

Wave Raise(Wave voice, double effort, Dice& dice, double air) {
    Wave loud = Filter(voice, Pass::High, 150 + 500 * effort, 0.6);
    Mix(loud, Filter(std::move(voice), Pass::High, 1500, 0.6), 0, 0.5 + 1.5 * effort);
    loud = Level(std::move(loud));
    Wave breath = loud;
    double strength = 0;
    // The noise follows a running average of the voice's loudness, over some 250 samples, so
    // breath is heard only around the words.
    for (float& x : breath) {
        strength += 0.004 * (std::fabs(static_cast<double>(x)) - strength);
        x = Sample(dice.Normal() * strength);
    }
    Mix(loud, Filter(Filter(std::move(breath), Pass::Band, 5500, 0.5), Pass::Low, 8000, 0.6), 0, air * 3);
    return loud;
}
