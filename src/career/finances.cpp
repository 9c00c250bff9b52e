/*
 * Works out the week's money into gamFinances, first the gate and then the lines of a wrestler or
 * a booker. Column 1 holds the amounts; for the balance, column 0 keeps the bank as it was and
 * column 1 what it will be, while gamBank itself is left alone. The sheet must be cleared first,
 * because a booker's wages are added up line by line, and the crowd must be counted before his
 * profit, which starts from the gate.
 */
#include "career/finances.h"

#include "arena/prop_kinds.h"
#include "career/schedule.h"
#include "core/game_state.h"
#include "core/helpers.h"

bool IsForCharity(const GameState& game) {
    const int show = game.gamSchedule[game.gamDate];
    return show == Show::Charity || show == Show::Memorial;
}

namespace {

int& Line(GameState& game, int line) { return game.gamFinances[line][1]; }

void CountCrowd(GameState& game) {
    if (!IsShowWeek(game)) game.gamAttendance = 0;
    const bool shared = game.gamMode == Career::Booker && game.gamSchedule[game.gamDate] == Show::InterPromotional;
    // The other house takes half of the crowd. The halved number stays in gamAttendance, so a
    // second reckoning in the same week would halve it again.
    if (shared) game.gamAttendance /= 2;
    Line(game, Account::Gate) = game.gamAttendance * game.gamTicket;
}

// ---- A wrestler's week ----

int Pay(const GameState& game, const CharacterRecord& player) {
    const int show = game.gamSchedule[game.gamDate];
    const bool wins = game.gamResult[game.gamDate] >= 1, guaranteed = player.charClause[Clause::GuaranteedPay] > 0;
    // Charity goes before every clause. Otherwise guaranteed pay comes even with a loss or without
    // a show, and without that clause it takes a win in a show week.
    if (IsForCharity(game) || (!guaranteed && (!wins || !IsShowWeek(game)))) return 0;
    const bool isLarge = show == Show::PayPerView || show == Show::InterPromotional;
    // On a large night a salary of 500 becomes 600.
    return isLarge ? Whole(RoundOff(player.charSalary * 1.2, 10)) : player.charSalary;
}

int ManagersShare(const GameState& game, const CharacterRecord& player, int pay) {
    if (player.charRelationship[Relation::Manager] == 0) return 0;
    // The least he takes is his cut of a pay of 1000. At a cut of 10 a pay of 500 would give 50,
    // but he gets 100, and he gets that in a week without pay too.
    return std::max(Whole(pay / 100.0 * game.gamManagerCut), game.gamManagerCut * 10);
}

/// Who may choose his own look pays for it; what he advertises is free.
int LookCosts(const GameState& game, const CharacterRecord& player) {
    if (player.charClause[Clause::CreativeControl] <= 0) return 0;
    const bool paysForProp = player.charProp > 0 && player.charEditBlock != EditLock::Lighting;
    return game.gamCostumeChanges + (paysForProp ? weaponKinds[player.charProp].weapCost : 0);
}

/// The rich live better.
int LivingCosts(const GameState& game, const CharacterRecord& player) {
    // With 100000 in the bank, a salary of 1000 and a worth of 5000 the parts are 2000, 200 and
    // 1000. The larger of the first two is held down to the third, so he pays 1000. The floor of
    // 100 comes last and wins over that cap.
    return std::max(std::min(std::max(game.gamBank / 50, player.charSalary / 5), player.charWorth / 5), 100);
}

void AccountForWrestler(GameState& game) {
    const CharacterRecord& player = game.characters[game.gamChar];
    // A reference into the sheet, so the change for an injured week below also changes the written
    // line.
    int& pay = Line(game, Account::Pay) = Pay(game, player);
    Line(game, Account::Manager) = ManagersShare(game, player, pay);
    Line(game, Account::Look) = LookCosts(game, player);
    const int living = Line(game, Account::Living) = LivingCosts(game, player);
    // Needs the living costs, so it comes after them. With health cover he gets the largest of the
    // three sums, without it nothing, even if his pay is guaranteed. The manager's share was taken
    // from the ordinary pay before this.
    if (game.gamSchedule[game.gamDate] == Show::Injured) pay = player.charClause[Clause::HealthCover] > 0 ? std::max({pay, living, player.charSalary}) : 0;
    Line(game, Account::Profit) = pay - Line(game, Account::Manager) - Line(game, Account::Look) - living;
}

// ---- A booker's week ----

void PayMember(GameState& game, const CharacterRecord& member) {
    if (member.charArrived <= 0) return;
    const bool appeared = member.charWorked != 0;
    if (appeared) Line(game, Account::Pay) += member.charSalary;
    else if (member.charClause[Clause::GuaranteedPay] > 0) Line(game, Account::Manager) += member.charSalary;
    // This comes on top of the wage, so an injured member can cost the house on two lines.
    if (member.charInjured > 0 && member.charClause[Clause::HealthCover] > 0) Line(game, Account::Look) += std::max(member.charSalary, member.charWorth);
}

void AccountForBooker(GameState& game) {
    const FederationRecord& house = game.feds[game.fed];
    for (int place = 1; place <= house.fedSize; ++place) PayMember(game, game.characters[house.fedRoster[place]]);
    const int gate = Line(game, Account::Gate);
    if (game.gamSchedule[game.gamDate] > Show::None) Line(game, Account::Living) = gate / 15;
    int& profit = Line(game, Account::Profit) = gate;
    for (int line : {Account::Pay, Account::Manager, Account::Look, Account::Living}) profit -= Line(game, line);
    // Takings above the costs are given away, but a loss stays with the house.
    if (IsForCharity(game)) profit = std::min(profit, 0);
}

}  // namespace

void CalculateFinances(GameState& game) {
    Reset<FinanceSheet>(game);
    CountCrowd(game);
    if (game.gamMode == Career::Wrestler) AccountForWrestler(game);
    if (game.gamMode == Career::Booker) AccountForBooker(game);
    game.gamFinances[Account::Balance][0] = game.gamBank;
    Line(game, Account::Balance) = game.gamBank + Line(game, Account::Profit);
}
