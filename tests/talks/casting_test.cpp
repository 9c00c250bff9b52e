/*
 * Checks whom CastActors puts into the four places of a speech, given its number and the state of
 * the match or the career. Cast runs it and hands back the places as an array, with 0 for an empty
 * one. TagScene supplies full sides and a referee, while the plain Scene with two people shows
 * what happens when a part cannot be filled.
 */
#include "promos/casting.h"
#include "promos/promo_catalogue.h"
#include "scene.h"

namespace {

/// Two sides of two, a referee.
struct TagScene : Scene {
    TagScene() : Scene(5) {
        no_wrestlers = 4;
        no_refs = 1;
        matchTeams = Teams::Tag;
        // Bodies 1 and 2 form team 1, bodies 3 and 4 team 2; the referee keeps 5, a team of his
        // own.
        for (PlayerRecord& body : players) body.pTeam = body.id <= 2 ? 1 : body.id <= 4 ? 2 : body.id;
        players[5].pRole = Role::Referee;
    }
};

std::array<int, 4> Cast(GameState& game, int promo) {
    CastActors(game, promo);
    return {game.promoActor[1], game.promoActor[2], game.promoActor[3], game.promoActor[4]};
}

}  // namespace

TEST(Casting, TakesStarAndEnemyAndThoseWhoStandWithThem) {
    constexpr int rules = 201, corrupt = 206, pair = 218, oddCouple = 221, outnumbered = 222, introduction = 277, unknown = 345;
    const struct { int promo; std::array<int, 4> actors; } rows[] = {
        {rules, {5, 0, 0, 0}}, {corrupt, {1, 5, 0, 0}}, {pair, {1, 2, 0, 0}}, {oddCouple, {1, 2, 3, 0}}, {outnumbered, {1, 3, 4, 0}},
        {introduction, {1, 3, 5, 0}}, {unknown, {1, 3, 0, 0}}, {0, {0, 0, 0, 0}}};
    // All rows share one scene, so a cast must also clear the one before: the last row expects
    // four zeros right after 1 and 3 were on.
    TagScene game;
    for (const auto& row : rows) EXPECT_EQ(Cast(game, row.promo), row.actors) << row.promo;
}

TEST(Casting, FallsBackWhereNobodyFits) {
    constexpr int rules = 201, pair = 218;
    Scene game;
    game.no_refs = 0;
    // A missing partner is replaced by the speaker himself, a missing referee by body 2, so the
    // first place is never empty here.
    EXPECT_EQ(Cast(game, pair), (std::array{1, 1, 0, 0})) << "he has nobody beside him";
    EXPECT_EQ(Cast(game, rules), (std::array{2, 0, 0, 0})) << "there is no referee";
}

TEST(Casting, AWeeksSpeechMayBeTheOpponents) {
    constexpr int weeks = 216, angle = 305;
    Scene game;
    game.gamMode = Career::Wrestler;
    // With character 2 as the player, the order 2, 1 cannot come from plain counting.
    game.gamChar = 2;
    game.gamOpponent[game.gamDate] = 1;
    game.gamPromo[game.gamDate] = weeks;
    EXPECT_EQ(Cast(game, weeks), (std::array{2, 1, 0, 0}));
    game.gamPromoPerspective[game.gamDate] = -1;
    EXPECT_EQ(Cast(game, weeks), (std::array{1, 2, 0, 0}));
    EXPECT_EQ(Cast(game, angle), (std::array{2, 1, 0, 0})) << "only the booked one is turned round";
}
