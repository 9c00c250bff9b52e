#pragma once

struct GameState;

/// The lines of a week's account. A booker's have other names: wages, pay for those who stayed at home, cures, production.
namespace Account { enum : int { Gate = 1, Pay, Manager, Look, Living, Profit, Balance }; }

void CalculateFinances(GameState&);   ///< the week's money, into gamFinances
bool IsForCharity(const GameState&);  ///< nobody earns tonight
