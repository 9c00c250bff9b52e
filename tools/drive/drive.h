#pragma once
#include <memory>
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
    bool entrances = false;  ///< else everybody stands in the ring when a match begins
    bool wills = false;  ///< those whom the computer drives fight as they like
    bool world = false;  ///< whoever wants to talk comes, and whoever breaks into a match does so
    int visitor = 0, visitorsTopic = 0;  ///< he comes after the next news, and talks about that; whoever comes else is sent home
    int stays = 0;  ///< a person who finds no new strength while he is down

    GameState& Game();  ///< starts the program when it does not run yet
    void End();
    void Receive(int fromScreen);
    void Frame();       ///< one frame, as the window would run it
};

/// Runs one line of a script. Throws Failure.
void RunCommand(Drive&, const std::string& line);

std::string StateLine(GameState&);  ///< what the player sees and hears, as one line of JSON
