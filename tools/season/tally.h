#pragma once
#include <map>
#include <string>
#include <vector>

struct GameState;

/// How often everything came that has a number. A further kind is a row in tally.cpp.
class Tally {
public:
    void Look(const GameState&);  ///< once a frame
    void Add(const Tally&);
    std::string Tell() const;     ///< a paragraph for each kind, and what never came

private:
    struct Count {
        int shown = 0;             ///< it is on and was counted
        std::map<int, int> times;  ///< by number
    };
    std::map<std::string, Count> counts;
};
