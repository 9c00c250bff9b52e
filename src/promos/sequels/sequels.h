#pragma once
#include <initializer_list>
#include <span>

#include "career/career.h"
#include "core/game_state.h"
#include "core/helpers.h"

/// What may follow a match that counts.
struct Outcome {
    GameState& game;
    int winner, loser, human, referee;  // slots, 0 nobody
    int opponent = 0;
    bool isCorrupt = false;

    const PlayerRecord& At(int slot) const { return game.players[slot]; }
    CharacterRecord& Who(int slot) const { return game.characters[game.players[slot].pChar]; }
    bool IsHere(int slot) const { return slot > 0 && At(slot).pActive > 0; }
    bool AreRivals() const { return winner > 0 && loser > 0 && At(winner).pTeam != At(loser).pTeam; }
    bool OnHumansSide(int slot) const { return human > 0 && slot > 0 && At(slot).pTeam == At(human).pTeam; }
    bool HumanWon() const { return human > 0 && winner == human; }
    bool HumanLost() const { return human > 0 && loser == human; }
    bool Wrestles() const { return ::Wrestles(game); }
    bool Books() const { return ::Books(game); }
    bool PlayerWon() const { return winner > 0 && At(winner).pChar == game.gamChar; }
    bool PlayerLost() const { return loser > 0 && At(loser).pChar == game.gamChar; }
    bool IsDecided() const { return game.matchWinStyle != WinStyle::None; }
    bool IsDecidedOnMat() const { return IsDecided() && game.matchWinStyle != WinStyle::Escape; }
    bool IsColleague(int slot) const { return Who(slot).charFed == (game.gamMode > Career::None ? game.characters[game.gamChar] : Who(human)).charFed; }
    bool OneIn(int range, int most = 0) const { return Rnd(game, 0, range) <= most; }
};

/// How long nobody speaks at first, as promoTim counts it.
namespace Pause { enum : int { Short = -30, Long = -50 }; }

void Begin(const Outcome&, int angle, int pause, std::initializer_list<int> people);  ///< their slots; nobody speaks to an empty place
void MeetNextWeek(const Outcome&, int character);
void SpeakNextWeek(const Outcome&, int promo, int perspective);
bool AreColleagues(const Outcome&);  ///< winner and loser
bool ChangedHands(const Outcome&, int title);

/// In their order: who has something to say, whether the end was just, and what was promised before the bell.
using Sequel = void(const Outcome&);
std::span<Sequel* const> PeopleSequels();
std::span<Sequel* const> DecisionSequels();
std::span<Sequel* const> PromiseSequels();
