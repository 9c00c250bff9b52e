/*
 * Sets up the place of a talk, runs it frame by frame and takes it down again. PrepareMeeting has
 * to go first, since it fills the people and the Room, where the shadows and the followsAnswer
 * flag live. RunMeeting then animates and draws everybody, sorts the depth and drives the speech,
 * with matchPromo telling whether a page is open and gotim counting the frames.
 */
#include "meetings/meeting_scene.h"

#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/portrait_props.h"
#include "bodies/figure/rendering.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "meetings/meeting_cast.h"
#include "meetings/room.h"
#include "promos/choices.h"
#include "promos/speech.h"
#include "promos/speech_bubble.h"
#include "ui/texts.h"

namespace {

constexpr int firstWords = 10;  // frames until somebody speaks

void LayShadows(GameState& game) {
    auto& shadows = game.Own<Room>().shadows;
    for (const PlayerRecord& body : game.players) {
        Clip& shadow = shadows.emplace_back(game, "ShadowClip");
        shadow->alpha = 0.25;
        shadow->multiplies = true;
        shadow->Scale(body.pScale / 100);
        shadow->MoveTo(body.pX + game.camX, body.pY + game.camY);
        shadow->visible = body.pAnim != Anim::Seated;
        LogEntity(game, &*shadow, 100 + body.id);
    }
}

/// A contract would hide the face of somebody who leans forward, and in it one reads what he thinks.
void LookPastContract(const GameState& game, PlayerRecord& body) {
    constexpr int upright = 677, leansForward = 678;
    const bool liesOnTable = game.negStage == TalkStage::ContractForm || game.negStage == TalkStage::Signing;
    // The swap has to come after ManageAnimations and before RenderFrame, so that the upright
    // frame is the one drawn.
    if (liesOnTable && body.pAnimFrame == leansForward) body.pAnimFrame = upright;
}

void RunPerson(GameState& game, PlayerRecord& body) {
    if (body.pAnim != Anim::Stance && body.pAnim != Anim::Seated) ChangeAnim(body, Anim::Stance);
    ManageAnimations(game, body);
    LookPastContract(game, body);
    RenderFrame(game, body);
    FacialExpressions(game, body);
    HoldPortraitProp(game, body.id);
}

/// Clothes are sold and given back: what an answer has changed is seen at once.
void ChangeClothes(GameState& game) {
    bool& follows = game.Own<Room>().followsAnswer;
    const bool hasEffect = game.screen == Screen::Meeting && game.negStage == TalkStage::Reply && game.promoReact > 0;
    // Dressing happens just on the frame where the effect begins. While the reply lasts, follows
    // stays true and nobody is dressed again; once the reply is over it falls back to false, ready
    // for the next answer.
    if (hasEffect && !follows)
        for (PlayerRecord& body : game.players) DressAnew(game, body, body.pChar, body.pCostume);
    follows = hasEffect;
}

}  // namespace

void PrepareMeeting(GameState& game) {
    game.matchPromo = game.promoPage = game.promoTim = 0;  // no page is open before the first words
    ChoosePlace(game);
    ResetDepth(game);
    InviteGuests(game);
    BuildRoom(game);
    PlaceGuests(game);
    // Shadows take over position, scale and pose once, so the guests must have been placed before.
    LayShadows(game);
    const int host = game.characters[game.players[2].pChar].House();
    if (game.gamMode == Career::Wrestler) game.fed = host;
    HangSigns(game, host);
    DepthSorting(game);
    game.menuTextCount = 0;
    LoadTextFields(game, 10);
    game.foc = game.oldFoc = 0;
    LoadSpeechBubble(game);
    StartRoomSound(game);
}

void RunMeeting(GameState& game) {
    ChangeClothes(game);
    for (PlayerRecord& body : game.players) RunPerson(game, body);
    DepthSorting(game);
    if (game.gotim >= firstWords && game.negTopic != 0 && game.matchPromo == 0) TriggerPromo(game, game.negTopic);
    ManagePromos(game);
    game.gotim += 1;
    CountDown(game.keytim);
    if (game.cClick < 0) game.cClick = 0;
}

void QuietMusic(GameState& game) {
    if (game.optMusicVol <= 0) return;
    const double full = game.optMusicVol / 100.0;
    // With the option at 80, full is 0.8 and the volume sinks by 0.05 a frame until it is no
    // higher than 0.2. The floor is 0.1, or full itself where the player wants less: at option 5
    // it is 0.05.
    if (game.chThemeVol > full / 4) game.chThemeVol -= 0.05;
    game.chThemeVol = std::max(game.chThemeVol, std::min(0.1, full));
    ChangeMusicVol(game, game.chThemeVol);
}

void TearDownMeeting(GameState& game) {
    StopRoomSound(game);
    RemovePlayers(game);
    game.matchPromo = 0;
    ResetDepth(game);
}
