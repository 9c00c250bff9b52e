#include "promos/play_script.h"

#include <algorithm>
#include <span>

#include "contracts/contract_course.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "promos/choices.h"
#include "promos/scene_list.h"
#include "promos/script_texts.h"
#include "promos/speech.h"
#include "promos/speech_bubble.h"
#include "promos/speech_ids.h"
#include "promos/speech_memory.h"

using namespace Script;

namespace {

using Rows = std::span<const Row>;

Shelf ShelfOf(const GameState& game) {
    const bool books = game.gamMode == Career::Booker;
    if (game.screen == Screen::Meeting) return books ? Shelf::BookersMeetings : Shelf::WrestlersMeetings;
    if (game.screen == Screen::Negotiations) return books ? Shelf::BookersContracts : Shelf::WrestlersContracts;
    return Shelf::Ring;
}

bool InRing(const GameState& game) { return game.screen == Screen::Match; }

bool OnContract(const GameState& game) { return game.screen == Screen::Negotiations; }

// ---- Where the scene stands ----

bool OpensNow(const GameState& game, const Row& row) {
    return row.kind == Row::Answer && row.stage == game.negStage && game.negVerdict >= row.from && game.negVerdict <= row.to;
}

/// In talks about a contract most topics are answered in the same words.
const Scene* SceneNow(const GameState& game) {
    const Scene* scene = FindScene(ShelfOf(game), game.matchPromo);
    const bool answers = game.negStage == TalkStage::Reply || game.negStage == TalkStage::ClosingWords;
    if (!scene || !OnContract(game) || !answers) return scene;
    const bool hasOwn = std::ranges::any_of(scene->rows, [&](const Row& row) { return OpensNow(game, row); });
    return hasOwn ? scene : FindScene(ShelfOf(game), Scene::repliesToAll);
}

/// What is said in this stage: up to the first answer, or below the one that was given.
Rows RowsNow(const GameState& game, const Scene& scene) {
    const auto isAnswer = [](const Row& row) { return row.kind == Row::Answer; };
    auto first = scene.rows.begin();
    if (game.negStage != TalkStage::Speech) {
        first = std::ranges::find_if(scene.rows, [&](const Row& row) { return OpensNow(game, row); });
        if (first != scene.rows.end()) ++first;
    }
    return {first, std::find_if(first, scene.rows.end(), isAnswer)};
}

/// The page's first wording that applies; null where there is none, or no such page.
const Row* FindPage(const Talk& talk, Rows rows, int page) {
    int count = 0;
    for (const Row& row : rows) {
        if (row.kind == Row::Page) ++count;
        const bool belongs = count == page && (row.kind == Row::Page || row.kind == Row::Wording);
        if (belongs && (!row.applies || row.applies(talk))) return &row;
    }
    return nullptr;
}

/// Turns on from a page that has nothing to say now.
const Row* FindWords(const Talk& talk, Rows rows, int& page) {
    const auto pages = std::ranges::count(rows, Row::Page, &Row::kind);
    const Row* words = FindPage(talk, rows, page);
    while (!words && page <= pages) words = FindPage(talk, rows, ++page);
    return words;
}

/// Where a row names nobody, whoever was named last goes on.
const Row& WhoSpeaks(const Scene& scene, const Row& page) {
    const Row* row = &page;
    while (row->speaker == Nobody && row != scene.rows.data()) --row;
    return *row;
}

// ---- A page ----

void Act(const Talk& talk, const Row& row) {
    for (const Deed& deed : row.deeds) {
        if (deed.act) deed.act(talk, deed);
        if (deed.own) deed.own(talk);
    }
    if (!row.crowd.heard) return;
    const int slot = talk.Slot(row.crowd.at);
    Pop(talk.game, slot, row.crowd.reaction, 1);
    CallOut(talk.game, slot, row.crowd.reaction);
}

/// Frames into the page.
int DueTime(const GameState& game, const Row& row) {
    constexpr int atOnce = 1, breath = 11, soon = 26, halfRead = 50;
    switch (row.moment) {
        case Mark::AtOnce: return atOnce;
        case Mark::Soon: return soon;
        case Mark::Midway: return halfRead;
        default: break;
    }
    if (OnContract(game) && game.negStage == TalkStage::ClosingWords) return breath;
    return InRing(game) && game.negStage == TalkStage::Speech ? halfRead : atOnce;
}

/// Marked before it happens: another scene that begins with it has not reacted to anything yet.
void React(const Talk& talk, const Row& row) {
    if (talk.game.promoReact >= talk.game.promoPage) return;
    talk.game.promoReact = talk.game.promoPage;
    Act(talk, row);
}

void Speak(const Talk& talk, const Row& row) {
    const Row& people = WhoSpeaks(talk.scene, row);
    MakeSpeech(talk.game, talk.Slot(people.speaker), talk.Slot(people.listener), row.face, row.gesture);
    if (row.premise && !row.premise(talk)) talk.game.promoNonsense = talk.game.promoFoc;
    if (row.every) row.every(talk);
}

/// What the other side says to a contract, or to a request, tells by its colour whether it is a yes.
int InkOf(const Talk& talk) {
    constexpr int black = 0, green = 0x00AA00, red = 0xEE0000;
    const GameState& game = talk.game;
    const bool isAsked = game.negStage == TalkStage::Speech && game.promoPage == talk.scene.extras.verdictPage;
    if (!isAsked && (!OnContract(game) || game.negStage != TalkStage::Reply)) return black;
    return game.negVerdict > 0 ? red : green;
}

void Play(const Talk& talk, const Row& row) {
    GameState& game = talk.game;
    const int playing = game.matchPromo;
    Speak(talk, row);
    if (game.promoTim >= DueTime(game, row)) React(talk, row);
    if (game.matchPromo != playing) return;
    const Line& line = WordsOf(game, row);
    game.promoLineA = Complete(talk, line.first);
    game.promoLineB = Complete(talk, line.second, line.first);
    game.promoColourA = game.promoColourB = InkOf(talk);
}

// ---- Questions ----

/// What is said to somebody else, who would have to pay, does not count.
bool NamesSum(const Talk& talk, const Row& row) {
    if (row.applies && !row.applies(talk)) return false;
    const Line& line = row.lines[0];
    return std::ranges::any_of(std::array{line.first, line.second}, [](const char* words) { return words && std::string_view(words).find("{sum}") != std::string_view::npos; });
}

void OfferAnswers(const Talk& talk) {
    talk.game.promoStake = std::ranges::any_of(talk.scene.rows, [&](const Row& row) { return NamesSum(talk, row); }) ? talk.game.negPayOff : 0;
    for (const Row& row : talk.scene.rows) {
        if (row.kind != Row::Answer || !row.lines[0].first) continue;
        (row.from > 0 ? talk.game.optionA : talk.game.optionB) = Complete(talk, row.lines[0].first);
    }
}

bool Asks(const Scene& scene) {
    return std::ranges::any_of(scene.rows, [](const Row& row) { return row.kind == Row::Answer && row.lines[0].first; });
}

void ReactToAnswer(const Talk& talk) {
    if (talk.game.negVerdict == 0 || talk.game.promoReact > 0) return;
    talk.game.promoReact = 1;
    for (const Row& row : talk.scene.rows)
        if (row.kind == Row::Answer && row.stage == TalkStage::Reply && row.from == talk.game.negVerdict) Act(talk, row);
}

// ---- The end ----

/// The next lesson waits for what the student does. After an angle the hall does not wait for long any more.
void Close(GameState& game) {
    constexpr int soon = 50;
    if (OnContract(game)) return GoOnWithContract(game);
    if (!InRing(game)) {
        game.go = Ending::Over;
        return;
    }
    if (lessonSpeeches.Has(game.matchPromo)) game.gamTutorial += 1;
    if (angleSpeeches.Has(game.matchPromo) && game.matchState < 0) game.gotim = soon;
    game.matchPromo = 0;
}

/// Who has said his last word stays for a moment. The form of a contract comes at once.
bool Lingers(const GameState& game) {
    constexpr int moment = 10;
    return game.promoTim <= moment && (game.screen == Screen::Meeting || game.negStage == TalkStage::ClosingWords);
}

/// To the question, unless the scene ends before it.
void GoOn(const Talk& talk, Rows rows) {
    GameState& game = talk.game;
    const auto endsSo = [&](const Row& row) { return row.kind == Row::End && (!row.applies || row.applies(talk)); };
    if (game.negStage == TalkStage::Speech && Asks(talk.scene) && std::ranges::none_of(rows, endsSo)) return NextStage(game, TalkStage::Choice);
    if (Lingers(game)) return;
    const int stage = game.negStage, playing = game.matchPromo;
    for (const Row& row : rows)
        if (endsSo(row)) Act(talk, row);
    if (game.matchPromo == playing && game.negStage == stage && game.go == 0) Close(game);
}

/// Whatever happens to people's ties from now on, it is about him.
void RememberOther(const Talk& talk) {
    int& other = talk.game.Own<SpeechMemory>().other;
    if (other < 0) other = talk.Char(Other);
}

/// Before his first words the camera finds him.
void LeadIn(const Talk& talk, Rows rows) {
    int page = 1;
    const Row* words = FindWords(talk, rows, page);
    if (!InRing(talk.game) || talk.game.promoPage != 1 || talk.game.negStage != TalkStage::Speech || !words) return;
    const Who first = talk.scene.extras.leads;
    talk.game.promoFoc = talk.Slot(first != Nobody ? first : WhoSpeaks(talk.scene, *words).speaker);
}

// ---- Whoever speaks for the booker may lose his thread, the less popular the sooner ----

bool LosesThread(GameState& game) {
    if (game.gamMode != Career::Booker || !openingSpeeches.Has(game.matchPromo) || game.promoFoc == 0 || game.promoTim <= 0) return false;
    return Rnd(game, 1, 300 * Whole(game.players[game.promoFoc].pPop)) == 1;
}

void LoseThread(GameState& game) {
    constexpr int apology = 200;
    ProduceSound(game, sChoke);
    Pop(game, 0, Crowd::Laugh, 1);
    Pop(game, 0, Crowd::Murmur, 1);
    game.promoScrewUp = game.promoFoc;
    game.matchPromo = apology;
    game.promoPage = 1;
    game.promoTim = game.promoReact = 0;
    game.negStage = TalkStage::Speech;
}

}  // namespace

bool IsWritten(const GameState& game, int promo) { return FindScene(ShelfOf(game), promo) != nullptr; }

void ChangeWords(GameState& game, int scene) {
    constexpr int round = 6;  // by then two wordings have taken turns, and so have three
    game.gamHeard.push_back(scene);
    if (std::ranges::count(game.gamHeard, scene) >= round) std::erase(game.gamHeard, scene);
}

void PlayScript(GameState& game) {
    if (InRing(game) && LosesThread(game)) return LoseThread(game);
    const Scene* scene = SceneNow(game);
    if (!scene) {
        game.matchPromo = 0;
        return;
    }
    const Talk talk{game, *scene};
    if (game.promoTim >= 0) RememberOther(talk);
    if (scene->extras.always) scene->extras.always(talk);
    if (game.matchPromo != scene->id && scene->id != Scene::repliesToAll) return PlayScript(game);  // somebody else's turn
    OfferAnswers(talk);
    if (game.negStage == TalkStage::Choice) return ReactToAnswer(talk);
    if (AwaitsPlayer(game)) return;
    const Rows rows = RowsNow(game, *scene);
    if (game.promoTim <= 0) return LeadIn(talk, rows);
    if (const Row* page = FindWords(talk, rows, game.promoPage)) Play(talk, *page);
    else GoOn(talk, rows);
}

bool FinishPage(GameState& game) {
    const Scene* scene = SceneNow(game);
    if (!scene) return true;
    const Talk talk{game, *scene};
    const Row* page = FindWords(talk, RowsNow(game, *scene), game.promoPage);
    if (!page) return false;
    if (game.promoReact >= game.promoPage) return true;
    Speak(talk, *page);
    React(talk, *page);
    return true;
}
