/*
 * Fills the four parts of a speech with slots of the match. FindLeads settles the two leads, then
 * CastActors goes through the parts in order, and ActorFor gives each its lead or, if he is
 * already cast, a free body of his team. FirstFree and FindActor read the same promoActor table
 * that is being filled, so earlier parts decide who is left for later ones.
 */
#include "promos/casting.h"

#include "core/game_state.h"
#include "promos/promo_catalogue.h"
#include "promos/speech.h"

namespace {

constexpr int parts = 4;

/// The two around whom a cast is built, by slot.
struct Leads {
    int star, enemy;
};

int WrestlerWith(const GameState& game, int character, int otherwise) {
    for (int slot = 1; slot <= game.no_wrestlers; ++slot)
        if (character > 0 && game.players[slot].pChar == character) return slot;
    return otherwise;
}

Leads FindLeads(const GameState& game, int promo) {
    // With teams the enemy is the first slot of the second half: 6 wrestlers make it slot 4. In a
    // career these slots remain as the fallback for whoever isn't found.
    Leads leads{1, game.matchTeams > 0 ? game.no_wrestlers / 2 + 1 : 2};
    if (game.gamMode != Career::Wrestler) return leads;
    leads = {WrestlerWith(game, game.gamChar, leads.star), WrestlerWith(game, game.gamOpponent[game.gamDate], leads.enemy)};
    // A negative perspective tells the booked speech from the opponent's side, so the leads swap.
    const bool seenByOpponent = promo == game.gamPromo[game.gamDate] && game.gamPromoPerspective[game.gamDate] < 0;
    return seenByOpponent ? Leads{leads.enemy, leads.star} : leads;
}

// Slot 0 is never free here: the part being filled still holds 0, which FindActor takes for
// played.
int FirstFree(const GameState& game, bool (*fits)(const PlayerRecord&, int), int wanted, int otherwise) {
    for (const PlayerRecord& body : game.players)
        if (body.id <= game.no_plays && fits(body, wanted) && FindActor(game, body.id) == 0) return body.id;
    return otherwise;
}

int ActorFor(const GameState& game, int role, const Leads& leads) {
    if (role == Part::Nobody) return 0;
    if (role == Part::Referee)
        return FirstFree(game, [](const PlayerRecord& body, int trade) { return body.pRole == trade; }, Role::Referee, game.no_wrestlers + game.no_refs);
    const int lead = role == Part::Star ? leads.star : leads.enemy;
    if (FindActor(game, lead) == 0) return lead;
    return FirstFree(game, [](const PlayerRecord& body, int team) { return body.pTeam == team; }, game.players[lead].pTeam, role);
}

}  // namespace

void CastActors(GameState& game, int promo) {
    const PromoRoles& roles = FindPromo(promo).promoRole;
    const Leads leads = FindLeads(game, promo);
    // Emptied first, or FindActor would still count the last speech's actors as taken.
    game.promoActor = {};
    for (int part = 1; part <= parts; ++part) game.promoActor[part] = ActorFor(game, roles[part - 1], leads);
    for (int part = 1; part <= parts; ++part) game.promoChar[part] = game.players[game.promoActor[part]].pChar;
}

// Whoever plays two parts is found in the later one: parts 1 and 3 give 3.
int FindActor(const GameState& game, int cyc) {
    int playedPart = 0;
    for (int part = 1; part <= parts; ++part)
        if (game.promoActor[part] == cyc) playedPart = part;
    return playedPart;
}

void PlayScene(GameState& game, int promo, int firstActor, int secondActor) {
    TriggerPromo(game, promo);
    game.promoActor[1] = firstActor;
    game.promoActor[2] = secondActor;
}
