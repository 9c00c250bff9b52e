/*
 * Checks whom a script's words mean once a scene is cast: the person behind Other, and the house a
 * speaker names. Talkers sets up four people, two of them speaking; a test adds ties or bookings
 * and then asks talk.
 */
#include "promos/script.h"

#include "scene.h"

namespace {

/// Two people face each other; a third and a fourth may be known to them.
struct Talkers : ::Scene {
    // Must stay declared before talk, which is initialised from it.
    const Script::Scene scene;
    const Talk talk{*this, scene};
    explicit Talkers(int (*other)(const Talk&)) : ::Scene(4), scene{237, {{A1, "{other}"}}, {.other = other}} {
        for (int slot : {1, 2}) promoActor[slot] = promoChar[slot] = slot;
        gamDate = 5;
        no_chars = 4;
    }
    void Know(int person, int relation, int whom) { characters[person].charRelationship[relation] = whom; }
};

}  // namespace

TEST(ScriptWords, WhoIsSpokenOfNeverSpeaksHimself) {
    const struct { const char* who; int enemyOfFirst, friendOfSecond, bookedAbout, career, other; } rows[] = {
        {"the enemy", 3, 4, 0, Career::Booker, 3}, {"the enemy stands before him", 2, 4, 0, Career::Booker, 4}, {"both speak", 2, 1, 0, Career::Booker, 0},
        {"as it was booked", 3, 0, 4, Career::Wrestler, 4}, {"booked about a speaker", 3, 0, 2, Career::Wrestler, 3}, {"an old entry of another career", 3, 0, 4, Career::Booker, 3}};
    for (const auto& row : rows) {
        // Tries the booking, then the first speaker's enemy, then the second's friend, passing
        // over whoever speaks: enemy 2 and friend 4 give 4, enemy 2 and friend 1 give 0.
        Talkers game(BookedOr<EnemyOf(A1), FriendOf(A2)>);
        game.Know(1, Relation::Enemy, row.enemyOfFirst);
        game.Know(2, Relation::Friend, row.friendOfSecond);
        // Entry 5 matches the date set in Talkers.
        game.gamPromoVariable[5] = row.bookedAbout;
        game.gamMode = row.career;
        EXPECT_EQ(game.talk.Char(Other), row.other) << row.who;
        EXPECT_EQ(HasOther(game.talk), row.other > 0) << row.who;
    }
}

TEST(ScriptWords, BetweenHousesASpeakerNamesHisOwn) {
    Talkers game(nullptr);
    game.promoFoc = 2;
    game.characters[2].charFed = 4;
    for (const int show : {0, 3}) {
        game.fed = show;
        EXPECT_EQ(game.talk.House(), show > 0 ? show : 4);
    }
}
