/*
 * Checks how the arena is chosen, built, filmed and lit. Each test sets the relevant fields of a
 * fresh scene or game state, runs the generator, loader or per-frame manager, and reads the result
 * back from the same state. Where chance is involved, many seeds or repeated calls are held
 * against a range or a rule. The camera and lighting tests call their manager once per simulated
 * frame, since movement and fading build up over calls.
 */
#include <gtest/gtest.h>

#include "arena/arena_building.h"
#include "arena/arena_look.h"
#include "arena/camera.h"
#include "arena/lighting.h"
#include "scene.h"

// ---- The look ----

TEST(ArenaLook, SuitsShowSeasonAndFederation) {
    // Each row gives a week, a kind of show and a federation, and a predicate that has to hold for
    // the place chosen. `anyTime` accepts any place, so its row is covered by the general range
    // checks in the loop alone.
    const auto anyTime = [](int, const GameState&) { return true; };
    const struct { const char* story; int week, show, federation; bool (*holds)(int, const GameState&); } rules[] = {
        {"tapings are in small places", 20, Show::Taping, 1, [](int bg, const GameState&) { return bg == 2 || bg == 7 || (bg >= 10 && bg <= 13); }},
        {"no summer places in winter", 8, Show::PayPerView, 1, [](int bg, const GameState&) { return bg != 3 && bg != 4; }},
        {"no winter place in summer", 9, Show::PayPerView, 1, [](int bg, const GameState&) { return bg != 6; }},
        {"the Crown plays at home", 20, Show::PayPerView, 3, [](int bg, const GameState& game) { return bg != 3 && game.arenaRopes == 7 && (game.arenaApron == 5 || game.arenaApron == 12); }},
        {"the school tapes for nobody", 20, Show::Taping, Fed::School, [](int bg, const GameState& game) { return bg == 2 && game.arenaCrowd == 0 && game.gamArena[2] == 0; }},
        {"charity has its own ring", 20, Show::Charity, 4, [](int, const GameState& game) { return game.arenaApron == 10 && game.arenaRopes == 8; }},
        {"an injured week is a large show", 20, Show::Injured, 5, anyTime}};
    for (const auto& rule : rules)
        for (int seed = 1; seed <= 300; ++seed) {
            // The seed is the only thing that differs between the 300 runs of a rule, so a failure
            // can be repeated by its number.
            Scene scene(2, static_cast<std::uint64_t>(seed));
            scene.gamMode = Career::Wrestler;
            scene.gamDate = rule.week;
            // The show is entered under the same week as gamDate, so that it is the current one
            // when the arena is generated.
            scene.gamSchedule[rule.week] = rule.show;
            GenerateArena(scene, rule.federation);
            ASSERT_TRUE(rule.holds(scene.arenaBackground, scene)) << rule.story << ", place " << scene.arenaBackground;
            ASSERT_TRUE(scene.arenaBackground >= 1 && scene.arenaBackground <= 14 && scene.arenaMatting >= 0 && scene.arenaMatting <= 5);
        }
}

// The bounds for the large show are one and a half times those for the taping: 1125 becomes 1687
// and 1874 becomes 2811, fractions dropped. The two ranges overlap between 1687 and 1874, which is
// why each figure is held against its own range and not against the other.
TEST(Attendance, GrowsWithFederationAndChampion) {
    Scene scene;
    scene.gamMode = Career::Wrestler;
    scene.feds[1].fedPop = 60;
    scene.feds[1].fedChamp[Title::World] = 9;
    scene.characters[9].charStat[Stat::Popularity] = 70;
    for (int tries = 0; tries < 200; ++tries) {
        scene.gamSchedule[1] = Show::Taping;
        const int taping = GenerateAttendance(scene, 1);
        EXPECT_TRUE(taping >= 1125 && taping <= 1874) << taping;
        scene.gamSchedule[1] = Show::PayPerView;
        const int large = GenerateAttendance(scene, 1);
        EXPECT_TRUE(large >= 1687 && large <= 2811) << large;
    }
}

// ---- The building ----

TEST(Arena, IsAsHighAsWhatStandsInIt) {
    // The last three columns are expected results. The hall is 480 high only where ring and crowd
    // are both missing on the match screen; the same empty place is 600 high on the Arena screen.
    // Without a ring, ringX lies at -1000, far off the floor.
    const struct { int ring, crowd, screen, height, ringX, pictures; } places[] = {
        {1, 1, Screen::Match, 600, 700, 11}, {0, 0, Screen::Match, 480, -1000, 2}, {0, 0, Screen::Arena, 600, -1000, 2}, {0, 1, Screen::Match, 600, -1000, 4}};
    for (const auto& place : places) {
        Scene scene;
        scene.screen = place.screen;
        scene.arenaRing = place.ring, scene.arenaCrowd = place.crowd;
        LoadArena(scene);
        EXPECT_EQ(scene.arenaHeight, place.height);
        EXPECT_EQ(scene.ringX, place.ringX);
        EXPECT_EQ(static_cast<int>(scene.unsortedEntities.size()), place.pictures);
        RemoveArena(scene);
        EXPECT_TRUE(scene.ShownPictures().empty()) << "all of it is taken away";
    }
}

TEST(Apron, NamesWhomTheShowIsFor) {
    Scene scene(4);
    scene.gamMode = Career::Booker;
    scene.gamYear = scene.gamStartYear = 2030;
    scene.gamAttendance = 1500;
    // Entry 0 of a roster is a filler, so two members with a size of 2 need three entries.
    scene.feds[Fed::Legends].fedRoster = {0, 5, 6};
    scene.feds[Fed::Legends].fedSize = 2;
    scene.characters[6].charName = "Old Lion";
    scene.characters[6].charAge = 70;
    scene.arenaApron = 9;
    LoadArena(scene);
    EXPECT_EQ(scene.gApron->Text("Name").text, "Old Lion");
    // The year of birth is the current year less the age: 2030 - 70 = 1960.
    EXPECT_EQ(scene.gApron->Text("Born").text, "1960");
    scene.arenaApron = 10;
    LoadArena(scene);
    // The sum comes from the attendance set above, ten dollars a head: 1500 * 10.
    EXPECT_EQ(scene.gApron->Text("Money").text, "$15,000");

    scene.arenaApron = 11;
    // Three different federations, one of them 0, make it visible whose logo is taken. One against
    // one, FedB belongs to character 2, whose 0 leads to frame 10; with tag teams it shows the 5
    // of character 3.
    scene.characters[1].charFed = 3, scene.characters[2].charFed = 0, scene.characters[3].charFed = 5;
    LoadArena(scene);
    EXPECT_EQ(scene.gApron->Child("FedA").frame, 3);
    EXPECT_EQ(scene.gApron->Child("FedB").frame, 10) << "nobody's logo";
    scene.matchTeams = Teams::Tag;
    LoadArena(scene);
    EXPECT_EQ(scene.gApron->Child("FedB").frame, 5);
    scene.gamSchedule[scene.gamDate] = Show::InterPromotional;
    // A negative opponent stands for a whole federation, here number 7, and FedB shows its logo.
    // FedA then follows the federation of gamChar, which is 5 for character 3.
    scene.gamOpponent[scene.gamDate] = -7;
    scene.gamChar = 3;
    LoadArena(scene);
    EXPECT_EQ(scene.gApron->Child("FedA").frame, 5);
    EXPECT_EQ(scene.gApron->Child("FedB").frame, 7);
}

// ---- The camera ----

TEST(Camera, WaitsAtTheEntranceForWhoComesNext) {
    Scene scene;
    LoadArena(scene);
    scene.matchState = 0;
    scene.matchEnter = 2;
    scene.players[2].pActive = Active::Waits;
    for (int frame = 0; frame < 60; ++frame) {
        const int before = scene.camX;
        ManageCamera(scene);
        // The camera may not jump: 12 pixels a frame is the most it may move sideways on its way
        // to the entrance.
        EXPECT_LE(std::abs(scene.camX - before), 12);
    }
    EXPECT_EQ(scene.camX, 0);
    EXPECT_EQ(scene.camY, 0);
}

TEST(Camera, FollowsTheLegalManInsteadOfAWaitingPlayer) {
    Scene scene(4);
    scene.matchTeams = Teams::Tag;
    scene.matchPlayer = 1;
    scene.players[1].pControl = Control::Buttons;
    scene.players[1].pTeam = scene.players[2].pTeam = 1;
    scene.teams[1].teamLegal = 2;
    ManageCamera(scene);
    EXPECT_EQ(scene.camFoc, 2);
    // pChaosTim puts the focus back on the player although his partner is still the legal man. It
    // stays set for the rest of the test, so the last check expects 1 and not 2.
    scene.players[1].pChaosTim = 10;
    ManageCamera(scene);
    EXPECT_EQ(scene.camFoc, 1);
    // A temporary focus of one frame holds for exactly one call of ManageCamera; the next call
    // returns to the player.
    scene.camTempFoc = 4, scene.camTempTim = 1;
    ManageCamera(scene);
    EXPECT_EQ(scene.camFoc, 4);
    ManageCamera(scene);
    EXPECT_EQ(scene.camFoc, 1);
}

TEST(Camera, ShowsPlayersTogether) {
    Scene scene(3);
    LoadArena(scene);
    scene.optMultiplayer = Humans::Versus;
    for (const int cyc : {1, 3}) scene.players[cyc].pControl = Control::Buttons;
    scene.matchPlayer = 1;
    scene.Place(1, 500, 300), scene.Place(3, 800, 400);
    ManageCamera(scene);
    EXPECT_EQ(scene.camTX, -223);
    // matchPlayer still names slot 1, but a man driven by the computer no longer counts, so the
    // focus has to pass to the other human.
    scene.players[1].pControl = Control::Computer;
    ManageCamera(scene);
    EXPECT_EQ(scene.camFoc, 3) << "he plays on alone";
}

/// Blows are measured by the limbs before these are drawn anew.
TEST(Camera, LeavesLimbsWhereTheyAreInTheWorld) {
    Scene scene(1);
    LoadArena(scene);
    scene.Embody();
    Picture& head = *scene.players[1].pLimb[Slot::Head];
    // Limbs are kept in stage coordinates, which contain the camera offset. Subtracting camX and
    // camY gives the place in the world, here 700|180, and that must survive the camera's move.
    head.MoveTo(scene.camX + 700, scene.camY + 180);
    const int x = scene.camX, y = scene.camY;
    ManageCamera(scene);
    // Had the camera stood still, the two checks below would hold without proving anything.
    EXPECT_TRUE(scene.camX != x && scene.camY != y);
    EXPECT_EQ(head.x - scene.camX, 700);
    EXPECT_EQ(head.y - scene.camY, 180);
}

// ---- The light ----

TEST(Light, GoesOutAndComesBack) {
    Scene scene;
    scene.arenaLighting = Lighting::Blackout;
    LoadLighting(scene);
    for (int frame = 0; frame < 40; ++frame) ManageLighting(scene);
    EXPECT_NEAR(scene.gLighting->alpha, 0.8, 0.05);
    EXPECT_TRUE(scene.gLighting->multiplies);
    // Only lightSetting changes here; arenaLighting still says Blackout. The light has to follow
    // the current setting and not the one it was loaded with.
    scene.lightSetting = Lighting::Normal;
    for (int frame = 0; frame < 60; ++frame) ManageLighting(scene);
    EXPECT_FALSE(scene.gLighting->visible);
}

TEST(Light, OfEveryKindStaysWithinWhatAnEyeCanBear) {
    // Relies on the presets being numbered without gaps from Normal to White. Normal is the one
    // that must end with an alpha of 0.
    for (int preset = Lighting::Normal; preset <= Lighting::White; ++preset) {
        Scene scene;
        scene.arenaLighting = preset;
        LoadLighting(scene);
        for (int frame = 0; frame < 500; ++frame) {
            ManageLighting(scene);
            const Picture& light = *scene.gLighting;
            ASSERT_TRUE(light.alpha >= 0 && light.alpha <= 1.05 && light.red >= 0 && light.red <= 1.3 && light.green <= 1.3 && light.blue <= 1.3) << preset;
        }
        EXPECT_EQ(scene.gLighting->alpha > 0, preset > Lighting::Normal) << preset;
    }
}

/// Whoever comes in his own light is seen in it. After a power cut the hall is dark all night, and so are they.
TEST(Light, ShinesOnWhoeverComesButNotWithoutPower) {
    for (const int blackOut : {0, 1}) {
        Scene scene;
        scene.Embody();
        scene.gamMode = Career::Wrestler, scene.gamBlackOut = blackOut;
        LoadLighting(scene);
        scene.lightSetting = Lighting::Blackout;
        const PlayerRecord& body = scene.players[1];
        // Stores 1 as the red share of the costume's body and keeps it for comparison. A limb
        // brighter than this is lit by the man's own light.
        const double asDressed = scene.characters[body.pChar].charR[body.pCostume][Slot::Body] = 1;
        for (int frame = 0; frame < 40; ++frame) ManageLighting(scene);
        EXPECT_EQ(body.pLimb[Slot::Body]->red > asDressed, blackOut == 0);
    }
}

/// More than three flashes a second can cause seizures.
TEST(Lighting, NeverFlashesMoreThanThreeTimesASecond) {
    for (const int setting : {Lighting::FastDisco, Lighting::FastMurkiness}) {
        GameState game;
        game.screen = Screen::Match;
        game.arenaLighting = setting;
        LoadLighting(game);
        constexpr int seconds = 60;
        double before = 0, way = 0;
        int turns = 0;
        // The loop itself advances gotim, one step per frame, for 60 seconds at the game's frame
        // rate.
        for (game.gotim = 0; game.gotim < seconds * game.optFrameRate; ++game.gotim) {
            ManageLighting(game);
            // The brightness that is left under the light: an alpha of 0.5 with a mean colour of
            // 0.4 gives 1 - 0.5 * 0.6 = 0.7.
            const double light = 1 - game.gLighting->alpha * (1 - (game.gLighting->red + game.gLighting->green + game.gLighting->blue) / 3);
            const double change = light - before;
            // A negative product means that the light has turned from rising to falling or back.
            // Frames without change leave `way` alone, so a pause between rise and fall does not
            // hide a turn.
            if (change * way < 0) ++turns;
            if (change != 0) way = change;
            before = light;
        }
        // Two turns make one flash, so 60 seconds allow at most 360 turns. The lower bound of more
        // than 60 keeps a light that stands still from passing.
        EXPECT_LE(turns / 2.0 / seconds, 3) << "light " << setting;
        EXPECT_GT(turns, seconds) << "it still flickers";
    }
}
