/// check_sounds ASSETS DATA [table]: listens to every sound the program plays and names what is missing or lies outside
/// the values of its kind. With "table" it prints what it measured.
#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>
#include <string>
#include <thread>
#include <vector>

#include "ear.h"

namespace {

using Row = std::vector<std::string>;

// Lines that are empty or start with # are skipped, and the first line left is taken for the
// header. A tab at the end of a line adds no empty cell, so a last column that sets no limit needs
// its "-". A file that cannot be opened gives no rows and ends the program just like one with only
// a header, so callers get at least one row.
std::vector<Row> ReadTable(const std::string& file) {
    std::vector<Row> rows;
    std::ifstream in(file);
    for (std::string text; std::getline(in, text);) {
        if (text.empty() || text[0] == '#') continue;
        Row row;
        std::istringstream cells(text);
        for (std::string cell; std::getline(cells, cell, '\t');) row.push_back(cell);
        rows.push_back(row);
    }
    if (rows.size() < 2) {
        std::fprintf(stderr, "Cannot read %s\n", file.c_str());
        std::exit(2);
    }
    rows.erase(rows.begin());  // the names of the columns
    return rows;
}

/// "-16..-13", or "-" for anything.
bool Within(const std::string& range, double value) {
    const std::size_t dots = range.find("..");
    // Both ends belong to the range. In "-16..-13" atof stops at the second dot and gives -16,
    // then reads -13 from behind the dots. An end left blank counts as 0.
    return dots == std::string::npos || (value >= std::atof(range.c_str()) && value <= std::atof(range.c_str() + dots + 2));
}

/// Everybody listens at once; what they heard is kept beside the files.
void ListenToAll(const std::string& data) {
    std::vector<std::string> files;
    for (const char* const folder : {"/sounds", "/music"}) {
        std::error_code missing;  // the check will complain about every file
        for (const auto& entry : std::filesystem::directory_iterator(data + folder, missing))
            if (entry.path().extension() == ".ogg") files.push_back(entry.path());
    }
    // The counter is all the threads share for writing. Each takes the old value and leaves the
    // next, so no file is taken twice: with three files the indexes 0, 1 and 2 are handed out, and
    // a thread stops at its first index of 3 or more.
    std::atomic<std::size_t> next = 0;
    std::vector<std::thread> listeners;
    // hardware_concurrency may return 0 when the number is unknown; there is still one listener
    // then.
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
        listeners.emplace_back([&] {
            for (std::size_t file = next++; file < files.size(); file = next++) Listen(files[file]);
        });
    // The threads hold references to files and next, so they must end before this function
    // returns.
    for (std::thread& listener : listeners) listener.join();
}

// Gathers faults instead of stopping at the first, so one run names them all. main prints them
// after the last sound, below the table if there is one.
class Check {
public:
    explicit Check(bool table) : table(table) {
        if (table)
            std::printf("%-22s %-11s %6s %6s %6s %7s %6s %6s %5s %5s  %s\n", "sound", "kind", "peak", "loud", "whole", "attack", "length",
                        "centre", "tone", "moves", "dB below 120, 500, 2000, 6000 Hz, above");
    }
    /// `limits`: kind, whether it loops, then the ranges of peak, loudness, attack, length, centre, tone and moves.
    void Hear(const std::string& file, const std::string& name, const Row& limits, bool music) {
        if (!std::filesystem::exists(file)) return Complain(name, "is not there");
        const Heard heard = Listen(file);
        // The row of a kind needs nine cells, 0 to 8, since they are read here by position.
        const bool loops = limits[1] == "loop";
        if (table)
            std::printf("%-22s %-11s %6.1f %6.1f %6.1f %7.1f %6.2f %6.0f %5.0f %5.1f  %3.0f %3.0f %3.0f %3.0f %3.0f\n", name.c_str(),
                        limits[0].c_str(), heard.peak, heard.loudest, heard.whole, heard.attack, heard.length, heard.centre, heard.tone,
                        heard.moves, heard.shares[0], heard.shares[1], heard.shares[2], heard.shares[3], heard.shares[4]);
        if (heard.clipped > 0) Complain(name, "is clipped");
        if ((!loops || music) && heard.start > -34) Complain(name, "begins with a click");
        // A loop is excused from a quiet end and judged by its seam instead. Music must begin
        // quietly even if it loops.
        if (!loops && heard.end > -50) Complain(name, "ends with a click");
        if (loops && heard.seam > 2) Complain(name, "clicks where it begins again");
        Compare(name, "peak", limits[2], heard.peak);
        // One column serves two measures: music is held to its loudness as a whole, other sounds
        // to their loudest part.
        Compare(name, "loudness", limits[3], music ? heard.whole : heard.loudest);
        Compare(name, "attack in ms", limits[4], heard.attack);
        Compare(name, "length in s", limits[5], heard.length);
        Compare(name, "centre in Hz", limits[6], heard.centre);
        Compare(name, "tone in %", limits[7], heard.tone);
        Compare(name, "range in dB", limits[8], heard.moves);
    }
    void Complain(const std::string& name, const std::string& what) { faults.push_back(name + " " + what); }
    std::vector<std::string> faults;

private:
    void Compare(const std::string& name, const char* what, const std::string& range, double value) {
        if (Within(range, value)) return;
        char text[120];
        // Only one decimal is shown, so a value just outside can look like the limit: 3.04 against
        // 2..3 reads "3.0, not 2..3".
        std::snprintf(text, sizeof text, "has a %s of %.1f, not %s", what, value, range.c_str());
        Complain(name, text);
    }
    bool table;
};

}  // namespace

// Returns 0 without faults, 1 with some and 2 for missing arguments; ReadTable also exits with 2.
int main(int count, char** words) {
    if (count < 3) {
        std::fprintf(stderr, "check_sounds ASSETS DATA [table]\n");
        return 2;
    }
    const std::string assets = words[1], data = words[2];
    ListenToAll(data);
    std::map<std::string, Row> kinds;
    for (const Row& kind : ReadTable(assets + "/sounds/kinds.tsv")) kinds[kind.at(0)] = kind;
    Check check(count > 3 && std::strcmp(words[3], "table") == 0);
    for (const Row& sound : ReadTable(assets + "/sounds/index.tsv")) {
        const int takes = std::atoi(sound.at(1).c_str());
        for (int take = 1; take <= takes; ++take) {
            // A sound with three takes is looked for as name.1, name.2 and name.3, one with a
            // single take under its bare name.
            const std::string name = sound[0] + (takes > 1 ? "." + std::to_string(take) : "");
            // A kind that kinds.tsv does not list makes at() throw, which ends the run.
            check.Hear(data + "/sounds/" + name + ".ogg", name, kinds.at(sound.at(2)), false);
        }
    }
    for (int theme = 1; theme <= 61; ++theme) {
        const std::string name = (theme < 10 ? "Theme0" : "Theme") + std::to_string(theme);
        check.Hear(data + "/music/" + name + ".ogg", name, kinds.at("theme"), true);
    }
    for (const std::string& fault : check.faults) std::printf("%s\n", fault.c_str());
    std::printf("%zu faults in what is heard\n", check.faults.size());
    return check.faults.empty() ? 0 : 1;
}
