/*
 * Animates the face on a body's head: blinking, strain, anger, lips, brows and blood.
 * FacialExpressions first asks whether the pose shows the back of the head; if so it hides the
 * parts and skips the rest. Otherwise the steps set wishes such as pEyes and pSpeaking, and
 * Refresh changes a picture when its value differs from the one last shown. The pOld values
 * remember that, and -1 in them marks a face that was turned away.
 */
#include "bodies/figure/faces.h"

#include "bodies/figure/pose_table.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int backOfHead = 1;

void ShutEyes(GameState& game, PlayerRecord& body) { body.pBlinkTim = 2 + Rnd(game, 0, 13); }

// Lying counts in states 90 to 98 while his time down is above optLieTim. A pinned or dizzy man
// counts in any state.
bool LiesKnockedOut(const GameState& game, const PlayerRecord& body) {
    const bool isDown = body.pAnim >= 90 && body.pAnim <= 98 && body.pDT > game.optLieTim;
    return isDown || body.pPinner > 0 || body.pDizzy > 0;
}

void Blink(GameState& game, PlayerRecord& body) {
    body.pBlinkTim -= 1;
    if (game.screen != Screen::News) {
        const int roll = Rnd(game, 0, 100);
        // A blind man gets this extra chance, about one in nine, in the single frame in which his
        // timer reaches 0.
        const bool blindTwitch = body.pBlind > 0 && body.pBlinkTim == 0 && roll <= 10;
        if (roll == 0 || blindTwitch) ShutEyes(game, body);
    }
    // The timer is held at 2 or more, so the next count cannot end it while he is out.
    if (LiesKnockedOut(game, body)) body.pBlinkTim = std::max(body.pBlinkTim, 2);
}

/// Returns whether he does.
bool Strain(GameState& game, PlayerRecord& body) {
    if (game.screen == Screen::News || !GrimaceViable(game, body)) return false;
    if (game.random.OneIn(50)) ShutEyes(game, body);
    body.pEyes = std::max(body.pEyes - 1, 1);
    body.pSpeaking = 1;
    return true;
}

void MoveMouth(GameState& game, PlayerRecord& body) {
    if (body.pSpeaking <= 0) body.pMouth = 0;
    else if (game.random.Below(20) < 3) body.pMouth = std::max(Rnd(game, 0, 5) - 1, 0);
    // The wish to speak lasts one frame, so whoever talks must set it again each time.
    body.pSpeaking = 0;
}

/// The pictures count the other way: the fifth is the calm one.
void Refresh(Picture& face, const char* part, int now, int& shown) {
    if (now == shown) return;
    face.Child(part).frame = 5 - now;
    shown = now;
}

void ShowBlood(GameState& game, PlayerRecord& body) {
    if (game.optGore == 0 || game.screen == Screen::Editor) body.pBlood = 0;
    // The -1 left by TurnFaceAway counts as a change, so blood comes back into view here and
    // ShowFaceAgain need not name it.
    if (body.pBlood != body.pOldBlood) body.pLimb[Slot::Head]->Child("Blood").visible = body.pBlood > 0;
    Refresh(*body.pLimb[Slot::Head], "Blood", body.pBlood, body.pOldBlood);
}

/// Seen from behind, a head has no face.
void TurnFaceAway(PlayerRecord& body) {
    for (const char* part : {"Eyebrows", "Mouth", "Blood"}) body.pLimb[Slot::Head]->Child(part).visible = false;
    body.pOldEyes = body.pOldMouth = body.pOldBlood = -1;
}

void ShowFaceAgain(PlayerRecord& body) {
    // The mark is read before Refresh overwrites it, which is why this runs ahead of the other
    // steps.
    if (body.pOldEyes >= 0) return;
    for (const char* part : {"Eyebrows", "Mouth"}) body.pLimb[Slot::Head]->Child(part).visible = true;
}

}  // namespace

void FacialExpressions(GameState& game, PlayerRecord& body) {
    const int pose = body.pUpperFrame > 0 ? body.pUpperFrame : body.pAnimFrame;
    if (PoseOf(game, pose)[Slot::Head].F <= backOfHead) return TurnFaceAway(body);
    ShowFaceAgain(body);

    Blink(game, body);
    const bool strains = Strain(game, body);
    // Anger comes after Strain and so wins over the brows that Strain lowered.
    if (body.pAnger > 0) body.pEyes = Demeanour::Angry;
    if (body.pWhisperTim > 0) body.pSpeaking = 1;
    MoveMouth(game, body);
    Refresh(*body.pLimb[Slot::Head], "Mouth", strains || body.pDT > 0 ? std::max(body.pMouth, 1) : body.pMouth, body.pOldMouth);  // a closed mouth smiles
    Refresh(*body.pLimb[Slot::Head], "Eyebrows", body.pEyes, body.pOldEyes);
    ShowBlood(game, body);
    // Outside promos the brows fall back to the character's own once they are shown, so an
    // expression has to be renewed every frame. In a promo it stays.
    if (game.matchPromo == 0 || game.screen == Screen::Editor) body.pEyes = game.characters[body.pChar].charEyes;
}

bool MayWhisper(const GameState& game, const PlayerRecord& body) { return game.matchRated > 0 && game.optLabels > 0 && body.pWhisperTim <= 0; }

// A new text replaces the old one and restarts its time; the caller asks MayWhisper first if it
// should not interrupt.
void Whisper(PlayerRecord& body, const std::string& text, int frames) {
    body.pWhisperText = text;
    body.pWhisperTim = frames;
}
