/*
 * Turns a written tune and a style into a Score of timed notes for each player, and reads the
 * styles from a text file. The Arranger walks through the letters of tune.order and plays each
 * passage: melody, shouts, then bar by bar drums, bass, chords and pad, and at last the riff. The
 * methods reckon in ticks from the start of the passage; Add turns them into seconds through the
 * Clock and loosens them with dice. `part`, `start`, `playing` and `next` must be right before a
 * passage is played, since its methods rely on them.
 */
#include "band.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <sstream>

namespace {

/// Drums by their names in styles.txt, and how hard they are hit.
struct Drum {
    int pitch, strength;
};
const std::map<std::string, Drum> drums{
    {"kick", {36, 108}},   {"snare", {38, 116}}, {"side", {37, 100}}, {"clap", {39, 104}},    {"hat", {42, 84}},    {"open", {46, 84}},
    {"ride", {51, 84}},    {"crash", {49, 100}}, {"low", {41, 112}},  {"mid", {45, 108}},     {"high", {48, 104}},  {"shaker", {70, 76}},
    {"cowbell", {56, 84}}, {"tamb", {54, 80}},   {"conga", {64, 96}}, {"slap", {62, 92}},     {"tumba", {63, 96}},  {"bongo", {60, 92}},
    {"timbale", {65, 96}}, {"claves", {75, 92}}, {"agogo", {67, 88}}, {"triangle", {81, 72}}, {"cabasa", {69, 80}}, {"wood", {76, 92}},
    {"timpani", {0, 106}}};  // kettledrums are tuned to the chord

/// Even drums that keep time lean on the beat.
bool KeepsTime(const std::string& drum) {
    return drum == "hat" || drum == "ride" || drum == "shaker" || drum == "cabasa" || drum == "tamb";
}

/// Turns ticks on the sheet into seconds as a band would play them.
class Clock {
public:
    // `seconds` is the length of one tick: at tempo 120 a quarter lasts half a second.
    Clock(const Tune& tune, const Style& style)
        : seconds(60 / tune.tempo / kQuarter), swing(style.Real("swing")), light(style.Real("light")) {}
    double At(int ticks) const { return seconds * Swung(Swung(ticks, kQuarter, swing), kQuarter / 2, light); }

private:
    /// Moves the middle of each beat later: 0 is straight, 0.33 a shuffle.
    static double Swung(double ticks, int beat, double amount) {
        // Beats stay where they are, only what lies between them is stretched: with 0.33 `middle`
        // is 0.665, so a tick at half the beat lands at about two thirds.
        const double whole = std::floor(ticks / beat), part = ticks / beat - whole, middle = 0.5 + 0.5 * amount;
        return beat * (whole + (part < 0.5 ? 2 * part * middle : middle + (2 * part - 1) * (1 - middle)));
    }
    double seconds, swing, light;
};

constexpr int kLoudest = 8;

class Arranger {
public:
    // Seeded by the title, so the same tune in the same style comes out the same each time.
    Arranger(const Tune& tune, const Style& style) : tune(tune), style(style), clock(tune, style), dice(Seed(tune.title)) {}

    Score Arrange() {
        // In "AB.AB" the last '.' is at 2, so the passages at 3 and 4 are the last section; 3
        // opens it and 4 closes it.
        const std::size_t lastSection = tune.order.rfind('.');
        for (std::size_t i = 0; i < tune.order.size(); ++i) {
            if (tune.order[i] == '.') continue;
            last = lastSection != std::string::npos && i > lastSection;
            const bool opens = i == 0 || tune.order[i - 1] == '.', closes = i + 1 == tune.order.size() || tune.order[i + 1] == '.';
            // `build` runs parallel to `order`, with one digit for each letter and the '.' at the
            // same places.
            playing = tune.build[i] - '0';
            // Looks past a '.', and from the end back to the first passage, as if the tune went
            // round.
            next = tune.build[i + 1 < tune.build.size() && tune.build[i + 1] == '.' ? i + 2 : (i + 1) % tune.build.size()] - '0';
            score.swells.push_back({clock.At(start), std::min(playing, kLoudest) * 0.3});
            PlayPart(tune.parts.at(tune.order[i]), opens, closes);
        }
        score.seconds = clock.At(start);
        // Empties the member, so an Arranger serves for one Arrange only.
        return std::move(score);
    }

private:
    static std::uint64_t Seed(const std::string& title) {
        std::uint64_t seed = 7;
        // The cast gives the same seed where char is signed and where it isn't.
        for (const char c : title) seed = seed * 131 + static_cast<unsigned char>(c);
        return seed;
    }

    /// The melody is always there; the others join it one by one, in the order of their style.
    bool IsIn(char player, int count) const {
        static const std::string usual = "dbcCpw";
        const std::string& order = style.Has("enter") ? style.settings.at("enter") : usual;
        // With the usual order 'd' at place 0 needs a count of 1 and 'w' at place 5 needs 6.
        // Whoever the style's order leaves out comes in when all the named ones play.
        const std::size_t place = order.find(player);
        return place == std::string::npos ? count >= static_cast<int>(order.size()) : count > static_cast<int>(place);
    }
    bool Plays(char player) const { return IsIn(player, playing); }
    bool IsLoudest() const { return playing >= kLoudest; }

    void PlayPart(const Passage& passage, bool opens, bool closes) {
        part = &passage;
        PlayMelody();
        for (const Shout& shout : passage.shouts)
            if (Plays('d')) score.shouts.push_back({clock.At(start + shout.at), shout.words});
        for (int bar = 0; bar < passage.bars; ++bar) {
            if (bar == 0 ? opens : IsLoudest() && bar % 2 == 0) Crash(bar * tune.TicksPerBar());
            PlayBar(bar, closes && bar + 1 == passage.bars);
        }
        PlayRiff(passage.riff);
        // Moves on only after the riff, since everything above counts from the old start.
        start += passage.bars * tune.TicksPerBar();
    }

    /// The second instrument doubles the first; when the hook comes for the last time it sings below it.
    void PlayMelody() {
        // A solo goes to its own player only if the style's `with` holds a number; otherwise the
        // lead plays it.
        const bool alone = part->solo && style.Number("with") >= 0;
        for (const Note& note : part->lead) {
            const int strength = note.loud ? 118 : note.at % kQuarter == 0 ? 102 : 95;
            Add(alone ? score.solo : score.lead, start + note.at, note.length, note.pitch, strength, 0.005);
            if (!alone && Plays('w')) Add(score.second, start + note.at, note.length, last ? Below(note) : note.pitch, strength, 0.006);
        }
    }

    /// The next tone of the chord at least three semitones down.
    int Below(const Note& note) const {
        const Chord& chord = ChordAt(note.at);
        // Over C major a G at 67 finds the E at 64. If no tone fits within the octave, the octave
        // below is sung.
        for (int pitch = note.pitch - 3; pitch > note.pitch - 12; --pitch)
            for (const int tone : chord.tones)
                if ((pitch - chord.root - tone) % 12 == 0) return pitch;
        return note.pitch - 12;
    }

    void PlayBar(int bar, bool fill) {
        const int from = bar * tune.TicksPerBar();
        // In a rise the roll takes the place of the drums. If the drums are silent but play in the
        // next passage, half a bar of fill at the close leads them in.
        if (part->feel == "rise") PlayRise(from);
        else if (Plays('d')) PlayDrums(from, fill);
        else if (fill && IsIn('d', next)) PlayFill(from + tune.TicksPerBar() - tune.stepsPerBar / 2 * kStep, Ending());
        // Bass and chord lines rest in a bar where the riff has a note, as PlayRiff gives those
        // players their notes.
        if (!HasRiff(from)) {
            if (Plays('b')) PlayLine(from, BassLine(), [this](int at, int length, char sign) { PlayBass(at, length, sign); });
            PlayLine(from, ChordLine(), [this](int at, int length, char sign) { PlayChord(at, length, sign); });
        }
        if (part->feel == "soft" || (part->feel != "stop" && Plays('p'))) PlayPad(from);  // it carries a soft part
    }

    // ---- drums

    std::string Ending() const { return style.Has("fill") ? style.settings.at("fill") : "toms"; }

    void Crash(int at) {
        if (Plays('d') && style.Has("crash")) Add(score.kit, start + at, 4 * kStep, IsOrchestral() ? 59 : 49, style.Number("crash"), 0.001);
    }

    /// A roll that grows quicker and louder until everybody is back: quarters, eighths, then sixteenths.
    void PlayRise(int from) {
        const int whole = part->bars * tune.TicksPerBar();
        for (int at = from; at < from + tune.TicksPerBar(); at += kStep) {
            // Measured over the whole passage: in 4 bars the first has quarters, the second
            // eighths, the others sixteenths. The kick drops out after three quarters of the way.
            const double done = static_cast<double>(at) / whole;
            const int every = done < 0.25 ? kQuarter : done < 0.5 ? kQuarter / 2 : kStep;
            if (at % kQuarter == 0 && done < 0.75) Add(score.kit, start + at, kStep, IsOrchestral() ? Kettledrum(at) : 36, 100, 0.003);
            if (at % every == 0) Add(score.kit, start + at, kStep, Ending() == "claps" ? 39 : 38, 50 + static_cast<int>(66 * done), 0.003);
        }
    }

    void PlayDrums(int from, bool fill) {
        const std::string ending = Ending();
        // From this step on the patterns fall silent for the fill, except the kick. Without a fill
        // it is the end of the bar.
        const int fillFrom = fill && ending != "none" ? tune.stepsPerBar / 2 : tune.stepsPerBar;
        for (const auto& [name, line] : style.lines) {
            const auto drum = drums.find(name);
            if (drum == drums.end()) continue;
            for (int step = 0; step < static_cast<int>(line.size()); ++step)
                if (line[step] != '.' && (step < fillFrom || name == "kick") && IsPlayed(name, step))
                    Hit(from + step * kStep, name, drum->second, line[step], step);
        }
        const bool everySecond = from / tune.TicksPerBar() % 2 == 1 && tune.stepsPerBar == 16 && !IsOrchestral();
        // Only in every second bar without a fill, where the kick leaves step 14 free.
        if (everySecond && fillFrom == 16 && part->feel == "full" && Line("kick").size() == 16 && Line("kick")[14] == '.' && dice.Unit() < 0.6)
            Hit(from + 14 * kStep, "kick", drums.at("kick"), 'x', 14);  // a foot that is eager for the next bar
        if (fillFrom < tune.stepsPerBar) PlayFill(from + fillFrom * kStep, ending);
    }

    bool IsPlayed(const std::string& drum, int step) const {
        if (part->feel == "stop") return step == 0;
        if (part->feel == "soft") return KeepsTime(drum) || (drum == "kick" && step == 0);
        return true;
    }

    void Hit(int at, const std::string& name, const Drum& drum, char sign, int step) {
        // A snare of 116 gives 116 for 'X', 94 for 'x' and 70 for 'g'. Time keepers ignore the 'x'
        // but lose 16 off the beat, so a hat falls from 84 to 68.
        int strength = drum.strength - (sign == 'x' && !KeepsTime(name) ? 22 : sign == 'g' ? 46 : 0);
        if (KeepsTime(name) && sign != 'o' && step % 4 != 0) strength -= 16;
        const bool rides = (part->feel == "open" || IsLoudest()) && name == "hat" && style.Has("ringing");
        const bool opens = name == "hat" && step == 14 && !style.lines.count("open") && !IsOrchestral() && dice.Unit() < 0.3;
        Add(score.kit, start + at, kStep, name == "timpani" ? Kettledrum(at) : rides ? 51 : opens ? 46 : drum.pitch, strength, 0.003);
    }

    bool IsOrchestral() const { return style.Number("kit") == 48; }
    /// The orchestra's kit has them from F to F.
    int Kettledrum(int at) const { return 41 + (ChordAt(at).root + 7) % 12; }

    /// Half a bar that leads into the next section.
    void PlayFill(int at, const std::string& ending) {
        static const std::vector<int> toms{38, 38, 50, 50, 47, 47, 43, 43};
        // Even steps sound each time, odd ones in about 7 of 10 cases, and the strength climbs
        // from 88 to 116 before Add changes it.
        for (int i = 0; i < 8 && i < tune.stepsPerBar / 2; ++i) {
            const int pitch = ending == "toms"      ? toms[i]
                              : ending == "timpani" ? Kettledrum(at)
                              : ending == "claps"   ? 39
                                                    : 38;
            if (i % 2 == 0 || dice.Unit() < 0.7) Add(score.kit, start + at + i * kStep, kStep, pitch, 88 + 4 * i, 0.003);
        }
    }

    // ---- bass, chords and pad

    std::string Line(const std::string& name) const {
        const auto line = style.lines.find(name);
        return line == style.lines.end() ? "" : line->second;
    }

    std::string ChordLine() const {
        if (part->feel == "soft") return "";
        if (part->feel == "rise") return "X";
        if (part->feel == "stop") return "x---............";
        return part->feel == "open" && style.Has("ringing") ? "X" : Line("chord");
    }

    std::string BassLine() const {
        if (part->feel == "rise") return "1-1-1-1-1-1-1-1-";
        return part->feel == "soft" ? "1" : part->feel == "stop" ? "1---............" : Line("bass");
    }

    bool HasRiff(int from) const {
        return std::any_of(part->riff.begin(), part->riff.end(),
                           [&](const Note& note) { return note.at >= from && note.at < from + tune.TicksPerBar(); });
    }

    const Chord& ChordAt(int at) const {
        // Answered before the first chord begins. It is static because a reference to it is
        // returned.
        static const Chord none;
        const Chord* found = &none;
        // Needs the chords in order of time: the last one that has begun wins.
        for (const Chord& chord : part->chords)
            if (chord.at <= at) found = &chord;
        return *found;
    }

    /// A tone ends at the latest where the chord changes.
    int Until(int at, int end) const {
        // Answers a tick later than `at` whenever `end` is, which lets the loop in PlayLine come
        // to its end.
        for (const Chord& chord : part->chords)
            if (chord.at > at && chord.at < end) return chord.at;
        return end;
    }

    /// Goes through a line such as "X-x-x-X-": every sign that is neither '.' nor '-' begins a tone that '-' holds.
    /// A single sign lasts the whole bar. A held tone starts again where the chord changes.
    template <class Play>
    void PlayLine(int from, const std::string& line, Play play) {
        const std::size_t steps = static_cast<std::size_t>(tune.stepsPerBar);
        for (std::size_t s = 0; s < line.size() && s < steps;) {
            // "X-x-" gives a tone over steps 0 and 1 and another over 2 and 3. With a chord change
            // at step 1 the first is played twice, one step each.
            std::size_t end = s + 1;
            while (end < line.size() && line[end] == '-') ++end;
            if (line.size() == 1) end = steps;
            const int last = from + static_cast<int>(std::min(end, steps)) * kStep;
            if (line[s] != '.' && line[s] != '-')
                for (int at = from + static_cast<int>(s) * kStep; at < last; at = Until(at, last)) play(at, Until(at, last) - at, line[s]);
            s = end;
        }
    }

    void PlayBass(int at, int length, char sign) {
        const Chord& chord = ChordAt(at);
        // Puts the root between 28 and 39: a bass of 4 becomes 28, one of 3 becomes 39.
        const int low = chord.bass + (chord.bass >= 4 ? 24 : 36), third = chord.tones[1], fifth = chord.Fifth();
        const bool sweet = third == 4 && !chord.Has(10);  // no flat seventh under a major chord without one
        const int sixth = third == 3 ? 10 : 9, seventh = chord.Has(11) ? 11 : sweet ? 9 : 10;
        const std::map<char, int> tones{{'1', 0},     {'2', 2},       {'3', third}, {'4', 5},  {'5', fifth},
                                        {'6', sixth}, {'b', seventh}, {'8', 12},    {'0', -12}};
        const auto tone = tones.find(sign);
        const int pitch =
            style.Has("walking") && LeadsOn(at, length) ? Towards(at + length, low) : low + (tone == tones.end() ? 0 : tone->second);
        Add(score.bass, start + at, length * 94 / 100, pitch, at % kQuarter == 0 ? 104 : 92, 0.005);
    }

    /// A short last tone before another chord.
    bool LeadsOn(int at, int length) const {
        const int next = at + length;
        // The next chord must still lie in this passage, as ChordAt knows only its chords.
        return length <= kQuarter && at % kQuarter != 0 && next < part->bars * tune.TicksPerBar() && ChordAt(next).bass != ChordAt(at).bass;
    }
    /// Half a step below the root that comes.
    int Towards(int next, int near) const {
        // From A at 33 to a D: 2 + 35 is 37, the C sharp below the D at 38. Octaves are taken off
        // while it lies more than 7 above `near`.
        int pitch = ChordAt(next).bass + 35;
        while (pitch > near + 7) pitch -= 12;
        return std::max(pitch, 28);
    }

    /// The tones of a chord, close together around middle C. A major seventh would rub against the root: that is the bass's.
    static std::vector<int> Close(const Chord& chord) {
        std::vector<int> voices;
        // Each tone lands between 55 and 66; C major gives 55, 60, 64. The 120 keeps the dividend
        // from going below 0, where % would answer negative numbers.
        for (const int tone : chord.tones)
            if (tone != 0 || !chord.Has(11)) voices.push_back(55 + (chord.root + tone - 55 + 120) % 12);
        std::sort(voices.begin(), voices.end());
        return voices;
    }

    /// With an amplifier root, fifth and octave.
    std::vector<int> Voiced(const Chord& chord) const {
        if (style.Has("power")) {
            // Roots lie from 40 to 51. The third is left out, and only a fifth of 6 is kept as it
            // is; others become 7.
            const int root = chord.root + (chord.root >= 4 ? 36 : 48);
            return {root, root + (chord.Fifth() == 6 ? 6 : 7), root + 12};
        }
        return Close(chord);
    }

    /// 'X' rings, 'x' is short, 'd' damped; a digit is one voice of the chord, 1 the lowest.
    void PlayChord(int at, int length, char sign) {
        std::vector<int> voices = Voiced(ChordAt(at));
        if (sign >= '1' && sign <= '9') {
            const int voice = sign - '1', count = static_cast<int>(voices.size());
            // With three voices '5' is index 4: the second voice, an octave higher.
            voices = {voices[voice % count] + 12 * (voice / count)};
        }
        const int held = sign == 'x' ? std::min(length, length * 60 / 100 + 20) : sign == 'd' ? kStep / 2 : length * 95 / 100;
        const int strength = (at % kQuarter == 0 ? 102 : 90) - (sign == 'd' ? 18 : 0);
        // Voices follow each other by 5 ticks from the lowest up, like a strum.
        for (std::vector<Played>* player : Guitars())
            for (std::size_t i = 0; i < voices.size(); ++i)
                Add(*player, start + at + 5 * static_cast<int>(i), held, voices[i], strength, 0.006);
    }

    /// The two who play chords, as far as they have come in.
    std::vector<std::vector<Played>*> Guitars() {
        std::vector<std::vector<Played>*> players;
        if (Plays('c')) players.push_back(&score.left);
        if (Plays('C')) players.push_back(&score.right);
        return players;
    }

    void PlayPad(int from) {
        PlayLine(from, "X", [this](int at, int length, char) {
            for (const int pitch : Close(ChordAt(at))) Add(score.pad, start + at, length, pitch, 84, 0.01);
        });
    }

    /// Guitars and bass together; with an amplifier every note gets its fifth.
    void PlayRiff(const std::vector<Note>& riff) {
        for (const Note& note : riff) {
            const int strength = note.loud ? 116 : note.at % kQuarter == 0 ? 106 : 96;
            for (std::vector<Played>* player : Guitars()) {
                Add(*player, start + note.at, note.length, note.pitch, strength, 0.005);
                if (style.Has("power")) Add(*player, start + note.at, note.length, note.pitch + 7, strength - 8, 0.005);
            }
            if (!Plays('b')) continue;
            // Folded into 28 to 47: a riff note of 64 goes to 52, then 40. The range is wider than
            // an octave, so the two loops can't undo each other.
            int low = note.pitch - 12;
            while (low > 47) low -= 12;
            while (low < 28) low += 12;
            Add(score.bass, start + note.at, note.length, low, strength, 0.005);
        }
    }

    /// Few play softly, everybody together plays out. Nobody plays exactly on the beat nor twice equally loud.
    void Add(std::vector<Played>& player, int at, int length, int pitch, int strength, double looseness) {
        const double from = clock.At(at), until = clock.At(at + length);
        // One player alone loses 9, two 6, three 3; from four to seven nothing changes, and from
        // eight on 8 are added.
        strength += IsLoudest() ? 8 : -3 * std::max(0, 4 - playing);
        // Cut at twice the looseness: with 0.005 at most 10 ms early or late.
        const double late = std::clamp(looseness * dice.Normal(), -2 * looseness, 2 * looseness);
        // 8 ms are taken off the end, 0.04 s is the shortest tone, and lateness shifts a tone
        // without changing its length. Nothing starts before 0.
        player.push_back({std::max(0.0, from + late), std::max(0.04, until - from - 0.008), pitch,
                          std::clamp(strength + static_cast<int>(4 * dice.Normal()), 1, 127)});
    }

    const Tune& tune;
    const Style& style;
    Clock clock;
    // One sequence for all players: an added or dropped draw changes the notes that come after it.
    Dice dice;
    Score score;
    const Passage* part = nullptr;
    int start = 0, playing = 0, next = 0;  // how many of the band play in this part, and in the one that follows
    bool last = false;
};

}  // namespace

int Style::Number(const std::string& setting) const {
    // -1 means that the setting is missing or '-'; text that is no number gives 0.
    return Has(setting) && settings.at(setting) != "-" ? std::atoi(settings.at(setting).c_str()) : -1;
}
double Style::Real(const std::string& setting) const { return Has(setting) ? std::atof(settings.at(setting).c_str()) : 0; }

std::map<std::string, Style> ReadStyles(const std::string& file) {
    std::map<std::string, Style> styles;
    std::ifstream in(file);
    Style* style = nullptr;
    for (std::string line; std::getline(in, line);) {
        std::istringstream words(line.substr(0, line.find('#')));
        std::string word, value;
        if (!(words >> word)) continue;
        if (word[0] == '[') {
            // "[name]" opens a style, or goes on with one that was opened before. The pointer
            // stays good, since a map does not move its entries.
            style = &styles[word.substr(1, word.size() - 2)];
            while (words >> word)
                style->settings[word.substr(0, word.find('='))] =
                    word.find('=') == std::string::npos ? "" : word.substr(word.find('=') + 1);
        } else if (style && words >> value) {
            // Only the first two words of a line count, and lines before the first '[' are passed
            // over.
            style->lines[word] = value;
        }
    }
    return styles;
}

Score Arrange(const Tune& tune, const Style& style) { return Arranger(tune, style).Arrange(); }
