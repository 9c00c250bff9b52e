/*
 * Plays speeches by their number in a fresh Scene per table row and checks what they leave behind.
 * TriggerPromo starts a speech, ManagePromos moves it on by a frame, and Hear repeats that until
 * matchPromo is back at 0. The first test follows a match rule before, during and after the
 * speech; the second counts spoken pages and looks at promoNonsense.
 */
#include <set>

#include "promos/speech.h"
#include "scene.h"

namespace {

/// To its end; the pages on which somebody said something.
std::set<int> Hear(GameState& game) {
    // A speech that hangs fails the check below instead of stopping the whole run.
    constexpr int longEnough = 2000;
    std::set<int> pages;
    for (int frame = 0; frame < longEnough && game.matchPromo > 0; ++frame) {
        ManagePromos(game);
        // A line stays for many frames, but the set counts its page once; a page without words is
        // not counted.
        if (!game.promoLineA.empty()) pages.insert(game.promoPage);
    }
    EXPECT_EQ(game.matchPromo, 0) << "it never ends";
    return pages;
}

}  // namespace

TEST(Speeches, ChangeTheRulesWhenTheyAreOverExceptThatMoreFallsAreAgreedAtOnce) {
    // The pointer to a member lets one loop watch a different rule in each row.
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
        // One frame is enough to tell the two kinds apart: 251 has already made best of three out
        // of first fall, while 262 still shows Strict and turns to Hardcore at the end.
        ManagePromos(game);
        EXPECT_EQ(game.*speech.rule, speech.during);
        Hear(game);
        EXPECT_EQ(game.*speech.rule, speech.after);
    }
}

TEST(Speeches, ThatMockAPartnerAreNonsenseWhereHeIsNobodyOrTheSpeaker) {
    constexpr int somebody = 9, speaker = 2;
    // The number of pages depends on the teams alone, 3 or 4; a partner of 0 or the speaker
    // himself changes the nonsense, not the length.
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
