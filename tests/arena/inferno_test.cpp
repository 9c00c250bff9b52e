/*
 * Lets a crowd with randomly pressed buttons loose among burning items and weapons, and checks
 * after each frame that nothing is lost. Burn advances the whole scene by one frame, then the two
 * Check overloads look at the weapons and the people, and so test the holding link from both ends.
 * The scene also counts what was held and what blew up, so that a run in which nothing happened
 * fails. The test repeats this for four levels of effects, from none to all.
 */
#include <gtest/gtest.h>

#include <cstdlib>

#include "arena/effects.h"
#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "pose_source.h"
#include "walkabout.h"

namespace {

/// Everything lies about and burns, and twenty people press what chance will have.
struct Inferno : Walkabout {
    // Both add up over frames: one weapon held for 10 frames adds 10 to held.
    int held = 0, gone = 0;
    // Indexed by weapon id, so ids have to stay below 39.
    std::vector<int> away = std::vector<int>(39);

    explicit Inferno(int effects) : Walkabout(1) {
        // Loaded once and copied into each scene, as the test builds four of them.
        static const FrameTable poses = LoadPoses();
        static_cast<FrameTable&>(*this) = poses;
        for (PlayerRecord& body : players) TeachMoves(characters[body.pChar]);
        gotim = 100;
        arenaRing = matchInferno = 1;
        optFX = effects;
        // Each level adds one kind of effect: 1 has explosions, 2 has spurts too, and 3 has pools
        // as well.
        no_explosions = effects >= 1 ? 6 : 0;
        no_spurts = effects >= 2 ? 10 : 0;
        no_pools = effects >= 3 ? 10 : 0;
        for (int piece = 0; piece < 30; ++piece) AddItem(*this, 1 + piece % ItemType::Wheelchair, random.Below(arenaWidth), 250 + random.Below(arenaHeight - 250));
        for (int type = 1; type <= weaponKinds.last; ++type) AddWeapon(*this, type, random.Below(arenaWidth), 250 + random.Below(arenaHeight - 250));
        LoadExplosions(*this);
        LoadSpurts(*this);
        LoadPools(*this);
    }
    void TeachMoves(CharacterRecord& person) {
        for (int& attack : person.charAttack.values) attack = 1001 + random.Below(18);
        for (int& crush : person.charCrush.values) crush = 1201 + random.Below(14);
        for (int& move : person.charMove.values) move = 211 + random.Below(170);
    }
    void Press(PadRecord& pad) {
        for (double* button : {&pad.padButtonA, &pad.padButtonS, &pad.padButtonX}) *button = random.OneIn(15);
    }
    void Burn() {
        for (PadRecord& pad : pads) Press(pad);
        Play(1);
        gotim += 1;
        ItemCycle(*this);
        WeaponCycle(*this);
        ExplosionCycle(*this);
        SpurtCycle(*this);
        PoolCycle(*this);
    }
    void Check(const WeaponRecord& weapon) {
        SCOPED_TRACE(KindOf(weapon).weapName);
        const bool blewUp = !weapon.weapSprite->visible;
        if (weapon.weapHolder > 0) {
            ASSERT_EQ(players[weapon.weapHolder].pHolding, weapon.id);
        }
        const bool inside = weapon.weapX >= 0 && weapon.weapX <= arenaWidth && weapon.weapY <= arenaHeight + 60;
        held += weapon.weapHolder > 0;
        gone += blewUp;
        int& frames = away[weapon.id];
        // Counts frames in a row out of bounds; coming back, being held, being stacked or blowing
        // up resets it to 0. A weapon may thus stay outside for 99 frames, but not for 100.
        frames = inside || blewUp || weapon.weapHolder > 0 || weapon.weapStacked > 0 ? 0 : frames + 1;
        ASSERT_LT(frames, 100) << "nobody can reach it at " << weapon.weapX << " " << weapon.weapY;
        // An invisible sprite is taken as blown up, so a kind whose weapExplode is 0 may not
        // vanish.
        ASSERT_FALSE(blewUp && KindOf(weapon).weapExplode == 0);
    }
    void Check(const PlayerRecord& body) {
        if (body.pHolding > 0) {
            ASSERT_EQ(weapons[body.pHolding].weapHolder, body.id);
        }
        constexpr int thrown = 20;
        const bool inHall = body.pX >= -thrown && body.pX <= arenaWidth + thrown && body.pY <= arenaHeight + thrown;
        ASSERT_TRUE(inHall) << "slot " << body.id << " has left for " << body.pX << " " << body.pY << " in state " << body.pAnim;
        ASSERT_LT(body.pAnimTim, 3000) << "slot " << body.id << " is stuck in state " << body.pAnim;
    }
};

}  // namespace

/// INFERNO_FRAMES lets it burn longer.
TEST(Weapons, AnInfernoLosesNothingButWhatBlewUp) {
    const char* asked = std::getenv("INFERNO_FRAMES");
    // Text that is not a number gives 0 frames, and the test then fails because nothing was held.
    const int frames = asked ? std::atoi(asked) : 1500;
    for (int effects = 0; effects <= 3; ++effects) {
        SCOPED_TRACE("Particle FX " + std::to_string(effects));
        Inferno scene(effects);
        for (int frame = 0; frame < frames; ++frame) {
            scene.Burn();
            for (const WeaponRecord& weapon : scene.weapons) scene.Check(weapon);
            for (const PlayerRecord& body : scene.players) scene.Check(body);
            // A failed ASSERT inside Check leaves only Check, so the test has to ask for it and
            // stop here.
            if (testing::Test::HasFatalFailure()) return;
        }
        EXPECT_GT(scene.held, 0);
        if (effects > 0) {
            EXPECT_GT(scene.gone, 0);
        }
        EXPECT_TRUE(scene.MissingArt().empty());
    }
}
