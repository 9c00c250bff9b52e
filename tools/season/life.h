#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "core/game_state.h"
#include "haggling.h"
#include "tally.h"

/// A career that is lived by itself, on the game's own screens.
class Life {
public:
    /// `mode` is the kind of career, `folder` keeps its stores.
    Life(int mode, int character, std::uint64_t seed, std::string folder);

    /// Until the calendar shows the next week, saved. Answers what went wrong, or nothing.
    std::string LiveWeek();
    /// Nobody plays: a week passes for the world, with its magazine. Answers as LiveWeek.
    std::string LetWeekPass();
    /// The program is ended and started again. Answers what is no longer as it was, or nothing.
    std::string Restart();
    bool IsOver() const { return game->gamActive == Career::None; }  ///< the player has lost his job, or his life

    void BeginAnother();  ///< with somebody else, in the same world

    const GameState& Game() const { return *game; }
    int careers = 0, frames = 0, matches = 0, weeks = 0;
    Tally tally;
    bool isTold = false;    ///< each week and match is printed
    bool isPlayed = false;  ///< the people fight; else chance decides

private:
    void Start();
    void Begin(int character);
    void BeWelcomed();
    void OpenCalendar();
    void Frame();
    void Drag(double fromX, double toX);
    bool LooksForMatch();
    bool Answers();
    bool Haggles();
    void Tap(double x, double y);
    void PressEsc();
    void ChooseSpeech();
    void Press();
    std::string DecideMatch();

    std::unique_ptr<GameState> game;
    int mode;
    std::uint64_t seed;
    std::string folder;
    Haggler haggler;
    int bookedSegment = 0, openPage = 0;
    std::string heard;  ///< what was wrong with a speech of this week
    int settled = 0;  ///< what this week's account brought, below 0 what it took
};

std::string FindAccountFault(const GameState&, int week, int settled);  ///< what the money of a past week cannot do; `settled` is what its account brought
std::string FindFault(const GameState&);      ///< what can be in no week of any career
std::string FindCastFault(const GameState&);  ///< nor in any of its matches
std::string FindSpeechFault(const GameState&);  ///< nor before them
