/*
 * Sets a few fields of a Scene, makes one sound function run and checks what reached the sound
 * player, by name or by volume. Last reads the newest sound and takes the whole list with it, so a
 * check that follows an earlier sound sees nothing old. The crowd loop differs: there the crowd's
 * volume itself is read back from the game.
 */
#include "core/sound.h"

#include <gtest/gtest.h>

#include <limits>

#include "scene.h"

namespace {

// When nothing was played this gives an empty name and volume 0, so silence can be expected like a
// sound.
PlayedSound Last(GameState& game) {
    const auto played = game.soundPlayer.TakePlayed();
    return played.empty() ? PlayedSound{"", 0} : played.back();
}

}  // namespace

TEST(PlacedSounds, FadeWithTheirWayFromTheMiddleOfThePicture) {
    Scene scene;
    scene.screenWidth = 800, scene.screenHeight = 480;
    // Half the picture less the camera puts the middle at 400 + 200 = 600 and 240 + 60 = 300. So
    // 1000, 300 lies on the right edge, where half the volume is left.
    scene.camX = -200, scene.camY = -60;
    struct Row { double x, y, volume; };
    const double endless = std::numeric_limits<double>::infinity();
    // A sound at 0, 0 is expected at full volume although it is far from the middle. The endless
    // row must give a plain 0, not a value that is no number.
    for (const Row& row : {Row{700, 350, 1}, {1000, 300, 0.5}, {1000, 650, 0}, {0, 0, 1}, {endless, 300, 0}}) {
        ProduceSound(scene, sThud, row.x, row.y, 1);
        EXPECT_NEAR(Last(scene).volume, row.volume, 1e-9) << row.x << ", " << row.y;
    }
    scene.screenWidth = 1200;
    ProduceSound(scene, sThud, 1100, 300, 1);
    EXPECT_EQ(Last(scene).volume, 1) << "the whole world is in the picture";
}

TEST(CrowdReactions, TakeSides) {
    Scene scene;
    scene.crowdVol = 1;
    // Scene gives a body the character of its own number, so this makes a heel of player 2 and
    // leaves player 1 as he was. For the heel cheers and boos change places; cyc 0 is nobody, and
    // his boo stays a boo.
    scene.characters[2].charHeel = Alignment::Heel;
    struct Row { int cyc, reaction; Sound sound; };
    for (const Row& row : {Row{1, Crowd::Boo, sCrowd[Crowd::Cheer]}, {2, Crowd::Cheer, sCrowd[Crowd::Boo]}, {2, Crowd::Excite, sCrowd[Crowd::Murmur]},
                           {2, Crowd::Laugh, sCrowd[Crowd::Laugh]}, {0, Crowd::Boo, sCrowd[Crowd::Boo]}, {2, Crowd::What, sCrowd[Crowd::What]}}) {
        Pop(scene, row.cyc, row.reaction, 1);
        EXPECT_EQ(Last(scene).name, row.sound) << row.cyc << ' ' << row.reaction;
    }
    // While a mood lasts, applause comes out as that mood, but a chant asked for by name is still
    // heard as itself.
    scene.crowdMoodTim = 10;
    scene.crowdMood = Crowd::Yes;
    Pop(scene, 1, Crowd::Applaud, 1);
    EXPECT_EQ(Last(scene).name, sCrowd[Crowd::Yes]);
    Pop(scene, 1, Crowd::YesChant, 1);
    EXPECT_EQ(Last(scene).name, sCrowd[Crowd::YesChant]);
}

TEST(CrowdReactions, AreNeverMuchLouderThanTheCrowd) {
    Scene scene;
    scene.optCamera = 2;  // nothing fades
    scene.crowdVol = 1;
    Pop(scene, 1, Crowd::Yay, 1);
    EXPECT_NEAR(Last(scene).volume, 0.4, 1e-9);
    scene.crowdVol = 0.3;
    // The limit does not shrink in step with the crowd: 0.3 of the volume would leave 0.12 of the
    // 0.4, yet 0.2 is expected.
    Pop(scene, 1, Crowd::Yay, 1);
    EXPECT_NEAR(Last(scene).volume, 0.2, 1e-9);
    scene.arenaCrowd = 0;
    Pop(scene, 1, Crowd::Yay, 1);
    EXPECT_EQ(Last(scene).name, "");
}

TEST(CrowdLoop, RestsJustBelowItsTarget) {
    Scene scene;
    scene.crowdVol = 0.5;
    // A gap of 0.001 must be left alone. The volume is compared as exactly as doubles allow, so
    // even a tiny step towards the target fails.
    scene.crowdTarget = 0.501;
    ManageCrowd(scene);
    EXPECT_DOUBLE_EQ(scene.crowdVol, 0.5);
}

TEST(Steps, SoundOfWhatIsUnderTheFeet) {
    Scene scene;
    scene.optCamera = 2;  // nothing fades
    PlayerRecord& body = scene.players[1];
    const auto step = [&] {
        StepSound(scene, body, 0.05);
        return Last(scene);
    };
    EXPECT_TRUE(step().name == sStep[1] || step().name == sStep[2]) << "in the ring";
    scene.Place(1, 200, 300);
    const PlayedSound floor = step();
    EXPECT_TRUE(floor.name == sStep[3] || floor.name == sStep[4]) << floor.name;
    EXPECT_DOUBLE_EQ(floor.volume, 0.1) << "never quieter";
    // He still stands at the same place outside the ring, so the platform has to count before the
    // floor.
    body.pPlatform = 101;
    EXPECT_EQ(step().name, sItem);
}

TEST(Ropes, MakeTheirOwnNoise) {
    Scene scene;
    scene.arenaRopes = Ropes::None;
    RopeSound(scene, scene.players[1], 1);
    EXPECT_EQ(Last(scene).name, "");
    scene.arenaRopes = Ropes::BarbedWire;
    RopeSound(scene, scene.players[1], 1);
    EXPECT_EQ(Last(scene).name, sCageSmash);
}
