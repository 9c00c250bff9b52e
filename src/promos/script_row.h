#pragma once
#include <string>
#include <string_view>
#include <vector>

struct CharacterRecord;
struct GameState;

/// What the rows of a script are made of. Authors read script.h.
namespace Script {

struct Scene;
enum Face : signed char;  // the words themselves stand in script.h
enum Gesture : short;

enum Who : signed char {
    Nobody,
    A1, A2, A3, A4,                              ///< in the ring: the parts of the scene
    Player, Visitor, PlayersMate, VisitorsMate,  ///< in meetings
    First, Second,                               ///< the first two people of the match
    Opponent,                                    ///< whom A1 meets tonight, and the first of several
    Speaker,                                     ///< whoever has the word
    Other                                        ///< somebody who is only spoken of
};

/// The people of the scene that plays, for effects and tests.
struct Talk {
    GameState& game;
    const Scene& scene;

    int Slot(Who) const;                     ///< where he stands, 0 nowhere
    int Char(Who) const;                     ///< who he is, 0 nobody
    CharacterRecord& operator[](Who) const;  ///< read nobody if you like, but never write him
    int House() const;                       ///< whose show it is; between houses the speaker's own
};

/// Somebody whom one of the people knows.
struct Tie {
    Who of;
    int relation;
};

using Test = bool (*)(const Talk&);

/// Something that happens once, when a page has been half read.
struct Deed {
    void (*act)(const Talk&, const Deed&) = nullptr;
    Who who = Nobody, whom = Nobody;
    int what = 0, least = 0, most = 0;
    void (*own)(const Talk&) = nullptr;
};

struct CrowdCall {
    int reaction = 0;
    Who at = Nobody;
    bool heard = true;
    constexpr CrowdCall operator()(Who whom) const { return {reaction, whom}; }
};

struct Condition { Test holds; bool premise; };
struct Words { int language; const char *first, *second; };
enum class Mark : signed char { Else, AtOnce, Soon, Midway };
struct Repeated { void (*every)(const Talk&); };

// ---- The room of a line. These two are named in the compiler's message and never defined ----

void TheLineIsTooLongForTheBubble();
void NobodyKnowsTheWordInBraces();

inline constexpr int room = 50;
struct Measure { std::string_view word; int letters; };
inline constexpr Measure people[] = {{"A1", 12}, {"A2", 12}, {"A3", 12}, {"A4", 12}, {"player", 12}, {"visitor", 12}, {"other", 12}};
inline constexpr Measure forms[] = {{"he", 3}, {"him", 3}, {"his", 3}, {"He", 3}, {"His", 3}, {"fed", 16}, {"booker", 12}, {"mate", 12}, {"title", 14}, {"salary", 7}, {"age", 2}};
inline constexpr Measure others[] = {
    {"sum", 7}, {"salary", 7}, {"weeks", 8}, {"fed", 16}, {"booker", 12}, {"aim", 7}, {"deadline", 16}, {"run", 13}, {"attack", 13}, {"grab", 13}, {"pick up", 13},
    {"taunt", 13}, {"button", 6}, {"your pick-up", 34}, {"taunting", 26}};  // from "run" on: what the player holds

template <std::size_t count>
constexpr int Find(const Measure (&list)[count], std::string_view word) {
    for (const Measure& entry : list)
        if (entry.word == word) return entry.letters;
    return 0;
}

/// {A1} {A1.his} {sum}, or {*prop}, which the scene explains itself.
constexpr int LettersOf(std::string_view word) {
    if (word.starts_with('*')) return 12;
    const std::size_t dot = word.find('.');
    const int letters = dot == word.npos ? Find(people, word) + Find(others, word) : Find(people, word.substr(0, dot)) > 0 ? Find(forms, word.substr(dot + 1)) : 0;
    if (letters == 0) NobodyKnowsTheWordInBraces();
    return letters;
}

/// Chinese and Japanese letters are twice as wide.
constexpr int LettersOfByte(char byte) {
    const auto value = static_cast<unsigned char>(byte);
    return (value & 0xC0) == 0x80 ? 0 : value >= 0xE3 ? 2 : 1;
}

constexpr const char* Fitting(const char* text, int most = room) {
    const std::string_view line = text;
    int letters = 0;
    for (std::size_t at = 0; at < line.size(); ++at) {
        if (line[at] != '{') {
            letters += LettersOfByte(line[at]);
            continue;
        }
        const std::size_t end = line.find('}', at);
        letters += LettersOf(line.substr(at + 1, end - at - 1));
        at = end;
    }
    if (letters > most) TheLineIsTooLongForTheBubble();
    return text;
}

// ---- A row: a page, another wording of the page above it, an answer, or what happens at the end ----

struct Line { const char *first = nullptr, *second = nullptr; };
struct Given { const char* text; };

struct Row {
    enum Kind : signed char { Page, Wording, Answer, End };
    static constexpr int languages = 3, mostDeeds = 6, anyVerdict = 1000;

    Kind kind = Page;
    int stage = 0, from = 0, to = 0;  ///< an answer: the stage that it opens, and for which verdicts
    Who speaker = Nobody, listener = Nobody;
    Face face{};
    Gesture gesture{};
    Line lines[languages];
    Test applies = nullptr, premise = nullptr;
    void (*every)(const Talk&) = nullptr;
    Mark moment = Mark::Else;  ///< as is usual there
    CrowdCall crowd{0, Nobody, false};
    Deed deeds[mostDeeds];

    template <class... Parts>
    consteval Row(const Parts&... parts) { (Add(parts), ...); }
    /// For the words that make another kind of row; all of them are consteval too.
    template <class... Parts>
    constexpr Row(Kind kind, int stage, int from, int to, const Parts&... parts) : kind(kind), stage(stage), from(from), to(to) { (Add(parts), ...); }

private:
    constexpr void AddLine(const char* text) { (lines[0].first ? lines[0].second : lines[0].first) = text; }

    constexpr void Add(Who who) { (speaker == Nobody ? speaker : listener) = who; }
    constexpr void Add(const char* text) { AddLine(Fitting(text)); }
    constexpr void Add(Given given) { AddLine(Fitting(given.text, 75)); }
    constexpr void Add(Words words) { lines[words.language] = {Fitting(words.first), words.second ? Fitting(words.second) : nullptr}; }
    constexpr void Add(CrowdCall call) { crowd = call; }
    constexpr void Add(Condition condition) { (condition.premise ? premise : applies) = condition.holds; }
    constexpr void Add(Repeated repeated) { every = repeated.every; }
    constexpr void Add(void (*own)(const Talk&)) { Add(Deed{.own = own}); }
    constexpr void Add(Mark mark) {
        if (mark == Mark::Else) kind = Wording;
        else moment = mark;
    }
    constexpr void Add(const Deed& deed) {
        int free = 0;
        while (deeds[free].act || deeds[free].own) ++free;
        deeds[free] = deed;
    }
    constexpr void Add(Face look) { face = look; }
    constexpr void Add(Gesture code) { gesture = code; }
};

struct OwnWord { const char* name; std::string (*says)(const Talk&); };

struct Extras {
    Who leads = Nobody;                 ///< on whom the camera rests first; else on the first speaker
    int (*other)(const Talk&) = nullptr;  ///< the character who is only spoken of, never one of the speakers. Found once, as the speech begins
    void (*always)(const Talk&) = nullptr;  ///< in every frame, from before the first words
    std::vector<OwnWord> words = {};
    int verdictPage = 0;                ///< in a meeting: where somebody answers what the player asks him. negVerdict colours it, 0 is a yes
};

struct Scene {
    static constexpr int repliesToAll = 100;  ///< id of what is said in all talks about a contract
    int id;
    std::vector<Row> rows;
    Extras extras = {};
};
using Scenes = std::vector<Scene>;

}  // namespace Script
