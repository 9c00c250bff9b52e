/*
 * Books a few wrestlers and checks whom AddExtras puts behind them: managers or partners first,
 * then intruders. A test sets relationships or options, calls Book and reads the player slots. The
 * fixture keeps intruders off and managers on, so that a test sees just the kind of extra it asks
 * for.
 */
#include "match/scene_cast.h"

#include <gtest/gtest.h>

#include "scene.h"

namespace {

/// Two wrestlers, 1 and 2; everybody belongs to the same federation.
struct Booking : testing::Test {
    Scene game;
    Booking() {
        game.no_chars = 40;
        game.fed = 1;
        game.feds[1].fedSize = 20;
        // Rosters count from 1, so twenty members need twenty-one entries.
        game.feds[1].fedRoster.assign(21, 0);
        for (int member = 1; member <= 20; ++member) game.feds[1].fedRoster[member] = member;
        for (int person = 1; person <= 40; ++person) game.characters[person].charFed = 1;
        game.optManagers = 1;
        game.optIntruders = 0;
        game.optCastLimit = 20;
    }
    int& Tie(int person, int relation) { return game.characters[person].charRelationship[relation]; }
    /// Whom a wrestler brings along, 0 nobody.
    int CompanionOf(int slot) const {
        const PlayerRecord& wrestler = game.players[slot];
        return wrestler.pManager > 0 ? game.players[wrestler.pManager].pChar : 0;
    }
    // Cuts the cast back to the wrestlers before adding extras, so a test can book several times
    // without people left over from the last call. Person and slot have the same number here.
    void Book(int wrestlers) {
        game.no_plays = game.no_wrestlers = wrestlers;
        game.players.SetCount(wrestlers);
        for (PlayerRecord& body : game.players) body.pChar = body.id;
        AddExtras(game);
    }
};

}  // namespace

TEST_F(Booking, AManagerComesBeforeAPartnerAndOnlyOnce) {
    Tie(1, Relation::Partner) = 11;
    // Both name the same manager. Wrestler 1 is served first and gets 12, so wrestler 2 has to
    // fall back on his partner 13.
    Tie(1, Relation::Manager) = Tie(2, Relation::Manager) = 12;
    Tie(2, Relation::Partner) = 13;
    Book(2);
    EXPECT_EQ(CompanionOf(1), 12);
    EXPECT_EQ(CompanionOf(2), 13) << "his manager has come with the other";
    EXPECT_EQ(game.no_plays, 4);
    // Slot 3 went to the first companion and slot 4 to the second, who points back at the wrestler
    // he came with.
    EXPECT_EQ(game.players[4].pClient, 2);

    Tie(1, Relation::Manager) = 2;
    Book(2);
    EXPECT_EQ(CompanionOf(1), 11) << "his manager wrestles himself";
}

TEST_F(Booking, CrowdsComeWithoutCompanionsUnlessTheyAreThePoint) {
    Tie(1, Relation::Manager) = 12;
    // Five wrestlers are too many for companions, until the gimmick below lifts that rule for the
    // same five.
    Book(5);
    EXPECT_EQ(CompanionOf(1), 0);
    game.matchGimmick = 24;
    Book(5);
    EXPECT_EQ(CompanionOf(1), 12);
}

TEST_F(Booking, IntrudersAreStrangersToTheMatchAndNeverTooMany) {
    game.optIntruders = 1;
    // The limit is 20 people. Two wrestlers draw two intruders and five draw one; 19 leave a
    // single place, and 20 leave none.
    for (const auto& [wrestlers, intruders] : {std::pair{2, 2}, {5, 1}, {19, 1}, {20, 0}}) {
        Book(wrestlers);
        EXPECT_EQ(game.no_plays, wrestlers + intruders);
        // The search must lead back to the same slot, which fails for one of the two if an
        // intruder is already in the match.
        for (const PlayerRecord& body : game.players) EXPECT_EQ(FindCharacter(game, body.pChar), body.id);
    }
    for (int person = 1; person <= 40; ++person) game.characters[person].charFed = 0;
    Book(2);
    EXPECT_EQ(game.no_plays, 2) << "there is nobody left in the business";
}
