#include "smith.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <sstream>

#include "voice.h"

namespace {

/// Whose voice a line gives: inside a crowd every head is a man or a woman.
struct Head {
    bool woman = false;
    double higher() const { return woman ? 1.65 : 1; }
    double size() const { return woman ? 1.16 : 1; }
};

Wave MakeLine(const Line& line, Dice& dice, const Head& head);

/// A value that runs through its points while the sound lasts. Hertz move by octaves.
Curve Through(std::vector<double> points, double length, bool octaves) {
    return [points = std::move(points), length, octaves](double t) {
        const double place = std::clamp(t / length, 0.0, 1.0) * static_cast<double>(points.size() - 1);
        const std::size_t from = static_cast<std::size_t>(place), to = std::min(from + 1, points.size() - 1);
        const double u = place - static_cast<double>(from);
        return octaves ? points[from] * std::pow(points[to] / points[from], u) : points[from] + (points[to] - points[from]) * u;
    };
}

// ---- what a sound can be made of

Wave MakeNoise(const Line& line, Dice& dice) {
    const double attack = line.Number("attack", 0.0005, dice);
    return Burst(dice, attack, line.Number("decay", 0.05, dice));
}

/// A struck thing: several modes, the higher the shorter and softer. `detune` makes every blow a little another one.
Wave MakeRing(const Line& line, Dice& dice) {
    const std::vector<double> modes = line.PlainNumbers(dice);
    const double decay = line.Number("decay", 0.1, dice), fall = line.Number("fall", 0.5, dice), detune = line.Number("detune", 0, dice);
    const double bend = line.Number("bend", 0, dice), soften = line.Number("soften", 0.2, dice), beat = line.Number("beat", 0, dice);
    Wave wave;
    for (const double mode : modes) {
        const double above = modes[0] / mode, hertz = mode * dice.Between(1 - detune, 1 + detune);
        const double gain = std::pow(above, soften) * (detune > 0 ? dice.Between(0.6, 1) : 1);
        Mix(wave, Ring(hertz, decay * std::pow(above, fall), bend, dice.Between(0, 6.28)), 0, gain);
        if (beat > 0) Mix(wave, Ring(hertz + beat, decay * std::pow(above, fall), bend, dice.Between(0, 6.28)), 0, gain);
    }
    return wave;
}

/// A steady tone: "sine", "saw" or "square". `shake` is how far it trembles, `rate` how quickly.
Wave MakeTone(const Line& line, Dice& dice) {
    const double length = line.Number("length", 1, dice), shake = line.Number("shake", 0, dice), rate = line.Number("rate", 6, dice);
    const Curve pitch = Through(line.PlainNumbers(dice), length, true);
    const std::string form = line.Text("form", "sine", dice);
    Wave wave = Silence(length);
    double phase = dice.Unit();
    for (std::size_t i = 0; i < wave.size(); ++i) {
        const double t = static_cast<double>(i) / kRate;
        phase = std::fmod(phase + pitch(t) * (1 + shake * std::sin(2 * kPi * rate * t)) / kRate, 1);
        wave[i] = Sample(form == "saw" ? 2 * phase - 1 : form == "square" ? std::tanh(8 * std::sin(2 * kPi * phase)) : std::sin(2 * kPi * phase));
    }
    return wave;
}

std::vector<Vowel> Mouth(const std::string& vowels) {
    std::vector<Vowel> mouth;
    std::istringstream names(vowels);
    for (std::string name; names >> name;) mouth.push_back(VowelNamed(name));
    return mouth;
}

/// A cry or call without words. `pitch` goes through its points, times `key`, which is drawn once.
Wave MakeSing(const Line& line, Dice& dice, Head head) {
    head.woman = head.woman || line.Has("woman");
    Throat throat;
    throat.length = line.Number("length", 0.6, dice);
    throat.pitch = line.Numbers("pitch", {1}, dice);
    const double key = line.Number("key", 1, dice) * head.higher();
    for (double& hertz : throat.pitch) hertz *= key;
    throat.mouth = Mouth(line.Text("mouth", "a", dice));
    throat.size = line.Number("size", 1, dice) * head.size();
    throat.effort = line.Number("effort", 0.7, dice);
    throat.rough = line.Number("rough", 0.1, dice);
    throat.breath = line.Number("breath", 0.08, dice);
    throat.attack = line.Number("attack", 0.03, dice);
    throat.release = throat.length * line.Number("release", 0.4, dice);
    return Sing(throat, dice);
}

Wave MakeSay(const Line& line, Dice& dice, const Head& head) {
    Words words;
    words.text = line.PlainText(dice);
    words.woman = head.woman || line.Has("woman");
    words.pitch = line.Number("pitch", 120, dice) * (head.woman ? 1.55 : 1);
    words.stretch = line.Number("stretch", 1, dice);
    words.size = line.Number("size", 1, dice);
    words.lively = line.Number("lively", 25, dice);
    return Say(words);
}

/// Hands that clap, each at its own speed, and stop one by one.
Wave MakeClaps(const Line& line, Dice& dice) {
    const double people = line.Plain(0, 100, dice), length = line.Number("length", 4, dice), rate = line.Number("rate", 0.21, dice);
    std::array<Wave, 24> hands;
    for (Wave& hand : hands) hand = Level(Filter(Burst(dice, 0.0004, dice.Between(0.012, 0.03)), Pass::Band, dice.Between(800, 2600), 1.1));
    Wave wave = Silence(length);
    for (int p = 0; p < people; ++p) {
        const Wave& mine = hands[dice.Below(hands.size())];
        const double step = rate * dice.Between(0.8, 1.25), gain = 0.2 + dice.Unit() * dice.Unit(), stop = length * dice.Between(0.25, 0.97);
        for (double t = dice.Unit() * 0.5; t < stop && t + 0.06 < length; t += step * (1 + 0.06 * dice.Normal())) Mix(wave, mine, t, gain * dice.Between(0.7, 1));
    }
    return wave;
}

/// The same things again: at random moments, more of them early, or in step. `fade` is how quickly they grow weaker.
Wave MakeRepeat(const Line& line, Dice& dice, const Head& head) {
    const double count = line.Plain(0, 2, dice), from = line.Number("from", 0, dice), to = line.Number("to", 0.3, dice), early = line.Number("early", 2, dice);
    const double every = line.Number("every", 0, dice), jitter = line.Number("jitter", 0, dice), fade = line.Number("fade", 0, dice);
    Wave wave;
    for (int i = 0; i < static_cast<int>(count); ++i) {
        const double at = every > 0 ? from + i * every + jitter * dice.Normal() : from + (to - from) * std::pow(dice.Unit(), early);
        for (const Line& part : line.body) {
            const Wave made = MakeLine(part, dice, head);
            for (const double later : part.Numbers("at", {0}, dice)) Mix(wave, made, at + later, part.Number("gain", 1, dice) * std::exp(-fade * at));
        }
    }
    return wave;
}

// ---- what can be done to it

Wave Bounce(const Wave& wave, const Line& effect, Dice& dice) {
    Wave out = wave;
    double gap = effect.Plain(1, 0.06, dice), at = gap, gain = 1;
    const double shrink = effect.Plain(2, 0.55, dice), weaker = effect.Plain(3, 0.45, dice);
    for (int hop = 0; hop < static_cast<int>(effect.Plain(0, 2, dice)); ++hop, gap *= shrink, at += gap) Mix(out, wave, at, gain *= weaker);
    return out;
}

/// A torn voice: its loudness trembles 50 to 80 times a second.
Wave Flutter(Wave wave, double rate, double depth) {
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

Wave Apply(const Line& effect, Wave wave, Dice& dice) {
    const double length = std::max(Seconds(wave), 0.001);
    const auto curve = [&](bool octaves) { return Through(Points(effect.plain.at(0), dice), length, octaves); };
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
    effect.Stop("is nothing that can be done to a sound");
}

Wave MakeSource(const Line& line, Dice& dice, const Head& head) {
    const std::string& verb = line.verb;
    if (verb == "noise") return MakeNoise(line, dice);
    if (verb == "hiss") return Hiss(dice, line.Number("length", 1, dice));
    if (verb == "ring") return MakeRing(line, dice);
    if (verb == "tone") return MakeTone(line, dice);
    if (verb == "sing") return MakeSing(line, dice, head);
    if (verb == "say") return MakeSay(line, dice, head);
    if (verb == "claps") return MakeClaps(line, dice);
    if (verb == "repeat") return MakeRepeat(line, dice, head);
    line.Stop("makes no sound");
}

Wave MakeLine(const Line& line, Dice& dice, const Head& head) {
    Wave wave = MakeSource(line, dice, head);
    for (const Line& effect : line.effects) wave = Apply(effect, std::move(wave), dice);
    line.used.insert({"at", "gain", "side"});          // these place it among the others
    line.CheckAllUsed();
    return wave;
}

// ---- crowds: every head its own voice, place and moment; few are near and clear, most far and dull

Wave AtEqualLoudness(Wave wave) {
    const double gain = 1 / std::max(Rms(wave), 1e-9);
    for (float& x : wave) x = Sample(x * gain);
    return wave;
}

/// One head heard from its seat.
void Seat(Stereo& crowd, const Wave& voice, double at, bool round, Dice& dice) {
    const double near = std::pow(dice.Unit(), 4), side = dice.Unit(), gain = 0.25 + 1.1 * near;
    Wave heard = Resample(voice, dice.Between(0.92, 1.09));
    if (near < 0.6) heard = Filter(std::move(heard), Pass::Low, 2600 + 12000 * near, 0.6);
    Mix(crowd.left, heard, at, gain * std::sqrt(1 - side), round);
    Mix(crowd.right, heard, at, gain * std::sqrt(side), round);
}

void LevelBoth(Stereo& sound, double peak) {
    const double gain = peak / std::max({Peak(sound.left), Peak(sound.right), 1e-9});
    for (Wave* side : {&sound.left, &sound.right})
        for (float& x : *side) x = Sample(x * gain);
}

struct Gathering {
    int heads, copies;                            // each made voice is heard `copies` times, at another pitch, place and moment
    double women, spread;
    double loop;                                  // seconds of a loop in which voices come at any time, else 0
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
    LevelBoth(crowd, 1);
    return crowd;
}

Stereo MakeCrowd(const Line& line, Dice& dice, double loop) {
    const Gathering people{static_cast<int>(line.Plain(0, 60, dice)), static_cast<int>(line.Number("copies", 3, dice)), line.Number("women", 0.35, dice),
                           line.Number("spread", 0.4, dice), loop};
    return Gather(people, line.body, dice);
}

void MixBoth(Stereo& to, const Stereo& from, double at, double gain, bool round = false) {
    Mix(to.left, from.left, at, gain, round);
    Mix(to.right, from.right, at, gain, round);
}

/// Every hand claps together, nearly.
Wave ClapOnce(Dice& dice) {
    Wave clap;
    for (int p = 0; p < 90; ++p)
        Mix(clap, Filter(Burst(dice, 0.0004, dice.Between(0.012, 0.03)), Pass::Band, dice.Between(800, 2600), 1.1), std::max(0.0, 0.05 + 0.025 * dice.Normal()), 0.3 + dice.Unit());
    return Level(std::move(clap));
}

/// A whole crowd shouts word by word on the beat: `on` says where each word stands, `claps` where the hands fall.
Stereo MakeChant(const Line& line, Dice& dice) {
    const double beat = line.Number("beat", 0.36, dice), beats = line.Number("beats", 4, dice);
    const int rounds = static_cast<int>(line.Number("rounds", 2, dice));
    const std::vector<double> on = line.Numbers("on", {0, 1, 2, 3, 4, 5, 6, 7}, dice), claps = line.Numbers("claps", {}, dice);
    const std::string pitch = "155~225", stretch = std::to_string(line.Number("stretch", 1.1, dice));
    Stereo chant;
    std::istringstream words(line.PlainText(dice));
    std::size_t index = 0;
    for (std::string word; words >> word; ++index) {
        std::replace(word.begin(), word.end(), '_', ' ');
        Line voice{"say", {"\"" + word}, {{"pitch", {pitch}}, {"stretch", {stretch}}, {"size", {".95..1.1"}}, {"lively", {"12"}}}, {}, {}, line.place, {}};
        voice.effects.push_back({"raise", {".5"}, {}, {}, {}, line.place, {}});
        const Stereo shout = Gather({30, 5, 0.3, 0.02, 0}, {voice}, dice);
        for (int round = 0; round < rounds; ++round) MixBoth(chant, shout, (on.at(index) + beats * round) * beat + 0.01, 1);
    }
    for (const double at : claps) {
        const Wave clap = ClapOnce(dice);
        for (int round = 0; round < rounds; ++round) MixBoth(chant, {clap, clap}, std::max(0.0, (at + beats * round) * beat - 0.03), 0.5);
    }
    return chant;
}

// ---- the whole

/// Cut where it has sunk 60 dB, without a click at either end.
void TrimAndFade(Stereo& sound) {
    const double quiet = 0.0015 * std::max(Peak(sound.left), Peak(sound.right));
    std::size_t count = std::min(sound.left.size(), sound.right.size());
    while (count > 100 && std::fabs(sound.left[count - 1]) < quiet && std::fabs(sound.right[count - 1]) < quiet) --count;
    const double length = static_cast<double>(count) / kRate, out = std::min(length / 4, 0.03);
    for (Wave* side : {&sound.left, &sound.right}) {
        side->resize(count);
        *side = Shape(std::move(*side), [=](double t) { return std::min({1.0, t / 0.0005, (length - t) / out}); });
        side->insert(side->begin(), Samples(0.002), 0.0f);          // a breath before a sharp blow
    }
}

struct Finish {
    double drive = 0, room = 0.5, wet = 0.1, peak = -3, loop = 0;
};

/// Lines that say how the whole is finished, not what it is made of.
bool IsFinish(const Line& line, Finish& finish, Dice& dice) {
    if (line.verb == "drive") finish.drive = line.Plain(0, 2, dice);
    else if (line.verb == "peak") finish.peak = line.Plain(0, -3, dice);
    else if (line.verb == "loop") finish.loop = line.Plain(0, 8, dice);
    else if (line.verb == "room") finish.room = line.Plain(0, 0.5, dice), finish.wet = line.Plain(1, 0.1, dice);
    else return false;
    return true;
}

Stereo MakeWide(const Line& line, Dice& dice, double loop) {
    if (line.verb == "crowd") return MakeCrowd(line, dice, loop);
    if (line.verb == "chant") return MakeChant(line, dice);
    const Wave middle = MakeLine(line, dice, {});
    const double side = line.Number("side", 0.5, dice);          // 0 left, 1 right
    Stereo wide{middle, middle};
    for (float& x : wide.left) x = Sample(x * std::sqrt(2 * (1 - side)));
    for (float& x : wide.right) x = Sample(x * std::sqrt(2 * side));
    return wide;
}

}  // namespace

Forged Forge(const std::vector<Line>& recipe, std::uint64_t seed) {
    Dice dice(seed);
    Finish finish;
    std::vector<const Line*> layers;
    for (const Line& line : recipe)
        if (!IsFinish(line, finish, dice)) layers.push_back(&line);
    const bool loops = finish.loop > 0;
    Stereo sound{Silence(finish.loop), Silence(finish.loop)};
    for (const Line* line : layers) {
        const Stereo made = MakeWide(*line, dice, finish.loop);
        for (const double at : line->Numbers("at", {0}, dice)) MixBoth(sound, made, at, line->Number("gain", 1, dice), loops);
        line->CheckAllUsed();
    }
    LevelBoth(sound, 1);
    if (finish.drive > 0) sound = {Drive(std::move(sound.left), finish.drive), Drive(std::move(sound.right), finish.drive)};
    sound = InHall(sound, finish.room, finish.wet, loops);
    if (!loops) TrimAndFade(sound);
    LevelBoth(sound, FromDecibels(finish.peak));
    return {std::move(sound), loops};
}
