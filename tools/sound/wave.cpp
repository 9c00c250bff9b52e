#include "wave.h"

#include <algorithm>
#include <cmath>
#include <complex>

using Spectrum = std::vector<std::complex<double>>;

double Dice::Unit() {
    state ^= state << 13;
    state ^= state >> 7;
    state ^= state << 17;
    return static_cast<double>(state >> 11) * 0x1.0p-53;
}

double Dice::Normal() {
    double sum = 0;
    for (int i = 0; i < 6; ++i) sum += Unit();
    return (sum - 3) * 1.414;
}

Wave Silence(double seconds) { return Wave(Samples(std::max(0.0, seconds))); }

Wave Hiss(Dice& dice, double seconds) {
    Wave wave = Silence(seconds);
    for (float& x : wave) x = Sample(dice.Normal());
    return wave;
}

Wave Burst(Dice& dice, double attack, double decay) {
    return Shape(Hiss(dice, attack + decay), [=](double t) { return t < attack ? t / attack : std::exp(-6.9 * (t - attack) / decay); });
}

Wave Ring(double hertz, double decay, double bend, double phase) {
    Wave wave = Silence(decay);
    for (std::size_t i = 0; i < wave.size(); ++i) {
        const double t = static_cast<double>(i) / kRate;
        phase += 2 * kPi * hertz * (1 + bend * std::exp(-t * 40)) / kRate;
        wave[i] = Sample(std::sin(phase) * std::exp(-6.9 * t / decay) * std::min(1.0, t / 0.0006));
    }
    return wave;
}

Wave Filter(Wave wave, Pass pass, const Curve& hertz, double q) {
    double first = 0, second = 0, g = 0;
    const double damping = 1 / q;
    for (std::size_t i = 0; i < wave.size(); ++i) {
        if (i % 32 == 0) g = std::tan(kPi * std::clamp(hertz(static_cast<double>(i) / kRate), 5.0, 20000.0) / kRate);
        const double high = (wave[i] - first * (damping + g) - second) / (1 + g * (g + damping));
        const double band = g * high + first;
        first = g * high + band;
        const double low = g * band + second;
        second = g * band + low;
        wave[i] = Sample(pass == Pass::Low ? low : pass == Pass::High ? high : damping * band);
    }
    return wave;
}

Wave Filter(Wave wave, Pass pass, double hertz, double q) {
    return Filter(
        std::move(wave), pass, [=](double) { return hertz; }, q);
}

Wave Equalize(Wave wave, double hertz, double q, double decibels) {
    const Wave region = Filter(wave, Pass::Band, hertz, q);
    Mix(wave, region, 0, FromDecibels(decibels) - 1);
    return wave;
}

Wave Level(Wave wave, double peak) {
    const double gain = peak / std::max(Peak(wave), 1e-9);
    for (float& x : wave) x = Sample(x * gain);
    return wave;
}

Wave Drive(Wave wave, double amount) {
    for (float& x : wave) x = Sample(std::tanh(x * amount));
    return wave;
}

Wave Shape(Wave wave, const Curve& gain) {
    for (std::size_t i = 0; i < wave.size(); ++i) wave[i] = Sample(wave[i] * gain(static_cast<double>(i) / kRate));
    return wave;
}

Wave Resample(const Wave& wave, double speed) {
    if (wave.size() < 4) return wave;
    Wave out(static_cast<std::size_t>(static_cast<double>(wave.size() - 3) / speed));
    for (std::size_t i = 0; i < out.size(); ++i) {
        const double place = static_cast<double>(i) * speed;
        const std::size_t k = static_cast<std::size_t>(place);
        const double u = place - static_cast<double>(k);
        const double a = wave[k ? k - 1 : 0], b = wave[k], c = wave[k + 1], d = wave[k + 2];
        out[i] = Sample(b + 0.5 * u * (c - a + u * (2 * a - 5 * b + 4 * c - d + u * (3 * (b - c) + d - a))));
    }
    return out;
}

void Mix(Wave& to, const Wave& from, double at, double gain, bool round) {
    const std::size_t start = Samples(std::max(0.0, at));
    if (round) {
        for (std::size_t i = 0; i < from.size(); ++i) to[(start + i) % to.size()] += Sample(gain * from[i]);
        return;
    }
    if (to.size() < start + from.size()) to.resize(start + from.size());
    for (std::size_t i = 0; i < from.size(); ++i) to[start + i] += Sample(gain * from[i]);
}

void Mix(Stereo& to, const Stereo& from, double at, double gain, bool round) {
    Mix(to.left, from.left, at, gain, round);
    Mix(to.right, from.right, at, gain, round);
}

void Level(Stereo& sound, double peak) {
    const double gain = peak / std::max({Peak(sound.left), Peak(sound.right), 1e-9});
    for (Wave* side : {&sound.left, &sound.right})
        for (float& x : *side) x = Sample(x * gain);
}

namespace {

/// Takes sounds of one size to their spectra and back.
class Fourier {
public:
    explicit Fourier(std::size_t size) : turns(size / 2) {
        for (std::size_t k = 0; k < turns.size(); ++k)
            turns[k] = std::polar(1.0, -2 * kPi * static_cast<double>(k) / static_cast<double>(size));
        for (std::size_t half = 1; half < size; half <<= 1)
            for (std::size_t k = 0; k < half; ++k) rows.push_back(turns[k * (size / 2 / half)]);
    }
    void Forth(Spectrum& a) const { Transform(a); }

    Spectrum Of(const Wave& wave) const {
        Spectrum spectrum(2 * turns.size());
        for (std::size_t i = 0; i < wave.size(); ++i) spectrum[i] = wave[i];
        Transform(spectrum);
        return spectrum;
    }

    /// The real part of what comes back is the sound.
    void Back(Spectrum& spectrum) const {
        for (auto& x : spectrum) x = std::conj(x) / static_cast<double>(spectrum.size());
        Transform(spectrum);
    }

private:
    void Transform(Spectrum& a) const {
        const std::size_t n = a.size();
        for (std::size_t i = 1, j = 0; i < n; ++i) {
            std::size_t bit = n >> 1;
            for (; j & bit; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) std::swap(a[i], a[j]);
        }
        const std::complex<double>* row = rows.data();  // each round's own turns, side by side
        for (std::size_t half = 1; half < n; row += half, half <<= 1)
            for (std::size_t i = 0; i < n; i += 2 * half)
                for (std::size_t k = 0; k < half; ++k) {
                    double* const one = reinterpret_cast<double*>(&a[i + k]);
                    double* const other = reinterpret_cast<double*>(&a[i + k + half]);
                    const double turnX = row[k].real(), turnY = row[k].imag();
                    const double x = other[0] * turnX - other[1] * turnY, y = other[0] * turnY + other[1] * turnX;
                    other[0] = one[0] - x, other[1] = one[1] - y;
                    one[0] += x, one[1] += y;
                }
    }

    Spectrum turns, rows;
};

/// Every sample of the sound starts the hall's answer anew. Long sounds go through in pieces, two at a time.
Wave Convolve(const Wave& wave, const Wave& answer) {
    std::size_t size = 1;
    while (size < 2 * answer.size()) size <<= 1;
    const std::size_t piece = size - answer.size();
    const Fourier fourier(size);
    const Spectrum hall = fourier.Of(answer);
    Wave out(wave.size() + answer.size());
    for (std::size_t start = 0; start < wave.size(); start += 2 * piece) {
        Spectrum part(size);
        for (std::size_t i = 0; i < piece; ++i)
            part[i] = {start + i < wave.size() ? wave[start + i] : 0.0, start + piece + i < wave.size() ? wave[start + piece + i] : 0.0};
        fourier.Forth(part);
        for (std::size_t i = 0; i < size; ++i) part[i] = {part[i].real() * hall[i].real() - part[i].imag() * hall[i].imag(), part[i].real() * hall[i].imag() + part[i].imag() * hall[i].real()};
        fourier.Back(part);
        for (std::size_t i = 0; i < size && start + i < out.size(); ++i) out[start + i] += Sample(part[i].real());
        for (std::size_t i = 0; i < size && start + piece + i < out.size(); ++i) out[start + piece + i] -= Sample(part[i].imag());
    }
    return out;
}

/// What a hall answers to a click: some early walls, then noise whose high part dies first.
Wave HallAnswer(std::uint64_t seed, double seconds) {
    constexpr double delay = 0.012;
    struct Region {
        double hertz, length, gain;
    };
    Dice dice(seed);
    Wave answer = Silence(delay + seconds * 1.3);
    for (const Region& region :
         {Region{150, 1.15, 0.9}, Region{500, 1.1, 1}, Region{1500, 1, 1}, Region{4000, 0.6, 0.8}, Region{9000, 0.3, 0.5}})
        Mix(answer, Filter(Burst(dice, 0.02, region.length * seconds), Pass::Band, region.hertz, 0.8), delay, region.gain * 0.02);
    for (int wall = 0; wall < 9; ++wall) {
        const std::size_t at = Samples(delay + 0.045 * dice.Unit());
        if (at < answer.size()) answer[at] += Sample((dice.Unit() < 0.5 ? -0.25 : 0.25) * dice.Between(0.4, 1));
    }
    return answer;
}

Wave WithHall(const Wave& wave, std::uint64_t side, double seconds, double wet, bool round) {
    if (wet <= 0 || wave.empty()) return wave;
    Wave out = wave;
    Mix(out, Convolve(wave, HallAnswer(side, seconds)), 0, wet, round);
    return out;
}

}  // namespace

Stereo InHall(const Wave& wave, double seconds, double wet, bool round) { return InHall(Stereo{wave, wave}, seconds, wet, round); }

Stereo InHall(const Stereo& wide, double seconds, double wet, bool round) {
    return {WithHall(wide.left, 2, seconds, wet, round), WithHall(wide.right, 3, seconds, wet, round)};
}

std::vector<double> PowerSpectrum(const Wave& wave) {
    constexpr std::size_t size = 8192, step = size / 2;
    const Fourier fourier(size);
    std::vector<double> power(size / 2);
    Wave padded(step);  // so that a blow at the very start counts in full
    padded.insert(padded.end(), wave.begin(), wave.end());
    padded.resize(padded.size() + size);
    for (std::size_t start = 0; start + size <= padded.size(); start += step) {
        Wave window(padded.begin() + static_cast<std::ptrdiff_t>(start), padded.begin() + static_cast<std::ptrdiff_t>(start + size));
        for (std::size_t i = 0; i < size; ++i) window[i] *= Sample(std::sin(kPi * static_cast<double>(i) / size));
        const Spectrum spectrum = fourier.Of(window);
        for (std::size_t i = 0; i < power.size(); ++i) power[i] += std::norm(spectrum[i]);
    }
    return power;
}

double Decibels(double ratio) { return 20 * std::log10(std::max(ratio, 1e-9)); }
double FromDecibels(double decibels) { return std::pow(10, decibels / 20); }

double Peak(const Wave& wave) {
    double peak = 0;
    for (const float x : wave) peak = std::max(peak, std::fabs(static_cast<double>(x)));
    return peak;
}

double Rms(const Wave& wave) {
    double sum = 0;
    for (const float x : wave) sum += static_cast<double>(x) * x;
    return std::sqrt(sum / static_cast<double>(std::max<std::size_t>(wave.size(), 1)));
}
