/*
 * Plays the real game with a hand that fiddles with everything, to find states that ordinary tests
 * don't reach. Every third frame the hand acts, then the game reads its input and plays the frame,
 * and FindLost must report nothing. The seeds are fixed.
 */
#include <cstdlib>

#include "hand.h"
#include "places.h"
#include "talks.h"

namespace {

/// MONKEY_FRAMES lets him play longer.
int Patience() {
    // Text that is no number becomes 0, and then no frame is played.
    const char* const asked = std::getenv("MONKEY_FRAMES");
    return asked ? std::atoi(asked) : 4000;
}

/// Whoever has never seen a game.
struct Anybody : Talks {
    Anybody() { hasWindow = true; }
    void Play(std::uint64_t seed) {
        GameState& game = *running;
        Hand hand(Tool::Everything, seed);
        // The game may quit on the way, which leaves no scene and ends the run early.
        for (int frame = 0; frame < Patience() && game.scene; ++frame) {
            if (frame % 3 == 0) hand.Fiddle(game);
            game.ReadInput();
            PlayFrame(game);
            // ASSERT returns from Play but not from the test that called it.
            ASSERT_EQ(FindLost(game), "");
        }
    }
};

}  // namespace

TEST_F(Anybody, CanPressEverythingWithoutBreakingTheGame) {
    for (int device : {Device::Desktop, Device::IOS, Device::Television}) {
        build.device = device;
        StartAtTitle();
        Play(1);
        StartAtTitle();  // it may have found the way out
        running->screen = Screen::Match;
        LeaveScreen(*running);
        Play(2);
    }
}

TEST_F(Anybody, CanAnswerEverybodyInACareer) {
    for (int career : {Career::Wrestler, Career::Booker})
        for (int screen : {Screen::Calendar, Screen::Meeting, Screen::Negotiations}) {
            SCOPED_TRACE(std::to_string(career) + " on " + std::to_string(screen));
            GameState& game = Begin(career);
            Open(screen, screen == Screen::Negotiations ? game.feds[2].fedBooker : Colleague(), screen == Screen::Meeting ? 7 : 0);
            game.gamMeetings = 1;
            Play(static_cast<std::uint64_t>(screen));
        }
}
