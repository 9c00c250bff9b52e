/*
 * Decides which single mark, count or word hangs over a person and moves its sprite above his
 * head. ChooseLabel starts from what the match says about him, lets a whisper cover it, and may
 * finally put the player's own mark there. Refresh then redraws the sprite only where needed. The
 * label's number is also the sprite's frame, so counts and marks share one row of numbers.
 */
#include "match/labels.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"

namespace {

/// What the label shows. Below Special stands the count of a pin, from Count on the count of ten.
namespace Label { enum : int { None, Special = 4, Player = 5, Chaos = 7, Unwelcome = 8, IllegalWeapon = 9, Eliminated = 10, Count = 10, Leader = 21, Whisper = 22, Keyboard = 24, Controller = 25 }; }

bool ShowsIllegalWeapon(const GameState& game, const PlayerRecord& body) {
    const bool free = body.pAnim < 20 || body.pAnim >= 40 || body.pAnim == Anim::Perched;
    return game.matchRules >= Rules::Strict && body.pHolding > 0 && game.weapons[body.pHolding].weapWear == 0 && LegalMan(game, body) && InsideRing(game, body) && free;
}

bool IsUnwelcome(const GameState& game, const PlayerRecord& body) {
    if (body.pChaosTim > 0 || body.pRole == Role::Referee || !InsideRing(game, body)) return false;
    const int block = RingBlock(game, body);
    const bool onCanvas = body.pPlatform == Platform::Floor && body.pAnim < Anim::Dive && !Anim::HeightFall.Has(body.pAnim);
    // Off the canvas he is unwelcome only while he is on the floor platform; one who dives or
    // falls from a height is let be.
    return block == Block::OutOfRing || (block == Block::OffTheCanvas && onCanvas);
}

int PinCount(const GameState& game, const PlayerRecord& body) {
    const bool counts = body.pRole == Role::Referee && Range(Anim::AskHeldMan, Anim::Declare).Has(body.pAnim);
    // The count hangs over the referee while he deals with the pin, and over the man who pins only
    // when there is no referee at all.
    const int pinned = counts ? body.pRefVictim : game.no_refs == 0 ? body.pPinning : 0;
    if (pinned == 0) return 0;
    const PlayerRecord& victim = game.players[pinned];
    const int ruling = RefViable(game, victim);
    return ruling == Ruling::Pin || ruling == Ruling::Pin + Ruling::Decided ? victim.pPinCount : 0;
}

/// Later rules win.
int LabelInMatch(const GameState& game, const PlayerRecord& body) {
    int label = game.matchType == Aim::LastFall && game.matchLeader == body.id ? Label::Leader : Label::None;
    if (body.pSpecial > 0) label = Label::Special;
    if (game.matchTeams == Teams::Tag && body.pChaosTim > 0 && LegalMan(game, body) && body.pPinner == 0) label = Label::Chaos;
    if (ShowsIllegalWeapon(game, body)) label = Label::IllegalWeapon;
    // The third count gives 13 and the tenth 20, just short of Leader at 21.
    if (body.pOutCount > 0) label = Label::Count + body.pOutCount;
    if (const int count = PinCount(game, body)) label = count;
    if (body.pRole == Role::Wrestler && body.pEliminated > 0 && game.matchDeclareTim <= 0) label = Label::Eliminated;
    return IsUnwelcome(game, body) ? int(Label::Unwelcome) : label;
}

/// Others stand before him.
bool IsLostInCrowd(const GameState& game, const PlayerRecord& body) {
    int before = 0;
    for (const PlayerRecord& other : game.players)
        if (other.pActive > 0 && std::abs(other.pX - body.pX) < 45 && other.pGround > body.pGround && other.pGround < body.pGround + 80) before += 1;
    // Two have to stand before a man on his feet, but one is enough to hide a man lying down.
    return before > (Anim::Lying.Has(body.pAnim) ? 0 : 1);
}

int MarkOfPlayer(const GameState& game, const PlayerRecord& body) {
    if (game.optMultiplayer == 0) return Label::Player;
    return OnDesktop(game) && body.pGamepad == 0 ? Label::Keyboard : Label::Controller;
}

/// Between two houses everybody keeps up appearances.
bool ShowsWhispers(const GameState& game) { return game.gamMode == Career::None || game.gamSchedule[game.gamDate] != Show::InterPromotional; }

int ChooseLabel(GameState& game, PlayerRecord& body) {
    int label = game.matchState > 0 ? LabelInMatch(game, body) : body.pSpecial > 0 ? int(Label::Special) : int(Label::None);
    if (body.pWhisperTim > 0 && ShowsWhispers(game)) {
        // A whisper that hides another label runs out twice as fast.
        body.pWhisperTim -= label > 0 ? 2 : 1;
        label = Label::Whisper;
    }
    const bool begins = game.matchControlTim > 0;
    // Counted on one person only, so the time does not run faster with several players.
    if (begins && body.id == game.matchPlayer) game.matchControlTim -= 1;  // also when his controller has gone
    if (body.pControl == Control::Computer) return label;
    // While the timer runs the player's mark beats every label; later it shows only when nothing
    // else does and he is hidden.
    return begins || (label == Label::None && IsLostInCrowd(game, body)) ? MarkOfPlayer(game, body) : label;
}

void Refresh(PlayerRecord& body) {
    Picture& sprite = *body.pLabelSprite;
    // A whisper's words can change while its number stays, so it is written anew each time.
    if (body.pLabel == body.pOldLabel && body.pLabel != Label::Whisper) return;
    sprite.visible = body.pLabel > 0;
    sprite.frame = std::max(body.pLabel, 1);
    if (body.pLabel == Label::Whisper) sprite.SetText("Whisper", "'" + body.pWhisperText + "'");
    if (body.pLabel == Label::Controller) sprite.SetText("Port", body.pGamepad > 0 ? std::to_string(body.pGamepad) : "");
    body.pOldLabel = body.pLabel;
}

}  // namespace

void DisplayLabels(GameState& game, PlayerRecord& body) {
    if (!body.pLabelSprite) return;
    body.pLabel = ChooseLabel(game, body);
    Refresh(body);
    // The smaller y is the higher place, so a raised head lifts the label, but a lowered one never
    // pulls it below pY - pScale. With pY 400, pScale 80 and the head at 330 once camY is off, 298
    // wins over 320.
    const double head = body.pLimb[Slot::Head]->y - game.camY - 0.4 * body.pScale;
    body.pLabelSprite->MoveTo(game.camX + body.pX, game.camY + std::min(head, body.pY - body.pScale));
    game.unsortedEntities[body.pLabelID].displayZ = Whole((body.pZ - 1) * 1000);
}
