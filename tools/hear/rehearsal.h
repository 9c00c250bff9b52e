#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/game_state.h"
#include "promos/scene_list.h"

/// One of the ways in which a scene can go.
struct Way {
    int answer = 1;  ///< to every question: 1 yes, -1 no
    int stage = 0, verdict = 0;  ///< of a talk about a contract only what follows the form; and what was thought of it, or of what the player asked
    int career = Career::Wrestler;
    int language = Language::English;
    bool byTouch = false, hasClauses = false;  ///< everybody's contract grants everything
    int heard = 0;                             ///< how often before: the next time some things are said differently
    bool skips = false;                        ///< the player clicks as fast as he can
};
std::vector<Way> WaysOf(Shelf, const Script::Scene&);

/// Plays scenes in a small world, without drawing.
class Rehearsal {
public:
    Rehearsal();
    /// All that is heard, and what it changes, line by line.
    std::vector<std::string> Play(Shelf, const Script::Scene&, const Way&);

    /// A story of the week: the pages that it may become, each with what it changes.
    std::vector<std::string> Read(int news);

    std::string fault;       ///< of the last scene; empty when it went well
    std::string changes;     ///< what the last scene changed for good, apart from what chance decides

private:
    void SetUp(Shelf, const Script::Scene&, const Way&);
    void StepIn(Shelf, const Way&);

    std::unique_ptr<GameState> game;
    CharactersState people;
    CareerState career;
};
