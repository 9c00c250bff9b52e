/*
 * Runs the plate that shows a student which keys or finger strokes his lesson wants now.
 * HangLessonSign builds it once for a tutorial, then RunLessonSign finds the current lesson each
 * frame, lets StepOf choose the step from the state of student and trainer, and draws that step as
 * controls or as fingers. The frame counter in LessonPlate drives the blinking and the strokes.
 * WhatSignShows goes through the same choice, so whoever asks it agrees with the plate.
 */
#include "promos/lessons/lesson_sign.h"

#include <algorithm>

#include "bodies/anim.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/control_names.h"
#include "promos/lessons/lesson_signs_table.h"
#include "promos/lessons/lesson_way.h"
#include "promos/lessons/training_card.h"
#include "promos/speech_ids.h"
#include "ui/screen_flow.h"

namespace {

constexpr double controlX = -76, controlY = -2;  // on the plate

// Kept with the screen. The plate stays empty outside a tutorial, which RunLessonSign and
// HideLessonSign test for; tick only grows, wantsMore counts down to 0.
struct LessonPlate : ScreenMemory {
    Clip plate;
    int tick = 0, wantsMore = 0;  ///< frames
};

// ---- Keys and buttons ----

struct Mark {
    int frame;
    const char* letter = "";
};
// These pictures carry their own sign, so their letter stays empty.
constexpr Mark square{4}, triangle{5}, arrows{6}, cross{7}, stick{8}, anyArrow{9};
constexpr Mark Key(const char* letter) { return {1, letter}; }
constexpr Mark LongKey(const char* letter) { return {2, letter}; }
constexpr Mark Round(const char* letter) { return {3, letter}; }
// The number counts frames of "Buttons", not of "LessonKey" as with the other marks; ShowControl
// has to pick the matching set.
constexpr Mark OnScreen(int button) { return {button}; }

/// By control, then by what the player holds; the letters are those of the lessons.
constexpr Mark marks[][5] = {
    {},
    {arrows, cross, cross, cross, cross},
    {Key("Z"), OnScreen(3), Round("O"), Round("X"), Round("A")},
    {Key("A"), OnScreen(1), Round("U"), square, Round("X")},
    {Key("S"), OnScreen(2), Round("Y"), triangle, Round("Y")},
    {Key("X"), OnScreen(4), Round("A"), Round("O"), Round("B")},
    {LongKey("SPACE"), OnScreen(5), stick, stick, stick}};

/// It lights up for as long as it should be pressed.
bool IsPressed(Press press, int tick) {
    // Of every 40 frames a control to be held is lit for 26, one to be tapped for 8.
    constexpr int rhythm = 40, held = 26, tapped = 8;
    return tick % rhythm < (press == Press::Hold ? held : tapped);
}

/// Beside another key there is no room for four arrows.
const Mark& MarkOf(ControlKind control, Hands hands, bool inPair) {
    // The number of the ControlKind is the row and that of Hands the column, so both enums and the
    // table have to keep the same order.
    const Mark& mark = marks[static_cast<int>(control)][hands];
    return inPair && control == ControlKind::Move && hands == Keyboard ? anyArrow : mark;
}

void ShowControl(const GameState& game, Picture& picture, ControlKind control, bool inPair) {
    const Hands hands = HandsOf(game);
    const Mark& mark = MarkOf(control, hands, inPair);
    // Moving has no button on the screen; its cross comes from the key pictures even there.
    const bool onScreen = hands == Touchscreen && control != ControlKind::Move;
    picture.Show(onScreen ? "Buttons" : "LessonKey", mark.frame);
    if (!onScreen) picture.SetText("Letter", mark.letter);
    // The factors multiply: a screen button in a pair is drawn at 0.8 * 0.5 = 0.4.
    picture.Scale((inPair ? 0.8 : 1) * (onScreen ? 0.5 : 1));
}

// Changes place and size relative to what they are, so it has to come after both were set anew for
// this frame. Otherwise a pressed control would sink and shrink further with each frame.
void SinkAndLight(Picture& picture, bool pressed) {
    const double light = pressed ? 1 : 0.62;
    picture.Tint(light, light, light);
    if (!pressed) return;
    picture.y += 1.5;
    picture.scaleX *= 0.93;
    picture.scaleY *= 0.93;
}

void ShowControls(const GameState& game, Picture& plate, const LessonStep& step, int tick) {
    const bool two = step.controls[1] != ControlKind::None, pressed = IsPressed(step.press, tick);
    for (int n : {0, 1}) {
        Picture& picture = plate.Child(n == 0 ? "FirstControl" : "SecondControl");
        picture.visible = step.controls[n] != ControlKind::None;
        if (!picture.visible) continue;
        ShowControl(game, picture, step.controls[n], two);
        // Evens out a screen stretched more one way than the other: with resX 2 and resY 1 the
        // width is halved.
        picture.scaleX *= game.resY / game.resX;
        // A single control sits at -76, a pair at -90 and -64.
        picture.MoveTo(controlX + (two ? 26 * n - 14 : 0), controlY);
        SinkAndLight(picture, pressed);
    }
}

// ---- Fingers ----

struct Stroke { double fromX, fromY, toX, toY; };  // the second finger does the opposite
// With two the second finger mirrors the first; with back the stroke returns to its start before
// the finger lifts.
struct Dance {
    Stroke stroke;
    bool two = false, back = false;
};

// What isn't listed gets a stroke of no length, so a plain touch presses on the spot.
Dance DanceOf(Fingers fingers) {
    switch (fingers) {
        case Fingers::TouchTwice: return {{-9, 0, -9, 0}, true};
        case Fingers::Swipe: return {{-16, 0, 16, 0}};
        case Fingers::SwipeUp: return {{0, 8, 0, -12}};
        case Fingers::SwipeDown: return {{0, -12, 0, 8}};
        case Fingers::ZigZag: return {{-16, 0, 16, 0}, false, true};
        case Fingers::Pinch: return {{-15, 0, -7, 0}, true};
        case Fingers::Spread: return {{-7, 0, -15, 0}, true};
        case Fingers::PinchAndSpread: return {{-15, 0, -7, 0}, true, true};
        default: return {};
    }
}

void ShowFingers(const GameState& game, Picture& plate, const LessonStep& step, int tick) {
    constexpr int rhythm = 45, lands = 6, moves = 18, lifts = 34;
    const Dance dance = DanceOf(step.fingers);
    const int now = tick % rhythm;
    // The finger rests until frame 6, travels for 18 frames and waits at the end from frame 24. At
    // frame 15 it is halfway, (15 - 6) / 18 = 0.5.
    double way = std::clamp((now - lands) / double(moves), 0.0, 1.0);
    // Folds the way so that it peaks in the middle: 0.25 becomes 0.5, 0.5 becomes 1, and 1 becomes
    // 0 again.
    if (dance.back) way = 1 - std::abs(2 * way - 1);
    const double x = dance.stroke.fromX + (dance.stroke.toX - dance.stroke.fromX) * way, y = dance.stroke.fromY + (dance.stroke.toY - dance.stroke.fromY) * way;
    // Only x is mirrored, y is the same for both. A pinch starts with the fingers at -15 and 15
    // and ends at -7 and 7.
    for (int side : {1, -1}) {
        Picture& finger = plate.Child(side == 1 ? "FirstFinger" : "SecondFinger");
        finger.visible = step.fingers != Fingers::None && (side == 1 || dance.two);
        finger.MoveTo(controlX + side * x, controlY - 6 + y);
        finger.turn = dance.two ? side * 14 : 0;
        // The finger looks smaller while it touches, from frame 6 to 34, and fades to half once it
        // has lifted.
        finger.Scale(now < lands || now > lifts ? 0.86 : 0.74);
        finger.scaleX *= game.resY / game.resX;
        finger.alpha = now > lifts ? 0.5 : 1;
    }
}

// ---- One thing after the other ----

bool IsDone(const GameState& game, Until until) {
    const PlayerRecord &student = game.players[game.matchPlayer], &trainer = game.players[trainersSlot];
    switch (until) {
        // A hold counts too: whoever already has somebody in his grip is past the step of bringing
        // the trainer down.
        case Until::TrainerLies: return student.pGrappling > 0 || AttackViable(game, trainer) >= Reach::HandsAndKnees;
        // A hold on the ground doesn't count here, but it does for GrabbedLying.
        case Until::Grabbed: return student.pGrappling > 0 && !Anim::GroundGrapple.Has(student.pAnim);
        case Until::GrabbedLying: return student.pGrappling > 0;
        case Until::IsUp: return IsUp(game, student) || (student.pGrappling > 0 && student.pPlatform > Platform::Items);
        case Until::HasThing: return student.pCarrying > 0 || student.pHolding > 0;
        case Until::HasWeapon: return student.pHolding > 0;
        // Until::TheEnd lands here and is never done, so such a step stays on the plate until the
        // lesson changes.
        default: return false;
    }
}

/// What has to be undone first: nobody grabs anybody with a table in his hands, climbs one with somebody who lies, or drags him to it through the ropes.
const LessonStep* WayBack(const GameState& game, const LessonSign& sign) {
    using enum ControlKind;
    // Static, because the caller gets pointers to these steps and they have to outlive the call.
    static constexpr LessonStep drop{Until::TheEnd, {PickUp}, Press::Tap, Fingers::Spread}, letGo{Until::TheEnd, {Grab}, Press::Tap, Fingers::Spread};
    static constexpr LessonStep dragUp{Until::TheEnd, {Grab, Move}, Press::Tap, Fingers::SwipeUp};
    const PlayerRecord& student = game.players[game.matchPlayer];
    if (student.pCarrying > 0 && sign.way != Way::ToThing) return &drop;
    // Only a lesson with a step that waits for a standing hold minds a hold on the ground; for
    // others the hold may go on.
    const bool wantsHimStanding = std::ranges::any_of(sign.steps, [](const LessonStep& step) { return step.until == Until::Grabbed; });
    if (student.pGrappling == 0 || !wantsHimStanding) return nullptr;
    if (Anim::GroundGrapple.Has(student.pAnim)) return &dragUp;
    // The student stands low and outside the ring, where a table lesson has him let go rather than
    // drag somebody through the ropes.
    const bool beside = student.pPlatform <= Platform::FrontApron && !IsInRing(game, student);
    return sign.way == Way::ToTable && beside ? &letGo : nullptr;
}

/// Nobody does anything before he stands. While somebody speaks, the same keys turn the pages.
bool HasToGetUp(const GameState& game) {
    const PlayerRecord& student = game.players[game.matchPlayer];
    return game.matchPromo == 0 && student.pGrappler == 0 && Range(Anim::OnBack, Anim::Groggy).Has(student.pAnim);
}

// Getting up comes before undoing, and undoing before the lesson's own steps, of which the first
// that isn't done is shown. The result is dereferenced unchecked, so each sign needs a step that
// IsDone never passes, such as one with Until::TheEnd.
const LessonStep& StepOf(const GameState& game, const LessonSign& sign) {
    static constexpr LessonStep getUp{Until::TheEnd, {ControlKind::Run}, Press::Hold, Fingers::Touch};
    if (HasToGetUp(game)) return getUp;
    if (const LessonStep* first = WayBack(game, sign)) return *first;
    return *std::ranges::find_if(sign.steps, [&](const LessonStep& step) { return !IsDone(game, step.until); });
}

// ---- The plate ----

/// Keys and buttons know no zig-zag, so nobody waits for that lesson.
std::string NumberOf(const GameState& game, int lesson) {
    constexpr int zigZag = 10;
    // With buttons or a controller the lessons after the tenth move up by one, and so does the
    // total: lesson 12 is shown as 11.
    const int leftOut = game.optControl == Scheme::Buttons || game.optGamepad > 0 ? 1 : 0;
    const std::string number = std::to_string(lesson > zigZag ? lesson - leftOut : lesson), last = std::to_string(lastLesson - leftOut);
    switch (game.optLanguage) {
        case Language::Chinese: return "第" + number + "课，共" + last + "课";
        case Language::Japanese: return "レッスン " + number + " / " + last;
        default: return "Lesson " + number + " of " + last;
    }
}

/// What he has to know now, or how far he is.
std::string HintFor(GameState& game, int lesson) {
    // The language's number is the index, so the texts stand in the order English, Chinese,
    // Japanese.
    static constexpr const char *getUp[] = {"Get up!", "站起来！", "起き上がって！"}, *goOn[] = {"Good! Go on!", "很好！继续！", "いいね！続けて！"};
    if (HasToGetUp(game)) return getUp[game.optLanguage];
    return game.Own<LessonPlate>().wantsMore > 0 ? goOn[game.optLanguage] : NumberOf(game, lesson);
}

bool LeadsByTouch(const GameState& game) { return game.optControl == Scheme::Touch && game.optGamepad <= 0; }

// Both kinds of pictures are updated each time, one with the real step and the other with an empty
// one. That hides what was left over when the player changes his way of playing.
void ShowPlate(GameState& game, Picture& plate, int lesson, int tick) {
    constexpr LessonStep nothing;
    const LessonSign& sign = SignOf(lesson);
    const LessonStep& step = StepOf(game, sign);
    plate.SetText("Title", sign.names[game.optLanguage]);
    plate.SetText("Hint", HintFor(game, lesson));
    ShowControls(game, plate, LeadsByTouch(game) ? nothing : step, tick);
    ShowFingers(game, plate, LeadsByTouch(game) ? step : nothing, tick);
}

/// Of somebody up on a post or at the ropes at the back, as soon as it comes down to his brows.
bool HidesFace(const GameState& game, const Picture& plate) {
    constexpr double halfWidth = 112, halfHeight = 24, brows = 0.3;  // of a head's height
    // Heights grow downwards. With resY 1 a plate at 36 ends at 60; a head that begins at 40 and
    // is 50 high has its brows at 55, so it counts as hidden if it is also near enough sideways.
    // Bodies without a head picture are passed over.
    return std::ranges::any_of(game.players, [&](const PlayerRecord& body) {
        const Clip& head = body.pLimb[Slot::Head];
        if (!head || std::abs(head->x - plate.x) >= halfWidth * game.resX) return false;
        const Box face = head->Bounds();
        return face.y + brows * face.height < plate.y + halfHeight * game.resY;
    });
}

/// The lesson that is told, and until the next one what was told last; 0 none.
int LessonNow(const GameState& game) {
    if (game.gamTutorial == 0 || game.matchState < 0) return 0;
    // Speeches of lessons are numbered in a row, so the distance from number 0 is the lesson.
    if (lessonSpeeches.Has(game.matchPromo)) return game.matchPromo - SpeechOfLesson(0);
    // gamTutorial is one ahead of what was told last: 5 gives lesson 4. After the final lesson the
    // cap keeps its sign up.
    return game.matchStartPromo > 0 ? 0 : std::min(game.gamTutorial - 1, lastLesson);
}

}  // namespace

void HangLessonSign(GameState& game) {
    if (game.gamTutorial == 0) return;
    Clip& plate = game.Own<LessonPlate>().plate;
    plate = PlacePicture(game, "LessonPlate", 300, game.optTV > 0 ? 44 : 36);
    // The names have to be those by which ShowControls and ShowFingers look up the children.
    for (const char* control : {"FirstControl", "SecondControl"}) plate->Attach(control, "LessonKey");
    for (const char* finger : {"FirstFinger", "SecondFinger"}) plate->Attach(finger, "FingerTip");
    plate->visible = false;
    LayTrail(game);
}

void RunLessonSign(GameState& game) {
    auto& view = game.Own<LessonPlate>();
    if (!view.plate) return;
    const int lesson = LessonNow(game);
    view.tick += 1;
    // Counted before the hint is read, so a fresh 36 praises for 35 frames.
    if (view.wantsMore > 0) view.wantsMore -= 1;
    view.plate->visible = lesson > 0;
    if (lesson > 0) ShowPlate(game, *view.plate, lesson, view.tick);
    // Covers a quarter of the remaining gap each frame, so the plate fades smoothly: from 1
    // towards 0.3 it goes to 0.825, then to about 0.69.
    view.plate->alpha += ((HidesFace(game, *view.plate) ? 0.3 : 1) - view.plate->alpha) / 4;
    // Called with lesson 0 as well, so the guidance also learns when no lesson is on.
    LeadStudent(game, lesson, view.tick);
    view.plate.ToTop();
}

void AskForMore(GameState& game) {
    constexpr int twoSeconds = 36;
    game.Own<LessonPlate>().wantsMore = twoSeconds;
}

// Lasts until the next RunLessonSign, which sets the visibility again by the lesson.
void HideLessonSign(GameState& game) {
    if (Clip& plate = game.Own<LessonPlate>().plate) plate->visible = false;
}

// Without a lesson it gives an empty step rather than nothing at all, so the caller can read it
// without a test.
const LessonStep& WhatSignShows(const GameState& game) {
    static constexpr LessonStep nothing;
    const int lesson = LessonNow(game);
    return lesson > 0 ? StepOf(game, SignOf(lesson)) : nothing;
}
