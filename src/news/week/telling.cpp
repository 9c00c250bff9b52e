/*
 * Turns a numbered event into a finished page of the magazine. The rows of the story tables are
 * tried in table order, and the first one with the right number whose people can be found is told.
 * Finding comes before the page is opened, so a row that fails leaves no page behind. One News
 * travels through both halves: the finders fill in whom it is about, and the later steps read that
 * and work on the page.
 */
#include "news/week/telling.h"

#include <algorithm>
#include <set>

#include "news/pages.h"
#include "news/week/story_list.h"

namespace {

// Points into the tables instead of copying them, which holds because they are const and never
// grow. The tables are globals of other source files, so this must not run while globals are still
// being set up. Order within a table is kept, and decides which of several rows with one number
// comes first.
std::vector<const Story*> StoriesOfWeek() {
    std::vector<const Story*> all;
    for (const Stories* stories : {&woundStories, &formStories, &tradeStories, &lockerRoomStories, &houseStories, &businessStories, &playerStories})
        for (const Story& story : *stories) all.push_back(&story);
    return all;
}

/// Nobody has a page before everybody was found.
bool HasItsPeople(News& news) {
    // Stops at the first step that fails, so later finders are not even asked. That matters,
    // because a finder may act: LeaveForRival has already moved the man when it answers. A
    // condition therefore belongs before such a finder in its row.
    return std::ranges::all_of(news.story.steps, [&](const Step& step) { return !step.beforePage || step.does(news); }) && news.who > 0;
}

void Tell(News& news, int character) {
    // Opened for the character who was asked for, while the cover and the answer go by news.who,
    // whom a finder may have changed.
    NewsArticle& page = OpenPage(news.game, character, news.story.event);
    news.page = page.id;
    // With one person both places on the cover hold the same number; the next line replaces the
    // second only when there is another.
    page.eChar[1] = page.eChar[2] = news.who;
    if (news.other > 0) page.eChar[2] = news.other;
    // In the order of the row, which is how a deed placed before the words can change what they
    // say.
    for (const Step& step : news.story.steps)
        if (!step.beforePage) step.does(news);
    ClosePage(news.game, news.Page(), news.who);
}

}  // namespace

std::vector<int> EventsOfWeek() {
    // Several rows may share a number, such as 16 with and without a condition; the set keeps each
    // number once and puts them in ascending order.
    std::set<int> events;
    for (const Story* story : StoriesOfWeek()) events.insert(story->event);
    return {events.begin(), events.end()};
}

int TellOfWeek(GameState& game, int character, int event) {
    for (const Story* story : StoriesOfWeek()) {
        // A fresh News for each row, so that people found by a row that failed do not leak into
        // the next one.
        News news{game, *story, character};
        // The number is compared first. The other way round, the finders of unrelated stories
        // would run, and some of them move people.
        if (story->event != event || !HasItsPeople(news)) continue;
        Tell(news, character);
        return news.who;
    }
    return 0;
}
