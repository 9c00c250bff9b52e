#pragma once
#include <cstdint>
#include <string>
#include <vector>

/// One match between people whom the computer drives, and how it ended.
struct Booking {
    int preset = 0, gimmick = 0;
    std::uint64_t seed = 1;
    bool restarted = false;  ///< it is restarted once after its end, and has to end again
    bool watched = false;    ///< the first wrestler counts as the player, and everybody stays until the hall is empty
    bool told = false;       ///< what everybody does is printed as it happens
};

struct Result {
    Booking booking;
    bool ended = false;
    int winStyle = 0, seconds = 0;  ///< of the match's own clock, speeches left out
    bool byTime = false;            ///< its limit was up
    int winner = 0;                 ///< a slot, 0 nobody
    double size = 1;                ///< of the winner beside the average of the cast
    int falls = 0, pins = 0, blows = 0, grapples = 0;  ///< what was to be seen
    std::vector<int> angles;                           ///< what broke into it or followed it
    int frames = 0;
    double cost = 0;       ///< seconds that it took to play
    std::string trouble;  ///< who was stuck where, or nothing
};

Result Play(const Booking&, const std::string& stores);
void PrintTable(const std::vector<Result>&, bool byGimmick);
