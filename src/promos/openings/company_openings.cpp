/*
 * Offers five rules that may choose what is said before a match: about partners, managers,
 * teammates, uneven sides and the referee. Each reads the player and opponent from the shared
 * Opening and, if a roll or a relationship fits, names a speech there. GreetReferee also looks at
 * what the opening already holds, and it alone, with its helpers, changes the match itself: the
 * gimmick, and at times a second referee.
 */
#include "career/booking/booking_steps.h"
#include "career/titles.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "match/scene_cast.h"
#include "promos/openings/opening_rules.h"
#include "promos/speech_ids.h"

namespace {

/// Whoever fights him tonight doesn't stand by him.
bool HasBesideHim(const GameState& game, int character, int relation, int rival) {
    const int companion = TieOf(game, character, relation);
    return companion > 0 && companion != rival;
}

void CriticizePartner(GameState& game, Opening& opening) {
    const int roll = Rnd(game, 0, 50);
    if (roll <= 1 && HasBesideHim(game, opening.player, Relation::Partner, opening.opponent)) opening.Tell(SpeechId::CriticizePartner, 0);
    // HeelOf widens the range: at 0 only a roll of 2 counts, at 1 also a 3. It starts above the
    // player's own rolls, 0 and 1, so one roll never tells both.
    const bool othersTurn = roll >= 2 && roll <= 2 + HeelOf(game, opening.player);
    if (othersTurn && HasBesideHim(game, opening.opponent, Relation::Partner, opening.player)) opening.Tell(SpeechId::CriticizePartner, -1);
}

void CriticizeManager(GameState& game, Opening& opening) {
    const int roll = Rnd(game, 0, 30);
    if (roll == 0 && HasBesideHim(game, opening.player, Relation::Manager, opening.opponent)) opening.Tell(SpeechId::CriticizeManager, 0);
    if (roll == 1 && HasBesideHim(game, opening.opponent, Relation::Manager, opening.player)) opening.Tell(SpeechId::CriticizeManager, -1);
}

// ---- Teams ----

void GreetTeammate(GameState& game, Opening& opening) {
    const int teammate = Teammate(game);
    if (teammate == 0 || TieOf(game, opening.player, Relation::Partner) > 0 || FindFriendship(game, opening.player, teammate, 0)) return;
    if (Rnd(game, 0, 3) == 0) opening.Tell(SpeechId::GuestPartner, 0);
    const bool differ = HeelOf(game, teammate) != HeelOf(game, opening.player);
    // Needs no luck, unlike the line above, and comes after it, so both may be told in one call.
    if (differ || FindRivalry(game, opening.player, teammate, 0)) opening.Tell(SpeechId::OddCouple, 0);
}

/// A lone hero is outnumbered; a lone villain enjoys it, and so does a pair of heroes against him.
void CountTeams(GameState& game, Opening& opening) {
    // Three wrestlers in teams means two against one.
    if (game.matchTeams <= 0 || game.no_wrestlers != 3) return;
    const bool alone = Teammate(game) == 0, heel = HeelOf(game, opening.player) == Alignment::Heel;
    // 0 and 2 settle the speech whatever the sides are, 3 says nothing, and 1 goes by character.
    // For a pair of villains alone is false and heel true, so they differ and Outnumbered is told
    // with -1; a lone villain has both true and gets RelishHandicap with 0.
    const int roll = Rnd(game, 0, 3);
    if (roll == 0 || (roll == 1 && alone != heel)) opening.Tell(SpeechId::Outnumbered, alone ? 0 : -1);
    if (roll == 2 || (roll == 1 && alone == heel)) opening.Tell(SpeechId::RelishHandicap, alone ? 0 : -1);
}

// ---- The referee ----

bool IsGuest(const GameState& game, int referee) {
    const int show = ShowOf(game, game.gamDate);
    const bool isOrdinary = (show == Show::Taping || show == Show::PayPerView) && game.fed != Fed::Hollywood;
    return isOrdinary && game.characters[referee].charRole != Role::Referee && referee != game.feds[Fed::School].fedBooker;
}

// It is enough if one of them names the other as his friend.
bool AreFriends(const GameState& game, int one, int other) { return TieOf(game, one, Relation::Friend) == other || TieOf(game, other, Relation::Friend) == one; }

/// The tag champions come together, if the other one is there and not in the match.
void BringFellowChampion(GameState& game, int referee) {
    const auto& champions = game.feds[game.fed].fedChamp;
    // Takes the half of the pair that isn't the referee: where he is TagOne, the index becomes
    // TagTwo, otherwise TagOne.
    const int fellow = champions[champions[Title::TagOne] == referee ? Title::TagTwo : Title::TagOne];
    if (fellow <= 0 || fellow == referee || game.characters[fellow].charVacant > 0) return;
    // The referee has the slot right after the wrestlers, so with four of them he is in 5 and his
    // fellow goes to 6. Somebody already cast elsewhere would appear twice and is left where he
    // is.
    const int slot = game.no_wrestlers + 2, present = FindInCast(game, fellow);
    if (present > 0 && present != slot) return;
    game.no_refs = 2;
    game.no_plays = slot;
    game.matchGimmick = Gimmick::MultipleReferee;
    // Both lists must reach the slot before it is written below. They only grow, and matchCast
    // needs one entry more, as its slots count from 1.
    game.players.SetCount(std::max(slot, game.players.Count()));
    game.matchCast.resize(std::max(game.matchCast.size(), static_cast<std::size_t>(slot) + 1));
    game.players[slot].pChar = game.matchCast[slot] = fellow;
}

/// Whoever beats the player's opponent before a champion's eyes may meet him next.
void WatchAsChampion(GameState& game, Opening& opening, int referee) {
    if (TitleHolder(game, opening.player) != Belt::None) return;
    const int belt = TitleHolder(game, referee);
    // The speech is found by its distance from WorldContender, so the speech ids have to follow
    // the order of the belts. These two belts count only without teams, the tag belt only with
    // them.
    if ((belt == Belt::World || belt == Belt::Inter) && game.matchTeams <= 0) opening.promo = SpeechId::WorldContender + belt - Belt::World;
    if (!HoldsTitle(game, referee, Belt::Tag) || game.matchTeams <= 0) return;
    opening.Tell(SpeechId::TagContender, 0);
    BringFellowChampion(game, referee);
}

void GreetReferee(GameState& game, Opening& opening) {
    const int referee = game.no_refs > 0 ? game.players[game.no_wrestlers + 1].pChar : 0;
    if (referee <= 0 || !IsGuest(game, referee)) return;
    // Only where no earlier rule has chosen a speech; the checks below don't ask for that.
    if (opening.promo == 0 && game.fed != Fed::School && Rnd(game, 0, 4) == 0) opening.Tell(SpeechId::GuestReferee, 0);
    if (AreFriends(game, referee, opening.player)) opening.Tell(SpeechId::CorruptReferee, -1);
    if (FindRivalry(game, referee, opening.player, 0)) opening.Tell(SpeechId::CorruptReferee, 0);
    WatchAsChampion(game, opening, referee);
    // Relies on the ids of the referee's speeches lying between these two. MultipleReferee, if
    // BringFellowChampion has set it by now, is kept because only an empty gimmick is replaced.
    const bool isAboutHim = opening.promo >= SpeechId::WorldContender && opening.promo <= SpeechId::CorruptReferee;
    if (isAboutHim && game.matchGimmick == Gimmick::None) game.matchGimmick = Gimmick::GuestReferee;
}

// GreetReferee's place at the end lets the other four choose first when the list is run from front
// to back.
constexpr OpeningRule* rules[] = {CriticizePartner, GreetTeammate, CountTeams, CriticizeManager, GreetReferee};

}  // namespace

std::span<OpeningRule* const> CompanyOpenings() { return rules; }
