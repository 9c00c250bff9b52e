/*
 * Chooses speeches by who the two wrestlers are and whom they know: contracts, alignment, gender,
 * money, friends and enemies. The rules share one Opening and the last to call Tell prevails, so
 * the ties to third persons, which come late in the table, can replace a mere insult. Where a
 * speech is about a third person, TellAbout decides whether it can be told and stores who is
 * meant. The rules read the opponent's record without asking, so they need a booked one.
 */
#include "characters/relationships.h"
#include "core/game_state.h"
#include "characters/transfers.h"
#include "core/helpers.h"
#include "match/scene_cast.h"
#include "promos/openings/opening_rules.h"
#include "promos/speech_ids.h"

namespace {

bool AreLinked(const GameState& game, int one, int other) { return FindFriendship(game, one, other, 0); }

/// It is about somebody else, whom the speech names. Only who avenges him knows what to say of the dead.
void TellAbout(GameState& game, Opening& opening, int speech, int side, int character) {
    // To return here leaves the earlier choice standing, so callers need no check of their own.
    if (speech != SpeechId::Avenger && !IsAlive(game, character)) return;
    if (speech == SpeechId::EnemyByAssociation && FindInCast(game, character) > 0) return;  // he could get at him himself
    opening.Tell(speech, side);
    // Tell doesn't touch this, so a speech that names a third person has to store him separately.
    game.gamPromoVariable[game.gamDate] = character;
}

void TakeLeave(GameState& game, Opening& opening) {
    if (game.fed == Fed::School || game.fed == Fed::Hollywood) return;
    constexpr int lastWeekOfContract = 1;
    // The alignment is added to the id, so the farewells must stay in the order of the alignments.
    // If both contracts run out, the opponent's farewell replaces the player's.
    if (game.characters[opening.player].charContract == lastWeekOfContract) opening.Tell(SpeechId::Farewell + HeelOf(game, opening.player), 0);
    if (game.characters[opening.opponent].charContract == lastWeekOfContract) opening.Tell(SpeechId::Farewell + HeelOf(game, opening.opponent), -1);
}

/// The bad insult, the good are insulted.
void Insult(GameState& game, Opening& opening) {
    // Enemies roll in half the range, which makes each insult about twice as likely. The three
    // tests below share this roll, so at most one applies, and a roll above 6 changes nothing.
    const int roll = Rnd(game, 1, opening.enemies ? 30 : 60);
    const bool heel = HeelOf(game, opening.player) == Alignment::Heel;
    if (roll <= 4) {
        const int insult = Rnd(game, SpeechId::InsultCity, SpeechId::InsultMoves);
        opening.Tell(insult, heel ? Rnd(game, -2, 0) : Rnd(game, -1, 2));
    }
    if (roll == 5) opening.Tell(SpeechId::InternetDarling, heel ? -1 : 0);
    if (roll == 6) opening.Tell(SpeechId::NoRespect, heel ? 0 : -1);
}

/// Heels are twice as ready to speak.
void MeetWomen(GameState& game, Opening& opening) {
    const auto isWoman = [&](int character) { return game.characters[character].charGender == Gender::Female; };
    const bool woman = isWoman(opening.player), againstWoman = isWoman(opening.opponent);
    // A woman against a man, or two enemies, roll up to 100 instead of 10, so these speeches
    // become much rarer.
    const int roll = Rnd(game, 0, (woman && !againstWoman) || opening.enemies ? 100 : 10);
    // One roll serves two windows, starting at 0 and at 2. With an alignment of 1 the first takes
    // 0 and 1 and the second 2 and 3; with 0 each takes a single number.
    const bool hisTurn = roll <= HeelOf(game, opening.player), thenHis = roll >= 2 && roll <= 2 + HeelOf(game, opening.player);
    const bool othersTurn = roll <= HeelOf(game, opening.opponent), thenOthers = roll >= 2 && roll <= 2 + HeelOf(game, opening.opponent);
    if (againstWoman && !woman) {
        if (hisTurn) opening.Tell(SpeechId::Prejudice, -1);
        if (thenOthers) opening.Tell(SpeechId::FemmeFatale, 0);
    }
    if (woman && !againstWoman) {
        if (othersTurn) opening.Tell(SpeechId::Prejudice, 0);
        if (thenHis) opening.Tell(SpeechId::FemmeFatale, -1);
    }
    if (woman && againstWoman) {
        if (othersTurn) opening.Tell(SpeechId::QueenOfTheRing, 0);
        if (thenHis) opening.Tell(SpeechId::QueenOfTheRing, -1);
    }
}

/// The booker rules himself where a referee has been bought.
void SendBooker(GameState& game) {
    // The slot behind the last wrestler. OfferMoney comes here just with two wrestlers and at
    // least one referee, so it is slot 3.
    const int booker = FindBooker(game, game.fed), slot = game.no_wrestlers + 1;
    // He must be free and not in the scene yet, or he would stand there twice. Player and cast
    // entry are set together so that both name the same person.
    if (booker > 0 && game.characters[booker].charVacant == 0 && FindInCast(game, booker) == 0) game.players[slot].pChar = game.matchCast[slot] = booker;
}

void OfferMoney(GameState& game, Opening& opening) {
    if (game.no_wrestlers != 2) return;
    // One roll for all four offers, so no two of them compete. Being bribed by the opponent is the
    // one that needs no money of the player's.
    const int roll = Rnd(game, 0, 30);
    const bool hasMoney = game.gamBank > 0;
    if (roll == 0 && hasMoney) opening.Tell(SpeechId::BribeOpponent, 0);
    if (roll == 1) opening.Tell(SpeechId::BribedByOpponent, 0);
    if (roll == 2 && hasMoney) opening.Tell(SpeechId::Wager, 0);
    // Bribing a referee makes sense only if there is one and pins count.
    if (roll != 3 || !hasMoney || game.no_refs == 0 || game.matchPins <= 0) return;
    opening.Tell(SpeechId::BribeReferee, 0);
    if (game.random.OneIn(2)) SendBooker(game);
}

// ---- Friends of enemies ----

void FaceFriend(GameState& game, Opening& opening) {
    if (opening.enemies || !opening.friends) return;
    const int hisEnemy = TieOf(game, opening.player, Relation::Enemy), othersEnemy = TieOf(game, opening.opponent, Relation::Enemy);
    // Told first as a fallback: it stays if no third person fits or TellAbout refuses him.
    opening.Tell(SpeechId::FriendlyRivalry, Rnd(game, -1, 0));
    // The coin picks which side's enemy is looked at; if that one doesn't fit, the other isn't
    // tried.
    const bool first = game.random.OneIn(2);
    if (first && AreLinked(game, opening.player, othersEnemy)) TellAbout(game, opening, SpeechId::ThreesACrowd, 0, othersEnemy);
    if (!first && AreLinked(game, opening.opponent, hisEnemy)) TellAbout(game, opening, SpeechId::ThreesACrowd, -1, hisEnemy);
}

void FaceStranger(GameState& game, Opening& opening) {
    if (opening.enemies || opening.friends) return;
    const int hisEnemy = TieOf(game, opening.player, Relation::Enemy), othersEnemy = TieOf(game, opening.opponent, Relation::Enemy);
    // The roll is split between the two sides, 0 to 2 for the player's enemy and 3 to 5 for the
    // opponent's. If both links exist they can't collide; if just one does, the other half of the
    // rolls stays silent.
    const int roll = Rnd(game, 0, 5);
    if (AreLinked(game, opening.opponent, hisEnemy)) {
        if (roll <= 1) TellAbout(game, opening, SpeechId::Avenger, 0, hisEnemy);
        if (roll == 2) TellAbout(game, opening, SpeechId::EnemyByAssociation, -1, hisEnemy);
    }
    if (AreLinked(game, opening.player, othersEnemy)) {
        if (roll == 3 || roll == 4) TellAbout(game, opening, SpeechId::Avenger, -1, othersEnemy);
        if (roll == 5) TellAbout(game, opening, SpeechId::EnemyByAssociation, 0, othersEnemy);
    }
}

void StealFriend(GameState& game, Opening& opening) {
    if (opening.enemies) return;
    // Goes through all relations numbered from Manager to Friend, with a new coin for whose
    // companion it is. A later tie replaces an earlier one.
    for (int tie = Relation::Manager; tie <= Relation::Friend; ++tie) {
        const bool his = game.random.OneIn(2);
        const int owner = his ? opening.player : opening.opponent, thief = his ? opening.opponent : opening.player;
        const int companion = TieOf(game, owner, tie);
        if (AreLinked(game, thief, companion)) TellAbout(game, opening, SpeechId::FriendTheft, Rnd(game, -1, 1), companion);
    }
}

/// Nobody calls the dead.
void CallOutEnemy(GameState& game, Opening& opening) {
    const auto misses = [&](int character) {
        const int enemy = TieOf(game, character, Relation::Enemy);
        // The check for 0 comes before the enemy is looked up, and the roll comes last, so it is
        // made only for an enemy who could be called out.
        return enemy > 0 && IsAlive(game, enemy) && FindInCast(game, enemy) == 0 && Rnd(game, 0, 10) == 0;
    };
    if (misses(opening.player)) opening.Tell(SpeechId::CallOutEnemy, 0);
    // If both miss an enemy, the opponent has the word.
    if (misses(opening.opponent)) opening.Tell(SpeechId::CallOutEnemy, -1);
}

// FaceFriend and FaceStranger exclude each other, but StealFriend may still replace what either
// chose.
constexpr OpeningRule* rules[] = {TakeLeave, Insult, MeetWomen, OfferMoney, FaceFriend, FaceStranger, StealFriend, CallOutEnemy};

}  // namespace

std::span<OpeningRule* const> PeopleOpenings() { return rules; }
