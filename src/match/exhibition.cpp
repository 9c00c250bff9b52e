/*
 * Sets up a match that nobody has booked, either a random one or a title match for a career's
 * mission. Both ways go through Begin, SetRules and CastMatch in that order: the federation comes
 * first because arena and wrestlers are chosen by it, and the two main opponents are cast last,
 * onto rules already settled.
 */
#include "match/exhibition.h"

#include "arena/arena_look.h"
#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/mission_goal.h"
#include "career/missions.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/match_rules.h"
#include "match/scene_cast.h"

namespace {

bool IsFit(const CharacterRecord& person) { return person.charRole == Role::Wrestler && person.charVacant == 0 && person.charInjured == Injury::None; }

/// Somebody of the roster who can wrestle, and has not yet done so tonight; with none, anybody.
int DrawStar(GameState& game) {
    int star = DrawMember(game, game.fed);
    for (int tries = 1; tries < mostTries && !(IsFit(game.characters[star]) && IsStandingBy(game, star, tries)); ++tries) star = DrawMember(game, game.fed);
    return star;
}

// A career other than the booker's keeps the arena as it is.
void ChooseArena(GameState& game) {
    if (game.gamMode == Career::None) GenerateArena(game, game.fed);
    if (game.gamMode == Career::Booker) RestoreArena(game);
}

void Begin(GameState& game) {
    ResetCast(game);
    game.fed = game.gamMode == Career::Booker ? game.characters[game.gamChar].charFed : Rnd(game, 1, game.no_feds);
    ChooseArena(game);
}

void SetRules(GameState& game, bool isPlain) {
    game.matchPreset = isPlain ? int(Preset::OneOnOne) : AssignMatch(game, 0);
    game.matchSize = isPlain ? 0 : GenerateMatchSize(game, game.matchPreset);
    game.matchGimmick = isPlain ? 0 : AssignGimmick(game, 0, game.matchPreset);
    // AddGimmick comes last because it bends what the preset and size have set, and it runs even
    // for gimmick 0, since it also clears the stage and counts the cast.
    GetMatchRules(game, game.matchPreset);
    if (game.matchSize > 0) ChangeMatchSize(game, game.matchSize);
    AddGimmick(game, game.matchGimmick);
}

/// The best known of those who are good enough for the owner; whoever is still fresh comes first.
int FindContender(const GameState& game, int busy) {
    // Pairs compare freshness before popularity, so a fresh man with 60 beats one with 90 who has
    // worked; on a tie the earlier stays.
    const auto rank = [](const CharacterRecord& person) { return std::pair(person.charWorked <= 0, person.charStat[Stat::Popularity]); };
    int found = 0;
    for (const CharacterRecord& person : game.characters) {
        const bool suits = person.charFed == game.fed && person.id != busy && IsFit(person) && person.charStat[game.gamMission] >= game.gamTarget;
        if (suits && (found == 0 || rank(person) > rank(game.characters[found]))) found = person.id;
    }
    return found;
}

}  // namespace

void GenerateExhibition(GameState& game) {
    const bool isFirst = game.screen == Screen::Loader || game.screen == Screen::Title;
    Begin(game);
    const int star = DrawStar(game);
    SetRules(game, isFirst);
    CastMatch(game, star, AssignOpponent(game, star, 0, BookingTask::MainOpponent));
}

bool GenerateTitleMatch(GameState& game) {
    if (!IsAboutChampion(game, game.gamMission) || IsMissionMet(game)) return false;
    Begin(game);
    const int champion = game.feds[game.fed].fedChamp[Title::World], contender = FindContender(game, champion);
    // The champion is left out of the first search. If he is missing or unfit, a second search
    // passes over the contender, so nobody meets himself.
    const int opponent = champion > 0 && IsFit(game.characters[champion]) ? champion : FindContender(game, contender);
    if (contender == 0 || opponent == 0) return false;
    SetRules(game, true);
    // Must follow SetRules, whose AddGimmick resets the reward.
    game.matchReward = Reward::World;
    CastMatch(game, contender, opponent);
    return true;
}
