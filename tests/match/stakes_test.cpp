/*
 * Ends matches in which titles or hair are at stake and checks who holds what afterwards. The
 * Stakes fixture is a complete scene in which person 3 is champion, so a win by 1 or 2 moves a
 * title and a win by 3 defends it. EndMatch hands the stake over, and RestartMatch has to take
 * that back before the next end is decided. Nearly every case builds its own fixture, because an
 * ended match has already changed its champions.
 */
#include <gtest/gtest.h>

#include "match/match_end.h"
#include "match/stakes.h"
#include "scene.h"

namespace {

/// People of the first house fight at a show of a career; the third man and his partner hold its titles.
struct Stakes : Scene {
    explicit Stakes(int reward, int people = 4) : Scene(people) {
        gFist = Clip(*this, "Fist");
        gamMode = Career::Wrestler;
        fed = 1;
        matchReward = reward;
        // A clean win by default; tests about other endings overwrite it before they call
        // EndMatch.
        matchWinStyle = WinStyle::Pinfall;
        for (PlayerRecord& body : players) {
            characters[body.pChar].charFed = fed;
            // Everybody has hair in all three costumes, so a stake of hair is valid from the start
            // and a loss shows in each of them.
            for (int costume = 1; costume <= 3; ++costume) characters[body.pChar].charLimb[costume][Slot::Hair] = 5;
        }
        feds[fed].fedBeltName[Title::World] = "World";
        feds[fed].fedBeltName[Title::Inter] = "Harbour";
        // Current and former holder start out equal, so 3 is the answer whenever a title stays or
        // is given back. The line after the loop gives the second tag belt to the partner, 4.
        for (int title = Title::World; title <= Title::Cup; ++title) feds[fed].fedChamp[title] = feds[fed].fedOldChamp[title] = 3;
        feds[fed].fedChamp[Title::TagTwo] = feds[fed].fedOldChamp[Title::TagTwo] = 4;
    }
    int Holder(int title) const { return feds[fed].fedChamp[title]; }
    // All three costumes have to be hairy. One that was forgotten when the hair was given back
    // would make this false.
    bool HasHair(int cyc) const {
        const auto& limbs = characters[players[cyc].pChar].charLimb;
        return limbs[1][Slot::Hair] > 0 && limbs[2][Slot::Hair] > 0 && limbs[3][Slot::Hair] > 0;
    }
    // Persons 1 and 2 against 3 and 4, which sets the challengers against the two champions.
    void MakeTeams() {
        matchTeams = Teams::Tag;
        for (PlayerRecord& body : players) body.pTeam = body.id <= 2 ? 1 : 2;
    }
};

// A belt is announced differently when it is defended, but the cup reads the same either way
// because it is won anew each time.
constexpr struct { int reward, title; const char *taken, *kept; } prizes[] = {
    {Reward::World, Title::World, "New World Champion!", "World Champion"},
    {Reward::Inter, Title::Inter, "New Harbour Champion!", "Harbour Champion"},
    {Reward::Trophy, Title::Cup, "Cup Winner!", "Cup Winner!"},
};

}  // namespace

TEST(Stakes, GoToTheWinnerAndStayWithAChampionWhoWins) {
    for (const auto& prize : prizes) {
        for (const int winner : {1, 3}) {
            SCOPED_TRACE(testing::Message() << prize.taken << " " << winner);
            Stakes match(prize.reward);
            EndMatch(match, winner);
            EXPECT_EQ(match.Holder(prize.title), winner);
            EXPECT_EQ(match.comSubText, winner == 3 ? prize.kept : prize.taken);
            // Looks at one title that was not at stake: Inter after a match for World, and World
            // after the others.
            EXPECT_EQ(match.Holder(prize.title == Title::World ? Title::Inter : Title::World), 3) << "nothing else changes hands";
        }
    }
}

TEST(Stakes, AreNotWonByAFoulNorOnPaperNorByStrangers) {
    // The winner is person 1 throughout. A disqualification leaves the title with 3 unless the
    // preset allows everything, an undecided style does too, and so does a winner from house 2,
    // since the show belongs to house 1. The last row differs from the one before only in the
    // house, and there the title moves.
    constexpr struct { int style, preset, house, holder; } cases[] = {
        {WinStyle::Disqualification, Preset::OneOnOne, 1, 3}, {WinStyle::Disqualification, Preset::NoDisqualification, 1, 1},
        {WinStyle::None, Preset::OneOnOne, 1, 3}, {WinStyle::KnockOut, Preset::OneOnOne, 2, 3}, {WinStyle::KnockOut, Preset::OneOnOne, 1, 1}};
    for (const auto& prize : prizes) {
        for (const auto& [style, preset, house, holder] : cases) {
            SCOPED_TRACE(testing::Message() << prize.taken << " style " << style << " house " << house);
            Stakes match(prize.reward);
            match.matchWinStyle = style;
            match.matchPreset = preset;
            match.characters[1].charFed = house;
            EndMatch(match, 1);
            EXPECT_EQ(match.Holder(prize.title), holder);
        }
    }
}

TEST(Stakes, OfPairsGoToBothAndMakeThemPartners) {
    Stakes match(Reward::Tags);
    match.MakeTeams();
    EndMatch(match, 2);
    // The man who won the fall takes the first belt and his partner the second, whatever their
    // order in the team.
    EXPECT_EQ(match.Holder(Title::TagOne), 2);
    EXPECT_EQ(match.Holder(Title::TagTwo), 1);
    EXPECT_EQ(match.comSubText, "New Tag Champions!");
    EXPECT_EQ(match.characters[1].charRelationship[Relation::Partner], 2);
    EXPECT_EQ(match.characters[2].charRelationship[Relation::Partner], 1);
}

/// A disqualified champion has lost the match and not the belt; when it is restarted, the next result counts.
TEST(Stakes, AreOpenAgainAfterARestart) {
    for (const auto& prize : prizes) {
        SCOPED_TRACE(prize.taken);
        // Three people, so that two different challengers can win one after the other.
        Stakes match(prize.reward, 3);
        EndMatch(match, 1);
        ASSERT_EQ(match.Holder(prize.title), 1);
        RestartMatch(match);
        // The restart undoes the change of hands. Without it, 1 would enter the second half as
        // champion.
        EXPECT_EQ(match.Holder(prize.title), 3);
        match.matchWinStyle = WinStyle::Disqualification;
        EndMatch(match, 2);
        EXPECT_EQ(match.Holder(prize.title), 3);
        // Clears the disqualification as the result, so that the submission below is judged as a
        // new end.
        RestartMatch(match);
        match.matchWinStyle = WinStyle::Submission;
        EndMatch(match, 2);
        EXPECT_EQ(match.Holder(prize.title), 2);
        // Number 2 beat the champion 3, so he is announced as new although the match had ended
        // twice before.
        EXPECT_EQ(match.comSubText, prize.taken);
    }
}

TEST(Stakes, OfHairAreTakenFromEveryLoserWhateverDecidedIt) {
    // Unlike a belt, hair is also lost when the match ends by disqualification.
    for (const int style : {WinStyle::Pinfall, WinStyle::Disqualification}) {
        Stakes match(Reward::Hair);
        match.MakeTeams();
        match.matchWinStyle = style;
        EndMatch(match, 1);
        for (const int cyc : {1, 2, 3, 4}) {
            EXPECT_EQ(match.HasHair(cyc), cyc <= 2) << cyc;
            // The losers' costumes are locked as well, and winners stay free to edit.
            EXPECT_EQ(match.characters[cyc].charEditBlock, cyc <= 2 ? EditLock::None : EditLock::Costumes) << cyc;
        }
        RestartMatch(match);
        for (const int cyc : {1, 2, 3, 4}) EXPECT_TRUE(match.HasHair(cyc)) << "nothing is lost before the new end";
        EXPECT_EQ(match.characters[3].charEditBlock, EditLock::None);
        // The other side wins this time. Number 3 was shaved a moment ago and must now keep his
        // hair, while 1 loses it.
        EndMatch(match, 3);
        EXPECT_TRUE(match.HasHair(3) && !match.HasHair(1));
    }
}

TEST(Stakes, OfHairNeedSomebodyWhoHasSome) {
    constexpr int referee = 3;
    const struct { int hairy, reward; } casts[] = {{1, Reward::Hair}, {2, Reward::Hair}, {referee, Reward::NonTitle}};
    for (const auto& cast : casts) {
        Stakes match(Reward::Hair, referee);
        match.no_wrestlers = 2;
        // Gives hair to one body only, and only in the wrestling costume. The other costumes keep
        // theirs from the constructor, so the last row also shows that these do not count.
        for (PlayerRecord& body : match.players) match.characters[body.pChar].charLimb[CostumeKind::Wrestling][Slot::Hair] = body.id == cast.hairy;
        // A referee's hair is nobody's stake: with two bald wrestlers the match falls back to
        // NonTitle.
        DropEmptyStake(match);
        EXPECT_EQ(match.matchReward, cast.reward) << cast.hairy;
    }
}

/// The news and the winner speak of what there was to shave.
TEST(Stakes, OfHairAreRememberedAsTheyWere) {
    Stakes match(Reward::Hair, 3);
    // Number 2 is bald before the match begins, so nothing can be taken from him.
    for (int costume = 1; costume <= 3; ++costume) match.characters[2].charLimb[costume][Slot::Hair] = 0;
    EndMatch(match, 1);
    EXPECT_FALSE(HadHair(match, match.players[2]));
    // Asked after the end, when his costumes no longer tell; the answer has to come from what was
    // remembered.
    EXPECT_TRUE(HadHair(match, match.players[3]));
}
