/*
 * Sets up a deal and keeps its terms in bounds while it is talked over. ContractContext has to run
 * before PrepareContract, because the draws read game.fed and the topic. PrepareContract then
 * fills the neg fields, either with a house's offer to the player or with the terms a booker
 * starts from, and copies them to the negOld fields, against which DealChanged and the judges
 * measure what is asked later. PushLuck takes chances away after a refusal and picks the next
 * stage.
 */
#include "contracts/opening_terms.h"

#include "career/career.h"
#include "career/titles.h"
#include "contracts/contract_terms.h"
#include "contracts/contract_verdict.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "promos/choices.h"

namespace {

constexpr int nearlyFree = 2;  // weeks left

// ---- Why they talk ----

/// Who is less known than the house and holds nothing may be let go.
bool IsLetGo(GameState& game) {
    const CharacterRecord& player = game.characters[game.gamChar];
    const FederationRecord& house = game.feds[game.fed];
    if (player.charStat[Stat::Popularity] >= house.fedPop || TitleHolder(game, game.gamChar) != Belt::None) return false;
    return Rnd(game, 0, 3) == 0 || game.characters[house.fedBooker].charRelationship[Relation::RealEnemy] == game.gamChar;
}

int TopicOfWrestler(GameState& game) {
    const int before = game.gamDate - 1, beaten = game.gamOpponent[before];
    if (game.fed == PlayersHouse(game)) {
        const int topic = game.fed == Fed::Hollywood ? ContractTopic::FilmsAreOver : ContractTopic::Renewal;
        return IsLetGo(game) ? int(ContractTopic::NoRenewal) : topic;
    }
    if (game.fed == Fed::Hollywood) return ContractTopic::Films;
    const bool beatTheirs = beaten > 0 && game.characters[beaten].charFed == game.fed && game.gamResult[before] > 0;
    return beatTheirs ? ContractTopic::BeatTheirs : ContractTopic::Offer;
}

int TopicOfBooker(const GameState& game) {
    const CharacterRecord& other = game.characters[game.negChar];
    if (other.charFed == game.fed) return ContractTopic::Renewal;
    const bool isBound = other.charContract > nearlyFree && game.feds[other.House()].fedBooker != other.id;
    return isBound ? ContractTopic::BuyOut : ContractTopic::Signing;
}

// ---- What a house offers a wrestler ----

int DrawWeeks(GameState& game) {
    int weeks = Rnd(game, 4, 44);
    if (game.feds[game.fed].fedPolicy == Policy::ShortContracts) weeks = Rnd(game, 4, 24);
    if (game.feds[game.fed].fedPolicy == Policy::LongContracts) weeks = Rnd(game, 24, 48);
    if (game.fed == Fed::Hollywood) weeks = Rnd(game, 2, 8);
    // The contract lasts at least until he is fit again, even past the range drawn;
    // KeepTermsWithinBounds later stops it at 48.
    return std::max(weeks, game.characters[game.gamChar].charInjuryTime);
}

void DrawClauses(GameState& game) {
    for (int clause = Clause::CreativeControl; clause <= Clause::HealthCover; ++clause) {
        const int policy = PolicyOnClause(game, game.fed, clause);
        game.negClause[clause] = Rnd(game, -1, 1) == 1;
        if (policy != 0) game.negClause[clause] = policy > 0;
    }
}

/// Quarters of the whole that are paid at once.
int DrawShareAtOnce(GameState& game) {
    // Of the 13 values 9 end at 0, so mostly nothing is paid at once; 1 to 4 have one value each.
    const int quarters = std::max(Rnd(game, -8, 4), 0), policy = game.feds[game.fed].fedPolicy;
    return policy == Policy::PaidUpFront ? 4 : policy == Policy::Salaries ? 0 : quarters;
}

void OfferToPlayer(GameState& game) {
    const int worth = CalculateWorth(game, game.gamChar) * (game.fed == Fed::Hollywood ? 2 : 1);
    game.negWorth = Whole(worth * (0.5 + game.random.Real() / 2));
    // With Real from 0 to 1 the house thinks of half to all of his worth and bases its offer on
    // 0.6 to 1.1 times that, so it may start a little above its own estimate.
    const int base = Whole(game.negWorth * (0.6 + game.random.Real() / 2));
    game.negContract = DrawWeeks(game);
    DrawClauses(game);
    const auto& clause = game.negClause;
    const int salary = ClauseFilter(game, game.gamChar, ContractFilter(base, game.negContract), clause[1], clause[2], clause[3], game.fed);
    const int quarters = DrawShareAtOnce(game);
    // Both sums split the same total: 1000 a week for 20 weeks with one quarter at once makes 5000
    // now and 750 a week.
    game.negPayOff = Whole(RoundOff(Whole(salary * game.negContract * quarters / 4.0), 1000));
    game.negSalary = Whole(RoundOff(Whole(salary * (4 - quarters) / 4.0), 100));
    game.negBuyOut = game.negArriveDelay = 0;
}

// ---- What a booker starts from ----

int PriceOf(const GameState& game, const CharacterRecord& other) { return other.charFed == game.fed || IsApproach(game) ? 0 : BuyOutOf(other); }

int DrawDelay(GameState& game, const CharacterRecord& other) {
    constexpr int longest = 2;
    // With even draws half give 0, three in eight give 1 and one in eight gives 2. A contract
    // about to end must run out first, and injury time or charVacant may lengthen the delay, but
    // not past 2.
    int delay = std::max(Rnd(game, -1, 2), 0);
    if (delay == longest) delay -= Rnd(game, 0, 1);
    if (!IsApproach(game) && other.charContract <= nearlyFree) delay = std::max(delay, other.charContract);
    return std::min(std::max({delay, other.charInjuryTime, other.charVacant}), longest);
}

void DrawWishes(GameState& game, const CharacterRecord& other) {
    const bool isFree = other.charFed == Fed::School, ownsNothing = isFree || other.charFed == Fed::Hollywood;
    for (int clause = Clause::CreativeControl; clause <= Clause::HealthCover; ++clause) {
        game.negClause[clause] = isFree || IsApproach(game) ? 0 : other.charClause[clause];
        const int wish = Rnd(game, -2, 1);
        // Wanted 1 time in 4, or 3 in 8 if he has the clause now. The wish is drawn in a statement
        // of its own, since the operands of + may be evaluated in either order.
        game.negClausePrefer[clause] = wish + (ownsNothing ? 0 : Rnd(game, 0, other.charClause[clause])) >= 1;
    }
    const int share = Rnd(game, -3, 1);
    // -1 stands for wanting no lump sum, 0 for no preference, and above 0 it is the share of
    // negMax he wants at once, from a quarter to all.
    game.negPayOffPrefer = share == 0 ? -1 : share == 1 ? 0.25 * Rnd(game, 1, 4) : 0;
    // Needs negWorth and negContract, so the caller must set them first.
    if (game.gamBank < game.negWorth * game.negContract * game.negPayOffPrefer) game.negPayOffPrefer = 0;
}

void StartFromPresent(GameState& game) {
    const CharacterRecord& other = game.characters[game.negChar];
    game.negBuyOut = game.negPayOff = PriceOf(game, other);
    game.negArriveDelay = DrawDelay(game, other);
    const int worth = CalculateWorth(game, game.negChar) / (IsApproach(game) ? 2 : 1);
    game.negWorth = Whole(worth * (0.5 + game.random.Real() / 2));
    game.negSalary = IsApproach(game) ? 0 : other.charSalary;
    game.negContract = other.charFed == Fed::Hollywood ? 12 : 24;
    DrawWishes(game, other);
}

}  // namespace

int BuyOutOf(const CharacterRecord& person) {
    if (person.charContract <= nearlyFree) return 0;
    // 10 weeks at 800 cost 8000; without a salary his worth takes its place.
    return person.charContract * (person.charSalary > 0 ? person.charSalary : person.charWorth);
}

void ContractContext(GameState& game) {
    game.fed = Books(game) ? PlayersHouse(game) : game.characters[game.negChar].House();
    if (game.negTopic == ContractTopic::None) game.negTopic = Books(game) ? TopicOfBooker(game) : TopicOfWrestler(game);
}

void PrepareContract(GameState& game) {
    if (Books(game)) StartFromPresent(game);
    else OfferToPlayer(game);
    KeepTermsWithinBounds(game);  // else the first offer would count as changed
    game.negOldPayOff = game.negPayOff;
    game.negOldSalary = game.negSalary;
    game.negOldContract = game.negContract;
    game.negOldClause = game.negClause;
    game.negStage = game.negVerdict = game.negChangeTim = game.negSignTim = game.negChanged = 0;
    // With 0 or 1 drawn, the judges may give in at the first refusal already.
    game.negChances = Rnd(game, 0, Books(game) ? 10 : 8);
}

bool DealChanged(const GameState& game) {
    for (int clause = Clause::CreativeControl; clause <= Clause::HealthCover; ++clause)
        if (game.negClause[clause] != game.negOldClause[clause]) return true;
    return game.negPayOff != game.negOldPayOff || game.negSalary != game.negOldSalary || game.negContract != game.negOldContract;
}

void PushLuck(GameState& game, int decrement) {
    // A decrement of 0 or less uses up all chances and ends the talk.
    game.negChances = decrement > 0 ? game.negChances - decrement : 0;
    NextStage(game, game.negChances > 0 ? TalkStage::ContractForm : TalkStage::ClosingWords);
}

void KeepTermsWithinBounds(GameState& game) {
    constexpr int mostAtOnce = 1'000'000, mostAWeek = 100'000, longest = 48;
    game.negPayOff = std::min(game.negPayOff, mostAtOnce);
    // The buy-out lifts the sum before the bank caps it: with 8000 wanted and 5000 in the bank it
    // ends at 5000, which JudgeAsWrestler can refuse with DoesNotCoverBuyOut. A bank below 0 is
    // caught by the next line.
    if (Books(game)) game.negPayOff = std::min(std::max(game.negPayOff, game.negBuyOut), game.gamBank);
    game.negPayOff = std::max(game.negPayOff, 0);
    game.negSalary = std::clamp(game.negSalary, 0, mostAWeek);
    game.negContract = std::clamp(game.negContract, 1, longest);
}
