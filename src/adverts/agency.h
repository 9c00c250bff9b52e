#pragma once
#include <string>

#include "stage/picture.h"

/// Who sells banners (adType) and pictures that fill the screen (adInters).
namespace Seller { enum : int { None, WebView, Network, System, Mediation, FirstVideo, SecondVideo, Service }; }

enum class BannerSize { Standard, Wide, Leaderboard, Rectangle };
struct Banner {
    BannerSize size = BannerSize::Standard;
    bool atFoot = true;
    Align across = Align::Centre;
};

/// The door to those who sell adverts. Ringcraft has signed with none of them: whoever knocks here asks no player for his
/// consent, loads nothing and sends nothing. Tests stand behind it to see who would have been asked for what.
struct Agency {
    virtual ~Agency() = default;
    virtual void ShowBanner(int /*seller*/, const Banner&) {}
    virtual std::string RemoveBanner(int /*seller*/) { return {}; }         ///< what went wrong, or nothing
    virtual bool Load(int /*seller*/, bool /*showsAtOnce*/) { return true; }  ///< a picture or film that fills the screen
    virtual bool IsReady(int /*seller*/) const { return false; }
    virtual void Show(int /*seller*/) {}
};
