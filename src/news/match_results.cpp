/*
 * Changes a wrestler's stats after his match and chooses the one event that is told about him.
 * JudgeWrestler sends him through a fixed chain of judges, in which the effects add up while
 * charEvent is overwritten, so a later judge has the last word. Several judges remember the event
 * they found and put it back when his popularity shows no reason for a new one. Gained measures
 * against the old stats, which must therefore have been reset before the chain begins. LimitFame
 * comes last because it cuts back the popularity that the others have given.
 */
#include "career/titles.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "news/match_marks.h"
#include "news/reputation.h"
#include "news/tales.h"

namespace {

/// The same of who won, sign 1, and of who lost, -1.
int Told(int sign, int tale) { return sign > 0 ? tale : tale + Tale::asLoser; }

/// A wrestler after his match. `sign` is 1 for what is good for him and -1 for what is bad.
struct Wrestler {
    // These are references, so even a const Wrestler, as the judges receive it, writes through to
    // the game and the person.
    GameState& game;
    const PlayerRecord& body;
    CharacterRecord& person;

    // Called twice, this applies the effects twice but leaves only the second event.
    void Credit(int sign, int event) const {
        WinEffects(game, person.id, sign);
        person.charEvent = event;
    }
    // The change since before the match, not the level; the judges use its sign to see whether a
    // story fits.
    int Popularity() const { return Gained(person, Stat::Popularity); }
    // matchLegit is above 0 for a match that counts, 0 for sparring and below 0 for a brawl behind
    // the scenes.
    bool Counts() const { return game.matchLegit > 0; }
    bool IsDuel() const { return game.no_wrestlers == 2; }
    bool IsFilmed() const { return game.fed == Fed::Hollywood; }
    int Tonight() const { return game.gamSchedule[game.gamDate]; }
};

// ---- Experience ----

void Learn(const Wrestler& who) {
    GameState& game = who.game;
    CharacterRecord& person = who.person;
    const bool spars = game.matchLegit == 0;
    // With optLength 10 a match teaches something from the 11th minute on, while sparring does so
    // from the first.
    if (game.matchMins <= game.optLength && !(spars && game.matchMins >= 1)) return;
    for (int stat = Stat::Strength; stat <= Stat::Attitude; ++stat) {
        int& value = person.charNewStat[stat];
        // In sparring each stat is rolled, in a match about half of them. A roll of 0 changes
        // nothing.
        if (spars || game.random.OneIn(2)) value += Rnd(game, -1, 1);
        // Past his peak the stats up to Toughness may still fall but no longer rise; Attitude is
        // not held back.
        if (person.charPeaked > 0 && stat <= Stat::Toughness) value = std::min(value, person.charOldStat[stat]);
        // Sparring cannot make anybody worse: a roll of -1 is taken back here.
        if (spars) value = std::max(value, person.charOldStat[stat]);
        // The first stat that rose gets the story, since later ones find charEvent taken. The stat
        // is coded as a distance below statRose, and TellRise subtracts again to get it back.
        if (person.charEvent == 0 && person.charOldStat[stat] < 99 && Gained(person, stat) > 0) person.charEvent = Tale::statRose - stat;
    }
}

// ---- Won or lost ----

bool HeldTitle(const Wrestler& who, int stake) {
    const auto& champions = who.game.feds[who.person.House()].fedOldChamp;
    if (stake == Reward::Tags) return champions[Title::TagOne] == who.person.id || champions[Title::TagTwo] == who.person.id;
    // World and Inter serve both as the reward and as the index of the title, so the two
    // enumerations must agree there.
    return (stake == Reward::World || stake == Reward::Inter) && champions[stake] == who.person.id;
}

/// The champion is who holds the belt now, or who no longer does.
void JudgeTitle(const Wrestler& who, int sign) {
    const int stake = who.game.matchReward;
    if (stake < Reward::World || stake > Reward::Tags) return;
    // A winner must hold the belt now; a loser must have held it before. A beaten challenger has
    // lost no title and gets no such tale.
    if (sign > 0 ? !HoldsTitle(who.game, who.person.id, stake) : !HeldTitle(who, stake)) return;
    const int tale = Told(sign, stake == Reward::World ? Tale::WorldTitle : stake == Reward::Inter ? Tale::InterTitle : Tale::TagTitles);
    // The extra effect for tag titles was given in JudgeWinner to the partners who hold them, so
    // only the tale is set here and nobody is paid twice.
    if (sign > 0 && stake == Reward::Tags) who.person.charEvent = tale;
    else who.Credit(sign, tale);
}

/// He is the one who won it, or the one who lost it.
void JudgeDecision(const Wrestler& who, int sign) {
    const GameState& game = who.game;
    // Three people in a team match, one against two, do not count as many; three without teams do.
    const bool amongMany = game.no_wrestlers > 2 && (game.matchTeams <= 0 || game.no_wrestlers > 3);
    if (amongMany) who.Credit(sign, Told(sign, Tale::BeatsMany));
    // Above four the credit comes a second time with the same tale: six wrestlers bring two
    // credits, four without teams bring one.
    if (game.no_wrestlers > 4) who.Credit(sign, Told(sign, Tale::BeatsMany));
    if (who.Tonight() > Show::Taping) who.Credit(sign, Told(sign, Tale::MajorNight));
    // The same test serves both sides: when the underdog has won, he gets the good tale and the
    // loser the bad one. The checks go from the lesser to the greater news, because the last tale
    // stays.
    if (game.matchLoser > 0 && FindUnderdog(game, game.matchWinner, game.matchLoser) == game.matchWinner) who.Credit(sign, Told(sign, Tale::Upset));
    if (FindSquash(game)) who.Credit(sign, Told(sign, Tale::Squash));
    JudgeTitle(who, sign);
}

void JudgeHouses(const Wrestler& who, int sign) {
    const GameState& game = who.game;
    const auto houseOf = [&](int slot) { return slot > 0 ? game.characters[game.players[slot].pChar].charFed : 0; };
    const int winners = houseOf(game.matchWinner), losers = houseOf(game.matchLoser);
    // No house is compared when a side has none or both have the same one, and beating the School
    // brings no honour.
    if (winners == losers || winners <= 0 || losers <= 0 || losers == Fed::School) return;
    who.Credit(sign, Told(sign, Tale::BeatsHouse));
    // Called once for the winner and once for the loser, so one house gains a point and the other
    // loses one.
    who.game.feds[who.person.charFed].fedPop += sign;
}

/// A title won or kept, or another house beaten.
bool IsTriumph(int event) { return event <= Tale::WorldTitle && event >= Tale::BeatsHouse; }

/// Nobody writes about a success that changed nothing, but a new champion is always news.
void ForgetVainWin(const Wrestler& who, int before) {
    int& event = who.person.charEvent;
    // A champion whose popularity did not move and who already held the title loses the tale of
    // his defence. Only the event is put back; the effects stay.
    if (who.Popularity() == 0 && (!IsTriumph(event) || HeldTitle(who, who.game.matchReward))) event = before;
}

/// Behind the scenes nobody learns manners.
void JudgeBrawl(const Wrestler& who, int sign) {
    // The loser's toughness can fall while the winner's can rise, but attitude can only fall for
    // both.
    who.person.charNewStat[Stat::Toughness] += sign * Rnd(who.game, 0, 1);
    who.person.charNewStat[Stat::Attitude] -= Rnd(who.game, 0, 1);
    who.person.charEvent = sign > 0 ? Tale::WonBrawl : Tale::LostBrawl;
}

void JudgeWinner(const Wrestler& who) {
    const GameState& game = who.game;
    CharacterRecord& person = who.person;
    // Kept so that ForgetVainWin can return to it, for instance to the tale of a risen stat from
    // Learn.
    const int before = person.charEvent;
    const bool isTheOne = who.body.id == game.matchWinner, clean = game.matchWinStyle != WinStyle::Disqualification;
    if (IsOnWinningSide(game, who.body) && game.matchType > Aim::Aimless && game.matchWinStyle > WinStyle::None && game.matchLegit != 0) {
        who.Credit(1, Tale::Wins);
        if (game.matchLegit < 0) JudgeBrawl(who, 1);
        // Each partner who holds the belt gets this, not just the one who scored. A win by
        // disqualification brings no such extra.
        if (game.matchReward == Reward::Tags && clean && who.Counts() && HoldsTitle(game, person.id, Belt::Tag)) WinEffects(who.game, person.id, 1);
        if (isTheOne && who.Counts() && clean) JudgeDecision(who, 1);
        // Unlike the decision above, the houses are judged after a disqualification too.
        if (isTheOne && who.Counts()) JudgeHouses(who, 1);
    }
    if (person.charEvent != before) ForgetVainWin(who, before);
}

void JudgeLoser(const Wrestler& who) {
    const GameState& game = who.game;
    CharacterRecord& person = who.person;
    const int before = person.charEvent;
    const bool isTheOne = who.body.id == game.matchLoser, decided = game.matchWinStyle > WinStyle::None && game.matchWinStyle != WinStyle::Disqualification;
    // Without a winner nobody has lost. In a film a defeat costs nothing.
    if (game.matchWinner > 0 && !IsOnWinningSide(game, who.body) && game.matchType > Aim::Aimless && !who.IsFilmed() && game.matchLegit != 0) {
        who.Credit(-1, Told(-1, Tale::Wins));
        if (game.matchLegit < 0) JudgeBrawl(who, -1);
        if (isTheOne && who.Counts() && decided) JudgeDecision(who, -1);
        if (isTheOne && who.Counts()) JudgeHouses(who, -1);
    }
    // Here there is no exception for titles: a loss that left his popularity where it was is not
    // told.
    if (person.charEvent != before && who.Popularity() == 0) person.charEvent = before;
}

// ---- Seen by more people than before, or by nobody who cares ----

void JudgeExposure(const Wrestler& who) {
    constexpr int unknown = 60, jobber = 50;
    CharacterRecord& person = who.person;
    const int fed = who.game.fed, popularity = person.charOldStat[Stat::Popularity];
    // Rests on the order of the houses: those after Legends up to IronWill are major, with the
    // School taken out.
    const bool isMajor = fed > Fed::Legends && fed <= Fed::IronWill && fed != Fed::School;
    // Helps those below 60 who have gained nothing so far. It must come before the jobber's test
    // below: somebody at 45 whom this credit lifts is no longer told that he jobs again.
    if (isMajor && who.Counts() && who.game.matchType > Aim::Aimless && popularity < unknown && who.Popularity() <= 0) who.Credit(1, Tale::GetsExposure);
    if (who.IsFilmed()) {
        person.charNewStat[Stat::Popularity] += 1;
        person.charNewStat[Stat::Happiness] += 1;
        // A film does not push aside a tale that was already found, except that of mere exposure.
        if (person.charEvent == 0 || person.charEvent == Tale::GetsExposure) person.charEvent = Tale::ActsInMovie;
    }
    if (who.Counts() && popularity <= jobber && who.Popularity() <= 0) who.Credit(-1, Tale::JobsAgain);
}

// ---- A good match, a bad match ----

bool IsBigNews(int event) { return IsTriumph(event) || event == Told(-1, Tale::BeatsHouse); }

/// Long, close, and both went to the end of their strength.
bool WasCompelling(const Wrestler& who) {
    const GameState& game = who.game;
    const bool isTeamMatch = game.matchTeams > 0 && game.no_wrestlers == 4;
    // With optLength 10 a duel has to last 15 minutes; for two against two it is 10 whatever the
    // option says.
    const bool isLong = (who.IsDuel() && game.matchMins >= 5 + game.optLength) || (isTeamMatch && game.matchMins >= 10);
    const auto fallsOf = [&](int slot) { return game.teams[game.players[slot].pTeam].teamFalls; };
    // Where falls are counted the loser's team may be one behind: 3 to 2 is close, 3 to 1 is not.
    const bool isClose = game.matchType == Aim::FirstFall || game.matchType == Aim::Elimination || fallsOf(game.matchLoser) >= fallsOf(game.matchWinner) - 1;
    // TakeHealth divides by 50 times optLength, so 500 times optLength is the point where 10 would
    // be left. The legal wrestlers of teams 1 and 2 must both be below it.
    const auto isSpent = [&](int team) { return game.players[game.teams[team].teamLegal].pHealth < 500 * game.optLength; };
    return isLong && isClose && isSpent(1) && isSpent(2) && !who.IsFilmed();
}

void JudgeQuality(const Wrestler& who) {
    constexpr int poor = 25, good = 60;
    const GameState& game = who.game;
    CharacterRecord& person = who.person;
    if (!who.Counts()) return;
    if (game.gamMode == Career::Wrestler) {
        if (WasCompelling(who)) who.Credit(1, Tale::GreatMatch);
        return;
    }
    if (who.Tonight() == Show::InterPromotional || game.no_wrestlers > 4) return;
    const int popularity = person.charOldStat[Stat::Popularity];
    // The bar rises with his fame. At a popularity of 80 a total below 2000 is poor, above 4800
    // good, and in between nothing happens.
    if (game.entTotal < poor * popularity) {
        WinEffects(who.game, person.id, -1);
        // The tale has to agree with the sum of the night: who gained in spite of a poor match is
        // not told of it.
        if (who.Popularity() <= 0 && !IsBigNews(person.charEvent)) person.charEvent = Tale::PoorMatch;
    }
    if (game.entTotal > good * popularity) {
        WinEffects(who.game, person.id, 1);
        if (who.Popularity() >= 0 && !IsBigNews(person.charEvent)) person.charEvent = Tale::GreatMatch;
    }
}

/// Even without winning somebody may leave with credit.
void JudgeEffort(const Wrestler& who) {
    const GameState& game = who.game;
    // With teams it takes at least three a side or the like, without them four people, before an
    // elimination is worth credit.
    const int before = who.person.charEvent, atLeast = game.matchTeams > 0 ? 6 : 4;
    const bool isTheOne = who.body.id == game.matchWinner;
    if (!who.Counts() || game.matchType != Aim::Elimination || game.matchWinner == 0 || isTheOne || game.no_wrestlers < atLeast) return;
    if (who.body.pFalls > 1) who.Credit(1, Tale::Eliminates);
    // On the beaten side one elimination is enough, and two or more are credited here once again.
    // The finalist's tale replaces that of the eliminations.
    if (!IsOnWinningSide(game, who.body)) {
        if (who.body.pFalls > 0) who.Credit(1, Tale::Eliminates);
        if (who.body.id == game.matchFinalist) who.Credit(1, Tale::LastsToEnd);
    }
    if (who.person.charEvent != before && who.Popularity() < 0) who.person.charEvent = before;
}

/// To last against somebody better is a success, and for him it is none.
void JudgeDraw(const Wrestler& who) {
    const GameState& game = who.game;
    const bool isLongDraw = who.IsDuel() && game.matchWinner == 0 && game.matchMins > game.optLength * 2 && game.matchType > Aim::Aimless;
    // FindUnderdog is asked about slots 1 and 2, the whole field of a duel. Its 0 means that
    // neither was the weaker, and the draw is then no news.
    const int underdog = isLongDraw && who.Counts() && !who.IsFilmed() ? FindUnderdog(game, 1, 2) : 0;
    if (underdog == 0) return;
    const int sign = who.body.id == underdog ? 1 : -1;
    WinEffects(who.game, who.person.id, sign);
    // Multiplying by the sign asks whether his popularity moved the way the story says.
    if (sign * who.Popularity() > 0) who.person.charEvent = Told(sign, Tale::LastsLonger);
}

// ---- Nobody outgrows his house by much ----

void LimitFame(const Wrestler& who) {
    constexpr int above = 5;
    CharacterRecord& person = who.person;
    const bool isOrdinary = who.Tonight() <= Show::PayPerView || (who.game.gamMode == Career::Booker && who.Tonight() != Show::InterPromotional);
    if (!who.Counts() || who.Popularity() <= 0 || !isOrdinary) return;
    const int house = who.game.feds[person.House()].fedPop, before = person.charOldStat[Stat::Popularity];
    int &popularity = person.charNewStat[Stat::Popularity], &happiness = person.charNewStat[Stat::Happiness];
    // Below the popularity of his house nothing holds him back.
    if (popularity < house) return;
    if (popularity >= house + above) {
        // With the house at 70 he stops at 75. Somebody who came with 80 stays at 80, because a
        // limit on gains must not take away what he had.
        popularity = std::max(house + above, before);
        happiness -= Rnd(who.game, 0, 1);
        person.charEvent = Tale::GlassCeiling;
        return;
    }
    // Between the house and five above it he creeps. With the house at 70, 68 stops at 70; 72
    // becomes 72 or 73, and only when it stays 72 do the growing pains follow.
    popularity = before < house ? house : before + Rnd(who.game, 0, 1);
    if (popularity > before) return;
    happiness -= Rnd(who.game, 0, 1);
    person.charEvent = Tale::GrowingPains;
}

/// He stood on the apron for most of it.
void JudgeIdleness(const Wrestler& who) {
    const GameState& game = who.game;
    CharacterRecord& person = who.person;
    const bool barelyUsed = who.body.pActive > Active::Waits && who.body.pActive <= 1000;
    if (game.matchTeams != Teams::Tag || !barelyUsed || game.matchMins < game.optLength) return;
    person.charNewStat[Stat::Attitude] -= Rnd(who.game, 0, 1);
    // Whoever was not used beyond TakesPart surely loses a point of happiness; the barely used one
    // may be spared.
    person.charNewStat[Stat::Happiness] -= who.body.pActive <= Active::TakesPart ? 1 : Rnd(who.game, 0, 1);
    if (Gained(person, Stat::Happiness) <= 0) person.charEvent = Tale::Sidelined;
}

}  // namespace

int Gained(const CharacterRecord& person, int stat) { return person.charNewStat[stat] - person.charOldStat[stat]; }
// Goes by team, so partners of the winner count, even eliminated ones. Without a winner it is
// false for everybody, which is why JudgeLoser tests for a winner as well.
bool IsOnWinningSide(const GameState& game, const PlayerRecord& body) { return game.matchWinner > 0 && body.pTeam == game.players[game.matchWinner].pTeam; }

void JudgeWrestler(GameState& game, const PlayerRecord& body) {
    const Wrestler who{game, body, game.characters[body.pChar]};
    // First, because it fills charEvent only while that is empty; after the other judges it would
    // seldom find room.
    Learn(who);
    JudgeWinner(who);
    JudgeLoser(who);
    JudgeExposure(who);
    JudgeQuality(who);
    JudgeEffort(who);
    JudgeDraw(who);
    JudgeIdleness(who);
    LimitFame(who);
}
