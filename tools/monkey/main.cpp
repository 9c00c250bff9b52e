/// Lets somebody who has never seen a game play the real program, on every screen, and counts where he was.
///
///     monkey 7 100000              the monkey number 7, for so many frames, with everything in turn
///     monkey 7 100000 pads         only with keys, pads, fingers or mouse
///     monkey 7 100000 pads 20      he begins on this screen, and nobody leads him on; then what was saved has to be what is read again
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <map>
#include <optional>

#include "core/helpers.h"
#include "core/screens.h"
#include "hand.h"
#include "life.h"
#include "places.h"
#include "shell/start_up.h"
#include "stage/between.h"
#include "ui/screen_flow.h"

namespace {

struct Visit {
    std::uint64_t seed;
    int frames, screen;  ///< where it begins; 0 anywhere
    Tool tool;
};

/// By which a week is known from any other.
struct Week {
    int date = 0, bank = 0;
    double contracts = 0, houses = 0, stats = 0, health = 0;
    bool operator==(const Week&) const = default;
};

Week WeekOf(const GameState& game) {
    Week week{.date = 100 * game.gamYear + game.gamDate, .bank = game.gamBank};
    for (const CharacterRecord& person : game.characters) {
        week.contracts += person.id * person.charContract, week.houses += person.id * person.charFed, week.health += Rounded(person.charHealth * 100);
        for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) week.stats += person.id * person.charStat[stat];
    }
    return week;
}

std::string TextOf(const Week& week) {
    char text[200];
    std::snprintf(text, sizeof text, "week %d, bank %d, contracts %.0f, houses %.0f, stats %.0f, health %.0f", week.date, week.bank, week.contracts, week.houses, week.stats, week.health);
    return text;
}

class Monkey {
public:
    Monkey(const Visit& visit, std::string folder) : visit(visit), chance(visit.seed), folder(std::move(folder)) {}

    /// Answers whether the world stayed sound.
    bool Play() {
        while (played < visit.frames) {
            Start();
            Hand hand(visit.tool, visit.seed + static_cast<std::uint64_t>(played));
            if (visit.screen > 0) Stay(hand, visit.screen, 500 + chance.Below(8000));
            for (int visits = 0; visit.screen == 0 && visits < 40 && played < visit.frames && !game->quitting; ++visits) Stay(hand, LeastSeen(), 200 + chance.Below(600));
        }
        game.reset();
        return faults == 0;
    }
    void Print() const {
        for (const auto& [screen, count] : frames) std::printf("%-11s %4d %9d\n", toolNames[static_cast<int>(visit.tool)], screen, count);
    }

private:
    /// With the stores of last time, which may have been left in the middle of anything.
    void Start() {
        Build build;
        build.device = chance.OneIn(3) ? int(Device::Desktop) : chance.Below(Device::Television + 1);
        build.edition = 1 + chance.Below(2);
        build.mac = chance.OneIn(5);
        if (chance.OneIn(10)) std::filesystem::remove_all(folder);
        game.reset();
        game = std::make_unique<GameState>();
        game->random = Random(visit.seed + static_cast<std::uint64_t>(played));
        game->stores.KeepIn(folder);
        if (!game->OpenWindow({.width = 640 + chance.Below(400), .height = 480, .offscreen = true})) std::exit(2);
        game->soundPlayer.Open();
        StartUp(*game, build);
        while (game->screen == Screen::Loader) Frame();
        if (!game->notice.empty()) Complain(game->notice);
        if (game->gamActive == Career::None) return;
        Judge();
        if (lastSaved) std::fprintf(stderr, "read again: %s\n", TextOf(WeekOf(*game)).c_str());
        if (lastSaved && *lastSaved != WeekOf(*game)) Complain("saved was " + TextOf(*lastSaved) + ", and read " + TextOf(WeekOf(*game)));
    }
    int LeastSeen() {
        return *std::ranges::min_element(AllScreens(), {}, [&](int screen) { return frames[screen]; });
    }
    /// From there he goes wherever he finds a way.
    void Stay(Hand& hand, int goal, int patience) {
        std::fprintf(stderr, "%d: device %d, career %d, language %d, to %d\n", played, game->optDevice, game->gamActive, game->optLanguage, goal);
        GoTo(*game, goal);
        for (int stay = patience; stay > 0 && !game->quitting; --stay) {
            for (int i = chance.Below(3); i > 0; --i) hand.Fiddle(*game);
            Frame();
        }
        frames[goal] += 1;  // a place that sends him away at once is not tried for ever
    }
    void Frame() {
        alarm(120);
        game->ReadInput();
        BeginStep(game->ShownPictures());
        BeginStep(game->ShownTexts());
        const int screen = game->screen;
        PlayFrame(*game);
        if (chance.OneIn(6)) DrawBetween(chance.Real());
        if (game->screenPaused > 0) return;  // while he is away nothing happens
        played += 1;
        frames[screen] += 1;
        if (visit.screen > 0) NoteSaving();
        if (const std::string lost = FindLost(*game); !lost.empty()) Complain(lost);
        if (screen == Screen::Calendar && game->screen == screen && game->gamSaved == 1 && game->gotim == 5) Judge();
    }
    /// As a window shows what moves.
    void DrawBetween(double share) {
        PutBetween(game->ShownPictures(), share);
        PutBetween(game->ShownTexts(), share);
        game->Draw();
        PutBack(game->ShownPictures());
        PutBack(game->ShownTexts());
    }
    void NoteSaving() {
        auto now = std::filesystem::file_time_type::min();
        std::error_code none;
        for (const char* store : {"Characters", "Rosters", "Progress"}) now = std::max(now, std::filesystem::last_write_time(folder + "/" + store + ".json", none));
        if (std::exchange(savedAt, now) != now) lastSaved = WeekOf(*game);
    }
    void Judge() {
        if (const std::string fault = FindFault(*game); !fault.empty()) Complain(fault);
    }
    void Complain(const std::string& fault) {
        std::printf("FAULT seed %d frame %d screen %d, career %d of %d in house %d: %s\n", static_cast<int>(visit.seed), played, game->screen, game->gamMode, game->gamChar, game->characters[game->gamChar].charFed, fault.c_str());
        std::fflush(stdout);
        faults += 1;
    }

    Visit visit;
    Random chance;
    std::string folder;
    std::unique_ptr<GameState> game;
    std::map<int, int> frames;
    std::optional<Week> lastSaved;
    std::filesystem::file_time_type savedAt = std::filesystem::file_time_type::min();
    int played = 0, faults = 0;
};

Tool ToolNamed(const char* name) {
    for (int tool = 0; tool < 5; ++tool)
        if (std::strcmp(name, toolNames[tool]) == 0) return static_cast<Tool>(tool);
    std::fprintf(stderr, "nobody plays with %s\n", name);
    std::exit(2);
}

}  // namespace

int main(int count, char** words) {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    std::signal(SIGALRM, [](int) { std::abort(); });  // a frame that lasts minutes never ends
    const Visit visit{.seed = std::strtoull(count > 1 ? words[1] : "1", nullptr, 10), .frames = count > 2 ? std::atoi(words[2]) : 10000,
                      .screen = count > 4 ? std::atoi(words[4]) : 0, .tool = count > 3 ? ToolNamed(words[3]) : Tool::Everything};
    const std::string folder = (std::filesystem::temp_directory_path() / ("ringcraft-monkey-" + std::to_string(getpid()))).string();
    Monkey monkey(visit, folder);
    const bool sound = monkey.Play();
    monkey.Print();
    std::filesystem::remove_all(folder);
    return sound ? 0 : 1;
}
