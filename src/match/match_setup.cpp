/*
 * Turns the match that was chosen into one that can be run. SetUpMatch first settles the rules and
 * the cast, then clears the outcome of the last match, then loads arena, people, controls, props
 * and displays. The order matters: slots must be final before figures are loaded, and figures must
 * exist before control and meters are given to them. What is altered for this match alone is kept
 * beforehand, and TearDownMatch puts it back.
 */
#include "match/match_setup.h"

#include "adverts/occasions.h"
#include "arena/arena_building.h"
#include "arena/effects.h"
#include "arena/items.h"
#include "arena/lighting.h"
#include "arena/weapons.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/rendering.h"
#include "bodies/health_meters.h"
#include "bodies/player_cycle.h"
#include "career/ratings.h"
#include "career/records.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/match_rules.h"
#include "match/pause_menu.h"
#include "match/scene_cast.h"
#include "match/stakes.h"
#include "match/way_out.h"
#include "promos/lessons/lesson_sign.h"
#include "promos/speech_bubble.h"
#include "promos/speech_ids.h"
#include "promos/speech_places.h"
#include "ui/controls/control_assignment.h"
#include "ui/controls/key_prompts.h"
#include "ui/controls/virtual_controls.h"
#include "ui/menus.h"
#include "ui/texts.h"

namespace {

/// Without speeches the training card teaches nothing.
void SkipLesson(GameState& game) {
    if (game.gamCard > 0 && game.optPromos == 0) game.matchStartPromo = game.gamTutorial = 0;
}

void SetLength(GameState& game) {
    // Kept before the change below, since TearDownMatch restores the option from it.
    game.optOldLength = game.optLength;
    if (game.matchFists > 0 || game.matchPreset == Preset::Confrontation) game.optLength = 1;
}

// Copies the holders of every title in every federation, so that they are still known after
// fedChamp changes.
void RememberChampions(GameState& game) {
    for (int fed = 1; fed <= game.no_feds; ++fed)
        for (int title = Title::World; title <= Title::Cup; ++title) game.feds[fed].fedOldChamp[title] = game.feds[fed].fedChamp[title];
}

/// Where people come in one by one, the player is the first.
void LetPlayerEnterFirst(GameState& game) {
    // A player number of 0 means nobody plays, and slots 1 and 2 are left as they are.
    if (game.matchTeams >= 0 || game.matchPlayer <= 2) return;
    PlayerRecord &first = game.players[1], &human = game.players[game.matchPlayer];
    // Only the characters trade places. With the player in slot 5, his character moves to slot 1
    // and takes the control along, while the former first man waits in slot 5 under the computer.
    std::swap(first.pChar, human.pChar);
    human.pControl = Control::Computer;
    first.pControl = game.optControl;
    game.matchPlayer = 1;
}

/// On the training card each newcomer is somebody who has not been seen yet.
void DrawNewcomers(GameState& game) {
    if (game.matchTeams >= 0 || game.gamCard <= 0) return;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        if (slot == game.matchPlayer) continue;
        // The number of draws is limited, so a small or used-up roster cannot hang the setup. If
        // no draw fits, the slot keeps whom it had.
        for (int tries = 0; tries < mostTries; ++tries) {
            const int character = Rnd(game, 1, game.no_chars);
            if (FindCharacter(game, character) > 0 || game.characters[character].charFed == Fed::Legends) continue;
            game.players[slot].pChar = character;
            break;
        }
    }
}

void ResetOutcome(GameState& game) {
    Reset<MatchOutcome>(game);
    Reset<SpeechConsequences>(game);
    // matchControlTim is cleared by itself, because it shares HumanControl with matchPlayer, which
    // has been settled already and must survive.
    game.matchPromo = game.promoFoc = game.matchControlTim = 0;
}

/// A wrestler of bad character and no joy may say what he thinks of the company.
void RiskOutburst(GameState& game) {
    if (game.gamMode != Career::Booker) return;
    const auto& stats = game.characters[game.players[1].pChar].charStat;
    // Attitude 60 and happiness 50 give 30 + 20 = 50. Without a speech booked this doubles to 100,
    // and only a 0 drawn from that range sets off the outburst. It replaces a speech that was
    // booked.
    int patience = stats[Stat::Attitude] - 30 + stats[Stat::Happiness] - 30;
    if (game.matchStartPromo == 0) patience *= 2;
    if (Rnd(game, 0, patience) == 0) game.matchStartPromo = SpeechId::ShootOnCompany;
}

void BuildPlace(GameState& game) {
    LoadArena(game);
    if (game.optLighting > 0) LoadLighting(game);
    LoadVirtualControls(game);
}

void LoadCast(GameState& game) {
    game.weapons.SetCount(0);  // what portraits held is not here to be fetched
    AddExtras(game);
    game.camFoc = 1;
    game.camTempFoc = game.camTempTim = 0;
    // Slot 0, which stands for nobody elsewhere, is loaded too.
    for (int cyc = 0; cyc <= game.no_plays; ++cyc) {
        LoadPlayer(game, cyc);
        CharacterRecord& person = game.characters[game.players[cyc].pChar];
        // Keeps the side he stood on before the match, as the match may change charHeel.
        person.charOldHeel = person.charHeel;
    }
    GatherForSpeech(game);
    // One pass over the whole cast, made only when everybody is loaded and has been placed for the
    // speech.
    PlayerCycle(game, CycleFor::Setup);
}

void GiveControl(GameState& game) {
    if (game.matchPlayer > 0) {
        const PlayerRecord& human = game.players[game.matchPlayer];
        // Overrides the focus on slot 1 that LoadCast has set.
        game.camFoc = human.id;
        // The human's man starts as the legal one of his team, unless he has another role, such as
        // a manager.
        if (game.matchTeams == Teams::Tag && human.pRole == Role::Wrestler) game.teams[human.pTeam].teamLegal = human.id;
    }
    AssignControls(game);
    game.keyMessageTim = 0;
    LoadKeyPrompts(game);
}

/// How much can fly and splash at once is the player's choice.
void LayOutProps(GameState& game) {
    if (game.no_items > 0) LoadItems(game);
    LoadWeapons(game);
    // Each level adds to the one before: 1 gives explosions, 2 also spurts, 3 also pools. A count
    // of 0 keeps both the loading below and the cycle in RunProps from running.
    game.no_explosions = game.optFX >= 1 ? 6 : 0;
    game.no_spurts = game.optFX >= 2 ? 10 : 0;
    game.no_pools = game.optFX >= 3 ? 10 : 0;
    if (game.no_explosions > 0) LoadExplosions(game);
    if (game.no_spurts > 0) LoadSpurts(game);
    if (game.no_pools > 0) LoadPools(game);
}

void HangMeters(GameState& game) {
    if (game.optMeters <= 0) return;
    const int inward = game.optTV > 0 ? 10 : 0, down = game.optTV > 0 ? 8 : 0;
    // The player's meter comes first. If he is in slot 4 the meters start with 4 and 1; if he is
    // in slot 1, or nobody plays, with 1 and 2.
    const int first = game.matchPlayer > 0 ? game.matchPlayer : 1, second = first == 1 ? 2 : 1;
    LoadHealthMeter(game, 1, first, 35 + inward, 25 + down);
    // With a single person in the cast the second meter falls back on him instead of a slot that
    // is not filled.
    LoadHealthMeter(game, 2, std::min(second, game.no_plays), 565 - inward, 25 + down);
}

void PrepareRating(GameState& game) {
    const bool shown = game.gamMode == Career::Booker || game.gamMasterMode == Edition::Booker;
    game.matchRated = game.matchLegit > 0 && game.gamTutorial == 0 && shown;
    if (game.matchRated > 0) InitialRatings(game);
}

void AddCaption(GameState& game) {
    game.gClockPlate = Clip(game, "ClockPlate");
    // Stays hidden until ShowClock decides about it in the first frame.
    game.gClockPlate->visible = false;
    game.gFist = Clip(game, "FistIcon");
    game.gFist->scaleX = game.resX;
    game.gFist->scaleY = game.resY;
    game.gFist->visible = false;
    game.comTim = 0;
}

}  // namespace

void SetUpMatch(GameState& game) {
    game.go = game.gotim = 0;
    game.keytim = 10;
    game.SetFrameRate(game.optFrameRate);
    ResetDepth(game);
    // Must come before ConsistentRules and the steps after it, which change the booking that is to
    // be restored later.
    KeepPreparedMatch(game);
    ConsistentRules(game);
    DropEmptyStake(game);
    SkipLesson(game);
    SetLength(game);
    RememberChampions(game);
    LetPlayerEnterFirst(game);
    // Follows the swap above, because it spares the slot in matchPlayer and would otherwise redraw
    // the wrong man.
    DrawNewcomers(game);
    ResetOutcome(game);
    RiskOutburst(game);
    game.gamNextDate = game.gamMode == Career::Wrestler ? NextFreeDate(game, game.gamDate + 1) : 0;
    BuildPlace(game);
    LoadCast(game);
    GiveControl(game);
    LayOutProps(game);
    HangMeters(game);
    PrepareRating(game);
    AddCaption(game);
    HangLessonSign(game);
    LoadSpeechBubble(game);
    StartHallSounds(game);
    DepthSorting(game);
    LoadPauseMenu(game);
    // ShowClock writes into the first field beyond menuTextCount, so these extra fields must
    // exist.
    LoadTextFields(game, game.menuTextCount + 10);
    game.foc = game.oldFoc = 1;
    PrepareMatchAdvert(game);
    game.PreparePictures();
}
