/*
 * Tests which seller of adverts is chosen, and on which occasions an advert is loaded, shown or
 * removed. Listener takes the place of the real agency and writes each request down as a short
 * text, which is compared with a table of occasions. The sellers' shares are measured by drawing
 * thousands of times. The Promotion tests run the whole program instead, counting frames until a
 * page closes and pressing a wall with and without an address behind it.
 */
#include "adverts/banners.h"
#include "adverts/occasions.h"
#include "core/helpers.h"
#include "program.h"

namespace {

/// Notes who would have been asked for what.
struct Listener : Agency {
    // Held by reference, so the list must outlive the agency; hear declares it before the game
    // that owns the agency.
    std::vector<std::string>& heard;
    std::vector<int> ready;
    Listener(std::vector<std::string>& heard, std::vector<int> ready) : heard(heard), ready(std::move(ready)) {}
    void Note(const char* what, int seller) { heard.push_back(what + std::to_string(seller)); }
    void ShowBanner(int seller, const Banner& banner) override {
        Note(banner.atFoot ? "foot " : "top ", seller);
        // Adds the side to the entry that Note has just written, so that a banner at the foot and
        // to the left reads "foot 4 left" for seller 4. A centred one gets no side.
        if (banner.across != Align::Centre) heard.back() += banner.across == Align::Left ? " left" : " right";
    }
    std::string RemoveBanner(int seller) override { return Note("remove ", seller), ""; }
    bool Load(int seller, bool) override { return Note("load ", seller), true; }
    bool IsReady(int seller) const override { return FindInArray(ready, seller) > 0; }
    void Show(int seller) override { Note("show ", seller); }
};

using Heard = std::vector<std::string>;

}  // namespace

TEST(Adverts, SharesBannersAmongSellersByTheNotice) {
    // percent is indexed by seller, and sellers left out get 0: code 12 with {0, 75, 25} expects
    // 75 % for seller 1 and 25 % for seller 2. Seller 1 is in no supported list, yet takes
    // everything when code 23 meets a device with seller 2 alone. Code 247 on day 5 gives all to
    // seller 2 at hours 7 and 19, but not at 18.
    struct Row { int code; std::vector<int> supported; std::array<int, 5> percent; int screen = Screen::Title, day = 1, hour = 12; };
    const std::vector<int> all{2, 3, 4};
    const Row rows[] = {
        {0, all, {0, 100}}, {3, all, {0, 0, 0, 100}}, {3, {2}, {0, 100}}, {99, all, {0, 100}}, {248, all, {0, 100}},
        {12, all, {0, 75, 25}}, {21, all, {0, 25, 75}}, {13, all, {0, 75, 0, 25}}, {31, all, {0, 25, 0, 75}}, {14, all, {0, 75, 0, 0, 25}}, {41, all, {0, 25, 0, 0, 75}},
        {23, all, {0, 0, 75, 25}}, {32, all, {0, 0, 25, 75}}, {24, all, {0, 0, 75, 0, 25}}, {42, all, {0, 0, 25, 0, 75}},
        {34, all, {0, 0, 0, 75, 25}}, {43, all, {0, 0, 0, 25, 75}}, {23, {2}, {0, 100}}, {21, {3}, {0, 100}},
        {123, all, {0, 25, 50, 25}}, {27, all, {0, 25, 0, 50, 25}}, {27, all, {0, 0, 100}, Screen::Title, 6}, {27, all, {0, 25, 0, 50, 25}, Screen::Title, 5, 19},
        {247, all, {0, 0, 100}, Screen::Title, 5, 19}, {247, all, {0, 0, 100}, Screen::Title, 5, 7}, {247, all, {0, 25, 0, 50, 25}, Screen::Title, 5, 18},
        {202, {3, 4}, {0, 0, 0, 100}}, {212, {3, 4}, {0, 100}}, {232, all, {0, 0, 100}}, {242, {4}, {0, 0, 0, 0, 100}}, {242, {3, 4}, {0, 0, 0, 0, 100}},
        {13, all, {0, 75, 25}, Screen::Negotiations}, {13, {3}, {0, 100}, Screen::Negotiations}, {14, all, {0, 75, 0, 25}, Screen::News}};
    for (const Row& row : rows) {
        GameState game;
        game.optDevice = Device::Android;
        game.onlineData = {"0", std::to_string(row.code)};
        game.screen = row.screen;
        game.adDay = row.day;
        game.adHour = row.hour;
        for (const int seller : row.supported) game.adCompatible[seller] = 1;
        constexpr int banners = 4000;
        std::array<int, 5> drawn{};
        for (int i = 0; i < banners; ++i) {
            // Each draw starts from the same seller, so that it does not depend on what the last
            // one left in adType.
            game.adType = Seller::WebView;
            ChangeAdProvider(game);
            drawn.at(static_cast<std::size_t>(game.adType)) += 1;
        }
        // A share of 0 or 100 must be met exactly. Others may be off by 4 points: at 50 % and 4000
        // draws the standard deviation is about 0.8 points, so chance alone hardly ever strays
        // that far.
        for (std::size_t seller = 0; seller < drawn.size(); ++seller)
            EXPECT_NEAR(drawn[seller] * 100.0 / banners, row.percent[seller], row.percent[seller] % 100 == 0 ? 0 : 4)
                << "code " << row.code << " on screen " << row.screen << ", day " << row.day << ", hour " << row.hour << ", seller " << seller;
    }
}

TEST(Adverts, ComeOnlyWhereTheyMay) {
    // given prepares the state and happens is the call under test. Both are plain function
    // pointers, so a lambda in the table must not capture anything.
    struct Row {
        const char* where;
        void (*happens)(GameState&);
        void (*given)(GameState&);
        Heard heard;
    };
    const auto nothing = [](GameState&) {};
    const auto wrestles = [](GameState& game) { game.gamMode = Career::Wrestler, game.gamSchedule[game.gamDate] = Show::Taping; };
    const auto pictureIsDue = [](GameState& game) { game.screen = Screen::Preview, game.gotim = 1, game.adVideoRequest = -1; };
    const Row rows[] = {
        {"news", AdvertiseInNews, nothing, {"foot 4 left"}},
        {"news under a banner", AdvertiseInNews, [](GameState& game) { game.adShowing = 1; }, {}},
        {"talk", AdvertiseInTalk, nothing, {"top 4 right"}},
        {"offline", AdvertiseInTalk, [](GameState& game) { game.gamOnline = 0; }, {}},
        {"from talk to talk", ClearAdverts, [](GameState& game) { game.adShowing = 1, game.screen = Screen::Meeting, game.oldScreen = Screen::Negotiations; }, {}},
        {"after a talk", ClearAdverts, [](GameState& game) { game.adShowing = 1, game.screen = Screen::Calendar, game.oldScreen = Screen::Meeting; }, {"remove 4"}},
        {"before the bell", GuideMatchBanner, [](GameState& game) { game.adShowing = 1; }, {}},
        {"after the bell", GuideMatchBanner, [](GameState& game) { game.adShowing = 1, game.matchState = 1; }, {"remove 4"}},
        {"match", PrepareMatchAdvert, nothing, {"load 4"}},
        {"preview", ShowPlannedAdvert, pictureIsDue, {"show 4"}},
        {"preview of the card", ShowPlannedAdvert, [](GameState& game) { game.screen = Screen::Preview, game.gotim = 1, game.adVideoRequest = -1, game.gamCard = 1; }, {}},
        {"accounts", PrepareAccountsAdvert, nothing, {"load 4"}},
        {"money counted", AdvertiseAfterCount, wrestles, {"show 4"}},
        {"money counted without a show", AdvertiseAfterCount, [](GameState& game) { game.gamMode = Career::Wrestler; }, {}},
        {"a wrestler's accounts closed", AdvertiseAfterAccounts, wrestles, {}},
    };
    const auto hear = [](const Row& row, int adverts) {
        Heard heard;
        GameState game;
        game.agency = std::make_unique<Listener>(heard, std::vector<int>{Seller::Mediation, Seller::Service});
        game.gamOnline = 1;
        game.adType = game.adInters = Seller::Mediation;
        // Runs after the defaults above so that a row can override them, as the offline row does
        // with gamOnline. optAds is set later still, so no row decides about it.
        row.given(game);
        game.optAds = adverts;
        row.happens(game);
        return heard;
    };
    for (const Row& row : rows) EXPECT_EQ(hear(row, 1), row.heard) << row.where;
    for (const Row& row : rows) {
        // With adverts off nothing may be loaded or shown, but a banner already up must still come
        // down, so a row that expects a removal expects it here as well.
        const bool onlyRemoves = !row.heard.empty() && row.heard[0].starts_with("remove");
        EXPECT_EQ(hear(row, 0), onlyRemoves ? row.heard : Heard{}) << row.where << ", with adverts off";
    }
}

struct Promotion : Program {
    void Open(int screen) {
        running->screen = screen;
        LeaveScreen(*running);
    }
};

TEST_F(Promotion, PagesCloseByThemselves) {
    StartAtTitle();
    Open(105);
    // The page stays through 301 frames and closes on the next.
    Run(301);
    EXPECT_EQ(running->screen, 105);
    Run(1);
    EXPECT_EQ(running->screen, Screen::Preview);
    Open(105);
    Press(1);
    ASSERT_LT(running->gotim, 0) << "its page has been opened";
    PressKey(Key::Esc);
    // PressKey has already run 2 frames, so these make 9 since Esc, and the tenth closes the page.
    Run(7);
    EXPECT_EQ(running->screen, 105);
    Run(1);
    EXPECT_EQ(running->screen, Screen::Preview);
}

TEST_F(Promotion, OpensNothingOnABareWall) {
    StartAtTitle();
    const auto pressWall = [&] {
        Open(Screen::AdWall);
        Run(25);
        running->inputQueue.Push({.kind = InputKind::PointerDown, .x = 300 * running->resX, .y = 100 * running->resY});
        Run(2);
    };
    // Without an address the press must leave the wall open; the second press differs only in
    // having one.
    pressWall();
    EXPECT_EQ(running->screen, Screen::AdWall);
    running->adURL = "https://example.org/wall";
    pressWall();
    EXPECT_EQ(running->screen, Screen::Preview);
}
