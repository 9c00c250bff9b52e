#pragma once
#include "core/core_state.h"
#include "match/match_plan.h"

struct PlayerRecord;

/// What only the match preview knows. Its people are those of the scene.
struct PreviewView : ScreenMemory {
    Clip versus, cage, gPromoOption;
    ListFrom1<Clip, 4> gPromoActor;  ///< the number over whoever plays that part of the speech
    ListFrom1<Clip, 2> stakes;
    std::vector<Clip> feet;  ///< the shade under each, by slot
    Clip rules, dice, backToEarlier;
    std::vector<MatchPlan> earlier;  ///< matches that made way for others
    ListFrom1<Clip, 2> pageArrows;
    int newPage = 0;         ///< the page that slides in next, 0 none
    int slideWay = 0;        ///< -1 to the left
    int popTim = 0;          ///< frames of the emblem's leap
    bool hasNewPeople = false;
};

constexpr int pageStep = 100;  ///< px a frame that a page slides

/// Texts of the screen, counted on from those of the boxes.
namespace PreviewText { enum : int { Caption = 1, Name, FirstRule, SecondRule, Question, Segments = 10, People = 30 }; }

bool IsBooking(const GameState&);     ///< the match can be changed; else the player chooses whom he controls
bool IsOnCard(const GameState&);      ///< a card decides what is played
bool HasTwoSides(const GameState&);
bool IsTap(const GameState&);         ///< a press that stayed where it began, once it is sure that it does
bool PressBeganAt(const GameState&, double x, double y, double reachX, double reachY);  ///< in design units
void Follow(const GameState&, Picture&, double x, double y);  ///< a place in design units, which slides with the page

void PrepareMatch(GameState&);        ///< whole and within the cast limit, whatever was set up before

// ---- preview_casting.cpp ----
void FillCast(GameState&);            ///< empty places of the booked cast are taken

// ---- preview_cast.cpp ----
void LoadPreviewCast(GameState&);
void RunPreviewCast(GameState&);

// ---- preview_speech.cpp ----
void SetUpSpeechChoice(GameState&);
void RunSpeechChoice(GameState&);     ///< the options of the opening speech
void CloseSpeechChoice(GameState&);
void UpdatePromo(GameState&);         ///< the match opens with what was chosen
bool ChoosesSpeech(const GameState&);
void ShowActor(GameState&, const PlayerRecord&);

// ---- preview_pages.cpp ----
void RunPreviewPages(GameState&);     ///< a swipe brings the next match
void RunSegmentNumbers(GameState&);

// ---- preview_titles.cpp ----
void SetUpPreviewTitles(GameState&);
void ShowPreviewTitles(GameState&);

// ---- preview_links.cpp ----
void SetUpPreviewLinks(GameState&);
void RunPreviewLinks(GameState&);     ///< to the rules of the match
bool RollsDice(const GameState&);     ///< for another match
bool AsksForEarlier(GameState&);      ///< for the one that it replaced
