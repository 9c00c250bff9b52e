/*
 * Shows the chosen furniture and weapons as up to three pictures on each of two floors, with the
 * full number written below. RunPropStands keeps a fixed order: Fill swaps the pictures whose kind
 * has changed, Arrange scales and places them, Write puts down the count. PropStands holds the
 * pictures between calls, so an unchanged choice is only placed again. SetUpPropStands places the
 * floors; the things start with kind 0 and appear with the first run.
 */
#include "match/setup/prop_stands.h"

#include "arena/prop_kinds.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int floorY = 378, leftX = 72, rightX = 528, fall = 12;

/// How a thing is drawn and heard, whichever it is.
struct Look {
    const char *art, *sound;
    double width, height;
};

Look LookOfItem(int kind) {
    const ItemKind& item = itemKinds[kind];
    return {item.iFile, item.iSound, 2.0 * item.iWidth, double(item.iHeight)};
}
Look LookOfWeapon(int kind) {
    const WeaponKind& weapon = weaponKinds[kind];
    return {weapon.weapFile, weapon.weapSound, 0, 0};
}

/// What is mixed shows three different things.
int KindAt(int place, int selection, const int (&any)[3]) { return selection > 0 ? selection : any[place]; }

// Replaces a picture when its kind changes; kind 0 leaves the place empty. A new thing starts 12
// units up and Place lets it down. Its sound is made only while gotim is above 0.
void Take(GameState& game, PropStands::Thing& thing, int kind, const Look& look) {
    thing.kind = kind;
    thing.picture = {};
    if (kind == 0) return;
    thing.picture = PlacePicture(game, look.art, 0, 0);
    if (thing.picture->HasPart("Flame")) thing.picture->Child("Flame").visible = false;
    thing.drop = fall;
    if (game.gotim > 0) ProduceSound(game, look.sound, 0.5);
}

struct Room {
    double width, height;  ///< design units
};

/// Small enough for its place, however large it is beside the ring. Answers how high it is then.
double Place(const GameState& game, PropStands::Thing& thing, double x, double y, const Room& room) {
    constexpr double largest = 1.5;
    Picture& picture = *thing.picture;
    // Scale and position are reset first, so that Bounds measures the picture itself and not last
    // frame's result.
    picture.scaleX = picture.scaleY = 1;
    picture.MoveTo(0, 0);
    const Box box = picture.Bounds();
    // The tightest of three limits wins. A box of 176 by 100 in a room of 88 by 78, at resX and
    // resY 1, gets min(1.5, 0.5, 0.78) = 0.5 and answers a height of 50. The 1.0 keeps an empty
    // box from dividing by zero.
    const double size = std::min({largest * game.resY, room.width * game.resX / std::max(box.width, 1.0), room.height * game.resY / std::max(box.height, 1.0)});
    picture.Scale(size);
    // 12 becomes 8 before the first placing, then 4, then 0.
    thing.drop = std::max(thing.drop - 4, 0);
    // Centres the box on x and sets its lower edge on y, wherever the picture's own origin lies.
    picture.MoveTo(x * game.resX - (box.x + box.width / 2) * size, (y - thing.drop) * game.resY - (box.y + box.height) * size);
    return box.height * size / game.resY;
}

bool IsFlat(const PropStands::Thing& thing) {
    const Box box = thing.picture->Bounds();
    return box.height < 0.6 * box.width;
}

/// Flat things of one kind lie on each other, as many as have room in their full width.
void Stack(const GameState& game, PropStands::Stand& stand, double x, int count) {
    constexpr Room room{88, 78};
    double y = floorY - 8;
    for (int place = 0; place < count; ++place) {
        const double height = Place(game, stand.things[place], x, y, room);
        // With a height of 30 the tops come to 340, 311.8 and 283.6; the limit is 292, so the
        // third is hidden.
        stand.things[place].picture->visible = y - height > floorY - 8 - room.height;
        y -= 0.94 * height;
    }
}

void SetSideBySide(const GameState& game, PropStands::Stand& stand, double x, int count) {
    // The row used is count - 1. Three things around x = 72 stand at 36, 108 and 72, the last one
    // 8 units lower as if it were nearer.
    constexpr double places[3][3] = {{0, 0, 0}, {-28, 28, 0}, {-36, 36, 0}}, nearer[3][3] = {{0, 0, 0}, {0, 0, 0}, {-5, -5, 3}};
    constexpr double widths[] = {104, 58, 54};
    for (int place = 0; place < count; ++place)
        Place(game, stand.things[place], x + places[count - 1][place], floorY - 9 + nearer[count - 1][place], {widths[count - 1], 68});
}

void Arrange(const GameState& game, PropStands::Stand& stand, double x, int number, int selection) {
    const int count = std::min(number, 3);
    // Without things there is no picture for IsFlat to measure.
    if (count == 0) return;
    if (selection > 0 && IsFlat(stand.things[0])) Stack(game, stand, x, count);
    else SetSideBySide(game, stand, x, count);
}

void Write(GameState& game, int text, int count, double x) {
    DisplayText(game, text, "x " + std::to_string(count), x * game.resX, (floorY + 4) * game.resY, {.size = 12, .centred = true});
}

void Fill(GameState& game, PropStands::Stand& stand, int number, int selection, const int (&any)[3], Look (*lookOf)(int)) {
    for (int place = 0; place < 3; ++place) {
        const int kind = place < number ? KindAt(place, selection, any) : 0;
        // The look is fetched even for kind 0, before Take turns it away, so both catalogues need
        // an entry at 0.
        if (kind != stand.things[place].kind) Take(game, stand.things[place], kind, lookOf(kind));
    }
}

}  // namespace

void SetUpPropStands(GameState& game) {
    auto& stands = game.Own<PropStands>();
    stands.furniture.floor = PlacePicture(game, "PropStand", leftX, floorY);
    stands.weapons.floor = PlacePicture(game, "PropStand", rightX, floorY);
}

void RunPropStands(GameState& game, int firstText) {
    constexpr int anyItem[] = {ItemType::Trashcan, ItemType::Ladder, ItemType::Table}, mix[] = {ItemType::FoldingChair, ItemType::Ladder, ItemType::Table};
    constexpr int anyWeapon[] = {WeaponType::Guitar, WeaponType::Trophy, WeaponType::SteelChair};
    auto& stands = game.Own<PropStands>();
    Fill(game, stands.furniture, game.no_items, game.itemSelection, game.itemSelection < 0 ? mix : anyItem, LookOfItem);
    Fill(game, stands.weapons, game.no_weaps, game.weapSelection, anyWeapon, LookOfWeapon);
    Arrange(game, stands.furniture, leftX, game.no_items, game.itemSelection);
    Arrange(game, stands.weapons, rightX, game.no_weaps, game.weapSelection);
    Write(game, firstText, game.no_items, leftX);
    Write(game, firstText + 1, game.no_weaps, rightX);
}
