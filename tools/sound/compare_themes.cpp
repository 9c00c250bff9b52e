/// compare_themes [table] TUNE.abc...: names themes whose hooks share their rhythm or their line of chords, hooks that
/// come late, and tunes that leave their harmony. With "table" it describes each theme in a line.
#include <algorithm>
#include <cstdio>
#include <cstring>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "tune.h"

namespace {

// What Read finds out about one tune. lowest and highest start the wrong way round so that the
// first lead note sets both. inChord is a percentage, rubs a count.
struct Theme {
    Tune tune;
    std::string rhythm;               // the hook in sixteenths: o begins a note
    std::vector<std::string> chords;  // from the first hook on, eight bars, counted from the key
    double seconds = 0, hookAfter = 0;
    int inChord = 0, rubs = 0, lowest = 127, highest = 0;
};

// One character for each step of the hook, so two bars of sixteen steps give 32. The riff stands
// in when the hook has no lead. A start between two steps falls back to the earlier one, and notes
// must begin within the bars of the hook, because the index is not checked.
std::string RhythmOf(const Passage& hook, int ticksPerBar) {
    std::string rhythm(static_cast<std::size_t>(hook.bars * ticksPerBar / kStep), '.');
    const std::vector<Note>& notes = hook.lead.empty() ? hook.riff : hook.lead;
    for (const Note& note : notes) rhythm[note.at / kStep] = 'o';
    return rhythm;
}

std::vector<std::string> ChordsOf(const Tune& tune) {
    std::vector<std::string> line;
    int bars = 0;
    const std::string letters = tune.Letters();
    // Passages are taken whole, as the bars are tested only before each one: after 6 bars a
    // passage of 4 is still added, making 10. Without an H in the order the line stays empty.
    for (std::size_t i = letters.find('H'); i < letters.size() && bars < 8; ++i) {
        const Passage& part = tune.parts.at(letters[i]);
        bars += part.bars;
        for (const Chord& chord : part.chords) {
            // Counting from the key makes the same chords equal in every key: root 4 in key 9
            // gives (4 - 9 + 12) % 12 = 7, and "7m" if its second tone lies 3 half steps up.
            const std::string name = std::to_string((chord.root - tune.key + 12) % 12) + (chord.tones[1] == 3 ? "m" : "");
            // A chord that is repeated or held into the next passage counts once, so the line
            // tells the order of chords and not how long they last.
            if (line.empty() || line.back() != name) line.push_back(name);
        }
    }
    return line;
}

const Chord& ChordAt(const Passage& part, int at) {
    // The last chord that has begun by then wins, so chords must be sorted by time. A note before
    // the first chord gets the first, and a passage without chords makes at() throw.
    const Chord* found = &part.chords.at(0);
    for (const Chord& chord : part.chords)
        if (chord.at <= at) found = &chord;
    return *found;
}

/// Notes on the first and third beat, and long ones, carry the harmony.
bool IsStrong(const Note& note, int ticksPerBar) { return note.at % (ticksPerBar / 2) == 0 || note.length >= 3 * kQuarter / 2; }

/// A long note half a step above a tone of its chord.
bool Rubs(const Note& note, const Chord& chord) {
    // 119 is ten octaves less one half step, so the remainder is 0 just when the note lies a half
    // step above the tone, in whatever octave. Pitch 65 over root 60 and tone 4 gives 120 and
    // rubs.
    return note.length >= kQuarter &&
           std::any_of(chord.tones.begin(), chord.tones.end(), [&](int tone) { return (note.pitch - chord.root - tone + 119) % 12 == 0; });
}

// Follows the tune as it is played, so a passage that comes twice is counted twice.
void MeasureMelody(Theme& theme) {
    int strong = 0, good = 0;
    for (const char letter : theme.tune.Letters()) {
        const Passage& part = theme.tune.parts.at(letter);
        for (const Note& note : part.lead) {
            theme.lowest = std::min(theme.lowest, note.pitch);
            theme.highest = std::max(theme.highest, note.pitch);
            // The range above takes in every lead note, but rubs and chord tones are counted for
            // strong notes only. A quarter note off the first and third beat therefore never
            // counts as a rub.
            if (!IsStrong(note, theme.tune.TicksPerBar())) continue;
            const Chord& chord = ChordAt(part, note.at);
            ++strong;
            theme.rubs += Rubs(note, chord);
            good +=
                std::any_of(chord.tones.begin(), chord.tones.end(), [&](int tone) { return (note.pitch - chord.root - tone) % 12 == 0; });
        }
    }
    // Rounded down: 2 of 3 gives 66. Without strong notes there is nothing to divide by, and the
    // theme passes with 100.
    theme.inChord = strong ? 100 * good / strong : 100;
}

Theme Read(const std::string& file) {
    Theme theme;
    theme.tune = ReadTune(file);
    const Tune& tune = theme.tune;
    theme.rhythm = RhythmOf(tune.parts.at('H'), tune.TicksPerBar());
    theme.chords = ChordsOf(tune);
    // Seconds in one bar: four quarters at tempo 120 last 2.
    const double bar = tune.TicksPerBar() * 60 / tune.tempo / kQuarter;
    bool heard = false;
    for (const char letter : tune.Letters()) {
        // Once true it stays true, so hookAfter adds up only the passages before the first H or S.
        // If neither comes it grows to the whole length.
        heard = heard || letter == 'H' || letter == 'S';  // S is the hook over single blows
        if (!heard) theme.hookAfter += bar * tune.parts.at(letter).bars;
        theme.seconds += bar * tune.parts.at(letter).bars;
    }
    MeasureMelody(theme);
    return theme;
}

/// Shared beginnings of notes among all of both.
double RhythmInCommon(const std::string& a, const std::string& b) {
    // "o.o." and "oo.." share one beginning of three, which gives 0.33. The shorter rhythm counts
    // as silent past its end, and two rhythms without notes have nothing in common.
    double both = 0, any = 0;
    for (std::size_t i = 0; i < std::max(a.size(), b.size()); ++i) {
        const bool inA = i < a.size() && a[i] == 'o', inB = i < b.size() && b[i] == 'o';
        both += inA && inB;
        any += inA || inB;
    }
    return any > 0 ? both / any : 0;
}

/// 1 when the lines are the same, less by every chord that must be changed, added or left out.
double ChordsInCommon(const std::vector<std::string>& a, const std::vector<std::string>& b) {
    // The edit distance, kept in a single row: row[j] is the number of changes that turn the
    // chords of a read so far into the first j of b.
    std::vector<std::size_t> row(b.size() + 1);
    for (std::size_t j = 0; j <= b.size(); ++j) row[j] = j;
    for (std::size_t i = 1; i <= a.size(); ++i) {
        // corner holds the value of the previous row one place to the left, which row[j - 1] has
        // already lost by then.
        std::size_t corner = row[0];
        row[0] = i;
        for (std::size_t j = 1; j <= b.size(); ++j) {
            const std::size_t change = corner + (a[i - 1] == b[j - 1] ? 0 : 1);
            corner = row[j];
            row[j] = std::min({row[j] + 1, row[j - 1] + 1, change});
        }
    }
    // One different chord in two lines of three leaves 1 - 1/3 = 0.67.
    return 1 - static_cast<double>(row[b.size()]) / static_cast<double>(std::max(a.size(), b.size()));
}

int ComplainAbout(const Theme& theme) {
    int faults = 0;
    const auto complain = [&](bool is, const char* what) {
        if (!is) return;
        std::printf("%s: %s\n", theme.tune.title.c_str(), what);
        ++faults;
    };
    complain(theme.hookAfter > 5, "the hook comes after more than five seconds");
    complain(theme.inChord < 75, "too many strong notes lie outside their chord");
    complain(theme.rubs > 0, "long notes rub against their chords");
    // Compares characters, so a build that starts with '3' still passes and one with '4' does not.
    complain(theme.tune.build[0] > '3', "too many play from the first bar on");
    complain(theme.seconds < 28, "is too short to be repeated");
    // The range is in half steps. A theme without lead notes gives 0 - 127 and passes.
    complain(theme.highest - theme.lowest > 26, "nobody can sing that far up and down");
    return faults;
}

int ComplainAboutPair(const Theme& a, const Theme& b) {
    const double rhythm = RhythmInCommon(a.rhythm, b.rhythm), chords = ChordsInCommon(a.chords, b.chords);
    // One likeness is enough to be named. A single changed chord among seven gives 0.857 and is
    // reported; among six it gives 0.833 and is not.
    if (rhythm < 0.8 && chords < 0.85) return 0;
    std::printf("%s and %s come close: rhythm %.0f %%, chords %.0f %%\n", a.tune.title.c_str(), b.tune.title.c_str(), 100 * rhythm,
                100 * chords);
    return 1;
}

void Describe(const Theme& theme) {
    std::printf("%-26s %-10s %5.0f %5.1f s  hook after %3.1f s  in chord %3d %%  %3d..%-3d  %s ", theme.tune.title.c_str(),
                theme.tune.band.c_str(), theme.tune.tempo, theme.seconds, theme.hookAfter, theme.inChord, theme.lowest, theme.highest,
                theme.rhythm.c_str());
    for (const std::string& chord : theme.chords) std::printf(" %s", chord.c_str());
    std::printf("\n");
}

}  // namespace

int main(int count, char** words) {
    const bool table = count > 1 && std::strcmp(words[1], "table") == 0;
    std::vector<Theme> themes;
    for (int i = table ? 2 : 1; i < count; ++i) themes.push_back(Read(words[i]));
    int faults = 0;
    for (std::size_t i = 0; i < themes.size(); ++i) {
        if (table) Describe(themes[i]);
        faults += ComplainAbout(themes[i]);
        // Looks back only at earlier themes, so each pair is compared once.
        for (std::size_t j = 0; j < i; ++j) faults += ComplainAboutPair(themes[j], themes[i]);
    }
    // Counts how often each order of passages occurs. The test for exactly 9 complains once per
    // order, however many more themes follow.
    std::map<std::string, int> forms;
    for (const Theme& theme : themes)
        if (++forms[theme.tune.order] == 9) std::printf("too many themes go %s\n", theme.tune.order.c_str()), ++faults;
    std::printf("%zu themes, %d faults\n", themes.size(), faults);
    return faults ? 1 : 0;
}
