#pragma once
#include "core/core_state.h"

struct GameState;

/// The pages of the character editor. They work on the copy in character 0 and run once a frame while they are shown.

namespace EditPage {
enum : int {
    PickList = -1, Main = 0, Hips = 1, LeftHand = 13, BodyParts = 14,
    Profile = 21, Attributes, Gimmick, Costumes, Moves, Relationships,
    Attacks = 30, Crushes, MainMoves, SpecialMoves, GroundMoves
};
}
constexpr bool IsLimbPage(int page) { return page >= EditPage::Hips && page <= EditPage::LeftHand; }

/// What the pages tell the editor's frame.
struct CharacterEditor : ScreenMemory {
    int wantedState = 0;  ///< what the figure is to do in this frame: 0 stand, above 200 a move on the second figure
    int wantedTaunt = 0;
    int oldPageFoc = 0;   ///< the focus as it was at the start of the frame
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
