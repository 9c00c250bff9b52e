#pragma once
#include <array>

/// What the sign over the ring says of a lesson.

enum class ControlKind : signed char { None, Move, Run, Attack, Grab, PickUp, Taunt };
enum class Press : signed char { Tap, Hold };
enum class Fingers : signed char { None, Touch, TouchTwice, Swipe, SwipeUp, SwipeDown, ZigZag, Pinch, Spread, PinchAndSpread };
enum class Until : signed char { TheEnd, TrainerLies, Grabbed, GrabbedLying, IsUp, HasThing, HasWeapon };
enum class Way : signed char { Nowhere, ToTrainer, ToPost, ToRopes, ToThing, ToTable, ToWeapon };  ///< whoever has the thing, or is up there, is led to the trainer; to ropes and tables one goes with him

/// What to press first, and until when.
struct LessonStep {
    Until until = Until::TheEnd;
    ControlKind controls[2] = {};   ///< on keys and buttons, both at once
    Press press = Press::Tap;
    Fingers fingers = Fingers::None;       ///< on the people themselves
};

struct LessonSign {
    const char* names[3];  ///< by language
    Way way;               ///< to what he is asked to do
    std::array<LessonStep, 3> steps;
};

constexpr int lastLesson = 23;
const LessonSign& SignOf(int lesson);  ///< from 1
