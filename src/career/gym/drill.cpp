/*
 * Runs a ten-second exercise in which quick strokes fill a meter that keeps draining. ChooseDrill
 * sets everything back, and RunDrill then does one frame at a time. trainState leads the way: 0
 * waits for the whistle, 1 is the work and -1 is the end, after which the verdict page takes over.
 * The clock runs before the work, so nothing is added in the frame in which time runs out.
 */
#include <utility>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "career/gym/gym.h"
#include "career/gym/training_results.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "promos/speech.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int seconds = 10;
constexpr int startsAt = 20, yellow = 0xFFFF00, green = 0x00DD00, white = 0xFFFFFF, red = 0xEE0000;

bool ByController(const GameState& game) { return game.optGamepad > 0; }
bool IsAutomated(const GameState& game) { return game.optTraining == 0; }

// ---- Before it begins ----

const char* Prompt(const GameState& game) {
    if (IsAutomated(game)) return "Automated training engaged...";
    if (ByController(game)) return "Press alternate buttons to fill...";
    if (OnDesktop(game)) return "Press alternate keys to fill meter...";
    return game.trainState == 0 ? "Get ready to tap to fill the meter..." : "Tap fast to fill the meter!";
}

void WritePrompt(GameState& game) {
    const double y = (game.optTV > 0 ? 355 : 360) * game.resY;
    const auto write = [&](const char* text, int size, int colour) {
        DisplayText(game, game.menuTextCount + 4, text, 262 * game.resX, y, {.size = size, .colour = colour, .framed = true});
    };
    constexpr int started = 30, patience = 50;
    // If the meter is still empty after 50 frames, the player may not have understood, and the
    // prompt comes back.
    const bool isIdle = game.trainState > 0 && game.gotim > patience && game.trainProgress == 0;
    if (game.trainState == 0 || isIdle) write(Prompt(game), 22, yellow);
    else if (game.trainState > 0 && game.gotim < started) write("GO!!!", 24, green);
}

void Begin(GameState& game, Gym& gym) {
    // It starts on exactly frame 20 after ChooseDrill set gotim to 0, and trainState keeps it from
    // starting twice.
    if (game.gotim != startsAt || game.trainState != 0) return;
    ChangeMusicVol(game, 0);
    ProduceSound(game, sWhistle);
    game.trainState = 1;
    // Taps made while waiting for the whistle do not count.
    game.cTaps = 0;
    ChangeAnim(game.players[1], Anim::Drill.first + game.screenPage);
    gym.tempo = 5;
}

// ---- The clock ----

void RunClock(GameState& game) {
    if (game.trainState <= 0) return;
    // From 59 the clock falls by 4 a frame and passes 0 on the 15th, so a second lasts 15 frames.
    // It starts at 0, so the very first frame already turns 10 seconds into 9.
    game.matchClock -= 4;
    if (game.matchClock >= 0) return;
    if (game.matchSecs > 0) {
        game.matchSecs -= 1;
        game.matchClock = 59;
        return;
    }
    game.matchClock = 0;
    ProduceSound(game, sWhistle);
    ChangeAnim(game.players[1], Anim::Drill.first);
    // Runs once for each drill, because trainState turns to -1 right after it and RunClock then
    // returns at its top.
    TrainingEffects(game, game.editChar);
    game.trainState = -1;
    game.gotim = 0;
}

// ---- The work ----

/// Which control is held, later ones winning; a tap always counts as a new one.
void ReadInput(GameState& game) {
    // trainInput keeps its value when nothing is held, so pressing the same key again is no new
    // stroke. Only a change of control counts, which is why the prompt asks for alternate ones.
    game.trainOldInput = game.trainInput;
    const PadRecord& pad = game.pads[1];
    const struct { int code; bool held; } controls[] = {
        {1, OnDesktop(game) && game.cLeft > 0}, {2, OnDesktop(game) && game.cRight > 0}, {3, OnDesktop(game) && game.cUp > 0}, {4, OnDesktop(game) && game.cDown > 0},
        {5, OnDesktop(game) && game.keyA > 0}, {6, OnDesktop(game) && game.keyS > 0}, {7, OnDesktop(game) && game.keyZ > 0}, {8, OnDesktop(game) && game.keyX > 0},
        {5, ByController(game) && pad.padButtonA > 0}, {6, ByController(game) && pad.padButtonS > 0},
        {7, ByController(game) && pad.padButtonZ > 0}, {8, ByController(game) && pad.padButtonX > 0}};
    for (const auto& control : controls)
        if (control.held) game.trainInput = control.code;
    // The pair 1 and 0 always differs, so Strokes sees a new stroke. Several taps within one frame
    // count as one.
    if (std::exchange(game.cTaps, 0) > 0) game.trainInput = 1, game.trainOldInput = 0;
}

bool Strokes(GameState& game) {
    if (!IsAutomated(game)) return game.trainInput != game.trainOldInput;
    // Now and then the pace is drawn anew; at 2 the strokes come less often than at 1.
    if (Rnd(game, 0, 10) == 0) game.trainChance = Rnd(game, 1, 2);
    return Rnd(game, 0, game.trainChance) == 0;
}

/// The fitter, the stronger; company helps.
int Strength(GameState& game) {
    const CharacterRecord& trainee = game.characters[game.editChar];
    // A health of 80 adds up to 40 to the 150 of every stroke. A controller takes off 35, unless
    // the training is automated.
    int gain = 150 + Rnd(game, 0, Whole(trainee.charHealth / 2));
    if (!IsAutomated(game) && ByController(game)) gain -= 35;
    const bool isHelped = trainee.charRelationship[Relation::Manager] > 0 || trainee.charRelationship[Relation::Partner] > 0;
    if (game.gamMode == Career::Wrestler && isHelped) gain += Rnd(game, 0, 25);
    return gain;
}

void FillMeter(GameState& game) {
    if (Strokes(game)) game.trainProgress += Strength(game);
    // The drain comes in every frame, stroke or not, so a pause costs ground. Each level reached
    // takes 5 more, which makes a high meter harder to hold.
    game.trainProgress -= Rnd(game, 0, 100);
    for (int level : meterLevels)
        if (game.trainProgress >= level) game.trainProgress -= 5;
    game.trainProgress = std::clamp(game.trainProgress, 0, fullMeter);
    // What an even pace would have filled by now: with 7 seconds left on the clock it is three
    // tenths of the meter.
    game.trainExpect = fullMeter / seconds * (seconds - game.matchSecs);
}

void Work(GameState& game) {
    constexpr int urgesOn = -5;
    if (game.trainState <= 0) return;
    ReadInput(game);
    FillMeter(game);
    game.players[2].pTaunt = 2;
    game.players[2].pTauntFrame = urgesOn;
    if (Rnd(game, 0, 40) <= 1) PainSound(game, game.players[1], game.random.Real());
}

// ---- What the player sees of it ----

void LightStars(const GameState& game, Gym& gym) {
    constexpr const char* names[] = {"LevelA", "LevelB", "LevelC"};
    for (int star = 0; star < 3; ++star) {
        const bool reached = game.trainProgress >= meterLevels[star];
        // Counts the frames since the level was reached and stops at 5. The star is brighter for
        // the first three; falling below the level sets the count to 0, so it flashes again next
        // time.
        gym.winked[star] = reached ? std::min(gym.winked[star] + 1, 5) : 0;
        const double flash = reached && gym.winked[star] < 4 ? 1.6 : 1;
        if (reached) gym.gTrainMeter->Child(names[star]).Tint(flash, 0.9 * flash, 0);
        else gym.gTrainMeter->Child(names[star]).Tint(0.75, 0.75, 0.75);
    }
}

void ShowMeter(GameState& game, Gym& gym) {
    Picture& meter = *gym.gTrainMeter;
    meter.visible = true;
    // Without the cast the whole-number division would give 0 until the meter is full. FillMeter
    // keeps the progress within the meter, so the bar stays between 0 and 1.
    meter.Child("Meter").scaleX = double(game.trainProgress) / fullMeter;
    const bool over = game.matchSecs == 0 && game.matchClock == 0;
    meter.SetText("Secs", Dig(game.matchSecs));
    meter.SetText("Millisecs", ":" + Dig(game.matchClock));
    meter.Text("Secs").colour = meter.Text("Millisecs").colour = over ? red : white;
    LightStars(game, gym);
}

/// Drops fly off his head once a second, and more often when the bar is high.
void Sweat(GameState& game, Gym& gym) {
    constexpr int flight = 8;
    constexpr double ways[][2] = {{-26, -14}, {-12, -26}, {14, -24}, {27, -10}};
    const int pause = game.trainProgress >= meterLevels[1] ? 10 : 15;
    // Outside the work the count stands at the end of the flight, which hides the drops.
    gym.sweatTim = game.trainState > 0 ? (gym.sweatTim + 1) % pause : flight;
    const Picture& brow = *game.players[1].pLimb[Slot::Head];
    const double way = gym.sweatTim / double(flight);
    for (int drop = 0; drop < 4; ++drop) {
        Picture& picture = *gym.sweat[drop];
        picture.visible = gym.sweatTim < flight;
        // The drops spread outwards while the squared term pulls them down. Halfway, the first is
        // 39 units to the side instead of 26 and 42.5 above the brow, with its alpha at 0.75.
        picture.MoveTo(brow.x + ways[drop][0] * (1 + way) * game.resY, brow.y + (ways[drop][1] * (1 + way) - 25 + 14 * way * way) * game.resY);
        picture.turn = 40 * (drop - 1.5);
        picture.alpha = 1 - way * way;
    }
}

void AskForVerdict(GameState& game) {
    if (game.trainState >= 0 || !HasSettled(game) || game.matchPromo != 0) return;
    // The promo's number comes from the drill's page, so it has to be read before the page turns
    // to the verdict. That turn also ends RunDrill's work from the next frame on.
    TriggerPromo(game, 10 + game.screenPage);
    game.screenPage = GymPage::Verdict;
}

}  // namespace

bool OnDrill(const GameState& game) { return game.screenPage >= GymPage::FirstDrill && game.screenPage <= GymPage::LastDrill; }

void ChooseDrill(GameState& game, int stat) {
    ProduceSound(game, sBrowse);
    // The number of the stat is also the number of its page, and Begin adds it to the first drill
    // animation.
    game.screenPage = stat;
    game.gotim = game.matchClock = game.trainState = game.trainProgress = 0;
    // Kept from before the training, since TrainingEffects runs only when the clock has run out.
    game.trainOldStat = game.characters[game.editChar].charStat[stat];
    game.matchSecs = seconds;
    game.players[1].pHolding = stat == Stat::Strength ? 1 : 0;
}

void RunDrill(GameState& game, Gym& gym) {
    // Hidden first in every frame, so the meter is gone as soon as another page is open; ShowMeter
    // brings it back on a drill.
    gym.gTrainMeter->visible = false;
    if (!OnDrill(game)) return;
    Begin(game, gym);
    WritePrompt(game);
    RunClock(game);
    Work(game);
    ShowMeter(game, gym);
    Sweat(game, gym);
    AskForVerdict(game);
}
