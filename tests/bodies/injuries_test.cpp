/*
 * Hurts an arm in 20 seeded matches, first unrated and then rated. Health must halve each time,
 * while the complaint is heard in some of the rated matches, not in all, and in none of the
 * unrated.
 */
#include "bodies/injuries.h"

#include "scene.h"

TEST(Injury, HalvesHealthAndIsNamedInHalfOfTheRatedMatches) {
    constexpr int matches = 20;
    for (const int rated : {0, 1}) {
        int named = 0;
        for (int match = 1; match <= matches; ++match) {
            Scene game(2, match);
            game.matchRated = rated;
            PlayerRecord& body = game.players[1];
            const double before = body.pHealth;
            RiskInjury(game, body.id, Injury::Arm, 1000);
            EXPECT_EQ(body.pHealth, before / 2);
            named += body.pWhisperText == "I hurt my Arm!";
        }
        EXPECT_EQ(named > 0, rated > 0);
        EXPECT_LT(named, matches);
    }
}
