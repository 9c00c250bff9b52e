/*
 * Builds one weapon in a given slot: what it is, how it looks and where it lies. LoadWeapon leads
 * through these steps and enters the sprite for sorting at the end, when the place is known. A
 * specify of 0 leaves the kind to chance and may put the weapon on an item; a positive one fixes
 * the kind and skips that. Callers that want an exact place set it afterwards.
 */
#include "arena/prop_kinds.h"
#include "arena/weapons.h"
#include "bodies/figure/rendering.h"
#include "career/dates.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

namespace Zone { enum : int { InRing, Left, Right, InFront }; }
constexpr int timekeepersSlot = 1, commentatorsSlot = 2, commentatorsDesk = 2;

bool HasDesk(const GameState& game) { return game.items.Count() >= 2 && game.items[commentatorsDesk].iType == ItemType::Desk; }
bool IsOnTable(const WeaponRecord& weapon) { return weapon.weapType == WeaponType::Camera || weapon.weapType == WeaponType::Monitor; }

// ---- What it is ----

/// Title belts never lie about.
int AnyKind(GameState& game) {
    // Everything numbered up to WorldTitle turns into a chair and the other belts into signs, so
    // these two kinds come up more often than the rest.
    const int kind = Rnd(game, 0, weaponKinds.last);
    if (kind <= WeaponType::WorldTitle) return WeaponType::SteelChair;
    return kind <= WeaponType::TagTitle ? WeaponType::Sign : kind;
}

int ChooseKind(GameState& game, int slot) {
    int kind = AnyKind(game);
    if (game.weapSelection > 0) kind = game.weapSelection;
    // The gift overrides even a chosen kind. With nine weapons the draw is from 0 to 9, so about
    // two in ten become gifts.
    if (IsChristmas(game) && Rnd(game, 0, game.no_weaps) <= 1) kind = WeaponType::Gift;
    // The bell and the desk equipment appear only when the kind was left open and there is a ring.
    if (game.weapSelection != 0 || game.arenaRing == 0) return kind;
    if (slot == timekeepersSlot && game.random.OneIn(2)) kind = WeaponType::Bell;
    if (slot == commentatorsSlot && HasDesk(game) && game.random.OneIn(2)) kind = Rnd(game, WeaponType::Camera, WeaponType::Monitor);
    return kind;
}

// ---- How it looks ----

Colour PaleColour(GameState& game) {
    const double red = RndDec(game, 0.8, 1), green = RndDec(game, 0.8, 1), blue = RndDec(game, 0.8, 1);
    return {red, green, blue};
}

Colour SignColour(GameState& game) {
    constexpr double dark = 0.25;
    const double red = RndDec(game, 0.1, 1), green = RndDec(game, 0.1, 1), blue = RndDec(game, 0.1, 1);
    Colour colour{red, green, blue};
    // Of the 14 rolls, -3 to 0 give a pale sign, 1 to 3 set one channel to 0.25, 4 to 6 set two,
    // and 7 to 10 keep the colour as drawn.
    const int roll = Rnd(game, -3, 10);
    if (roll <= 0) colour = PaleColour(game);
    if (roll == 1 || roll == 5 || roll == 6) colour.red = dark;
    if (roll == 2 || roll == 4 || roll == 5) colour.green = dark;
    if (roll == 3 || roll == 4 || roll == 6) colour.blue = dark;
    // What is still too dark is replaced: 0.25 + 0.25 + 0.4 makes 0.9, which is under 1 and
    // becomes pale.
    return colour.red + colour.green + colour.blue < 1 ? PaleColour(game) : colour;
}

void Draw(GameState& game, WeaponRecord& weapon) {
    weapon.weapSprite = Clip(game, KindOf(weapon).weapFile);
    Picture& sprite = *weapon.weapSprite;
    if (weapon.weapType == WeaponType::SteelChair && Rnd(game, 0, 2) == 0) sprite.Tint(0.35, 0.3, 0.25);
    if (weapon.weapType == WeaponType::Sign) sprite.Child("Pattern").Tint(SignColour(game));
    // The flame part is shown only in an inferno match.
    if (sprite.HasPart("Flame")) sprite.Child("Flame").visible = game.matchInferno > 0;
}

// ---- Where it lies ----

int ChooseZone(GameState& game, int slot, bool random) {
    int zone = Zone::InRing;
    // Both 3 and 4 end up in front, since LieAnywhere treats all values above Right alike. That
    // area is therefore drawn twice as often as either side.
    if (game.weapLayout == Layout::Random) zone = Rnd(game, 0, 4);
    if (game.weapLayout == Layout::Outside) zone = Rnd(game, 2, 4);
    // The timekeeper's slot goes to the right whatever the layout, unless its kind was specified.
    return random && slot == timekeepersSlot ? Zone::Right : zone;
}

void LieAnywhere(GameState& game, WeaponRecord& weapon, bool random) {
    const auto& x = game.ringDimX;
    const auto& y = game.ringDimY;
    const auto place = [&](int left, int right, int back, int front) {
        weapon.weapX = Rnd(game, left, right);
        weapon.weapY = Rnd(game, back, front);
    };
    // Without a ring the whole floor is open, and no zone is drawn.
    if (game.arenaRing == 0) return place(0, game.arenaWidth, game.enterY + 15, game.arenaHeight);
    const int zone = ChooseZone(game, weapon.id, random);
    if (zone <= Zone::InRing) return place(x[Ring::BackLeft], x[Ring::BackRight], y[Ring::BackRight], y[Ring::FrontRight]);
    if (zone == Zone::Left) return place(0, x[Ring::ApronBackLeft], y[Ring::BackRight], game.arenaHeight);
    if (zone == Zone::Right) return place(x[Ring::ApronBackRight], game.arenaWidth, y[Ring::BackRight], game.arenaHeight);
    place(0, game.arenaWidth, y[Ring::ApronFrontRight], game.arenaHeight);
}

void LieOn(WeaponRecord& weapon, const ItemRecord& item, double x) {
    weapon.weapStacked = item.id;
    weapon.weapX = x;
    // The weapon goes 10 px above the item's top: with iY 400 and a height of 50 it lies at 340.
    weapon.weapY = item.iY - KindOf(item).iHeight - 10;
}

void RiskLyingOnItem(GameState& game, WeaponRecord& weapon) {
    if (game.items.Count() == 0) return;
    // The range is ten times the number of items, so one weapon in ten gets an item: with three
    // items the draw is from 1 to 30, and 1 to 3 count.
    const int id = Rnd(game, 1, 10 * game.items.Count());
    if (id > game.items.Count()) return;
    const ItemRecord& item = game.items[id];
    // Ladders and items that are themselves stacked carry nothing; the weapon then keeps its place
    // on the floor.
    if (item.iType != ItemType::Ladder && item.iStacked == 0) LieOn(weapon, item, item.iX);
}

void StandByDesk(GameState& game, WeaponRecord& weapon) {
    const ItemRecord& desk = game.items[commentatorsDesk];
    weapon.weapX = desk.iX + Rnd(game, -100, 100);
    weapon.weapY = desk.iY - 15;
    // One time in three it lies on the desk itself, within 50 px of the middle.
    if (Rnd(game, 0, 2) == 0) LieOn(weapon, desk, desk.iX + Rnd(game, -50, 50));
}

}  // namespace

void LoadWeapon(GameState& game, int cyc, int specify) {
    WeaponRecord& weapon = game.weapons.Renew(cyc);
    weapon.weapType = specify > 0 ? specify : ChooseKind(game, cyc);
    Draw(game, weapon);
    weapon.weapDir = game.random.OneIn(2) ? 1 : -1;
    LieAnywhere(game, weapon, specify == 0);
    if (specify == 0) RiskLyingOnItem(game, weapon);
    // Comes after the random placing because it overrides the position drawn there.
    if (cyc == commentatorsSlot && IsOnTable(weapon) && HasDesk(game)) StandByDesk(game, weapon);
    // Copied once the height is final. For a weapon on an item this is its own height and not the
    // floor, which is why distance checks use the item's iGround when weapStacked is set.
    weapon.weapGround = weapon.weapZ = weapon.weapY;
    weapon.weapLogID = LogEntity(game, &*weapon.weapSprite, Whole(weapon.weapZ * 1000));
}
