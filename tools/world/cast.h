#pragma once
#include <map>
#include <string>
#include <vector>

#include "fighting_styles.h"
#include "source_text.h"
#include "wardrobe.h"

struct GameState;

/// A line of a federation's table with those that tell more.
struct Member {
    SourceLine line;
    CharacterRecord person;
    int fed = 0, fixedId = 0;
    std::map<int, std::string> ties;  ///< by relationship slot, the other's name
};

/// Everybody who stands in the tables of the federations.
class Cast {
public:
    explicit Cast(const std::string& folder);
    /// Gives everybody a number and a place.
    void Enter(GameState&) const;
    const std::vector<Member>& Members() const { return members; }
    const std::vector<std::string>& Mistakes() const { return mistakes; }

private:
    struct Federation {
        SourceLine line;
        std::map<std::string, std::string> facts;
    };
    void ReadFederation(const std::string& file, int fed);
    void Introduce(Member&, const std::vector<SourceLine>& more);
    std::map<std::string, int> Numbers() const;

    Wardrobe wardrobe;
    FightingStyles styles;
    std::map<int, Federation> federations;
    std::vector<Member> members;
    std::vector<std::string> mistakes;
};
