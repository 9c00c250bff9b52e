#pragma once
#include <map>
#include <string>
#include <vector>

#include "tune.h"
#include "wave.h"

/// Who plays in a style and what each plays in one bar; read from assets/music/styles.txt.
struct Style {
    std::map<std::string, std::string> settings;
    std::map<std::string, std::string> lines;

    int Number(const std::string& setting) const;  // -1 for "-"
    double Real(const std::string& setting) const;
    bool Has(const std::string& setting) const { return settings.count(setting) != 0; }
};
std::map<std::string, Style> ReadStyles(const std::string& file);

/// A note as it is played: in seconds from the start, human and not from a sheet.
struct Played {
    double at = 0, length = 0;
    int pitch = 60, strength = 90;
};

struct Shouted {
    double at = 0;
    std::string words;
};

/// From here on the whole band is this many decibels louder or softer.
struct Swell {
    double at = 0, decibels = 0;
};

/// What everybody plays, once through.
struct Score {
    std::vector<Played> lead, second, solo, left, right, bass, pad, kit;
    std::vector<Shouted> shouts;
    std::vector<Swell> swells;
    double seconds = 0;
};
Score Arrange(const Tune& tune, const Style& style);
