/*
 * Kills the program at chosen points of a save and checks that the folder then holds either the
 * whole old state or the whole new one. For each entry of moments, prepare brings the program to
 * just before a save, one undisturbed run shows the new state and how long saving takes, and
 * further runs are killed at even steps within that time. Before the files are compared, a fresh
 * Stores loads from the folder, as a new start would.
 */
#ifndef _WIN32
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdlib>
#include <map>

#include "career/progress.h"
#include "characters/people_store.h"
#include "characters/transfers.h"
#include "editors/keeping.h"
#include "talks.h"

namespace {

constexpr int hero = 12;

/// The real program, which somebody kills just while it saves.
struct Killed : Talks {
    using Files = std::map<std::string, std::string>;
    using Clock = std::chrono::steady_clock;

    // A save counts as under way while a file ending in .new or .ready lies in the folder; LiveOn
    // takes its timing from this.
    bool IsSaving() const {
        for (const auto& file : std::filesystem::directory_iterator(folder))
            if (file.path().extension() == ".new" || file.path().extension() == ".ready") return true;
        return false;
    }
    Files Kept() const {
        Files kept;
        for (const auto& file : std::filesystem::directory_iterator(folder))
            if (file.path().extension() == ".json") kept[file.path().stem()] = ReadStore(file.path().stem());
        return kept;
    }
    // Clears everything first, so that half-written files of the killed run do not leak into the
    // next one.
    void PutBack(const Files& files) {
        for (const auto& file : std::filesystem::directory_iterator(folder)) std::filesystem::remove(file);
        for (const auto& [name, text] : files) WriteStore(name, text);
    }
    /// Lives on in a process of its own, which ends so long after it began to save; how long it was saving.
    Clock::duration LiveOn(void (*act)(Killed&), Clock::duration patience) {
        // The child works on a copy of the prepared program, so the parent's stays as it was and
        // the same save can be repeated for every kill.
        const pid_t child = fork();
        if (child == 0) {
            act(*this);
            _exit(0);
        }
        // Polls without a pause so as not to miss the start of a short save, and gives up if the
        // child ends first.
        while (!IsSaving() && waitpid(child, nullptr, WNOHANG) == 0) {}
        const auto began = Clock::now();
        auto saved = Clock::duration::zero();
        // Ends at the child's own exit or when patience runs out; saved keeps the last time at
        // which a save was still seen.
        while (Clock::now() - began < patience && waitpid(child, nullptr, WNOHANG) == 0)
            if (IsSaving()) saved = Clock::now() - began;
        ::kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        return saved;
    }
};

struct Moment {
    const char* name;
    void (*prepare)(Killed&);
    void (*save)(Killed&);
};

// The functions capture nothing and so convert to plain pointers. In the move between houses,
// charFed % 6 + 1 picks the next one: 2 becomes 3, and 6 goes round to 1.
const Moment moments[] = {
    {"settings", [](Killed& program) { program.running->screen = Screen::Options, LeaveScreen(*program.running), program.Press(2); },
     [](Killed& program) { program.Press(10); }},
    {"somebody has a new partner and a new friend",
     [](Killed& program) {
         GameState& game = *program.running;
         game.editChar = hero, game.screenAgenda = Request::EditRoster, game.screen = Screen::Editor;
         for (int other : {40, 41}) game.characters[other].charRelationship = {};
         // Saved while 40 and 41 have no relationships, so that the partner and friend set below
         // are a real change.
         SaveDeviceChars(game, 0);
         LeaveScreen(game);
         game.characters[0].charRelationship[Relation::Partner] = 40;
         game.characters[0].charRelationship[Relation::Friend] = 41;
     },
     [](Killed& program) { program.Press(7), program.Run(2); }},
    {"somebody moves to another house", [](Killed& program) { SaveGame(*program.running); },
     [](Killed& program) { MoveChar(*program.running, hero, program.running->characters[hero].charFed % 6 + 1), KeepMove(*program.running); }},
    {"a week of a wrestler", [](Killed& program) { SaveGame(program.Begin(Career::Wrestler)); },
     [](Killed& program) { program.running->gamDate += 1, program.running->gamSaved = 0, program.Open(Screen::Calendar, 0, 0), program.Run(14); }},
    {"a week of a booker", [](Killed& program) { SaveGame(program.Begin(Career::Booker)), program.running->arenaSetup = 1; },
     [](Killed& program) { program.running->gamDate += 1, program.running->gamSaved = 0, program.Open(Screen::Calendar, 0, 0), program.Run(14); }},
};

/// KILLS tries each moment more often.
int Kills() {
    const char* const asked = std::getenv("KILLS");
    return asked ? std::atoi(asked) : 8;
}

}  // namespace

TEST_F(Killed, WhileItSavesItKeepsAllOfTheOldOrAllOfTheNew) {
    for (const Moment& moment : moments) {
        SCOPED_TRACE(moment.name);
        StartAtTitle();
        moment.prepare(*this);
        const Files before = Kept();
        const auto needed = LiveOn(moment.save, std::chrono::seconds(20));
        const Files after = Kept();
        // Were both states equal, the comparison after each kill would prove nothing.
        ASSERT_NE(before, after);
        for (int kill = 0; kill < Kills(); ++kill) {
            PutBack(before);
            // With eight kills and a save of 80 ms, the child is killed 0, 10, 20 and so on up to
            // 70 ms after it began to save.
            LiveOn(moment.save, needed * kill / Kills());
            Stores next;
            next.KeepIn(folder);
            Store any;
            // This load has to come before Kept, because it may still finish or clear away an
            // interrupted save.
            next.Load("Options", any);  // a start goes on where the last run was ended
            const Files found = Kept();
            ASSERT_TRUE(found == before || found == after) << "killed after " << kill << "/" << Kills() << " of the save";
        }
    }
}
#endif
