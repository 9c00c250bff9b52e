/*
 * Works out what a match leaves behind in people's stats, health, ties and news. Changes to stats
 * go to charNewStat while the chances are rolled on charStat, so one step does not shift the odds
 * of the next. Nearly every step also writes charEvent, where the later one wins; the order of the
 * calls is therefore the order of importance. RememberMatch, JudgeManager and ExamineBody are the
 * ways in and take one body each.
 */
#include "career/career.h"
#include "characters/hair.h"
#include "characters/relationships.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/stakes.h"
#include "news/match_marks.h"
#include "news/reputation.h"
#include "news/tales.h"
#include "promos/speech_ids.h"

namespace {

struct Change {
    int popularity = 0, attitude = 0, happiness = 0;
};

// Adds to what earlier steps changed, but replaces their event, even when all the changes are 0.
void Feel(CharacterRecord& person, const Change& change, int event) {
    person.charNewStat[Stat::Popularity] += change.popularity;
    person.charNewStat[Stat::Attitude] += change.attitude;
    person.charNewStat[Stat::Happiness] += change.happiness;
    person.charEvent = event;
}

// After a draw nobody has lost, so no stake is paid.
bool HasLost(const GameState& game, const PlayerRecord& body) { return game.matchWinner > 0 && !IsOnWinningSide(game, body); }

// ---- What a booker asks of his people ----

void Exhaust(GameState& game, const PlayerRecord& body, CharacterRecord& person) {
    // Rolls 0 and 1 count, so a stamina of 79 gives 2 chances in 80. The roll is made before the
    // other conditions are looked at.
    const bool spent = Rnd(game, 0, person.charStat[Stat::Stamina]) <= 1;
    if (!spent || body.pInjured > 0 || person.charHealth <= 25 || game.matchMins < game.optLength) return;
    person.charNewHealth = 0;
    person.charEvent = Tale::Exhausted;
}

void Complain(GameState& game, CharacterRecord& person) {
    const auto bearsIt = [&] { return Rnd(game, 50, 110) <= person.charStat[Stat::Attitude]; };
    const struct { bool happens; int event; } troubles[] = {{person.charInjured > Injury::None, Tale::WorksInjured}, {person.charWorked >= 2, Tale::Overworked}};
    for (const auto& trouble : troubles) {
        // The roll comes last and is made only for a trouble that exists. It runs from 50 to 110:
        // an attitude below 50 never bears it, one of 80 does in 31 cases of 61.
        if (!trouble.happens || game.matchLegit <= 0 || bearsIt()) continue;
        const int before = person.charEvent;
        Feel(person, {0, -Rnd(game, 0, 1), -1}, trouble.event);
        // If his happiness has not fallen over the whole match, the older news return. The loss
        // itself stays: a gain of 2 earlier leaves 1, and he does not complain aloud.
        if (Gained(person, Stat::Happiness) >= 0) person.charEvent = before;
    }
}

/// The less he thinks of others, the sooner he falls out with one; and the other way round.
void MeetColleagues(GameState& game, const PlayerRecord& body, CharacterRecord& person) {
    const int attitude = person.charStat[Stat::Attitude], people = game.no_wrestlers;
    // Turns a roll into a person. Slot 0, his own slot and all beyond the wrestlers mean nobody,
    // which is the usual outcome.
    const auto colleague = [&](int slot) { return slot >= 1 && slot <= people && slot != body.id ? game.players[slot].pChar : 0; };
    // The range sets the odds. At an attitude of 60 with 8 wrestlers it is 0 to 480, and 7 slots
    // hit; for a friend below it is 0 to 960.
    if (const int enemy = colleague(Rnd(game, 0, (attitude - 30) * 2 * people)); enemy > 0) {
        BecomeEnemies(game, person.id, enemy, 1);
        Feel(person, {0, -1, -1}, Tale::MakesEnemy);
    }
    if (const int ally = colleague(Rnd(game, 0, (120 - attitude) * 2 * people)); ally > 0) {
        BecomeFriends(game, person.id, ally, 1);
        Feel(person, {0, 1, 1}, Tale::MakesFriend);
    }
}

void LeaveEarly(GameState& game, const PlayerRecord& body, CharacterRecord& person) {
    // One roll serves both cases, so he can't walk out and go home at once. Only stats and news
    // change here; TakeConsequences turns the event into an absence.
    const int temper = Rnd(game, 0, (person.charStat[Stat::Attitude] - 30) * game.no_wrestlers);
    if (temper <= 1 && !IsOnWinningSide(game, body)) Feel(person, {0, -1, -1}, Tale::WalksOut);
    if (temper == 2 && game.gamSegments < game.no_segments) Feel(person, {0, -1, 1}, Tale::GoesHome);
}

// ---- What was said ----

void AnswerForSpeech(GameState& game, const PlayerRecord& body, CharacterRecord& person) {
    const auto draw = [&] { return Rnd(game, 1, 5); };
    if (game.promoConsequence == body.id) Feel(person, {draw(), draw(), draw()}, Tale::ComesOut);
    if (game.promoShoot == body.id) {
        game.feds[person.House()].fedPop -= 1;
        Feel(person, {1, -1, Rnd(game, -1, 1)}, Tale::SpeaksOut);
    }
    // Nonsense counts only while the player books; otherwise 0 stands in for the speaker and
    // matches no wrestler.
    for (const auto& [speaker, event] : {std::pair{Books(game) ? game.promoNonsense : 0, int(Tale::TalksNonsense)}, {game.promoScrewUp, Tale::StumblesOverWords}}) {
        if (speaker != body.id) continue;
        WinEffects(game, person.id, -1);
        person.charEvent = event;
    }
}

// ---- What was at stake ----

void ChangeHouse(GameState& game, CharacterRecord& person) {
    MoveChar(game, person.id, person.charFed == Fed::School ? int(Fed::Legends) : int(Fed::School));
    RevealContract(person);
}

/// Whoever left before the end, and his side, keep their hair; so does whoever changed sides after it.
bool KeepsHair(const GameState& game, const CharacterRecord& person) { return game.matchState >= 0 || !IsBald(person); }

void PayStake(GameState& game, const PlayerRecord& body, CharacterRecord& person) {
    constexpr int weeksAway = 4;
    if (!HasLost(game, body)) return;
    if (game.matchReward == Reward::Hair && !KeepsHair(game, person)) {
        person.charEditBlock = EditLock::Costumes;
        // He is bald by now in either case, so HadHair has to choose the tale.
        Feel(person, {0, 0, -Rnd(game, 0, 5)}, HadHair(game, body) ? Tale::LosesHair : Tale::HasNoHair);
    }
    if (game.matchReward != Reward::LoserLeaves) return;
    // Under a booker he is away for a while and keeps his mood; otherwise he changes house for
    // good and may be up to 5 unhappier.
    if (Books(game)) person.charVacant = weeksAway;
    else ChangeHouse(game, person);
    Feel(person, {0, 0, Books(game) ? 0 : -Rnd(game, 0, 5)}, Tale::MustLeave);
}

// ---- Wounds ----

/// Whoever has a longer injury to nurse keeps it.
void CutFace(GameState& game, const PlayerRecord& body, CharacterRecord& person) {
    // The check for blood must come before the division. A pBlood of 1 gives one chance in 21, 5
    // gives one in 5, and above 20 the quotient is 0 and the cut is certain.
    if (body.pInjured > 0 || body.pBlood <= 0 || Rnd(game, 0, 20 / body.pBlood) != 0) return;
    if (person.charInjured == Injury::None) {
        person.charInjured = Injury::Head;
        person.charInjuryTime = 1;
    }
    person.charNewHealth = 0;
    person.charNewStat[Stat::Toughness] -= 1;
    Feel(person, {0, 0, -1}, Tale::Stitches);
}

/// It may be nothing, and it may be the end.
void DiagnoseInjury(GameState& game, PlayerRecord& body, CharacterRecord& person) {
    // Of eleven results 0 is a false alarm, 1 to 6 normal, 7 and 8 serious, 9 crippling and 10
    // death, for which no injury is applied.
    const int luck = Rnd(game, 0, 10), site = body.pInjured;
    if (luck == 0) {
        body.pInjured = 0;
        return Feel(person, {0, 0, 1}, Tale::FalseAlarm);
    }
    if (luck <= 6) ApplyInjury(game, person, site, InjuryDegree::Normal);
    else if (luck <= 8) ApplyInjury(game, person, site, InjuryDegree::Serious);
    else if (luck == 9) ApplyInjury(game, person, site, InjuryDegree::Crippling);
    person.charEvent = luck <= 6 ? Tale::Injured : luck <= 8 ? Tale::BadlyInjured : luck == 9 ? Tale::Paralyzed : Tale::Dies;
}

}  // namespace

void RememberMatch(GameState& game, PlayerRecord& body) {
    CharacterRecord& person = game.characters[body.pChar];
    Exhaust(game, body, person);
    if (Books(game)) {
        Complain(game, person);
        MeetColleagues(game, body, person);
        LeaveEarly(game, body, person);
    }
    // Stands after the booker's troubles and before speech and stake, so a turn hides the former
    // and may be hidden by the latter.
    if (person.charHeel != person.charOldHeel) person.charEvent = Tale::Turns;
    AnswerForSpeech(game, body, person);
    PayStake(game, body, person);
}

void JudgeManager(GameState& game, const PlayerRecord& body) {
    CharacterRecord& person = game.characters[body.pChar];
    if (game.matchLegit <= 0) return;
    const bool runsIn = body.id > game.no_wrestlers + game.no_refs + game.no_managers;
    if (runsIn) {
        // An intruder who came for a client gets nothing here; the others do half the time.
        if (body.pClient != 0 || !game.random.OneIn(2)) return;
        WinEffects(game, person.id, 1);
        return Feel(person, {0, -Rnd(game, 0, 1), 0}, Tale::Interferes);
    }
    const bool hasLostClient = game.characters[game.players[body.pClient].pChar].charFed == Fed::Legends;  // then nobody asks who won
    // Leaving without a loser also keeps a pClient of 0 from matching a matchLoser of 0.
    if (Books(game) || game.matchLoser == 0 || hasLostClient) return;
    if (game.random.OneIn(2) && body.pClient == game.matchWinner) Feel(person, {0, 0, 1}, Tale::ClientWins);
    if (game.random.OneIn(2) && body.pClient == game.matchLoser) Feel(person, {0, 0, -1}, Tale::ClientWins + Tale::asLoser);
}

void ExamineBody(GameState& game, PlayerRecord& body) {
    CharacterRecord& person = game.characters[body.pChar];
    if (game.gamPromo[game.gamDate] == SpeechId::ProductPlacement && person.id == game.gamChar)
        Feel(person, {-Rnd(game, 1, 5), -Rnd(game, 1, 5), -Rnd(game, 0, 1)}, Tale::Endorses);
    if (body.pRole == Role::Wrestler && game.matchBannedMove == body.id) Feel(person, {Rnd(game, 0, 1), -1, -Rnd(game, 0, 1)}, Tale::BannedMove);
    CutFace(game, body, person);
    // An older injury shields him from a new one. CutFace does nothing when pInjured is set, so a
    // body gets stitches or a diagnosis, not both.
    if (body.pInjured > 0 && person.charInjured == Injury::None) DiagnoseInjury(game, body, person);
}
