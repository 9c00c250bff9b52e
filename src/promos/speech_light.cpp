/*
 * Keeps two pictures on the head of whoever speaks, fading them in and out, and shows a third
 * between two faces that quarrel. HangSpeechLight creates them hidden. LightSpeaker then has to
 * run in silent frames too, because the fade-out happens there; place and strength last between
 * frames in SpeechLight.
 */
#include "promos/speech_light.h"

#include <algorithm>
#include <cmath>

#include "core/game_state.h"

namespace {

constexpr double fades = 15;  // frames

struct Span { double least, most; };

struct SpeechLight : ScreenMemory {
    Clip hush, beam, clash;
    double x = 0, y = 0;  ///< in the world, so that the camera takes it along
    double strength = 0;
};

/// Who learns something has to see the ring.
double FullStrength(const GameState& game) {
    constexpr int firstLesson = 100, firstSpeech = 200;
    return game.matchPromo >= firstLesson && game.matchPromo < firstSpeech ? 0.45 : 1;
}

/// The lamp swings to the next one. Out of the dark it finds him at once.
void Follow(const GameState& game, SpeechLight& light, const PlayerRecord& speaker) {
    constexpr double swings = 4;
    // The head's picture is placed on the stage, so camY comes off here and is added again when
    // the clips are moved.
    const double x = speaker.pX, y = speaker.pLimb[Slot::Head]->y - game.camY;
    // A quarter of the remaining way each frame: from 100 towards 180 it reaches 120, then 135.
    const double part = light.strength > 0 ? 1 / swings : 1;
    light.x += (x - light.x) * part;
    light.y += (y - light.y) * part;
}

bool IsAngryWith(const PlayerRecord& one, const PlayerRecord& other) { return one.pEyes == Demeanour::Angry && one.pFoc == other.id; }

/// While the crowd calls out, it flashes between the faces of two who quarrel.
void ShowClash(const GameState& game, SpeechLight& light) {
    constexpr Span between{70, 170};
    const PlayerRecord &speaker = game.players[game.promoFoc], &other = game.players[speaker.pFoc];
    const bool quarrel = game.matchPromo > 0 && game.promoCallTim > 0 && other.id > 0 && IsAngryWith(speaker, other) && IsAngryWith(other, speaker);
    const double apart = std::abs(speaker.pX - other.pX);
    light.clash->visible = quarrel && apart > between.least && apart < between.most;
    if (!light.clash->visible) return;
    const Picture &face = *speaker.pLimb[Slot::Head], &otherFace = *other.pLimb[Slot::Head];
    light.clash->MoveTo((face.x + otherFace.x) / 2, (face.y + otherFace.y) / 2 - 8);
    // Whole division turns it in steps of 10 that last three frames: 38, 37 and 36 all give 120.
    light.clash->turn = game.promoCallTim / 3 * 10;
    light.clash.ToTop();
}

}  // namespace

void HangSpeechLight(GameState& game) {
    SpeechLight& light = game.Own<SpeechLight>();
    light.hush = Clip(game, "SpeechHush");
    light.beam = Clip(game, "SpeechLight");
    light.clash = Clip(game, "ClashMark");
    light.hush->visible = light.beam->visible = light.clash->visible = false;
}

void LightSpeaker(GameState& game) {
    SpeechLight& light = game.Own<SpeechLight>();
    if (!light.hush) return;
    const bool speaks = game.matchPromo > 0 && game.promoFoc > 0 && game.players[game.promoFoc].pActive > 0;
    if (speaks) Follow(game, light, game.players[game.promoFoc]);
    // Raised only from full darkness, the beam last so that it lies above the hush; DisplayPromo
    // lifts the bubble over both afterwards.
    if (light.strength == 0) light.hush.ToTop(), light.beam.ToTop();
    const double target = speaks ? FullStrength(game) : 0;
    // A step is at most 1/15, so a lesson's 0.45 takes 7 frames. The last step is cut to what
    // remains, so that the strength ends at exactly 0 and the tests against it hold.
    light.strength += std::clamp(target - light.strength, -1 / fades, 1 / fades);
    for (Clip* clip : {&light.hush, &light.beam}) {
        (*clip)->visible = light.strength > 0;
        (*clip)->alpha = light.strength;
        (*clip)->MoveTo(light.x + game.camX, light.y + game.camY);
    }
    ShowClash(game, light);
}
