/*
 * Checks how DeclareFall settles a ruling against one man. It reads the aim of the match, the way
 * it was won and the number of people, and then changes falls, elimination and the leader. Each
 * row of the table is played in a scene of its own.
 */
#include <gtest/gtest.h>

#include "match/officials/declarations.h"
#include "scene.h"

namespace {

struct Case {
    const char* what;
    int people, aim, winStyle, scorer, fallsBefore;  ///< of the man in slot 2, who suffers it
    int eliminated, ownFalls, othersFalls, leader;
};

}  // namespace

/// Who pays for a ruling, and who gains by it.
TEST(Declarations, CostWhatTheMatchIsAbout) {
    // Scorer 0 means that nobody gets the credit. The two knock-outs between two men differ only
    // in fallsBefore: a man with 1 fall drops to 0 and his opponent gains nothing, while a man
    // with 0 has none to lose, so the opponent gets 1 and leads.
    const Case cases[] = {
        {"a pin is a fall", 2, Aim::FirstFall, WinStyle::Pinfall, 1, 0, 0, 0, 1, 0},
        {"a disqualified man is out", 2, Aim::FirstFall, WinStyle::Disqualification, 0, 0, 1, 0, 0, 0},
        {"a knock-out takes a fall away", 2, Aim::BestOfThree, WinStyle::KnockOut, 0, 1, 0, 0, 0, 0},
        {"or gives the other one", 2, Aim::BestOfThree, WinStyle::KnockOut, 0, 0, 0, 0, 1, 1},
        {"but with a third man left it eliminates", 3, Aim::BestOfThree, WinStyle::KnockOut, 0, 0, 1, 0, 0, 0},
        {"a pin eliminates and credits nobody", 3, Aim::Elimination, WinStyle::Pinfall, 1, 0, 1, 0, 0, 0},
        {"who throws him out is credited", 3, Aim::Elimination, WinStyle::Escape, 1, 0, 1, 0, 1, 0},
    };
    for (const Case& row : cases) {
        SCOPED_TRACE(row.what);
        Scene game(row.people);
        game.Embody();
        game.matchType = row.aim;
        game.matchWinStyle = row.winStyle;
        PlayerRecord& victim = game.players[2];
        victim.pFalls = row.fallsBefore;
        // Starts above 0, so that clearing it can be seen.
        victim.pPinCount = 3;
        DeclareFall(game, row.scorer, victim);
        EXPECT_EQ(victim.pEliminated, row.eliminated);
        EXPECT_EQ(victim.pFalls, row.ownFalls);
        EXPECT_EQ(game.players[1].pFalls, row.othersFalls);
        EXPECT_EQ(game.matchLeader, row.leader);
        EXPECT_EQ(victim.pPinCount, 0) << "the next pin starts from nothing";
    }
}

TEST(Declarations, APinnerWhoIsOutHimselfScoresNothing) {
    Scene game(3);
    game.Embody();
    game.matchWinStyle = WinStyle::Pinfall;
    // The pin still eliminates the victim, but a pinner who is out himself gets no fall for it.
    game.players[1].pEliminated = 1;
    DeclareFall(game, 1, game.players[2]);
    EXPECT_EQ(game.players[1].pFalls, 0);
    EXPECT_EQ(game.players[2].pEliminated, 1);
}
