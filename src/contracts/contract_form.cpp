/*
 * Runs the paper with the terms: it slides in, lets the player alter figures and clauses, and
 * takes his signature. In each frame RunForm takes the presses first, then brings the terms within
 * bounds, then draws, and moves the signature on last, so what is drawn has already been checked.
 * The number in foc links input and drawing: 1 to 3 are the figures, 4 to 6 the clauses, 7 the
 * signature. Two clocks drive the rest, promoTim for the paper's arrival and negSignTim for the
 * pen.
 */
#include "contracts/contract_form.h"

#include "career/career.h"
#include "contracts/contract_verdict.h"
#include "contracts/opening_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "promos/choices.h"
#include "ui/controls/controllers.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int signature = 7, written = 10;  // foc; frames until the name stands there

// Belongs to the screen: LayOutForm and RunForm both fetch it with Own, so it lasts from one frame
// to the next.
struct Form : ScreenMemory {
    Clip gPen;
    bool byKeys = false;   ///< the arrow keys were used last, not the mouse
};

// ---- What stands on the paper ----

struct Figure {
    const char *name, *title;
    // Pointers to members, so that one piece of code can change, word and compare all three
    // figures.
    int GameState::*value, GameState::*offered;
    int step;
    double top;  ///< of its strip, from the middle of the paper
};
const Figure figures[] = {
    {"PayOff", "Signing fee", &GameState::negPayOff, &GameState::negOldPayOff, 1000, -125},
    {"Salary", "Weekly pay", &GameState::negSalary, &GameState::negOldSalary, 100, -85},
    {"Contract", "Length", &GameState::negContract, &GameState::negOldContract, 1, -45}};

// The place on the paper is given before scaling. A box answers 15 above and below its middle, so
// the first one reaches from -12 to 18.
struct ClauseRow {
    const char *name, *title;
    double middle;
};
constexpr ClauseRow clauses[] = {{"Creative", "Creative control", 3}, {"Perform", "Unconditional pay", 34}, {"Health", "Health cover", 65}};
// The clauses have 4, 5 and 6 here, but count from 1 in negClause, hence the shifts by one further
// down.
constexpr int firstClause = 4;  // foc
constexpr double boxes = 121, lineToSign = 96;

// Joins the names of the picture's parts: "Salary" and "Ring" give "SalaryRing". A term renamed in
// the tables above no longer finds its parts.
std::string Named(const char* term, const char* part) { return std::string(term) + part; }

/// What lies on the stretched paper keeps its own shape.
void Unstretch(const GameState& game, Picture& mark) { mark.scaleX = game.resY / game.resX; }

// ---- Who steers ----

bool MayUseKeys(const GameState& game) { return OnDesktop(game) && game.optGamepad <= 0; }

// The click is looked at last, so it wins when both come in one frame. A gamepad clears the flag
// too, since HasFocus asks for it separately.
void NoteHand(const GameState& game, Form& form) {
    if (MayUseKeys(game) && (game.cUp > 0 || game.cDown > 0 || game.cLeft > 0 || game.cRight > 0)) form.byKeys = true;
    if (game.cClick > 0 || game.optGamepad > 0) form.byKeys = false;
}

bool HasFocus(const GameState& game, const Form& form) { return game.optGamepad > 0 || form.byKeys; }

// ---- Presses ----

struct Press {
    int term = 0;  ///< foc
    int side = 0;  ///< -1 less, 1 more
};

bool IsBeside(const GameState& game, double across, double down, double width, double top, double height) {
    // Across is scaled to the screen here, while down has been divided by resY already and is
    // compared as it is.
    return Reached(game.cMouseX, game.gContract->x + across * game.resX, Whole(width * game.resX)) && down >= top && down <= top + height;
}

// Turns the pointer into a focus number, or 0 beside everything. At -70 from the middle it is in
// the strip from -85 to -45, which gives 2, the weekly pay. Where two strips touch, at -85, the
// later one wins.
int TermAt(const GameState& game) {
    const double down = (game.cMouseY - game.gContract->y) / game.resY;
    int term = 0;
    for (int i = 0; i < 3; ++i) {
        if (IsBeside(game, 0, down, 160, figures[i].top, 40)) term = i + 1;
        if (IsBeside(game, boxes, down, 20, clauses[i].middle - 15, 30)) term = firstClause + i;
    }
    constexpr double toFlag = 172;  // the flag that asks for the signature takes it, too
    // The signature is asked last and goes before any other term.
    return IsBeside(game, 0, down, toFlag, lineToSign - 10, 50) ? int(signature) : term;
}

Press PressedTerm(const GameState& game, const Form& form) {
    // A click left of the paper's middle means less, right of it more. It counts even where it
    // hits nothing, so the keys are not asked in that frame.
    if (game.cClick > 0) return {TermAt(game), game.cMouseX < game.gContract->x ? -1 : 1};
    if (!HasFocus(game, form)) return {};
    // On the signature the stick is left out, so that only a button can sign.
    const int step = ButtonBrowse(game, game.foc == signature ? Browse::Buttons : Browse::ButtonsAndStick);
    return step != 0 ? Press{game.foc, step} : Press{};
}

void ChangeFigure(GameState& game, const Figure& figure, int side) {
    // No limit is checked here: KeepTermsWithinBounds follows in the same frame, before the figure
    // is drawn.
    game.*figure.value += side * figure.step;
    // The sign tells which way the sum went and the size how many frames it shows; ShowPaper
    // counts it back to 0.
    game.negChangeTim = 5 * side;
    ProduceSound(game, sScribble);
    game.keytim = 2;
}

void ToggleClause(GameState& game, int clause) {
    game.negClause[clause] = game.negClause[clause] > 0 ? 0 : 1;
    ProduceSound(game, sTick);
    // A longer pause than for a figure, as a press held on would soon undo the tick.
    game.keytim = 5;
}

/// What was held before it lay there is not meant for it.
bool LiesOnDesk(GameState& game) {
    constexpr int seen = 0;
    const bool liesThere = game.promoTim > seen;
    // HeldFromBefore comes first so that it is asked in every call, even while the paper is still
    // on its way. The other way round it would be skipped until the paper lay there.
    return !HeldFromBefore(game, liesThere) && liesThere;
}

void TakePresses(GameState& game, const Form& form) {
    // Once the pen is writing no press counts, so neither terms nor signature can change under it.
    if (!LiesOnDesk(game) || game.keytim > 0 || game.negSignTim > 0) return;
    const Press press = PressedTerm(game, form);
    const bool changesTerms = press.term != 0 && press.term != signature;
    // Terms can be changed as soon as the paper lies there, from promoTim 1, but signing waits for
    // HasReadForm, from 5. Until then a press for the signature is dropped instead of kept for
    // later.
    if (!changesTerms && !HasReadForm(game)) return ForgetPresses(game);
    // When the paper comes back only to be signed, its terms are fixed.
    if (press.term == 0 || (changesTerms && game.negStage != TalkStage::ContractForm)) return;
    game.foc = press.term;
    if (press.term == signature) {
        // This starts the writing; WriteName counts on from here, beginning in the same frame.
        game.negSignTim = 1;
        ProduceSound(game, sSignature);
        return;
    }
    // Focus 1 to 3 becomes place 0 to 2 in the table, and 4 to 6 becomes clause 1 to 3.
    if (press.term < firstClause) ChangeFigure(game, figures[press.term - 1], press.side);
    else ToggleClause(game, press.term - firstClause + 1);
    // Takes away the stamp of refusal, which was meant for the terms as they stood before.
    game.negChanged = 1;
}

// ---- The paper ----

void ColourTerm(const GameState& game, const Form& form, const char* name, int term) {
    constexpr int black = 0, grey = 0x999999;
    const bool focused = game.foc == term, marked = HasFocus(game, form) && game.negStage == TalkStage::ContractForm;
    const bool isSettled = game.negStage == TalkStage::Signing;
    // Settled terms are all grey. While the mouse steers, the colours stay as drawn; otherwise the
    // focused term is black and the others grey.
    const int colour = isSettled ? grey : !marked ? int(PictureText::asDrawn) : focused ? black : grey;
    game.gContract->Text(Named(name, "Title")).colour = colour;
    game.gContract->Text(Named(name, "Sum")).colour = colour;
    game.gContract->Child(Named(name, "Focus")).visible = marked && focused;
}

std::string Worded(const GameState& game, const Figure& figure) {
    const int value = game.*figure.value;
    // The length is the one figure that is not money, and is told apart by its member pointer.
    if (figure.value != &GameState::negContract) return Dollars(value);
    return CountWeeks(value);
}

void ShowFigure(GameState& game, const Form& form, const Figure& figure, int term) {
    constexpr double drawnSize = 24;
    PictureText& sum = game.gContract->Text(Named(figure.name, "Sum"));
    const int direction = game.foc == term ? game.negChangeTim : 0;
    sum.text = Worded(game, figure);
    // For a few frames after a change the sum is drawn at 26.4 when it rose and at 21.6 when it
    // fell.
    sum.size = drawnSize * (direction < 0 ? 0.9 : direction > 0 ? 1.1 : 1);
    // The ring marks a figure that differs from the offer, and goes again once the old value is
    // back.
    game.gContract->Child(Named(figure.name, "Ring")).visible = game.*figure.value != game.*figure.offered;
    ColourTerm(game, form, figure.name, term);
}

void ShowClause(GameState& game, const Form& form, int clause) {
    const char* const name = clauses[clause - 1].name;
    // Frame 1 is the empty box, frame 2 the ticked one.
    game.gContract->Child(Named(name, "Box")).frame = 1 + (game.negClause[clause] > 0);
    ColourTerm(game, form, name, firstClause + clause - 1);
}

/// Letter by letter, as the pen goes.
void ShowName(GameState& game, const Form& form) {
    const std::string& name = game.characters[game.gamChar].charName;
    // Before the pen starts, the whole name shows faintly as long as the signature has the focus.
    const bool ahead = game.negSignTim == 0 && HasFocus(game, form) && game.foc == signature;
    // Whole numbers round down: twelve letters at negSignTim 4 give 12 * 5 / 10, so six of them.
    // The cap at ten keeps the count from passing the end of the name.
    const auto letters = name.size() * static_cast<std::size_t>(std::min(game.negSignTim + 1, written)) / written;
    PictureText& line = game.gContract->Text("Signature");
    line.text = ahead ? name : game.negSignTim > 0 ? name.substr(0, letters) : "";
    line.alpha = ahead ? 0.45 : 1;
}

/// What the other side thinks of these terms: nothing any more once one of them was changed.
void ShowStamp(GameState& game) {
    constexpr int agreed = 1, refused = 2;
    Picture& stamp = game.gContract->Child("Stamp");
    const bool signs = game.negStage == TalkStage::Signing;
    stamp.visible = signs || (game.negVerdict > 0 && game.negChanged == 0);
    stamp.frame = signs ? agreed : refused;
    // The stamp falls from promoTim -5 to -1 and shrinks from 1.8 to 1; at -3 it is half way, at
    // 1.4.
    const double falls = std::clamp(game.promoTim + 5, 0, 4) / 4.0;
    stamp.Scale(1.8 - 0.8 * falls);
    // Has to follow Scale, which would otherwise undo the correction for the stretched paper.
    stamp.scaleX *= game.resY / game.resX;
    if (stamp.visible && game.promoTim == 0) ProduceSound(game, sThud, 0.5);
}

/// It comes from below, onto the desk.
void SlideIn(GameState& game) {
    constexpr int arrives = -4;
    // At promoTim -10 the paper is 330 below its place, at -7 a quarter of that, at -4 it is
    // there. Squaring makes it slow down as it arrives.
    const double away = std::clamp(arrives - game.promoTim, 0, 6) / 6.0;
    game.gContract->y = Whole((248 + 330 * away * away) * game.resY) - (game.optTV > 0 ? 10 : 0);
    if (game.promoTim == -9) ProduceSound(game, sPage);
}

void ShowPaper(GameState& game, Form& form) {
    for (int term = 1; term <= 3; ++term) ShowFigure(game, form, figures[term - 1], term);
    for (int clause = 1; clause <= 3; ++clause) ShowClause(game, form, clause);
    ShowName(game, form);
    ShowStamp(game);
    // Counts towards 0 from either side, after the drawing, so a change of 5 shows for five
    // frames.
    if (game.negChangeTim != 0) game.negChangeTim += game.negChangeTim > 0 ? -1 : 1;
}

// ---- What is not on the paper ----

/// The back arrow is no way out for who already works here. Two lines beside it; none for a guest.
std::string PriceOfLeaving(const GameState& game) {
    const CharacterRecord& whose = game.characters[Books(game) ? game.negChar : game.gamChar];
    // Who is not in this house yet loses nothing by going back.
    if (whose.charFed != game.fed) return "";
    return Books(game) ? "Go back: " + whose.charName + "\nis free to leave" : "Go back, and\nyou lose this job";
}

std::string ShareOfOldHouse(const GameState& game) {
    if (game.negBuyOut <= 0) return "";
    const std::string share = Dollars(game.negBuyOut), &house = game.feds[game.characters[game.negChar].House()].fedName;
    // With a share of 5000, a fee of 3000 gets the demand, while one of 5000 or more gets the
    // plain statement.
    return game.negPayOff < game.negBuyOut ? "The fee must cover " + share + " for " + house : share + " of the fee goes to " + house;
}

void WriteAround(GameState& game) {
    constexpr int leaving = 1, share = 2, ink = 0x1C1410;
    DisplayText(game, leaving, PriceOfLeaving(game), 90 * game.resX, 26 * game.resY, {.size = 17, .colour = Ink::amber, .framed = true, .room = 160 * game.resX});
    if (const std::string part = ShareOfOldHouse(game); !part.empty())
        DisplayText(game, share, part, 262 * game.resX, game.gContract->y + 88 * game.resY, {.size = 12, .colour = ink, .centred = true, .outline = ink, .room = 200 * game.resX});
}

// ---- The pen ----

void MovePen(GameState& game, Form& form) {
    // The places are tried in rising rank: the pointer, then the line to sign when keys or gamepad
    // steer, then the running signature. The later move replaces the earlier one.
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    Picture& pen = *form.gPen;
    const bool onPaper = std::abs(x - game.gContract->x) < 190 * game.resX && y > game.gContract->y - 140 * game.resY;
    // Away from the desktop the pen moves only with a press.
    if (onPaper && (OnDesktop(game) || game.cClick > 0)) pen.MoveTo(x, y);
    if (HasFocus(game, form)) pen.MoveTo(game.gContract->x + 110 * game.resX, game.gContract->y + (lineToSign + 20) * game.resY);
    // Mirrored in the left half of the screen.
    pen.scaleX = game.resY * (pen.x < game.screenWidth / 2.0 ? -1 : 1);
    // Goes 20 to the right in each frame, from -80 to 100 around the middle, and bobs by 0, 3 or 6
    // as a writing hand does.
    if (game.negSignTim > 0) pen.MoveTo(game.gContract->x + (20 * game.negSignTim - 100) * game.resX, game.gContract->y + (lineToSign + 20 + game.negSignTim % 3 * 3) * game.resY);
}

// ---- The signature ----

/// Who signs what he was offered is believed. Any other deal is looked at first.
void FinishSigning(GameState& game) {
    // A wrestler who changed nothing skips the verdict: the deal counts as settled and goes
    // straight to the closing words.
    if (!Books(game) && !DealChanged(game)) {
        game.negStage = TalkStage::Signing;
        game.negVerdict = Verdict::Yes;
    }
    if (game.negStage == TalkStage::Signing) return NextStage(game, TalkStage::ClosingWords);
    // When the reply is over, GoOnWithContract goes by negVerdict: up to 0 the paper comes back to
    // be signed, above 0 the talk goes on.
    NextStage(game, TalkStage::Reply);
    GetContractVerdict(game, Books(game) ? game.negChar : game.gamChar);
}

void WriteName(GameState& game) {
    if (game.negSignTim == 0) return;
    game.negSignTim += 1;
    // The count starts at 1 and ends the writing at 11, ten frames later. With a gamepad the first
    // frame is enough.
    if (game.negSignTim > written || game.optGamepad > 0) FinishSigning(game);
}

}  // namespace

void LayOutForm(GameState& game) {
    auto& form = game.Own<Form>();
    // A reference to the game's own handle, through which all the drawing above reaches the paper.
    Clip& page = game.gContract = PlacePicture(game, "ContractPage", 300, 248);
    page->visible = false;
    for (const Figure& figure : figures) {
        page->SetText(Named(figure.name, "Title"), figure.title);
        Picture& ring = page->Child(Named(figure.name, "Ring"));
        Unstretch(game, ring);
        // At a scale of 0.75 the ring moves 12 to the right.
        ring.x = 48 * (1 - ring.scaleX);  // the sum ends at the strip's right end, however wide the paper is
    }
    for (int clause = 1; clause <= 3; ++clause) {
        const ClauseRow& row = clauses[clause - 1];
        page->SetText(Named(row.name, "Title"), row.title);
        Picture& icon = page->Child(Named(row.name, "Icon"));
        icon.frame = clause;
        Unstretch(game, icon);
        Unstretch(game, page->Child(Named(row.name, "Box")));
        page->Child(Named(row.name, "Focus")).frame = 2;
    }
    form.gPen = PlacePicture(game, "PenCursor", 371, 330);
    form.gPen->scaleY = game.resY;
    form.gPen->visible = false;
    // A gamepad starts on the signature, so an offer can be accepted at once; otherwise the first
    // figure has the focus.
    game.foc = game.oldFoc = game.optGamepad > 0 ? int(signature) : 1;
}

bool HasReadForm(GameState& game) {
    constexpr int read = 4;
    return LiesOnDesk(game) && game.promoTim > read;
}

void RunForm(GameState& game) {
    auto& form = game.Own<Form>();
    // In the other stages paper and pen are hidden and no press is taken.
    const bool open = game.negStage == TalkStage::ContractForm || game.negStage == TalkStage::Signing;
    game.gContract->visible = form.gPen->visible = open;
    if (!open) return;
    SlideIn(game);
    NoteHand(game, form);
    TakePresses(game, form);
    KeepTermsWithinBounds(game);
    ShowPaper(game, form);
    WriteAround(game);
    MovePen(game, form);
    // Comes last because it may change the stage, and this frame has then been drawn for the old
    // one.
    WriteName(game);
}
