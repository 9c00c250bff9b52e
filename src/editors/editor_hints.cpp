/*
 * Writes one line of help on the current page: why the box just pressed is closed, or else what
 * can be done here. GiveHint first lets NoteRefusal look at this frame's press, which keeps a
 * reason in view.refusal for 60 frames. While that lasts it takes the place of the page's own
 * hint.
 */
#include "core/game_state.h"
#include "core/helpers.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "editors/page_fields.h"
#include "ui/controls/controllers.h"
#include "ui/menus.h"
#include "ui/texts.h"

namespace {

// ---- Why a box is closed ----

constexpr const char* born = "Fixed once a career has begun";

std::string WhoDecides(const GameState& game) {
    if (game.gamMode == Career::Wrestler) return "This contract gives no creative control";
    return game.characters[game.editChar].charName + " has creative control";
}

std::string WhyLimbIsClosed(int limb, int box) {
    constexpr int size = 2, third = 3;
    const bool forearm = limb == Slot::RightForearm || limb == Slot::LeftForearm;  // its third box is a wristband, dark while it is off
    if (box <= size) return born;
    if (limb == Slot::Head) return "This head has no room for it";
    // Box 3 on a thigh is told as missing, while box 3 on a forearm gives an empty text.
    return box == third && !forearm ? "Nothing of the kind on this one" : "";
}

std::string WhyProfileIsClosed(const GameState& game, int box) {
    constexpr int height = 4, role = 5, allegiance = 6;
    if (box <= height || (box == role && game.editChar == game.gamChar)) return born;
    // An empty answer, such as for box 6 outside a booker's career, makes WhyClosed fall back on
    // its general sentence.
    if (box == allegiance && game.gamMode == Career::Booker) return "People change sides at shows, not here";
    return "";
}

// Answers for the limb pages are returned as they are, even when empty; on the other pages an
// empty reason becomes the sentence at the end. On the main page a missing permission comes before
// the new career.
std::string WhyClosed(GameState& game, int box) {
    const int page = game.screenPage;
    std::string reason;
    if (page == EditPage::Main && !game.Own<CharacterEditor>().mayEdit) reason = WhoDecides(game);
    else if (page == EditPage::Main && game.screenAgenda == Request::NewCareer) reason = "Friends and enemies come with the career";
    else if (IsLimbPage(page)) return WhyLimbIsClosed(page, box);
    else if (page == EditPage::Attributes) reason = "This has to be earned";
    else if (page == EditPage::Relationships) reason = "In a career this comes of what people do";
    else if (page == EditPage::Profile) reason = WhyProfileIsClosed(game, box);
    return reason.empty() ? "Settled for now: try again in a few weeks" : reason;
}

void NoteRefusal(GameState& game, EditorView& view) {
    constexpr int longEnoughToRead = 60;
    CountDown(view.refusalTim);
    const int box = PressedBox(game);
    if (box == 0) return;
    // A press ends the old message; a closed box then starts a new one, an open box leaves none.
    view.refusalTim = 0;
    if (game.menuBoxes[box].menuActive > 0) return;
    view.refusal = WhyClosed(game, box);
    view.refusalTim = longEnoughToRead;
}

// ---- What to do here ----

std::string HintOfPage(const GameState& game, const EditorView& view) {
    const bool pointer = !LeadsByFocus(game), costumes = game.screenPage == EditPage::Costumes || IsLimbPage(game.screenPage);
    if (view.spells) return "Up and down: letter.  Left and right: length.";
    if (costumes && pointer) return "Press any part of the body to dress it";
    if (game.screenPage == EditPage::Main && !MayEdit(game)) return WhoDecides(game);
    if (game.screenPage == EditPage::Main && game.screenAgenda != Request::NewCareer) return "Going back keeps every change";
    // The advice on ending a tie is given only outside careers, and the clamp keeps foc a valid
    // index from 1 to 6.
    const bool tied = game.screenPage == EditPage::Relationships && game.gamMode == Career::None && game.characters[0].charRelationship[std::clamp(game.foc, 1, 6)] > 0;
    return tied ? "To end it, choose " + view.name : "";
}

}  // namespace

void GiveHint(GameState& game, EditorView& view) {
    constexpr int lastText = 10;
    if (game.screenPage == EditPage::PickList) return;
    NoteRefusal(game, view);
    const bool refused = view.refusalTim > 0, low = game.screenPage == EditPage::Attributes || game.screenPage == EditPage::Relationships;
    const std::string text = refused ? view.refusal : HintOfPage(game, view);
    const double x = (game.optTV > 0 ? 420 : 430) * game.resX, y = (low ? 380 : 18) * game.resY;
    // Text 10 keeps clear of the sliders, which use 1 to 4 beyond menuTextCount. An empty text is
    // not drawn.
    if (!text.empty()) DisplayText(game, game.menuTextCount + lastText, text, x, y, {.size = 13, .colour = refused ? Ink::amber : Ink::cream, .centred = true, .room = 270 * game.resX});
}
