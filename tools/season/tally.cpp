/*
 * Counts how often each numbered speech, talk and story comes on during play, and lists those that
 * never came. The table `kinds` ties each name to a function that tells what is on now and another
 * that lists what could come. Look compares the current Moment with the one shown before and
 * counts a change; Tell sets the counts against the full lists. Look has to run in each frame, or
 * short moments and the gaps between them are missed.
 */
#include "tally.h"

#include <set>

#include "bodies/anim.h"
#include "core/game_state.h"
#include "news/match_stories.h"
#include "news/week/telling.h"
#include "promos/scene_list.h"

namespace {

using Moment = Tally::Moment;

/// `now` answers what is on, 0 when nothing is.
struct Kind {
    // Also the key into Tally::counts, so two kinds must not share a name.
    const char* name;
    Moment (*now)(const GameState&);
    std::vector<int> (*all)();
};

Moment Spoken(const GameState& game, Range numbers) { return {game.screen == Screen::Match && numbers.Has(game.matchPromo) ? game.matchPromo : 0}; }

std::vector<int> Written(Shelf shelf, Range numbers) {
    std::vector<int> written;
    for (const Script::Scene* scene : ScenesOf(shelf))
        if (numbers.Has(scene->id)) written.push_back(scene->id);
    return written;
}

Moment TalkedAbout(const GameState& game, int career) { return {game.screen == Screen::Meeting && game.gamMode == career ? game.matchPromo : 0}; }

/// The page that lies open.
Moment Read(const GameState& game, bool afterMatch) {
    // Week and match news share a screen; gamMeetings tells them apart. The page goes along as the
    // occasion, so the same event on two neighbouring pages counts twice.
    const bool reads = game.screen == Screen::News && afterMatch == (game.gamMeetings > 0) && game.foc >= 1 && game.foc <= game.no_events;
    return reads ? Moment{game.articles[game.foc].eEvent, game.foc} : Moment{};
}

std::vector<int> EventsOfMatch() {
    std::set<int> events;
    for (const Story& story : MatchStories()) events.insert(story.event);
    // 0 stands for nothing being on and would otherwise be told as never come.
    events.erase(0);
    return {events.begin(), events.end()};
}

constexpr const char *newsOfWeek = "news of a week", *newsOfMatch = "news of a match";
constexpr const char *inTheRing = "speeches", *breakIns = "angles", *toWrestlers = "a wrestler's visitors", *toBookers = "a booker's visitors";

constexpr Range speeches{200, 299}, angles{300, 399}, allTopics{1, 1999};

// Tell writes its paragraphs in the order of these rows.
constexpr Kind kinds[] = {
    {inTheRing, [](const GameState& game) { return Spoken(game, speeches); }, [] { return Written(Shelf::Ring, speeches); }},
    {breakIns, [](const GameState& game) { return Spoken(game, angles); }, [] { return Written(Shelf::Ring, angles); }},
    {toWrestlers, [](const GameState& game) { return TalkedAbout(game, Career::Wrestler); }, [] { return Written(Shelf::WrestlersMeetings, allTopics); }},
    {toBookers, [](const GameState& game) { return TalkedAbout(game, Career::Booker); }, [] { return Written(Shelf::BookersMeetings, allTopics); }},
    {newsOfWeek, [](const GameState& game) { return Read(game, false); }, EventsOfWeek},
    {newsOfMatch, [](const GameState& game) { return Read(game, true); }, EventsOfMatch},
};

}  // namespace

void Tally::Look(const GameState& game) {
    for (const Kind& kind : kinds) {
        Count& count = counts[kind.name];
        // The last sight is replaced even when nothing is on. So 0, 250, 250, 0, 250 counts 250
        // twice; without the 0 between, a speech that follows itself counts once.
        const Moment now = kind.now(game), before = std::exchange(count.shown, now);
        if (now.number != 0 && now != before) count.times[now.number] += 1;
    }
}

int Tally::NewsOf(std::initializer_list<int> events) const {
    int sum = 0;
    // An event that came in both kinds of news is summed over both.
    for (const char* kind : {newsOfWeek, newsOfMatch})
        for (const int event : events)
            if (const auto found = counts.find(kind); found != counts.end() && found->second.times.contains(event)) sum += found->second.times.at(event);
    return sum;
}

int Tally::SumOf(std::initializer_list<const char*> kinds) const {
    int sum = 0;
    for (const char* kind : kinds)
        if (const auto found = counts.find(kind); found != counts.end())
            for (const auto& [number, often] : found->second.times) sum += often;
    return sum;
}

int Tally::Stories() const { return SumOf({newsOfWeek, newsOfMatch}); }
int Tally::Talks() const { return SumOf({inTheRing, breakIns, toWrestlers, toBookers}); }

// Takes over the counts alone; `shown` stays, as it belongs to the game that is being looked at.
void Tally::Add(const Tally& other) {
    for (const auto& [name, count] : other.counts)
        for (const auto& [number, times] : count.times) counts[name].times[number] += times;
}

std::string Tally::Tell() const {
    std::string told;
    for (const Kind& kind : kinds) {
        const auto found = counts.find(kind.name);
        const std::map<int, int> times = found != counts.end() ? found->second.times : std::map<int, int>();
        if (times.empty()) continue;  // not in this career
        std::string never;
        told += std::string("  ") + kind.name + ":";
        for (const auto& [number, often] : times) told += " " + std::to_string(number) + " x" + std::to_string(often);
        for (const int number : kind.all())
            if (!times.contains(number)) never += " " + std::to_string(number);
        told += (never.empty() ? "" : "; never" + never) + "\n";
    }
    return told;
}
