#include "news/articles.h"

#include <algorithm>
#include <cmath>
#include <string_view>

#include "bodies/figure/pose_table.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "match/scene_cast.h"
#include "news/pages.h"
#include "news/stories.h"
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

int DrawUprightPose(GameState& game) {
    constexpr int poses = 1058;
    for (int tries = 0; tries < 1000; ++tries)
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

NewsArticle& AddPage(GameState& game) {
    game.no_events += 1;
    game.articles.SetCount(std::max(game.articles.Count(), game.no_events));
    return game.articles.Renew(game.no_events);
}

int TellOfMatch(GameState& game, int character, int event) {
    NewsArticle& page = OpenPage(game, character, event);
    CharacterRecord& person = game.characters[character];
    WriteStory(game, page, {game, person, game.players[FindCharacter(game, character)]});
    TakeConsequences(game, person, event);
    ClosePage(game, page, character);
    return character;
}

/// A joke is known by its last words; the plain fact often ends with a name. Pages of older magazines lie behind those of the new one.
bool WasTold(const GameState& game, const NewsArticle& page, std::string_view text) {
    const std::string_view end = text.substr(text.rfind('}') + 1);
    return end.size() > 1 && std::ranges::any_of(game.articles, [&](const NewsArticle& other) {
        return other.id != page.id && other.eEvent == page.eEvent && other.eText.ends_with(end);
    });
}

}  // namespace

std::vector<const char*> FreshTexts(const GameState& game, const NewsArticle& page, std::vector<const char*> texts) {
    std::erase_if(texts, [&](const char* text) { return WasTold(game, page, text); });
    return texts;
}

NewsArticle& OpenPage(GameState& game, int character, int event) {
    NewsArticle& page = AddPage(game);
    page.eEvent = game.characters[character].charEvent = event;
    if (character > 0) page.eHeadline = game.characters[character].charName;
    Dress(game, page, character);
    return page;
}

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
    if (game.no_events <= 1) return;
    game.no_events -= 1;
    CharacterRecord& person = game.characters[character];
    person.charStat = person.charNewStat;
    person.charHealth = person.charNewHealth;
    person.charSalary = person.charNewSalary;
    person.charContract = person.charNewContract;
}
