#include "promos/choices.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "promos/speech.h"
#include "promos/speech_memory.h"
#include "ui/controls/controllers.h"

namespace {

constexpr int upper = 1, lower = -1, nothing = 0;

bool OnMatch(const GameState& game) { return game.screen == Screen::Match; }

/// A player answers by what he plays with, 0 is the keyboard. Whoever leads the menus answers for all others.
int AnsweringPort(const GameState& game) {
    const bool asksPlayer = OnMatch(game) && game.promoFoc > 0 && game.players[game.promoFoc].pControl == Control::Buttons;
    return asksPlayer ? game.players[game.promoFoc].pGamepad : game.optGamepad > 0;
}

void Answer(GameState& game, int answer, Sound sound, int time) {
    ProduceSound(game, sound);
    game.negVerdict = answer;
    game.promoTim = time;
}

/// Where both lines are near enough the lower one is meant.
void AnswerByPointer(GameState& game) {
    if (game.cClick <= 0 || !Reached(game.cMouseSX, game.screenWidth / 2.0, Whole(200 * game.resX))) return;
    for (int answer : {lower, upper})
        if (Reached(game.cMouseSY, game.promoY - answer * 16 * game.resY, Whole(23 * game.resY))) return Answer(game, answer, sBrowse, 1);
}

void MoveFocus(GameState& game, int line) {
    if (game.foc == line) return;
    game.foc = line;
    ProduceSound(game, sClick);
    game.promoTim = 10;
}

void AnswerByController(GameState& game) {
    const int port = AnsweringPort(game);
    if (port == 0) return;
    PadRecord& pad = game.pads[port];
    ReconcileDirectionInput(pad);
    if (pad.padUp > 0) MoveFocus(game, 1);
    if (pad.padDown > 0) MoveFocus(game, 2);
    if (ButtonPressed(game, pad)) Answer(game, game.foc == 2 ? lower : upper, sBrowse, 10);
}

/// Where only the computer plays, nobody else would ever answer.
void AnswerByComputer(GameState& game) {
    constexpr int thinks = 60;
    const bool alone = OnMatch(game) && std::ranges::all_of(game.players, [](const PlayerRecord& body) { return body.pControl == Control::Computer; });
    if (alone && game.promoTim > thinks) Answer(game, game.random.OneIn(2) ? upper : lower, sBrowse, 1);
}

/// The arrow keys lead to an answer, and any key that plays confirms it. As long as none is chosen it leads to the first,
/// in the ring only Enter does: whoever still fights has not read the question.
void AnswerByKeys(GameState& game) {
    if (AnsweringPort(game) > 0 || !OnDesktop(game)) return;
    if (game.cUp > 0) MoveFocus(game, 1);
    if (game.cDown > 0) MoveFocus(game, 2);
    const bool confirms = game.keyEnter > 0 || game.keySpace > 0 || game.keyA > 0 || game.keyS > 0 || game.keyZ > 0 || game.keyX > 0;
    if (confirms && game.foc != nothing) return Answer(game, game.foc == 1 ? upper : lower, sBrowse, 10);
    if (!confirms || (OnMatch(game) && game.keyEnter <= 0)) return;
    MoveFocus(game, 1);
    game.Own<SpeechMemory>().stillHeld = true;
}

/// What leaves also says no, but a friend who hurries the speech on by it doesn't answer for whoever is asked.
bool Declines(const GameState& game) {
    const int port = PortThatLeaves(game);
    const bool byFriend = OnMatch(game) && port != AnsweringPort(game) && IsDriven(game, port);
    return game.cExit > 0 && !byFriend;
}

bool PressesSomething(const GameState& game) {
    const bool key = game.keyEnter > 0 || game.keySpace > 0 || game.keyA > 0 || game.keyS > 0 || game.keyZ > 0 || game.keyX > 0;
    const int port = AnsweringPort(game);
    return Declines(game) || game.cClick > 0 || (port > 0 ? ButtonPressed(game, game.pads[port]) : key);
}

/// What gave an answer doesn't skip the reply, however long it is held.
void LetGoFirst(GameState& game) {
    game.Own<SpeechMemory>().stillFights = true;
    game.cTaps = game.cExit = game.cAccess = 0;
}

/// The answer that was given, or the one on which the focus lies.
int LeaningAnswer(const GameState& game) {
    const bool hasFocus = AnsweringPort(game) > 0 || game.foc != nothing;
    if (game.negVerdict != 0 || !hasFocus) return game.negVerdict;
    return game.foc == 2 ? lower : upper;
}

}  // namespace

bool AwaitsPlayer(const GameState& game) {
    return game.negStage == TalkStage::Choice || game.negStage == TalkStage::ContractForm || game.negStage == TalkStage::Signing;
}

void NextStage(GameState& game, int newStage) {
    LetGoFirst(game);
    const bool opensForm = newStage == TalkStage::ContractForm || newStage == TalkStage::Signing;
    if (game.screen == Screen::Negotiations && opensForm) game.negChanged = game.negStage == TalkStage::Speech;  // nobody has judged the first offer
    game.negStage = newStage;
    game.negSignTim = 0;
    game.promoPage = 1;
    game.promoTim = -10;
    game.promoReact = 0;
    if (newStage != TalkStage::Choice) return;
    if (OnMatch(game) && game.promoFoc > 0) game.promoFoc = game.players[game.promoFoc].pFoc;  // who was spoken to
    game.foc = AnsweringPort(game) > 0 ? 1 : int(nothing);  // who points sees both answers alike
}

bool HeldFromBefore(GameState& game, bool mayAnswer) {
    const bool presses = PressesSomething(game);
    bool& stillHeld = game.Own<SpeechMemory>().stillHeld;
    if (!mayAnswer || !presses) stillHeld = presses;
    return stillHeld;
}

void TakeAnswer(GameState& game) {
    constexpr int earliest = 10;
    if (game.negStage != TalkStage::Choice || game.negVerdict != 0) return;
    const bool mayAnswer = game.promoTim > earliest;
    if (HeldFromBefore(game, mayAnswer) || !mayAnswer) return;
    AnswerByPointer(game);
    AnswerByController(game);
    AnswerByKeys(game);
    AnswerByComputer(game);
    if (Declines(game)) Answer(game, lower, sBack, 1);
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
