/*
 * Thinks up who wants to see the player after a match: over damage, a banned move, or help that
 * the show still needs. ThinkOfMatch splits by career, and the order of the wrestler's checks
 * matters because a later wish replaces an earlier one. Wishes of the boss also move the talk to
 * his office.
 */
#include "core/game_state.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "meetings/wishes.h"

namespace {

/// The more was broken, the likelier somebody wants to see the player about it.
bool IsBlamed(GameState& game, int patience) {
    if (game.matchDamages <= 0 || game.matchSmashes != 0 || game.no_items <= 0) return false;
    // With a patience of 10 and 3 items the draw runs from 1 to 30, so damages of 6 bring a
    // complaint in one case of five.
    return Rnd(game, 1, patience * game.no_items) <= game.matchDamages;
}

void CallToOffice(GameState& game, int topic, int boss) {
    Wish(game, topic, boss);
    // Wish may have turned the topic down, and then the place must stay as it was.
    if (game.negTopic == topic) game.negSetting = MeetingPlace::Office;
}

/// Somebody who has nobody else beside him.
bool NeedsHelp(const GameState& game, int member) {
    const CharacterRecord& person = game.characters[member];
    const bool isAlone = person.charRelationship[Relation::Manager] == 0 && person.charRelationship[Relation::Partner] == 0;
    return isAlone && person.charRole != Role::Referee && IsHere(game, member) && member != game.gamChar && member != game.gamOpponent[game.gamDate];
}

void LookForHelp(GameState& game, int booker) {
    using namespace WrestlersTopic;
    const bool isSchoolNight = game.fed == Fed::School && game.gamSchedule[game.gamDate] == Show::Taping;
    // One draw serves three wishes, so at most one of them comes up; each has one chance in 31 or,
    // on a school night, in 61.
    const int whim = Rnd(game, 0, isSchoolNight ? 60 : 30);
    const bool canWrestle = game.characters[game.gamChar].charInjured == Injury::None;
    if (whim == 0 && canWrestle) CallToOffice(game, ExtraMatch, booker);
    if (whim == 1) CallToOffice(game, GuestReferee, booker);
    if (whim != 2) return;
    if (const int visitor = DrawVisitor(game, NeedsHelp); visitor > 0) Wish(game, RingsideHelp, visitor);
}

void ThinkOfWrestlersMatch(GameState& game) {
    const int booker = FindBoss(game);
    if (IsBlamed(game, 10)) CallToOffice(game, WrestlersTopic::Damages, booker);
    LookForHelp(game, booker);
    if (game.matchBannedMove > 0 && game.matchBannedMove == game.matchPlayer) CallToOffice(game, WrestlersTopic::BannedMove, booker);
}

}  // namespace

void ThinkOfMatch(GameState& game) {
    if (game.gamMode == Career::Wrestler) return ThinkOfWrestlersMatch(game);
    if (game.gamBank > 0 && IsBlamed(game, 100)) CallToOffice(game, BookersTopic::Damages, FindBoss(game));
}
