/*
 * Runs the link tiles of the title screen: three standing links, or a single promotion in their
 * place while adCrossover is above 0. A press does not open its link at once. RunLinkTiles hides
 * the tile, notes it in linkFoc and sets gotim to -1, and the address is opened when gotim has
 * fallen below -3. ShowLinkTiles has to come first, since it creates the tiles and the news marks
 * that the frames go on to change.
 */
#include "shell/link_tiles.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "ui/screen_flow.h"

namespace {

constexpr int promotion = 4;  // takes the place of the three others
struct Tile { const char* art; double x, y, scale, onTelevision; };
constexpr Tile tiles[] = {
    {"MakerLogo", 300, 367, 0.62, 0}, {"FanPageLogo", 150, 360, 0.69, 15}, {"VideoChannelLogo", 430, 360, 0.63, -15}, {"CrossPromo", 300, 360, 0.9, 0}};

/// What stands at the place, from 1, in a list; nothing beyond its end.
std::string_view Entry(std::string_view list, char between, int place) {
    // Each step cuts one entry off the front. In "a|b|c" place 2 gives "b", while place 4 runs out
    // of separators and gives nothing.
    for (; place > 1; --place) {
        const std::size_t end = list.find(between);
        if (end == list.npos) return {};
        list.remove_prefix(end + 1);
    }
    return list.substr(0, list.find(between));
}

std::string_view AddressOf(const GameState& game, int tile) {
    const std::string* addresses[] = {&game.linkWebsite, &game.linkFanPage, &game.linkVideos};
    return tile == promotion ? PromotedPage(game) : *addresses[tile - 1];
}

bool IsOffered(const GameState& game, int tile) {
    const bool promotes = game.adCrossover > 0;
    // Either the promotion or the three others can be offered, never both, and a tile without an
    // address is not offered at all.
    return promotes == (tile == promotion) && !AddressOf(game, tile).empty();
}

// ---- What draws the eye to news ----

struct NewsMarks : ScreenMemory {
    Clip glow, flag;
    int shownTim = 0;
};

Clip Hidden(GameState& game, const char* art, double x, double y) {
    Clip clip = PlacePicture(game, art, x, y);
    clip->alpha = 0;
    return clip;
}

/// First the light, then the tile, and the flag last.
void MarkNews(GameState& game) {
    constexpr int flagComes = 10;
    auto& marks = game.Own<NewsMarks>();
    marks.shownTim = IsOffered(game, promotion) && game.linkFoc == 0 ? marks.shownTim + 1 : 0;
    marks.glow->alpha = std::min(marks.shownTim / 5.0, 1.0);
    // The flag starts when the glow has long been full: at 12 frames the glow stands at 1 and the
    // flag at 0.4, and at 15 both are full.
    marks.flag->alpha = std::clamp((marks.shownTim - flagComes) / 5.0, 0.0, 1.0);
}

void SuitTelevision(Picture& picture, const Tile& tile) {
    picture.scaleX *= 0.9;
    picture.scaleY *= 0.9;
    picture.MoveTo(picture.x + tile.onTelevision, picture.y - 5);
}

bool IsPressed(const GameState& game, const Picture& tile) {
    const Box box = tile.Bounds();
    return game.cClick > 0 && HasSettled(game) && tile.alpha > 0 && Reached(game.inputQueue.PointerX(), tile.x, Whole(box.width / 2)) &&
           Reached(game.inputQueue.PointerY(), tile.y, Whole(box.height / 2));
}

void OpenPressedLink(GameState& game) {
    game.OpenAddress(std::string(AddressOf(game, game.linkFoc)));
    // Cleared only after the address was read, because PromotedPage depends on adCrossover. From
    // then on the three other tiles are offered again.
    if (game.linkFoc == promotion) game.adCrossover = 0;
    game.linkFoc = game.gotim = 0;
}

}  // namespace

std::string_view PromotedPage(const GameState& game) {
    constexpr int socialPage = 11;  // adCrossover
    constexpr double largeScreen = 5;  // inches
    if (game.adCrossover == socialPage) return game.linkSocial;
    const bool oneForAll = game.linkStore.find('|') == std::string::npos;
    // A store link without a bar serves any promotion. With "a b|c", promotion 1 has "a" for small
    // screens and "b" for large ones, promotion 2 has "c" for both, and promotion 3 finds nothing
    // and falls back to the website.
    const std::string_view pages = Entry(game.linkStore, '|', oneForAll ? 1 : game.adCrossover);
    const std::string_view small = Entry(pages, ' ', 1), large = Entry(pages, ' ', 2);
    const std::string_view page = large.empty() || game.screenSize < largeScreen ? small : large;
    return page.empty() ? game.linkWebsite : page;
}

void ShowLinkTiles(GameState& game) {
    game.linkFoc = 0;
    auto& marks = game.Own<NewsMarks>();
    marks.glow = Hidden(game, "NoticeGlow", 300, 360);
    for (int i = 1; i <= promotion; ++i) {
        const Tile& tile = tiles[i - 1];
        Clip& clip = game.gLinkLogo[i] = Clip(game, tile.art, i == promotion ? std::max(game.adCrossover, 1) : 1);
        clip->MoveTo(tile.x * game.resX, tile.y * game.resY);
        clip->scaleX = tile.scale * game.resX;
        clip->scaleY = tile.scale * game.resY;
        clip->alpha = IsOffered(game, i) && i != promotion ? 1 : 0;
        if (game.optTV > 0 && i != promotion) SuitTelevision(*clip, tile);
    }
    marks.flag = Hidden(game, "NoticeFlag", 380, 332);
}

void RunLinkTiles(GameState& game) {
    for (int i = 1; i <= promotion; ++i) {
        Picture& tile = *game.gLinkLogo[i];
        if (i == promotion && game.adCrossover > 0) tile.frame = game.adCrossover;  // the news may come while the title is up
        // An offered tile fades in over about twenty frames, also after a press has hidden it; one
        // no longer offered vanishes at once and, at 0, takes no presses.
        tile.alpha = IsOffered(game, i) ? std::min(tile.alpha + 0.05, 1.0) : 0;
        if (!IsPressed(game, tile)) continue;
        ProduceSound(game, sProceed);
        tile.alpha = 0;
        game.linkFoc = i;
        game.gotim = -1;
    }
    MarkNews(game);
    if (game.gotim < -3 && game.linkFoc > 0) OpenPressedLink(game);
}
