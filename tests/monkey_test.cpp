/*
 * Plays the game with random keys, touches and pad movements and fails when the position of a body
 * is no longer a finite number. In about one frame of three a random event is queued, then the
 * frame is played. The seeds are fixed, so a failing run can be repeated. The tests let this loose
 * on the title, on the match and on three career screens.
 */
#include <cmath>
#include <cstdlib>

#include "talks.h"

namespace {

/// Somebody who has never seen a game and presses everything but F, behind which the workshop of the poses lies.
class Monkey {
public:
    Monkey(GameState& game, std::uint64_t seed) : game(game), chance(seed) {}

    void Play(int frames) {
        // The loop also ends when the scene is gone, since random presses can find the way out of
        // the game.
        for (int frame = 0; frame < frames && game.scene; ++frame) {
            if (chance.OneIn(3)) Fiddle();
            PlayFrame(game);
            // A failed ASSERT returns from Play alone; the test that called it goes on with its
            // next round.
            for (const PlayerRecord& body : game.players) ASSERT_TRUE(std::isfinite(body.pX) && std::isfinite(body.pY)) << "slot " << body.id << " in state " << body.pAnim;
        }
    }

private:
    // Presses and releases are drawn independently, so keys stay held for long and releases come
    // without a press.
    void Fiddle() {
        constexpr int keys[] = {'A', 'S', 'Z', 'X', 'P', 'D', Key::Left, Key::Right, Key::Up, Key::Down, Key::Tab, Key::Space, Key::Enter, Key::Esc, Key::Minus, Key::Equals, '1', '2'};
        // Place, key and finger are drawn even if the event does not need them. Another number or
        // order of draws changes what a seed plays.
        const double x = chance.Real() * game.screenWidth, y = chance.Real() * game.screenHeight;
        const int key = keys[chance.Below(static_cast<int>(std::size(keys)))], finger = chance.Below(3);
        switch (chance.Below(9)) {
            case 0: return game.inputQueue.Push({.kind = InputKind::PointerDown, .x = x, .y = y});
            case 1: return game.inputQueue.Push({.kind = InputKind::PointerUp, .x = x, .y = y});
            case 2: return game.inputQueue.Push({.kind = InputKind::KeyDown, .key = key});
            case 3: return game.inputQueue.Push({.kind = InputKind::KeyUp, .key = key});
            case 4: return game.inputQueue.Push({.kind = InputKind::FingerDown, .id = finger, .x = x, .y = y});
            case 5: return game.inputQueue.Push({.kind = InputKind::FingerMove, .id = finger, .x = x, .y = y});
            case 6: return game.inputQueue.Push({.kind = InputKind::FingerUp, .id = finger, .x = x, .y = y});
            case 7: return TouchPad();
            case 8: return game.inputQueue.Push({.kind = chance.OneIn(20) ? InputKind::Deactivate : InputKind::Activate});
        }
    }
    void TouchPad() {
        // The first call plugs a pad in. Later about one call in 200 swaps it for a new one, and 0
        // means that there is none to unplug yet.
        if (pad == 0 || chance.OneIn(200)) {
            if (pad != 0) game.inputQueue.UnplugPad(pad);
            pad = game.inputQueue.PlugPad("Any pad");
        }
        // The value is -1, 0 or 1, the place a number from 1 to 21.
        game.inputQueue.MovePad(pad, static_cast<PadPlace>(1 + chance.Below(21)), chance.Below(3) - 1);
    }

    GameState& game;
    Random chance;
    int pad = 0;
};

/// MONKEY_FRAMES lets him play longer.
int Patience() {
    // Text that is not a number becomes 0, and then no frame is played.
    const char* const asked = std::getenv("MONKEY_FRAMES");
    return asked ? std::atoi(asked) : 4000;
}

}  // namespace

using Anybody = Talks;

TEST_F(Anybody, CanPressEverythingWithoutBreakingTheGame) {
    for (int device : {Device::Desktop, Device::IOS, Device::Television}) {
        build.device = device;
        StartAtTitle();
        // A Monkey keeps a reference to its game, so each start gets a new one.
        Monkey(*running, 1).Play(Patience());
        StartAtTitle();  // it may have found the way out
        running->screen = Screen::Match;
        LeaveScreen(*running);
        Monkey(*running, 2).Play(Patience());
    }
}

TEST_F(Anybody, CanAnswerEverybodyInACareer) {
    for (int career : {Career::Wrestler, Career::Booker})
        for (int screen : {Screen::Calendar, Screen::Meeting, Screen::Negotiations}) {
            SCOPED_TRACE(std::to_string(career) + " on " + std::to_string(screen));
            GameState& game = Begin(career);
            Open(screen, screen == Screen::Negotiations ? game.feds[2].fedBooker : Colleague(), screen == Screen::Meeting ? 7 : 0);
            game.gamMeetings = 1;
            Monkey(game, static_cast<std::uint64_t>(screen)).Play(Patience());
        }
}
