/*
 * Turns an Ogg file into a row of measurements and keeps them in a text note beside it. A note
 * newer than the sound is read back; otherwise the file is decoded, measured and the note written
 * again. Timing, spectrum, edges, seam and tone work on the average of both sides, while peak,
 * clipping and loudness use the sides themselves. Reading and writing the note go through one
 * shared list of values, whose order is the whole format.
 */
#include "ear.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <fstream>

#include "loudness.h"
#include "ogg.h"

namespace {

// What is opposite on the two sides cancels: 0.5 and -0.5 give 0. The right side must be at least
// as long as the left.
Wave Middle(const Stereo& sound) {
    Wave middle = sound.left;
    for (std::size_t i = 0; i < middle.size(); ++i) middle[i] = (middle[i] + sound.right[i]) / 2;
    return middle;
}

/// Its strength over time, smoothed over 3 ms.
std::vector<double> Strength(const Wave& wave) {
    constexpr std::size_t reach = 66;
    std::vector<double> sums(wave.size() + 1), strength(wave.size());
    // Running sums of the squares turn each window below into one subtraction, however wide it is.
    for (std::size_t i = 0; i < wave.size(); ++i) sums[i + 1] = sums[i] + static_cast<double>(wave[i]) * wave[i];
    for (std::size_t i = 0; i < wave.size(); ++i) {
        // The window is cut off at the ends while the divisor stays 132: at sample 0 only 66
        // values are summed, so a steady sound reads about 0.71 of its strength there.
        const std::size_t from = i > reach ? i - reach : 0, to = std::min(i + reach, wave.size());
        strength[i] = std::sqrt(std::max(0.0, sums[to] - sums[from]) / (2.0 * reach));
    }
    return strength;
}

// Needs at least one sample, because the top is read from the largest element. In silence nothing
// lies above 0, so both searches run to the end and the attack is 0.
void MeasureTimes(Heard& heard, const Wave& wave) {
    const std::vector<double> strength = Strength(wave);
    const double top = *std::max_element(strength.begin(), strength.end());
    const auto firstAbove = [&](double part) {
        return std::find_if(strength.begin(), strength.end(), [&](double x) { return x > part * top; }) - strength.begin();
    };
    heard.attack = 1000 * static_cast<double>(firstAbove(0.9) - firstAbove(0.1)) / kRate;
    // Searching from the end keeps quiet gaps in the middle inside the length.
    std::size_t last = strength.size();
    while (last > 0 && strength[last - 1] < 0.01 * top) --last;
    heard.length = static_cast<double>(last) / kRate;
}

void MeasureSpectrum(Heard& heard, const Wave& wave) {
    const std::vector<double> power = PowerSpectrum(wave);
    const double width = kRate / (2.0 * static_cast<double>(power.size()));
    // Starting just above zero keeps the divisions below valid for silence.
    double whole = 1e-20, balance = 0;
    std::array<double, 5> parts{};
    for (std::size_t i = 0; i < power.size(); ++i) {
        const double hertz = width * static_cast<double>(i);
        if (hertz < 20) continue;
        whole += power[i];
        balance += power[i] * hertz;
        parts[hertz < 120 ? 0 : hertz < 500 ? 1 : hertz < 2000 ? 2 : hertz < 6000 ? 3 : 4] += power[i];
    }
    heard.centre = balance / whole;
    // The added 1e-10 holds an empty band at -100 dB instead of minus infinity. A band with half
    // the power reads about -3.
    for (std::size_t i = 0; i < parts.size(); ++i) heard.shares[i] = 10 * std::log10(parts[i] / whole + 1e-10);
}

/// How much of each moment repeats the one before, as a voice does and noise does not: the middle of all loud moments.
double Tone(const Wave& wave) {
    const Wave low = Filter(Filter(wave, Pass::High, 90), Pass::Low, 2500);
    // These lags are the periods of pitches from 900 down to 85 Hz.
    const std::size_t moment = Samples(0.03), shortest = Samples(1 / 900.0), longest = Samples(1 / 85.0);
    const auto together = [&](std::size_t a, std::size_t b) {
        double sum = 0;
        for (std::size_t i = 0; i < moment; ++i) sum += static_cast<double>(low[a + i]) * low[b + i];
        return sum;
    };
    std::vector<std::pair<double, double>> moments;  // strength and tone
    // The condition leaves room for the longest lag, as the later piece reaches almost to from +
    // longest + moment.
    for (std::size_t from = 0; from + moment + longest < low.size(); from += moment / 2) {
        const double strength = together(from, from);
        // Each product is divided by the strength of both pieces, so an exact repeat gives 1 even
        // if it is quieter. Starting at 0 makes a moment without any likeness count as 0.
        double best = 0;
        for (std::size_t lag = shortest; lag < longest; ++lag)
            best = std::max(best, together(from, from + lag) / std::sqrt(strength * together(from + lag, from + lag) + 1e-12));
        moments.emplace_back(strength, best);
    }
    if (moments.empty()) return 0;
    // Pairs compare by strength first, so this is the loudest moment. Those below a thirtieth of
    // its power, about 15 dB down, do not vote.
    const double top = std::max_element(moments.begin(), moments.end())->first;
    std::vector<double> tones;
    for (const auto& [strength, tone] : moments)
        if (strength > top / 30) tones.push_back(tone);
    std::nth_element(tones.begin(), tones.begin() + static_cast<std::ptrdiff_t>(tones.size() / 2), tones.end());
    return 100 * tones[tones.size() / 2];
}

/// Decibels between the softest and the loudest four seconds.
double Moves(const Stereo& sound) {
    const std::ptrdiff_t piece = static_cast<std::ptrdiff_t>(Samples(4));
    // These starting values also cover sounds shorter than four seconds: no piece is measured, and
    // -100 - 0 is raised to 0.
    double softest = 0, loudest = -100;
    for (std::ptrdiff_t from = 0; from + piece <= static_cast<std::ptrdiff_t>(sound.left.size()); from += piece / 2) {
        const double heard = Measure({{sound.left.begin() + from, sound.left.begin() + from + piece},
                                      {sound.right.begin() + from, sound.right.begin() + from + piece}}).whole;
        softest = std::min(softest, heard);
        loudest = std::max(loudest, heard);
    }
    return std::max(0.0, loudest - softest);
}

/// Music goes back to where its loop begins, other loops to their first sample.
double Seam(const Wave& wave, const Loop& loop) {
    const std::size_t end = loop.length ? loop.start + loop.length : wave.size();
    // 99 stands for a loop that cannot be judged, because it reaches past the end or has fewer
    // than two samples.
    if (end > wave.size() || end < 2) return 99;
    std::vector<double> steps;
    for (std::size_t i = 1; i < end; i += 3) steps.push_back(std::fabs(static_cast<double>(wave[i]) - wave[i - 1]));
    // Taking the 99th percentile keeps a few stray clicks from setting the scale: of 300 steps,
    // the one at index 297 counts.
    const auto large = steps.begin() + static_cast<std::ptrdiff_t>(steps.size() * 99 / 100);
    std::nth_element(steps.begin(), large, steps.end());
    return std::fabs(static_cast<double>(wave[loop.start]) - wave[end - 1]) / (*large + 1e-9);
}

double EdgeLevel(const Wave& wave, std::size_t from) {
    double level = 0;
    for (std::size_t i = from; i < std::min(from + 5, wave.size()); ++i) level = std::max(level, std::fabs(static_cast<double>(wave[i])));
    return Decibels(level);
}

Heard ListenAnew(const std::string& ogg) {
    Loop loop;
    const Stereo sound = ReadOgg(ogg, &loop);
    const Wave middle = Middle(sound);
    Heard heard;
    // Tiny sounds keep the default values. This also keeps size() - 5 below from wrapping round.
    if (middle.size() < 10) return heard;
    heard.peak = Decibels(std::max(Peak(sound.left), Peak(sound.right)));
    const Loudness loudness = Measure(sound);
    heard.loudest = loudness.loudest;
    heard.whole = loudness.whole;
    for (const Wave* side : {&sound.left, &sound.right})
        heard.clipped += static_cast<double>(std::count_if(side->begin(), side->end(), [](float x) { return std::fabs(x) > 0.9999f; }));
    MeasureTimes(heard, middle);
    MeasureSpectrum(heard, middle);
    heard.start = EdgeLevel(middle, 0);
    heard.end = EdgeLevel(middle, middle.size() - 5);
    heard.seam = Seam(middle, loop);
    if (Seconds(middle) < 2) heard.tone = Tone(middle);
    else heard.moves = Moves(sound);
    return heard;
}

/// One line of numbers, always in this order.
template <class Stream, class Values>
void ForEachValue(Stream& stream, Values& heard, void (*each)(Stream&, decltype((heard.peak)))) {
    // A new value makes old notes run short, so they fail to read and are measured anew. Swapping
    // two values keeps the count, and old notes would then be read into the wrong fields.
    for (auto* value : {&heard.peak, &heard.loudest, &heard.whole, &heard.attack, &heard.length, &heard.centre, &heard.clipped,
                        &heard.start, &heard.end, &heard.seam, &heard.tone, &heard.moves})
        each(stream, *value);
    for (auto& share : heard.shares) each(stream, share);
}

}  // namespace

Heard Listen(const std::string& ogg) {
    namespace fs = std::filesystem;
    const std::string note = ogg + ".heard";
    Heard heard;
    if (fs::exists(note) && fs::last_write_time(note) > fs::last_write_time(ogg)) {
        std::ifstream in(note);
        ForEachValue<std::ifstream, Heard>(in, heard, [](std::ifstream& stream, double& value) { stream >> value; });
        // A short or unreadable note leaves the stream failed, and the half-filled result is
        // replaced below.
        if (in) return heard;
    }
    heard = ListenAnew(ogg);
    std::ofstream out(note);
    ForEachValue<std::ofstream, const Heard>(out, heard, [](std::ofstream& stream, const double& value) { stream << value << ' '; });
    return heard;
}
