#pragma once
#include <map>
#include <string>
#include <vector>

#include "characters/character_record.h"
#include "core/random.h"
#include "source_text.h"

/// What somebody likes best comes first, by the name of what it is for: "finish", "big", "taunts", "music" ...
using Tastes = std::map<std::string, std::vector<std::string>>;

/// Ways to fight: strengths, moves by name, poses and music that belong together.
class FightingStyles {
public:
    explicit FightingStyles(const std::string& folder);

    /// Moves and poses: first what he likes himself, then what his style offers, drawn by `chance`.
    void Teach(CharacterRecord&, const std::string& style, const Tastes& own, Random& chance, const SourceLine&) const;
    /// Popularity and an ability that the style spreads over the stats.
    void Rate(CharacterRecord&, const std::string& style, int popularity, int ability, Random& chance, const SourceLine&) const;
    static bool IsTaste(const std::string& key);
    static std::vector<std::string> ListOf(const SourceLine&);  ///< titles of music may hold commas, so semicolons part them

private:
    struct Style { Tastes tastes; SourceLine line; };
    const Style& Find(const std::string& name, const SourceLine&) const;
    std::map<std::string, Style> styles;
    std::map<std::string, int> taunts, themes;
};
