#pragma once
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <iterator>
#include <memory>

#include "career/new_career.h"
#include "core/game_state.h"
#include "match/computer/computer.h"
#include "shell/start_up.h"
#include "ui/screen_flow.h"

/// The whole program without a window, with stores of its own that outlast a restart.
struct Program : testing::Test {
    std::string folder = testing::TempDir() + "ringcraft_" + testing::UnitTest::GetInstance()->current_test_info()->name();
    Build build;
    std::unique_ptr<GameState> running;
    bool hasWindow = false;    ///< it draws where nobody sees it, and takes keys as the real one
    bool quietPeople = false;  ///< those whom the computer drives only stand there

    Program() { std::filesystem::remove_all(folder); }
    ~Program() override { std::filesystem::remove_all(folder); }

    GameState& Start() {
        running = std::make_unique<GameState>();
        running->stores.KeepIn(folder);
        if (hasWindow) running->OpenWindow({.offscreen = true});
        StartUp(*running, build);
        return *running;
    }
    GameState& StartAtTitle() {
        Start();
        Run(60);
        running->keytim = 0;
        return *running;
    }
    /// A career of which the first week has just begun.
    GameState& StartCareer(int mode, int character = 12) {
        GameState& game = StartAtTitle();
        game.gamMode = mode, game.gamChar = character;
        GenerateCareer(game);
        KeepCareer(game);
        return game;
    }
    void Run(int frames) {
        for (int i = 0; i < frames; ++i) {
            if (quietPeople)
                for (PlayerRecord& body : running->players) body.pOldAgenda = withoutWill;
            PlayFrame(*running);
        }
    }
    /// Presses the box as soon as the screen takes input, and lets the screen act on it.
    void Press(int box, int side = 1) {
        Run(12);
        const MenuBoxRecord& pressed = running->menuBoxes[box];
        const double x = pressed.menuX + side * 40, y = pressed.menuY;
        running->inputQueue.Push({.kind = InputKind::PointerDown, .x = x, .y = y});
        Run(1);
        running->inputQueue.Push({.kind = InputKind::PointerUp, .x = x, .y = y});
        Run(1);
    }
    /// From the title through the preview: the player is the first wrestler of the match that was set up.
    void EnterMatch() {
        GameState& game = *running;
        for (int box : {1, 2, 1}) Press(box);
        Run(12);
        if (game.screen != Screen::Preview) return;  // he only watches
        const double x = game.players[1].pX, y = game.players[1].pY - 60;
        game.inputQueue.Push({.kind = InputKind::PointerDown, .x = x, .y = y});
        game.inputQueue.Push({.kind = InputKind::PointerUp, .x = x, .y = y});
        for (int frame = 0; frame < 20 && game.screen != Screen::Match; ++frame) Run(1);
        ASSERT_EQ(game.screen, Screen::Match);
    }
    /// Clicks until the last page of the news is turned.
    void ReadNews() {
        for (int frames = 0; frames < 900 && running->screen == Screen::News; ++frames) {
            running->inputQueue.Push({.kind = frames % 2 == 0 ? InputKind::PointerDown : InputKind::PointerUp, .x = 300, .y = 200});
            Run(1);
        }
    }
    void PressKey(int key) {
        running->inputQueue.Push({.kind = InputKind::KeyDown, .key = key});
        running->inputQueue.Push({.kind = InputKind::KeyUp, .key = key});
        Run(2);
    }
    void WriteStore(const std::string& name, const std::string& text) {
        std::filesystem::create_directories(folder);
        std::ofstream(folder + "/" + name + ".json") << text;
    }
    std::string ReadStore(const std::string& name) const {
        std::ifstream file(folder + "/" + name + ".json");
        return {std::istreambuf_iterator<char>(file), {}};
    }
};
