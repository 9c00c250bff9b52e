/*
 * Follows weapons from the entrance to their end: who brings which one, how they are thrown, fall,
 * are reached and explode, and how blood and blasts use their records. Armoury supplies a scene
 * with bodies whose limbs stand in place, and the tests lay out weapons in it with AddWeapon or
 * Arm. LoadWeapons is tested through a table of entrances, the others by running WeaponCycle,
 * SpurtCycle or ManageAnimations frame by frame. Effects have to be loaded with LoadEffects before
 * a test counts on them.
 */
#include "arena/weapons.h"

#include <gtest/gtest.h>

#include "arena/effects.h"
#include "arena/prop_kinds.h"
#include "arena/things_at_hand.h"
#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "bodies/figure/portrait_props.h"
#include "scene.h"

namespace {

/// A ring with people and no weapons but those that a test lays out.
struct Armoury : Scene {
    // Embody comes before Stand, because Stand moves the limb sprites that pLimb points to.
    explicit Armoury(int people = 2) : Scene(people) {
        gotim = 100;
        Embody();
        for (PlayerRecord& body : players) Stand(body);
    }
    void Stand(PlayerRecord& body) {
        // Puts the limbs at a height without playing an animation: limb 3 is 130 above the floor
        // line and the other twelve are 90 above it.
        for (int limb = 1; limb <= 13; ++limb) body.pLimb[limb]->MoveTo(camX + body.pX, camY + body.pY - (limb == 3 ? 130 : 90));
    }
    void LoadEffects() {
        no_explosions = 6, no_spurts = no_pools = 10;
        LoadExplosions(*this);
        LoadSpurts(*this);
        LoadPools(*this);
    }
    // The weapon is laid at his own position and then handed over, so it starts where its holder
    // is.
    WeaponRecord& Arm(int cyc, int type) {
        WeaponRecord& weapon = AddWeapon(*this, type, players[cyc].pX, players[cyc].pY);
        GiveWeapon(weapon, players[cyc]);
        return weapon;
    }
    void Run(int frames) {
        while (frames-- > 0) WeaponCycle(*this);
    }
};

}  // namespace

// ---- Who brings what to the ring ----

namespace {

// One row of the entrance table. The lambdas capture nothing, so they convert to plain function
// pointers and the table can be constexpr.
struct Entrance {
    const char* who;
    void (*prepare)(GameState&, CharacterRecord& first, CharacterRecord& second);
    int prop, reward;  ///< what the first wrestler holds, and what is fought for
};

// Writes to federation 1 whatever game.fed is, which lets one row hold the match in federation 2
// and make its man a champion from elsewhere. A title has one holder, so crowning somebody else
// takes it from the last.
void Crown(GameState& game, int title, int character) { game.feds[1].fedChamp[title] = character; }

// The rows also fix what goes before what. A belt beats the year's end gift, the gift beats a prop
// of his own, and that prop beats the crutch; with promo 238 the prop beats even the belt. A belt
// is not carried when it is already the match reward, yet it stays at stake.
constexpr Entrance entrances[] = {
    {"nobody in particular", [](GameState&, CharacterRecord&, CharacterRecord&) {}, 0, 0},
    {"the world champion", [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::World, first.id); }, WeaponType::WorldTitle, Reward::World},
    {"the world champion where no title is at stake",
     [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::World, first.id), game.matchReward = Reward::NonTitle; }, WeaponType::WorldTitle, Reward::NonTitle},
    {"the world champion whose belt waits at the ring",
     [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::World, first.id), game.matchReward = Reward::World; }, 0, Reward::World},
    {"a champion from elsewhere", [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::World, first.id), game.fed = 2; }, WeaponType::WorldTitle, 0},
    {"the holder of both singles titles",
     [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::World, first.id), Crown(game, Title::Inter, first.id); }, WeaponType::WorldTitle, Reward::World},
    {"a tag champion alone", [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::TagTwo, first.id); }, WeaponType::TagTitle, 0},
    {"a champion on the training card",
     [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::World, first.id), game.gamCard = 1; }, 0, 0},
    {"a man with a prop of his own", [](GameState&, CharacterRecord& first, CharacterRecord&) { first.charProp = WeaponType::Guitar; }, WeaponType::Guitar, 0},
    {"an injured man", [](GameState& game, CharacterRecord& first, CharacterRecord&) { first.charInjured = 1, game.gamMode = Career::Booker; }, WeaponType::Crutch, 0},
    {"an injured man with a prop",
     [](GameState& game, CharacterRecord& first, CharacterRecord&) { first.charInjured = 1, first.charProp = WeaponType::Knife, game.gamMode = Career::Booker; }, WeaponType::Knife, 0},
    {"anybody at the year's end", [](GameState& game, CharacterRecord& first, CharacterRecord&) { first.charProp = WeaponType::Knife, game.gamMode = Career::Wrestler, game.gamDate = 48; },
     WeaponType::Gift, 0},
    {"a champion at the year's end", [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::Inter, first.id), game.gamMode = Career::Wrestler, game.gamDate = 48; },
     WeaponType::InterTitle, Reward::Inter},
    {"an opponent who is bribed",
     [](GameState& game, CharacterRecord& first, CharacterRecord&) {
         // He is entered as the opponent for the current date, and together with promo 240 that
         // puts the money in his hands.
         game.gamMode = Career::Wrestler, game.gamOpponent[game.gamDate] = first.id, game.matchStartPromo = 240;
     }, WeaponType::Money, 0},
    {"a champion who sells something",
     [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::World, first.id), first.charProp = WeaponType::WaterBottle, game.matchStartPromo = 238; },
     WeaponType::WaterBottle, Reward::World},
    {"a man with a prop where no weapons are allowed",
     [](GameState& game, CharacterRecord& first, CharacterRecord&) { first.charProp = WeaponType::Knife, game.no_weaps = 0; }, 0, 0},
    {"a champion where no weapons are allowed", [](GameState& game, CharacterRecord& first, CharacterRecord&) { Crown(game, Title::World, first.id), game.no_weaps = 0; }, 0, Reward::World},
};

}  // namespace

TEST(Weapons, PeopleBringWhatSuitsThemToTheRing) {
    for (const Entrance& entrance : entrances) {
        SCOPED_TRACE(entrance.who);
        Armoury scene;
        scene.no_weaps = 3;
        scene.fed = 1;
        // Everybody belongs to federation 1, whose champions Crown sets; the match is held there
        // too unless a row changes fed.
        for (PlayerRecord& body : scene.players) scene.characters[body.pChar].charFed = 1;
        entrance.prepare(scene, scene.characters[1], scene.characters[2]);
        // Read after prepare, since two of the rows set the number of weapons to 0.
        const int booked = scene.no_weaps;
        LoadWeapons(scene);
        const PlayerRecord& first = scene.players[1];
        // An empty hand is 0 and reads weapons[0], so the rows without a prop count on that record
        // having type 0.
        EXPECT_EQ(scene.weapons[first.pHolding].weapType, entrance.prop);
        EXPECT_EQ(scene.matchReward, entrance.reward);
        // The belts are the types from 1 to TagTitle. A reward below World means that no title is
        // at stake, so the belt he carries need not be the trophy.
        const bool bringsBelt = entrance.prop > 0 && entrance.prop <= WeaponType::TagTitle && entrance.reward >= Reward::World;
        if (bringsBelt) {
            EXPECT_EQ(scene.matchTrophy, first.pHolding) << "he defends his own belt";
        }
        // Props brought along may add to the number booked, and removing them has to undo that or
        // the count would grow from match to match.
        RemoveWeapons(scene);
        EXPECT_EQ(scene.no_weaps, booked) << "the next match has as many as this one";
    }
}

TEST(Weapons, TagChampionsDefendBothBelts) {
    Armoury scene(4);
    scene.no_weaps = 1;
    scene.fed = 1;
    scene.matchTeams = Teams::Tag;
    for (PlayerRecord& body : scene.players) scene.characters[body.pChar].charFed = 1;
    // Crown takes character numbers and the checks below take slots; the test counts on the two
    // being equal.
    Crown(scene, Title::TagOne, 2);
    Crown(scene, Title::TagTwo, 4);
    LoadWeapons(scene);
    EXPECT_EQ(scene.matchReward, Reward::Tags);
    EXPECT_EQ(scene.matchTrophy, scene.players[2].pHolding);
    EXPECT_EQ(scene.matchTeamTrophy, scene.players[4].pHolding);
}

/// Outside the match a figure holds a kind, not a weapon.
TEST(Weapons, FiguresOnCardsShowTheirOwnBelts) {
    Armoury scene(4);
    scene.screen = Screen::CharacterSelect;
    for (PlayerRecord& body : scene.players) scene.characters[body.pChar].charFed = 1;
    Crown(scene, Title::World, 1);
    Crown(scene, Title::Inter, 1);
    Crown(scene, Title::TagOne, 3);
    for (PlayerRecord& body : scene.players) LoadPortraitProp(scene, body.id);
    EXPECT_EQ(scene.players[1].pHolding, WeaponType::WorldTitle) << "the greater of two";
    EXPECT_EQ(scene.players[2].pHolding, 0);
    EXPECT_EQ(scene.players[3].pHolding, WeaponType::TagTitle);
    EXPECT_EQ(scene.portraitProps[3].propSprite->Art(), "TagTitle");
    // The three titles change hands: slot 3 loses the tag title and gets the Inter one, so his
    // prop has to change from TagTitle to InterTitle.
    Crown(scene, Title::Inter, 3);
    Crown(scene, Title::TagOne, 1);
    Crown(scene, Title::World, 4);
    for (PlayerRecord& body : scene.players) UpdatePortraitProp(scene, body.id);
    EXPECT_EQ(scene.portraitProps[3].propSprite->Art(), "InterTitle") << "whatever the others show";
    // pHolding is a kind here, so it picks the weapon record with the same number, and weapWear is
    // read from there.
    EXPECT_EQ(scene.weapons[scene.players[3].pHolding].weapWear, 1);
    HoldPortraitProp(scene, 3);
    EXPECT_EQ(scene.portraitProps[3].propSprite->x, scene.players[3].pLimb[1]->x);
}

// ---- What they do ----

TEST(Weapons, AThrownOneHitsBothWhoStandTogetherAndFliesOnSlower) {
    Armoury scene(3);
    scene.Place(1, 500, 300);
    for (int cyc : {2, 3}) scene.Stand(scene.Place(cyc, 700, 300));
    WeaponRecord& weapon = AddWeapon(scene, WeaponType::Bell, 690, 300);
    // Raised by 70 after it was added, so that it flies above the floor line of the two men, which
    // stays at 300.
    weapon.weapY = 230;
    weapon.weapFlight = 20;
    // The 1 names the thrower's slot. He stands 190 away and is not hit, so his health serves as
    // the measure for the other two.
    ArmWeapon(scene, weapon, 1);
    scene.Run(1);
    for (int cyc : {2, 3}) EXPECT_LT(scene.players[cyc].pHealth, scene.players[1].pHealth) << "slot " << cyc;
    // Two hits in one frame: 20 becomes -10 at the first man and 5 at the second, so it flies on
    // in its old direction.
    EXPECT_EQ(weapon.weapFlight, 5) << "each turned it round at half its speed";
    EXPECT_EQ(scene.players[2].pAnim, Anim::Stagger);
}

TEST(Weapons, WhoeverThrowsOneIsNotHitByIt) {
    Armoury scene;
    PlayerRecord& body = scene.players[1];
    const WeaponRecord& weapon = scene.Arm(1, WeaponType::Trophy);
    ChangeAnim(body, Anim::ThrowWeapon);
    body.pTX = body.pX + 200;
    // Ends on the frame in which the weapon leaves his hand, before it can slow down; 12 frames
    // are the limit.
    for (int frame = 0; frame < 12 && body.pHolding > 0; ++frame) ManageAnimations(scene, body);
    EXPECT_EQ(weapon.weapHolder, 0);
    EXPECT_GE(weapon.weapFlight, 15);
    // pWeapSting is kept per person and indexed by weapon: 0 spares the thrower from weapon 1,
    // while 1 leaves the other man open to it.
    EXPECT_EQ(body.pWeapSting[1], 0);
    EXPECT_EQ(scene.players[2].pWeapSting[1], 1);
}

TEST(Weapons, ComeToRestOnTheFloorWhereverTheyAreLetGo) {
    for (int type = 1; type <= weaponKinds.last; ++type) {
        SCOPED_TRACE(weaponKinds[type].weapName);
        for (double height : {1, 2, 40, 130}) {
            Armoury scene;
            WeaponRecord& weapon = AddWeapon(scene, type, 600, 300);
            // Only weapY is raised, so the floor line stays at 300. The weapon has to fall
            // straight down and lie still there within 60 frames.
            weapon.weapY -= height;
            scene.Run(60);
            EXPECT_EQ(weapon.weapY, 300) << "from " << height;
            EXPECT_EQ(weapon.weapX, 600);
        }
    }
}

TEST(Weapons, ReachDependsOnWhereBothAre) {
    // On one side of the ring's edge 20 along X is within reach, but 40 is not, nor is 20 in
    // depth. Across the edge other limits hold: from before the ring he reaches 95 deep, from 445
    // to 350.
    struct { const char* what; double bodyX, bodyY, weaponX, weaponY; bool reached; } cases[] = {
        {"at his feet", 600, 300, 620, 300, true},
        {"too far ahead", 600, 300, 640, 300, false},
        {"too far behind in depth", 600, 300, 600, 280, false},
        {"outside, he stands in the ring", 500, 340, 500, 500, false},
        {"outside with him", 200, 500, 210, 500, true},
        {"just inside the ropes, he stands before the ring", 600, 445, 600, 350, true},
    };
    for (const auto& row : cases) {
        Armoury scene;
        scene.arenaRing = 1;
        const PlayerRecord& body = scene.Place(1, row.bodyX, row.bodyY);
        AddWeapon(scene, WeaponType::Bell, row.weaponX, row.weaponY);
        EXPECT_EQ(WeaponRange(scene, body, 1), row.reached) << row.what;
        // With 0 as the last argument the search finds just what WeaponRange allows, and gives 0
        // when there is nothing.
        EXPECT_EQ(NearestWeapon(scene, body, body.pX, body.pY, 0), row.reached ? 1 : 0) << row.what;
    }
}

/// A finger sends him there, and at the ring's corners he cannot climb up.
TEST(Weapons, BehindACornerAreNotFetchedFromBeforeIt) {
    // A weapon at depth 339 is 106 from the man at 445 and out of reach, so he would have to climb
    // up for it. At 350 it is 95 away, and he gets it even at the corner.
    struct { const char* what; double bodyX, bodyY, weaponX, weaponY; bool found; } cases[] = {
        {"behind the left post", 452, 445, 462, 339, false},
        {"behind the right post", 948, 445, 938, 339, false},
        {"between the posts he climbs up", 600, 445, 600, 339, true},
        {"at the corner, but within reach", 452, 445, 462, 350, true},
        {"he stands in the ring", 485, 339, 462, 339, true},
        {"beside the ring he climbs up", 380, 339, 462, 339, true},
    };
    for (const auto& row : cases) {
        Armoury scene;
        scene.arenaRing = 1;
        PlayerRecord& body = scene.Place(1, row.bodyX, row.bodyY);
        body.pControl = Control::Touch;
        AddWeapon(scene, WeaponType::Fork, row.weaponX, row.weaponY);
        // The 100 widens the search beyond his reach, so a weapon that he would have to walk to
        // can be found.
        EXPECT_EQ(NearestWeapon(scene, body, body.pX, body.pY, 100), row.found ? 1 : 0) << row.what;
    }
}

TEST(Weapons, WhatBlewUpIsGoneAndStaysGone) {
    Armoury scene;
    scene.LoadEffects();
    scene.matchInferno = 1;
    WeaponRecord& weapon = scene.Arm(1, WeaponType::Explosive);
    // The hand empties when the weapon blows up. The limit of 2000 frames keeps the loop finite,
    // and the assertion after it tells the two ends apart.
    for (int frame = 0; frame < 2000 && scene.players[1].pHolding > 0; ++frame) scene.Run(1);
    ASSERT_EQ(scene.players[1].pHolding, 0) << "it burned long enough";
    // exRotor moves on with a new blast, so the same value after 2000 more frames shows that the
    // weapon did not go off again.
    const int blasts = scene.exRotor;
    scene.Run(2000);
    EXPECT_EQ(scene.exRotor, blasts);
    EXPECT_EQ(weapon.weapFire, 0);
    EXPECT_FALSE(weapon.weapSprite->visible);
}

// ---- Effects ----

TEST(Effects, APoolLiesOnTheFloorLineOfItsSpurt) {
    for (double x : {100.0, 430.0, 700.0, 980.0, 1150.0})
        for (double line : {240.0, 330.0, 439.0, 500.0}) {
            Armoury scene;
            scene.arenaRing = 1;
            scene.LoadEffects();
            for (int spurt = 0; spurt < 40; ++spurt) {
                // Each spurt starts 100 above the floor line it is given, so a pool that took its
                // place from the spurt's height would miss the line.
                CreateSpurt(scene, EffectStyle::Blood, 0.9, 0, 0, {x, line - 100, line});
                for (int frame = 0; frame < 9; ++frame) SpurtCycle(scene);
            }
            int pools = 0;
            for (const PoolRecord& pool : scene.pools) {
                // State 0 marks a record that is not in use, and its position means nothing.
                if (pool.poolState == 0) continue;
                pools += 1;
                EXPECT_EQ(pool.poolY, line) << "at " << x;
            }
            // Without this the test would pass when no pool was made at all.
            EXPECT_GT(pools, 0);
        }
}

TEST(Effects, BlastsAndSplashesTakeTheNextOfTheirOwn) {
    Armoury scene(0);
    scene.LoadEffects();
    // The comma makes the explosion first and then returns the number of the record it took.
    const auto burst = [&](int style) { return CreateExplosion(scene, style, {100, 500, 0}), scene.exRotor; };
    // Blasts begin at 4 and splashes at 1. After the splash the next blast begins at 4 again, and
    // only a blast that follows a blast goes on to 5.
    EXPECT_EQ(burst(EffectStyle::Blast), 4);
    EXPECT_EQ(burst(EffectStyle::Water), 1);
    EXPECT_EQ(burst(EffectStyle::Blast), 4);
    EXPECT_EQ(burst(EffectStyle::Blast), 5);
    scene.optGore = 0;
    // With gore switched off no record is taken, so the number stays at the 5 of the last blast.
    EXPECT_EQ(burst(EffectStyle::Blood), 5) << "nobody wants to see it";
}
