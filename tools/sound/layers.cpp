/*
 * Makes the sound of one recipe line. MakeLine has MakeSource choose a generator by the line's
 * verb, then runs the line's effects over the result in their written order. A repeat calls
 * MakeLine again for each line in its body, so repeats can be nested. The same dice pass through
 * everything, so adding or moving a draw changes what later steps get.
 */
#include "layers.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <sstream>

#include "effects.h"
#include "voice.h"

namespace {

// The attack is read ahead of the call, so any draw for it comes before the one for the decay.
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
        // Everything is measured against the first mode. With the defaults, a mode at twice its
        // pitch has above = 0.5, so it decays in 0.071 instead of 0.1 and has a gain of 0.87.
        const double above = modes[0] / mode, hertz = mode * dice.Between(1 - detune, 1 + detune);
        const double gain = std::pow(above, soften) * (detune > 0 ? dice.Between(0.6, 1) : 1);
        Mix(wave, Ring(hertz, decay * std::pow(above, fall), bend, dice.Between(0, 6.28)), 0, gain);
        // Two rings a few hertz apart swell and fade against each other `beat` times a second.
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
        // The phase is counted in turns and carried from sample to sample, so a moving pitch bends
        // the wave without a jump. A shake of 0.02 moves 440 Hz between 431.2 and 448.8.
        phase = std::fmod(phase + pitch(t) * (1 + shake * std::sin(2 * kPi * rate * t)) / kRate, 1);
        wave[i] = Sample(form == "saw"      ? 2 * phase - 1
                         : form == "square" ? std::tanh(8 * std::sin(2 * kPi * phase))
                                            : std::sin(2 * kPi * phase));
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
    // Head is a copy, so a line's own "woman" can be set here and then acts on both pitch and size
    // below.
    head.woman = head.woman || line.Has("woman");
    Throat throat;
    throat.length = line.Number("length", 0.6, dice);
    throat.pitch = line.Numbers("pitch", {1}, dice);
    // Without a pitch the points are just 1, and the key alone gives the hertz: a key of 200 sings
    // at 200, or at 330 for a woman.
    const double key = line.Number("key", 1, dice) * head.Higher();
    for (double& hertz : throat.pitch) hertz *= key;
    throat.mouth = Mouth(line.Text("mouth", "a", dice));
    throat.size = line.Number("size", 1, dice) * head.Size();
    throat.effort = line.Number("effort", 0.7, dice);
    throat.rough = line.Number("rough", 0.1, dice);
    throat.breath = line.Number("breath", 0.08, dice);
    throat.attack = line.Number("attack", 0.03, dice);
    // The release is a share of the length, unlike the attack: the defaults give 0.6 * 0.4 = 0.24
    // s.
    throat.release = throat.length * line.Number("release", 0.4, dice);
    return Sing(throat, dice);
}

Wave MakeSay(const Line& line, Dice& dice, const Head& head) {
    Words words;
    words.text = line.PlainText(dice);
    words.woman = head.woman || line.Has("woman");
    // Only a woman's head from outside raises the pitch, from 120 to 186 by default. A line that
    // says "woman" itself keeps the pitch it states.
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
    // All the people share these 24 claps, so a large crowd costs only the mixing.
    for (Wave& hand : hands) hand = Level(Filter(Burst(dice, 0.0004, dice.Between(0.012, 0.03)), Pass::Band, dice.Between(800, 2600), 1.1));
    Wave wave = Silence(length);
    for (int p = 0; p < people; ++p) {
        const Wave& mine = hands[dice.Below(hands.size())];
        // The rate is the seconds between claps: 0.21 gives each person a step from 0.168 to
        // 0.2625. The product of two draws makes quiet hands common and loud ones rare.
        const double step = rate * dice.Between(0.8, 1.25), gain = 0.2 + dice.Unit() * dice.Unit(),
                     stop = length * dice.Between(0.25, 0.97);
        for (double t = dice.Unit() * 0.5; t < stop && t + 0.06 < length; t += step * (1 + 0.06 * dice.Normal()))
            Mix(wave, mine, t, gain * dice.Between(0.7, 1));
    }
    return wave;
}

/// The same things again: at random moments, more of them early, or in step. `fade` is how quickly they grow weaker.
Wave MakeRepeat(const Line& line, Dice& dice, const Head& head) {
    const double count = line.Plain(0, 2, dice), from = line.Number("from", 0, dice), to = line.Number("to", 0.3, dice),
                 early = line.Number("early", 2, dice);
    const double every = line.Number("every", 0, dice), jitter = line.Number("jitter", 0, dice), fade = line.Number("fade", 0, dice);
    Wave wave;
    for (int i = 0; i < static_cast<int>(count); ++i) {
        // A power above 1 pulls the moments towards `from`: with the defaults a draw of 0.5
        // becomes 0.25 and lands at 0.075 s. Once `every` is above 0, `to` and `early` have no
        // effect.
        const double at = every > 0 ? from + i * every + jitter * dice.Normal() : from + (to - from) * std::pow(dice.Unit(), early);
        for (const Line& part : line.body) {
            // Made afresh in every round, so each repeat draws its own values, while the several
            // places in "at" share one made sound.
            const Wave made = MakeLine(part, dice, head);
            for (const double later : part.Numbers("at", {0}, dice))
                Mix(wave, made, at + later, part.Number("gain", 1, dice) * std::exp(-fade * at));
        }
    }
    return wave;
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
    // Stop must not return, since no wave has been made.
    line.Stop("makes no sound");
}

}  // namespace

Wave MakeLine(const Line& line, Dice& dice, const Head& head) {
    Wave wave = MakeSource(line, dice, head);
    for (const Line& effect : line.effects) wave = Apply(effect, std::move(wave), dice);
    line.used.insert({"at", "gain", "side"});  // these place it among the others
    // Stays last, after the source and the effects have had their chance to read the line's
    // values.
    line.CheckAllUsed();
    return wave;
}
