/*
 * Runs one caption at a time by the counter comTim, where 0 means none. PostMessage puts words and
 * icon at their starting places and sets it to 1; each RunBanner counts on, moves them, draws them
 * and at the end hides the icon. AddTagline has to follow PostMessage, which clears the second
 * line.
 */
#include "ui/banner.h"

#include "core/game_state.h"
#include "ui/formatting.h"
#include "ui/texts.h"

namespace {

// The slide goes on up to 100, the sinking begins at 101, and at 111 the banner ends.
constexpr int stays = 100, gone = 110;  // comTim

// The banner's two fields lie behind those of the menu: with a count of 5 they are 7 and 8.
int FirstField(const GameState& game) { return game.menuTextCount + 2; }

void SlideIn(GameState& game) {
    // From 615 the words reach 65 after 11 frames; the icon climbs from 450 to 350 in 10.
    if (game.comTextX > 65) game.comTextX -= 50;
    if (game.comIconY > 350) game.comIconY -= 10;
}

void SinkAway(GameState& game) {
    if (game.comTextY < 450) game.comTextY += 10;
    if (game.comIconY < 450) game.comIconY += 10;
}

void DrawBanner(GameState& game) {
    constexpr double toEdge = 525;  // from where the words come to rest
    const int up = game.optTV > 0 ? -15 : 0, in = game.optTV > 0 ? 10 : 0;
    const double x = game.comTextX * game.resX, y = (game.comTextY + up) * game.resY;
    game.gFist.ToTop();
    game.gFist->Child("SubLine").visible = !game.comSubText.empty();
    DisplayText(game, FirstField(game), game.comText, x, y, {.size = SqueezeFont(game.comText, 45, 26), .colour = game.comColour, .font = Font::Title, .room = toEdge * game.resX});
    DisplayText(game, FirstField(game) + 1, game.comSubText, x, y - 32 * game.resY, {.size = 20, .colour = game.comSubColour, .font = Font::Title});
    game.gFist->MoveTo((game.comIconX + in) * game.resX, (game.comIconY + up) * game.resY);
}

std::string TagTitle(const GameState& game, const FederationRecord& fed, int character) {
    if (fed.fedChamp[Title::TagOne] != character && fed.fedChamp[Title::TagTwo] != character) return "";
    return game.matchState == 0 ? "Tag Champions" : "Tag Champion";
}

std::string SinglesTitle(const FederationRecord& fed, int character) {
    // World is asked first, so whoever holds both titles is named by that one.
    for (const int title : {Title::World, Title::Inter})
        if (fed.fedChamp[title] == character) return fed.fedBeltName[title] + " Champion";
    return "";
}

}  // namespace

void PostMessage(GameState& game, std::string_view script) {
    game.comText = script;
    game.comSubText.clear();
    game.comColour = 0xFFFFFF;
    game.comSubColour = Ink::amber;
    game.comTextX = 615;
    game.comTextY = 375;
    game.comIconX = 35;
    game.comIconY = 450;
    game.gFist->visible = true;
    game.comTim = 1;
}

void AddTagline(GameState& game, int character) {
    if (game.gamCard != 0) return;  // the training card knows no titles
    const FederationRecord& home = game.feds[game.characters[character].charFed];
    const bool guest = home.id != game.fed;
    // A guest is introduced by his federation's name, even when he holds a title there.
    game.comSubText = guest ? home.fedName : game.matchTeams > 0 ? TagTitle(game, home, character) : SinglesTitle(home, character);
}

void RunBanner(GameState& game) {
    game.comTim += 1;
    if (game.comTim <= stays) SlideIn(game);
    else SinkAway(game);
    DrawBanner(game);
    if (game.comTim <= gone) return;
    game.gFist->visible = false;
    game.comTim = 0;
}

void HideBannerWords(GameState& game) {
    // Without a running banner the fields are left alone. Otherwise letters and outline are both
    // made transparent, as they are separate texts.
    if (game.comTim == 0) return;
    for (const int field : {FirstField(game), FirstField(game) + 1}) game.textFields[field].textMessage->alpha = game.textFields[field].textOutline->alpha = 0;
}
