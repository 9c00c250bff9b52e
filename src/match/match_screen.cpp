/*
 * Runs a match frame by frame and takes everything down when it is over. GameScreen settles the
 * pause first, lets RunMatch call the subsystems in their fixed order, counts the frame in gotim
 * and then tests for the end. The steps share their state through GameState: matchState tells
 * before the bell, under way and over apart, matchPromo holds back the clock and the end, and go
 * makes GameScreen leave. TearDownMatch undoes what SetUpMatch loaded and changed.
 */
#include "match/match_screen.h"

#include <utility>

#include "adverts/occasions.h"
#include "arena/arena_building.h"
#include "arena/camera.h"
#include "arena/crowd.h"
#include "arena/effects.h"
#include "arena/items.h"
#include "arena/lighting.h"
#include "arena/ring_shake.h"
#include "arena/weapons.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/rendering.h"
#include "bodies/health_meters.h"
#include "bodies/player_cycle.h"
#include "career/ratings.h"
#include "career/ratings_display.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "match/match_descriptions.h"
#include "match/match_flow.h"
#include "match/pause_menu.h"
#include "match/way_out.h"
#include "promos/lessons/lesson_sign.h"
#include "promos/speech.h"
#include "ui/banner.h"
#include "ui/controls/control_assignment.h"
#include "ui/controls/controllers.h"
#include "ui/controls/gestures.h"
#include "ui/controls/key_prompts.h"
#include "ui/controls/legend.h"
#include "ui/controls/virtual_controls.h"
#include "ui/formatting.h"
#include "ui/player_marks.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

// Measured against gotim, which counts the unpaused frames in which matchPromo is 0.
constexpr int waitAfterEnd = 250;

// ---- Health meters ----

int SecondHuman(const GameState& game) {
    // 0 stands for nobody. Tag matches have no second human here, because their meters follow the
    // legal men.
    if (game.matchTeams > Teams::Sides || game.optMultiplayer == 0) return 0;
    for (const PlayerRecord& body : game.players)
        if (body.id != game.matchPlayer && body.pControl > 0) return body.id;
    return 0;
}

// In a tag match each meter follows the legal man of the team with its own number. Otherwise meter
// 1 belongs to the player, or to the camera's focus when nobody plays, and meter 2 to the second
// human or an opponent.
void ChooseWhomMetersFollow(GameState& game) {
    if (game.matchTeams == Teams::Tag) {
        for (MeterRecord& meter : game.meters) meter.meterFoc = game.teams[meter.id].teamLegal;
        return;
    }
    const int before = std::exchange(game.meters[1].meterFoc, game.matchPlayer > 0 ? game.matchPlayer : game.camFoc);
    if (const int second = SecondHuman(game)) game.meters[2].meterFoc = second;
    // Both meters must not show the same man. If they show 3 and 5 and the player changes to 5,
    // meter 1 takes 5 and meter 2 gets the 3 that meter 1 had before.
    if (game.meters[2].meterFoc == game.meters[1].meterFoc) game.meters[2].meterFoc = before;  // they change sides
}

void RunMeter(GameState& game, MeterRecord& meter) {
    if (game.matchState > 0 && meter.meterFoc > 0) {
        UpdateHealthMeter(game, meter.id, meter.meterFoc);
        // Updated before it is shown, so that a new focus is not drawn with the old man's values.
        ShowHealthMeter(game, meter.id, true);
    } else if (meter.meterOldFoc > 0 || meter.meter->visible) {
        ShowHealthMeter(game, meter.id, false);
        // With the old focus cleared and the meter hidden, this branch is not entered again until
        // the meter has been in use once more.
        meter.meterOldFoc = 0;
    }
}

bool MaySwitch(const GameState& game, const MeterRecord& meter) {
    if (!TakesInput(game) || game.matchState <= 0 || game.matchPlayer == 0 || game.gamTutorial > 0) return false;
    // Only meter 2 can belong to a second player, and only with a gamepad and multiplayer switched
    // on.
    const bool secondPlayer = meter.id == 2 && game.optGamepad > 0 && game.optMultiplayer > 0;
    // A wrestler's career ties the player to his man, so there only the second player may switch.
    // In a tag match the meter may show a partner, so it need not show the player himself.
    return (game.gamMode != Career::Wrestler || secondPlayer) && (meter.meterFoc == game.matchPlayer || game.matchTeams == Teams::Tag);
}

/// A tap on a meter hands the player's control to the next man.
void SwitchByMeter(GameState& game, const MeterRecord& meter) {
    // Layout units, scaled to the screen. 80 and 520 lie 45 units inward of the 35 and 565 where
    // HangMeters puts the meters without the TV margin.
    const double x = (meter.id == 1 ? 80 : 520) * game.resX;
    const bool tapped = game.cClick > 0 && Reached(game.cMouseSY, 22 * game.resY, Whole(25 * game.resY)) && Reached(game.cMouseSX, x, Whole(90 * game.resX));
    if (!tapped || !MaySwitch(game, meter)) return;
    const int second = SecondHuman(game);
    // Meter 2 switches the second human if there is one; in all other cases the first player is
    // switched.
    ControlNewPlayer(game, game.players[meter.id == 2 && second > 0 ? second : game.matchPlayer], NewPlayer::Anybody);
    game.keytim = 5;
}

void RunMeters(GameState& game) {
    if (game.optMeters <= 0) return;
    // The focus is chosen before the meters are drawn, so a switch made by a tap below reaches
    // this choice in the next frame.
    ChooseWhomMetersFollow(game);
    for (MeterRecord& meter : game.meters) {
        RunMeter(game, meter);
        SwitchByMeter(game, meter);
    }
}

// ---- Clock and caption ----

void CountShownTime(GameState& game) {
    game.matchShowMins = game.matchMins;
    game.matchShowSecs = game.matchSecs;
    if (game.matchTimeLim <= 0) return;
    // With a limit the clock runs backwards. A limit of 10 at 3:20 gives 10 - 3 - 1 = 6 minutes
    // and 60 - 20 = 40 seconds; at exactly 3:00 no minute is taken off and it shows 7:00.
    game.matchShowMins = std::max(game.matchTimeLim - game.matchMins - (game.matchSecs > 0 ? 1 : 0), 0);
    game.matchShowSecs = game.matchSecs > 0 ? std::max(60 - game.matchSecs, 0) : 0;
}

/// A press on the plate pauses. Whoever holds a controller has a button for it, and where fingers lead people about the plate stays small.
int PlateFrame(const GameState& game) {
    constexpr int time = 1, timeAndSign = 2, sign = 3;
    if (game.optGamepad > 0) return time;
    if (game.matchState <= 0) return OnDesktop(game) ? sign : signAndSkip;
    return game.optControl == Scheme::Touch ? time : timeAndSign;
}

void ShowClock(GameState& game) {
    const bool runs = game.matchState > 0;
    // Before the bell the plate is there only as a button, so it stays away when a gamepad is in
    // use. A running banner or speech hides it as well.
    game.gClockPlate->visible = (runs || game.optGamepad <= 0) && game.matchPromo == 0 && game.comTim == 0;
    if (!game.gClockPlate->visible) return;
    const double y = 380 - (game.optTV > 0 ? 9 : game.buttonIndent);
    game.gClockPlate->frame = PlateFrame(game);
    game.gClockPlate->MoveTo(game.screenWidth / 2.0, y * game.resY);
    if (!runs) return;
    CountShownTime(game);
    // This field lies just past those of the menus; SetUpMatch loads ten more than menuTextCount.
    DisplayText(game, game.menuTextCount + 1, std::to_string(game.matchShowMins) + ":" + Dig(game.matchShowSecs), game.screenWidth / 2.0, y * game.resY,
                {.centred = true, .framed = true});
}

void AnnounceMatch(GameState& game) {
    // GameScreen raises gotim after RunMatch, so 1 is first seen here in the second frame.
    if (game.matchState != 0 || game.gotim != 1) return;
    PostMessage(game, DescribeMatch(game));
    game.comSubText = DescribeGimmick(game);
    game.comTim = 60;
}

// ---- The frame ----

void RunProps(GameState& game) {
    // LayOutProps leaves the counts of effects that were not chosen at 0, and their cycles are
    // then skipped.
    if (game.no_items > 0) ItemCycle(game);
    if (game.no_weaps > 0) WeaponCycle(game);
    if (game.no_explosions > 0) ExplosionCycle(game);
    if (game.no_spurts > 0) SpurtCycle(game);
    if (game.no_pools > 0) PoolCycle(game);
}

/// The order stands here and nowhere else: who comes later in a frame sees what the earlier have done.
void RunMatch(GameState& game) {
    ResetText(game);
    ManageMatch(game);
    DisplayKeyPrompts(game);
    ManageCamera(game);
    PlayCrowds(game);
    if (game.optLighting > 0) ManageLighting(game);
    if (game.arenaRing > 0) RopeCycle(game);
    if (game.arenaRing > 0 && game.arenaCage > 0) CageCycle(game);
    FindGestures(game);
    PlayerCycle(game, CycleFor::Frame);
    RingPlayers(game);
    if (game.matchRated > 0) MonitorEntertainment(game);
    ManageFire(game);
    RunProps(game);
    if (game.arenaCrowd > 0) ManageCrowd(game);
    if (game.arenaAtmos > 0) ManageAtmos(game);
    RunMeters(game);
    ShowClock(game);
    NameButtonsUntilBell(game);
    AnnounceMatch(game);
    // Follows AnnounceMatch, so a caption posted there is already run in the same frame.
    if (game.comTim > 0) RunBanner(game);
    RunLessonSign(game);
    ManagePromos(game);
    GuideMatchBanner(game);
    // Sorts last, when the people and props of this frame have been moved.
    DepthSorting(game);
}

void WaitAfterEnd(GameState& game) {
    const bool over = game.matchState < 0 && game.matchPromo == 0;
    // Without a key the screen waits until gotim passes 250. The key cuts this short, but only
    // once HasSettled agrees.
    if (!over || (game.gotim <= waitAfterEnd && !(HasSettled(game) && game.cExit > 0))) return;
    ProduceSound(game, sProceed);
    game.go = 1;
}

}  // namespace

void TearDownMatch(GameState& game) {
    constexpr int menuRate = 15;
    StopHallSounds(game);
    PlayMenuTheme(game);
    RemoveItems(game);
    RemoveWeapons(game);
    RemoveEffects(game);
    RemoveArena(game);
    game.gLighting = {};
    RemovePlayers(game);
    for (MeterRecord& meter : game.meters) game.meters.Renew(meter.id);
    game.gFist = {};
    game.gClockPlate = {};
    RemoveVirtualControls(game);
    RemoveKeyPrompts(game);
    RemovePauseMenu(game);
    RemoveRatings(game);
    ResetDepth(game);
    // SetLength may have shortened the match to 1; the player's own choice returns here.
    game.optLength = game.optOldLength;
    // The counterpart of KeepPreparedMatch, which SetUpMatch calls before it alters the rules.
    RestorePreparedMatch(game);
    game.SetFrameRate(menuRate);
}

void GameScreen(GameState& game) {
    CountDown(game.keytim);
    TogglePause(game);
    if (game.matchPaused > 0) RunPauseMenu(game);
    // Asked again because the pause menu may have ended the pause; the match then goes on in this
    // very frame.
    if (game.matchPaused > 0) return;
    const bool skips = PressesSkip(game);
    // The skip counts as the exit key for this frame only. It has to be taken back after
    // WaitAfterEnd, which still reads it.
    if (skips) game.cExit = 1;
    RunMatch(game);
    if (game.matchPromo == 0) game.gotim += 1;
    if (game.cClick < 0) game.cClick = 0;
    WaitAfterEnd(game);
    if (skips) game.cExit = 0;
    if (game.go == 0) return;
    PlanAdvertAfterMatch(game);
    ChooseNextScreen(game);
    LeaveScreen(game);
}
