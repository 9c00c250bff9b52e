/*
 * Checks when a taunt is shown, which gesture is picked and what ends it. TriggerTaunt chooses the
 * gesture and starts the time in pTaunt; ManageAnimations turns both into poses, frame by frame.
 * Some tests set pTaunt and pTauntFrame themselves, to look at the showing without the choice.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "bodies/taunts.h"
#include "bodies/taunts_table.h"
#include "scene.h"

namespace {

template <class Pool>
bool Holds(const Pool& pool, int gesture) {
    return std::find(std::begin(pool), std::end(pool), gesture) != std::end(pool);
}

}  // namespace

TEST(Taunt, ShowsFor29FramesAndGoesOnWithoutAGapWhileTheButtonIsHeld) {
    Scene game;
    PlayerRecord& body = game.players[1];
    body.pTaunt = 30;
    body.pTauntFrame = -2;  // 146 and 145, seven frames each
    int shown = 0;
    for (int frame = 0; frame < 40; ++frame) {
        ManageAnimations(game, body);
        const bool gesture = body.pAnimFrame == 145 || body.pAnimFrame == 146;
        shown += gesture;
        // The poses change every seven frames: 0 to 6 show 146, 7 to 13 show 145, and the last,
        // frame 28, shows 146 again.
        if (gesture) { EXPECT_EQ(body.pAnimFrame, frame / 7 % 2 == 0 ? 146 : 145); }
    }
    EXPECT_EQ(shown, 29);
    for (int frame = 0; frame < 100; ++frame) {
        // Triggered before each frame, as by a held button; the time must never be seen at 0 in
        // between.
        TriggerTaunt(game, body);
        ManageAnimations(game, body);
        EXPECT_GT(body.pTaunt, 0);
    }
}

TEST(Taunt, SuitsTheMoment) {
    Scene game;
    PlayerRecord &body = game.players[1], &other = game.players[2];
    // Each slot holds its own number, so the gesture that comes back tells which slot was used.
    for (int slot = 1; slot <= 4; ++slot) game.characters[body.pChar].charTaunt[slot] = slot;
    const auto taunt = [&] {
        // Ends the taunt before, so that each call has to choose anew.
        body.pTaunt = 0;
        TriggerTaunt(game, body);
        return body.pTauntFrame;
    };
    EXPECT_EQ(taunt(), LibTaunt(2));
    // The cases build on each other and must keep their order. A special outranks the lost match
    // that is still set, and the referee's role outranks the special.
    game.matchState = 0;
    EXPECT_EQ(taunt(), LibTaunt(1));
    game.matchState = -1;
    game.matchWinner = body.id;
    EXPECT_EQ(taunt(), LibTaunt(4));
    game.matchWinner = other.id;
    EXPECT_TRUE(Holds(libDisappoint, taunt()));
    body.pSpecial = 50;
    EXPECT_EQ(taunt(), LibTaunt(3));
    body.pRole = Role::Referee;
    EXPECT_TRUE(Holds(libReferee, taunt()));
}

TEST(Taunt, EndsWhenTheBodyHasOtherThingsToDo) {
    Scene game;
    PlayerRecord& body = game.players[1];
    body.pTaunt = 30;
    body.pTauntFrame = 133;
    ChangeAnim(body, Anim::Stagger);
    ManageAnimations(game, body);
    EXPECT_EQ(body.pTaunt, 0);
}

TEST(Taunt, OfAWalkerMovesOneArmOnly) {
    Scene game;
    PlayerRecord& body = game.players[1];
    body.pTaunt = 30;
    body.pTauntFrame = 480;
    // A target 300 away keeps him walking during the frame.
    body.pTX = body.pX + 300;
    ChangeAnim(body, Anim::Walk);
    ManageAnimations(game, body);
    EXPECT_EQ(body.pUpperFrame, 0);
    // Only limb 8 takes the gesture; limb 11 and the upper body as a whole stay with the walk.
    EXPECT_EQ(body.pLimbFrame[8], 480);
    EXPECT_EQ(body.pLimbFrame[11], 0);
}
