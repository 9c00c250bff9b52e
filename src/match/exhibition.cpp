#include "match/exhibition.h"

#include "arena/arena_look.h"
#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/match_rules.h"
#include "match/scene_cast.h"

namespace {

bool IsFit(const CharacterRecord& person) { return person.charRole == Role::Wrestler && person.charVacant == 0 && person.charInjured == Injury::None; }

/// Somebody of the roster who can wrestle, and has not yet done so tonight; with none, anybody.
int DrawStar(GameState& game) {
    constexpr int mostTries = 1000;
    int star = DrawMember(game, game.fed);
    for (int tries = 1; tries < mostTries && !(IsFit(game.characters[star]) && IsStandingBy(game, star, tries)); ++tries) star = DrawMember(game, game.fed);
    return star;
}

void ChooseArena(GameState& game) {
    if (game.gamMode == Career::None) GenerateArena(game, game.fed);
    if (game.gamMode == Career::Booker) RestoreArena(game);
}

}  // namespace

void GenerateExhibition(GameState& game) {
    const bool first = game.screen == Screen::Loader;
    ResetCast(game);
    game.fed = game.gamMode == Career::Booker ? game.characters[game.gamChar].charFed : Rnd(game, 1, game.no_feds);
    ChooseArena(game);
    const int star = DrawStar(game);
    game.matchPreset = first ? int(Preset::OneOnOne) : AssignMatch(game, 0);
    game.matchSize = first ? 0 : GenerateMatchSize(game, game.matchPreset);
    game.matchGimmick = first ? 0 : AssignGimmick(game, 0, game.matchPreset);
    GetMatchRules(game, game.matchPreset);
    if (game.matchSize > 0) ChangeMatchSize(game, game.matchSize);
    AddGimmick(game, game.matchGimmick);
    CastMatch(game, star, AssignOpponent(game, star, 0, BookingTask::MainOpponent));
}
