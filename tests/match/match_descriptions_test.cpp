/*
 * Turns rows of data into small matches and compares the words that describe them with the
 * expected ones. Prepare builds the state for a row in a fixed order: mode and cast limit, preset,
 * size, gimmick, then bodies and their roles. The tests then read it through DescribeMatch,
 * DescribeGimmick and DescribeRules. Each case starts from a fresh GameState, so nothing set for
 * one row can colour the caption of the next.
 */
#include "match/match_descriptions.h"

#include <gtest/gtest.h>

#include <functional>

#include "core/game_state.h"
#include "match/match_rules.h"

namespace {

// A zero for wrestlers keeps the size that the preset brings, so a row spells out a number just
// where it departs from that.
struct Match {
    int preset, wrestlers = 0, gimmick = 0, mode = Career::None;
    // Runs last in Prepare, so what it sets wins over the preset, the gimmick and the roles handed
    // out there.
    std::function<void(GameState&)> then{};
};

/// A plain arena, an ordinary referee.
GameState& Prepare(GameState& game, const Match& match) {
    // Mode and cast limit must stand before the preset is applied. A limit of 50 leaves room for
    // the largest row, the battle royal of ten, which a lower one would shrink.
    game.gamMode = match.mode;
    game.optCastLimit = 50;
    GetMatchRules(game, match.preset);
    if (match.wrestlers > 0) ChangeMatchSize(game, match.wrestlers);
    AddGimmick(game, match.gimmick);
    // Counted after size and gimmick, since both can change the number of people.
    game.players.SetCount(game.no_plays);
    for (PlayerRecord& body : game.players) {
        // Body n plays character n, so a row can name a character by his slot. In a one-on-one, 1
        // and 2 become wrestlers and 3 the referee.
        body.pChar = body.id;
        game.characters[body.id].charRole = body.id <= game.no_wrestlers ? Role::Wrestler : Role::Referee;
    }
    if (match.then) match.then(game);
    return game;
}

}  // namespace

TEST(MatchDescriptions, NameTheMatch) {
    // Training is called "Confrontation" by default; card 1 with segment 3 makes it a lesson with
    // a name of its own.
    const auto lesson = [](GameState& game) { game.gamCard = 1, game.gamSegment = 3; };
    // The name depends on the mode as well as on the size: four men under the one-on-one preset
    // are a "Fatal Fourway" outside a career, but a "4 Way" in a wrestler's.
    const struct { Match match; const char* name; } rows[] = {
        {{Preset::OneOnOne}, "One On One"}, {{Preset::OneOnOne, 4}, "Fatal Fourway"}, {{Preset::OneOnOne, 4, 0, Career::Wrestler}, "4 Way"},
        {{Preset::TagTeam}, "Tag Team"}, {{Preset::TagTeam, 6}, "6 Man Tag Team"}, {{Preset::BattleRoyal}, "10 Man Battle Royal"},
        {{Preset::ShootFight}, "Shoot Fight"}, {{Preset::SumoContest}, "Sumo Contest"}, {{Preset::IronMan}, "Ironman"},
        {{Preset::IronMan, 0, 0, Career::Wrestler}, "Iron Man"}, {{Preset::Training}, "Confrontation"}, {{Preset::Training, 0, 0, Career::None, lesson}, "Grapple Training"},
        {{Preset::TripleThreat}, "Triple Threat"}, {{Preset::Handicap}, "Handicap"}, {{Preset::War, 8}, "8 Man War"}, {{Preset::BestOfThree, 5}, "5 Way Best Of Three"}};
    for (const auto& row : rows) {
        GameState game;
        EXPECT_EQ(DescribeMatch(Prepare(game, row.match)), row.name);
    }
}

TEST(MatchDescriptions, CaptionWhatIsSpecial) {
    constexpr int hardcore = 1, cage = 3, themed = 103, ropelessCage = 26;
    // The inner function copies both numbers, because it runs later, inside Prepare, when
    // references to these parameters would be dangling.
    const auto things = [](int item, int weapon) { return [=](GameState& game) { game.itemSelection = item, game.weapSelection = weapon; }; };
    // The caption is built from the belt's own name: "World" in promotion 2 becomes "World
    // Championship".
    const auto belt = [](GameState& game) { game.fed = 2, game.feds[2].fedBeltName[1] = "World", game.matchReward = Reward::World; };
    // Character 2 is in the match and holds a title of his own promotion, so it is worth saying
    // that the title is not at stake.
    const auto champion = [](GameState& game) { game.matchReward = Reward::NonTitle, game.characters[2].charFed = 3, game.feds[3].fedChamp[Title::Inter] = 2; };
    const auto guest = [](GameState& game) { game.characters[3].charRole = Role::Wrestler; };
    // Weapon 28 reads "Exploding" without an item, but "Explosives" when it follows item 9 in a
    // pair. The plain match expects an empty caption.
    const struct { Match match; const char* caption; } rows[] = {
        {{Preset::OneOnOne}, ""}, {{Preset::OneOnOne, 0, hardcore}, "Hardcore"}, {{Preset::OneOnOne, 0, hardcore, Career::Wrestler}, "Hardcore"},
        {{Preset::OneOnOne, 0, cage, Career::None, [](GameState& game) { game.arenaCrowd = 0; }}, "Steel Cage"}, {{Preset::OneOnOne, 0, ropelessCage}, "Ropeless Cage"},
        {{Preset::CountdownBattleRoyal}, "Countdown"}, {{Preset::OneOnOne, 0, themed, Career::None, things(1, 5)}, "Tables and Steel Chairs"},
        {{Preset::OneOnOne, 0, 0, Career::None, things(0, 28)}, "Exploding"}, {{Preset::OneOnOne, 0, 0, Career::None, things(9, 28)}, "Christmas Trees and Explosives"},
        {{Preset::OneOnOne, 0, 0, Career::Booker, belt}, "World Championship"}, {{Preset::OneOnOne, 0, 0, Career::Booker, champion}, "Non Title"},
        {{Preset::OneOnOne, 0, 0, Career::None, guest}, "Guest Referee"}};
    for (const auto& row : rows) {
        GameState game;
        EXPECT_EQ(DescribeGimmick(Prepare(game, row.match)), row.caption);
    }
}

TEST(MatchDescriptions, ExplainTheRules) {
    const struct { int preset; const char *first, *second; } rows[] = {
        {Preset::OneOnOne, "The first wrestler to score a pin or submission will win.", "The action must stay inside the ring and rules will be enforced."},
        {Preset::BestOfThree, "The first wrestler to score 2 falls will win.", "The action must stay inside the ring and rules will be enforced."},
        {Preset::IronMan, "The wrestler that scores the most falls in 10mins will win.", "The action must stay inside the ring and rules will be enforced."},
        {Preset::ShootFight, "Opponents can be defeated by submission, knock-out, or stoppage.", "The action must stay inside the ring and rules will be enforced."},
        {Preset::BattleRoyal, "Wrestlers that are thrown out to the floor will be eliminated.", "Falls count anywhere and there are no disqualifications."},
        {Preset::FistFight, "Wrestlers found to have no health will be eliminated.", "Grappling is forbidden and only strikes may be used."},
        {Preset::CountdownBattleRoyal, "Wrestlers that are thrown out to the floor will be eliminated.", "A new wrestler will enter the match every minute."},
        {Preset::CountdownElimination, "Wrestlers can be eliminated by pin or submission.", "A new wrestler will enter the match every 2 minutes."}};
    for (const auto& row : rows) {
        GameState game;
        Prepare(game, {row.preset});
        // The second argument picks the sentence: 1 tells how the match is won or people go out, 2
        // how it is fought or how often somebody new comes in.
        EXPECT_EQ(DescribeRules(game, 1), row.first);
        EXPECT_EQ(DescribeRules(game, 2), row.second);
    }
    GameState noLimit;
    Prepare(noLimit, {Preset::IronMan});
    // Must follow Prepare, because the preset brings a limit of 10 minutes that would overwrite an
    // earlier zero.
    noLimit.matchTimeLim = 0;
    EXPECT_EQ(DescribeRules(noLimit, 1), "This match has no aim and will continue until you choose to leave.") << "only the clock could end it";
}
