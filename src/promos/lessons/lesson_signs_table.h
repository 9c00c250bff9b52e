#pragma once

/// What the sign over the ring says of a lesson.

enum class ControlKind : signed char { None, Move, Run, Attack, Grab, PickUp, Taunt };
enum class Press : signed char { Tap, Hold };
enum class Fingers : signed char { None, Touch, TouchTwice, Swipe, SwipeUp, SwipeDown, ZigZag, Pinch, Spread, PinchAndSpread };
enum class Way : signed char { Nowhere, ToTrainer, ToPost, ToThing, ToTable, ToWeapon };  ///< whoever has the thing, or is up there, is led to the trainer

struct LessonSign {
    const char* names[3];  ///< by language
    ControlKind controls[2];   ///< on keys and buttons, both at once
    Press press;
    Fingers fingers;       ///< on the people themselves
    Way way;               ///< to what he is asked to do
};

constexpr int lastLesson = 23;
const LessonSign& SignOf(int lesson);  ///< from 1
