#include "promos/speech.h"

#include "bodies/body_moves.h"
#include "bodies/taunts_table.h"
#include "career/gym/training_results.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/trace.h"
#include "promos/boasts.h"
#include "promos/casting.h"
#include "promos/choices.h"
#include "promos/happenings.h"
#include "promos/lessons/practice.h"
#include "promos/play_script.h"
#include "promos/speech_bubble.h"
#include "promos/speech_ids.h"
#include "promos/speech_memory.h"
#include "ui/controls/controllers.h"
#include "ui/controls/input.h"
#include "ui/controls/player_input.h"
#include "ui/controls/virtual_controls.h"
#include "ui/screen_flow.h"

namespace {

constexpr int silence = -10, pageEnds = 100, skipped = 50;

// ---- Gestures ----

void GetNewPromoGesture(GameState& game) {
    game.promoGesture = 0;
    if (game.random.OneIn(2)) game.promoGesture = RndArray(game, libGesture, 0);
}

void Gesture(PlayerRecord& body, int gesture) {
    if (gesture == 0 || body.pTaunt >= 2) return;
    body.pTaunt = 2;
    body.pTauntFrame = gesture;
}

void LookAt(PlayerRecord& body, const PlayerRecord& other) {
    body.pFoc = other.id;
    if (body.pAnim == 0) FaceTarget(body, other.pX);
}

// ---- Pages ----

bool PressesKey(const GameState& game) {
    const bool byKeys = OnDesktop(game) && game.optGamepad <= 0 && game.optControl == Scheme::Buttons;
    const bool key = game.keyA > 0 || game.keyS > 0 || game.keyZ > 0 || game.keyX > 0 || game.keySpace > 0;
    return byKeys && (key || (game.matchPlayer > 0 && game.matchPlayer <= game.players.Count() && ActionPressed(game, game.players[game.matchPlayer])));
}

bool PressesButton(const GameState& game) { return game.optGamepad > 0 && ButtonPressed(game); }

/// It has been down since before the speech, and may just be let go. A press of the other thumb would have ended it.
bool PressIsOld(const GameState& game) { return game.cClick != 0 && game.cTaps <= (game.cClick < 0 ? 1 : 0); }

/// Whoever runs or strikes as somebody begins to speak still holds what he did it with, and has not seen a word.
bool StillFights(GameState& game) {
    bool& fights = game.Own<SpeechMemory>().stillFights;
    fights = fights && (PressesKey(game) || PressesButton(game) || PressIsOld(game));
    return fights;
}

/// A thumb that leaves the cross has only walked, and a button on the screen is as good as a key.
bool Taps(const GameState& game, bool settled) {
    const double x = game.cMouseSX, y = game.cMouseSY;
    const bool walked = IsOnCross(game, x, y) && !OnAnswers(game, y);
    return game.cClick < 0 && !walked && (settled || !IsOnButton(game, x, y));
}

/// The player is quicker than the page. In a match he must have had the time to see that somebody speaks.
void Skip(GameState& game) {
    const bool fights = StillFights(game);
    if (game.promoTim <= 0 || game.keytim > 0) return;
    const bool settled = !fights && (game.screen != Screen::Match || game.promoTim > 25 || game.promoPage > 1);
    const int times = (game.cExit > 0 || game.cAccess > 0) + (!fights && Taps(game, settled)) + (settled && PressesKey(game)) + (settled && PressesButton(game));
    if (game.cClick < 0) game.cClick = 0;
    if (times == 0) return;
    game.promoTim += skipped * times;
    game.keytim = 5;
}

/// Whoever skips a page causes what it causes, as whoever reads it.
void TurnPage(GameState& game) {
    if (game.promoTim <= pageEnds || !FinishPage(game)) return;
    if (game.promoTim <= pageEnds) return;  // the page began something else
    game.promoPage += 1;
    game.promoTim = silence;
    ChooseTopic(game);
}

void CaptureActors(GameState& game) {
    if (game.screen != Screen::Match || game.promoPage != 1 || game.promoTim != 0) return;
    for (int role = 1; role <= 4; ++role) game.promoChar[role] = game.players[game.promoActor[role]].pChar;
}

/// However it ended: who was cut off has other words the next time, too.
void NoticeEnd(GameState& game) {
    const bool hasBegun = game.promoPage > 1 || game.promoTim > 0 || game.negStage > TalkStage::Speech;
    const int heard = game.screen == Screen::Match && hasBegun ? game.matchPromo : 0;
    const int before = std::exchange(game.Own<SpeechMemory>().heard, heard);
    if (before != heard && (openingSpeeches.Has(before) || angleSpeeches.Has(before))) ChangeWords(game, before);
}

/// A drill goes on where the last one ended: without the praise that leads from one lesson to the next.
int FirstPage(const GameState& game, int promo) {
    const bool opensDrill = game.screen == Screen::Match && promo == game.matchStartPromo && game.gamTutorial > 1 && game.gamTutorial != Practice::Refereeing;
    return opensDrill ? 2 : 1;
}

}  // namespace

void TriggerPromo(GameState& game, int promo) {
    Trace(game, "Triggering promo #" + std::to_string(promo));
    if (game.screen != Screen::Training && !IsWritten(game, promo)) return;  // a speech without words would hold up the bell
    game.matchPromo = promo;
    game.promoFoc = game.camFoc;
    game.promoPage = FirstPage(game, promo);
    game.promoTim = silence;
    game.Own<SpeechMemory>().other = -1;
    game.Own<SpeechMemory>().stillFights = true;
    game.cTaps = 0;
    game.promoReact = game.promoStake = game.negStage = game.negVerdict = 0;
    if (game.screen != Screen::Match) return;
    CastActors(game, promo);
    ChooseTopic(game);
}

void ManagePromos(GameState& game) {
    NoticeEnd(game);
    AwaitStudent(game);
    game.promoLineA.clear();
    game.promoLineB.clear();
    game.promoColourA = game.promoColourB = 0;
    if (game.matchPromo == 0) return DisplayPromo(game, false);  // a menu may have ended it
    game.promoTim += 1;
    const bool awaitsPlayer = AwaitsPlayer(game);
    if ((game.random.Below(50) == 0 && !awaitsPlayer) || game.promoTim == 1) GetNewPromoGesture(game);
    TakeAnswer(game);
    if (!awaitsPlayer) {
        Skip(game);
        TurnPage(game);
    }
    if (game.promoTim > silence && game.comTim > 0 && game.comTim < 100) game.comTim = 100;  // the caption leaves
    CaptureActors(game);
    if (game.screen == Screen::Training) TrainingScripts(game);
    else PlayScript(game);
    ShowAnswers(game);
    DisplayPromo(game, game.matchPromo != 0 && game.promoTim > 0 && !(game.promoLineA.empty() && game.promoLineB.empty()));
}

void MakeSpeech(GameState& game, int speaker, int listener, int expression, int gesture) {
    PlayerRecord& body = game.players[speaker];
    game.promoFoc = speaker;
    body.pSpeaking = 1;
    if (expression > 0) body.pEyes = expression;
    Gesture(body, gesture == 0 ? game.promoGesture : gesture);
    if (listener <= 0) return;
    LookAt(body, game.players[listener]);
    LookAt(game.players[listener], body);
}
