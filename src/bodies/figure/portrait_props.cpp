/*
 * Gives people outside the match something to hold. A kind is chosen from the screen, the career's
 * scene and the titles, and written to pHolding, which also serves as index into the weapons'
 * table. Each slot keeps one record with a picture and an entry in the depth list. Loading makes
 * the record and needs the limbs' own entries to exist; updating chooses the kind and swaps the
 * picture; holding then copies place and turn from the limb, which must already be drawn in that
 * frame.
 */
#include "bodies/figure/portrait_props.h"

#include "arena/prop_kinds.h"
#include "bodies/figure/rendering.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "editors/edit_page.h"

namespace {

constexpr int kinds = 38, inHand = 2, worn = 3;  // frames

/// So that whoever asks what a figure holds finds it, as in a match.
void LayOutKinds(GameState& game) {
    // A table of any other size is replaced; one of 38 is taken as laid out already. Each entry's
    // type equals its index, so a kind can be looked up directly.
    if (game.weapons.Count() == kinds) return;
    game.weapons = Table<WeaponRecord>(kinds);
    for (WeaponRecord& weapon : game.weapons) {
        weapon.weapType = weapon.id;
        // Decides the hand's drawing too: a thing with weapWear 0 makes the fingers close round
        // it.
        weapon.weapWear = IsBelt(weapon.id) ? 1 : 0;
    }
}

double DepthOf(const GameState& game, const PlayerRecord& body, int limb) {
    return game.unsortedEntities[body.pLimbID[limb]].displayZ + 0.1;
}

// ---- What he holds ----

bool ChoosesProp(const GameState& game) {
    constexpr int propBox = 8;
    return game.screen == Screen::Editor && game.screenPage == EditPage::Profile && game.foc == propBox;
}

/// The greater title wins over the lesser, and both over the tag titles.
int BeltOf(const GameState& game, const PlayerRecord& body) {
    const bool onlyWorks = game.screen == Screen::Preview && body.id > game.no_wrestlers;
    const int fed = game.characters[body.pChar].charFed;
    // A fed of 0 or less has to be turned away before it is used as an index below.
    if (game.gamCard > 0 || game.screen == Screen::Editor || onlyWorks || fed <= 0 || body.pChar == 0) return 0;
    const auto& champions = game.feds[fed].fedChamp;
    if (champions[Title::World] == body.pChar) return WeaponType::WorldTitle;
    if (champions[Title::Inter] == body.pChar) return WeaponType::InterTitle;
    return champions[Title::TagOne] == body.pChar || champions[Title::TagTwo] == body.pChar ? WeaponType::TagTitle : 0;
}

/// Some scenes of a wrestler's career are about things.
int SceneProp(const GameState& game, const PlayerRecord& body) {
    constexpr int placement = 238, endorsement = 34, drink = 46;
    if (game.gamMode != Career::Wrestler) return 0;
    if (game.screen == Screen::Meeting && game.negTopic == drink) return WeaponType::BeerBottle;
    const bool endorses = game.screen == Screen::Meeting && game.negTopic == endorsement;
    // Only the player's own character carries the thing, and only on the date of that promo.
    const bool places = body.pChar == game.gamChar && game.gamPromo[game.gamDate] == placement;
    return endorses || places ? game.characters[body.pChar].charProp : 0;
}

int ChooseKind(const GameState& game, const PlayerRecord& body) {
    // Returned even when it is 0, so that choosing no prop shows an empty hand and not a belt.
    if (ChoosesProp(game)) return game.characters[body.pChar].charProp;
    const int prop = SceneProp(game, body);
    // A scene without a prop, or a person whose charProp is 0, falls back on the belt.
    return prop > 0 ? prop : BeltOf(game, body);
}

// ---- Its picture ----

/// The new picture takes the old one's place in the depth list.
void ShowKind(GameState& game, PortraitPropRecord& prop, int kind) {
    prop.propShown = kind;
    prop.propSprite = Clip(game, weaponKinds[kind].weapFile, IsBelt(kind) ? worn : inHand);
    // The entry holds a bare pointer, which must follow the new picture.
    game.unsortedEntities[prop.propLogID].sprite = &*prop.propSprite;
    if (prop.propSprite->HasPart("Pattern")) prop.propSprite->Child("Pattern").frame = inHand;
    if (prop.propSprite->HasPart("Flame")) prop.propSprite->Child("Flame").visible = false;
}

void SizeWithFigure(Picture& sprite, const PlayerRecord& body) {
    // The sign mirrors the thing with its holder: pScale 120 and pDir -1 give -1.2 across and 1.2
    // up.
    sprite.scaleX = body.pScale / 100 * body.pDir;
    sprite.scaleY = body.pScale / 100;
}

}  // namespace

void LoadPortraitProp(GameState& game, int cyc) {
    LayOutKinds(game);
    if (game.portraitProps.Count() < game.players.Count()) game.portraitProps.SetCount(game.players.Count());
    PortraitPropRecord& prop = game.portraitProps.Renew(cyc);
    // Logged without a picture; ShowKind fills it in once there is a kind to show.
    prop.propLogID = LogEntity(game, nullptr, Whole(DepthOf(game, game.players[cyc], Slot::Hips)));
    UpdatePortraitProp(game, cyc);
}

void UpdatePortraitProp(GameState& game, int cyc) {
    if (cyc > game.portraitProps.Count()) return;
    PlayerRecord& body = game.players[cyc];
    PortraitPropRecord& prop = game.portraitProps[cyc];
    const int kind = body.pHolding = ChooseKind(game, body);
    // Kind 0 leaves propShown alone, so the same thing coming back needs no new picture, only to
    // be made visible.
    if (kind > 0 && kind != prop.propShown) ShowKind(game, prop, kind);
    if (!prop.propSprite) return;
    prop.propSprite->visible = kind > 0;
    prop.propSprite.ToTop();  // he may just have changed his clothes
    SizeWithFigure(*prop.propSprite, body);
}

void HoldPortraitProp(GameState& game, int cyc) {
    const PlayerRecord& body = game.players[cyc];
    // Past this line a picture exists, because UpdatePortraitProp sets pHolding and the picture
    // together. It must have run for this slot before.
    if (body.pHolding == 0) return;
    PortraitPropRecord& prop = game.portraitProps[cyc];
    const Picture& limb = *body.pLimb[IsBelt(body.pHolding) ? Slot::Hips : Slot::RightHand];
    Picture& sprite = *prop.propSprite;
    sprite.hangsOn = &limb;
    sprite.MoveTo(limb.x, limb.y);
    sprite.turn = limb.turn;
    SizeWithFigure(sprite, body);
    // RenderLimb sets the hips 100 back when bagginess is 2. A belt at their depth would vanish
    // behind the cloth, so it takes the torso's depth then.
    game.unsortedEntities[prop.propLogID].displayZ = Whole(DepthOf(game, body, FindBagginess(game, body) == 2 ? Slot::Body : Slot::Hips));
}
