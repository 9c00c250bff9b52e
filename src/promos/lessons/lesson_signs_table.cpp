/*
 * Keeps the constant table of what the sign shows in each lesson: its name in three languages,
 * where the student is led, and up to three steps to press. Callers come in through SignOf, which
 * turns a lesson number into a row and returns a reference that stays valid as long as the program
 * runs.
 */
#include "promos/lessons/lesson_signs_table.h"

#include <iterator>

namespace {

using enum ControlKind;
using enum Press;
using F = Fingers;
using enum Way;

constexpr LessonStep knock{Until::TrainerLies, {Attack}, Hold, F::Touch}, grab{Until::Grabbed, {Grab}, Hold, F::Pinch}, grabHim{Until::GrabbedLying, {Grab}, Hold, F::Pinch};
// The type of the second argument picks the overload. With a second control the press is a Tap, so
// rows that hold two controls at once, as in "Run", spell out their step.
constexpr LessonStep Last(ControlKind control, Press press, F fingers) { return {Until::TheEnd, {control}, press, fingers}; }
constexpr LessonStep Last(ControlKind control, ControlKind other, F fingers) { return {Until::TheEnd, {control, other}, Tap, fingers}; }

// A row's place is its lesson number, so new rows shift all later ones. Steps left out become
// default ones: TheEnd, with no control and no fingers.
constexpr LessonSign signs[] = {
    {{"Walk", "行走", "歩く"}, ToTrainer, {Last(Move, Hold, F::Touch)}},
    {{"Run", "奔跑", "走る"}, Nowhere, {{{Until::TheEnd, {Run, Move}, Hold, F::Swipe}}}},
    {{"Strike", "攻击", "打撃"}, ToTrainer, {Last(Attack, Hold, F::Touch)}},
    {{"Big Attack", "重攻击", "強攻撃"}, ToTrainer, {Last(Run, Attack, F::TouchTwice)}},
    {{"Stomp", "踩踏", "ストンピング"}, ToTrainer, {Last(Attack, Hold, F::Touch)}},
    {{"Fly", "空中攻击", "空中攻撃"}, ToPost, {{{Until::IsUp, {Move}, Hold, F::Touch}, {Until::TheEnd, {Attack, Move}, Hold, F::Swipe}}}},
    {{"Grab", "抓住", "つかむ"}, ToTrainer, {Last(Grab, Hold, F::Pinch)}},
    {{"Let Go", "松手", "手を離す"}, ToTrainer, {Last(Grab, Tap, F::PinchAndSpread)}},
    {{"Moves", "招式", "技"}, ToTrainer, {{grab, Last(Attack, Move, F::SwipeUp)}}},
    {{"Zig-Zag", "之字滑动", "ジグザグ"}, ToTrainer, {{grab, Last(Attack, Move, F::ZigZag)}}},
    {{"Finisher", "终结技", "必殺技"}, ToTrainer, {{grab, Last(Taunt, Tap, F::Pinch)}}},
    {{"Catch", "借势招式", "カウンター技"}, ToTrainer, {{grab, Last(Grab, Move, F::Swipe)}}},
    {{"Throw Out", "扔出擂台", "場外へ投げる"}, ToRopes, {{grab, Last(Attack, Move, F::Swipe)}}},
    {{"Drag Up", "拉起对手", "引き起こす"}, ToTrainer, {{knock, grabHim, Last(Grab, Move, F::SwipeUp)}}},
    {{"Hold", "锁技", "関節技"}, ToTrainer, {{knock, grabHim, Last(Attack, Tap, F::SwipeDown)}}},
    {{"Taunt", "挑衅", "アピール"}, Nowhere, {Last(Taunt, Tap, F::Spread)}},
    {{"Pin", "压制", "フォール"}, ToTrainer, {Last(Taunt, Tap, F::Spread)}},
    {{"Referee", "裁判", "レフェリー"}, ToTrainer, {Last(Taunt, Tap, F::Spread)}},
    {{"Pick Up", "拾取", "拾う"}, ToThing, {{{Until::HasThing, {PickUp}, Tap, F::Pinch}, Last(Move, Hold, F::Touch)}}},
    {{"Furniture", "家具", "家具"}, ToTable, {{grab, Last(Move, Hold, F::Touch)}}},
    {{"Tables", "桌子", "テーブル"}, ToTable, {{grab, {Until::IsUp, {Move}, Hold, F::Touch}, Last(Attack, Move, F::Swipe)}}},
    {{"Weapons", "武器", "凶器"}, ToWeapon, {{{Until::HasWeapon, {PickUp}, Tap, F::Pinch}, Last(Attack, Tap, F::Touch)}}},
    {{"Well Done", "毕业", "卒業"}, Nowhere, {}}};
// Checks the number of rows only; two swapped rows would still compile.
static_assert(std::size(signs) == lastLesson);

}  // namespace

// Lessons run from 1 to lastLesson and the index isn't checked: 6 reads signs[5], "Fly", while 0
// would read before the table.
const LessonSign& SignOf(int lesson) { return signs[lesson - 1]; }
