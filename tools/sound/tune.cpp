/*
 * Reads a tune, written much like ABC notation, into a Tune. Reader goes through the file line by
 * line: lines with `%%` and fields such as `K:` set its state, and other lines are music, taken
 * sign by sign with the cursor `next`. Time runs in `at`, in ticks from the start of the part.
 * Signs such as `.` or `>` leave a mark that the following note uses up. Mistakes stop the program
 * with file and line number.
 */
#include "tune.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <sstream>

namespace {

int Natural(char letter) {
    // Takes the letters A to G, large or small; others would reach outside the array, so ReadPitch
    // checks before it asks.
    constexpr std::array<int, 7> pitches{9, 11, 0, 2, 4, 5, 7};  // A to G
    return pitches[std::toupper(letter) - 'A'];
}

/// Sharps of a key, flats below 0.
int Sharps(int tonic, const std::string& mode) {
    // A mode has the signs of the major key that lies `steps` semitones below it: E minor is 4 - 9
    // + 24 = 19, and 19 % 12 = 7 is G major with one sharp. The 24 keeps the remainder from going
    // negative.
    constexpr std::array<int, 12> major{0, -5, 2, -3, 4, -1, 6, 1, -4, 3, -2, 5};
    const std::map<std::string, int> turns{{"", 0}, {"maj", 0}, {"m", 9}, {"min", 9}, {"dor", 2}, {"phr", 4}, {"lyd", 5}, {"mix", 7}};
    const int steps = turns.at(mode);
    return major[(tonic - steps + 24) % 12];
}

class Reader {
public:
    explicit Reader(const std::string& file) { tune.file = file; }

    Tune Read() {
        std::ifstream in(tune.file);
        for (std::string line; std::getline(in, line);) {
            ++number;
            ReadLine(line);
        }
        // A file that cannot be opened gives no lines and ends here as well.
        if (tune.parts.empty()) Stop("has no parts");
        for (const char letter : tune.Letters())
            if (!tune.parts.count(letter)) Stop(std::string("has no part ") + letter);
        CheckBuild();
        return tune;
    }

private:
    /// Under every letter of the order stands a digit.
    void CheckBuild() const {
        // `AB.C` fits `12.3`: a dot must stand under a dot. Comparing the sizes first keeps the
        // index inside both texts.
        bool fits = tune.build.size() == tune.order.size();
        for (std::size_t i = 0; fits && i < tune.order.size(); ++i)
            fits = tune.order[i] == '.' ? tune.build[i] == '.' : std::isdigit(static_cast<unsigned char>(tune.build[i])) != 0;
        if (!fits) Stop("%%build does not fit P:" + tune.order);
    }

    [[noreturn]] void Stop(const std::string& why) const {
        std::fprintf(stderr, "%s:%d: %s\n", tune.file.c_str(), number, why.c_str());
        std::exit(1);
    }

    void ReadLine(const std::string& line) {
        if (line.rfind("%%band ", 0) == 0) return ReadBand(line.substr(7));
        if (line.rfind("%%build ", 0) == 0) {
            tune.build = line.substr(8);
            return;
        }
        if (line.rfind("%%feel ", 0) == 0) return ReadFeel(line.substr(7));
        if (line.rfind("%%shout ", 0) == 0) return ReadShout(line.substr(8));
        if (line == "%%solo") {
            Part().solo = true;
            return;
        }
        // The directives above begin with `%` too, so this test must come after them.
        if (line.empty() || line[0] == '%') return;
        if (line.size() > 1 && line[1] == ':' && std::isupper(static_cast<unsigned char>(line[0])))
            return ReadField(line[0], line.substr(2));
        ReadMusic(line.substr(0, line.find('%')));
    }

    void ReadBand(const std::string& text) {
        std::istringstream words(text);
        words >> tune.band;
        // `lead=30` stores 30 under `lead`. Without `=`, find gives npos and npos + 1 is 0, so a
        // bare `dry` is stored under its own name.
        for (std::string word; words >> word;) tune.changes[word.substr(0, word.find('='))] = word.substr(word.find('=') + 1);
    }

    void ReadFeel(const std::string& text) {
        if (text != "open" && text != "soft" && text != "stop" && text != "rise") Stop("no band plays \"" + text + "\"");
        Part().feel = text;
    }

    void ReadShout(const std::string& text) {
        std::istringstream words(text);
        Shout shout;
        words >> shout.words;
        // `hey 0 8` makes two shouts, at steps 0 and 8 of the current part.
        for (int step = 0; words >> step;) {
            shout.at = step * kStep;
            Part().shouts.push_back(shout);
        }
    }

    void ReadField(char field, const std::string& text) {
        if (field == 'T') tune.title = text;
        // `3/4` gives 16 * 3 / 4 = 12 steps. For `L:` the number below the stroke counts: `1/8`
        // makes the unit half a quarter, the same as at the start. `Q:` reads behind the `=` or,
        // without one, from the beginning.
        if (field == 'M') tune.stepsPerBar = 16 * std::atoi(text.c_str()) / std::atoi(text.c_str() + text.find('/') + 1);
        if (field == 'L') unit = 4 * kQuarter / std::atoi(text.c_str() + text.find('/') + 1);
        if (field == 'Q') tune.tempo = std::atof(text.c_str() + text.find('=') + 1);
        if (field == 'K') ReadKey(text);
        if (field == 'V') {
            // Both voices of a part begin at time 0, so they lie over each other.
            riff = text == "2";
            at = 0;
        }
        if (field != 'P') return;
        // The first `P:` gives the order of the parts; each later one begins the part named by its
        // first letter, in the lead voice.
        if (tune.order.empty()) {
            tune.order = text;
            return;
        }
        part = text[0];
        riff = false;
        at = 0;
    }

    void ReadKey(const std::string& text) {
        std::size_t next = 1;
        tune.key = Natural(text[0]);
        if (next < text.size() && (text[next] == '#' || text[next] == 'b')) tune.key = (tune.key + (text[next++] == '#' ? 1 : 11)) % 12;
        const std::string mode = text.substr(next);
        tune.minor = mode == "m" || mode == "min" || mode == "dor" || mode == "phr";
        const int sharps = Sharps(tune.key, mode);
        const std::string order = "FCGDAEB";
        signature.fill(0);
        // Sharps are taken from the front of `order`, flats from its back. `F#m` has the key 6 and
        // 3 sharps, so F, C and G are raised.
        for (int i = 0; i < std::abs(sharps); ++i)
            signature[order[sharps > 0 ? i : 6 - i] - 'A'] = sharps > 0 ? 1 : -1;
        accidentals = signature;
    }

    // A part comes into being with its first use. If the order names a letter under which nothing
    // was written, Read finds it missing.
    Passage& Part() {
        if (!part) Stop("music stands before the first part");
        return tune.parts[part];
    }

    void ReadMusic(const std::string& text) {
        line = text;
        next = 0;
        while (next < line.size()) ReadSign();
    }

    void ReadSign() {
        const char sign = line[next];
        if (sign == ' ' || sign == '\r') ++next;
        else if (sign == '|') EndBar();
        else if (sign == '"') ReadChord();
        else if (sign == '(') {
            // Steps over the digit without reading it. The next three lengths are shortened, and a
            // rest or a chord counts as one.
            triplet = 3;
            next += 2;
        } else if (sign == '.') {
            staccato = true;
            ++next;
        } else if (sign == '!') {
            loud = true;
            ++next;
        } else if (sign == '>' || sign == '<') {
            Break(sign == '>');
            ++next;
        } else if (sign == '-') {
            tied = true;
            ++next;
        } else if (sign == '[') ReadTogether();
        else ReadNote();
    }

    void EndBar() {
        ++next;
        // Time must stand on a whole bar here; a `|` at the very start passes, as 0 does.
        if (at % tune.TicksPerBar() != 0)
            Stop("bar " + std::to_string(at / tune.TicksPerBar() + 1) + " of part " + part + " has " +
                 std::to_string(at % tune.TicksPerBar() / kStep) + " sixteenths");
        // Signs before notes hold until the bar line, then the key rules again.
        accidentals = signature;
        // Lead and riff are counted separately, and the longer one sets the length of the part.
        Part().bars = std::max(Part().bars, at / tune.TicksPerBar());
    }

    void ReadChord() {
        const std::size_t end = line.find('"', next + 1);
        if (end == std::string::npos) Stop("a chord has no end");
        Chord chord = Named(line.substr(next + 1, end - next - 1));
        chord.at = at;
        Part().chords.push_back(chord);
        next = end + 1;
    }

    Chord Named(std::string name) {
        const std::map<std::string, std::vector<int>> kinds{
            {"", {0, 4, 7}},          {"m", {0, 3, 7}},        {"7", {0, 4, 7, 10}},  {"m7", {0, 3, 7, 10}},  {"maj7", {0, 4, 7, 11}},
            {"sus4", {0, 5, 7}},      {"sus2", {0, 2, 7}},     {"dim", {0, 3, 6}},    {"aug", {0, 4, 8}},     {"5", {0, 7, 12}},
            {"6", {0, 4, 7, 9}},      {"m6", {0, 3, 7, 9}},    {"9", {0, 4, 10, 14}}, {"m9", {0, 3, 10, 14}}, {"add9", {0, 4, 7, 14}},
            {"7sus4", {0, 5, 7, 10}}, {"m7b5", {0, 3, 6, 10}}, {"dim7", {0, 3, 6, 9}}};
        Chord chord;
        const std::size_t slash = name.find('/');
        const std::string low = slash == std::string::npos ? "" : name.substr(slash + 1);
        name = name.substr(0, slash);
        // For `C#m7/G#` the part behind the slash is already cut off. RootOf sets the root to 1
        // and returns 2, the length of `C#`, so `m7` is looked up; the bass becomes 8. The tones
        // count semitones above the root.
        const std::size_t kind = RootOf(name, chord.root);
        chord.bass = chord.root;
        if (!low.empty()) RootOf(low, chord.bass);
        const auto found = kinds.find(name.substr(kind));
        if (found == kinds.end()) Stop("no chord is called " + name);
        chord.tones = found->second;
        return chord;
    }

    static std::size_t RootOf(const std::string& name, int& root) {
        root = Natural(name[0]);
        if (name.size() < 2 || (name[1] != '#' && name[1] != 'b')) return 1;
        root = (root + (name[1] == '#' ? 1 : 11)) % 12;
        return 2;
    }

    int ReadPitch() {
        int shift = 0;
        bool given = false;
        for (; line[next] == '^' || line[next] == '_' || line[next] == '='; ++next) {
            shift += line[next] == '^' ? 1 : line[next] == '_' ? -1 : 0;
            given = true;
        }
        const char letter = line[next++];
        if (!std::isalpha(static_cast<unsigned char>(letter)) || std::toupper(letter) > 'G') Stop(std::string("unknown sign ") + letter);
        // A reference, so a sign given here stays for later notes of the same letter in this bar,
        // in every octave. Signs add up and replace what was held: `^^` is 2, `=` is 0.
        int& held = accidentals[std::toupper(letter) - 'A'];
        if (given) held = shift;
        // A large C is 60 and a small one 72; `^f'` is 5 + 1 + 72 + 12 = 90.
        int pitch = Natural(letter) + held + (std::islower(static_cast<unsigned char>(letter)) ? 72 : 60);
        for (; next < line.size() && (line[next] == ',' || line[next] == '\''); ++next) pitch += line[next] == ',' ? -12 : 12;
        return pitch;
    }

    // `3/2` is one and a half units, `/` a half and `//` a quarter; no digits mean one unit. In a
    // triplet two thirds remain, and the division rounds down, so the length should divide by 3 or
    // the bar will not come out even.
    int ReadLength() {
        int times = 0, parts = 1;
        while (next < line.size() && std::isdigit(static_cast<unsigned char>(line[next]))) times = times * 10 + line[next++] - '0';
        while (next < line.size() && line[next] == '/') {
            ++next;
            if (next < line.size() && std::isdigit(static_cast<unsigned char>(line[next]))) parts *= line[next++] - '0';
            else parts *= 2;
        }
        int length = unit * std::max(times, 1) / parts;
        if (triplet > 0) {
            --triplet;
            length = length * 2 / 3;
        }
        return length;
    }

    /// `a>b`: the first takes half of the second; `a<b` the other way round. The second note is yet to come.
    void Break(bool longFirst) {
        // With lengths of 100, `a>b` makes the first note 150 and moves `at` on by 50; `broken` is
        // -50 and leaves 50 for the second, so both still fill 200. After a rest `last` is empty
        // and only the time moves.
        const int half = lastLength / 2;
        for (Note* note : last) note->length += longFirst ? half : -half;
        at += longFirst ? half : -half;
        broken = longFirst ? -half : half;
    }

    void ReadNote() {
        if (line[next] == 'z') {
            ++next;
            // A rest cannot be held on: with `last` empty, a tie behind it stops the program in
            // Add.
            last.clear();
            Advance(ReadLength());
            return;
        }
        const int pitch = ReadPitch();
        Add({pitch}, ReadLength());
    }

    void ReadTogether() {
        std::vector<int> pitches;
        // Each turn takes at least one character, so the loop moves on. The length behind the
        // bracket holds for all the pitches.
        for (++next; next < line.size() && line[next] != ']';) pitches.push_back(ReadPitch());
        ++next;
        Add(pitches, ReadLength());
    }

    void Add(const std::vector<int>& pitches, int length) {
        std::vector<Note>& notes = riff ? Part().riff : Part().lead;
        // Growing the vector would move the notes and leave the pointers in `last` hanging. Room
        // for 4000 in each voice of a part keeps them in place up to that number.
        notes.reserve(4000);  // `last` points into it
        length += broken;
        // A tie makes no new note: the length is added to the notes already there, so they are
        // struck once.
        if (tied) {
            if (last.size() != pitches.size() || last[0]->pitch != pitches[0]) Stop("a tie leads to another note");
            tied = false;
            for (Note* note : last) note->length += length;
            broken = 0;
            Advance(length);
            return;
        }
        last.clear();
        for (const int pitch : pitches) {
            // A staccato note of 100 sounds for 55, but time still advances by 100.
            notes.push_back({at, staccato ? length * 55 / 100 : length, pitch, loud});
            last.push_back(&notes.back());
        }
        // The change is already in `length`; if it stayed, Advance would add it a second time. For
        // rests, Advance is the one that adds it.
        broken = 0;
        Advance(length);
    }

    void Advance(int length) {
        length += broken;
        broken = 0;
        at += length;
        lastLength = length;
        staccato = loud = false;
    }

    Tune tune;
    std::string line;
    std::size_t next = 0;
    int number = 0, unit = kQuarter / 2, at = 0, triplet = 0, broken = 0, lastLength = 0;
    char part = 0;
    bool riff = false, staccato = false, loud = false, tied = false;
    // `accidentals` starts each bar as a copy of `signature` and takes up the signs written in it.
    // Both are indexed by letter, A being 0.
    std::array<int, 7> signature{}, accidentals{};
    std::vector<Note*> last;
};

}  // namespace

bool Chord::Has(int tone) const { return std::find(tones.begin(), tones.end(), tone) != tones.end(); }
// The fifth is 6 in diminished chords such as {0, 3, 6} and 8 in augmented ones such as {0, 4, 8}.
// A pure 7 wins over both, and it is also the answer when the chord has none of the three.
int Chord::Fifth() const { return Has(6) && !Has(7) ? 6 : Has(8) && !Has(7) ? 8 : 7; }

std::string Tune::Letters() const {
    std::string letters = order;
    letters.erase(std::remove(letters.begin(), letters.end(), '.'), letters.end());
    return letters;
}

Tune ReadTune(const std::string& file) { return Reader(file).Read(); }
