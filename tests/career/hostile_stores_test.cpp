/*
 * Damages stored careers and settings at random and checks that the program still starts and opens
 * its screens. KeepCareer writes a good set of stores, Spoil breaks some of them, and LookRound
 * starts the program on the result and walks through it. Every attempt runs in a forked child with
 * its own seed, so a crash or a hang ends that child alone and the parent notes which number
 * failed. It needs fork, waitpid and alarm, hence the guard for Windows.
 */
#ifndef _WIN32
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <map>
#include <set>

#include "career/progress.h"
#include "core/options.h"
#include "talks.h"

namespace {

// One value in four is a real, the rest are wholes, many of them next to a limit: 2147483647 is
// the largest 32-bit int, 4294967296 no longer fits in 32 bits, and 9007199254740993 cannot be
// held exactly by a double.
StoredValue AnyNumber(Random& chance) {
    constexpr double reals[] = {0.5, -0.5, 1e9, -1e9, 1e19, -1e308, 1e308, 1e-300};
    constexpr long long wholes[] = {0, 1, 2, 3, -1, 7, 9, 10, 11, 48, 49, 99, 350, 351, 999, 1000, 1399, 5000, -350, -100000, 2147483647, -2147483648LL, 4294967296LL, 9007199254740993LL, -9223372036854775807LL};
    return chance.OneIn(4) ? StoredValue(reals[chance.Below(static_cast<int>(std::size(reals)))]) : StoredValue(wholes[chance.Below(static_cast<int>(std::size(wholes)))]);
}

/// What no player would write, and what no rule allows.
StoredValue AnyValue(Random& chance, int longest = 2'000'000) {
    const char* const texts[] = {"", "x", " ", "\n\t\r", "\xff\xfe broken", "\xf0\x9f", "name|with|bars", "%s%n%d", "<b>", "100%", "\xe4\xbd\xa0\xe5\xa5\xbd"};
    // The chances are taken one after another: 5/6 get past the texts, and 19/20 of those past
    // each of the next two lines, so about three values in four end as a plain number.
    if (chance.OneIn(6)) return texts[chance.Below(static_cast<int>(std::size(texts)))];
    if (chance.OneIn(20)) return std::string(static_cast<std::size_t>(longest), 'W');
    if (chance.OneIn(20)) return std::vector<int>(static_cast<std::size_t>(chance.Below(1000)), chance.Below(400));
    return AnyNumber(chance);
}

/// One value somewhere in the store, however deep.
StoredValue& Somewhere(Store& store, Random& chance) {
    // The store must not be empty, or there is no entry to pick; SpoilValues checks this before
    // each call.
    auto named = std::next(store.values.begin(), chance.Below(static_cast<int>(store.values.size())));
    StoredValue* value = &named->second;
    // Goes down one list level per round and stops at a plain value or an empty list. The chance
    // of one in twelve to stop early lets whole lists be hit as well as their entries.
    for (auto* list = std::get_if<std::vector<StoredValue>>(&value->value); list && !list->empty() && !chance.OneIn(12); list = std::get_if<std::vector<StoredValue>>(&value->value))
        value = &(*list)[chance.Below(static_cast<int>(list->size()))];
    return *value;
}

/// The same fault in everybody, or in every week.
void SpoilAll(StoredValue& value, Random& chance, const StoredValue& fault) {
    // Lists keep their shape and are followed down to their plain values. A quarter of those get a
    // number of their own, so the fault is not quite uniform.
    if (auto* list = std::get_if<std::vector<StoredValue>>(&value.value))
        for (StoredValue& entry : *list) SpoilAll(entry, chance, fault);
    else value = chance.OneIn(4) ? AnyNumber(chance) : fault;
}

void SpoilValues(Store& store, Random& chance) {
    if (store.IsEmpty()) return;
    // Up to three whole fields are spoilt first. Long texts are held to 3000 characters here,
    // because the fault is copied into many entries and two million each would fill the memory.
    for (int fields = chance.Below(4); fields > 0; --fields)
        SpoilAll(std::next(store.values.begin(), chance.Below(static_cast<int>(store.values.size())))->second, chance, AnyValue(chance, 3000));
    // Usually one to six changes, in a third of the cases up to 400. Emptiness is tested in each
    // round because case 1 can erase an entry.
    for (int changes = 1 + chance.Below(chance.OneIn(3) ? 400 : 6); changes > 0 && !store.IsEmpty(); --changes) {
        StoredValue& value = Somewhere(store, chance);
        switch (chance.Below(5)) {
            // The explicit copy is needed because the source may lie inside the value that is
            // overwritten.
            case 0: value = StoredValue(Somewhere(store, chance)); break;
            case 1:
                // Cuts the list or pads it to at most 499 entries, with the padding all alike. For
                // a plain value the other branch may drop the first entry of the store, which can
                // be this very value, so it must not be used afterwards.
                if (auto* list = std::get_if<std::vector<StoredValue>>(&value.value)) list->resize(static_cast<std::size_t>(chance.Below(500)), chance.OneIn(2) ? AnyValue(chance) : StoredValue());
                else if (chance.OneIn(30)) store.values.erase(store.values.begin());
                break;
            default: value = AnyValue(chance);
        }
    }
}

// Damages the raw text, so that the result may no longer be readable as a store at all: cut short,
// single bits turned over, or a long run of one character pushed in.
void SpoilText(std::string& text, Random& chance) {
    const auto place = [&] { return static_cast<std::size_t>(chance.Real() * static_cast<double>(text.size())); };
    if (chance.OneIn(4)) text.resize(place());
    // An empty text is left alone, since there is no character in it to change.
    for (int flips = chance.Below(6); flips > 0 && !text.empty(); --flips) text[place()] ^= static_cast<char>(1 << chance.Below(8));
    if (chance.OneIn(4)) text.insert(place(), 1 + static_cast<std::size_t>(chance.Below(100000)), "[{\"0-,\xff"[chance.Below(7)]);
}

struct HostileStores : Talks {
    static constexpr const char* names[] = {"Characters", "Rosters", "Progress", "Options", "System", "Calibration"};

    void KeepCareer(int mode) {
        GameState& game = Begin(mode);
        Run(3);
        SaveGame(game);
        SaveOptions(game);
        // Written by hand, with the name "Pad" that LookRound plugs in later, so that this
        // calibration has a pad to match.
        WriteStore("Calibration", R"({"padCalibrated": "Pad", "padMap": [0,0,0,0,0,0,0,0,0,0,["","BUTTON_1","BUTTON_2","AXIS_1"]], "padInvertLeftX": [0,0,0,0,0,0,0,0,0,0,1]})");
    }
    void Spoil(Random& chance) {
        for (int files = 1 + chance.Below(3); files > 0; --files) {
            const char* const name = names[chance.Below(static_cast<int>(std::size(names)))];
            // One time in six the text itself is damaged. Otherwise the store is loaded, changed
            // and saved again, which keeps the file well formed and puts the fault in its values.
            if (chance.OneIn(6)) {
                std::string text = ReadStore(name);
                SpoilText(text, chance);
                WriteStore(name, text);
                continue;
            }
            Stores stores;
            stores.KeepIn(folder);
            Store store;
            stores.Load(name, store);
            SpoilValues(store, chance);
            stores.Save(name, store);
        }
    }
    void Visit(int screen, int frames) {
        running->screen = screen;
        LeaveScreen(*running);
        Run(frames);
    }
    /// Everybody has one place, and nobody is a child.
    void CheckPeople() {
        const GameState& game = *running;
        std::set<int> placed;
        for (int fed = 0; fed <= game.no_feds; ++fed) {
            const FederationRecord& house = game.feds[fed];
            // Places count from 1, so the list is one longer than fedSize.
            ASSERT_EQ(house.fedRoster.size(), static_cast<std::size_t>(house.fedSize) + 1) << fed;
            for (int place = 1; place <= house.fedSize; ++place) {
                const int member = house.fedRoster[place];
                ASSERT_TRUE(placed.insert(member).second) << member << " stands twice";
                ASSERT_EQ(game.characters[member].charFed, fed);
            }
        }
        // The set spans all houses, so 350 distinct members together with the check for duplicates
        // mean that each has exactly one place.
        ASSERT_EQ(placed.size(), 350u);
        for (const CharacterRecord& person : game.characters) ASSERT_GE(person.charAge, 18);
    }
    /// Whatever week it is: its match, its news, its bill and all who want to talk.
    void GoOnWithCareer(Random& chance) {
        GameState& game = *running;
        game.gamMode = game.gamActive;
        game.gamMeetings = 4;
        Visit(Screen::Calendar, 40);
        for (int visits = 0; visits < 12 && game.scene && game.screen != Screen::Title; ++visits) {
            const int screen = game.screen;
            // The calendar gets its first box, other screens a random one. Without boxes there is
            // nothing to draw from, and the pointer below has to bring the screen on.
            if (game.menuBoxes.Count() > 0) Press(screen == Screen::Calendar ? 1 : 1 + chance.Below(game.menuBoxes.Count()));
            // Alternates pointer down and up for at most 40 frames, so a screen that does not
            // react cannot hold up the round.
            for (int frame = 0; frame < 40 && game.screen == screen && game.scene; ++frame) {
                game.inputQueue.Push({.kind = frame % 2 == 0 ? InputKind::PointerDown : InputKind::PointerUp, .x = 300, .y = 200});
                Run(1);
            }
            // A match is not played out but left for the news.
            if (screen == Screen::Match) Visit(Screen::News, 20);
        }
        for (int screen : {Screen::Finances, Screen::NewDate, Screen::Calendar, Screen::Charts, Screen::CardSelect, Screen::Training, Screen::News, Screen::Feed}) Visit(screen, 30);
    }
    /// Through all in which the stores play a part.
    void LookRound(Random& chance) {
        GameState& game = StartAtTitle();
        ASSERT_EQ(game.screen, Screen::Title);
        // An ASSERT that fails in there leaves just CheckPeople. The round goes on, and the child
        // reports the failure through HasFailure at its end.
        CheckPeople();
        game.inputQueue.PlugPad("Pad");
        if (game.gamActive > Career::None) GoOnWithCareer(chance);
        game.gamMode = Career::None;
        for (int agenda : {Request::EditRoster, Request::Exhibition})
            for (int fed = 1; fed <= game.no_feds; ++fed) {
                game.screenAgenda = agenda, game.fed = fed;
                Visit(Screen::CharacterSelect, 4);
            }
        for (int tries = 0; tries < 8; ++tries) {
            game.screenAgenda = Request::EditRoster, game.editChar = 1 + chance.Below(350);
            Visit(Screen::Editor, 15);
        }
        for (int screen : {Screen::RosterSelect, Screen::Search, Screen::Options, Screen::Display, Screen::Controls, Screen::Title, Screen::Preview, Screen::Match}) Visit(screen, 30);
        Run(200);
    }
};

/// HOSTILE_STORES=300 FIRST_STORE=1000 tries others, and more of them.
int Asked(const char* name, int otherwise) {
    // atoi turns text that is no number into 0, which for HOSTILE_STORES means no attempts.
    const char* const asked = std::getenv(name);
    return asked ? std::atoi(asked) : otherwise;
}

}  // namespace

TEST_F(HostileStores, BreakNeitherTheStartNorAnyScreen) {
    const int first = Asked("FIRST_STORE", 0);
    std::string failed;  // told at the end, or the next child would take it for its own
    for (int mode : {Career::Wrestler, Career::Booker}) {
        KeepCareer(mode);
        std::map<std::string, std::string> good;
        for (const char* name : names) good[name] = ReadStore(name);
        // The program is dropped before the fork, so that every child starts one of its own from
        // the spoilt stores.
        running.reset();
        for (int number = first; number < first + Asked("HOSTILE_STORES", 6); ++number) {
            const pid_t child = fork();
            if (child == 0) {
                alarm(120);  // nothing may hang
                // The number is the seed, so FIRST_STORE=7 HOSTILE_STORES=1 repeats attempt 7
                // alone.
                Random chance(static_cast<std::uint64_t>(number));
                // The child before this one left its damage in the same folder, so the good stores
                // are put back first.
                std::filesystem::remove_all(folder);
                for (const auto& [name, text] : good) WriteStore(name, text);
                Spoil(chance);
                LookRound(chance);
                // _exit does not flush the streams, and without this the messages of a failed
                // check could be lost.
                std::fflush(stdout);
                _exit(HasFailure());
            }
            int result = 0;
            waitpid(child, &result, 0);
            // The status is nonzero after a failed check and also after a signal, such as a crash
            // or the alarm.
            if (result != 0) failed += " " + std::to_string(mode) + ":" + std::to_string(number);
        }
    }
    EXPECT_EQ(failed, "") << "career and number";
}
#endif
