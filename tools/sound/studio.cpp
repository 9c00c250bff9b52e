/*
 * Renders a score into a record that loops. Studio plays the parts through Orchestra for one
 * length of the piece plus a lead of 2 s, seats each player at a set loudness, and lets Make
 * balance, mix and master them. The loop runs from the end of the lead to the end of the sound, so
 * the start of the piece is heard a second time where the loop closes. This rests on `length`
 * being a whole number of synthesizer blocks, which lets both rounds come out alike.
 */
#include "studio.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "loudness.h"
#include "orchestra.h"
#include "smith.h"

namespace {

constexpr double kLead = 2;         // seconds before the loop begins: its end rings into what follows
constexpr std::size_t kBlock = 64;  // the synthesizer begins notes on whole blocks

// The right side must be at least as long as the left, whose size sets the count.
Wave Middle(const Stereo& sound) {
    Wave middle = sound.left;
    for (std::size_t i = 0; i < middle.size(); ++i) middle[i] = (middle[i] + sound.right[i]) / 2;
    return middle;
}

/// A guitar amplifier and its loudspeaker. `gain` in decibels.
Wave Amplifier(Wave wave, double gain) {
    // What is filtered before the drive decides which tones get distorted; the filters after it
    // take away much of the high overtones the drive adds.
    wave = Filter(Filter(Level(std::move(wave), 0.4), Pass::High, 110), Pass::Low, 6500);
    wave = Drive(std::move(wave), FromDecibels(gain));
    wave = Filter(Filter(Filter(std::move(wave), Pass::High, 85), Pass::Low, 5000), Pass::Low, 5800);
    return Equalize(Equalize(std::move(wave), 400, 1, -3), 2200, 1, 3);
}

class Studio {
public:
    // Rounds the piece to whole blocks and keeps the ratio: 1000010 samples become 15625 blocks,
    // or 1000000 samples, and `stretch` is 0.99999. The length must be above 0, as it is divided
    // by. Score and style are held by reference and must outlive the Studio.
    Studio(const Score& score, const Style& style) : score(score), style(style) {
        const double samples = score.seconds * kRate;
        length = static_cast<std::size_t>(std::lround(samples / kBlock)) * kBlock;
        stretch = static_cast<double>(length) / samples;
    }

    // The order matters. Balance has to hear melody and band apart, so it comes before they are
    // added, and the shouts join afterwards so as not to count as band. JoinEnds follows Master,
    // whose gains depend on what came before and would pull the two ends apart again.
    Record Make() {
        const Stereo lead = Lead();
        Stereo band = Band();
        const double over = Balance(lead, band);
        Add(band, lead, 1);
        Shout(band);
        Master(band);
        JoinEnds(band);
        // This touches only the first 3 ms of the lead, which the loop never returns to.
        for (std::size_t i = 0; i < Samples(0.003); ++i)  // some instruments begin at full strength
            for (Wave* side : {&band.left, &band.right}) (*side)[i] *= Sample(static_cast<double>(i) / (0.003 * kRate));
        return {std::move(band), {Samples(kLead), length}, over};
    }

private:
    /// Twice through, as far as the loop needs it. Both times are the same to the sample.
    Stereo Play(const std::vector<Played>& notes, const Orchestra::Instrument& instrument) {
        // With a piece of 10 s the second round starts at 10 s, and notes are kept if they begin
        // before 12 s: one at 1 s is played at 1 and 11, one at 3 only once. Starts are stretched,
        // while the notes keep their own lengths.
        std::vector<Played> twice;
        for (int round = 0; round < 2; ++round)
            for (Played note : notes) {
                note.at = note.at * stretch + round * static_cast<double>(length) / kRate;
                if (note.at < static_cast<double>(length) / kRate + kLead) twice.push_back(note);
            }
        return orchestra.Play(twice, instrument, static_cast<double>(length) / kRate + kLead);
    }

    static void Add(Stereo& mix, const Stereo& player, double gain) {
        Mix(mix.left, player.left, 0, gain);
        Mix(mix.right, player.right, 0, gain);
    }

    /// One player in his place, as loud as `decibels` (RMS while he plays).
    static Stereo Seat(const Wave& player, double decibels, double side) {
        // A player who sounds at 0.2 and should be at -20 dB, which is 0.1, gets a gain of 0.5.
        // The 1e-6 keeps a silent one from dividing by 0. At `side` 0.15 the left is multiplied by
        // 1.30 and the right by 0.55; the squares always add up to 2, so the place does not change
        // the power.
        const double gain = FromDecibels(decibels) / std::max(Sounding(player), 1e-6);
        Stereo placed{player, player};
        for (float& x : placed.left) x = Sample(x * gain * std::sqrt(2 * (1 - side)));
        for (float& x : placed.right) x = Sample(x * gain * std::sqrt(2 * side));
        return placed;
    }

    /// RMS without the rests, so that a player with few notes does not come out too loud.
    static double Sounding(const Wave& player) {
        // Takes the power of each 0.1 s and averages those above 1/300 of the strongest, which is
        // about 25 dB below it. The player must be longer than one piece, or there is no strongest
        // to look up. For pure silence no piece counts and the result is 0.
        const std::size_t piece = Samples(0.1);
        std::vector<double> powers;
        for (std::size_t from = 0; from + piece < player.size(); from += piece) {
            double power = 0;
            for (std::size_t i = from; i < from + piece; ++i) power += static_cast<double>(player[i]) * player[i];
            powers.push_back(power / static_cast<double>(piece));
        }
        const double top = *std::max_element(powers.begin(), powers.end());
        double sum = 0, count = 0;
        for (const double power : powers)
            if (power > top / 300) sum += power, ++count;
        return std::sqrt(sum / std::max(count, 1.0));
    }

    /// The melody: one instrument, another behind it slightly out of tune, and a hall.
    Stereo Lead() {
        Stereo lead{Silence(0), Silence(0)};
        // Adds one player to the lead. A program below 0 or an empty list of notes means that
        // nobody plays.
        const auto play = [&](const std::vector<Played>& notes, const char* who, double cents, double decibels, double side) {
            const int program = style.Number(who);
            if (program < 0 || notes.empty()) return;
            Wave wave = Filter(Middle(Play(notes, {program, false, cents, true})), Pass::High, 150);
            // Counted from 0, these are the overdriven and distorted guitars of General MIDI; they
            // get more drive and lose the highest tones.
            if (program == 29 || program == 30) wave = Filter(Drive(Level(std::move(wave)), 5), Pass::Low, 5500);
            Add(lead, Seat(wave, decibels, side), 1);
        };
        // `with` plays two roles: behind the melody it is 7 cents off and 6 dB softer, in the solo
        // it is in tune and nearly as loud as the lead.
        play(score.lead, "lead", 0, -19, 0.5);
        play(score.second, "with", 7, -25, 0.38);
        play(score.solo, "with", 0, -19.5, 0.45);
        // Without a melody the sound stays empty instead of being filled up to length; Balance
        // knows by this that there is nothing to compare.
        return lead.left.empty() ? lead : Trimmed(InHall(lead, 1.3, style.Has("dry") ? 0.12 : 0.28));
    }

    Stereo Band() {
        Stereo band{Silence(0), Silence(0)};
        const double gain = style.Real("amp"), chords = style.Has("quiet") ? -26 : -22;
        // Left and right have their own notes and are 4 cents apart, so they are heard as two
        // players and not as one in the middle.
        for (const bool left : {true, false}) {
            const int program = style.Number("chords");
            const std::vector<Played>& notes = left ? score.left : score.right;
            if (program < 0 || notes.empty()) continue;
            Wave wave = Middle(Play(notes, {program, false, left ? -2.0 : 2.0, false}));
            wave = gain > 0 ? Amplifier(std::move(wave), gain) : Filter(std::move(wave), Pass::High, 110);
            Add(band, Seat(wave, chords, left ? 0.15 : 0.85), 1);
        }
        if (style.Number("pad") >= 0 && !score.pad.empty()) {
            const Wave pad = Filter(Middle(Play(score.pad, {style.Number("pad"), false, 0, false})), Pass::High, 180);
            Add(band, InHall(Seat(pad, -28, 0.5), 1.6, 0.4), 1);
        }
        if (style.Number("bass") >= 0 && !score.bass.empty()) Add(band, Seat(Bass(), -19, 0.5), 1);
        if (!score.kit.empty()) Add(band, Kit(), 1);
        // Trimmed also lengthens: a band without any player becomes silence of full length, so the
        // later steps can index it like any other.
        return Trimmed(std::move(band));
    }

    /// Driven a little, so that small speakers let it be heard.
    Wave Bass() {
        Wave bass = Middle(Play(score.bass, {style.Number("bass"), false, 0, false}));
        bass = Filter(Drive(Level(std::move(bass)), 1.8), Pass::Low, 3500);
        return Equalize(Equalize(std::move(bass), 90, 1, 1), 800, 1, 3);
    }

    Stereo Kit() {
        Stereo kit = Play(score.kit, {style.Number("kit"), true, 0, false});
        // The kit keeps its own stereo picture, so it does not go through Seat: one gain, measured
        // on the middle before the equalizers, serves both sides.
        const double gain = FromDecibels(-17) / std::max(Sounding(Middle(kit)), 1e-6);
        for (Wave* side : {&kit.left, &kit.right}) {
            *side = Equalize(Equalize(std::move(*side), 70, 1, 2), 4000, 1, 2);
            for (float& x : *side) x = Sample(x * gain);
        }
        return InHall(kit, 0.6, style.Has("dry") ? 0.04 : 0.1);
    }

    /// A hall full of people who know the song.
    void Shout(Stereo& mix) const {
        // Each text is made once and used again whenever it returns.
        std::map<std::string, Stereo> voices;
        for (const Shouted& shout : score.shouts) {
            Stereo& voice = voices[shout.words];
            if (voice.left.empty()) voice = Crowd(shout.words);
            for (const double round : {0.0, static_cast<double>(length) / kRate}) {
                const double at = std::max(0.0, shout.at * stretch + round - 0.04);  // a shout is on the beat when its vowel is
                // A shout that would not end before the mix does is left out whole.
                if (at + Seconds(voice.left) < Seconds(mix.left)) Mix(mix, voice, at);
            }
        }
    }

    // Writes a small recipe and forges it with a fixed seed, so the same words give the same
    // voices. The words land between quotes, where a `|` would separate choices.
    static Stereo Crowd(const std::string& words) {
        const std::vector<Line> recipe{ReadLine("chant \"" + words + "\" beats 1 rounds 1 stretch 1.25", "shout"),
                                       ReadLine("room 1.2 .15", "shout")};
        Stereo voice = Forge(recipe, 1).sound;
        const double gain = FromDecibels(-15) / std::max(Sounding(Middle(voice)), 1e-6);
        for (Wave* side : {&voice.left, &voice.right})
            for (float& x : *side) x = Sample(x * gain);
        return voice;
    }

    Stereo Trimmed(Stereo sound) const {
        const std::size_t whole = length + Samples(kLead);
        sound.left.resize(whole);
        sound.right.resize(whole);
        return sound;
    }

    /// The melody must stand a little above the band where both can be heard. The band makes room.
    double Balance(const Stereo& lead, Stereo& band) const {
        if (lead.left.empty()) return 0;
        const auto heard = [](const Stereo& sound) { return Sounding(Filter(Filter(Middle(sound), Pass::High, 500), Pass::Low, 4000)); };
        // If the melody is 6 dB above the band, 4 are wanted and the band rises by 2; if it is 1
        // dB below, 1.5 are wanted and the band sinks by 2.5. Between 1.5 and 4 nothing changes.
        // Only the band is ever moved.
        const double over = Decibels(heard(lead) / std::max(heard(band), 1e-6)), wanted = std::clamp(over, 1.5, 4.0);
        const double gain = FromDecibels(over - wanted);
        for (Wave* side : {&band.left, &band.right})
            for (float& x : *side) x = Sample(x * gain);
        return wanted;
    }

    /// Gentle compression, the swells of the piece, then to the loudness of all music, then no peak above -1.5 dB.
    void Master(Stereo& mix) const {
        // Swells come after the compressor, which would otherwise flatten them. The limiter glides
        // towards its gain and may not get there in time, so it runs twice, and the last Gain,
        // which can only lower, brings what is left down to -2 dB.
        Compress(mix, -15, 2, 0.008, 0.18);
        Swell(mix);
        Gain(mix, FromDecibels(-16 - Measure(mix).whole));
        for (int pass = 0; pass < 2; ++pass) Limit(mix, FromDecibels(-2));
        Gain(mix, std::min(1.0, FromDecibels(-2) / std::max(Peak(mix.left), Peak(mix.right))));
    }

    /// As loud as the part that is played, in both rounds alike; a part grows into the next within 150 ms.
    void Swell(Stereo& mix) const {
        // There must be at least one swell; the piece starts at its level without a glide.
        double decibels = score.swells.front().decibels;
        std::size_t part = 0;
        for (std::size_t i = 0; i < mix.left.size(); ++i) {
            // The second round goes back to the first part, while `decibels` glides on from where
            // it was.
            if (i % length == 0) part = 0;
            const double now = static_cast<double>(i % length) / kRate;
            while (part + 1 < score.swells.size() && score.swells[part + 1].at * stretch <= now) ++part;
            // Each sample covers a small share of the way, with a time constant of 50 ms: after
            // 150 ms, 95 % is done. The 0.115129 below is ln(10) / 20, which turns decibels into a
            // factor.
            decibels += (score.swells[part].decibels - decibels) / (0.05 * kRate);
            const double gain = std::exp(decibels * 0.115129);
            mix.left[i] = Sample(mix.left[i] * gain);
            mix.right[i] = Sample(mix.right[i] * gain);
        }
    }

    static void Gain(Stereo& mix, double gain) {
        for (Wave* side : {&mix.left, &mix.right})
            for (float& x : *side) x = Sample(x * gain);
    }

    /// `threshold` is decibels below the mean strength of the piece times four, roughly its accents.
    static void Compress(Stereo& mix, double threshold, double ratio, double attack, double release) {
        // Brings every piece to -18 dB first, so that the same threshold bites equally deep in
        // soft and loud ones.
        Gain(mix, FromDecibels(-18) / std::max(Sounding(Middle(mix)), 1e-6));
        double strength = 0;
        const double rise = 1 / (attack * kRate), fall = 1 / (release * kRate);
        for (std::size_t i = 0; i < mix.left.size(); ++i) {
            // The stronger side sets one gain for both, so the picture does not lean to one side
            // when a loud tone comes.
            const double now = std::max(std::fabs(static_cast<double>(mix.left[i])), std::fabs(static_cast<double>(mix.right[i])));
            strength += (now > strength ? rise : fall) * (now - strength);
            // With a threshold of -15 and a ratio of 2, a strength of -9 dB is 6 above and is
            // turned down by 3.
            const double above = Decibels(strength) - threshold;
            const double gain = above > 0 ? FromDecibels(-above * (1 - 1 / ratio)) : 1;
            mix.left[i] = Sample(mix.left[i] * gain);
            mix.right[i] = Sample(mix.right[i] * gain);
        }
    }

    /// Looks 3 ms ahead and turns down softly before a peak comes.
    static void Limit(Stereo& mix, double highest) {
        const std::size_t ahead = Samples(0.003), count = mix.left.size();
        std::vector<double> gains(count, 1);
        for (std::size_t i = 0; i < count; ++i) {
            const double peak = std::max(std::fabs(static_cast<double>(mix.left[i])), std::fabs(static_cast<double>(mix.right[i])));
            if (peak <= highest) continue;
            // Writes the needed gain into the 3 ms before the peak as well, keeping the lowest
            // where peaks overlap, so that the turning down starts early.
            for (std::size_t k = i > ahead ? i - ahead : 0; k <= i; ++k) gains[k] = std::min(gains[k], highest / peak);
        }
        double gain = 1;
        for (std::size_t i = 0; i < count; ++i) {
            // Goes down by 3 % of the remaining way per sample but back up by only 0.04 %, so the
            // gain recovers slowly.
            gain = gains[i] < gain ? gain + 0.03 * (gains[i] - gain) : gain + 0.0004 * (gains[i] - gain);
            mix.left[i] = Sample(mix.left[i] * gain);
            mix.right[i] = Sample(mix.right[i] * gain);
        }
    }

    /// The last 30 ms turn into what stands just before the place where the loop begins.
    void JoinEnds(Stereo& mix) const {
        // The loop jumps from the last sample to `begin`. As `part` grows from 0 to nearly 1, the
        // end becomes what stands right before `begin`, and the jump continues it. The lead must
        // therefore be longer than the blend.
        const std::size_t begin = Samples(kLead), blend = Samples(0.03);
        for (Wave* side : {&mix.left, &mix.right})
            for (std::size_t i = 0; i < blend; ++i) {
                const double part = std::pow(std::sin(kPi / 2 * static_cast<double>(i) / static_cast<double>(blend)), 2);
                float& end = (*side)[begin + length - blend + i];
                end = Sample(end * (1 - part) + (*side)[begin - blend + i] * part);
            }
    }

    const Score& score;
    const Style& style;
    Orchestra orchestra;
    std::size_t length = 0;
    double stretch = 1;
};

}  // namespace

Record MakeRecord(const Score& score, const Style& style) { return Studio(score, style).Make(); }
