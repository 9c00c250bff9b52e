/*
 * Prepares and shows the adverts that fill the screen, through the agency. Pictures go by adInters
 * and films by optVideoAds; when no seller of pictures is left, both picture functions pass the
 * call on to their film counterparts. Preparing comes first, because showing mostly needs
 * something that is already loaded.
 */
#include "adverts/films.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"

namespace {

int Support(const GameState& game, int seller) { return game.adCompatible[seller]; }

void ChooseSeller(GameState& game) {
    constexpr int fillsScreen = 2, enoughTries = 10;
    for (int tries = 1; tries <= enoughTries; ++tries) {
        // Each try starts from Network, then Mediation and System may replace it by a toss; System
        // comes last and so wins over Mediation. If Network is left but can't fill the screen, the
        // next try tosses again. With adCompatible at its defaults no seller reaches 2, so all ten
        // tries fail and adInters ends as None.
        game.adInters = Seller::Network;
        for (const int seller : {Seller::Mediation, Seller::System})
            if (Support(game, seller) >= fillsScreen && game.random.OneIn(2)) game.adInters = seller;
        if (Support(game, game.adInters) >= fillsScreen) return;
    }
    game.adInters = Seller::None;
    Trace(game, "Cannot find interstitial provider");
}

void Load(GameState& game, int seller, bool showsAtOnce) {
    if (!game.agency->Load(seller, showsAtOnce)) Trace(game, "Cannot preload multiple interstitials");
}

void ShowIfReady(const GameState& game, int seller) {
    if (game.agency->IsReady(seller)) game.agency->Show(seller);
}

}  // namespace

void PrepareInterstitial(GameState& game) {
    // None and Mediation are kept as they are; the other sellers are drawn afresh each time.
    if (game.adInters > Seller::None && game.adInters != Seller::Mediation) ChooseSeller(game);
    if (game.adInters == Seller::None) return PrepareVideoAd(game);
    if (game.adInters == Seller::Mediation || !game.agency->IsReady(game.adInters)) Load(game, game.adInters, false);
}

void DisplayInterstitial(GameState& game, int wait) {
    if (game.adInters == Seller::None) return DisplayVideoAd(game);
    // With no wait the picture is loaded to show itself on arrival, so readiness isn't asked.
    // Mediation always takes the path below and shows only what is ready.
    if (game.adInters != Seller::Mediation && wait == 0) return Load(game, game.adInters, true);
    ShowIfReady(game, game.adInters);
}

void PrepareVideoAd(GameState& game) {
    const int source = game.optVideoAds;
    if (source == VideoSource::Second && !game.agency->IsReady(Seller::SecondVideo)) Load(game, Seller::SecondVideo, false);
    if (source == VideoSource::Mediation) Load(game, Seller::Mediation, false);  // not by PrepareInterstitial, which may have sent us here
    if (source == VideoSource::Service) Load(game, Seller::Service, false);
}

int VideoReady(const GameState& game) {
    const auto has = [&](int seller) { return game.agency->IsReady(seller); };
    switch (game.optVideoAds) {
        case VideoSource::First: return has(Seller::FirstVideo) ? VideoSource::First : 0;
        case VideoSource::Second: return has(Seller::SecondVideo) ? VideoSource::Second : 0;
        // The values add up on purpose: 1 for First and 2 for Second make 3, which is Either. One
        // seller alone gives its own number, and neither gives 0.
        case VideoSource::Either: return (has(Seller::FirstVideo) ? VideoSource::First : 0) + (has(Seller::SecondVideo) ? VideoSource::Second : 0);
        case VideoSource::Mediation: return has(Seller::Mediation) ? VideoSource::Mediation : 0;
        case VideoSource::Service: return has(Seller::Service) ? VideoSource::Service : 0;
        default: return 0;
    }
}

void DisplayVideoAd(GameState& game) {
    int source = VideoReady(game);
    if (source == VideoSource::Either) source = game.random.OneIn(2) ? VideoSource::First : VideoSource::Second;
    // Indexed by VideoSource, so the order matters: 4 leads to Seller::Mediation and 6 to
    // Seller::Service. Either (3) was settled by the toss above, and its place is only a filler.
    constexpr int sellers[] = {Seller::None, Seller::FirstVideo, Seller::SecondVideo, Seller::None, Seller::Mediation, Seller::None, Seller::Service};
    if (source > 0) game.agency->Show(sellers[source]);
}
