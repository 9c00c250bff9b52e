#pragma once
#include "core/core_state.h"
#include "editors/edit_page.h"

struct GameState;

/// The pages of the character editor. They work on the copy in character 0 and run once a frame while they are shown.

/// What the pages tell the editor's frame.
struct CharacterEditor : ScreenMemory {
    int wantedState = 0;  ///< what the figure is to do in this frame: 0 stand, above 200 a move on the second figure
    int wantedTaunt = 0;
    bool mayEdit = true;  ///< in careers not everybody may change everything
};

bool InCareerUnderWay(const GameState&);  ///< a career, but not its start
void GoToPage(GameState&, int page, int foc = 1);
void RefuseInput(GameState&);  ///< the press is answered with the block sound

void RunCostumePage(GameState&);
void RunBodyPartList(GameState&);
void RunBodyPartPage(GameState&);

void RunProfilePage(GameState&);
void RunAttributesPage(GameState&);
void RunGimmickPage(GameState&);
void RunMovesPage(GameState&);
void RunMoveSlotsPage(GameState&);  ///< attacks, crushes, moves: each slot opens the pick list
void RunPickList(GameState&);
void RunRelationshipsPage(GameState&);
