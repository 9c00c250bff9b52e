#pragma once
#include <initializer_list>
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
    int NewsOf(std::initializer_list<int> events) const;  ///< of the week or of a match
    int Stories() const;  ///< all of them
    int Talks() const;    ///< in the ring or backstage

    /// What is on. The same can come twice in a row: then the occasion differs.
    struct Moment {
        int number = 0, occasion = 0;
        bool operator==(const Moment&) const = default;
    };

private:
    int SumOf(std::initializer_list<const char*> kinds) const;

    struct Count {
        Moment shown;              ///< it is on and was counted
        std::map<int, int> times;  ///< by number
    };
    std::map<std::string, Count> counts;
};
