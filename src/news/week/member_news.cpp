/*
 * Decides by dice what happens to one member of a house in a week, and hands each result to
 * AddEvent as an event number. FindNewsOfMember wraps the person, his house and the game in a
 * Member and passes it through a fixed row of chapters: body, title, contract, form, ties, and
 * then what concerns a booker or the player himself. The chapters share nothing but the game's
 * records. An event may change the person at once, so later chapters read what earlier ones have
 * left. Several chapters make one roll and give different numbers different events, so that these
 * exclude each other.
 */
#include "news/week/member_news.h"

#include <algorithm>

#include "career/career.h"
#include "career/dates.h"
#include "career/missions.h"
#include "career/schedule.h"
#include "career/titles.h"
#include "characters/character_rules.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "news/articles.h"
#include "news/tales.h"
#include "news/week/events.h"
#include "news/week/trade_reactions.h"

namespace {

constexpr int smallRoster = 18;  // nobody is sent away from it

/// Somebody of the house whose week is told. What happens to him may take him away from it.
struct Member {
    GameState& game;
    // The house whose week is told, which stays the same even if an event moves the person.
    // Comparing it with person.charFed shows whether he has left.
    const FederationRecord& house;
    // A reference to the live record, so conditions asked after Tell see what the event has
    // changed.
    CharacterRecord& person;
    const int age;

    bool IsPlayer() const { return person.id == game.gamChar; }
    bool IsWrestlingPlayer() const { return IsPlayer() && Wrestles(game); }
    bool IsBooker() const { return person.id == house.fedBooker; }
    // Asks about the house being told, whereas WorksWithPlayer asks where the person is now. The
    // two part company once an event has moved him.
    bool IsInPlayersHouse() const { return house.id == PlayersHouse(game); }
    bool WorksWithPlayer() const { return person.charFed == PlayersHouse(game); }
    bool IsPlayersColleague() const { return IsInPlayersHouse() && WorksWithPlayer(); }  ///< until a page of this week takes him away
    // True in each house while the player wrestles, and otherwise in those that are not his.
    // Chapters use it to keep from deciding what a booking player decides himself.
    bool IsLeftToItself() const { return Wrestles(game) || !IsInPlayersHouse(); }  ///< the house: nobody books it for the player
    bool IsFit() const { return person.charInjured == Injury::None; }
    bool IsHere() const { return IsFit() && person.charVacant == 0; }

    int Stat(int stat) const { return person.charStat[stat]; }
    bool IsAmongUs(int other) const { return other > 0 && game.characters[other].charFed == house.id; }
    /// With the living: nobody makes peace with the dead, or falls out with them.
    int Tie(int relation) const {
        // Without a tie this is 0, and record 0 is still read, so it has to exist. The result is
        // then 0 whatever that record holds.
        const int other = person.charRelationship[relation];
        return game.characters[other].charFed > Fed::Legends ? other : 0;
    }
    bool Knows(int relation) const { return Tie(relation) > 0 && Tie(relation) != game.gamChar; }  ///< somebody other than the player

    // The top itself can come up here, while DrawEvenly stops one short of its count: Draw(1)
    // gives 0 or 1, DrawEvenly(1) only 0.
    int Draw(int top) const { return Rnd(game, 0, top); }
    int DrawEvenly(int count) const { return game.random.Below(count); }
    int Tell(int event) const { return AddEvent(game, person.id, event); }
};

// ---- Wounds and deaths ----

void FollowInjury(const Member& who) {
    if (!who.IsInPlayersHouse()) return;
    // One roll serves both events, so a wound never worsens and improves by this chapter in the
    // same week. A wrestling player has half the range, and so twice the chance of either.
    const int roll = who.DrawEvenly(who.IsWrestlingPlayer() ? 25 : 50);
    if (roll == 0 && who.person.charInjuryTime > 0) who.Tell(Week::Worsens);
    // With one week left a wound can still worsen, but no longer improve.
    if (roll == 1 && who.person.charInjuryTime > 1) who.Tell(Week::Improves);
}

/// From a wound to the worst: four stories in a row.
void RiskBody(const Member& who, int lightest) {
    // A toughness of 60 gives 60000 possible rolls, one of 80 gives 80000, and nine of them hurt.
    const int roll = who.DrawEvenly(1000 * who.Stat(Stat::Toughness));
    // Rolls 0 to 4 give the lightest story, 5 and 6 the next, 7 the third (7 - 5 = 2) and 8 the
    // worst (8 - 5 = 3). The four events must therefore have consecutive numbers in order of
    // gravity.
    if (roll <= 8) who.Tell(lightest + (roll <= 4 ? 0 : roll <= 6 ? 1 : roll - 5));
}

void RiskLife(const Member& who) {
    // This week's opponent is spared along with the player, so that the match ahead is not lost to
    // a chance event here.
    if (who.IsPlayer() || who.person.id == who.game.gamOpponent[who.game.gamDate]) return;
    // Injuries in matches are made up only for a house that is left to itself; accidents can
    // happen in any.
    if (who.IsLeftToItself()) RiskBody(who, Week::InjuredInMatch);
    RiskBody(who, Week::InjuredInAccident);
    // The square makes low values far more dangerous: 80 gives 64000 possible rolls, 40 only
    // 16000.
    const auto drawOf = [&](int value) { return who.DrawEvenly(10 * value * value); };
    // Two of the deaths share this roll, so at most one of them can come of it. Happiness and age
    // have rolls of their own.
    const int temper = drawOf(who.Stat(Stat::Attitude));
    if (temper == 0) who.Tell(Week::DiesOfDrugs);
    if (temper == 1 && who.Tie(Relation::RealEnemy) > 0) who.Tell(Week::IsKilled);
    if (drawOf(who.Stat(Stat::Happiness)) == 0) who.Tell(Week::TakesOwnLife);
    // The value is what he lacks to 100 years: at 60 it is 40, for 16000 possible rolls, and at 80
    // it is 20, for 4000. The roll is made before the age is tested, so it is spent on the young
    // as well.
    if (drawOf(100 - who.age) == 0 && who.age > 50) who.Tell(Week::DiesOfAge);
}

void StripTitle(const Member& who) {
    constexpr int tooLong = 4;
    // The longer of the two absences counts, and they are not added up: three weeks hurt and three
    // weeks away still leave him the belt, four of either do not.
    if (!who.IsLeftToItself() || std::max(who.person.charInjuryTime, who.person.charVacant) < tooLong) return;
    // The event is a base number plus the belt, so the events must stand in the order of the
    // belts.
    if (const int belt = TitleHolder(who.game, who.person.id); belt != Belt::None) who.Tell(Week::Stripped + belt);
}

void ComeBack(const Member& who) {
    const CharacterRecord& person = who.person;
    if (!who.IsInPlayersHouse()) return;
    // Last week's wound is compared with this week's state, so recovery is told in the week in
    // which it happens.
    if (person.charOldInjured > Injury::None && who.IsFit()) who.Tell(Week::Recovers);
    // He must be fit as well as back, so somebody who is due to return but hurt gets no story yet.
    // The week of his arrival is left to Arrive, which looks for a charArrived of 1.
    if (person.charOldVacant > 0 && who.IsHere() && person.charArrived > 1) who.Tell(Week::Returns);
}

// ---- Work ----

/// Whoever signed in this magazine has new terms, although his page still shows the old ones.
bool HasWeeksLeft(const CharacterRecord& person, int weeks) { return person.charContract == weeks && person.charNewContract == weeks; }

void RemindOfContract(const Member& who) {
    if (!HasWeeksLeft(who.person, 1) || who.house.id == Fed::School) return;
    // A wrestling player hears only of his own contract, a booker of those in his house except his
    // own. The booker may also hear, now and then, of somebody in another house who can be had.
    const bool concernsPlayer = Wrestles(who.game) ? who.IsPlayer() : who.IsInPlayersHouse() && !who.IsPlayer();
    if (concernsPlayer) who.Tell(Week::ContractEnds);
    else if (Books(who.game) && !who.IsInPlayersHouse() && who.Draw(8) == 0) who.Tell(Week::CanBePoached);
}

/// A student stays the longer the less he can do. Whom the player sent there comes back sooner.
int RangeOfPlans(const Member& who, bool studies, bool wasPlayers) {
    // Outside the school the plans end at 50, whatever he can do.
    if (!studies) return 50;
    const int lacks = 100 - StatAverage(who.game, who.person.id, Stat::Popularity);
    // A student who lacks 40 gets 40 * 40 / 10 = 160, or just 40 if the player sent him. One who
    // lacks 5 would get 2, and the floor of 10 keeps plan 9, moving on, within reach.
    return std::max(wasPlayers ? lacks : lacks * lacks / 10, 10);
}

bool IsReleased(const Member& who, int plan) {
    // Students, bookers and champions are not sent away, nor is anybody from a house the player
    // books, where that is for him to decide.
    if (!who.IsLeftToItself() || who.house.id == Fed::School || who.IsBooker() || TitleHolder(who.game, who.person.id) != Belt::None) return false;
    // Plan 10 takes only those whose average is below the popularity of the house. Plan 11 takes
    // anybody, but only while the player is a booker, which brings more people onto the market for
    // him.
    return (plan == 10 && StatAverage(who.game, who.person.id, Stat::Popularity) < who.house.fedPop) || (plan == 11 && Books(who.game));
}

/// Friends and enemies speak of whoever left, also of the dead.
void Leave(const Member& who, int event) {
    // Must be read before Tell, since the event may change his house.
    const bool isDead = who.person.charFed == Fed::Legends;
    // If AddEvent yields nothing above 0 there is no departure to speak of, and no reaction
    // follows, unless he was dead beforehand.
    if (who.Tell(event) > 0 || isDead) TradeReactions(who.game, who.person.id);
}

void RiskRetirement(const Member& who, bool studies) {
    // Moving on or being released may have put him into another house a moment ago; the same week
    // must not retire him as well. The dead do not count as having moved.
    const bool hasJustLeft = who.person.charFed > Fed::Legends && who.person.charFed != who.house.id;
    if (hasJustLeft) return;
    // At 40 this gives 30 * 20 = 600, and 6000 for a student. At 70 it is 0, so the roll below can
    // no longer fail.
    const int years = (70 - who.age) * 20 * (studies ? 10 : 1);
    // The weeks he is still out raise his chance: the roll must be 0 if he is fit, but anything
    // from 0 to 12 will do with twelve weeks to go.
    if (who.Draw(years) <= who.person.charInjuryTime && who.house.fedSize > smallRoster) Leave(who, Week::Retires);
}

void LookForWork(const Member& who) {
    // Both the old and the new terms must have run out. The player looks after his own contract.
    if (!HasWeeksLeft(who.person, 0) || who.IsPlayer()) return;
    // The booker of the school works there and does not study, so he is treated like staff of any
    // other house.
    const bool atSchool = who.house.id == Fed::School, studies = atSchool && !who.IsBooker();
    const bool wasPlayers = Books(who.game) && who.person.charOldFed == PlayersHouse(who.game);
    const int range = RangeOfPlans(who, studies, wasPlayers);
    // One plan decides between renewing (up to 8), moving on (9) and release (10 or 11), so no two
    // of these can meet. A booker's plans reach just as far below zero, so with a range of 50 he
    // has 59 numbers that renew, from -50 to 8, where others have 14, from -5 to 8.
    const int plan = Rnd(who.game, who.IsBooker() ? -range : -5, range);
    if (who.IsLeftToItself() && !studies && plan <= 8) who.Tell(Week::Renews);
    // From here on he can only leave, so this protects a house of 18 or fewer, and also the
    // referees while the player is not a booker.
    if (who.house.fedSize <= smallRoster || (who.person.charRole == Role::Referee && !Books(who.game))) return;
    // Others need a further toss to move on, but a student whom the player sent to school goes on
    // plan 9 without fail.
    if (plan == 9 && (who.Draw(1) == 0 || (atSchool && wasPlayers))) Leave(who, Week::MovesOn);
    if (IsReleased(who, plan)) Leave(who, Week::Released);
    // Retirement has its own roll and does not depend on the plan, so it can also strike somebody
    // who has just renewed.
    RiskRetirement(who, studies);
}

void Arrive(const Member& who) {
    // Whoever has signed but is still away does not count as new.
    const bool isNew = who.person.charArrived == 1 && who.person.charVacant == 0;
    if (isNew && Books(who.game) && who.IsInPlayersHouse() && !who.IsPlayer()) who.Tell(Week::Arrives);
    // Reactions follow any newcomer in a booker's house, but only the player's own move while he
    // is not a booker.
    const bool isNoticed = Books(who.game) ? who.IsInPlayersHouse() : who.IsPlayer();
    // If his old and present house are the same, nobody has changed sides and there is nothing to
    // react to.
    if (isNew && isNoticed && who.person.charFed != who.person.charOldFed) TradeReactions(who.game, who.person.id);
}

// ---- Body and form ----

void GrowOlder(const Member& who) {
    const bool isWatched = who.IsPlayer() || (Books(who.game) && who.IsInPlayersHouse());
    // At 40 this is 60 * 60 = 3600, at 60 only 1600. For those the player watches it is halved, so
    // their peak tends to come earlier.
    const int years = (100 - who.age) * (100 - who.age) / (isWatched ? 2 : 1);
    // The roll is spent on everybody, but below 40 it has no effect.
    if (who.DrawEvenly(years) == 0 && who.age >= 40) who.Tell(Week::Peaks);
}

void FeelDifferent(const Member& who) {
    // This asks for his present house, so it also holds for somebody who has come to the player's
    // house through an earlier page.
    if (!who.WorksWithPlayer() || !who.IsFit()) return;
    // One roll for both, so he cannot fall ill and feel great together. With a health from 51 to
    // 74 either may happen.
    const int roll = who.Draw(300);
    if (roll == 0 && who.person.charHealth > 50) who.Tell(Week::FallsIll);
    if (roll == 1 && who.person.charHealth < 75) who.Tell(Week::FeelsGreat);
}

void ChangeShape(const Member& who) {
    if (!who.WorksWithPlayer()) return;
    constexpr int widest = Limits::width.last, slimmest = 75;
    const int height = who.person.charScale[0], hips = who.person.charScale[Slot::Hips], body = who.person.charScale[Slot::Body];
    // A single roll allows at most one change of shape a week. Height moves only below 30 or above
    // 40; between these ages it stays.
    const int roll = who.Draw(500);
    if (roll == 0 && who.age < 30 && height < Limits::height.last) who.Tell(Week::Grows);
    if (roll == 1 && who.age > 40 && height > Limits::height.first) who.Tell(Week::Shrinks);
    // Hips and body must both have room, since a change of weight is not told when either has
    // reached its bound.
    if (roll == 2 && hips < widest && body < widest) who.Tell(Week::GainsWeight);
    if (roll == 3 && hips > slimmest && body > slimmest) who.Tell(Week::LosesWeight);
}

/// How the player is seen and feels is up to himself.
void ChangeForm(const Member& who) {
    if (!who.WorksWithPlayer() || !who.IsFit()) return;
    // Relies on the physical stats being numbered without a gap from Strength to Toughness.
    const auto isPhysical = [](int stat) { return stat >= Stat::Strength && stat <= Stat::Toughness; };
    const auto isMood = [](int stat) { return stat == Stat::Attitude || stat == Stat::Happiness; };
    // The roll is itself the number of the stat, and most rolls name none. An attitude of 90 gives
    // a range up to 1000 and one of 60 up to 2500, so the keen improve more often.
    const int better = who.Draw((110 - who.Stat(Stat::Attitude)) * 50);
    // After his peak the body no longer gains, while popularity and mood still may.
    const bool mayRise = better == Stat::Popularity || (isPhysical(better) && who.person.charPeaked == 0) || (isMood(better) && !who.IsPlayer());
    // mayRise must be tested first: the roll can run into the thousands, and only then is it known
    // to be a stat that may be looked up. The same goes for mayFall below. Stats rise here only
    // from below 90 and fall only from above 60.
    if (mayRise && who.Stat(better) < 90) who.Tell(Week::StatRose + better);
    // Here a good attitude widens the range, from 1200 at 60 to 1800 at 90, so the same virtue
    // that brings gains also holds off losses.
    const int worse = who.Draw(who.Stat(Stat::Attitude) * 20);
    const bool mayFall = worse == Stat::Popularity || isPhysical(worse) || (isMood(worse) && !who.IsPlayer());
    if (mayFall && who.Stat(worse) > 60) who.Tell(Week::StatFell + worse);
}

void ComeOut(const Member& who) {
    if (!who.IsPlayer() && who.Draw(20000) == 0) who.Tell(Week::ComesOut);
}

// ---- Friends and enemies, in the player's house ----

/// Of a manager or a partner: found, left, or fallen out with.
struct Bond {
    int tie, found, left, fought;
};
// The two bonds run through the same code, so these rows must keep the order of the fields in
// Bond: found, left, fought.
constexpr Bond toManager{Relation::Manager, Week::HiresManager, Week::LeavesManager, Week::FightsManager};
constexpr Bond toPartner{Relation::Partner, Week::FindsPartner, Week::LeavesPartner, Week::FightsPartner};

void ReviewBond(const Member& who, const Bond& bond) {
    const int roll = who.Draw(500);
    // In this house nobody is given a partner, though a manager can still be found.
    const bool fightsAlone = bond.tie == Relation::Partner && who.house.id == Fed::IronWill;
    if (roll <= 1 && who.Tie(bond.tie) == 0 && !fightsAlone) who.Tell(bond.found);
    // The tie ends by chance, or without any luck at all as soon as the other one belongs to
    // another house. Ties to the player are left alone.
    if (who.Knows(bond.tie) && (roll == 2 || !who.IsAmongUs(who.Tie(bond.tie)))) who.Tell(bond.left);
    // Knows is asked again because the line above may just have cut the tie, and there would be
    // nobody left to fight with.
    if (who.Knows(bond.tie) && roll == 3) who.Tell(bond.fought);
}

void ReviewFriends(const Member& who) {
    const int roll = who.Draw(500);
    if (roll == 0) who.Tell(Week::MakesFriend);
    if (roll == 1) who.Tell(Week::MakesEnemy);
    if (roll == 2 && who.Knows(Relation::RealFriend)) who.Tell(Week::LosesFriend);
    if (roll == 3 && who.Knows(Relation::RealEnemy)) who.Tell(Week::MakesPeace);
}

void ReviewSide(const Member& who) {
    // Turning by his own choice is told only of others, and only while the player wrestles. A
    // wrestling player is turned by the fans on any roll from 0 to 5, where others need exactly a
    // 1.
    const int roll = who.Draw(500);
    if (Wrestles(who.game) && roll == 0 && !who.IsPlayer()) who.Tell(Week::Turns);
    if (roll == 1 || (who.IsWrestlingPlayer() && roll <= 5)) who.Tell(Week::TurnedByFans);
}

/// Whose company makes him greater, smaller, or another man.
void ReviewCompany(const Member& who) {
    // The range is a fifth as wide for a wrestling player, so his company matters more often. The
    // number that comes up picks both the tie and the effect.
    const int roll = who.Draw(who.IsWrestlingPlayer() ? 100 : 500);
    for (int tie : {Relation::Manager, Relation::Partner, Relation::Friend}) {
        if (who.Tie(tie) == 0) continue;
        const CharacterRecord& other = who.game.characters[who.Tie(tie)];
        const int lead = other.charStat[Stat::Popularity] - who.Stat(Stat::Popularity);
        // The three effects answer to the number of the tie, that number plus 10 and plus 20, so
        // relations must stay below 10 or the windows would overlap. The events too are a base
        // plus the tie. Equal popularity neither lifts nor holds down.
        if (roll == tie && lead > 0) who.Tell(Week::LiftedByTie + tie);
        if (roll == 10 + tie && lead < 0) who.Tell(Week::HeldDownByTie + tie);
        if (roll == 20 + tie && other.charHeel != who.person.charHeel) who.Tell(Week::TurnedByTie + tie);
    }
}

void ReviewTies(const Member& who) {
    // Asked after LookForWork has run, so somebody who left the house this week makes no more
    // friends or enemies in it.
    if (!who.IsPlayersColleague()) return;
    // Managers and partners are arranged here only while the player wrestles; for a booker this
    // chapter leaves them alone.
    if (!who.IsPlayer() && Wrestles(who.game)) {
        ReviewBond(who, toManager);
        ReviewBond(who, toPartner);
    }
    if (!who.IsPlayer()) ReviewFriends(who);
    ReviewSide(who);
    ReviewCompany(who);
}

// ---- What a booker hears of his own people ----

/// The more famous he is, the less he likes to sit and watch.
int PatienceOf(const Member& who) {
    // A popularity of 90 gives 20 / 5 = 4, one of 50 gives 12.
    int patience = (110 - who.Stat(Stat::Popularity)) / 5;
    if (who.person.charClause[Clause::GuaranteedPay] > 0) patience *= 2;
    if (who.game.gamSchedule[who.game.gamDate - 1] == Show::PayPerView) patience /= 2;
    // Halving drops the remainder: a champion with 95 who missed a pay-per-view goes from 3 to 1
    // to 0, and a range of 0 means that he complains for certain.
    if (TitleHolder(who.game, who.person.id) != Belt::None) patience /= 2;
    return patience;
}

void ComplainAboutRest(const Member& who) {
    const CharacterRecord& person = who.person;
    const int before = who.game.gamDate - 1;
    // A show between promotions does not count, since being left off it is no slight.
    const bool wasLeftOut = HasShow(who.game, before) && who.game.gamSchedule[before] != Show::InterPromotional && person.charWorked == 0;
    if (!wasLeftOut || person.charArrived <= 1 || person.charRole != Role::Wrestler) return;
    // He complains only if he was available then and is now. Last week's values are asked because
    // he may have healed since the show.
    const bool couldWork = person.charOldHealth >= 50 && who.IsHere() && person.charOldInjured == Injury::None && person.charOldVacant == 0;
    if (couldWork && who.Draw(PatienceOf(who)) == 0) who.Tell(Week::Benched);
    // This has its own roll and ignores couldWork, so it can also be told of somebody who was hurt
    // or away.
    if (who.Draw(20) == 0) who.Tell(Week::LacksExposure);
}

void MissTonight(const Member& who) {
    if (!who.IsHere() || !HasShow(who.game, who.game.gamDate)) return;
    // An attitude of 80 gives a range up to 250, one of 40 only up to 50, so the sullen cause
    // trouble more often. One roll keeps him from being absent and drunk on the same night.
    const int roll = who.Draw((who.Stat(Stat::Attitude) - 30) * 5);
    if (roll == 0) who.Tell(Week::NoShow);
    if (roll == 1) who.Tell(Week::Drunk);
    // A brawl needs the enemy under the same roof; the tie alone is not enough.
    if (roll == 2 && who.IsAmongUs(who.Tie(Relation::RealEnemy))) who.Tell(Week::FightsBackstage);
}

void CoolDown(const Member& who) {
    // The more popular he is, the longer the feud holds: 80 gives a range up to 150, 50 only up to
    // 60. This is the feud in Relation::Enemy, not the private one that MissTonight looks at.
    if (who.Draw((who.Stat(Stat::Popularity) - 30) * 3) == 0 && who.IsAmongUs(who.Tie(Relation::Enemy))) who.Tell(Week::FeudGoesCold);
}

void TrainHard(const Member& who) {
    if (who.person.charTraining == 0) return;
    // No roll here: past his peak he complains in each week in which he is made to train.
    if (who.person.charPeaked > 0) who.Tell(Week::TooOldToTrain);
    if (who.Draw(who.Stat(Stat::Toughness)) == 0) who.Tell(Week::HurtInTraining);
}

void LookBackAtShow(const Member& who) {
    // There must have been a show last week and he must have worked on it, or there is nothing to
    // laugh at.
    if (!HasShow(who.game, who.game.gamDate - 1) || who.person.charWorked <= 0) return;
    const int roll = who.Draw(1000);
    if (roll == 0) who.Tell(Week::Ridiculed);
    if (roll == 1) who.Tell(Week::Overheard);
}

void TroubleBooker(const Member& who) {
    if (!Books(who.game) || !who.IsPlayersColleague() || who.IsPlayer()) return;
    ComplainAboutRest(who);
    MissTonight(who);
    CoolDown(who);
    TrainHard(who);
    LookBackAtShow(who);
}

// ---- The player's own week ----

void MarkDay(const Member& player) {
    if (player.game.gamDate == 1) player.Tell(Week::NewYear);
    if (player.game.gamDate == lastWeek) player.Tell(Week::YearInReview);
    if (player.game.gamMission > 0 && !IsMissionMet(player.game)) player.Tell(Week::OnMission);
}

void GetBooked(const Member& player) {
    const GameState& game = player.game;
    const int roll = player.Draw(30), date = game.gamDate + 3, show = game.gamSchedule[date];
    // Matches are made three weeks ahead, and week 44 is the last in which that is done, for week
    // 47. Any entry but 0 counts as taken, not just the number of a person.
    if (game.gamDate > 44 || game.gamOpponent[date] != 0 || !player.IsFit()) return;
    // A taping is offered on a roll of 0 or 1, a pay-per-view on 0 to 5.
    if ((roll <= 1 && show == Show::Taping) || (roll <= 5 && show == Show::PayPerView)) player.Tell(Week::Booked);
}

/// A house that has challenged his own cannot change its mind, and whoever is hurt has lost his match already.
void LoseNextMatch(const Member& player) {
    GameState& game = player.game;
    const int next = game.gamDate + 1, opponent = game.gamOpponent[next];
    if (opponent <= 0 || game.gamSchedule[next] == Show::Injured) return;
    const int roll = player.Draw(10);
    if (roll == 0) player.Tell(Week::MatchCancelled);
    // Told of the opponent and not of the player, so it goes to AddEvent directly instead of
    // through Tell.
    if (roll == 1) AddEvent(game, opponent, Week::OpponentBacksOut);
}

/// The match's own pages lie behind the new magazine, and behind what was left out of it. Who was hurt before, and had to wrestle all the same, is nobody's fault.
bool WasHurtLastNight(const GameState& game, int character) {
    const auto tellsOfWeek = [](const NewsArticle& page) { return page.eEvent > Tale::NothingNew; };
    const auto tellsOfWound = [&](const NewsArticle& page) {
        return page.eChar[1] == character && (page.eEvent == Tale::Injured || page.eEvent == Tale::BadlyInjured || page.eEvent == Tale::Paralyzed);
    };
    // Skips the week's pages that were left behind the new magazine. If they run week, week,
    // match, match, week, the search starts at the third page and stops before the fifth. Without
    // any match pages it starts at the end, finds nothing and gives false.
    const auto first = std::find_if_not(game.articles.begin() + game.no_events, game.articles.end(), tellsOfWeek);
    return std::any_of(first, std::find_if(first, game.articles.end(), tellsOfWeek), tellsOfWound);
}

/// Only who was hurt or died in that very match is laid to somebody's door.
void AnswerForMatch(const Member& player) {
    GameState& game = player.game;
    const int date = game.gamDate - 1, opponent = game.gamOpponent[date];
    // There must have been an opponent and a show, and he must not have been marked as injured in
    // the week before that match.
    if (opponent <= 0 || !HasShow(game, date) || game.gamSchedule[date - 1] == Show::Injured) return;
    const CharacterRecord& other = game.characters[opponent];
    // A roll of 0 lays the opponent's wound to the player, 1 the player's wound to the opponent,
    // and 2 lets the matter rest. So the two never blame each other in one week.
    const int roll = player.Draw(2);
    if (roll == 0 && WasHurtLastNight(game, opponent)) player.Tell(Week::EndedCareer);
    if (roll == 1 && WasHurtLastNight(game, game.gamChar)) AddEvent(game, opponent, Week::EndedCareer);
    // A death does not depend on the roll. The opponent must be among the dead and have dying as
    // his last event.
    if (other.charFed == Fed::Legends && other.charEvent == Tale::Dies) player.Tell(Week::KilledOpponent);
}

void FadeAway(const Member& player) {
    // The first week is excluded before last week's show is looked up, since there is no week
    // before it in this year.
    if (player.game.gamDate > 1 && !HasShow(player.game, player.game.gamDate - 1) && player.Draw(3) == 0) player.Tell(Week::LacksExposure);
}

void LiveAsWrestler(const Member& who) {
    if (!who.IsWrestlingPlayer()) return;
    MarkDay(who);
    GetBooked(who);
    LoseNextMatch(who);
    AnswerForMatch(who);
    FadeAway(who);
}

void CountMoney(const Member& who) {
    constexpr int million = 1'000'000;
    // The milestone has to be below a million still; once it has been raised that far, the story
    // is not told again.
    if (who.IsPlayer() && who.game.gamBank > million && who.game.gamBankMilestone < million) who.Tell(Week::Millionaire);
}

}  // namespace

void FindNewsOfMember(GameState& game, int house, int character) {
    const Member member{game, game.feds[house], game.characters[character], CareerAge(game, character)};
    // Cleared before the first chapter, so that an event left from an earlier week is not taken
    // for one of this week.
    member.person.charEvent = 0;
    // The order matters. Wounds come before titles, so a long absence that starts this week can
    // already cost him the belt, and titles before contracts, because a champion cannot be
    // released. Contracts come before the ties and the booker's troubles, which ask whether he
    // still belongs to the house.
    for (const auto chapter : {FollowInjury, RiskLife, StripTitle, ComeBack, RemindOfContract, LookForWork, Arrive, GrowOlder, FeelDifferent, ChangeShape, ChangeForm,
                               ComeOut, ReviewTies, TroubleBooker, LiveAsWrestler, CountMoney})
        chapter(member);
}
