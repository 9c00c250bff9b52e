#pragma once
#include <cstddef>
#include <cstdint>
#include <functional>
#include <vector>

/// Sounds as numbers: 44100 samples a second, 1 is full scale.
constexpr double kRate = 44100, kPi = 3.14159265358979;
using Wave = std::vector<float>;
struct Stereo {
    Wave left, right;
};
/// A value that moves with time, asked in seconds.
using Curve = std::function<double(double)>;

inline float Sample(double value) { return static_cast<float>(value); }
inline std::size_t Samples(double seconds) { return static_cast<std::size_t>(seconds * kRate); }
inline double Seconds(const Wave& wave) { return static_cast<double>(wave.size()) / kRate; }

/// Long sounds come and go by the hundred: the memory of one serves the next, not the system.
void KeepMemory();

/// Chance that gives the same numbers on every machine.
class Dice {
public:
    explicit Dice(std::uint64_t seed) : state(seed * 0x9E3779B97F4A7C15u + 1) {}
    double Unit();
    double Between(double low, double high) { return low + (high - low) * Unit(); }
    /// Around 0, mostly within 1.
    double Normal();
    std::size_t Below(std::size_t count) { return static_cast<std::size_t>(Unit() * static_cast<double>(count)); }

private:
    std::uint64_t state;
};

/// What sounds can begin as.
Wave Silence(double seconds);
/// White noise that lasts.
Wave Hiss(Dice& dice, double seconds);
/// White noise that rises in `attack` and dies to a thousandth in `decay` seconds.
Wave Burst(Dice& dice, double attack, double decay);
/// One ringing mode: a tone that dies to a thousandth in `decay` seconds. It starts higher by `bend` and sinks at once.
Wave Ring(double hertz, double decay, double bend, double phase);

/// What can be done to them.
enum class Pass { Low, High, Band };
Wave Filter(Wave wave, Pass pass, const Curve& hertz, double q = 0.7);
Wave Filter(Wave wave, Pass pass, double hertz, double q = 0.7);
/// Raises or lowers a region of the spectrum by some decibels.
Wave Equalize(Wave wave, double hertz, double q, double decibels);
/// Sets the highest sample.
Wave Level(Wave wave, double peak = 1);
/// Bends loud samples: glues layers together and lets low sounds be heard on small speakers.
Wave Drive(Wave wave, double amount);
Wave Shape(Wave wave, const Curve& gain);
/// Played faster by `speed`, and so higher.
Wave Resample(const Wave& wave, double speed);
/// Adds a sound. `round` lets what passes the end go on at the start, for loops; otherwise `to` grows.
void Mix(Wave& to, const Wave& from, double at = 0, double gain = 1, bool round = false);

void Mix(Stereo& to, const Stereo& from, double at = 0, double gain = 1, bool round = false);
/// Sets the highest sample of both sides, which keep their balance.
void Level(Stereo& sound, double peak = 1);

/// A dry sound in the middle with its hall on both sides; `seconds` is how long the hall rings at 1 kHz.
Stereo InHall(const Wave& wave, double seconds, double wet, bool round = false);
Stereo InHall(const Stereo& wide, double seconds, double wet, bool round = false);

/// Power by frequency, from 0 to half the sample rate in even steps.
std::vector<double> PowerSpectrum(const Wave& wave);
double Decibels(double ratio);
double FromDecibels(double decibels);
double Peak(const Wave& wave);
double Rms(const Wave& wave);
