/*
 * Checks the stage's pictures, the stores on disk, the letters, the input queue and the sound
 * player without opening a window. The store tests keep their files in a Shelf, a Stores object
 * with a scratch folder, and play a restart by opening a second Stores on the same folder. Several
 * files are saved together by calling Gather, then Save for each file, then Commit; a lone Save
 * stands for itself. Crashes are imitated by leaving half-finished files behind, and in two tests
 * by a forked process that ends without cleaning up.
 */
#include <gtest/gtest.h>

#ifndef _WIN32
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#endif

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <set>

#include "core/game_state.h"
#include "stage/between.h"
#include "stage/letters.h"

namespace fs = std::filesystem;

namespace {

// Binary mode keeps the bytes as they are, so that cut files can be compared exactly. A file that
// cannot be opened gives an empty string, just as an empty file does.
std::string Read(const fs::path& path) {
    std::ifstream file(path, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
}

/// Stores in a folder of their own, which goes with the test.
struct Shelf : Stores {
    // Clears the folder first, because a run that was killed never reached the destructor and its
    // files would spoil the counts. The folder member is declared further down but is already set
    // when this body runs.
    Shelf() {
        fs::remove_all(folder);
        fs::create_directories(folder);
        KeepIn(folder.string());
    }
    ~Shelf() { fs::remove_all(folder); }
    fs::path File(const std::string& name) const { return folder / name; }
    int FileCount() const {
        // The .lock file is left out, so the counts in the tests speak of stores and their remains
        // alone.
        return static_cast<int>(std::count_if(fs::directory_iterator(folder), {}, [](const fs::directory_entry& file) { return file.path().filename() != ".lock"; }));
    }
    // Named after the running test, so tests do not meet in one folder. Two Shelf objects in the
    // same test do share it, and the later one empties it for both.
    fs::path folder = fs::temp_directory_path() / ("ringcraft-" + std::string(testing::UnitTest::GetInstance()->current_test_info()->name()));
};

// Holds what is easily lost in writing and reading: an empty row between full ones, a fraction,
// quotation marks, a line break and a letter outside ASCII.
Store SavedCareer() {
    Store store;
    store.Set("gamDate", 17);
    store.Set("charR", std::vector<std::vector<double>>{{1, 0.05}, {}, {2}});
    store.Set("charName", std::vector<std::string>{"Rex \"the\" Wall", "Åsa\n"});
    return store;
}

// Takes out whatever waits in the queue, also events of other kinds, so a second call counts just
// what was pushed since the first.
int Kinds(InputQueue& queue, InputKind kind) {
    int count = 0;
    for (InputEvent event; queue.Next(event);) count += event.kind == kind;
    return count;
}

}  // namespace

TEST(Clip, TakesItsPictureOffTheStageWhenItGoes) {
    GameState game;
    Clip logo(game, "GameLogo");
    EXPECT_EQ(game.ShownPictures().size(), 1u);
    // Assigning an empty Clip gives up the picture at once; the test need not wait for the end of
    // the scope.
    logo = {};
    EXPECT_TRUE(game.ShownPictures().empty());
    // The death test runs the statement in a process of its own, so the test itself lives on after
    // the abort.
    EXPECT_DEATH(logo->x = 1, "not on the stage");
}

// A step is drawn in three calls: BeginStep notes where things stand, PutBetween shows them part
// of the way to where they were moved since, and PutBack restores the places at the end of the
// step. Game code must not go on from places in between, or the movement would drift.
TEST(Between, KeepsJointsClosedAndTurnsAWholeManAround) {
    GameState game;
    Clip upperArm(game, "Bicep01"), forearm(game, "Forearm01"), spark(game, "BackArrow");
    // A plain pointer to another picture. It has to be cleared when that picture goes, which the
    // end of this test checks.
    forearm->hangsOn = &*upperArm;
    forearm->MoveTo(0, 40);
    spark->visible = false;

    BeginStep(game.ShownPictures());
    upperArm->MoveTo(20, 0);
    upperArm->turn = -90;
    // Both ends of the step have the forearm 40 from the upper arm: (0, 40) from (0, 0), then (60,
    // 0) from (20, 0). Blending the places alone would give (30, 20) against (10, 0), a distance
    // of about 28, and the arm would shrink in the middle of the turn.
    forearm->MoveTo(60, 0);
    spark->MoveTo(30, 30);
    // Hidden when the step began and shown now, so there is no earlier place to come from and it
    // must stand at 30 at once, not at 15.
    spark->visible = true;
    PutBetween(game.ShownPictures(), 0.5);
    EXPECT_NEAR(upperArm->x, 10, 1e-9);
    EXPECT_NEAR(std::hypot(forearm->x - upperArm->x, forearm->y), 40, 1e-9) << "as long as ever, halfway through a quick turn";
    EXPECT_EQ(spark->x, 30) << "what appears has no way";
    PutBack(game.ShownPictures());
    EXPECT_EQ(forearm->x, 60);

    upperArm->MoveTo(0, 0);
    upperArm->turn = 0;
    forearm->MoveTo(10, 40);
    BeginStep(game.ShownPictures());
    // Turning round changes the sign of scaleX. A tenth of the way from 10 to -10 would be 8, with
    // the man half folded; the new side has to show from the start.
    upperArm->scaleX = forearm->scaleX = -1;
    forearm->x = -10;
    PutBetween(game.ShownPictures(), 0.1);
    EXPECT_NEAR(forearm->x, -10, 1e-9) << "never half mirrored";

    upperArm = {};
    EXPECT_EQ(forearm->hangsOn, nullptr);
}

// Without glides a jump of 400 is shown at its end at once; with it, half a step from 0 shows 200.
// The gliding text also changes its words during the step, which must not make it count as
// something new.
TEST(Between, ShowsWhatIsDraggedOnItsWayHoweverFarItGoes) {
    GameState game;
    Clip plate(game, "MenuBox"), man(game, "BackArrow");
    TextField name(game), caption(game);
    plate->glides = name->glides = true;
    name->text = caption->text = "Rex";
    BeginStep(game.ShownPictures());
    BeginStep(game.ShownTexts());
    plate->x = man->x = name->x = caption->x = 400;
    name->text = "Otto";
    PutBetween(game.ShownPictures(), 0.5);
    PutBetween(game.ShownTexts(), 0.5);
    EXPECT_EQ(plate->x, 200);
    EXPECT_EQ(name->x, 200) << "the plate carries whatever stands on it";
    EXPECT_EQ(man->x, 400);
    EXPECT_EQ(caption->x, 400);
}

TEST(Store, ReturnsWhatWasSaved) {
    Shelf shelf;
    ASSERT_TRUE(shelf.Save("Career", SavedCareer()));
    Store read;
    ASSERT_EQ(shelf.Load("Career", read), StoreState::Loaded);
    int date = 0;
    std::vector<std::vector<double>> red;
    std::vector<std::string> names;
    EXPECT_TRUE(read.Get("gamDate", date) && read.Get("charR", red) && read.Get("charName", names));
    EXPECT_EQ(date, 17);
    EXPECT_EQ(red, (std::vector<std::vector<double>>{{1, 0.05}, {}, {2}}));
    EXPECT_EQ(names[1], "Åsa\n");
    // A value of another kind makes Get return false and leaves the target alone, so date still
    // holds 17 afterwards.
    EXPECT_FALSE(read.Get("charName", date)) << "a text is no number";
    EXPECT_EQ(date, 17);
}

// Tries each length from nothing up to two bytes short of the whole file. Each cut must be
// reported as Damaged, with the broken bytes moved to Career.damaged, so that the next Load finds
// the store Missing.
TEST(Store, CutOffAnywhereIsKeptAsideAndNeverHalfRead) {
    Shelf shelf;
    shelf.Save("Career", SavedCareer());
    const std::string whole = Read(shelf.File("Career.json"));
    for (std::size_t length = 0; length < whole.size() - 1; ++length) {
        std::ofstream(shelf.File("Career.json"), std::ios::binary) << whole.substr(0, length);
        // Filled beforehand, so that IsEmpty proves Load threw away the old content and left no
        // half-read values.
        Store read = SavedCareer();
        ASSERT_EQ(shelf.Load("Career", read), StoreState::Damaged) << "cut after " << length;
        ASSERT_TRUE(read.IsEmpty());
        ASSERT_EQ(Read(shelf.File("Career.damaged")), whole.substr(0, length));
        ASSERT_NE(shelf.Problem(), "");
        ASSERT_EQ(shelf.Load("Career", read), StoreState::Missing);
        // Frees the name for the next round, which looks for its own remains under Career.damaged
        // again.
        fs::remove(shelf.File("Career.damaged"));
    }
}

/// The program dies between two of the steps of a save: people, houses and career are all of the week before, or all of this one.
TEST(Store, ChangesSeveralFilesTogetherOrNotAtAll) {
    Shelf shelf;
    Store week;
    // Saves one number under two names as one change. The result of Commit tells whether the
    // change succeeded as a whole.
    const auto saveBoth = [&](int number) {
        week.Set("week", number);
        shelf.Gather();
        shelf.Save("Characters", week);
        shelf.Save("Rosters", week);
        return shelf.Commit();
    };
    ASSERT_TRUE(saveBoth(1) && saveBoth(2));
    // Two files are left after two weeks: neither the files being prepared nor the mark may stay
    // behind.
    EXPECT_EQ(shelf.FileCount(), 2);
    // The bytes of week 2 are kept and the disk goes back to week 1, so the two weeks can be told
    // apart when the remains of a crash are laid out by hand.
    const std::string second = Read(shelf.File("Characters.json"));
    ASSERT_TRUE(saveBoth(1));
    // A fresh Stores on the same folder stands for the next start of the program. Finding nothing
    // would give 0, which is neither of the weeks.
    const auto weekAfterRestart = [&](const char* name) {
        Stores next;
        next.KeepIn(shelf.Folder());
        Store read;
        int found = 0;
        next.Load(name, read);
        read.Get("week", found);
        return found;
    };
    // Puts week 2 beside week 1, as if the program had died after preparing the files. They do not
    // count until Ready.json names them.
    for (const char* name : {"Characters", "Rosters"}) std::ofstream(shelf.File(std::string(name) + ".json.ready")) << second;
    EXPECT_EQ(weekAfterRestart("Characters"), 1) << "died before the mark";
    // This mark is the turning point: with it the next start finishes the change for both names,
    // without it the old week stands.
    std::ofstream(shelf.File("Ready.json")) << "{\"Characters\": 1, \"Rosters\": 1}";
    EXPECT_EQ(weekAfterRestart("Characters"), 2) << "died after the mark";
    EXPECT_EQ(weekAfterRestart("Rosters"), 2);
}

TEST(Store, StaysOfOneWeekWhileOneOfSeveralFilesCannotBeReplaced) {
    constexpr const char* names[] = {"Characters", "Rosters"};
    Shelf shelf;
    const auto save = [&](int number) {
        Store week;
        week.Set("week", number);
        shelf.Gather();
        for (const char* name : names) shelf.Save(name, week);
        return shelf.Commit();
    };
    // Asks two views of the folder: the running Stores, which must give back the newest week even
    // if it could not be written, and a restarted one, which can know just what reached the disk.
    const auto expectBoth = [&](int week, int weekAfterRestart) {
        Stores next;
        next.KeepIn(shelf.Folder());
        for (Stores* stores : {static_cast<Stores*>(&shelf), &next})
            for (const char* name : names) {
                Store read;
                int found = 0;
                EXPECT_EQ(stores->Load(name, read), StoreState::Loaded) << name;
                EXPECT_TRUE(read.Get("week", found) && found == (stores == &next ? weekAfterRestart : week)) << name << " is of week " << found;
            }
    };
    // A folder with something in it, under the name of the store, cannot be replaced by renaming a
    // file over it.
    fs::create_directories(shelf.File("Rosters.json") / "in the way");
    EXPECT_FALSE(save(3));
    EXPECT_NE(shelf.Problem(), "");
    // Week 3 was committed though one file could not take its place, so a restart also finds 3 for
    // both names.
    expectBoth(3, 3);
    EXPECT_FALSE(save(4)) << "the third week still waits for its place";
    expectBoth(4, 3);
    fs::remove_all(shelf.File("Rosters.json"));
    // Clearing the way writes nothing by itself. Week 4 is still held by the running program, and
    // a restart still gives 3.
    expectBoth(4, 3);
    Store week;
    week.Set("week", 4);
    // Saving one file of the failed group has to write the other as well; Characters of week 4
    // beside Rosters of week 3 would be a mixed week.
    EXPECT_TRUE(shelf.Save("Characters", week)) << "the other one comes along";
    expectBoth(4, 4);
    EXPECT_EQ(shelf.Problem(), "");
}

/// A disk that was full for a moment costs nobody his work, and mixes no weeks.
TEST(Store, SavesWhatFailedWithTheNextOfItsMoment) {
    Shelf shelf;
    // Loads before it changes, as the game does. After a failed save Load must hand out the
    // unsaved state, or the second edit would be built on the old file and lose the first.
    const auto change = [&](const char* name, const char* what) {
        Store store;
        shelf.Load(name, store);
        store.Set(what, 1);
        return shelf.Save(name, store);
    };
    const auto isOnDisk = [&](const char* name, const char* what) { return Read(shelf.File(std::string(name) + ".json")).find(what) != std::string::npos; };
    for (const bool together : {false, true}) {
        // Neither text is contained in "another edit", so the search in the file cannot take one
        // edit for the other.
        const char* const first = together ? "a week" : "an edit";
        // A lone save writes to a .new file first and a gathered one to .ready, so each round
        // blocks the name its own way of saving needs.
        const fs::path inTheWay = shelf.File(together ? "Characters.json.ready" : "Characters.json.new");
        fs::create_directories(inTheWay / "something");
        if (together) shelf.Gather(), change("Rosters", first);
        const bool saved = change("Characters", first);
        EXPECT_FALSE(together ? shelf.Commit() : saved);
        EXPECT_TRUE(change("Options", first)) << "what has nothing to do with it";
        EXPECT_NE(shelf.Problem(), "");
        fs::remove_all(inTheWay);
        EXPECT_TRUE(change("Characters", "another edit"));
        EXPECT_TRUE(isOnDisk("Characters", first) && isOnDisk("Characters", "another edit"));
        // Only the second round gathered Rosters with Characters. In the first it was never saved,
        // so its missing file reads as empty and the search finds nothing.
        EXPECT_EQ(isOnDisk("Rosters", first), together);
        EXPECT_EQ(shelf.Problem(), "");
    }
}

#ifndef _WIN32
// The child is the first to save and so owns the folder; the parent may load but not save while
// the child lives. After the child has ended the parent may save, unless the child saved again
// after the parent had loaded: writing the older career back would undo that.
TEST(Store, BelongsToTheProgramThatOpenedItFirst) {
    for (const bool firstGoesOn : {false, true}) {
        Shelf shelf;
        int first[2], second[2];
        // One pipe leads from child to parent, the other back. Each call gives 0 or -1, so the sum
        // is 0 only if both succeeded.
        ASSERT_EQ(pipe(first) + pipe(second), 0);
        const pid_t child = fork();
        char word = 0;
        if (child == 0) {
            // Has the same folder as the parent's Shelf, since the test name is the same, and
            // empties it before the first save.
            Shelf own;
            own.Save("Career", SavedCareer());
            const bool told = write(first[1], "1", 1) == 1 && read(second[0], &word, 1) == 1;
            if (told && firstGoesOn) own.Save("Career", SavedCareer());
            // Leaves without destructors, so the folder and the career stay for the parent, and
            // without running the rest of the tests a second time.
            _exit(0);
        }
        // Waits until the child has saved; otherwise the parent could come first and own the
        // folder itself.
        ASSERT_EQ(read(first[0], &word, 1), 1);
        Store career;
        EXPECT_EQ(shelf.Load("Career", career), StoreState::Loaded);
        EXPECT_FALSE(shelf.Save("Career", Store()));
        EXPECT_NE(shelf.Problem().find("already open"), std::string::npos);
        ASSERT_EQ(write(second[1], "2", 1), 1);
        waitpid(child, nullptr, 0);
        EXPECT_EQ(shelf.Save("Career", career), !firstGoesOn) << "what the other one saved since is never undone";
        EXPECT_EQ(shelf.Problem().empty(), !firstGoesOn);
        for (int end : {first[0], first[1], second[0], second[1]}) close(end);
    }
}

/// The real thing: a program that saves week after week is killed at any moment.
TEST(Store, IsOfOneWeekHoweverOftenTheProgramIsKilled) {
    // Each round starts a child that saves three files a week, kills it and looks at what a
    // restart finds. The week may be any, but all three files must agree on it.
    constexpr int kills = 60;
    constexpr const char* names[] = {"Characters", "Rosters", "Progress"};
    Shelf shelf;
    int latest = 0;
    for (int kill = 0; kill < kills; ++kill) {
        const pid_t child = fork();
        if (child == 0) {
            Stores stores;
            stores.KeepIn(shelf.Folder());
            // Has no end of its own; the kill ends it. Counting goes on from the week last found
            // on disk.
            for (int week = latest + 1;; ++week) {
                stores.Gather();
                for (const char* name : names) {
                    Store store;
                    store.Set("week", week);
                    // Makes the files long, so writing takes up more of the time and more kills
                    // fall into the middle of a save.
                    store.Set("filler", std::vector<int>(2000, week));
                    stores.Save(name, store);
                }
                stores.Commit();
            }
        }
        const int patience = latest == 0 ? 4000 * kill : 0;  // a busy machine needs longer for its first save
        // Spreads the kills over different moments, in microseconds: round 30 gives 11310 % 9000 =
        // 2310, so 3310 in all once a week has been saved.
        usleep(static_cast<useconds_t>(1000 + 377 * kill % 9000 + patience));
        ::kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        Stores next;
        next.KeepIn(shelf.Folder());
        std::set<int> weeks;
        for (const char* name : names) {
            Store read;
            int week = 0;
            // Missing is allowed: a child killed before its first commit leaves nothing, and week
            // is then 0 for all three names.
            ASSERT_NE(next.Load(name, read), StoreState::Damaged);
            read.Get("week", week);
            weeks.insert(week);
        }
        ASSERT_EQ(weeks.size(), 1u) << "two weeks are mixed after kill " << kill;
        latest = *weeks.begin();
    }
    // If no child ever got as far as a commit, each round would agree on week 0 and the test would
    // prove nothing.
    EXPECT_GT(latest, 0);
}
#endif

// The brackets match, so it is the nesting and not a missing end that is refused. A reader that
// calls itself for each bracket could run out of stack here.
TEST(Store, SetsAsideWhatIsNestedWithoutEnd) {
    Shelf shelf;
    std::ofstream(shelf.File("Career.json")) << "{\"a\": " << std::string(100000, '[') << std::string(100000, ']') << "}";
    Store read;
    EXPECT_EQ(shelf.Load("Career", read), StoreState::Damaged);
}

TEST(Store, NamesAllThatIsWrongUntilItIsMended) {
    Shelf shelf;
    Store read;
    for (const char* name : {"Options", "Career"}) std::ofstream(shelf.File(std::string(name) + ".json")) << "x", shelf.Load(name, read);
    EXPECT_NE(shelf.Problem().find("Options"), std::string::npos);
    EXPECT_NE(shelf.Problem().find("Career"), std::string::npos);
    // A successful save mends just the store it names; the complaint about the other one has to
    // stay until its own turn.
    shelf.Save("Options", read);
    EXPECT_EQ(shelf.Problem().find("Options"), std::string::npos);
    shelf.Save("Career", read);
    EXPECT_EQ(shelf.Problem(), "");
}

// Three kinds of damage: no JSON at all, JSON that is not an object, and an object holding another
// object. All three files must remain, so a later one may not replace an earlier one.
TEST(Store, KeepsEveryDamagedFile) {
    Shelf shelf;
    for (const char* text : {"one", "[2]", "{\"a\": {}}"}) {
        std::ofstream(shelf.File("Options.json")) << text;
        Store read;
        EXPECT_EQ(shelf.Load("Options", read), StoreState::Damaged);
    }
    EXPECT_EQ(shelf.FileCount(), 3);
}

// A half-written .new file is no store: Load passes over it, and the next save uses up the name,
// leaving one file.
TEST(Store, SurvivesACrashWhileItIsSaved) {
    Shelf shelf;
    shelf.Save("Career", SavedCareer());
    std::ofstream(shelf.File("Career.json.new")) << "{\"gamDa";
    Store read;
    EXPECT_EQ(shelf.Load("Career", read), StoreState::Loaded);
    EXPECT_TRUE(shelf.Save("Career", read));
    EXPECT_EQ(shelf.FileCount(), 1);
}

TEST(Store, SaysWhenItCannotSave) {
    Shelf shelf;
    std::ofstream(shelf.File("wall")) << "a file where the folder should be";
    shelf.KeepIn(shelf.File("wall").string());
    EXPECT_FALSE(shelf.Save("Career", SavedCareer()));
    EXPECT_NE(shelf.Problem(), "");
}

#ifndef _WIN32
TEST(Store, TellsWhereItLiesWithoutAHome) {
    const char* data = std::getenv("XDG_DATA_HOME");
    const std::string before = data ? data : "";
    // No folder can be made below /dev/null, which stands for a machine without a usable home.
    // Folder must still give an absolute path, and Problem must name it.
    setenv("XDG_DATA_HOME", "/dev/null", 1);
    Stores homeless;
    EXPECT_TRUE(fs::path(homeless.Folder()).is_absolute());
    EXPECT_NE(homeless.Problem().find(homeless.Folder()), std::string::npos);
    // The old value was copied before setenv, which may invalidate the pointer from getenv. A
    // variable that was not set is removed again, since empty is not the same as unset.
    data ? setenv("XDG_DATA_HOME", before.c_str(), 1) : unsetenv("XDG_DATA_HOME");
}
#endif

TEST(Letters, OfAnySizeKeepNoFileOpen) {
    // Counts the entries Linux lists for this process. The listing itself holds one open, but it
    // does so both times and drops out of the comparison.
    const auto openFiles = [] { return std::distance(std::filesystem::directory_iterator("/proc/self/fd"), {}); };
    Letters letters;
    const auto before = openFiles();
    // Forty sizes in two scripts; a file kept open for each would show clearly in the count.
    for (int size = 20; size < 60; ++size)
        for (const char32_t letter : {U'A', U'王'}) EXPECT_GT(letters.Face(Font::Comic, size).Advance(letter), size / 4);
    EXPECT_EQ(openFiles(), before) << "whoever changes the size of the window could not save any more";
}

TEST(Input, TheFirstFingerMovesThePointerAndTheSecondDoesNot) {
    InputQueue queue;
    queue.Push({.kind = InputKind::FingerDown, .id = 4, .x = 10, .y = 20});
    // This finger has the lower id but came second. The order of arrival decides, not the id, so
    // lifting it may not release the pointer.
    queue.Push({.kind = InputKind::FingerDown, .id = 2, .x = 300, .y = 20});
    queue.Push({.kind = InputKind::FingerMove, .id = 4, .x = 11, .y = 20});
    EXPECT_EQ(queue.PointerX(), 11);
    queue.Push({.kind = InputKind::FingerUp, .id = 2, .x = 300, .y = 20});
    EXPECT_EQ(Kinds(queue, InputKind::PointerUp), 0);
    queue.Push({.kind = InputKind::FingerUp, .id = 4, .x = 11, .y = 20});
    EXPECT_EQ(Kinds(queue, InputKind::PointerUp), 1);
}

TEST(Sound, IsNotedThoughNothingIsHeard) {
    SoundPlayer player;
    player.Play("Pain01", 0.5);
    player.PlayMusic("Theme01", 0.8);
    // Taking the list also empties it, so each sound is handed out once.
    const std::vector<PlayedSound> played = player.TakePlayed();
    ASSERT_EQ(played.size(), 2u);
    EXPECT_EQ(played[0].name, "Pain01");
    EXPECT_EQ(played[0].volume, 0.5);
    EXPECT_TRUE(player.TakePlayed().empty());
}
