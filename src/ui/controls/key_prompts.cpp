/*
 * Teaches the controls during a match with pictures of keys or buttons, each tied to a function
 * that tells what its control does while held. LoadKeyPrompts picks the table for controller or
 * keyboard, makes a clip for each entry and leaves their number in no_keys, by which later frames
 * find the same table again. In a frame DisplayKeyPrompts fades or lights the clips, lets held
 * controls and then a warning set the message, looks for a click on the cross, and draws the
 * message last. NameControls builds pictures from the same tables for a reader who has paused.
 */
#include "ui/controls/key_prompts.h"

#include <algorithm>
#include <cmath>
#include <span>
#include <string_view>
#include <utility>

#include "core/game_state.h"
#include "core/options.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/pause_menu.h"
#include "ui/controls/prompt_words.h"
#include "ui/texts.h"

namespace {

constexpr double resting = 0.5, lit = 1;  // opacity
constexpr int messageField = 9;

// ---- What each control is called while it is held; nothing while it is not ----

using Words = const char*;
constexpr Words move = "Move";

// Without a player in the match pad 1 is read, otherwise the pad with the player's own number,
// which is 0 for whoever plays by keys.
const PadRecord& Pad(const GameState& game) { return game.pads[game.matchPlayer > 0 ? game.players[game.matchPlayer].pGamepad : 1]; }
Words When(double held, Words words) { return held != 0 ? words : nullptr; }
bool Pushed(double x, double y) { return std::abs(x) + std::abs(y) > 0.3; }
bool StickMoves(const GameState& game) { return Pushed(Pad(game).padLeftStickX, Pad(game).padLeftStickY); }

// Gives way to the left stick, so that only one of the two lights up when both are pushed.
Words Cross(const GameState& game) {
    const PadRecord& pad = Pad(game);
    const bool held = pad.padCursorUp != 0 || pad.padCursorDown != 0 || pad.padCursorLeft != 0 || pad.padCursorRight != 0;
    return When(held && !StickMoves(game), move);
}
Words LeftStick(const GameState& game) { return When(StickMoves(game), move); }
Words RightStick(const GameState& game) { return When(Pushed(Pad(game).padRightStickX, Pad(game).padRightStickY), "Taunt / Pin"); }
Words ButtonA(const GameState& game) { return When(Pad(game).padButtonA, "Attack"); }
Words ButtonS(const GameState& game) { return When(Pad(game).padButtonS, "Grapple"); }
Words ButtonZ(const GameState& game) { return When(Pad(game).padButtonZ, Pad(game).padButtonA != 0 ? "Big Attack" : "Run"); }
Words ButtonX(const GameState& game) { return When(Pad(game).padButtonX, "Pick Up"); }
// The pulls are added as well: 0.3 on each trigger makes 0.6 and counts.
Words Triggers(const GameState& game) { return When(Pad(game).padLeftTrigger + Pad(game).padRightTrigger > 0.5, "Switch character"); }
Words StartAndSelect(const GameState& game) { return When(Pad(game).padStart + Pad(game).padSelect, "Pause"); }

bool ArrowHeld(const GameState& game) { return game.cUp || game.cRight || game.cDown || game.cLeft; }
Words KeyUp(const GameState& game) { return When(game.cUp, move); }
Words KeyRight(const GameState& game) { return When(game.cRight, move); }
Words KeyDown(const GameState& game) { return When(game.cDown, move); }
Words KeyLeft(const GameState& game) { return When(game.cLeft, move); }
Words KeyA(const GameState& game) { return When(game.keyA, ArrowHeld(game) ? "Attack (High)" : "Attack (Low)"); }
Words KeyS(const GameState& game) { return When(game.keyS, "Grapple"); }
Words KeyZ(const GameState& game) { return When(game.keyZ, game.keyA ? "Big Attack" : "Run"); }
Words KeyX(const GameState& game) { return When(game.keyX, "Pick Up / Drop"); }
Words KeySpace(const GameState& game) { return When(game.keySpace, "Taunt / Pin"); }
Words KeyTab(const GameState& game) { return When(game.keyTab, "Switch character"); }
Words KeyEsc(const GameState& game) { return When(game.cExit > 0, "Quit / Skip"); }
Words KeyP(const GameState& game) { return When(game.keyP, "Pause"); }
Words Nothing(const GameState&) { return nullptr; }

// ---- Where they stand, in design units. The last one closes them all ----

struct Prompt {
    double x, y;
    const char* word;  ///< below it, at rest too: what it usually does
    // Null means that the control is at rest. The pointer also tells prompts apart: IsTaken,
    // IsOfUse and NameControls compare it with KeyTab, Triggers or KeyEsc.
    Words (*says)(const GameState&);
};
// The place in the table, counted from 1, is also the frame of the art and the index in gKey, so
// entries can't change places without the art.
constexpr Prompt controllerPrompts[] = {
    {70, 330, "Move", Cross}, {170, 355, "Move", LeftStick}, {555, 250, "Taunt / Pin", RightStick}, {430, 330, "Attack", ButtonA}, {485, 295, "Grapple", ButtonS}, {485, 365, "Run", ButtonZ},
    {540, 330, "Pick up", ButtonX}, {65, 200, switchByTriggers, Triggers}, {300, 345, "Pause", StartAndSelect}, {555, 175, "", Nothing}};
// Thirteen entries against ten for the controller. ShownLayout tells the two apart by this number
// alone, so they must never become equally long. Of the arrows only the lower one has a word,
// which speaks for all four.
constexpr Prompt keyboardPrompts[] = {
    {515, 320, "", KeyUp}, {565, 345, "", KeyRight}, {515, 370, "Move", KeyDown}, {465, 345, "", KeyLeft}, {35, 320, "Attack", KeyA}, {90, 320, "Grapple", KeyS}, {45, 370, "Run", KeyZ},
    {100, 370, "Pick up", KeyX}, {300, 345, "Taunt / Pin", KeySpace}, {45, 200, "Switch", KeyTab}, {45, 100, "Quit", KeyEsc}, {565, 200, "Pause", KeyP}, {565, 100, "", Nothing}};

struct Layout {
    const char* art;
    std::span<const Prompt> prompts;
};
constexpr Layout controllerLayout{"ButtonPrompts", controllerPrompts}, keyboardLayout{"KeyPrompts", keyboardPrompts};

/// A console has none, also while its controller is away.
bool HasKeyboard(const GameState& game) { return game.optDevice != Device::Television; }

const Layout& PlayersLayout(const GameState& game) { return HasKeyboard(game) && game.players[game.matchPlayer].pGamepad == 0 ? keyboardLayout : controllerLayout; }
/// The one that the match has begun with.
const Layout& ShownLayout(const GameState& game) { return game.no_keys == static_cast<int>(controllerLayout.prompts.size()) ? controllerLayout : keyboardLayout; }

/// Of several players whoever pauses reads his own.
const Layout& ReadersLayout(const GameState& game) {
    if (game.optMultiplayer == Humans::One) return PlayersLayout(game);
    // Start or select held on a pad means that the pause came from a controller. Otherwise the
    // keys are shown, provided that somebody plays by them.
    const bool fromController = std::ranges::any_of(game.pads, [](const PadRecord& pad) { return pad.padStart + pad.padSelect > 0; });
    const bool keysPlay = HasKeyboard(game) && std::ranges::any_of(game.players, [](const PlayerRecord& body) { return body.pControl == Control::Buttons && body.pGamepad == 0; });
    return fromController || !keysPlay ? controllerLayout : keyboardLayout;
}

// NameControls doesn't ask this, so several players can still read their controls in a pause.
bool Wanted(const GameState& game) {
    const bool hasKeys = OnDesktop(game) || game.optGamepad > 0;
    return hasKeys && game.optControl != Scheme::Computer && game.optMultiplayer == Humans::One && game.optKeyPrompts > 0;
}

Clip PictureOf(GameState& game, const Layout& layout, int n) {
    const Prompt& prompt = layout.prompts[n - 1];
    // The first picture and the cross, which has no word, keep their full size. The address is
    // compared, so a layout has to be handed on by reference: a copy would lose the smaller scale.
    const bool small = &layout == &controllerLayout && n > 1 && prompt.word[0] != 0;
    Clip picture(game, layout.art, n);
    picture->scaleX = game.resX * (small ? 0.9 : 1);
    picture->scaleY = game.resY * (small ? 0.9 : 1);
    picture->MoveTo(prompt.x * game.resX, prompt.y * game.resY);
    return picture;
}

// ---- A frame ----

/// "Move" is said once for a way, and again only after something else was done.
void Say(GameState& game, std::string_view words) {
    // With an arrow held down the message starts once at 100 and runs out in 20 frames; keyMessage
    // still says "Move" then, which stops it from starting anew. Other words go back to 100 in
    // each frame in which they are said.
    if (words == move && (game.keyMessageTim > 0 || game.keyMessage == move)) return;
    game.keyMessage = words;
    game.keyMessageTim = 100;
}

/// In a lesson nobody turns into his trainer.
bool IsTaken(const GameState& game, const Prompt& prompt) { return game.gamTutorial > 0 && (prompt.says == KeyTab || prompt.says == Triggers); }

/// While somebody speaks, all that is worth knowing is how to get past it.
bool IsOfUse(const GameState& game, const Prompt& prompt) { return (game.matchPromo == 0 || prompt.says == KeyEsc) && !IsTaken(game, prompt); }

/// As long as nobody fights, a caption has the foot of the screen for itself.
bool IsCovered(const GameState& game, const Prompt& prompt) {
    // In design units like the prompts: on a controller Attack at 330 fades out, while Grapple at
    // 295 stays.
    constexpr double captions = 310;
    return game.comTim > 0 && game.matchState <= 0 && prompt.y > captions;
}

/// That nothing can be done is said once, not below every key.
const char* WordBelow(const GameState& game, const Prompt& prompt, const char*& saidAlready) {
    const char* word = WordNow(game, prompt.word);
    if (!IsIdle(word)) return word;
    // The first idle word of a frame is returned and remembered. Those after it find it there and
    // get an empty text, which hides their plate.
    return std::exchange(saidAlready, word) ? "" : word;
}

void RunPrompt(GameState& game, int n, const Prompt& prompt, const char*& saidAlready) {
    double& alpha = game.gKey[n]->alpha;
    if (game.matchPromo > 0) game.gKey[n].ToTop();  // out of the dark around the speaker
    if (!IsOfUse(game, prompt) || IsCovered(game, prompt)) {
        // Faster than the way back: from rest a prompt is gone in 10 frames, and needs about 50 to
        // return.
        alpha = std::max(0.0, alpha - 0.05);
        return;
    }
    if (*prompt.word) {
        const std::string_view word = WordBelow(game, prompt, saidAlready);
        game.gKey[n]->SetText("Word", word);
        game.gKey[n]->Child("Plate").visible = !word.empty();
    }
    // Until a prompt has faded in its control isn't read, so it neither lights up nor speaks. The
    // minimum ends on exactly the resting opacity, which IsClosed asks for.
    if (alpha < resting) {
        alpha = std::min(resting, alpha + 0.01);
        return;
    }
    const Words words = prompt.says(game);
    alpha = words ? lit : resting;
    // A later prompt replaces the message of an earlier one: with A and Z held, entry 5 says an
    // attack, then entry 7 makes it "Big Attack".
    if (words) Say(game, words);
}

bool IsClosed(const GameState& game) {
    // The last picture is the cross. It takes no click while it fades in, or once a speech has
    // made it fade. With resX at 2 the controller's cross stands at 1110 and is hit between 1060
    // and 1160.
    const Clip& close = game.gKey[game.no_keys];
    const bool near = std::abs(game.cMouseX - close->x) < 25 * game.resX && std::abs(game.cMouseY - close->y) < 25 * game.resY;
    return close->alpha >= resting && game.cClick > 0 && near;
}

void Close(GameState& game) {
    ProduceSound(game, sClick);
    // From the next frame on this keeps DisplayKeyPrompts from running, and nothing would fade the
    // pictures any more, so they vanish here at once. Without its time the message isn't drawn in
    // this frame either.
    game.optKeyPrompts = 0;
    game.keyMessageTim = 0;
    for (int n = 1; n <= game.no_keys; ++n) game.gKey[n]->alpha = 0;
}

// ---- What he does is said where no face is ----

struct MessagePlace : ScreenMemory { int y = 0; };

bool CoversFace(const GameState& game, int y) {
    constexpr double halfWidth = 70, halfHeight = 8, hair = 45, chin = 10;  // the text in design units, the face in pixels
    const double x = game.screenWidth / 2.0, text = y * game.resY;
    return std::ranges::any_of(game.players, [&](const PlayerRecord& body) {
        const Clip& head = body.pLimb[Slot::Head];
        if (!head || body.pActive <= 0 || std::abs(head->x - x) > halfWidth * game.resX) return false;
        // With resY at 1 and a head at 60 the face reaches from 15 to 70. A text at 25 takes up 17
        // to 33 and would cover it.
        return text + halfHeight * game.resY > head->y - hair && text - halfHeight * game.resY < head->y + chin;
    });
}

/// Over the ring; who stands at its back has it at his feet.
int HeightOfMessage(GameState& game) {
    // justSaid has to equal the time that Say sets. A new message still has it here, because
    // ShowMessage counts down only after it has asked for the height.
    constexpr int justSaid = 100, beforeRing = 298;
    const bool belowRating = game.entDisplay > 0 && game.matchRated > 0;
    const int over = game.gamTutorial > 0 ? 75 : belowRating ? 60 : 25;  // a lesson has its sign there
    // Kept between frames, so a message that has made way for a face stays at its new height while
    // it fades, instead of jumping back when the face moves on.
    int& y = game.Own<MessagePlace>().y;
    if (game.keyMessageTim == justSaid) y = over;
    if (CoversFace(game, y)) y = y == over ? beforeRing : over;
    return y;
}

void ShowMessage(GameState& game) {
    if (game.keyMessageTim <= 0) return;
    DisplayText(game, messageField, game.keyMessage, game.screenWidth / 2.0, HeightOfMessage(game) * game.resY,
                {.colour = 0x00FF99, .centred = true, .transparency = game.keyMessageTim, .framed = true});
    game.keyMessageTim -= 5;
}

}  // namespace

void LoadKeyPrompts(GameState& game) {
    // Comes first even if nothing is loaded afterwards: no_keys is 0 then, and DisplayKeyPrompts
    // returns at once.
    RemoveKeyPrompts(game);
    if (!Wanted(game)) return;
    Trace(game, "Loading key prompts");
    const Layout& layout = PlayersLayout(game);
    game.no_keys = static_cast<int>(layout.prompts.size());
    for (int n = 1; n <= game.no_keys; ++n) {
        game.gKey[n] = PictureOf(game, layout, n);
        game.gKey[n]->alpha = 0;
    }
}

void DisplayKeyPrompts(GameState& game) {
    if (game.no_keys == 0 || game.optKeyPrompts <= 0) return;
    int n = 0;
    // Begins anew in each frame, or the idle word would disappear from the first prompt too.
    const char* saidAlready = nullptr;
    for (const Prompt& prompt : ShownLayout(game).prompts) RunPrompt(game, ++n, prompt, saidAlready);
    // After the prompts, so that a warning replaces what they said, and before the cross, since
    // Close silences both.
    if (const Words warning = WarningNow(game)) Say(game, warning);
    if (IsClosed(game)) Close(game);
    ShowMessage(game);
}

void HideKeyMessage(GameState& game) {
    if (game.keyMessageTim == 0) return;
    // Only the drawn text becomes invisible. The countdown is untouched and goes on when
    // ShowMessage draws again.
    const TextPair& message = game.textFields[messageField];
    message.textMessage->alpha = message.textOutline->alpha = 0;
}

void RemoveKeyPrompts(GameState& game) {
    for (Clip& key : game.gKey.values) key = {};
    game.no_keys = 0;
    game.keyMessageTim = 0;
}

// Adds to the list without emptying it, and leaves gKey and no_keys alone, so the prompts of the
// match are not disturbed.
void NameControls(GameState& game, std::vector<Clip>& pictures) {
    const Layout& layout = ReadersLayout(game);
    for (std::size_t n = 1; n < layout.prompts.size(); ++n) {  // without the cross that closes them
        const Prompt& prompt = layout.prompts[n - 1];
        if (IsTaken(game, prompt)) continue;
        pictures.push_back(PictureOf(game, layout, static_cast<int>(n)));
        pictures.back()->SetText("Word", prompt.says == KeyEsc && IsAtStake(game) ? "Pause" : prompt.word);
    }
}
