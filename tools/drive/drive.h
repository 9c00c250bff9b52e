#pragma once
#include <memory>
#include <sstream>
#include <stdexcept>
#include <string>

#include "core/game_state.h"
#include "listen.h"
#include "shell/start_up.h"

/// What went wrong, in words for whoever wrote the script.
struct Failure : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// A program that is played by a script. It starts with the first command that needs it.
struct Drive {
    Build build;
    std::uint64_t seed = 1;
    int width = 853, height = 480;
    std::string stores;  ///< its folder; a fresh one when the script names none
    std::string recording;  ///< where to write what is heard; else nothing sounds
    std::unique_ptr<GameState> game;
    std::unique_ptr<Listener> listener;
    int pad = 0;  ///< the plugged controller
    bool entrances = false;  ///< else everybody stands in the ring when a match begins
    bool wills = false;  ///< those whom the computer drives fight as they like
    int stays = 0;  ///< a person who finds no new strength while he is down

    GameState& Game();  ///< starts the program when it does not run yet
    void End();
    void Frame();       ///< one frame, as the window would run it
};

/// Runs one line of a script. Throws Failure.
void RunCommand(Drive&, const std::string& line);

// ---- Furniture: furniture.cpp ----
void LayOutItem(Drive&, std::istringstream&);    ///< at a place, on top of what stands there: item "Table" 600 480
void ClearItems(Drive&, std::istringstream&);    ///< none is left: clear
void LightItem(Drive&, std::istringstream&);     ///< burn 1
void SmashItem(Drive&, std::istringstream&);     ///< smash 1
void AwaitItem(Drive&, std::istringstream&);     ///< a field of it gets a value: await 1 broken 1 60

// ---- The career: career.cpp ----
void SetDay(Drive&, std::istringstream&);       ///< what the device's clock says: day 2026 3 20
void StartCareer(Drive&, std::istringstream&);  ///< without its screens: career booker 12
void SetField(Drive&, std::istringstream&);     ///< let gamBank -500
void SetWeek(Drive&, std::istringstream&);      ///< of the calendar, 0 is this week: week 0 gamSchedule 5
void AddStory(Drive&, std::istringstream&);     ///< a page of the news: story 12 "WINS THE TITLE" "He beat them all."
void AddSegment(Drive&, std::istringstream&);   ///< a match of tonight's show: segment 12 3400 "Baron beat them all"
void SetPerson(Drive&, std::istringstream&);    ///< person 12 charInjured 2, person 12 clause 1 1, person 12 tie 2 30; width 0 is his height

// ---- Weapons: weapons.cpp ----
void LayOutWeapon(Drive&, std::istringstream&);  ///< at a place, or falling from so many px above it: weapon "Steel Chair" 600 320 90
void ArmPerson(Drive&, std::istringstream&);     ///< in a hand, or worn: arm 1 "World Title" 2
void ClearWeapons(Drive&, std::istringstream&);  ///< none is left: disarm
void LightWeapon(Drive&, std::istringstream&);   ///< ignite 1
void BurstAt(Drive&, std::istringstream&);       ///< of a style on the floor, or so many px above it: burst 1 600 320 90
void PinchAt(Drive&, std::istringstream&);       ///< two fingers close on a place of the arena: pinch 600 540
void AwaitWeapon(Drive&, std::istringstream&);   ///< holder, worn, on, burning or lies gets a value: weaponis 1 holder 2 60

std::string StateLine(GameState&);  ///< what the player sees and hears, as one line of JSON
