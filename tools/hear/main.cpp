/// What people say, as it is heard: for authors, and for whoever reads everything at last.
///
///     hear 267              a speech, a lesson or an angle, with both answers to its question
///     hear 200 237          all from one number to another
///     hear meeting 5        in a wrestler's career; office 5 in a booker's; contract 2, office-contract 2
///     hear news 17          a story of the week, with its wordings
///     hear all
///
/// Below come the wordings that are only heard by touch, in another language, with other contracts or in another career.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <set>

#include "news/week/telling.h"
#include "promos/promo_catalogue.h"
#include "rehearsal.h"

namespace {

struct Kind { const char* name; Shelf shelf; };
constexpr Kind kinds[] = {
    {"ring", Shelf::Ring}, {"meeting", Shelf::WrestlersMeetings}, {"office", Shelf::BookersMeetings}, {"contract", Shelf::WrestlersContracts},
    {"office-contract", Shelf::BookersContracts}};

bool HasQuestion(const std::vector<std::string>& heard) {
    return std::ranges::any_of(heard, [](const std::string& line) { return line.starts_with("? "); });
}

void Print(Rehearsal& rehearsal, const Kind& kind, const Script::Scene& scene) {
    std::printf("\n%s %d  %s\n", kind.name, scene.id, kind.shelf == Shelf::Ring ? FindPromo(scene.id).promoTitle : "");
    std::set<std::string> known;
    int count = 0;
    for (const Way& way : WaysOf(kind.shelf, scene)) {
        const bool first = ++count == 1, usual = count <= 2;
        const auto heard = rehearsal.Play(kind.shelf, scene, way);
        for (const std::string& line : heard) {
            if (!known.insert(line).second || (!usual && line.starts_with("    "))) continue;
            std::printf("  %s%s\n", first || way.language == Language::English ? "" : "      ", line.c_str());
        }
        if (first && HasQuestion(heard)) std::printf("  -- or --\n");
        if (!rehearsal.fault.empty() && known.insert(rehearsal.fault).second) std::printf("  !! %s\n", rehearsal.fault.c_str());
    }
}

void PrintNews(Rehearsal& rehearsal, int first, int last) {
    for (int event : EventsOfWeek()) {
        if (event < first || event > last) continue;
        std::printf("\nnews %d\n", event);
        for (const std::string& line : rehearsal.Read(event)) std::printf("  %s\n", line.c_str());
    }
}

}  // namespace

int main(int argc, char** argv) {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    std::vector<std::string> words(argv + 1, argv + argc);
    if (words.empty()) return std::fprintf(stderr, "usage: hear [meeting|office|contract|office-contract|news] FIRST [LAST], or hear all\n"), 2;
    const auto named = std::ranges::find(kinds, words[0], &Kind::name);
    const bool all = words[0] == "all", news = words[0] == "news";
    if (news || named != std::end(kinds)) words.erase(words.begin());
    const int first = words.empty() || all ? 0 : std::atoi(words[0].c_str()), last = words.size() > 1 ? std::atoi(words[1].c_str()) : first > 0 ? first : 9999;
    Rehearsal rehearsal;
    if (news) return PrintNews(rehearsal, first, last), 0;
    for (const Kind& kind : kinds) {
        if (!all && &kind != (named != std::end(kinds) ? named : kinds)) continue;
        for (const Script::Scene* scene : ScenesOf(kind.shelf))
            if (scene->id >= first && scene->id <= last) Print(rehearsal, kind, *scene);
    }
}
