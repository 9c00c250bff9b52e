/*
 * Draws the titles of the match preview: emblem and cage, caption, name and rules of the match,
 * the stake marks and the question for a character. SetUpPreviewTitles places the pictures once
 * and keeps them in PreviewView; ShowPreviewTitles updates them and must come after it. Each call
 * fetches the headline first, since emblem, texts and marks read it. While a speech is chosen, its
 * explanation takes the field of the first rule and caption and name are not written.
 */
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "match/setup/headline.h"
#include "match/setup/preview_steps.h"
#include "promos/promo_catalogue.h"
#include "ui/controls/controllers.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int middle = 300, nameY = 66, theMatch = 0;
constexpr int white = 0xFFFFFF, yellow = 0xFFFF00;

// Positions come in design units: x is scaled by resX and moved along with the camera, y is scaled
// by resY. At resX 2 and camX 10 the middle, 300, lands on 610.
void Write(GameState& game, int text, std::string_view words, double y, TextStyle style) {
    style.centred = true;
    DisplayText(game, game.menuTextCount + text, words, middle * game.resX + game.camX, y * game.resY, style);
}

/// Who chooses a match sees it leap when it is settled.
double PopOf(PreviewView& view) {
    // A popTim of 0 is rest and keeps size 1, so the first entry is never read. Set to 1, it runs
    // through 1.05, 1.12, 1.15, 1.1, 1.05 and 1, then (6 + 1) % 7 brings it back to 0. Each call
    // moves it on, so there must be just one a frame.
    constexpr double sizes[] = {1, 1.05, 1.12, 1.15, 1.1, 1.05, 1};
    if (view.popTim == 0) return 1;
    const double size = sizes[view.popTim];
    view.popTim = (view.popTim + 1) % static_cast<int>(std::size(sizes));
    return size;
}

void ShowEmblem(GameState& game, PreviewView& view, bool inCage) {
    const double size = PopOf(view);
    view.versus->visible = HasTwoSides(game);
    view.versus->scaleX = size * game.resX;
    view.versus->scaleY = size * game.resY;
    Follow(game, *view.versus, middle, 250);
    view.versus.ToTop();
    view.cage->visible = inCage;
    Follow(game, *view.cage, 0, 0);
}

/// On both sides of the gimmick, whatever it is called.
void ShowStakes(GameState& game, PreviewView& view, int stake) {
    const auto& caption = game.textFields[game.menuTextCount + PreviewText::Caption].textMessage;
    // The width is in screen pixels, hence the division by resX. A caption 200 wide at resX 2
    // gives 30 + 50 = 80, which puts the marks at 220 and 380. WriteTitles has to fill the caption
    // before this runs.
    const double aside = 30 + (caption->text.empty() ? 0 : caption->Width() / 2 / game.resX);
    for (int side : {1, 2}) {
        Clip& mark = view.stakes[side];
        mark->visible = stake > 0;
        mark->frame = std::max(stake, 1);
        Follow(game, *mark, side == 1 ? middle - aside : middle + aside, 29);
    }
}

void WriteRules(GameState& game, const Headline& match) {
    constexpr const char* lessons[] = {"", "Learn to move around the arena.", "Learn all the ways to attack standing or grounded opponents.",
                                       "Learn how to grapple and execute all kinds of moves.", "Learn how to apply holds on the ground.",
                                       "Learn how to pin your opponent and taunt them.", "Learn how to make use of weapons and furniture."};
    // A lesson is a single line, set at 110 between the two heights of ordinary rules. From
    // segment 7 on the match's own rules are shown.
    if (game.gamCard == 1 && game.gamSegment < static_cast<int>(std::size(lessons))) return Write(game, PreviewText::FirstRule, lessons[game.gamSegment], 110, {.size = 12});
    Write(game, PreviewText::FirstRule, match.rules[0], 103, {.size = 12});
    Write(game, PreviewText::SecondRule, match.rules[1], 122, {.size = 12});
}

void WriteTitles(GameState& game, const Headline& match) {
    const bool focused = LeadsByFocus(game) && game.foc == theMatch;
    Write(game, PreviewText::Caption, match.caption, 29, {.size = 25, .colour = Ink::amber, .font = Font::Title, .room = 220 * game.resX});
    Write(game, PreviewText::Name, match.name, nameY, {.size = SqueezeFont(match.name, 45, 14), .colour = focused ? yellow : white, .font = Font::Title, .room = 325 * game.resX});
    WriteRules(game, match);
}

/// A card has its numbers at the bottom: there the question stands between them and the names.
void AskForSomebody(GameState& game) {
    if (IsBooking(game) || game.optControl <= 0 || game.gotim < 0) return;
    Write(game, PreviewText::Question, "^ Please select a character ^", IsOnCard(game) ? 358 : 375, {.size = IsOnCard(game) ? 16 : 25});
}

}  // namespace

void SetUpPreviewTitles(GameState& game) {
    auto& view = game.Own<PreviewView>();
    view.cage = PlacePicture(game, "PreviewCage", 0, 0);
    view.cage->depth = panelDepth - 1;
    for (int side : {1, 2}) view.stakes[side] = PlacePicture(game, "StakeMark", 0, 0);
    view.versus = PlacePicture(game, "Versus", middle, 250);
}

void ShowPreviewTitles(GameState& game) {
    auto& view = game.Own<PreviewView>();
    const bool speech = ChoosesSpeech(game);
    const Headline match = SettledHeadline(game);
    ShowEmblem(game, view, match.inCage);
    if (speech) Write(game, PreviewText::FirstRule, FindPromo(game.matchStartPromo).promoExplain, 110, {.size = 12, .colour = yellow});
    else WriteTitles(game, match);
    ShowStakes(game, view, speech ? 0 : match.stake);
    AskForSomebody(game);
}
