#include "promos/sequels/after_match.h"

#include <algorithm>

#include "career/booking/booking.h"
#include "match/officials/officials.h"
#include "match/scene_cast.h"
#include "promos/lessons/training_card.h"
#include "promos/sequels/sequels.h"
#include "promos/speech.h"

namespace {

// ---- Who fought whom ----

int FindOpponent(const GameState& game, int human) {
    if (game.gamMode > Career::None) {
        const int opponent = game.gamOpponent[game.gamDate];
        return opponent > 0 ? FindCharacter(game, opponent) : 0;
    }
    if (game.matchTeams > Teams::Individuals) return game.players[human].pTeam == 1 ? game.no_wrestlers / 2 + 1 : 1;
    return human == 2 ? 1 : 2;
}

/// A referee who knows the winner, or too many of them, or an end before anybody had sat down.
bool WasCorrupt(const Outcome& o) {
    const GameState& game = o.game;
    const bool pinned = game.matchWinStyle == WinStyle::Pinfall, held = game.matchWinStyle == WinStyle::Submission;
    if (game.matchMins == 0 || ((pinned || held) && game.no_refs > 1)) return true;
    if (!pinned || game.no_refs != 1) return false;
    const int referee = o.At(o.referee).pChar;
    const auto &friends = o.Who(o.winner).charRelationship, &foes = o.Who(o.loser).charRelationship;
    const bool knowsWinner = referee == friends[Relation::Manager] || referee == friends[Relation::Partner] || referee == friends[Relation::Friend];
    return referee > 0 && (knowsWinner || referee == foes[Relation::Enemy] || (o.Wrestles() && referee == game.gamChar));
}

}  // namespace

void Begin(const Outcome& o, int angle, int pause, std::initializer_list<int> people) {
    if (std::ranges::any_of(people, [](int slot) { return slot <= 0; })) return;
    TriggerPromo(o.game, angle);
    if (o.game.matchPromo != angle) return;
    o.game.promoTim = pause;
    int part = 0;
    for (const int slot : people) o.game.promoActor[++part] = slot;
}

void MeetNextWeek(const Outcome& o, int character) {
    if (o.game.gamNextDate <= 0 || character <= 0 || o.game.characters[character].charVacant > 0) return;
    BookOpponent(o.game, o.game.gamNextDate, character);
    BookDate(o.game, o.game.gamNextDate);
}

void SpeakNextWeek(const Outcome& o, int promo, int perspective) {
    o.game.gamPromo[o.game.gamNextDate] = promo;
    o.game.gamPromoPerspective[o.game.gamNextDate] = perspective;
}

bool AreColleagues(const Outcome& o) { return o.Who(o.winner).charFed == o.Who(o.loser).charFed; }

bool ChangedHands(const Outcome& o, int title) {
    if (o.game.fed <= Fed::Legends) return false;
    const FederationRecord& house = o.game.feds[o.game.fed];
    return house.fedChamp[title] != house.fedOldChamp[title];
}

/// Everything that might have a sequel gets its turn, in this order: the last one that finds somebody to speak is heard, and whoever the player has to
/// face next week is written down on the way.
void PostMatchAngles(GameState& game) {
    Outcome outcome{.game = game, .winner = game.matchWinner, .loser = game.matchLoser, .human = game.matchPlayer, .referee = FirstReferee(game)};
    outcome.opponent = FindOpponent(game, outcome.human);
    outcome.isCorrupt = WasCorrupt(outcome);
    PraiseStudent(game);
    for (const auto sequels : {PeopleSequels(), DecisionSequels(), PromiseSequels()})
        for (Sequel* const sequel : sequels) sequel(outcome);
}
