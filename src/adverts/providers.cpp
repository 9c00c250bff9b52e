/*
 * Draws who sells the next banner. ReadCode takes a code from the notice, TakeTurns turns the
 * stored code into a seller, and ChangeAdProvider then corrects the choice for the screen and for
 * what the build supports. All steps work on game.adType, so their order decides which one has the
 * last word.
 */
#include "adverts/banners.h"

#include "adverts/notice.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

using namespace Seller;

bool Supports(const GameState& game, int seller) { return game.adCompatible[seller] > 0; }
int FirstSupported(const GameState& game, std::initializer_list<int> sellers) {
    // The search stops before the last seller, which is returned unchecked when no other is
    // supported. The list must not be empty.
    return *std::find_if(sellers.begin(), sellers.end() - 1, [&](int seller) { return Supports(game, seller); });
}

// ---- How sellers take turns: the codes of the notice ----

/// Two share the banners: the second has one in four, or three.
struct Share { int code, first, second, quarters; };
constexpr Share shares[] = {
    {12, WebView, Network, 1}, {21, WebView, Network, 3}, {13, WebView, System, 1}, {31, WebView, System, 3},
    {14, WebView, Mediation, 1}, {41, WebView, Mediation, 3}, {23, Network, System, 1}, {32, System, Network, 1},
    {24, Network, Mediation, 1}, {42, Network, Mediation, 3}, {34, System, Mediation, 1}, {43, System, Mediation, 3},
};

void TakeShare(GameState& game, const Share& share) {
    if (Supports(game, share.first) && Supports(game, share.second)) {
        const bool isLow = Rnd(game, 0, 2) == 0;  // one time in four
        // Code 12 has quarters 1, so Network comes only on the low draw. Code 21 has quarters 3,
        // so Network comes on every draw but the low one.
        game.adType = isLow == (share.quarters == 1) ? share.second : share.first;
    } else if (share.first == WebView) {
        game.adType = WebView;
    }
}

void DrawOfThree(GameState& game) {
    game.adType = WebView;
    const int drawn = Rnd(game, 1, 3);
    // The number drawn is itself a Seller: 2 is Network and 3 is System.
    if (drawn > WebView && Supports(game, drawn)) game.adType = drawn;
}

void GoByCalendar(GameState& game, bool networkHasItsHour) {
    game.adType = WebView;
    for (const int seller : {Mediation, System})
        if (Supports(game, seller) && game.random.OneIn(2)) game.adType = seller;
    // Later choices override earlier ones: System beats Mediation, and Network beats both in its
    // hours.
    if (networkHasItsHour && Supports(game, Network)) game.adType = Network;
}

void TakeTurns(GameState& game) {
    // Day and hour are those noted by StartAdverts and don't move on during play. Hours 8 to 18
    // are not leisure.
    const bool isWeekend = game.adDay >= 6, isLeisure = game.adHour < 8 || game.adHour > 18;
    switch (game.adAlternate) {
        case 123: return DrawOfThree(game);
        case 27: return GoByCalendar(game, isWeekend);
        case 247: return GoByCalendar(game, isWeekend || isLeisure);
        case 202:
        case 232: game.adType = FirstSupported(game, {Network, System, WebView}); return;
        case 212: game.adType = FirstSupported(game, {Network, WebView}); return;
        case 242: game.adType = FirstSupported(game, {Network, Mediation, System, WebView}); return;
        default: break;
    }
    const auto share = std::find_if(std::begin(shares), std::end(shares), [&](const Share& row) { return row.code == game.adAlternate; });
    // A code without a row, such as the initial 0, leaves adType alone.
    if (share != std::end(shares)) TakeShare(game, *share);
}

void ReadCode(GameState& game) {
    constexpr int highestCode = 247;
    const bool isAndroid = game.optDevice == Device::Android || game.optDevice == Device::AmazonAndroid;
    if (!isAndroid && game.optDevice != Device::IOS) return;
    const int code = NoticeField(game, isAndroid ? 1 : 0, highestCode);
    // Codes from 10 up set a way of taking turns, while 1 to 9 name a seller directly. This also
    // keeps the index within the ten entries of adCompatible. A 0, as from a missing field,
    // changes nothing.
    if (code >= 10) game.adAlternate = code;
    else if (code >= 1 && Supports(game, code)) game.adType = code;
}

}  // namespace

void ChangeAdProvider(GameState& game) {
    ReadCode(game);
    TakeTurns(game);
    if (game.screen == Screen::Negotiations && game.adType == System) game.adType = FirstSupported(game, {Network, WebView});
    if (game.screen == Screen::News && game.adType == Mediation) game.adType = FirstSupported(game, {System, WebView});
    if (game.adIntro == 0 && game.adInters == Mediation && game.adType == Mediation) game.adType = WebView;
    // This check comes last to catch an unsupported seller left by any step above.
    if (game.adType > WebView && !Supports(game, game.adType)) game.adType = WebView;
}
