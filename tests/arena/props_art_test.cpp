/*
 * Compares the shipped drawings with the item and weapon tables, so that a change to one without
 * the other fails. Each test goes through the kinds, asserts that the frames exist, and then
 * measures the box of one frame. Boxes are relative to the drawing's origin, which for furniture
 * lies on the floor line.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

#include "arena/prop_kinds.h"
#include "stage/art.h"

namespace {

// Accepts a frame only if it carries the number asked for, so another one handed back in its place
// counts as missing.
const ArtFrame* Drawn(const char* family, int frame) {
    const ArtFamily* art = ArtLibrary::Shipped().Find(family);
    return art && art->Frame(frame).number == frame ? &art->Frame(frame) : nullptr;
}

bool Has(const ArtFrame& frame, const char* part) {
    return std::ranges::any_of(frame.parts, [part](const ArtPart& one) { return one.name == part; });
}

// The side farther from the origin counts: x -30 with width 50 spans -30 to 20 and gives 30.
double Reach(const Box& box) { return std::max(-box.x, box.x + box.width); }

}  // namespace

/// Men stand on furniture, fall on it and see it burn, so the drawings must have the sizes that the rules count with.
TEST(Props, FurnitureIsDrawnAsLargeAsItIs) {
    for (int kind = 1; kind <= itemKinds.last; ++kind) {
        const ItemKind& item = itemKinds[kind];
        SCOPED_TRACE(item.iName);
        for (int frame = 1; frame <= 4; ++frame) {
            const ArtFrame* drawn = Drawn(item.iFile, frame);
            ASSERT_TRUE(drawn) << "frame " << frame;
            EXPECT_EQ(Has(*drawn, "Flame"), item.iFlammable != Flammable::Never) << "frame " << frame;
            // y grows downwards, so y plus height is the bottom edge; it may miss the floor line
            // by 6.
            EXPECT_NEAR(drawn->drawing.box.y + drawn->drawing.box.height, 0, 6) << "frame " << frame << " does not stand on its floor line";
        }
        const Box& whole = Drawn(item.iFile, 1)->drawing.box;
        if (item.iSeat == Seat::None) {  // a seat has a back above it
            EXPECT_NEAR(-whole.y, item.iHeight, 16);
        }
        EXPECT_NEAR(Reach(whole), item.iWidth, 16);
    }
    EXPECT_TRUE(Drawn("Ladder", 5)) << "a ladder tips before it falls";
    for (const char* wheel : {"FrontWheel", "RearWheel"}) EXPECT_TRUE(Has(*Drawn("Motorcycle", 1), wheel));
}

TEST(Props, WeaponsAreDrawnOnTheFloorAndInTheHand) {
    for (int kind = 1; kind <= weaponKinds.last; ++kind) {
        const WeaponKind& weapon = weaponKinds[kind];
        SCOPED_TRACE(weapon.weapName);
        // Belts need 4 frames, two-handed weapons and the guitar 3, and the rest 2.
        const int last = weapon.weapHold == Hold::Belt ? 4 : weapon.weapHold == Hold::TwoHanded || kind == WeaponType::Guitar ? 3 : 2;
        for (int frame = 1; frame <= last; ++frame) {
            const ArtFrame* drawn = Drawn(weapon.weapFile, frame);
            ASSERT_TRUE(drawn) << "frame " << frame;
            EXPECT_EQ(Has(*drawn, "Flame"), weapon.weapFlammable != 0) << "frame " << frame;
        }
        const bool spreads = weapon.weapFile == std::string_view("Tacks");  // out of a small bag
        EXPECT_NEAR(Reach(Drawn(weapon.weapFile, spreads ? 3 : 1)->drawing.box), weapon.weapWidth, 10);
    }
}
