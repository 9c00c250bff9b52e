/*
 * Builds the pages of the magazine. AddEvent sends weekly events to TellOfWeek and the others to
 * TellOfMatch, which opens a page, has the story written, applies its consequences and closes the
 * page. Former pages stay in the same list behind number no_events, and ChooseTitle and ChooseText
 * compare templates with the wording stored there, so that stories repeat as late as possible.
 * UnreportEvent takes back the last page but not its effects.
 */
#include "news/articles.h"

#include <algorithm>
#include <cmath>
#include <span>
#include <string_view>

#include "bodies/figure/pose_table.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "match/scene_cast.h"
#include "news/match_stories.h"
#include "news/pages.h"
#include "news/tales.h"
#include "news/week/events.h"
#include "news/week/telling.h"

namespace {

/// Of those who are gone only two things are told: that they had to leave, and who mourns them.
bool IsNews(const GameState& game, int character, int event) {
    return character == 0 || game.characters[character].charFed > Fed::Legends || event == Week::MemorialShow || event == Tale::MustLeave;
}

// ---- How the two on the cover stand ----

/// Neither bent nor in the air: his face has to be on the cover.
bool StandsStraight(const Pose& pose) {
    constexpr int lean = 20;
    const bool onHisFeet = pose[Slot::Hips].Y >= -15 && pose[Slot::Hips].Y <= 20;
    return onHisFeet && std::abs(pose[Slot::Hips].A) <= lean && std::abs(pose[Slot::Body].A) <= lean && pose[Slot::Body].F <= 1;
}

// Draws until a pose stands straight; when mostTries draws have failed, pose 1 is taken untested.
int DrawUprightPose(GameState& game) {
    constexpr int poses = 1058;
    for (int tries = 0; tries < mostTries; ++tries)
        if (const int number = Rnd(game, 1, poses); StandsStraight(PoseOf(game, number))) return number;
    return 1;
}

int ChooseCostume(const GameState& game, int character) {
    const int slot = game.gamMeetings > 0 ? FindCharacter(game, character) : 0;
    if (slot > 0) return game.players[slot].pCostume;  // after a match he still wears what he fought in
    return character > 0 ? game.characters[character].charRole : int(CostumeKind::Wrestling);
}

void Dress(GameState& game, NewsArticle& page, int character) {
    for (int portrait = 1; portrait <= 2; ++portrait) {
        page.eChar[portrait] = character;
        page.eCostume[portrait] = ChooseCostume(game, character);
        page.eAnim[portrait] = DrawUprightPose(game);
        page.eDir[portrait] = Rnd(game, -1, 1) < 0 ? -1 : 1;
    }
}

/// Who is hurt shows where.
void ShowInjury(GameState& game, NewsArticle& page, int portrait) {
    if (page.eChar[portrait] <= 0) return;
    int& pose = page.eAnim[portrait];
    switch (game.characters[page.eChar[portrait]].charInjured) {
        case Injury::Head: pose = 92; break;
        case Injury::Ribs: pose = 97; break;
        case Injury::Arm: pose = Rnd(game, 93, 94); break;
        case Injury::Leg: pose = Rnd(game, 98, 99); break;
    }
}

/// Behind the new magazine lie the pages of former ones, the latest first.
NewsArticle& AddPage(GameState& game) {
    constexpr int remembered = 200;
    auto& pages = game.articles;
    game.no_events += 1;
    pages.SetCount(std::max({pages.Count(), game.no_events, remembered}));
    // The last page moves to place no_events and those from there on slide back by one. With 200
    // pages and no_events just raised to 4, page 200 lands at 4 and 4 to 199 become 5 to 200.
    // Renew then starts 4 afresh, so the page lost is the oldest.
    std::rotate(pages.begin() + (game.no_events - 1), pages.end() - 1, pages.end());
    pages.SetCount(pages.Count());  // the moved ones get the number of their place
    return pages.Renew(game.no_events);
}

int TellOfMatch(GameState& game, int character, int event) {
    NewsArticle& page = OpenPage(game, character, event);
    CharacterRecord& person = game.characters[character];
    // The story is written before TakeConsequences changes the person, and ClosePage comes last,
    // when a new injury can show in the pose.
    WriteStory(game, page, {game, person, game.players[FindCharacter(game, character)]});
    TakeConsequences(game, person, event);
    ClosePage(game, page, character);
    return character;
}

bool IsOneSentence(std::string_view text) { return text.find(". ") == text.npos; }

/// Whether a page says this, whatever stands in the gaps. A gap holds no sentence.
bool Says(std::string_view page, std::string_view text) {
    for (bool first = true; ; first = false) {
        const std::size_t gap = std::min(text.find('{'), text.size());
        const std::string_view words = text.substr(0, gap);
        const bool last = gap == text.size();
        // The first piece must open the page, the last must close it, and those between are
        // searched in turn. For "{other} beat him." and the page "Bob beat him." the first piece
        // is empty; the last has 10 characters and is tried at 13 - 10 = 3, which leaves Bob for
        // the gap.
        const std::size_t at = first ? 0 : last ? page.size() - std::min(words.size(), page.size()) : page.find(words);
        if (at == page.npos || page.substr(at, words.size()) != words || !IsOneSentence(page.substr(0, at))) return false;
        if (last) return at + words.size() == page.size();
        page.remove_prefix(at + words.size());
        text.remove_prefix(text.find('}') + 1);
    }
}

/// How long ago readers were told this: 0 on a page of this magazine, and the more the longer.
int SinceTold(const GameState& game, const NewsArticle& page, std::string_view text) {
    constexpr int never = 1000;
    // Pages are searched from the front, so the first match is the latest telling. A number below
    // this page's own means the same magazine.
    for (const NewsArticle& other : game.articles)
        if (other.id != page.id && other.eEvent == page.eEvent && Says(other.eText, text)) return other.id < page.id ? 0 : other.id;
    return never;
}

}  // namespace

const char* ChooseTitle(const GameState& game, const NewsArticle& page, const Titles& titles) {
    const std::span known(titles.each, std::ranges::find(titles.each, nullptr));
    const auto isUsed = [&](const NewsArticle& other) {
        return other.id < page.id && std::ranges::any_of(known, [&](const char* title) { return Says(other.eSubline, title); });
    };
    // Titles take turns: with three titles and four earlier pages that used one of them, 4 % 3 = 1
    // picks the second. The list needs at least one title.
    return known[std::ranges::count_if(game.articles, isUsed) % known.size()];
}

const char* ChooseText(GameState& game, const NewsArticle& page, const std::vector<const char*>& texts) {
    std::vector<const char*> forgotten;
    int longest = -1;
    for (const char* text : texts) {
        const int since = SinceTold(game, page, text);
        // A text told longer ago throws out those found so far, an equal one joins them. Ages of
        // 0, 12 and 12 leave the last two to chance, while an untold text counts 1000 and beats
        // them. There must be at least one text.
        if (since > longest) longest = since, forgotten.clear();
        if (since == longest) forgotten.push_back(text);
    }
    return forgotten[game.random.Below(static_cast<int>(forgotten.size()))];
}

NewsArticle& OpenPage(GameState& game, int character, int event) {
    NewsArticle& page = AddPage(game);
    page.eEvent = game.characters[character].charEvent = event;
    if (character > 0) page.eHeadline = game.characters[character].charName;
    Dress(game, page, character);
    return page;
}

// Poses and limits are taken from the person as the story left him, so this belongs after its
// consequences.
void ClosePage(GameState& game, NewsArticle& page, int character) {
    for (int portrait = 1; portrait <= 2; ++portrait) ShowInjury(game, page, portrait);
    CheckStatLimits(game.characters[character]);
}

int AddEvent(GameState& game, int character, int event) {
    Trace(game, "Adding event " + std::to_string(event));
    if (!IsNews(game, character, event)) return 0;
    return event > Tale::NothingNew ? TellOfWeek(game, character, event) : TellOfMatch(game, character, event);
}

void UnreportEvent(GameState& game, int character) {
    // The first page of a magazine cannot be taken back.
    if (game.no_events <= 1) return;
    game.articles.Renew(game.no_events);  // nobody has read it
    game.no_events -= 1;
    CharacterRecord& person = game.characters[character];
    // With the page gone, the values jump to what the story made of them instead of being carried
    // over step by step.
    person.charStat = person.charNewStat;
    person.charHealth = person.charNewHealth;
    person.charSalary = person.charNewSalary;
    person.charContract = person.charNewContract;
}
