/*
 * Settles which speech opens today's match and who tells it. A speech already planned for the date
 * is taken as it is; otherwise the rule groups choose one if an opponent is booked. Then the kind
 * of show may put its own speech in place, and a last check strikes out what is untrue or was used
 * already. The result goes back into the calendar and into the match that is about to start.
 */
#include "promos/openings/opening_promos.h"

#include "career/booking/booking_steps.h"
#include "career/records.h"
#include "career/titles.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/openings/opening_rules.h"
#include "promos/speech_ids.h"

namespace {

// The groups run from the general to the particular, and the last rule to call Tell wins. Moving a
// group changes which speeches prevail. The rules index characters by opponent, so there has to be
// one.
void ChooseFreely(GameState& game, Opening& opening) {
    for (const auto rules : {MatchOpenings(), PeopleOpenings(), RecordOpenings(), CompanyOpenings()})
        for (OpeningRule* rule : rules) rule(game, opening);
}

/// Special nights have a speech of their own.
void SuitShow(GameState& game, Opening& opening) {
    // Runs after the planned and the free choice alike, so it replaces either, and it can speak
    // even where no opponent is booked.
    const int show = ShowOf(game, game.gamDate);
    if (show == Show::InterPromotional && game.characters[opening.player].charFed != Fed::School && game.no_refs > 0) opening.Tell(SpeechId::InterPromotional, 0);
    if (show == Show::Charity) opening.Tell(SpeechId::CharityAppeal, Rnd(game, -1, 0));
    if (show == Show::Memorial) opening.Tell(SpeechId::MemorialTribute, Rnd(game, -1, 0));
}

/// It was planned weeks ago. Whoever introduces his partner doesn't mean the stranger beside him, whoever goes alone has nobody, and only champions celebrate.
bool IsUntrue(const GameState& game, const Opening& opening) {
    const int manager = TieOf(game, opening.player, Relation::Manager), partner = TieOf(game, opening.player, Relation::Partner), teammate = Teammate(game);
    switch (opening.promo) {
        case SpeechId::NewManagement: return manager == 0 || manager == opening.opponent;
        // Without a teammate tonight the speech stands; it falls only if there is no partner or
        // somebody else is found at the player's side.
        case SpeechId::TeamFormation: case SpeechId::StableFormation: return partner == 0 || (teammate > 0 && teammate != partner);
        case SpeechId::GoingSolo: return manager > 0 || partner > 0;
        case SpeechId::FaceCelebration: case SpeechId::HeelCelebration: case SpeechId::TeamCelebration:
            // The title has to belong to whoever tells the speech, hence the look at the
            // perspective.
            return !HoldsTitle(game, opening.perspective < 0 ? opening.opponent : opening.player);
        default: return false;
    }
}

/// Nobody wants to hear the same twice a month, either.
bool IsPointless(const GameState& game, const Opening& opening) {
    // Holds for planned speeches and those of special nights too.
    return IsUntrue(game, opening) || (opening.promo > 0 && PromoUsed(game, opening.promo) > 0);
}

}  // namespace

// Callers add this to speech ids and to limits of rolls, so its numeric value matters, not just
// whether it is 0.
int HeelOf(const GameState& game, int character) { return game.characters[character].charHeel; }
int TieOf(const GameState& game, int character, int relation) { return game.characters[character].charRelationship[relation]; }
bool IsAlive(const GameState& game, int character) { return game.characters[character].charFed > Fed::Legends; }

// Slots count from 1, and the first match wins: if the player is in slot 1 and slots 3 and 4 share
// his team, the character in slot 3 is returned.
int Teammate(const GameState& game) {
    if (game.matchTeams <= Teams::Individuals) return 0;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot)
        if (slot != game.matchPlayer && game.players[slot].pTeam == game.players[game.matchPlayer].pTeam) return game.players[slot].pChar;
    return 0;
}

void AssignPromo(GameState& game) {
    const int date = game.gamDate, player = game.gamChar, opponent = BookedOpponent(game, date);
    Opening opening{player, opponent, FindRivalry(game, player, opponent, 0), FindFriendship(game, player, opponent, 0)};
    if (game.gamPromo[date] > 0) opening.Tell(game.gamPromo[date], game.gamPromoPerspective[date]);
    else if (opponent > 0) ChooseFreely(game, opening);
    SuitShow(game, opening);
    // A speech struck out here is not replaced by an earlier choice: nobody speaks.
    if (IsPointless(game, opening)) opening.promo = 0;
    // The calendar and the match must agree. What is stored here counts as planned if this runs
    // again for the same date.
    game.gamPromo[date] = game.matchStartPromo = opening.promo;
    game.gamPromoPerspective[date] = opening.perspective;
}
