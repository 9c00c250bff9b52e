/*
 * Plays the student of a lesson until the trainer speaks again. In each turn Study first deals
 * with what hinders him, such as a pause, a fall or a hold that has to end, then follows the
 * arrows, and only then tries what the sign shows. Most deeds are put together as script lines and
 * run through RunCommand, so they reach the game as a script's own commands do. Whether he uses
 * keys, pad or fingers is read from the game's options.
 */
#include <algorithm>
#include <cmath>
#include <optional>

#include "bodies/anim.h"
#include "bodies/viability.h"
#include "commands.h"
#include "core/helpers.h"
#include "promos/lessons/lesson_sign.h"
#include "promos/lessons/lesson_signs_table.h"
#include "promos/lessons/lesson_way.h"
#include "promos/speech_ids.h"

namespace {

// A slot, which the script lines below also write out as "on 2" and "by 2". The student is "on 1"
// there, which fits matchPlayer as the begin command sets it for a player.
constexpr int trainer = 2;

void Do(Drive& drive, std::initializer_list<std::string> deeds) {
    for (const std::string& deed : deeds) RunCommand(drive, deed);
}

// Goes by the scheme chosen in the game, not by the device class, and a gamepad comes before
// touch.
bool ByTouch(const GameState& game) { return game.optControl == Scheme::Touch && game.optGamepad <= 0; }
PlayerRecord& Student(Drive& drive) { return drive.Game().players[drive.Game().matchPlayer]; }
// The side with more room: 1, to the right, while he is left of the ring's middle, otherwise -1.
int FarSide(Drive& drive) { return Student(drive).pX < drive.Game().ringX ? 1 : -1; }

// ---- He goes where the arrows lead ----

std::string ArrowsOf(int across, int deep) {
    // Each arrow brings its own plus, and the first is cut off at the end: -1 and 1 give
    // "+left+down", then "left+down".
    std::string arrows = across < 0 ? "+left" : across > 0 ? "+right" : "";
    if (deep != 0) arrows += deep < 0 ? "+up" : "+down";
    return arrows.empty() ? "" : arrows.substr(1);
}

/// A few steps, by whatever he holds.
void Steer(Drive& drive, double x, double y) {
    // Within 6 px a direction counts as reached; otherwise he would step to and fro across the
    // line.
    constexpr double inLine = 6;
    const int across = std::abs(x) <= inLine ? 0 : x > 0 ? 1 : -1, deep = std::abs(y) <= inLine ? 0 : y > 0 ? 1 : -1;
    if (drive.Game().optGamepad > 0) {
        Do(drive, {"tilt leftx " + std::to_string(across), "tilt lefty " + std::to_string(deep), "wait 1", "tilt leftx 0", "tilt lefty 0"});
    } else if (ByTouch(drive.Game())) {
        constexpr int least = 75, more = 100;  // beyond what he walks against, and not always on the same person or clock
        // Brings the finger 75 to 174 px away in the wanted direction, however near the aim is.
        // For x 30, y 40 and gotim 25, way is 50 and part 2, so the finger lies at 60, 80. The
        // lower bound of 1 prevents a division by zero.
        const double way = std::max(std::hypot(x, y), 1.0), part = (least + drive.Game().gotim % more) / way;
        // The finger command counts from 75 px above pY; adding 75 takes that back, so the
        // direction starts at his feet.
        const std::string place = " down by 1 " + std::to_string(x * part) + " " + std::to_string(y * part + 75 - drive.Game().optOffsetY);
        Do(drive, {"finger 0" + place, "wait 8", "finger 0 up", "wait 1"});
    } else {
        const std::string arrows = ArrowsOf(across, deep);
        const int frames = 3 + drive.Game().gotim % 3;  // always the same step may lead to and fro for ever
        // Without arrows there is no key to name, so he only lets the time pass.
        arrows.empty() ? Wait(drive, frames) : Do(drive, {"key " + arrows + " " + std::to_string(frames)});
    }
}

// ---- He presses what the sign shows ----

/// By control, from Run on.
constexpr const char* keys[] = {"", "", "z", "a", "s", "x", "space"};
// Indexed by ControlKind like keys, so both must follow its order. The first two stay empty: a
// step whose control is None or Move waits before a name is used.
constexpr const char* buttons[] = {"", "", "south", "west", "north", "east", "rightshoulder"};

/// Whoever holds somebody has three moves to choose from, and was told to try them all.
int Vary(Drive& drive, ControlKind control, int round) {
    // While he holds somebody, rounds 0, 1 and 2 give Attack, Run and PickUp, then it starts over.
    // Without a hold the sign's control stays.
    constexpr ControlKind moves[] = {ControlKind::Attack, ControlKind::Run, ControlKind::PickUp};
    return static_cast<int>(control == ControlKind::Attack && Student(drive).pGrappling > 0 ? moves[round % 3] : control);
}

void PressKeys(Drive& drive, const LessonStep& step, int round) {
    const auto& [control, with] = step.controls;
    const std::string first = keys[Vary(drive, control, round)], side = ArrowsOf(FarSide(drive), 0);
    if (control == ControlKind::Move || control == ControlKind::None) return Wait(drive, 4);
    // Towards the far side, so that 60 frames of running have room.
    if (control == ControlKind::Run && with == ControlKind::Move) return Do(drive, {"key " + side + "+z 60"});
    if (control == ControlKind::Grab && with == ControlKind::Move) return Do(drive, {"hold " + side, "key s 3", "letgo " + side});
    // Rounds 1 and 3 of four hold down, round 2 holds up, and round 0 falls through to the key
    // alone. Both lines must work out the same arrow, or it would stay held.
    if (with == ControlKind::Move && round % 4 > 0) return Do(drive, {"hold " + ArrowsOf(0, round % 2 * 2 - 1), "key " + first + " 3", "letgo " + ArrowsOf(0, round % 2 * 2 - 1)});
    Do(drive, {"key " + first + (with == ControlKind::None || with == ControlKind::Move ? "" : "+" + std::string(keys[static_cast<int>(with)])) + " 2"});
}

void PressButtons(Drive& drive, const LessonStep& step, int round) {
    const auto& [control, with] = step.controls;
    // deep runs through -1, 0 and 1 from round to round, so a move with a direction is tried up,
    // level and down.
    const std::string first = buttons[Vary(drive, control, round)], side = std::to_string(FarSide(drive)), deep = std::to_string(round % 3 - 1);
    if (control == ControlKind::Move || control == ControlKind::None) return Wait(drive, 4);
    if (control == ControlKind::Run && with == ControlKind::Move) return Do(drive, {"tilt leftx " + side, "pad south 60", "tilt leftx 0"});
    if (control == ControlKind::Grab && with == ControlKind::Move) return Do(drive, {"tilt leftx " + side, "pad north 3", "tilt leftx 0"});
    if (with == ControlKind::Move) return Do(drive, {"tilt lefty " + deep, "pad " + first + " 3", "tilt lefty 0"});
    if (with != ControlKind::None) {
        const std::string other = buttons[static_cast<int>(with)];
        // The second control is put to 1 around the press and back to 0 after it, or it would act
        // on later deeds too.
        return Do(drive, {"tilt " + other + " 1", "pad " + first + " 2", "tilt " + other + " 0"});
    }
    Do(drive, {"pad " + first + " 2"});
}

// ---- His fingers do what the sign shows ----

void SwipeTo(Drive& drive, double x, double y) { Do(drive, {"swipe on 1 " + std::to_string(x) + " " + std::to_string(y)}); }

void Swipe(Drive& drive, const LessonStep& step, int round) {
    const PlayerRecord &student = Student(drive), &target = drive.Game().players[trainer];
    // From his perch the swipe goes 130 px towards the trainer and 60 down.
    if (student.pAnim == Anim::Perched) return SwipeTo(drive, std::copysign(130, target.pX - student.pX), 60);
    // Against the way he looks; other signs during a hold get forward, up and down in turn by the
    // line below.
    if (student.pGrappling > 0 && step.controls[0] == ControlKind::Grab) return SwipeTo(drive, -170 * student.pDir, 0);
    if (student.pGrappling > 0) return round % 3 == 0 ? SwipeTo(drive, 170 * student.pDir, 0) : SwipeTo(drive, 0, round % 3 == 1 ? -170 : 170);
    // Ends 260 px beyond the ring's middle on the far side: with the middle at 500 and him at 400,
    // the swipe is 360 px long.
    SwipeTo(drive, drive.Game().ringX + 260 * FarSide(drive) - student.pX, 0);
    Wait(drive, 30);
}

void Pinch(Drive& drive, const LessonStep& step) {
    const PlayerRecord& student = Student(drive);
    // Taken from pGround, not pY, so that the fingers close at the ground under him.
    const std::string feet = std::to_string(student.pX) + " " + std::to_string(student.pGround);
    Do(drive, {step.controls[0] == ControlKind::PickUp ? "pinch " + feet : student.pGrappling > 0 ? "pinch on 1" : "pinch on 2"});
    constexpr int patience = 40;
    // student is a reference into the game, so pPickUp is read afresh after each frame; after 40
    // frames he gives up.
    for (int i = 0; i < patience && student.pPickUp > 0; ++i) drive.Frame();  // he goes there by himself
}

void MoveFingers(Drive& drive, const LessonStep& step, int round) {
    const bool lies = AttackViable(drive.Game(), drive.Game().players[trainer]) >= Reach::HandsAndKnees;
    switch (step.fingers) {
        // A swipe without a way is a mere touch.
        case Fingers::Touch: return Do(drive, {"swipe on 2"});
        // Both fingers go down before a frame passes, a little apart on the trainer.
        case Fingers::TouchTwice: return Do(drive, {"finger 0 down by 2 -8 0", "finger 1 down by 2 10 20", "wait 3", "finger 0 up", "finger 1 up"});
        case Fingers::Swipe: return Swipe(drive, step, round);
        case Fingers::SwipeUp: return SwipeTo(drive, 0, step.controls[0] == ControlKind::Attack && round % 2 == 0 ? 170 : -170);
        // Rounds 0, 1 and 2 go left, down and right, 170 px each.
        case Fingers::SwipeDown: return SwipeTo(drive, round % 3 * 170 - 170, round % 3 == 1 ? 170 : 0);
        case Fingers::ZigZag: return Do(drive, {"swipe on 1 130 0 -260 0"});
        case Fingers::Pinch: case Fingers::PinchAndSpread: return Pinch(drive, step);
        case Fingers::Spread: return Do(drive, {lies ? "spread on 2" : "spread on 1"});
        default: return Wait(drive, 4);
    }
}

// ---- All that he knows is what trainer and sign tell ----

bool IsFree(const PlayerRecord& student) {
    // Deeds are tried only in these animations; in others Study lets a frame pass first.
    constexpr int ready[] = {Anim::Stance, Anim::Walk, Anim::Carry, Anim::Perched, Anim::LockUp, 402, 403};
    return FindInArray(ready, student.pAnim) != 0;
}

void LetGo(Drive& drive) { Do(drive, {ByTouch(drive.Game()) ? "spread on 1" : drive.Game().optGamepad > 0 ? "pad north 2" : "key s 2", "wait 4"}); }

/// A finger fell on the clock.
void Resume(Drive& drive) { Do(drive, {"wait 12", "press \"Resume\"", "wait 5"}); }

// One step that ends with a grab is enough; Study then lets him keep his hold.
bool IsAboutGrapples(const LessonSign& sign) {
    return std::ranges::any_of(sign.steps, [](const LessonStep& step) { return step.until == Until::Grabbed || step.until == Until::GrabbedLying; });
}

/// Until the trainer goes on, for at most so many frames between two speeches: study 4 5000
void Study(Drive& drive, Words& words) {
    constexpr int thinks = 8, toHold = 16;
    constexpr Range getsUp{90, 97};
    GameState& game = drive.Game();
    // The limit is measured in gotim, not in turns of the loop, since one deed may last many
    // frames.
    const int lesson = Take<int>(words, "a lesson"), begun = game.gotim, frames = Take<int>(words, "a number of frames");
    const auto goesOn = [&] { return game.matchPromo > 0; };
    // The order of the cases matters: the first that fits takes the turn, so a pause is lifted
    // before anything else is tried and the sign comes last.
    for (int round = 0; !goesOn() && game.gotim - begun < frames;) {
        const PlayerRecord& student = Student(drive);
        if (game.matchPaused > 0) {
            Resume(drive);
        } else if (student.pAnim == Anim::Groggy || student.pAnim == Anim::Seated) {
            Steer(drive, FarSide(drive) * 100, 0);
        } else if (getsUp.Has(student.pAnim) && student.pDT <= 0) {
            Do(drive, {ByTouch(game) ? "swipe on 1" : game.optGamepad > 0 ? "pad south 2" : "key z 2", "wait 4"});  // any of them gets him up
        } else if (student.pGrappling > 0 && game.players[trainer].pStretched != 0 && game.players[trainer].pStretchTim > 40 && lesson != toHold) {
            // After more than 40 of pStretchTim he releases the trainer, except in lesson 16,
            // where the hold has to last.
            LetGo(drive);
        } else if (!IsFree(student)) {
            drive.Frame();
        } else if (student.pGrappling > 0 && !IsAboutGrapples(SignOf(lesson - 1))) {
            // Signs are counted from 0 and lessons from 1. A hold that no step of the sign asks
            // for would stand in the way.
            LetGo(drive);
        } else if (const std::optional<ArenaSpot> aim = WhereArrowsLead(game)) {
            const double x = aim->x - student.pX, y = aim->ground - student.pGround;
            // If arrows still lead to a spot less than 8 px away, he steps off towards the far
            // side, so that he can come to it again.
            Steer(drive, std::hypot(x, y) < 8 ? 50 * FarSide(drive) : x, y);
        } else {
            const LessonStep& step = WhatSignShows(game);
            if (ByTouch(game)) MoveFingers(drive, step, round);
            else if (game.optGamepad > 0) PressButtons(drive, step, round);
            else PressKeys(drive, step, round);
            // Counts only tries at the sign, so walking and getting up do not skip a variation.
            round += 1;
            // Gives the deed up to 8 frames to work, but stops as soon as the trainer speaks.
            for (int i = 0; i < thinks && !goesOn(); ++i) drive.Frame();
        }
    }
    // The last deed may have paused the match, and the loop ends without another turn to lift
    // that.
    if (game.matchPaused > 0) Resume(drive);
    // Running out of frames leaves no speech, and another speech is not this lesson's, so both
    // count as failure.
    if (game.matchPromo != SpeechOfLesson(lesson)) throw Failure("the trainer has not noticed it");
}

}  // namespace

const Commands studentCommands{{"study", Study}};
