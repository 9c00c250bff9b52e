#include "promos/lessons/lesson_signs_table.h"

#include <iterator>

namespace {

using enum ControlKind;
using enum Press;
using F = Fingers;
using enum Way;

constexpr LessonSign signs[] = {
    {{"Walk", "行走", "歩く"}, {Move}, Hold, F::Touch, ToTrainer},
    {{"Run", "奔跑", "走る"}, {Run, Move}, Hold, F::Swipe, Nowhere},
    {{"Strike", "攻击", "打撃"}, {Attack}, Hold, F::Touch, ToTrainer},
    {{"Big Attack", "重攻击", "強攻撃"}, {Run, Attack}, Tap, F::TouchTwice, ToTrainer},
    {{"Stomp", "踩踏", "ストンピング"}, {Attack}, Hold, F::Touch, ToTrainer},
    {{"Fly", "空中攻击", "空中攻撃"}, {Attack}, Hold, F::Swipe, ToPost},
    {{"Grab", "抓住", "つかむ"}, {Grab}, Hold, F::Pinch, ToTrainer},
    {{"Let Go", "松手", "手を離す"}, {Grab}, Tap, F::PinchAndSpread, ToTrainer},
    {{"Moves", "招式", "技"}, {Attack, Move}, Tap, F::SwipeUp, ToTrainer},
    {{"Zig-Zag", "之字滑动", "ジグザグ"}, {Attack, Move}, Tap, F::ZigZag, ToTrainer},
    {{"Finisher", "终结技", "必殺技"}, {Taunt}, Tap, F::Pinch, ToTrainer},
    {{"Catch", "借势招式", "カウンター技"}, {Grab}, Hold, F::Pinch, ToTrainer},
    {{"Throw Out", "扔出擂台", "場外へ投げる"}, {Attack, Move}, Tap, F::Swipe, ToTrainer},
    {{"Drag Up", "拉起对手", "引き起こす"}, {Grab, Move}, Tap, F::SwipeUp, ToTrainer},
    {{"Hold", "锁技", "関節技"}, {Attack}, Tap, F::SwipeDown, ToTrainer},
    {{"Taunt", "挑衅", "アピール"}, {Taunt}, Tap, F::Spread, Nowhere},
    {{"Pin", "压制", "フォール"}, {Taunt}, Tap, F::Spread, ToTrainer},
    {{"Referee", "裁判", "レフェリー"}, {Taunt}, Tap, F::Spread, ToTrainer},
    {{"Pick Up", "拾取", "拾う"}, {PickUp}, Tap, F::Pinch, ToThing},
    {{"Furniture", "家具", "家具"}, {Grab}, Hold, F::Pinch, ToTable},
    {{"Tables", "桌子", "テーブル"}, {Attack, Move}, Tap, F::Swipe, ToTrainer},
    {{"Weapons", "武器", "凶器"}, {Attack}, Tap, F::Touch, ToWeapon},
    {{"Well Done", "毕业", "卒業"}, {None}, Tap, F::None, Nowhere}};
static_assert(std::size(signs) == lastLesson);

}  // namespace

const LessonSign& SignOf(int lesson) { return signs[lesson - 1]; }
