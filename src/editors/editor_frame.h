#pragma once
#include <string>

#include "core/core_state.h"

struct GameState;
struct PlayerRecord;

/// The parts of the editor's frame, in the order in which they run.

struct EditorView : ScreenMemory {
    Clip stage, column, cash;
    ListFrom1<Clip, 7> marks;       ///< on the buttons of the main page
    Clip tag;                       ///< says what the sliders colour
    ListFrom1<Clip, 3> values;      ///< under the number on each slider
    std::string name;               ///< as it is being typed
    std::string nameBefore;         ///< what the press on it has cleared, until a controller changes a letter
    bool types = false;             ///< a keyboard writes into it
    bool spells = false;            ///< a controller puts it together from letters
    bool confirms = false;          ///< its button has been held since the last frame
    int shownCost = 0, jump = 0;    ///< the price tag hops when the sum grows
    std::string refusal;            ///< why the last pressed box is closed
    int refusalTim = 0;             ///< frames for which that is still told
};

void RunMainPage(GameState&);                 ///< editor_main_page.cpp
bool MayEdit(const GameState&);

void ShowCopyArrows(GameState&);              ///< costume_page.cpp
void OpenLimb(GameState&, int limb);          ///< that page, with its colour in hand
int BoxOfLimb(int limb);                      ///< in the list of body parts

void TouchFigure(GameState&);                 ///< figure_touch.cpp: a press on a limb opens its page
int PointedLimb(GameState&);                  ///< under the mouse, 0 none

void GiveHint(GameState&, EditorView&);       ///< editor_hints.cpp: what to do here, or why a box is closed

void HangSliders(GameState&, EditorView&);    ///< colour_sliders.cpp
void RunSliders(GameState&, EditorView&);

void RunNameEntry(GameState&, EditorView&);   ///< name_entry.cpp
std::string WithoutMargins(const std::string& name);  ///< empty when there are only blanks
std::string ChosenName(const GameState&, const EditorView&);  ///< as typed; where nothing is, as it was before

void ShowCost(GameState&, EditorView&);       ///< editor_costs.cpp

constexpr int figureX = 140;                  ///< design units
void BringFigures(GameState&);                ///< editor_figures.cpp
void RunFigures(GameState&);
void Shade(Picture&, const Colour& light);

void ShowEntranceLight(GameState&, EditorView&);  ///< entrance_light.cpp: while it is chosen the stage has the light of the hall

void SaveEdited(GameState&, const EditorView&);  ///< editor_saving.cpp: takes the copy over, and stores it unless he comes back
void StartCareer(GameState&);                 ///< ">>> START >>>"
