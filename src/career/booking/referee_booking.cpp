/*
 * Finds a referee by taking one candidate per try until one passes MayRule. Ordinary candidates
 * come from DrawCandidate, which gives 0 when the person drawn is unwilling and nobody trained
 * steps in. In the wrestler's career the first try may bring a guest instead, who is not asked
 * whether he agrees. After mostTries failures TakeWhoIsLeft fills the place.
 */
#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/titles.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/scene_cast.h"

namespace {

bool IsReferee(const GameState& game, int character) { return game.characters[character].charRole == Role::Referee; }

/// Referees by trade, else the booker; seldom somebody else of the house.
bool AgreesToRule(GameState& game, int candidate) {
    const FederationRecord& house = game.feds[game.fed];
    // The larger the roster, the smaller the chance for somebody untrained, since a roll up to
    // fedSize has to hit 0.
    return candidate > 0 && (IsReferee(game, candidate) || house.fedBooker == candidate || Rnd(game, 0, house.fedSize) == 0);
}

/// The last in the roster who has learnt it, 0 nobody.
int FindTrainedReferee(const GameState& game) {
    const FederationRecord& house = game.feds[game.fed];
    // Counting down gives the same person each time while the roster stays as it is. The school's
    // booker counts as trained too.
    for (int place = house.fedSize; place >= 1; --place) {
        const int member = house.fedRoster[place];
        if (IsReferee(game, member) || game.feds[Fed::School].fedBooker == member) return member;
    }
    return 0;
}

/// 0 when he who was asked has no mind to.
int DrawCandidate(GameState& game) {
    // In an open show the person drawn is not asked, so AgreesToRule has no say.
    if (IsOpenToAll(game, game.gamDate)) return Rnd(game, 1, game.no_chars);
    const bool spars = Wrestles(game) && game.matchLegit == 0;
    const int candidate = DrawMember(game, spars ? int(Fed::School) : game.fed);
    const bool agrees = AgreesToRule(game, candidate);
    const int trained = game.random.OneIn(2) ? FindTrainedReferee(game) : 0;
    // Somebody trained goes before the drawn candidate, even a willing one.
    return trained > 0 ? trained : agrees ? candidate : 0;
}

// ---- Guests, in the wrestler's career ----

/// A champion may want to see his next challenger from close by.
int DrawChampion(GameState& game) {
    const int show = ShowOf(game, game.gamDate);
    const bool isOrdinary = (show == Show::Taping || show == Show::PayPerView) && game.fed != Fed::School && game.fed != Fed::Hollywood;
    if (!isOrdinary || TitleHolder(game, game.gamChar) != Belt::None) return 0;
    const int title = Rnd(game, 1, 60);
    const bool ofTeams = title == Title::TagOne || title == Title::TagTwo;
    // Tag champions come only to team matches, the others only to matches without teams. Rolls
    // above TagTwo bring nobody, which also keeps the index below within the title places.
    if (title > Title::TagTwo || ofTeams != (game.matchTeams > 0) || (ofTeams && game.fed == Fed::IronWill)) return 0;
    return game.feds[game.fed].fedChamp[title];
}

/// Or an enemy of the player, or a friend.
int DrawFriendOrEnemy(GameState& game) {
    const CharacterRecord& player = game.characters[game.gamChar];
    const int roll = Rnd(game, 0, 60);
    // A roll of 0 or 1 brings the enemy, 2 the friend, and 3 or more nobody.
    const int known = roll <= 1 ? player.charRelationship[Relation::Enemy] : roll == 2 ? player.charRelationship[Relation::Friend] : 0;
    return known > 0 && game.characters[known].charFed == player.charFed ? known : 0;
}

int DrawGuest(GameState& game) {
    if (!Wrestles(game)) return 0;
    const int champion = DrawChampion(game), known = DrawFriendOrEnemy(game);
    // A personal tie goes before a champion when both come up.
    return known > 0 ? known : champion;
}

bool MayRule(const GameState& game, int candidate) {
    const CharacterRecord& person = game.characters[candidate];
    if (game.gamMode > Career::None && person.charVacant > 0) return false;
    // Injury matters to the booker alone; in the wrestler's career this check lets an injured
    // person rule.
    if (Books(game) && person.charInjured > Injury::None) return false;
    const bool isPlayer = Wrestles(game) && candidate == game.gamChar;
    return !isPlayer && person.charFed > Fed::Legends && FindInCast(game, candidate) == 0;
}

}  // namespace

int AssignReferee(GameState& game) {
    for (int tries = 1; tries <= mostTries; ++tries) {
        int candidate = DrawCandidate(game);
        // A guest who fails MayRule is not asked again: this try is lost and the next one draws as
        // usual.
        if (const int guest = tries == 1 ? DrawGuest(game) : 0) candidate = guest;
        if (candidate > 0 && MayRule(game, candidate)) return ReportFound(game, tries, "referee", candidate);
    }
    return ReportFound(game, mostTries, "referee", TakeWhoIsLeft(game, {.house = game.fed, .referee = true}));
}
