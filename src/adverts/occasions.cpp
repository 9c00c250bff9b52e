/*
 * Decides at which moments of the game a banner, picture or film is due, and leaves the showing to
 * the banner and film functions. StartAdverts resets the shared state and must come before the
 * rest. Adverts around a match are planned first, as a request in adVideoRequest, and carried out
 * later by ShowPlannedAdvert. The functions for the accounts pass adShown along in the same way.
 */
#include "adverts/occasions.h"

#include "adverts/banners.h"
#include "adverts/films.h"
#include "career/career.h"
#include "career/device_clock.h"
#include "career/schedule.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/trace.h"

namespace {

constexpr int picture = -1, film = 1;  // adVideoRequest
constexpr int atFoot = 1, atTop = 2;

bool AreOff(const GameState& game) { return game.optAds == 0; }
bool IsTalk(int screen) { return screen == Screen::Meeting || screen == Screen::Negotiations; }

/// The smaller the stage, the less of it a banner may take.
int BannerHeight(const GameState& game) {
    constexpr int height = 50;
    const bool isLow = game.screenHeight < 400;
    // Both factors apply to a device of 7 inches or more: on a stage 360 high, 50 becomes 40 and
    // then 24. At 5 inches and 480 high it is 45.
    const double first = game.screenSize >= 5 ? (isLow ? 0.8 : 0.9) : 1, second = game.screenSize >= 7 ? (isLow ? 0.6 : 0.8) : 1;
    return Whole(Whole(height * first) * second);
}

}  // namespace

void StartAdverts(GameState& game) {
    Reset<AdvertsState>(game);
    game.adDay = GetWeekDay(game);
    game.adHour = GetRealHour(game);
    Trace(game, "Day = " + std::to_string(game.adDay) + " Hour = " + std::to_string(game.adHour));
    Trace(game, "Loading ad status");
    // Desktops keep the values of the reset: no seller, and a banner of 468 by 60.
    if (game.optDevice <= Device::SecondDesktop) return;
    game.adType = Seller::WebView;
    game.adWidth = 320;
    game.adHeight = BannerHeight(game);
}

// ---- Banners ----

void AdvertiseInNews(GameState& game) {
    if (AreOff(game)) return;
    if (game.adShowing == 0) ShowAd(game, 0, game.screenHeight - game.adHeight, game.adWidth, game.adHeight);
    const bool showGoesOn = Books(game) && game.gamMeetings > 0 && game.matchRated > 0 && game.gamSegments < game.no_segments;
    // If adShowing is still 0 here, ShowAd gave up early or the seller was System, which notes its
    // banner in adLoaded only. A film may then take its place.
    if (game.adShowing == 0 && showGoesOn && game.random.OneIn(2)) DisplayVideoAd(game);
}

void AdvertiseInTalk(GameState& game) {
    if (!AreOff(game) && game.adShowing == 0) ShowAd(game, game.screenWidth - game.adWidth, 0, game.adWidth, game.adHeight);
}

void ClearAdverts(GameState& game) {
    // A banner stays up from one talk screen to the next. AdvertiseInTalk finds adShowing set and
    // doesn't ask for another.
    const bool goesOnTalking = IsTalk(game.screen) && IsTalk(game.oldScreen);
    if ((game.adLoaded > 0 || game.adShowing > 0) && !goesOnTalking) RemoveAd(game);
}

void DropLateBanner(GameState& game) {
    constexpr int patience = 50;
    if (game.adShowing == 0 || game.adLoaded > 0) return;
    game.adTim += 1;
    // ShowAd starts adTim at 0, so the banner goes on the 51st call that gets this far.
    if (game.adTim > patience) RemoveAd(game);
}

void GuideMatchBanner(GameState& game) {
    if (game.adShowing == 0) return;
    const bool thumbsAreThere = game.optControl == Scheme::Buttons && !OnDesktop(game);
    if (game.matchState == 0 || game.comTim > 0 || game.matchPromo > 0) MoveAd(game, atTop);
    else if (!thumbsAreThere) MoveAd(game, atFoot);
    game.adTim += 1;
    // This clears adShowing, so later frames of the match return at the top.
    if (game.matchState != 0) RemoveAd(game);
}

// ---- What fills the screen ----

void PrepareMatchAdvert(GameState& game) {
    if (!AreOff(game)) PrepareInterstitial(game);
}

void PlanAdvertAfterMatch(GameState& game) {
    constexpr int lastLesson = 6;
    const bool mayFollow = Books(game) || IsExhibition(game) || (game.gamMode == Career::None && game.gamSegment > lastLesson);
    if (AreOff(game) || game.matchMins < 1 || !mayFollow) return;
    const int rarity = Books(game) ? 3 : 1;
    if (Rnd(game, 0, rarity) == 0 && game.adInters > Seller::None) {
        game.adVideoRequest = picture;
        // The picture planned here also uses up the one due before the first exhibition, so
        // PlanFirstAdvert won't plan a second.
        game.adIntro = 0;
    }
    // Drawn after the picture, so a film replaces it when both come up.
    if (Rnd(game, 0, rarity) == 0 && VideoReady(game) > 0) game.adVideoRequest = film;
}

void PlanFirstAdvert(GameState& game) {
    if (AreOff(game) || !IsExhibition(game) || game.adIntro == 0) return;
    game.adVideoRequest = picture;
    game.adIntro = 0;
}

void ShowPlannedAdvert(GameState& game) {
    const bool isPlace = game.screen == Screen::Preview ? IsExhibition(game) : Books(game);
    // A request made for another place survives this return and waits for a fitting screen. Where
    // the place fits, it is spent on the first frame, even if nothing was ready to show.
    if (AreOff(game) || !isPlace || game.gotim != 1) return;
    if (game.adVideoRequest == picture) DisplayInterstitial(game, 1);
    if (game.adVideoRequest == film) DisplayVideoAd(game);
    game.adVideoRequest = 0;
}

// ---- The week's accounts ----

void PrepareAccountsAdvert(GameState& game) {
    if (AreOff(game)) return;
    game.adShown = 0;
    // Only Mediation is loaded ahead, as AdvertiseAfterCount serves no other seller.
    if (game.adInters == Seller::Mediation) PrepareInterstitial(game);
}

void AdvertiseAfterCount(GameState& game) {
    if (AreOff(game) || game.adInters != Seller::Mediation || !IsShowWeek(game)) return;
    if (Books(game) && !game.random.OneIn(2)) return;
    DisplayInterstitial(game, 1);
    game.adShown = 1;
}

void AdvertiseAfterAccounts(GameState& game) {
    if (AreOff(game) || !Books(game) || !IsShowWeek(game)) return;
    // Setting adShown here is only a way to skip the film half the time. It relies on
    // PrepareAccountsAdvert having set it back to 0 for this visit.
    if (game.random.OneIn(2)) game.adShown = 1;
    if (game.adShown == 0 && VideoReady(game) > 0) DisplayVideoAd(game);
}
