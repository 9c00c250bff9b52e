/*
 * Checks what preset, gimmick and options together make of a match: its time, cast, way of winning
 * and stakes. The constructor of Match lets a callback set options, then applies the preset and
 * adds the gimmick. Settled runs ConsistentRules as a separate last step, so a test can still
 * change the arena or the opening speech in between.
 */
#include "match/match_rules.h"

#include <gtest/gtest.h>

#include <functional>

#include "core/game_state.h"

namespace {

/// A match built in the order in which the game builds it.
struct Match {
    GameState game;
    explicit Match(int preset, int gimmick = 0, const std::function<void(GameState&)>& before = {}) {
        // Comes first so that a limit or a mode is already in place when the preset counts its
        // people.
        if (before) before(game);
        GetMatchRules(game, preset);
        AddGimmick(game, gimmick);
    }
    // The reference points into this Match, so a temporary one serves within a single expression
    // but must not be kept beyond it.
    GameState& Settled() {
        ConsistentRules(game);
        return game;
    }
};

}  // namespace

TEST(MatchRules, LongMatchesGetMoreTimeButNotLongerIntervals) {
    // A one-on-one grows from 10 to 15 minutes between length 2 and 3. In the countdowns the same
    // field is the gap between two entrances, so it stays at 1 and 2 even at length 3. War has no
    // limit, hence 0.
    const struct { int preset, length, minutes; } rows[] = {{Preset::TagTeam, 3, 20}, {Preset::OneOnOne, 3, 15}, {Preset::OneOnOne, 2, 10},
                                                            {Preset::CountdownBattleRoyal, 3, 1}, {Preset::CountdownElimination, 3, 2}, {Preset::War, 3, 0}};
    for (const auto& row : rows)
        EXPECT_EQ(Match(row.preset, 0, [&](GameState& game) { game.optLength = row.length; }).game.matchTimeLim, row.minutes) << row.preset;
}

TEST(MatchRules, RefereesGiveWayFirst) {
    // Switching referees off empties an ordinary match of them, but gimmicks 9 and 10 bring theirs
    // all the same.
    const auto noReferees = [](GameState& game) { game.optReferees = 0; };
    EXPECT_EQ(Match(Preset::OneOnOne, 0, noReferees).game.no_refs, 0);
    EXPECT_EQ(Match(Preset::OneOnOne, 9, noReferees).game.no_plays, 4) << "several referees are the point of it";
    EXPECT_EQ(Match(Preset::OneOnOne, 10, noReferees).game.no_refs, 1);

    // Ten men are cut to the limit of four, and no place is left over for a referee.
    const Match few(Preset::BattleRoyal, 0, [](GameState& game) { game.optCastLimit = 4; });
    EXPECT_EQ(few.game.no_wrestlers, 4);
    EXPECT_EQ(few.game.no_refs, 0);
    // The limit gives way at two wrestlers: 0 and 1 have the same outcome as 2.
    for (int limit : {0, 1, 2}) {
        const Match tiny(Preset::OneOnOne, 9, [&](GameState& game) { game.optCastLimit = limit; });
        EXPECT_EQ(tiny.game.no_wrestlers, 2) << "a match of one is none";
        EXPECT_EQ(tiny.game.no_plays, 2);
    }
}

TEST(MatchRules, GimmicksSuitThePresetThatTheyMeet) {
    // Gimmick 12 adds a third man and splits the match into sides, provided that the cast limit
    // allows him.
    const Match handicap(Preset::OneOnOne, 12);
    EXPECT_EQ(handicap.game.no_wrestlers, 3);
    EXPECT_EQ(handicap.game.matchTeams, Teams::Sides);
    EXPECT_EQ(Match(Preset::OneOnOne, 12, [](GameState& game) { game.optCastLimit = 3; }).game.no_wrestlers, 2) << "there is no place for a third";

    // Gimmick 18 takes pins and submissions from a one-on-one, which then needs another way to
    // end: no health. Last man standing has its ten count and keeps it.
    const Match lastMan(Preset::LastManStanding, 18), fists(Preset::OneOnOne, 18);
    EXPECT_EQ(lastMan.game.matchKOs, KnockOuts::TenCount);
    EXPECT_EQ(fists.game.matchKOs, KnockOuts::NoHealth);
    EXPECT_EQ(fists.game.matchPins + fists.game.matchSubs, 0);
    EXPECT_TRUE(lastMan.game.matchFists && fists.game.matchFists);

    EXPECT_EQ(Match(Preset::ShootFight, 3).game.matchRules, Rules::Strict);
    EXPECT_EQ(Match(Preset::OneOnOne, 3).game.matchRules, Rules::InsideRing);
}

TEST(MatchRules, AgreeWithTheArena) {
    Match field(Preset::BattleRoyal, 14);
    // Settles the game in place, so the next check reads the settled rules too.
    EXPECT_EQ(field.Settled().matchKOs, KnockOuts::NoHealth) << "nobody can be thrown out of a ring that is not there";
    EXPECT_EQ(field.game.matchCountOuts, CountOuts::Ignored);

    EXPECT_EQ(Match(Preset::EscapeToVictory).Settled().matchCountOuts, CountOuts::Elimination) << "without a cage there is nothing to escape from";
    // Gimmick 3 puts a cage around the battle royal, and leaving the ring turns from a defeat into
    // the way to win.
    EXPECT_EQ(Match(Preset::BattleRoyal, 3).Settled().matchCountOuts, CountOuts::Victory);

    Match promised(Preset::BattleRoyal);
    // Set between building and settling: the cage is not there yet, but the rules must already fit
    // it.
    promised.game.matchStartPromo = 263;
    EXPECT_EQ(promised.Settled().matchCountOuts, CountOuts::Victory) << "nobody is thrown out of a cage that a speech puts there";

    // A closed entrance, 0, is raised to 1, while 1 and 4 stay as they are.
    for (int entrance : {0, 1, 4}) {
        Match countdown(Preset::CountdownElimination);
        countdown.game.arenaEntrance = entrance;
        EXPECT_EQ(countdown.Settled().arenaEntrance, std::max(entrance, 1)) << "people must come from somewhere, through the door they have";
    }
}

TEST(MatchRules, StakesAreWhatTheMatchCanDecide) {
    // Both the career mode and matchLegit are set before the preset. With them gimmick 6 puts hair
    // at stake, and without them the same gimmick ends as a non-title match.
    const auto wrestler = [](GameState& game) { game.gamMode = Career::Wrestler, game.matchLegit = 1; };
    EXPECT_EQ(Match(Preset::OneOnOne, 6).Settled().matchReward, Reward::NonTitle) << "an exhibition decides nothing";
    EXPECT_EQ(Match(Preset::OneOnOne, 6, wrestler).Settled().matchReward, Reward::Hair);
    EXPECT_EQ(Match(Preset::OneOnOne, 0, wrestler).Settled().matchReward, Reward::AcknowledgeTitles);
    EXPECT_EQ(Match(Preset::BattleRoyal, 0, wrestler).Settled().matchReward, Reward::Trophy);
}
