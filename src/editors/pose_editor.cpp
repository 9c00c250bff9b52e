/*
 * A screen on which the poses in game.frames are edited with keys and pointer. FramerScreen runs
 * once a frame: it picks the frame, changes the selected limb or body, looks at the pointer, then
 * writes the texts and draws, so that changes show at once. cycFoc is the selected body and foc
 * the selected limb, while keytim is the one rest shared by all keys that act once. Changes go
 * straight into the table in memory, and only Save writes them to Frames.txt. SetUpFramer has to
 * run before the first frame, and TearDownFramer undoes its changes to the players.
 */
#include "editors/pose_editor.h"

#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"
#include "bodies/figure/skeleton_table.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/scene_cast.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

namespace Mode { enum : int { Frame, Position }; }
// Bodies are numbered from 1. Body 1 sets the frame that body 2 plays, and body 3 is measured
// against body 1.
constexpr int bodies = 3, preview = 2, opponent = 3;

PlayerRecord& Selected(GameState& game) { return game.players[game.cycFoc]; }
int FrameShown(GameState& game) { return Selected(game).pAnimFrame; }
// Depends on the body, its frame and the limb in focus, so a reference taken before one of them
// changes points to the old entry.
LimbPose& Entry(GameState& game) { return game.frames[FrameShown(game)][game.foc]; }

/// The arrows as signs; right and down count up.
int Across(const GameState& game) { return (game.cRight > 0) - (game.cLeft > 0); }
int Down(const GameState& game) { return (game.cDown > 0) - (game.cUp > 0); }
/// Left and down lower a value, right and up raise it.
int Step(const GameState& game) { return Across(game) != 0 ? Across(game) : -Down(game); }

/// A key that acts once and then rests.
bool Strikes(GameState& game, int key, int rest) {
    // It makes a sound and sets the rest, so callers ask it last, after all their other
    // conditions. Those without a key of their own pass 1.
    if (key <= 0 || game.keytim > 0) return false;
    ProduceSound(game, sClick);
    game.keytim = rest;
    return true;
}

// ---- Both modes ----

void StepFrames(GameState& game) {
    const int way = (game.keyPlus > 0) - (game.keyMinus > 0);
    if (way == 0 || game.keytim > 0) return;
    int& frame = Selected(game).pAnimFrame;
    // Space makes the steps ten frames wide.
    frame += way * (game.keySpace > 0 ? 10 : 1);
    // Passing an end lands on the other end and drops the remainder: ten back from frame 3 gives
    // no_frames, not a few frames before it.
    if (frame < 0) frame = game.no_frames;
    else if (frame > game.no_frames) frame = 0;
    game.keytim = 2;
}

void UseClipboard(GameState& game) {
    const int frame = FrameShown(game);
    // Only the frame's number is kept. What is pasted is that frame as it looks at the time of
    // pasting, later changes included.
    if (Strikes(game, game.keyNum[1], 10)) game.frameClipboard = frame;
    // The first key that strikes sets the rest, so no more than one part is copied in a frame.
    for (const auto& [key, part] : {std::pair{2, int(BodyPart::Whole)}, {3, int(BodyPart::Upper)}, {4, int(BodyPart::Lower)}})
        if (Strikes(game, game.keyNum[key], 10)) CopyFrame(game, game.frameClipboard, frame, part);
}

void LeanBody(GameState& game) {
    // Works in both modes. TurnOrSelect and MoveBody leave the arrows alone while this key is
    // held.
    if (game.keyA > 0) Selected(game).pA += 5 * Across(game);
}

// ---- Frame mode: the selected limb in the frame shown ----

bool HangsOn(int limb, int holder) {
    // Climbs from holder to holder until it reaches 0. The limb itself is compared first, so each
    // limb hangs on itself.
    for (; limb > 0; limb = limbTable[limb].limbParent)
        if (limb == holder) return true;
    return false;
}

// The number of drawings a limb has. EditLimb leafs through them from 1 up to this number.
int Drawings(int limb) {
    if (limb <= Slot::Body) return 3;
    if (limb == Slot::RightHand || limb == Slot::LeftHand) return 12;
    return limb == Slot::RightForearm || limb == Slot::LeftForearm ? 1 : 2;
}

void TurnOrSelect(GameState& game) {
    const bool trunk = game.foc <= Slot::Head;
    // Turns in every frame while the arrow is held. The limbs numbered after the head turn the
    // other way for the same arrow.
    Entry(game).A += Across(game) * (trunk ? 5 : -5);
    if (Down(game) == 0 || game.keytim > 0) return;
    // Numbers run from 1 to limbs and wrap at both ends. If there were 16, one up from 1 would
    // give (0 - 1 + 16) % 16 + 1 = 16.
    game.foc = (game.foc - 1 + Down(game) + limbs) % limbs + 1;
    game.keytim = 5;
}

void EditLimb(GameState& game) {
    LimbPose& entry = Entry(game);
    // Drawing, direction and depth keep their values.
    if (game.keyDelete > 0) entry.X = entry.Y = entry.A = 0, entry.S = 100;
    if (game.keyP > 0) entry.X += Across(game), entry.Y += Down(game);
    // The scale is in percent and never falls below 1, so a limb can neither vanish nor turn
    // inside out.
    if (game.keyS > 0) entry.S = std::max(entry.S + Step(game), 1.0);
    // Step is asked before Strikes, or holding the key without an arrow would click and use up the
    // rest.
    if (game.keyZ > 0 && Step(game) != 0 && Strikes(game, 1, 5)) ChangeLimbZ(game, FrameShown(game), game.foc, Step(game));
    // The arrows turn and select only while no key is held that gives them another meaning.
    if (game.keyS <= 0 && game.keyP <= 0 && game.keyZ <= 0 && game.keyA <= 0) TurnOrSelect(game);
    // The whole chain is mirrored, the limb and what hangs on it. The loop starts at the limb
    // itself, so it relies on limbTable giving dependants higher numbers than their holder.
    if (Strikes(game, game.keyD, 10))
        for (int limb = game.foc; limb <= limbs; ++limb)
            if (HangsOn(limb, game.foc)) game.frames[FrameShown(game)][limb].D *= -1;
    const bool hand = game.foc == 10 || game.foc == 13;
    // Taken anew because TurnOrSelect may have moved the focus since the first entry was fetched.
    LimbPose& turned = Entry(game);
    // Numbers start at 1: with 12 drawings 3 leads to 4, and 12 back to 1.
    if (Strikes(game, game.keyF, hand ? 2 : 5)) turned.F = turned.F % Drawings(game.foc) + 1;
}

// ---- Position mode: the selected body ----

void PutBack(GameState& game) {
    // Body 1 goes a little below the middle of the screen, body 3 stands 50 to its right, and body
    // 2 stays where it is.
    const double x = game.screenWidth / 2.0, y = game.screenHeight / 2.0 + 100;
    game.players[1].pX = x;
    game.players[opponent].pX = x + 50;
    game.players[1].pY = game.players[opponent].pY = y;
}

void MoveBody(GameState& game) {
    PlayerRecord& body = Selected(game);
    if (game.keyDelete > 0) PutBack(game);
    if (game.keyZ <= 0 && game.keyA <= 0) {
        body.pX += 5 * Across(game);
        body.pY += 5 * Down(game);
    }
    if (Strikes(game, game.keyD, 10)) body.pDir = -body.pDir;
    // Waits for the rest of other keys but sets none, so depth goes on changing by 1 a frame while
    // held.
    if (game.keyZ > 0 && game.keytim <= 0) body.pZ += Step(game);
}

// ---- Pointing ----

bool Points(const GameState& game, double x, double y, int range) { return ReachedCord(game.inputQueue.PointerX(), game.inputQueue.PointerY(), x, y, range); }

void SelectByPointer(GameState& game) {
    // Other bodies go first and are picked by their hips. The selected one is passed over, so that
    // its own hips can be picked as a limb below.
    for (const PlayerRecord& body : game.players)
        if (body.id != game.cycFoc && Points(game, body.pLimb[Slot::Hips]->x, body.pLimb[Slot::Hips]->y, 5)) {
            game.cycFoc = body.id;
            return;
        }
    PlayerRecord& body = Selected(game);
    int limb = game.foc;
    // Where several joints lie under the pointer the highest number wins, as the loop does not
    // stop at the first.
    for (int joint = 1; joint <= limbs; ++joint)
        if (Points(game, body.pLimb[joint]->x, body.pLimb[joint]->y, 5)) limb = joint;
    if (limb == game.foc) return;
    game.foc = limb;
    body.pLimbAlpha[limb] = 0.1;
    // Called only for the click and the rest, its answer is not needed.
    Strikes(game, 1, 5);
}

void Save(GameState& game) {
    // A failed write is told on screen and in the trace. The table in memory stays as it is, so
    // saving can be tried again.
    const bool saved = WriteData("Frames.txt", FramesText(game));
    game.editorMessage = saved ? "Saved" : "Could not be saved";
    Trace(game, "Frames.txt: " + game.editorMessage);
}

/// One press saves once, however long it is held.
void PressLabels(GameState& game) {
    if (Points(game, game.screenWidth - 100, 20, 50) && Strikes(game, 1, 10)) game.optEditMode = game.optEditMode == Mode::Frame ? Mode::Position : Mode::Frame;
    const bool onSave = Points(game, game.screenWidth / 2.0, 375, 50);
    if (onSave && game.savePressed == 0 && Strikes(game, 1, 10)) Save(game);
    // Stays set while the press rests on the label. Sliding off it or letting go, which
    // FramerScreen notices, makes it ready again.
    game.savePressed = onSave;
}

// ---- Texts ----

std::string Number(double value) { return NumberText(DecimalPlace(value, 100)); }

void Note(GameState& game, int id, double y, const std::string& text) { DisplayText(game, id, text, 10, y, {.size = 12}); }

void ShowTexts(GameState& game) {
    constexpr int green = 0x00FF00, red = 0xFF0000;
    const LimbPose& entry = Entry(game);
    // The enemy's place is shown relative to body 1, so moving both by the same way leaves the
    // numbers alone.
    const PlayerRecord &body = Selected(game), &first = game.players[1], &third = game.players[opponent];
    Note(game, 1, 10, "Frame: " + std::to_string(FrameShown(game)));
    Note(game, 2, 30, std::string("Limb: ") + limbTable[game.foc].limbName + " (" + std::to_string(entry.F) + ")");
    Note(game, 3, 50, "X: " + Number(entry.X) + " Y: " + Number(entry.Y));
    Note(game, 4, 70, "Angle: " + Number(entry.A) + " Dir: " + std::to_string(entry.D));
    Note(game, 5, 90, "Scale: " + Number(entry.S) + "% Z: " + Number(entry.Z));
    if (game.optEditMode == Mode::Position) {
        Note(game, 7, 130, "Angle: " + Number(body.pA) + " Z: " + Number(body.pZ));
        Note(game, 6, 170, "EnemyX: " + Number(third.pX - first.pX) + " EnemyY: " + Number(third.pY - first.pY));
    }
    Note(game, 8, 200, game.editorMessage);
    DisplayText(game, 9, game.optEditMode == Mode::Frame ? "FRAME" : "POSITION", game.screenWidth - 100, 20, {.size = 36, .colour = green, .centred = true, .room = 190});
    DisplayText(game, 10, "SAVE", game.screenWidth / 2.0, 375, {.size = 36, .colour = red, .centred = true});
}

// ---- The bodies ----

/// The middle body shows over and over how the frame leads into the next one.
void Play(GameState& game, PlayerRecord& body) {
    const int frame = game.players[1].pAnimFrame;
    body.pTransition = 10;
    if (body.pAnimTim > 20) body.pAnimTim = 0;
    body.pAnimTim += 1;
    // pAnimTim runs from 1 to 21: ten times the frame of body 1, then eleven times the next one.
    // The last frame leads into frame 0.
    body.pAnimFrame = body.pAnimTim <= 10 ? frame : frame >= game.no_frames ? 0 : frame + 1;
}

void DrawBodies(GameState& game) {
    for (PlayerRecord& body : game.players) {
        if (body.id == preview) Play(game, body);
        body.pFilterZ = body.pZ;
        RenderFrame(game, body);
        FacialExpressions(game, body);
    }
    // Sorted once, after all three bodies have been rendered at their new places.
    DepthSorting(game);
}

}  // namespace

void SetUpFramer(GameState& game) {
    StartScreen(game);
    PlayTheme(game, 0, 0, 0);
    ResetDepth(game);
    game.optEditMode = Mode::Frame;
    // Both serve as indexes from the first frame on, and numbering starts at 1.
    game.cycFoc = game.foc = 1;
    game.editorMessage.clear();
    game.gBackground = Clip(game, "Grid");
    game.gBackground->scaleX = game.resX;
    game.gBackground->scaleY = game.resY;
    LogEntity(game, &*game.gBackground, 1);
    game.players.SetCount(bodies);
    game.no_plays = bodies;
    for (PlayerRecord& body : game.players) {
        // The three bodies take the looks of characters 1 to 3. pChar is set before LoadPlayer is
        // called.
        body.pChar = body.id;
        LoadPlayer(game, body.id);
    }
}

void FramerScreen(GameState& game) {
    ResetText(game);
    CountDown(game.keytim);
    // Comes before the edits, so that they go into the frame that is shown at the end of this
    // call.
    StepFrames(game);
    UseClipboard(game);
    LeanBody(game);
    if (game.optEditMode == Mode::Frame) EditLimb(game);
    else MoveBody(game);
    // Pointing comes after the keys and uses the places that the joints got in the frame before,
    // as the bodies are drawn only further down.
    if (game.cClick > 0) {
        SelectByPointer(game);
        PressLabels(game);
    } else {
        game.savePressed = 0;
    }
    ShowTexts(game);
    DrawBodies(game);
    game.gotim += 1;
    // The frame is finished before the screen is left.
    if (game.cExit <= 0) return;
    ProduceSound(game, sBack);
    game.screen = Screen::Title;
    LeaveScreen(game);
}

void TearDownFramer(GameState& game) {
    PlayMenuTheme(game);
    RemovePlayers(game);
    ResetDepth(game);
    // SetUpFramer had set this to its three bodies. The count is right again before the prepared
    // match is given back.
    game.no_plays = game.no_wrestlers + game.no_refs;
    GivePreparedMatchBack(game);
}
