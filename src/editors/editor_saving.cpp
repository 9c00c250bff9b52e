#include "arena/arena_look.h"
#include "career/career.h"
#include "career/new_career.h"
#include "career/progress.h"
#include "characters/appearance.h"
#include "characters/character_rules.h"
#include "characters/names.h"
#include "characters/people_store.h"
#include "characters/relationships.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "characters/world_files.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/stores.h"
#include "editors/character_editor.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "match/exhibition.h"
#include "meetings/hand_over.h"

namespace {

bool ComesBack(const GameState& game) { return game.screenAgenda == Request::Tie || game.screen == Screen::Training; }

/// Whoever has nobody of that kind yet returns the feeling. A manager has many clients.
void AnswerTies(GameState& game) {
    ConsistentRelationships(game, 0, -1);
    const auto& ties = game.characters[0].charRelationship;
    for (int relation = Relation::Partner; relation <= Relation::RealEnemy; ++relation) {
        if (ties[relation] == 0) continue;
        int& back = game.characters[ties[relation]].charRelationship[relation];
        if (back != 0) continue;
        back = game.editChar;
        if (game.gamMode == Career::None && game.optRestore > 0 && !ComesBack(game)) SaveDeviceChars(game, ties[relation]);
    }
}

void BillLook(GameState& game) {
    const bool pays = game.gamMode == Career::Wrestler && InCareerUnderWay(game) && game.characters[game.gamChar].charClause[Clause::CreativeControl] > 0;
    if (pays) game.gamCostumeChanges += FindCostumeChanges(game, game.editChar);
}

void TakeOver(GameState& game, const EditorView& view) {
    Rename(game.characters[0], ChosenName(game, view));
    CopyCharacter(game, 0, game.editChar);
    ResetOldStats(game.characters[game.editChar]);
}

/// In a career he is saved with the week, so that a restart brings both back as they were.
void SaveOnWayOut(GameState& game) {
    const bool inCareer = game.gamMode > Career::None;
    if (inCareer) game.gamSaved = 0;  // also on the way to the gym, which may lead to the calendar
    if (inCareer || ComesBack(game)) return;
    if (game.optRestore > 0) SaveDeviceChars(game, game.editChar);
    else if (OnDesktop(game) && game.optLoad == 2 && game.screenAgenda == Request::EditRoster) SaveDefaultChars(game);
}

}  // namespace

void SaveEdited(GameState& game, const EditorView& view) {
    BeginSaving(game);  // a tie has two ends
    if (game.screenAgenda != Request::Tie) AnswerTies(game);
    BillLook(game);
    TakeOver(game, view);
    SaveOnWayOut(game);
    FinishSaving(game);
}

/// Not in a wrestler's career: there his look has yet to be paid for. Others answer his ties when he is done with them.
void KeepEdited(GameState& game) {
    if (InCareerUnderWay(game) && !Books(game)) return;
    const CharacterRecord workingCopy = game.characters[0];
    TakeOver(game, game.Own<EditorView>());
    game.characters[0] = workingCopy;  // he may come back, and a name that is half typed has not been given
    if (InCareerUnderWay(game)) SaveGame(game);
    else if (game.gamMode > Career::None) KeepNewcomer(game);
    else SaveOnWayOut(game);
}

void StartCareer(GameState& game) {
    KeepNewcomer(game);  // the career is saved with its first week: a booker has a long talk before that
    KeepCareer(game);
    game.screenAgenda = Request::None;
    game.fed = game.characters[game.editChar].House();
    game.gamMeetings = 4;
    game.gamSaved = 0;
    if (game.gamMode != Career::Booker) return;
    game.gamBank = Whole(RoundOff(2.0 * CountWages(game, game.fed), 1000));
    GenerateArena(game, game.fed);
    GenerateExhibition(game);
    OpenHandOver(game);
}
