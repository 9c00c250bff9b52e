/*
 * Carries out the deeds that script rows describe, on the booker's house, its calendar and its
 * people. The builders in the header pack numbers into a Deed, and each function here reads least,
 * most and what in its own sense.
 */
#include "promos/house_affairs.h"

#include "career/schedule.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "meetings/wishes.h"

using namespace Script;

namespace {

// Equal limits give the number itself without using up a random draw.
int Draw(const Talk& talk, const Deed& deed) { return deed.least == deed.most ? deed.least : Rnd(talk.game, deed.least, deed.most); }

}  // namespace

void Deeds::ChangeFame(const Talk& talk, const Deed& deed) { talk.game.feds[talk.game.fed].fedPop += Draw(talk, deed); }

/// As it comes: the end of the week brings everybody back within the limits.
void Deeds::ChangeMood(const Talk& talk, const Deed& deed) {
    // Here least and most are no range: one is added to attitude, the other to happiness, the same
    // for the whole roster.
    const FederationRecord& house = talk.game.feds[talk.game.fed];
    for (int place = 1; place <= house.fedSize; ++place) {
        auto& stats = talk.game.characters[house.fedRoster[place]].charStat;
        stats[Stat::Attitude] += deed.least;
        stats[Stat::Happiness] += deed.most;
    }
}

void Deeds::PlanShow(const Talk& talk, const Deed& deed) { SetShow(talk.game, talk.game.gamDate + deed.least, deed.what); }

void Deeds::StayAway(const Talk& talk, const Deed& deed) {
    const int weeks = Draw(talk, deed);
    if (talk.Char(deed.who) > 0) talk[deed.who].charVacant = weeks;
}

// After a match this week already counts as the first, so it takes 2 to miss the next show.
void Deeds::MissShow(const Talk& talk, const Deed& deed) { StayAway(talk, Script::StayAway(deed.who, IsAfterMatch(talk.game) ? 2 : 1)); }

void Script::MissTonight(const Talk& talk) { SetShow(talk.game, talk.game.gamDate, Show::None); }
