/*
 * Holds the common tools with which wishes are made and visitors are found. A wish writes topic
 * and visitor into the game state, where the next one may overwrite them, and the other functions
 * check or draw people for it.
 */
#include "meetings/wishes.h"

#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/missions.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "promos/scene_list.h"

void Wish(GameState& game, int topic) { Wish(game, topic, game.negChar); }

void Wish(GameState& game, int topic, int visitor) {
    const Shelf shelf = Books(game) ? Shelf::BookersMeetings : Shelf::WrestlersMeetings;
    // A topic without a scene on this shelf leaves the earlier wish as it was.
    if (!FindScene(shelf, topic)) return;
    game.negTopic = topic;
    game.negChar = visitor;
}

void WishOneOf(GameState& game, int first, int last) { Wish(game, Rnd(game, first, last)); }

bool MayOfferMission(const GameState& game) {
    constexpr int latest = 40;
    return game.gamMission == 0 && game.gamDate <= latest;
}

void JudgeMission(GameState& game) {
    if (game.gamMission <= 0) return;
    if (game.gamDate >= game.gamDeadline) Wish(game, MissionTopic::Failed);
    // Checked after the deadline, so a mission met on its last day counts as met.
    if (IsMissionMet(game)) Wish(game, MissionTopic::Met);
}

bool IsInBusiness(const GameState& game, int character) { return character > 0 && game.characters[character].charFed > Fed::Legends; }
bool IsHere(const GameState& game, int character) { return IsInBusiness(game, character) && game.characters[character].charVacant == 0; }

bool IsAfterMatch(const GameState& game) {
    constexpr int lastBeforeShow = 3;
    return game.gamMeetings > lastBeforeShow;
}

int FindBoss(const GameState& game) {
    if (!Books(game)) return FindBooker(game, game.fed);
    const int owner = game.feds[game.fed].fedOwner;
    return IsInBusiness(game, owner) ? owner : 0;
}

int DrawVisitor(GameState& game, bool (*suits)(const GameState&, int member)) {
    // The draws are random and limited in number, so 0 can come back although somebody in the
    // house would suit.
    for (int tries = 0; tries < mostTries; ++tries)
        if (const int member = DrawMember(game, game.fed); member > 0 && suits(game, member)) return member;
    return 0;
}
