/*
 * Asks the game for sounds and checks the name and volume that reach the sound player, then sends
 * raw samples through Loudspeaker. In the first part each request is followed by Last, which takes
 * what was played out of the player, so one check does not see the sounds of another. In the
 * second part the samples are changed in place, and peaks and jumps are measured in them.
 */
#include "core/sound.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <limits>
#include <vector>

#include "scene.h"
#include "stage/loudspeaker.h"

namespace {

// An empty name with volume 0 stands for silence, so a test can also expect that nothing was
// played.
PlayedSound Last(GameState& game) {
    const auto played = game.soundPlayer.TakePlayed();
    return played.empty() ? PlayedSound{"", 0} : played.back();
}

}  // namespace

TEST(PlacedSounds, FadeWithTheirWayFromTheMiddleOfThePicture) {
    Scene scene;
    scene.screenWidth = 800, scene.screenHeight = 480;
    scene.camX = -200, scene.camY = -60;
    struct Row { double x, y, volume; };
    const double endless = std::numeric_limits<double>::infinity();
    // With this camera the middle of the picture is at (600, 300). A sound 400 to the side has
    // half its volume, one near the middle has all of it, and (0, 0) is heard in full as a sound
    // without a place. Infinity must come out as 0.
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
    scene.characters[2].charHeel = Alignment::Heel;
    struct Row { int cyc, reaction; Sound sound; };
    // Character 2 is made a heel, so a cheer for him becomes a boo, while a boo for 1 becomes a
    // cheer. Laugh and What take no side, and with cyc 0 the boo stays.
    for (const Row& row : {Row{1, Crowd::Boo, sCrowd[Crowd::Cheer]}, {2, Crowd::Cheer, sCrowd[Crowd::Boo]}, {2, Crowd::Excite, sCrowd[Crowd::Murmur]},
                           {2, Crowd::Laugh, sCrowd[Crowd::Laugh]}, {0, Crowd::Boo, sCrowd[Crowd::Boo]}, {2, Crowd::What, sCrowd[Crowd::What]}}) {
        Pop(scene, row.cyc, row.reaction, 1);
        EXPECT_EQ(Last(scene).name, row.sound) << row.cyc << ' ' << row.reaction;
    }
    // While the mood lasts it replaces ordinary applause, but a chant asked for by name still
    // comes through.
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
    // A volume of 1 is asked for each time; the crowd's own loudness brings it down to 0.4, and to
    // 0.2 when crowdVol is 0.3.
    EXPECT_NEAR(Last(scene).volume, 0.4, 1e-9);
    scene.crowdVol = 0.3;
    Pop(scene, 1, Crowd::Yay, 1);
    EXPECT_NEAR(Last(scene).volume, 0.2, 1e-9);
    scene.arenaCrowd = 0;
    Pop(scene, 1, Crowd::Yay, 1);
    EXPECT_EQ(Last(scene).name, "");
}

TEST(CrowdLoop, RestsJustBelowItsTarget) {
    Scene scene;
    scene.crowdVol = 0.5;
    // The gap of 0.001 is too small to be closed, so the volume rests instead of creeping on.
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
    // Each floor has two step sounds, and either may come.
    EXPECT_TRUE(step().name == sStep[1] || step().name == sStep[2]) << "in the ring";
    scene.Place(1, 200, 300);
    const PlayedSound floor = step();
    EXPECT_TRUE(floor.name == sStep[3] || floor.name == sStep[4]) << floor.name;
    EXPECT_DOUBLE_EQ(floor.volume, 0.1) << "never quieter";
    // Standing on a platform decides the sound before the floor does.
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

namespace {

/// So many frames of a tone on both sides.
std::vector<float> Tone(double loudness, int frames = 4410) {
    std::vector<float> tone;
    for (int i = 0; i < frames; ++i) tone.insert(tone.end(), 2, static_cast<float>(loudness * std::cos(i * 0.01)));
    return tone;
}

}  // namespace

TEST(Speakers, NeverClipHoweverMuchIsHeardAtOnce) {
    Loudspeaker speaker;
    std::vector<float> quiet = Tone(0.5), loud = Tone(3);
    // The quiet tone goes first, so that no turning down for the loud one can touch it.
    speaker.Pass(quiet);
    EXPECT_NEAR(*std::ranges::max_element(quiet), 0.5, 1e-3) << "what is not too loud stays as it is";
    speaker.Pass(loud);
    EXPECT_LT(*std::ranges::max_element(loud), 1);
}

TEST(Speakers, DoNotClickWhenMusicIsCutOff) {
    Loudspeaker speaker;
    std::vector<float> heard = Tone(0.8, 44100), silence(8820);
    speaker.Pass(heard);
    // Has to come between the last of the music and the first of the silence, as it announces the
    // break.
    speaker.HasCut();
    speaker.Pass(silence);
    heard.insert(heard.end(), silence.begin(), silence.end());
    float widest = 0;
    // Neighbours on one side are two samples apart. The tone itself moves by at most 0.8 * 0.01 =
    // 0.008 a frame, whereas a bare cut here would jump by about 0.31. The first 1000 frames are
    // left out, so the start of the tone is not judged.
    for (std::size_t i = 2000; i < heard.size(); ++i) widest = std::max(widest, std::abs(heard[i] - heard[i - 2]));
    EXPECT_LT(widest, 0.02);
    EXPECT_EQ(heard.back(), 0);
}
