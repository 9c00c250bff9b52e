/*
 * Rates a match while it runs. InitialRatings sets the starting score from the popularity of those
 * who take part, and MonitorEntertainment is then called again and again to see how bored the
 * people are, take points away by chance and work out the total. Score and hardcore are sums for
 * the whole match, while entTotal is the share of one worker, so matches of different size can be
 * compared. Once matchState is negative the total stays as it was at that moment.
 */
#include "career/ratings.h"

#include "arena/ring_geometry.h"
#include "career/chemistry.h"
#include "career/ratings_display.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"

namespace {

// Both are meant for one worker: with entWorkers at 2 the score ends at 12,000, and more than
// 1,000 is too hardcore.
constexpr int bestScore = 6000, hardcoreEnough = 500;

bool IsTag(const GameState& game) { return game.matchTeams == Teams::Tag; }
bool IsCountdown(const GameState& game) { return game.matchTeams == Teams::Countdown; }
bool HasStakes(const GameState& game) { return game.matchReward > 0 && game.matchReward != Reward::Trophy; }

bool TakesSeveralFalls(const GameState& game) {
    // Best of three counts here only without smashes and with count-outs no stricter than slow.
    const bool twoOfThree = game.matchType == Aim::BestOfThree && game.matchSmashes == 0 && game.matchCountOuts <= CountOuts::Slow;
    return twoOfThree || game.matchType == Aim::MostFalls || game.matchType == Aim::LastFall;
}

// ---- What the people hope for ----

int CountWorkers(const GameState& game) {
    // Divides the score, so more workers make a good total harder. Two men over several falls
    // count as 3, a tag match as 4 at most, a countdown of 30 as 15, and nothing as fewer than 2.
    int workers = game.no_wrestlers + (TakesSeveralFalls(game) ? 1 : 0);
    if (IsTag(game)) workers = std::min(workers, 4);
    if (IsCountdown(game)) workers = game.no_wrestlers / 2;
    return std::max(workers, 2);
}

int Hype(const GameState& game) {
    // Two men with popularity 80 and 60 bring it to 2,400; a feud of 50 makes it 2,500, and stakes
    // 2,750.
    int hype = 1000;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) hype += Whole(game.players[slot].pPop) * 10;
    if (IsCountdown(game) && game.no_wrestlers > 2) hype /= 2;
    // The more men, the less each of them adds: four give 125 percent of the sum, six about 92.
    if (IsTag(game) && game.no_wrestlers > 3) hype = Whole(hype / 100.0 * (25 + 4.0 / game.no_wrestlers * 100));
    if (TakesSeveralFalls(game) && !IsTag(game)) hype = Whole(hype * 1.25);
    hype += 2 * game.entFeud;
    return HasStakes(game) ? Whole(hype * 1.1) : hype;
}

/// How seldom they get bored: the better those in the ring, the longer it lasts.
int Potential(const GameState& game) {
    int potential = 0, men = 0;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        const PlayerRecord& body = game.players[slot];
        if (body.pActive <= 0 || body.pEliminated > 0 || !LegalMan(game, body)) continue;
        // A man with popularity 80 adds 75, one with 60 adds 65; without a feud or stakes the two
        // average 70. The mean is taken at the end, so more men do not raise it.
        potential = Whole(potential + 35 + body.pPop / 2.0);
        men += 1;
    }
    potential = Whole(potential + game.entFeud / 10.0);
    if (HasStakes(game)) potential = Whole(potential * 1.05);
    // With nobody legal in the match the divisor is still 1.
    return std::min(potential / std::max(men, 1), 90);
}

// ---- Boredom ----

bool IsLastMinute(const GameState& game) { return game.matchMins == game.matchTimeLim - 1; }

bool BrawlsInsteadOfTagging(const GameState& game) {
    if (!IsTag(game) || game.matchState <= 0 || game.teams[1].teamSize + game.teams[2].teamSize < 4) return false;
    // A team without a legal man has nobody to be outside, and 0 must not be looked up among the
    // players.
    const auto isOut = [&](int team) { return game.teams[team].teamLegal > 0 && !InsideRing(game, game.players[game.teams[team].teamLegal]); };
    return FindChaos(game) || isOut(1) || isOut(2);
}

/// Beginners are forgiven more while they fight themselves.
bool IsForgiven(const GameState& game) {
    const bool fights = game.optControl > 0 && game.matchPlayer > 0 && LegalMan(game, game.players[game.matchPlayer]);
    return (game.matchActive <= 2 || IsTag(game)) && game.optLevel <= Level::Easy && fights;
}

int Boredom(const GameState& game) {
    const bool watches = game.optControl == Scheme::Computer && (game.no_wrestlers == 2 || IsTag(game));
    int bored = game.entLevel + game.optLength - watches - IsForgiven(game);
    // Each condition that holds adds one. A total of 6,500 counts twice, being above 4,500 and
    // above the best score.
    bored += (game.entChemistry == 0) + (game.entClose == 0) + (game.entTotal >= 4500) + (game.entTotal > bestScore) + IsTooHardcore(game);
    bored += BrawlsInsteadOfTagging(game);
    // Crowded matches tire sooner: four active men add 1, six add 2.
    if (game.matchActive >= 4 && !IsTag(game)) bored += game.matchActive / 2 - 1;
    return bored;
}

/// The minutes after which a match begins to bore.
int Patience(const GameState& game) {
    const bool eliminates = game.matchType == Aim::Elimination && game.no_wrestlers >= 4 && game.matchCountOuts != CountOuts::Elimination && game.matchSmashes == 0;
    int minutes = game.optLength + 1 + (IsTag(game) && game.no_wrestlers >= 4) + TakesSeveralFalls(game);
    // Replaces the minutes above: with a length of 2, six men have 2 + 3 = 5.
    if (eliminates) minutes = game.optLength + game.no_wrestlers / 2;
    // Half the time limit is the most: a limit of 5 leaves 2 minutes, even if the length would
    // allow 4.
    if (!IsCountdown(game) && game.matchTimeLim > 1) minutes = std::min(minutes, game.matchTimeLim / 2);
    return minutes;
}

void FindBoredom(GameState& game) {
    game.entBored = Boredom(game);
    game.entBoreTim = Patience(game);
    // One more when patience is over and another at twice that time, but not in the last minute,
    // when the end is near.
    if (!IsLastMinute(game)) game.entBored += (game.matchMins >= game.entBoreTim) + (game.matchMins >= 2 * game.entBoreTim);
    if (game.matchPromo > 0) game.entBored = 0;
}

// ---- The score ----

void LoseInterest(GameState& game) {
    constexpr int longMatch = 3;
    // The higher the potential, the rarer a loss: with boredom 3 and potential 70 only the rolls 0
    // to 3 out of 71 cost points. Below 0 boredom costs nothing.
    const int roll = Rnd(game, 0, game.entPotential);
    if (roll <= game.entBored) {
        // Better matches lose more at a time: a total of 1,500 costs 40 points, or 30 in a long
        // match.
        const int loss = Whole(35 + game.entTotal / 300.0);
        game.entScore -= game.optLength == longMatch ? Whole(loss * 0.75) : loss;
    }
    // Cools down whether they are bored or not, by 1 and a hundredth: 200 becomes 197.
    if (roll <= 1) game.entHardcore = Whole(game.entHardcore - 1 - game.entHardcore / 100);
    game.entHardcore = std::max(game.entHardcore, 0.0);
}

/// Fractions of what was earned in a frame are lost.
void KeepWithinBounds(GameState& game) {
    // While matchState is 0 the score cannot sink below the hype it began with.
    if (game.matchState == 0) game.entScore = std::max<double>(game.entScore, game.entHype);
    game.entScore = std::clamp(Whole(game.entScore), 0, bestScore * game.entWorkers);
    game.entHardcore = Whole(game.entHardcore);
}

/// What counts once the bell has rung is the score of that moment.
void CountTotal(GameState& game) {
    game.entTotal = Whole(game.entScore / std::max(game.entWorkers, 1));
    if (game.matchState >= 0) return;
    // Below 0 means that no final score was taken yet, so only the first call after the end stores
    // one.
    if (game.entEndScore < 0) game.entEndScore = game.entTotal;
    game.entTotal = game.entEndScore;
}

}  // namespace

bool IsTooHardcore(const GameState& game) { return game.entHardcore > hardcoreEnough * game.entWorkers; }

// Each 500 points make a step: 3,200 is a 6, anything below 1,000 a 1, and 5,000 or more a 10.
int GetMatchRating(int score) { return std::clamp(score / 500, 1, 10); }

void InitialRatings(GameState& game) {
    HangRatings(game);
    game.entWorkers = CountWorkers(game);
    FindChemistry(game);
    game.entHype = Hype(game);
    game.entScore = game.entHype;
    game.entHardcore = 0;
    game.entTotal = 0;
    // A mark for CountTotal that the end has not come; 0 would pass for a real final score.
    game.entEndScore = -1;
}

// The order matters: boredom looks at closeness and chemistry, the loss of interest at boredom and
// potential, and the total is taken from the score after it was bounded. Boredom itself still sees
// the total of the call before.
void MonitorEntertainment(GameState& game) {
    FindClose(game);
    FindChemistry(game);
    // After the end the last potential stays, as it depends on who is still active and legal.
    if (game.matchState >= 0) game.entPotential = Potential(game);
    FindBoredom(game);
    LoseInterest(game);
    KeepWithinBounds(game);
    CountTotal(game);
    RunRatingsDisplay(game);
}
