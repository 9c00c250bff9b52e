/*
 * Drives the running program through a talk as a player would, for tests that build on it. Begin
 * must come first, since it starts the program and makes the career the other methods work on.
 * Open then sets up a talk, Reaches and Choose carry it forward by frames and clicks, and Leave
 * waits for the next screen. ImageOf turns a person's looks and moves into text, so two states of
 * him can be compared at once.
 */
#pragma once
#include <sstream>

#include "program.h"
#include "promos/choices.h"

/// All by which people know him.
inline std::string ImageOf(const CharacterRecord& person) {
    std::ostringstream image;
    const auto add = [&](const auto& list) {
        // The space keeps 1 and 12 from reading like 11 and 2.
        for (const int value : list.values) image << value << ' ';
    };
    image << person.charName << ' ' << person.charTheme << ' ' << person.charStance << ' ' << person.charProp << ' ';
    for (int costume : {CostumeKind::Wrestling, CostumeKind::Casual}) add(person.charLimb[costume]);
    for (const auto& moves : person.charGroundMove.values) add(moves);
    add(person.charTaunt), add(person.charAttack), add(person.charCrush), add(person.charMove);
    return image.str();
}

/// A career in which somebody wants to talk.
struct Talks : Program {
    GameState& Begin(int career) {
        GameState& game = StartAtTitle();
        game.gamMode = career;
        // The player has place 3 and Colleague gives place 4, so a test can use both as two
        // people.
        game.gamChar = game.feds[1].fedRoster[3];
        GenerateCareer(game);
        KeepCareer(game);
        if (career == Career::Booker) game.feds[1].fedBooker = game.gamChar;
        game.fed = 1;
        game.gamSaved = 1;
        return game;
    }
    void Open(int screen, int visitor, int topic, int place = MeetingPlace::Anywhere) {
        GameState& game = *running;
        game.negChar = visitor, game.negTopic = topic, game.negSetting = place;
        game.gamMeetings = 3;
        game.screen = screen;
        LeaveScreen(game);
    }
    /// Lets the pages turn by themselves, until the player may do something.
    bool Reaches(int stage) {
        for (int frames = 0; frames < 900 && running->negStage != stage; ++frames) Run(1);
        // The stage gets 22 more frames before it is looked at again, so one that has already
        // passed by then counts as not reached.
        Run(22);
        return running->negStage == stage;
    }
    void Choose(int answer) {
        EXPECT_TRUE(Reaches(TalkStage::Choice));
        // Answers are counted upwards from promoY in rows of 16 units: answer 2 lies 32 times resY
        // above it.
        const double y = running->promoY - answer * 16 * running->resY;
        for (InputKind kind : {InputKind::PointerDown, InputKind::PointerUp}) running->inputQueue.Push({.kind = kind, .x = running->screenWidth / 2.0, .y = y});
    }
    void Leave() {
        const int screen = running->screen;
        for (int frames = 0; frames < 900 && running->screen == screen; ++frames) Run(1);
        EXPECT_NE(running->screen, screen);
    }
    int Colleague() const { return running->feds[1].fedRoster[4]; }
};
