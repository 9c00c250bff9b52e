/*
 * Finds the second person of a story and carries out what the story does to the two of them. The
 * table of stories names these functions: a Find function supplies news.other, and functions such
 * as HireManager or EndFeud then write to the records of news.Person() and news.Other(). The
 * searches draw at random and test the result, with 0 standing for nobody. The ties are character
 * numbers in charRelationship, kept separately by both people, so a change on one side does not
 * show on the other unless it is written there too.
 */
#include "news/week/locker_room.h"

#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/titles.h"
#include "characters/relationships.h"
#include "characters/stats.h"
#include "promos/turns.h"

namespace {

const CharacterRecord& Known(const News& news, int character) { return news.game.characters[character]; }
bool IsOnHisSide(const News& news, int character) { return Known(news, character).charHeel == news.Person().charHeel; }
// Besides himself and the player, this rules out whoever has a charFed of Fed::Legends or below,
// which is where the dead are kept.
bool IsSomebodyElse(const News& news, int character) { return character != news.who && !IsPlayer(news, character) && Known(news, character).charFed > Fed::Legends; }

int DrawAcquaintance(const News& news) {
    GameState& game = news.game;
    // The stranger is drawn before the coin is tossed, so a random number is spent even when a
    // colleague is taken. He comes from the whole cast and may turn out to be a colleague as well,
    // so colleagues come up in more than half of the draws.
    const int stranger = Rnd(game, 1, game.no_chars);
    return game.random.OneIn(2) ? DrawMember(game, game.fed) : stranger;
}

// Gives a reference, so that callers can write the tie as well as read it; 0 means that there is
// none.
int& TieOf(CharacterRecord& person, int relation) { return person.charRelationship[relation]; }

// Cuts the tie only if it points at the other one, and only in the first record. If his enemy is
// 12 and other is 9, the 12 stays.
void Part(CharacterRecord& one, const CharacterRecord& other, int relation) {
    if (TieOf(one, relation) == other.id) TieOf(one, relation) = 0;
}

/// Fit again next week, unless an older wound takes longer.
void Bruise(GameState& game, CharacterRecord& person) {
    // Drawn before the test below, so the random sequence moves on by the same step whether or not
    // the older wound stays.
    const int site = Rnd(game, Injury::Head, Injury::Leg);
    // A wound with three weeks left stays as it is. One with a single week left is replaced by the
    // new one, again for one week.
    if (person.charInjured > Injury::None && person.charInjuryTime > 1) return;
    person.charInjured = site;
    person.charInjuryTime = 1;
}

}  // namespace

// ---- Whom he finds ----

/// Rather nobody who outshines him, and nobody of the other side. Champions have no time, but one may be talked round.
int FindManager(const News& news) {
    constexpr int patience = 100;
    GameState& game = news.game;
    // The tosses are made anew for each candidate. Whoever both outshines him and stands on the
    // other side must survive two of them, so he passes one time in four. A belt is refused
    // without a toss.
    const auto suits = [&](int character, int) {
        const bool outshines = Known(news, character).charStat[Stat::Popularity] > news.Person().charStat[Stat::Popularity];
        if ((outshines && game.random.OneIn(2)) || (!IsOnHisSide(news, character) && game.random.OneIn(2))) return false;
        return TitleHolder(game, character) == Belt::None;
    };
    // Who may be taken at all is passed apart from who suits, so that giving way on taste can
    // never let in the player, the dead or the man himself.
    return Choose(patience, [&] { return DrawMember(game, game.fed); }, [&](int character) { return IsSomebodyElse(news, character); }, suits);
}

int FindPartner(const News& news) {
    const int found = AssignPartner(news.game, news.who, BookingTask::OutsideMatches);
    // The booking code may come up with the player, and nobody is teamed with him by a story, so
    // that result is turned into nobody.
    return IsPlayer(news, found) ? 0 : found;
}

int FindFriend(const News& news) {
    // The coin is tossed only for somebody of the other side, because the test stops early: his
    // own side passes at once, the other side half the time. FindEnemy turns this round.
    return ChooseOnly([&] { return DrawAcquaintance(news); }, [&](int character) {
        return (IsOnHisSide(news, character) || news.game.random.OneIn(2)) && IsSomebodyElse(news, character);
    });
}

int FindEnemy(const News& news) {
    return ChooseOnly([&] { return DrawAcquaintance(news); }, [&](int character) {
        return (!IsOnHisSide(news, character) || news.game.random.OneIn(2)) && IsSomebodyElse(news, character);
    });
}

// ---- How they stand from now on ----

void Befriend(const News& news) { BecomeFriends(news.game, news.who, news.other, 1); }
void FallOut(const News& news) { BecomeEnemies(news.game, news.who, news.other, 1); }

void HireManager(const News& news) {
    Befriend(news);
    TieOf(news.Person(), Relation::Manager) = news.other;
}
// Only his own tie is cleared. The friendship that HireManager made through Befriend is not undone
// here.
void LeaveManager(const News& news) { TieOf(news.Person(), Relation::Manager) = 0; }

void JoinPartner(const News& news) {
    Befriend(news);
    TieOf(news.Person(), Relation::Partner) = news.other;
}
void LeavePartner(const News& news) { TieOf(news.Person(), Relation::Partner) = 0; }

// The -1 names no side and asks for the opposite of the present one, while SideWithOther passes
// the side he is to end up on.
void Turn(const News& news) { SwitchAllegiance(news.game, news.who, -1); }
void SideWithOther(const News& news) { SwitchAllegiance(news.game, news.who, news.Other().charHeel); }
bool IsOtherHeel(const News& news) { return news.Other().charHeel == Alignment::Heel; }
std::string OfOtherHouse(const News& news) { return IsElsewhere(news) ? " of " + news.game.feds[news.Other().charFed].fedName : ""; }

// ---- A booker's own people ----

void StayAway(const News& news) { news.Person().charVacant = Rnd(news.game, 1, 2); }

void GetHurtInTraining(const News& news) {
    ApplyInjury(news.game, news.Person(), Rnd(news.game, Injury::Head, Injury::Leg), InjuryDegree::Normal);
    // Training ends with the injury; otherwise TrainHard would go on testing him for training
    // accidents while he rests.
    news.Person().charTraining = 0;
}

void BruiseBoth(const News& news) {
    CharacterRecord& other = news.Other();
    for (CharacterRecord* fighter : {&news.Person(), &other}) Bruise(news.game, *fighter);
    // Only the other one is handled from here on, because story 106 lists the same losses for the
    // hero himself as Health(0), Attitude(-1) and Happiness(-1). Change one place and the two no
    // longer suffer alike.
    other.charHealth = other.charNewHealth = 0;
    for (int stat : {Stat::Attitude, Stat::Happiness}) ChangeOther(other, stat, -1);
}

void EndFeud(const News& news) {
    // Cleared without a test, since story 109 takes the other one from this very tie. The
    // remaining three ties may point at third persons, so they go through Part, which leaves such
    // quarrels alone.
    TieOf(news.Person(), Relation::Enemy) = 0;
    Part(news.Person(), news.Other(), Relation::RealEnemy);
    for (int relation : {Relation::Enemy, Relation::RealEnemy}) Part(news.Other(), news.Person(), relation);
}
