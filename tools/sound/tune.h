#pragma once
#include <map>
#include <string>
#include <vector>

/// Time in music: a quarter note has 480 ticks, a step of a drum pattern 120.
constexpr int kQuarter = 480, kStep = kQuarter / 4;

struct Note {
    int at = 0, length = 0, pitch = 60;
    bool loud = false;
};

struct Chord {
    int at = 0, root = 0, bass = 0;   // 0 is C
    std::vector<int> tones{0, 4, 7};  // above the root

    bool Has(int tone) const;
    int Fifth() const;  // a ninth chord leaves it to the bass
};

/// The crowd shouts along.
struct Shout {
    int at = 0;
    std::string words;
};

/// Some bars of a tune. The lead has the melody; where the riff has notes, guitars and bass play them in place of
/// their patterns.
struct Passage {
    int bars = 0;
    std::vector<Note> lead, riff;
    std::vector<Chord> chords;
    std::vector<Shout> shouts;
    std::string feel = "full";  // "open", "soft", "stop" or "rise"
    bool solo = false;          // the second instrument has the melody to itself
};

/// A tune written in ABC:
///
///     X:7                         T:Title      M:4/4     L:1/8     Q:1/4=128     K:Em
///     P:R.HA.HB.C.HB              the order of its parts; a dot ends a section: a fill before it, a crash after it
///     %%build 2.45.3.6678         how many of the band play in each of these parts; 8 is the loudest moment
///     %%band hardrock lead=61     who plays, and what is changed for this tune
///     P:H                         the hook is always part H
///     %%feel open                 how the band plays this part
///     %%solo                      the second instrument takes the melody
///     %%shout hey! 0 16           the crowd shouts, counted in sixteenths from the start of the part
///     V:1                         the melody, with chords: "Em".E2 E>D B,2 G,2|
///     V:2                         the riff
struct Tune {
    std::string file, title, band;
    std::map<std::string, std::string> changes;
    int stepsPerBar = 16, key = 0;
    bool minor = false;
    double tempo = 120;
    std::string order, build;
    std::map<char, Passage> parts;

    int TicksPerBar() const { return stepsPerBar * kStep; }
    std::string Letters() const;  // the order without dots
};

/// Reads a tune and stops the program where a bar is too long or short, or a sign is unknown.
Tune ReadTune(const std::string& file);
