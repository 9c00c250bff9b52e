/*
 * Plays speeches frame by frame in a Scene and checks what they leave behind: match rules, sides,
 * title shots, money and the saved career. A test sets fields of the game, starts a speech with
 * TriggerPromo and lets Hear call ManagePromos until matchPromo is back at 0. Then it compares the
 * game, and often the pages heard, with a table row. The circumstances have to stand before
 * TriggerPromo; only the answer to an offer is put in halfway. The last two tests count their own
 * frames instead, to see which keys and taps turn pages.
 */
#include <set>

#include "arena/prop_kinds.h"
#include "promos/choices.h"
#include "promos/promo_catalogue.h"
#include "promos/speech.h"
#include "scene.h"
#include "ui/controls/virtual_controls.h"

namespace {

/// To its end; the pages on which somebody said something.
std::set<int> Hear(GameState& game) {
    // A cap, so that a speech which never clears matchPromo fails the check below instead of
    // hanging the run.
    constexpr int longEnough = 2000;
    std::set<int> pages;
    for (int frame = 0; frame < longEnough && game.matchPromo > 0; ++frame) {
        ManagePromos(game);
        // A set, so a page that stays for many frames counts once, and a page without words is
        // left out. That is how a speech that passes over 2 and 3 comes out as {1, 4, 5}.
        if (!game.promoLineA.empty()) pages.insert(game.promoPage);
    }
    EXPECT_EQ(game.matchPromo, 0) << "it never ends";
    return pages;
}

}  // namespace

TEST(Speeches, ChangeTheRulesWhenTheyAreOverExceptThatMoreFallsAreAgreedAtOnce) {
    // The rule is a pointer to member, so one table serves three fields. "during" is read after a
    // single ManagePromos call and "after" at the end: 260 keeps matchPins at 1 while it is told
    // and then brings it to 0, whereas 251 turns FirstFall into BestOfThree in its first frame and
    // leaves Elimination alone.
    const struct { int promo; int GameState::*rule; int before, during, after; } speeches[] = {
        {251, &GameState::matchType, Aim::FirstFall, Aim::BestOfThree, Aim::BestOfThree},
        {251, &GameState::matchType, Aim::Elimination, Aim::Elimination, Aim::Elimination},
        {260, &GameState::matchPins, 1, 1, 0},
        {261, &GameState::matchRules, Rules::Hardcore, Rules::Hardcore, Rules::Strict},
        {262, &GameState::matchRules, Rules::Strict, Rules::Strict, Rules::Hardcore}};
    for (const auto& speech : speeches) {
        SCOPED_TRACE(speech.promo);
        Scene game;
        game.*speech.rule = speech.before;
        TriggerPromo(game, speech.promo);
        ManagePromos(game);
        EXPECT_EQ(game.*speech.rule, speech.during);
        Hear(game);
        EXPECT_EQ(game.*speech.rule, speech.after);
    }
}

TEST(Speeches, CallForFallsInTheRingOnlyWhereThereIsOne) {
    // The table above shows this speech turning Hardcore into Strict; with arenaRing at 0 the rule
    // has to stay.
    constexpr int byTheRules = 261;
    Scene game;
    game.matchRules = Rules::Hardcore, game.arenaRing = 0;
    TriggerPromo(game, byTheRules);
    Hear(game);
    EXPECT_EQ(game.matchRules, Rules::Hardcore) << "nobody could ever win";
}

TEST(Speeches, ThatMockAPartnerAreNonsenseWhereHeIsNobodyOrTheSpeaker) {
    constexpr int somebody = 9, speaker = 2;
    // Two things vary independently. The teams decide the length, 3 pages for Individuals and 4
    // for Sides, and the partner decides the sense: 0 is nobody and 2 is the speaker himself.
    // Nonsense is still told at full length.
    const struct { int teams, partner, pages; bool isNonsense; } matches[] = {
        {Teams::Individuals, somebody, 3, false}, {Teams::Sides, somebody, 4, false}, {Teams::Individuals, 0, 3, true}, {Teams::Sides, speaker, 4, true}};
    for (const auto& match : matches) {
        Scene game;
        game.gamMode = Career::Booker;
        game.matchTeams = match.teams;
        game.characters[1].charRelationship[Relation::Partner] = match.partner;
        TriggerPromo(game, 254);
        EXPECT_EQ(Hear(game).size(), static_cast<std::size_t>(match.pages));
        EXPECT_EQ(game.promoNonsense > 0, match.isNonsense);
    }
}

TEST(Speeches, LeaveOutWhatDoesNotApplyAndAreNonsenseWithoutTheirReason) {
    using Change = void (*)(GameState&);
    constexpr auto nothing = [](GameState&) {};
    constexpr auto inTeams = [](GameState& game) { game.matchTeams = Teams::Sides; };
    // The pages must match exactly. 206 jumps from 1 to 4 unless person 2 has person 1 as his
    // enemy; then 2 and 3 are told too. Nonsense is judged apart from that: 212 has the same five
    // pages with a contract of 2 or 3, but only 3 makes it nonsense.
    const struct { int promo; Change change; std::set<int> pages; bool isNonsense; } speeches[] = {
        {202, nothing, {1, 2, 3}, true},
        {206, nothing, {1, 4, 5}, false},
        {206, [](GameState& game) { game.characters[2].charRelationship[Relation::Enemy] = 1; }, {1, 2, 3, 4, 5}, false},
        {212, [](GameState& game) { game.characters[1].charContract = 2; }, {1, 2, 3, 4, 5}, false},
        {212, [](GameState& game) { game.characters[1].charContract = 3; }, {1, 2, 3, 4, 5}, true},
        {214, [](GameState& game) { game.characters[1].charHeel = Alignment::Heel, game.characters[1].charFed = Fed::IronWill; }, {2, 3, 5, 6}, false},
        {217, nothing, {1, 2, 3, 4}, true},
        {219, inTeams, {1, 2, 5}, false},
        {221, nothing, {1, 2, 3, 4}, false},
        {222, inTeams, {1, 2, 3}, false},
        {223, [](GameState& game) { game.characters[1].charRelationship[Relation::Partner] = 3; }, {2, 3, 4}, false},
        {228, nothing, {1, 2}, true},
        {232, [](GameState& game) { game.characters[1].charFed = 2, game.feds[2].fedChamp[Title::World] = 1; }, {1, 2, 3}, true},
        {238, nothing, {1, 2, 3, 4, 5}, true},
        {238, [](GameState& game) { game.characters[1].charProp = WeaponType::Bell; }, {1, 2, 3, 4, 5}, false}};
    for (const auto& speech : speeches) {
        SCOPED_TRACE(speech.promo);
        Scene game;
        game.gamMode = Career::Booker;
        game.no_refs = 0;
        // Comes after the common settings, so that a row may override them, and before
        // TriggerPromo, so that the speech finds its circumstances from the start.
        speech.change(game);
        TriggerPromo(game, speech.promo);
        EXPECT_EQ(Hear(game), speech.pages);
        EXPECT_EQ(game.promoNonsense > 0, speech.isNonsense);
    }
}

TEST(Speeches, PutWrestlersOnTheSideOfWhoeverGuidesThem) {
    // The second row shows who counts first: partner 4 is made a Heel below, yet person 1 ends as
    // a Face, so he follows manager 3. With nobody to guide him he is a Heel at the end.
    const struct { int manager, partner, side; } guides[] = {{0, 0, Alignment::Heel}, {3, 4, Alignment::Face}, {0, 3, Alignment::Face}};
    for (const auto& guide : guides) {
        Scene game;
        game.gamMode = Career::Booker;
        game.characters[1].charHeel = game.characters[4].charHeel = Alignment::Heel;
        game.characters[1].charRelationship[Relation::Manager] = guide.manager;
        game.characters[1].charRelationship[Relation::Partner] = guide.partner;
        TriggerPromo(game, 217);
        Hear(game);
        EXPECT_EQ(game.characters[1].charHeel, guide.side);
    }
}

TEST(Speeches, OfExhibitionsLeaveTheSavedCareerAlone) {
    constexpr int today = 5, about = 3;
    // Walks through the catalogue itself, so a promo that is added there is tested without a
    // change here.
    for (const PromoCategory& category : promoCategories)
        for (const int promo : category.promoLib) {
            SCOPED_TRACE(promo);
            // gamMode stays as Scene makes it. With a Career set, speeches may turn people and
            // move money, as other tests here show.
            Scene game(4);
            game.no_refs = 0;
            game.gamDate = today;
            // Neither 0 nor an answer of 1 or -1, so clearing the entry is noticed as well as
            // writing to it.
            game.gamPromoVariable[today] = about;
            const int money = game.gamBank;
            TriggerPromo(game, promo);
            Hear(game);
            EXPECT_EQ(game.gamPromoVariable[today], about);
            EXPECT_EQ(game.gamBank, money);
            for (const PlayerRecord& body : game.players) {
                const CharacterRecord& person = game.characters[body.pChar];
                EXPECT_EQ(person.charHeel, Alignment::Face);
                for (const int known : person.charRelationship.values) EXPECT_EQ(known, 0);
            }
        }
}

TEST(Speeches, OfChampionsPutATitleShotAtStake) {
    // The first pair fixes the element type, and the other braces are converted to it.
    for (const auto& [promo, stake] : {std::pair{202, Reward::WorldShot}, {203, Reward::InterShot}, {204, Reward::TagShot}}) {
        Scene game;
        game.no_refs = 0;
        TriggerPromo(game, promo);
        Hear(game);
        EXPECT_EQ(game.matchReward, stake);
    }
}

TEST(Speeches, AboutMoneyMoveItAtOnceOrKeepTheAnswerForTheMatch) {
    constexpr int yes = 1, no = -1, tonight = 1, hisWorth = 300, othersWorth = 1000;
    // What is paid is twice somebody's worth: the opponent's for 239, 2 * 1000 = 2000, and his own
    // for 242, 2 * 300 = 600. 240 and 241 cost nothing at once but keep the answer for the day,
    // and 242 keeps 0 whatever he says.
    const struct { int promo, answer, paid, kept; } offers[] = {
        {239, yes, 2 * othersWorth, yes}, {239, no, 0, no}, {240, yes, 0, yes}, {240, no, 0, no},
        {241, yes, 0, yes}, {241, no, 0, no}, {242, yes, 2 * hisWorth, 0}, {242, no, 0, 0}};
    for (const auto& offer : offers) {
        SCOPED_TRACE(offer.promo);
        Scene game;
        game.gamMode = Career::Wrestler;
        game.no_refs = 0;
        game.gamChar = 1, game.gamDate = tonight, game.gamOpponent[tonight] = 2, game.gamBank = 0;
        game.characters[1].charWorth = hisWorth, game.characters[2].charWorth = othersWorth;
        TriggerPromo(game, offer.promo);
        while (game.negStage != TalkStage::Choice) ManagePromos(game);
        // Stands in for the player's choice, once the talk has come to it; Hear then plays the
        // rest with that answer.
        game.negVerdict = offer.answer;
        Hear(game);
        // The bank began at 0, so whatever was paid shows as a debt.
        EXPECT_EQ(game.gamBank, -offer.paid);
        EXPECT_EQ(game.gamPromoVariable[tonight], offer.kept);
    }
}

TEST(Speeches, AreNotSkippedByAKeyThatWasHeldInTheFightBeforeThem) {
    Scene game;
    game.optControl = Scheme::Buttons;
    const auto listen = [&](int key) {
        game.keyZ = key;
        for (int frame = 0; frame < 90; ++frame, --game.keytim) ManagePromos(game);
        return game.promoPage;
    };
    TriggerPromo(game, 251);
    EXPECT_EQ(listen(1), 1) << "he was running";
    // The release is the point. A key held since before the speech must leave page 1 standing for
    // 90 frames, while a press after letting go must turn more than one page in the same time.
    listen(0);
    const int page = game.promoPage;
    EXPECT_GT(listen(1), page + 1) << "now he wants to go on";
}

TEST(Speeches, AreNotSkippedByAThumbThatOnlyWalks) {
    Scene game;
    game.optControl = Scheme::Buttons;
    game.optDevice = Device::Android;
    // The place of the arrow is read from gDirection below, so the controls have to be loaded
    // first.
    LoadVirtualControls(game);
    const auto tap = [&](double x, double y) {
        game.cMouseSX = x, game.cMouseSY = y;
        for (int frame = 0; frame < 90; ++frame, --game.keytim) {
            // One tap in every tenth frame, nine in a call, all starting at the same spot.
            game.cClick = frame % 10 == 0 ? -1 : 0;
            ManagePromos(game);
        }
        return game.promoPage;
    };
    TriggerPromo(game, 251);
    EXPECT_EQ(tap(game.gDirection[1]->x, game.gDirection[1]->y - 45), 1) << "on the upper arrow";
    EXPECT_GT(tap(game.screenWidth / 2.0, 100), 2) << "in the middle";
}
