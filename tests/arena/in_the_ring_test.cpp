/*
 * Walks a player out of the ring, round it and back in, once by keyboard and once by controller,
 * to show that both lead to the same places. Open has to come first, since it picks the body that
 * the other methods watch and the device that Steer uses. GoRoundTheRing then chains Hold calls,
 * each starting where the last one ended.
 */
#include <functional>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "program.h"

namespace {

/// A player in his first exhibition, from the title on.
struct InTheRing : Program {
    PlayerRecord* body = nullptr;
    int pad = -1;

    void Open(bool withController) {
        WriteStore("System", "{\"gamBootCount\": 3}");
        StartAtTitle();
        if (withController) pad = running->inputQueue.PlugPad("Some Pad");
        quietPeople = true;
        running->optEntrances = 0;
        EnterMatch();
        Run(90);
        body = &running->players[1];
        body->pX = body->pOldX = running->ringX;
    }
    void Steer(int key, bool down) {
        const PadPlace place = key == Key::Left ? PadPlace::Left : key == Key::Right ? PadPlace::Right : key == Key::Up ? PadPlace::Up : PadPlace::Down;
        // A negative pad means that no controller was plugged in, so the direction goes out as a
        // key event instead.
        if (pad >= 0) running->inputQueue.MovePad(pad, place, down);
        else running->inputQueue.Push({.kind = down ? InputKind::KeyDown : InputKind::KeyUp, .key = key});
    }
    /// Holds a direction until what was to happen has happened.
    void Hold(int key, const char* aim, const std::function<bool()>& reached) {
        Steer(key, true);
        for (int frame = 0; frame < 150 && !reached(); ++frame) Run(1);
        Steer(key, false);
        // The goal is tested again 12 frames after the release, so a state that he merely passes
        // through does not count.
        Run(12);
        EXPECT_TRUE(reached()) << "never " << aim << ": at " << body->pX << " " << body->pY << " in state " << body->pAnim;
    }
    void GoRoundTheRing() {
        const auto stands = [this](int platform) {
            return [this, platform] { return body->pPlatform == platform && (body->pAnim == Anim::Stance || body->pAnim == Anim::Walk); };
        };
        Hold(Key::Down, "on the front apron", stands(Platform::FrontApron));
        Hold(Key::Down, "on the floor", stands(Platform::Floor));
        EXPECT_FALSE(InsideRing(*running, *body));
        Hold(Key::Left, "beside the ring", [this] { return body->pX < running->ringDimX[Ring::ApronFrontLeft] - 30; });
        Hold(Key::Up, "up its side", [this] { return body->pY < running->ringY + 60; });
        Hold(Key::Right, "on the left apron", stands(Platform::LeftApron));
        // Platform::Floor covers the canvas as well as the hall floor, so this goal cannot tell
        // them apart; InsideRing settles it.
        Hold(Key::Right, "back in the ring", stands(Platform::Floor));
        EXPECT_TRUE(InsideRing(*running, *body));
    }
};

}  // namespace

TEST_F(InTheRing, KeysLeadOutRoundItAndBack) {
    Open(false);
    GoRoundTheRing();
}

TEST_F(InTheRing, AControllerDoesToo) {
    Open(true);
    EXPECT_GT(body->pGamepad, 0);
    GoRoundTheRing();
}
