/*
 * Puts a banner on show and takes it away, noting in the game state what is up. ShowAd has a
 * seller drawn, works out side, alignment and size from the wanted corner and the device, and
 * hands the result to the agency. RemoveAd clears the same notes, which other code reads to learn
 * whether a banner is there.
 */
#include "adverts/banners.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"

namespace {

constexpr int foot = 1, top = 2;
constexpr double tablet = 5, largeTablet = 7;  // inches

Align PlaceAcross(const GameState& game, int startX) {
    if (startX == 0) return Align::Left;
    // With a stage 800 wide and a banner of 320, a start at 480 is Right, 0 is Left and anything
    // else is Centre.
    return startX == game.screenWidth - game.adWidth ? Align::Right : Align::Centre;
}

/// Larger devices have room for larger banners, unless the network has the banners for itself.
BannerSize SizeOfNetwork(GameState& game) {
    BannerSize size = BannerSize::Standard;
    if (FindInArray(std::array{202, 212, 232}, game.adAlternate)) return size;
    if (game.screenSize >= tablet && game.random.OneIn(2)) size = BannerSize::Wide;
    // The second toss overrides the first, so a large tablet gets a Leaderboard half the time and
    // a Wide banner only when this toss fails.
    if (game.screenSize >= largeTablet && game.random.OneIn(2)) size = BannerSize::Leaderboard;
    return size;
}

}  // namespace

void ShowAd(GameState& game, int startX, int startY, int /*bannerWidth*/, int bannerHeight) {
    if (game.gamOnline == 0) {
        game.optAds = 0;
        return Trace(game, "Disabling ads because no internet access");
    }
    if (game.adType != Seller::Mediation) ChangeAdProvider(game);
    if (game.adType <= Seller::WebView) return;
    Banner banner{.atFoot = startY > game.screenHeight / 2, .across = PlaceAcross(game, startX)};
    const int side = banner.atFoot ? foot : top;
    game.adLinked = game.adTim = 0;
    // A System banner keeps its side in adLoaded and leaves adShowing alone, while the others put
    // the side in adShowing and 1 in adLoaded. Code that asks whether a banner is up must look at
    // both.
    if (game.adType == Seller::System) {
        game.adShown = 0;
        game.adLoaded = side;
    } else {
        game.adShowing = side;
        game.adLoaded = 1;
    }
    if (game.adType == Seller::Network) banner.size = bannerHeight > 100 ? BannerSize::Rectangle : SizeOfNetwork(game);
    if (game.adType == Seller::Mediation && game.screenSize >= largeTablet) banner.size = BannerSize::Leaderboard;
    game.agency->ShowBanner(game.adType, banner);
}

void RemoveAd(GameState& game) {
    if (game.adType <= Seller::WebView) Trace(game, "Removing ad");
    if (const std::string problem = game.agency->RemoveBanner(game.adType); !problem.empty()) Trace(game, "Error: " + problem);
    // The notes are cleared even when the agency reports a problem.
    game.adLoaded = game.adShowing = 0;
}

void MoveAd(GameState& game, int newPosition) { game.adShowing = newPosition; }
