#include "promos/choices.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "promos/speech.h"
#include "ui/controllers.h"

namespace {

constexpr int upper = 1, lower = -1;

bool OnMatch(const GameState& game) { return game.screen == Screen::Match; }

void Answer(GameState& game, int answer, Sound sound, int time) {
    ProduceSound(game, sound);
    game.negVerdict = answer;
    game.promoTim = time;
}

/// Where both lines are near enough the lower one is meant.
void AnswerByPointer(GameState& game) {
    if (game.cClick <= 0 || !Reached(game.cMouseSX, game.screenWidth / 2.0, Whole(200 * game.resX))) return;
    for (int answer : {upper, lower})
        if (Reached(game.cMouseSY, game.promoY - answer * 16 * game.resY, Whole(23 * game.resY))) Answer(game, answer, sBrowse, 1);
}

void MoveFocus(GameState& game, int line) {
    game.foc = line;
    ProduceSound(game, sClick);
    game.promoTim = 10;
}

void AnswerByController(GameState& game) {
    if (game.optGamepad <= 0) return;
    const int own = OnMatch(game) && game.promoFoc > 0 ? game.players[game.promoFoc].pGamepad : 0;
    PadRecord& pad = game.pads[own > 0 ? own : 1];
    ReconcileDirectionInput(pad);
    if (pad.padUp > 0 && game.foc > 1) MoveFocus(game, 1);
    if (pad.padDown > 0 && game.foc < 2) MoveFocus(game, 2);
    if (ButtonPressed(game)) Answer(game, game.foc == 1 ? upper : lower, sBrowse, 10);
}

/// Where only the computer plays, nobody else would ever answer.
void AnswerByComputer(GameState& game) {
    constexpr int thinks = 60;
    const bool alone = OnMatch(game) && std::ranges::all_of(game.players, [](const PlayerRecord& body) { return body.pControl == Control::Computer; });
    if (alone && game.promoTim > thinks) Answer(game, game.random.OneIn(2) ? upper : lower, sBrowse, 1);
}

/// The answer that was given, or the one on which the controller's focus lies.
int LeaningAnswer(const GameState& game) {
    if (game.negVerdict != 0 || game.optGamepad <= 0) return game.negVerdict;
    return game.foc == 1 ? upper : lower;
}

}  // namespace

bool AwaitsPlayer(const GameState& game) {
    return game.negStage == TalkStage::Choice || game.negStage == TalkStage::ContractForm || game.negStage == TalkStage::Signing;
}

void NextStage(GameState& game, int newStage) {
    game.negStage = newStage;
    game.promoPage = 1;
    game.promoTim = -10;
    game.promoReact = 0;
    if (newStage != TalkStage::Choice) return;
    if (OnMatch(game) && game.promoFoc > 0) game.promoFoc = game.players[game.promoFoc].pFoc;  // who was spoken to
    game.foc = 1;
}

void TakeAnswer(GameState& game) {
    constexpr int earliest = 10;
    if (game.negStage != TalkStage::Choice || game.negVerdict != 0 || game.promoTim <= earliest) return;
    AnswerByPointer(game);
    AnswerByController(game);
    AnswerByComputer(game);
    if (game.cExit > 0) Answer(game, lower, sBack, 1);
}

void ShowAnswers(GameState& game) {
    constexpr int grey = 0x999999, black = 0, spoken = 15;
    if (game.negStage != TalkStage::Choice || game.promoTim <= 0) return;
    if (!OnMatch(game)) game.promoFoc = game.matchPlayer;
    const int answer = LeaningAnswer(game), listener = OnMatch(game) ? game.players[game.promoFoc].pFoc : game.negVisitor;
    if (answer != 0) MakeSpeech(game, game.promoFoc, listener, 2 + answer, 0);
    game.promoLineA = game.optionA;
    game.promoLineB = game.optionB;
    game.promoColourA = answer == upper ? black : grey;
    game.promoColourB = answer == lower ? black : grey;
    if (game.negVerdict != 0 && game.promoTim > spoken) NextStage(game, TalkStage::Reply);
}
