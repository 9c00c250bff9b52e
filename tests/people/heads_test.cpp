/*
 * Checks the head art of the shipped library: which extras a head takes, whether the numbered
 * hair, hat and beard frames are there, and whether the mouths and brows a head names have their
 * shapes drawn. The tests share no state and need no running program.
 */
#include <gtest/gtest.h>

#include "characters/appearance.h"
#include "stage/art.h"

namespace {

// The number is compared as well as the layers, so a frame that carries another number does not
// pass for the one asked for.
bool IsDrawn(const ArtFamily& family, int number) {
    const ArtFrame& frame = family.Frame(number);
    return frame.number == number && !frame.drawing.layers.empty();
}

TEST(Heads, TakeTheHairHatAndBeardThatFitThem) {
    struct Case { const char* head; bool hair, hat, beard; };
    for (const Case& wearer : {Case{"Head01", true, true, true}, {"Head70", true, true, true}, {"Head21", false, true, false}, {"Head53", false, false, false}}) {
        const Picture face(wearer.head, 2);
        EXPECT_EQ(face.HasPart("Hair"), wearer.hair) << wearer.head;
        EXPECT_EQ(face.HasPart("Hat"), wearer.hat) << wearer.head;
        EXPECT_EQ(face.HasPart("Beard"), wearer.beard) << wearer.head;
    }
}

TEST(Heads, CanBeSeenFromBothSidesInEveryHairAndHat) {
    const ArtFamily *hair = ArtLibrary::Shipped().Find("Hair"), *hats = ArtLibrary::Shipped().Find("Hat"), *beards = ArtLibrary::Shipped().Find("Beard");
    ASSERT_TRUE(hair && hats && beards);
    // A style needs two frames, its own number and that number plus 200, so style 153 also needs
    // frame 353.
    for (int style = 1; style <= 153; ++style) EXPECT_TRUE(IsDrawn(*hair, style) && IsDrawn(*hair, 200 + style)) << "hair " << style;
    for (int hat = 1; hat <= 58; ++hat) EXPECT_TRUE(IsDrawn(*hats, 100 + hat)) << "hat " << hat;
    for (int beard = 1; beard <= 35; ++beard) EXPECT_EQ(beards->Frame(beard).number, beard);
}

/// A face shows its brows and mouth only if each of their shapes is drawn for the ones it names.
TEST(Heads, HaveAFaceThatMoves) {
    for (int variant = 1; variant < CostumeVariants(3) + 1; ++variant) {
        const ArtFamily* head = ArtLibrary::Shipped().Find(CostumeArt(3, variant));
        ASSERT_TRUE(head && head->LastFrame() == 3) << variant;
        for (const ArtPart& part : head->Frame(2).parts) {
            // Other parts are skipped, so a head that places neither a mouth nor brows passes
            // without a look at any shape.
            if (part.kind != ArtPart::Kind::Place || (part.name != "Mouth" && part.name != "Eyebrows")) continue;
            const ArtFamily* face = ArtLibrary::Shipped().Find(part.art);
            ASSERT_TRUE(face) << part.art;
            for (int shape = 1; shape <= 5; ++shape) EXPECT_TRUE(IsDrawn(*face, shape)) << part.art << shape;
        }
    }
}

}  // namespace
