// Plays the game from a script, without a window: drive SCRIPT
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <utility>

#include "bodies/anim.h"
#include "drive.h"
#include "match/computer/computer.h"
#include "match/computer/computer_steps.h"
#include "meetings/meeting_topics.h"
#include "promos/lessons/training_card.h"
#include "promos/speech_ids.h"
#include "ui/screen_flow.h"

namespace {

// mkdtemp fills in the six X inside name itself, so after success name is the folder that now
// exists; on null the throw reports it.
std::string FreshFolder() {
    std::string name = (std::filesystem::temp_directory_path() / "ringcraft-drive-XXXXXX").string();
    return mkdtemp(name.data()) ? name : throw Failure("no room for the stores in " + name);
}

}  // namespace

// The first call builds the game, later calls return the same one until End. So whatever is read
// here, such as seed, size and recording, must be set before. The member game is filled last: if
// the start throws, no half-built game stays behind.
GameState& Drive::Game() {
    if (game) return *game;
    auto fresh = std::make_unique<GameState>();
    // Before StartUp, so that chance drawn and stores read there already follow the script.
    fresh->random = Random(seed);
    fresh->stores.KeepIn(stores);
    if (!fresh->OpenWindow({.width = width, .height = height, .offscreen = true})) throw Failure("the game cannot draw here");
    if (!recording.empty()) listener = std::make_unique<Listener>(recording, stores, fresh->soundPlayer);
    StartUp(*fresh, build);
    fresh->optEntrances = entrances;
    game = std::move(fresh);
    return *game;
}

/// The recording first: the sound device waits until somebody has heard it out.
void Drive::End() {
    listener.reset();
    game.reset();
}

/// Those whom the computer drives have had one frame of their own while the match was built.
void KeepStill(GameState& game) {
    for (PlayerRecord& body : game.players) {
        if (game.gotim == 0 && body.pControl == Control::Computer) StayPut(game, body);
        body.pOldAgenda = withoutWill;
    }
}

// Runs after PlayFrame with the screen on which that frame began, so a change of screen shows as
// the two differing. A visitor named by the script goes first and returns, or the lines below
// could send him away.
void Drive::Receive(int fromScreen) {
    constexpr int lastPhase = 3;
    const bool hasReadNews = fromScreen == Screen::News && (game->screen == Screen::Calendar || game->screen == Screen::Meeting || game->screen == Screen::Negotiations);
    if (hasReadNews && visitor > 0) {
        // exchange sets visitor back to 0, so he comes once and not after the next news again.
        game->negChar = std::exchange(visitor, 0), game->negTopic = visitorsTopic, game->negSetting = MeetingPlace::Anywhere;
        game->gamMeetings = lastPhase;
        game->screen = Screen::Meeting;
        return LeaveScreen(*game);
    }
    if (fromScreen == Screen::News && game->screen == Screen::Negotiations) {  // nobody talks about contracts unless the script opens the room
        game->gamMeetings = lastPhase + 1;
        game->screen = Screen::Calendar;
        return LeaveScreen(*game);
    }
    const bool isHandedOver = game->gamMode == Career::Booker && game->negTopic == BookersTopic::HandOver;
    const bool isExpected = isHandedOver || fromScreen == Screen::CharacterSelect;  // there the player asks for him
    // gotim 0 picks out a meeting that has not run yet; one already under way is left alone.
    const bool hasJustComeIn = game->screen == Screen::Meeting && !isExpected && game->gotim == 0 && game->go == Ending::GoesOn;
    if (hasJustComeIn) game->go = Ending::Over;
}

void Drive::Frame() {
    GameState& running = Game();
    if (running.quitting) throw Failure("the program has ended");
    // Set anew in each frame while he is in 90 to 99, so the count never runs out.
    if (stays > 0 && Range(90, 99).Has(running.players[stays].pAnim)) running.players[stays].pDT = 500;
    if (!wills) KeepStill(running);
    running.ReadInput();
    // Copied before PlayFrame, which may change both. A speech that the script began during the
    // match already stands in promo and is therefore kept.
    const int screen = running.screen, promo = running.matchPromo;
    PlayFrame(running);
    if (!world) {
        if (running.screen == Screen::Match && promo == 0 && angleSpeeches.Has(running.matchPromo)) {  // nobody breaks into a match but whom the script calls
            running.matchPromo = 0;
            if (running.matchState < 0) PraiseStudent(running);
        }
        Receive(screen);
    }
    if (listener) listener->Hear(1 / running.FrameRate());
}

int main(int count, char** arguments) {
    std::ifstream script(count == 2 ? arguments[1] : "");
    if (!script) return std::fprintf(stderr, "usage: drive SCRIPT\n"), 2;
    // The last 0 leaves a driver chosen in the environment as it is. Both lines must come before
    // the first command that starts the game.
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    // Kept apart from drive.stores, which the store command may point elsewhere: only this folder
    // is removed at the end.
    const std::string ownFolder = FreshFolder();
    Drive drive;
    drive.stores = ownFolder;
    int result = 0, number = 0;
    for (std::string line; result == 0 && std::getline(script, line);) {
        ++number;
        try {
            RunCommand(drive, line);
        } catch (const std::exception& failure) {
            std::fprintf(stderr, "%s:%d: %s\n    %s\n", arguments[1], number, failure.what(), line.c_str());
            if (drive.game) std::fprintf(stderr, "    %s\n", StateLine(*drive.game).c_str());
            result = 1;
        }
    }
    // The game and the listener use the folder, so they end before it is removed.
    drive.End();
    std::filesystem::remove_all(ownFolder);
    return result;
}
