#pragma once
#include <array>
#include <memory>

#include "adverts/agency.h"

/// Where films come from.
namespace VideoSource { enum : int { First = 1, Second = 2, Either = 3, Mediation = 4, Service = 6 }; }  // optVideoAds

/// What of the adverts is on show, or due. They are off (optAds), so nothing of it ever changes.
struct AdvertsState {
    int adType = Seller::None;  ///< who sells the banners
    std::array<int, 10> adCompatible{1, 1};  ///< by seller: 0 not in this build, 1 banners, 2 also what fills the screen
    int adAlternate = 0;        ///< how the sellers take turns; 0: they don't
    int adInters = Seller::None;
    int adIntro = 0;            ///< 1 while one is due before the first exhibition
    int adShowing = 0;          ///< the banner's side: 1 foot, 2 top
    int adLoaded = 0, adShown = 0, adTim = 0, adLinked = 0;
    int adVideoRequest = 0;     ///< due on the next screen: -1 a picture, 1 a film
    int adWidth = 468, adHeight = 60;
    int optVideoAds = VideoSource::Service;
    int adDay = 1, adHour = 0;  ///< as the game was started
    std::unique_ptr<Agency> agency = std::make_unique<Agency>();
};
