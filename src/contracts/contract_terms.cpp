/*
 * Turns a character's stats into a weekly price and the price into contract terms. CalculateWorth
 * sets the base, ContractFilter scales it by the length and ClauseFilter takes off for each clause
 * held; GenerateContract applies them in that order, because each works on the result of the one
 * before. What a house grants comes from its policy first and from popularity second, by way of
 * ClauseEntitled.
 */
#include "contracts/contract_terms.h"

#include "career/titles.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int leastWorth = 100;

// The test of charFed comes first so that feds is not read at a negative index.
bool IsBookerOfOwn(const GameState& game, const CharacterRecord& person) {
    return person.charFed >= 0 && game.feds[person.charFed].fedBooker == person.id;
}

int DrawWeeks(GameState& game, int fed) {
    const int weeks = Rnd(game, 8, 48);
    if (fed <= 0) return weeks;
    if (game.feds[fed].fedPolicy == Policy::ShortContracts) return Rnd(game, 4, 24);
    return game.feds[fed].fedPolicy == Policy::LongContracts ? Rnd(game, 24, 48) : weeks;
}

void DrawClauses(GameState& game, CharacterRecord& person, int fed) {
    for (int clause = 1; clause <= 3; ++clause) {
        // With even draws a clause comes up 1 time in 4, or 3 in 8 for somebody entitled, who may
        // add 1 to his luck. A policy of the house then overrides the draw.
        const int luck = Rnd(game, -2, 1);
        person.charClause[clause] = luck + Rnd(game, 0, ClauseEntitled(game, person.id, clause, fed)) >= 1;
        const int policy = fed > 0 ? PolicyOnClause(game, fed, clause) : 0;
        if (policy != 0) person.charClause[clause] = policy > 0;
    }
}

}  // namespace

int StatAverage(const GameState& game, int character, int bias) {
    const auto& stats = game.characters[character].charStat;
    int sum = 0;
    for (int stat = Stat::Popularity; stat <= Stat::Toughness; ++stat) sum += stats[stat];
    return bias > 0 ? (sum + 4 * stats[bias]) / 9 : sum / 5;
}

int PhysicalAverage(const GameState& game, int character) {
    const auto& stats = game.characters[character].charStat;
    int sum = 0;
    for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) sum += stats[stat];
    return sum / 5;
}

int CalculateWorth(const GameState& game, int character) {
    const CharacterRecord& person = game.characters[character];
    const int chunk = std::max(StatAverage(game, character, 1) - 40, 15), title = TitleHolder(game, character);
    // An average of 70 leaves 30, and 27000 / 15 makes 1800; 55 or less counts as 15 and makes
    // 225. The factors below multiply, so a World title lifts 1800 to 2700.
    int worth = chunk * chunk * chunk / 15;
    const auto times = [&](double factor, bool holds) {
        if (holds) worth = Whole(worth * factor);
    };
    times(0.5, person.charFed == Fed::School);
    times(1.5, person.charFed == Fed::Hollywood);
    times(0.75, person.charInjured > Injury::None);
    times(1.5, title == Belt::World);
    times(1.25, title == Belt::Inter || title == Belt::Tag);
    times(1.5, IsBookerOfOwn(game, person));
    return std::max(Whole(RoundOff(worth, 10)), leastWorth);
}

int ContractFilter(int sum, int weeks) {
    // 24 weeks are neutral. 12 weeks give (24 - 4) / 24, so 1000 falls to 833; 48 weeks give 30 /
    // 24, so it rises to 1250.
    const double factor = weeks < 24 ? (24 - (24 - weeks) / 3.0) / 24 : (24 + (weeks - 24) / 4.0) / 24;
    return Rounded(sum * factor);
}

int PolicyOnClause(const GameState& game, int fed, int clause) {
    const int policy = game.feds[fed].fedPolicy;
    // Policies lie in pairs, withheld then granted, in the order of the clauses, and the enum must
    // keep that order: clause 2 is at +2 and +3.
    const int withheld = Policy::NoCreativeControl + 2 * (clause - 1);
    return policy == withheld ? -1 : policy == withheld + 1 ? 1 : 0;
}

bool ClauseEntitled(const GameState& game, int character, int clause, int promotion) {
    if (clause < Clause::CreativeControl || clause > Clause::HealthCover) return false;
    const int policy = PolicyOnClause(game, promotion, clause);
    return policy != 0 ? policy > 0 : game.characters[character].charStat[Stat::Popularity] >= game.feds[promotion].fedPop;
}

int ClauseFilter(const GameState& game, int character, int sum, int clauseA, int clauseB, int clauseC, int promotion) {
    // A clause he is not entitled to costs double. All three take 1000 down to 650 if he is
    // entitled to them and to 300 if not.
    constexpr double entitled[] = {0.1, 0.2, 0.05}, demanded[] = {0.2, 0.4, 0.1};
    double factor = 1;
    const int held[] = {clauseA, clauseB, clauseC};
    for (int clause = 1; clause <= 3; ++clause)
        if (held[clause - 1] > 0) factor -= (ClauseEntitled(game, character, clause, promotion) ? entitled : demanded)[clause - 1];
    return Rounded(sum * factor);
}

void WorkFreely(CharacterRecord& person) {
    person.charContract = person.charSalary = 0;
    person.charClause = {{0, 1, 0, 0}};
}

void GenerateContract(GameState& game, int character) {
    CharacterRecord& person = game.characters[character];
    const int fed = person.House();
    person.charContract = DrawWeeks(game, fed);
    const double base = CalculateWorth(game, character) * (0.5 + game.random.Real() / 2);
    DrawClauses(game, person, fed);
    const auto& clause = person.charClause;
    const int pay = ClauseFilter(game, character, ContractFilter(Whole(base), person.charContract), clause[1], clause[2], clause[3], fed);
    person.charSalary = fed > 0 && game.feds[fed].fedPolicy == Policy::PaidUpFront ? 0 : Whole(RoundOff(pay, 100));
    // Only now may the weeks go to 0, as the pay above was scaled by the weeks drawn.
    if ((fed == Fed::School || fed == Fed::Hollywood) && !IsBookerOfOwn(game, person)) person.charContract = 0;
    if (fed == Fed::School && !IsBookerOfOwn(game, person)) WorkFreely(person);
    if (game.gamMode == Career::Booker && character == game.gamChar) WorkFreely(person);
}
