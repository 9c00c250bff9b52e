/*
 * Builds, filters, mixes and measures sounds held as plain lists of samples. Most steps take a
 * wave by value and return it, so they can be nested and moved along without copies, while mixing
 * adds into a wave that the caller owns. Simple sources of noise and tone feed the filters and
 * envelopes. Halls are made from the same noise and laid over a sound by multiplying spectra, and
 * the same Fourier helper serves the measuring of spectra.
 */
#include "wave.h"

#include <fftw3.h>
#include <malloc.h>

#include <algorithm>
#include <cmath>
#include <complex>
#include <mutex>
#include <span>

// Makes glibc take big blocks from the heap and keep up to 1 GiB of freed memory at its top, so
// that long waves reuse pages instead of fetching new ones from the system. Blocks handed out
// earlier stay as they are.
void KeepMemory() {
    mallopt(M_MMAP_MAX, 0);
    mallopt(M_TRIM_THRESHOLD, 1 << 30);
}

// A xorshift generator: its state must not be 0, because it would stay 0 for good. The upper 53
// bits fill a double exactly, giving 0 up to but not including 1.
double Dice::Unit() {
    state ^= state << 13;
    state ^= state >> 7;
    state ^= state << 17;
    return static_cast<double>(state >> 11) * 0x1.0p-53;
}

double Dice::Normal() {
    double sum = 0;
    for (int i = 0; i < 6; ++i) sum += Unit();
    // Six draws have a mean of 3 and a variance of 6 / 12, so 1.414 brings the spread to 1.
    // Results stay within about 4.24 either way.
    return (sum - 3) * 1.414;
}

Wave Silence(double seconds) { return Wave(Samples(std::max(0.0, seconds))); }

Wave Hiss(Dice& dice, double seconds) {
    Wave wave = Silence(seconds);
    for (float& x : wave) x = Sample(dice.Normal());
    return wave;
}

Wave Burst(Dice& dice, double attack, double decay) {
    // e to the power of -6.9 is about 0.001, so `decay` is the time to fall by 60 dB. An attack of
    // 0 skips the division.
    return Shape(Hiss(dice, attack + decay), [=](double t) { return t < attack ? t / attack : std::exp(-6.9 * (t - attack) / decay); });
}

Wave Ring(double hertz, double decay, double bend, double phase) {
    Wave wave = Silence(decay);
    for (std::size_t i = 0; i < wave.size(); ++i) {
        const double t = static_cast<double>(i) / kRate;
        // The phase is summed up because the pitch moves. With 50 Hz and a bend of 2 the tone
        // starts at 150 Hz and is near 87 Hz after 25 ms.
        phase += 2 * kPi * hertz * (1 + bend * std::exp(-t * 40)) / kRate;
        // The rise over 0.6 ms prevents a click when the phase doesn't start at 0.
        wave[i] = Sample(std::sin(phase) * std::exp(-6.9 * t / decay) * std::min(1.0, t / 0.0006));
    }
    return wave;
}

// A state-variable filter: low, band and high come from the same two memories, which outlast each
// change of pitch, so `hertz` may sweep without clicks. It is asked only every 32 samples.
Wave Filter(Wave wave, Pass pass, const Curve& hertz, double q) {
    double first = 0, second = 0, g = 0, scale = 1;
    const double damping = 1 / q;
    for (std::size_t i = 0; i < wave.size(); ++i) {
        if (i % 32 == 0) {
            // The tangent runs to infinity at half the sample rate, hence the upper bound.
            g = std::tan(kPi * std::clamp(hertz(static_cast<double>(i) / kRate), 5.0, 20000.0) / kRate);
            scale = 1 / (1 + g * (g + damping));
        }
        const double high = (wave[i] - first * (damping + g) - second) * scale;
        const double band = g * high + first;
        first = g * high + band;
        const double low = g * band + second;
        second = g * band + low;
        // Damping scales the band to a gain of 1 at its centre, which Equalize relies on.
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
    // The region is already in the wave once, so only the difference is added: 6 dB is a gain of
    // 1.995 and adds 0.995, -6 dB takes away 0.499.
    Mix(wave, region, 0, FromDecibels(decibels) - 1);
    return wave;
}

Wave Level(Wave wave, double peak) {
    // The lower bound lets silence stay silence instead of dividing by zero.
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

// Draws a cubic curve through four neighbours. A speed of 2 halves the length and raises the sound
// an octave.
Wave Resample(const Wave& wave, double speed) {
    if (wave.size() < 4) return wave;
    // Stopping three samples early keeps k + 2 inside the wave. Shorter waves were returned above,
    // since the unsigned subtraction would wrap.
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

// Times before 0 count as 0. When round, what passes the end goes on at the beginning: 300 samples
// placed at 900 in a loop of 1000 fill 900 to 999 and then 0 to 199. The loop keeps its length and
// must not be empty; otherwise `to` grows as needed.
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
    // One gain for both sides keeps the balance between them.
    const double gain = peak / std::max({Peak(sound.left), Peak(sound.right), 1e-9});
    for (Wave* side : {&sound.left, &sound.right})
        for (float& x : *side) x = Sample(x * gain);
}

namespace {

/// Takes sounds of one size to their spectra and back. Both stand in the workshop's own rooms.
class Fourier {
public:
    explicit Fourier(std::size_t size) : size(size), samples(fftwf_alloc_real(size)), tones(fftwf_alloc_complex(size / 2 + 1)) {
        // FFTW's planner shares global state, so making and destroying plans needs the lock;
        // executing them does not.
        const std::lock_guard only(Planner());
        forth = fftwf_plan_dft_r2c_1d(static_cast<int>(size), samples, tones, FFTW_ESTIMATE);
        // Running this plan may overwrite `tones`, so the spectrum is lost after Back.
        back = fftwf_plan_dft_c2r_1d(static_cast<int>(size), tones, samples, FFTW_ESTIMATE);
    }
    ~Fourier() {
        const std::lock_guard only(Planner());
        fftwf_destroy_plan(forth);
        fftwf_destroy_plan(back);
        fftwf_free(samples);
        fftwf_free(tones);
    }
    Fourier(const Fourier&) = delete;
    Fourier& operator=(const Fourier&) = delete;

    std::span<float> Sound() { return {samples, size}; }
    std::span<std::complex<float>> Spectrum() { return {reinterpret_cast<std::complex<float>*>(tones), size / 2 + 1}; }

    /// What stands there from `start` on, then silence, becomes the spectrum.
    void Forth(const Wave& wave, std::size_t start, std::size_t count) {
        // `start` must lie within the wave and `count` must not exceed `size`. The last piece may
        // be shorter.
        const std::size_t end = std::min(start + count, wave.size());
        std::fill(std::copy(wave.data() + start, wave.data() + end, samples), samples + size, 0.0f);
        fftwf_execute(forth);
    }
    /// The sound comes back `size` times as strong.
    void Back() { fftwf_execute(back); }

private:
    /// Plans are made one at a time, however many listen.
    static std::mutex& Planner() {
        static std::mutex planner;
        return planner;
    }

    std::size_t size;
    float* samples;
    fftwf_complex* tones;
    fftwf_plan forth, back;
};

/// Every sample of the sound starts the hall's answer anew. Long sounds go through in pieces.
Wave Convolve(const Wave& wave, const Wave& answer) {
    std::size_t size = 1;
    while (size < 2 * answer.size()) size <<= 1;
    // A piece and its echo must fit into `size`, or the end would wrap onto the start. An answer
    // of 3000 samples gives a size of 8192 and pieces of 5192.
    const std::size_t piece = size - answer.size();
    Fourier fourier(size);
    fourier.Forth(answer, 0, answer.size());
    // A copy, because the next Forth overwrites the spectrum.
    const std::vector<std::complex<float>> hall(fourier.Spectrum().begin(), fourier.Spectrum().end());
    const float unit = 1 / static_cast<float>(size);
    Wave out(wave.size() + answer.size());
    for (std::size_t start = 0; start < wave.size(); start += piece) {
        fourier.Forth(wave, start, piece);
        const std::span<std::complex<float>> part = fourier.Spectrum();
        for (std::size_t i = 0; i < part.size(); ++i) {
            const float x = part[i].real() * unit, y = part[i].imag() * unit;
            part[i] = {x * hall[i].real() - y * hall[i].imag(), x * hall[i].imag() + y * hall[i].real()};
        }
        fourier.Back();
        const std::size_t end = std::min(size, out.size() - start);
        // Echoes reach into the next piece, so the pieces are added up, not set side by side.
        for (std::size_t i = 0; i < end; ++i) out[start + i] += fourier.Sound()[i];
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
        // Nine clicks fall between 12 and 57 ms; in a very short hall some may lie beyond the end.
        const std::size_t at = Samples(delay + 0.045 * dice.Unit());
        if (at < answer.size()) answer[at] += Sample((dice.Unit() < 0.5 ? -0.25 : 0.25) * dice.Between(0.4, 1));
    }
    return answer;
}

Wave WithHall(const Wave& wave, std::uint64_t side, double seconds, double wet, bool round) {
    if (wet <= 0 || wave.empty()) return wave;
    Wave hall = Convolve(wave, HallAnswer(side, seconds));
    if (round) {
        // Only the echo wraps around, so a loop keeps its length. Otherwise the result is longer
        // by the hall's answer.
        Wave out = wave;
        Mix(out, hall, 0, wet, round);
        return out;
    }
    for (float& x : hall) x = Sample(x * wet);
    Mix(hall, wave);
    return hall;
}

}  // namespace

Stereo InHall(const Wave& wave, double seconds, double wet, bool round) { return InHall(Stereo{wave, wave}, seconds, wet, round); }

Stereo InHall(const Stereo& wide, double seconds, double wet, bool round) {
    // Different seeds give each side its own echoes, which makes even a mono sound wide. Being
    // fixed, they build the same hall each time.
    return {WithHall(wide.left, 2, seconds, wet, round), WithHall(wide.right, 3, seconds, wet, round)};
}

std::vector<double> PowerSpectrum(const Wave& wave) {
    constexpr std::size_t size = 8192, step = size / 2;
    Fourier fourier(size);
    std::vector<double> power(size / 2);
    Wave padded(step);  // so that a blow at the very start counts in full
    padded.insert(padded.end(), wave.begin(), wave.end());
    padded.resize(padded.size() + size);
    for (std::size_t start = 0; start + size <= padded.size(); start += step) {
        Wave window(padded.begin() + static_cast<std::ptrdiff_t>(start), padded.begin() + static_cast<std::ptrdiff_t>(start + size));
        // Windows overlap by half and their squared sines add up to 1, so each sample counts
        // equally. The powers are summed, not averaged, and grow with the length of the sound.
        for (std::size_t i = 0; i < size; ++i) window[i] *= Sample(std::sin(kPi * static_cast<double>(i) / size));
        fourier.Forth(window, 0, size);
        for (std::size_t i = 0; i < power.size(); ++i) power[i] += std::norm(fourier.Spectrum()[i]);
    }
    return power;
}

// For ratios of amplitude; a ratio of powers would come out twice as large. Silence gives -180.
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
    // An empty wave gives 0.
    return std::sqrt(sum / static_cast<double>(std::max<std::size_t>(wave.size(), 1)));
}
