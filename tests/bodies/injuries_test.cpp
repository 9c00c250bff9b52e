#include "bodies/injuries.h"

#include "scene.h"

TEST(Injury, IsNamedWhereverItHalvesSomebodysHealth) {
    Scene game;
    PlayerRecord& body = game.players[1];
    const double before = body.pHealth;
    RiskInjury(game, body.id, Injury::Arm, 1000);
    EXPECT_EQ(body.pHealth, before / 2);
    EXPECT_EQ(body.pWhisperText, "I hurt my Arm!");
    EXPECT_GT(body.pWhisperTim, 0);
}
