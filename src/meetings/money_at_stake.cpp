/*
 * Works out the sum a meeting is about, from the worth, wages or fame of those concerned and often
 * a random factor, with one calculation for a booker's career and one for a wrestler's. The result
 * is rounded to hundreds.
 */
#include "meetings/money_at_stake.h"

#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"

namespace {

int OfWrestler(GameState& game) {
    int money = Whole(game.characters[game.gamChar].charWorth * (0.5 + game.random.Real()));
    if (game.fed == Fed::School) money /= 2;
    using namespace WrestlersTopic;
    return IsAbout(game, {FasterHealing, Surgery, Advert, Rights}) ? money * 2 : money;
}

/// What a house of that name can ask for.
int OfBrand(GameState& game) {
    // A fame of 80 gives 80 * 80 * 8 = 51200, and a random 0.5 makes that 51200 * 0.75 = 38400.
    const int fame = game.feds[game.fed].fedPop;
    return Whole(Whole(fame * fame * (fame / 10.0)) * (0.25 + game.random.Real()));
}

int OfBooker(GameState& game) {
    using namespace BookersTopic;
    const CharacterRecord& visitor = game.characters[game.negChar];
    int money = Whole(visitor.charWorth * (0.5 + game.random.Real()));
    if (visitor.charFed == Fed::School) money /= 2;
    // From here on a matching topic replaces or halves the sum drawn above, so these lines must
    // follow it.
    if (IsAbout(game, {Takeover})) money = 2 * CountWages(game, game.fed);
    if (IsAbout(game, {Painkillers})) money /= 2;
    if (IsAbout(game, {Damages, Grievance, Bail, Rights, MissionTopic::Met})) money = OfBrand(game);
    if (IsAbout(game, {Release})) money = std::max(visitor.charSalary, visitor.charWorth) * visitor.charContract;
    return money;
}

}  // namespace

int MoneyAtStake(GameState& game) { return Whole(RoundOff(game.gamMode == Career::Booker ? OfBooker(game) : OfWrestler(game), 100)); }
