/*
 * Lights the hall with one overlay picture and brightens the people beneath it. In each frame
 * ManageLighting settles which setting holds, AimLight takes targets from that setting's preset,
 * and Step moves opacity and colours towards them before they reach the overlay. arenaLighting is
 * the light of the hall as such, lightSetting the one shown now. The targets, the current values
 * and the speed live in the game state from frame to frame, so a change of setting goes on from
 * whatever was shown last.
 */
#include "arena/lighting.h"

#include <algorithm>
#include <cmath>

#include "bodies/figure/skeleton_table.h"
#include "bodies/humans.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/officials.h"
#include "promos/casting.h"
#include "promos/speech_ids.h"

namespace {

// Two equal ends give a fixed value without a draw, so an empty span is a plain 0.
struct Span {
    double from = 0, to = 0;
};
// EachFrame draws new targets in every frame, NowAndThen in about one of eleven.
enum class Changes { EachFrame, NowAndThen };

struct Preset {
    Changes changes;
    double speed;  ///< of opacity and colours in a frame; 0 jumps
    Span opacity, red, green, blue;
};
// Keeps the speed the previous setting left behind, so it must never reach Step as a speed.
constexpr double asBefore = -1;
constexpr Span any{0.25, 1.25}, dim{0, 0.5}, one{1, 1}, half{0.5, 1}, most{0.75, 1}, strong{0.5, 1.25}, bright{0.75, 1.25};
// AimLight looks a row up by the number of the setting, so the rows must stay in the order of
// Lighting.
constexpr Preset presets[] = {
    {Changes::EachFrame, 0.025, {}, {}, {}, {}},                        // normal
    {Changes::EachFrame, 0.05, {0.8, 0.8}, {}, {}, {}},                 // blackout
    {Changes::EachFrame, asBefore, {0.4, 0.4}, {}, {}, {}},             // dark
    {Changes::EachFrame, 0, half, any, any, any},                       // disco
    {Changes::NowAndThen, 0.05, half, any, any, any},
    {Changes::EachFrame, 0, most, dim, dim, dim},                       // murkiness
    {Changes::NowAndThen, 0.05, most, dim, dim, dim},
    {Changes::NowAndThen, 0.05, half, any, {}, {}},                     // red
    {Changes::NowAndThen, 0.05, half, {}, strong, {}},                  // green
    {Changes::NowAndThen, 0.05, half, {}, {}, strong},                  // blue
    {Changes::NowAndThen, 0.05, most, bright, {0.25, 0.75}, bright},    // pink
    {Changes::NowAndThen, 0.05, most, bright, {}, {}},                  // yellow, whose green and blue follow its red
    {Changes::EachFrame, 0.05, {0.1, 0.9}, one, one, one},              // white
};

double Draw(GameState& game, const Span& span) { return span.from == span.to ? span.from : RandomDecimal(game, span.from, span.to); }

void DrawTargets(GameState& game, const Preset& preset) {
    game.lightTarget = Draw(game, preset.opacity);
    game.lightTR = Draw(game, preset.red);
    game.lightTG = Draw(game, preset.green);
    game.lightTB = Draw(game, preset.blue);
    // Takes the place of the preset's 0.05 for this one frame: the colours jump to their new
    // targets, and AimLight sets 0.05 again in the next.
    if (game.lightSetting == Lighting::Blue) game.lightSpeed = 0;
    if (game.lightSetting != Lighting::Yellow) return;
    // Green never exceeds red, and blue stays at or below three quarters of green: red 1 may give
    // green 0.8 and then blue 0.6 at most.
    game.lightTG = RandomDecimal(game, 0.5, game.lightTR);
    game.lightTB = RandomDecimal(game, 0, 0.75 * game.lightTG);
}

void AimLight(GameState& game) {
    const Preset& preset = presets[game.lightSetting];
    if (preset.speed != asBefore) game.lightSpeed = preset.speed;
    // Three zeros mean no colour was aimed at yet, as after loading or in normal light. Then the
    // first draw doesn't wait for its chance.
    const bool isNew = game.lightTR == 0 && game.lightTG == 0 && game.lightTB == 0;
    if (preset.changes == Changes::EachFrame || Rnd(game, 0, 10) == 0 || isNew) DrawTargets(game, preset);
}

// ---- The power cut ----

bool PowerFails(GameState& game) {
    const bool mayFail = game.matchState > 0 && game.gamTutorial == 0 && game.arenaLighting == Lighting::Normal && game.lightSetting == Lighting::Normal;
    // At 60 frames a second that is one failure in roughly four and a half hours of play.
    return mayFail && Rnd(game, 0, 1000000) == 0;
}

void BlameSomebody(GameState& game) {
    if (game.matchPromo > 0) return;
    // The player's own character speaks if there is one, otherwise the first. The referee answers,
    // unless there is none or he is the speaker himself.
    const PlayerRecord& first = game.players[game.matchPlayer > 0 ? game.matchPlayer : 1];
    const int referee = FirstReferee(game);
    PlayScene(game, AngleId::PowerCut, first.id, referee > 0 && referee != first.id ? referee : Counterpart(game, first));
}

/// For the rest of the week.
bool HasNoPower(const GameState& game) { return game.gamMode > Career::None && game.gamBlackOut > 0; }

void CutPower(GameState& game) {
    ProduceSound(game, sPowerCut);
    // With both away from Normal, PowerFails can't strike a second time.
    game.arenaLighting = game.lightSetting = Lighting::Blackout;
    if (game.gamMode > Career::None) game.gamBlackOut = 1;
    for (const int reaction : {Crowd::Murmur, Crowd::Boo, Crowd::RubbishChant}) Pop(game, 0, reaction, 1);
    BlameSomebody(game);
}

// ---- The overlay ----

/// Both tests run, so a value less than a step below its target stays where it is.
bool Step(double& value, double target, double step) {
    const double before = value;
    if (value < target) value += step;
    // From above it may pass its target: 1.02 goes by 0.05 to 0.97 for a target of 1, and rests
    // there.
    if (value > target) value -= step;
    if (step == 0) value = target;
    return value != before;
}

/// More than three flashes a second can cause seizures. So of the leaping lights every sixth of a second one is
/// taken, and what is shown goes there evenly: up and down, that makes three.
void ShowCalmly(GameState& game) {
    // At 60 frames a second this makes 10 frames for each light taken. The minimum of 1 keeps the
    // remainder below from dividing by zero.
    const int steps = std::max(1, Whole(std::ceil(game.optFrameRate / 6.0)));
    ShownLight &shown = game.lightShown, &next = game.lightNext;
    if (game.gotim % steps == 0) next = {game.lightR, game.lightG, game.lightB, game.lightAlpha};
    // Counts down from 10 to 1, so the first frame goes a tenth of the way and the last covers all
    // that is left, just before the next light is taken.
    const double left = steps - game.gotim % steps;
    for (double ShownLight::*part : {&ShownLight::red, &ShownLight::green, &ShownLight::blue, &ShownLight::alpha}) shown.*part += (next.*part - shown.*part) / left;
    game.gLighting->Tint(shown.red, shown.green, shown.blue);
    game.gLighting->alpha = shown.alpha;
}

bool Leaps(const GameState& game) { return game.lightSetting == Lighting::FastDisco || game.lightSetting == Lighting::FastMurkiness; }

void ColourOverlay(GameState& game) {
    // All three steps must run, so their results are stored first. Joined directly by || the later
    // colours would stand still whenever an earlier one moved.
    const bool red = Step(game.lightR, game.lightTR, game.lightSpeed), green = Step(game.lightG, game.lightTG, game.lightSpeed);
    const bool blue = Step(game.lightB, game.lightTB, game.lightSpeed);
    if (Leaps(game)) return ShowCalmly(game);
    if (red || green || blue) game.gLighting->Tint(game.lightR, game.lightG, game.lightB);
    game.gLighting->alpha = game.lightAlpha;
}

void ShineOn(const GameState& game, PlayerRecord& body, double light) {
    const CharacterRecord& person = game.characters[body.pChar];
    const int coz = body.pCostume;
    // Starts from the colours of the costume each time, so the light doesn't build up over the
    // frames.
    for (int limb = 1; limb <= limbs; ++limb) body.pLimb[limb]->Tint(light * person.charR[coz][limb], light * person.charG[coz][limb], light * person.charB[coz][limb]);
}

/// Whoever comes in coloured light stands out against the dark hall. A match in the dark stays dark.
void LightPeople(GameState& game) {
    constexpr double gain = 1.5;
    const Picture& overlay = *game.gLighting;
    if (game.arenaLighting != Lighting::Normal || HasNoPower(game) || !overlay.multiplies) return;
    // An overlay of opacity 0.4 makes them 1.6 times as bright. Once it is hidden the factor 1
    // gives them their own colours back.
    for (PlayerRecord& body : game.players) ShineOn(game, body, overlay.visible ? 1 + gain * overlay.alpha : 1);
}

}  // namespace

void LoadLighting(GameState& game) {
    game.gLighting = Clip(game, "LightOverlay");
    game.gLighting->scaleX = game.resX;
    game.gLighting->scaleY = game.resY;
    game.lightSetting = game.arenaLighting;
    // Zero targets are what AimLight takes for a fresh start.
    game.lightR = game.lightG = game.lightB = game.lightTR = game.lightTG = game.lightTB = 0;
    game.gLighting->Tint(0, 0, 0);
    game.gLighting->alpha = game.lightAlpha = 0;
}

void ManageLighting(GameState& game) {
    if (PowerFails(game)) CutPower(game);
    // Set again in every frame, so no other setting lasts while the power is gone.
    if (HasNoPower(game)) game.lightSetting = Lighting::Blackout;
    // In normal light the picture keeps its last frame and blending, so the old light fades out as
    // it was.
    if (game.lightSetting > Lighting::Normal) {
        const bool isWhite = game.lightSetting == Lighting::White;
        game.gLighting->multiplies = !isWhite;
        game.gLighting->frame = isWhite ? 2 : 1;
    }
    AimLight(game);
    // Opacity doesn't jump even where the colours do: at speed 0 it moves by 0.01, so from 0 to
    // 0.5 takes 50 frames.
    Step(game.lightAlpha, game.lightTarget, game.lightSpeed > 0 ? game.lightSpeed : 0.01);
    const bool wasLit = game.gLighting->visible;
    game.gLighting->visible = game.lightAlpha > 0;
    if (game.lightAlpha > 0) ColourOverlay(game);
    // One more call after the overlay has gone, or the people would stay too bright.
    if (wasLit || game.gLighting->visible) LightPeople(game);
}
