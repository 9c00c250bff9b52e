/*
 * Shows name, health, heat, falls and, if the option asks for it, the head of a wrestler in a
 * corner meter. LoadHealthMeter has to run first, because the other two calls use the clip it
 * stores in the meter's record. Each update moves the shown values a step towards the real ones,
 * which are kept apart in the player's record, so the bars glide. A change of meterFoc is noticed
 * at the end of an update and brings a new name and head.
 */
#include "bodies/health_meters.h"

#include <cmath>

#include "characters/appearance.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"
#include "ui/player_marks.h"

namespace {

constexpr int rightMeter = 2, portraits = 2;  // the option's value that shows heads

void ShowName(GameState& game, MeterRecord& meter, int cyc) { meter.meter->SetText("Name", game.characters[game.players[cyc].pChar].charName); }

/// How far hair or a hat reaches from the middle of the head towards the name.
double ReachOf(const Picture& head, int towards) {
    // Columns are tried from the outside in, so the first one that covers anything is the farthest
    // reach. A head that covers nothing in this window gives 0.
    constexpr int widest = 80, above = 70, below = 30, step = 2;
    for (int across = widest; across > 0; across -= step)
        for (int down = -above; down < below; down += step)
            if (head.Covers(head.x + towards * across, head.y + down)) return across;
    return 0;
}

/// Big hair and wide brims leave the name its first letters.
void MakeRoomForName(const GameState& game, Picture& head, int towards) {
    const double room = 20 * game.resX, smallest = 0.65, reach = ReachOf(head, towards);
    if (reach <= room) return;
    // With room for 20, a reach of 25 shrinks the head to 0.8, while a reach of 40 would ask for
    // 0.5 and stops at 0.65. The early return also keeps a reach of 0 out of the division.
    const double scale = std::max(room / reach, smallest);
    // Multiplying keeps the sign, and with it the mirroring set by PlacePortrait.
    head.scaleX *= scale;
    head.scaleY *= scale;
}

void PlacePortrait(const GameState& game, MeterRecord& meter, int headHeight) {
    const int side = meter.id >= rightMeter ? 1 : -1;
    Picture& head = *meter.meterPortrait;
    // The sign turns the heads of the left and right meters opposite ways.
    head.scaleX = -side * game.resY;  // a wide screen makes no wide heads
    head.scaleY = headHeight / 100.0 * game.resY;
    head.x = meter.meter->x + side * 9 * game.resX;
    head.y = meter.meter->y + 8 * game.resY + (game.optTV > 0 ? 5 : 0);
    // Has to come after the placing, because ReachOf probes around the head's position; -side
    // points from the head towards the name.
    MakeRoomForName(game, head, -side);
}

void LoadMeterPortrait(GameState& game, MeterRecord& meter, int character) {
    meter.meterPortrait = LoadHead(game, character, CostumeKind::Wrestling);
    PlacePortrait(game, meter, game.characters[character].charScale[Slot::Head]);
    meter.meterPortrait->visible = game.matchState != 0;
}

// Moves shown by one step and lets it take the value once it is near: with step 10 and near 5, a
// gap of 12 shrinks to 2 and then closes in the same call.
void Approach(double& shown, double value, double step, double near) {
    if (shown < value) shown += step;
    else if (shown > value) shown -= step;
    if (std::abs(shown - value) <= near) shown = value;
}

void FillBars(const GameState& game, Picture& meter, PlayerRecord& body) {
    // A tenth of the gap but at least 10, so a big loss runs fast at first and slows down: a gap
    // of 5000 moves by 500, a gap of 60 by 10.
    const double step = std::max(Whole(std::abs(body.pShowHealth - body.pHealth) / 10), 10);
    Approach(body.pShowHealth, body.pHealth, step, step);
    Approach(body.pShowHeat, body.pHeat, 10, 5);
    // A full bar stands for 5000 times optLength: at length 3, a shown health of 7500 fills half
    // of it. More than that is cut off at 1.
    meter.Child("HealthMeter").scaleX = std::clamp(body.pShowHealth / (game.optLength * 5000.0), 0.0, 1.0);
    meter.Child("HeatMeter").scaleX = std::clamp(body.pShowHeat / 1000, 0.0, 1.0);
}

// Above 1 the bar gets a new random light on each update, and exactly 1 puts the plain light back.
// At 0 or less the tint stays as it is, so pSpecial has to pass through 1 for the flicker to end.
void Flicker(GameState& game, Picture& bar, int special) {
    if (special <= 0) return;
    const double light = special > 1 ? 0.9 + game.random.Real() * 0.5 : 1;
    bar.Tint(light, light, light);
}

// An empty text clears the count for matches that don't count falls and for men who aren't legal.
std::string FallCount(const GameState& game, const PlayerRecord& body) {
    const bool counts = game.matchType == Aim::BestOfThree || game.matchType == Aim::MostFalls;
    if (!counts || !LegalMan(game, body)) return "";
    return std::to_string(game.matchTeams > 0 ? game.teams[body.pTeam].teamFalls : body.pFalls);
}

void TakeNewFocus(GameState& game, MeterRecord& meter, PlayerRecord& body) {
    if (meter.meterFoc == meter.meterOldFoc) return;
    ShowName(game, meter, body.id);
    if (game.optMeters >= portraits) LoadMeterPortrait(game, meter, body.pChar);
    meter.meterOldFoc = meter.meterFoc;
    // The shown values jump to those of the new man; otherwise the bars would glide there from
    // whatever was last shown for him.
    body.pShowHealth = body.pHealth;
    body.pShowHeat = body.pHeat;
}

}  // namespace

void LoadHealthMeter(GameState& game, int id, int cyc, int displayX, int displayY) {
    MeterRecord& meter = game.meters.Renew(id);
    meter.meterFoc = cyc;
    meter.meter = Clip(game, "MeterClip");
    meter.meter->visible = false;
    meter.meter->scaleX = id >= rightMeter ? -game.resX : game.resX;  // its texts stay readable
    meter.meter->scaleY = game.resY;
    meter.meter->MoveTo(displayX * game.resX, displayY * game.resY);
    ShowName(game, meter, cyc);
    if (game.optMeters >= portraits) LoadMeterPortrait(game, meter, game.players[cyc].pChar);
}

void UpdateHealthMeter(GameState& game, int id, int cyc) {
    MeterRecord& meter = game.meters[id];
    PlayerRecord& body = game.players[cyc];
    FillBars(game, *meter.meter, body);
    Flicker(game, meter.meter->Child("HeatMeter"), body.pSpecial);
    meter.meter->SetText("Count", FallCount(game, body));
    meter.meter->Text("Name").colour = NameColour(game, body);
    TakeNewFocus(game, meter, body);
}

void ShowHealthMeter(GameState& game, int id, bool shown) {
    MeterRecord& meter = game.meters[id];
    meter.meter->visible = shown;
    // There is no portrait when optMeters is below the value that shows heads.
    if (meter.meterPortrait) meter.meterPortrait->visible = shown;
}
