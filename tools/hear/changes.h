#pragma once
#include <map>
#include <string>

#include "core/game_state.h"

/// What scenes may change, by name: "Ada: friend" is "Bob".
using Facts = std::map<std::string, std::string>;
Facts FactsOf(const GameState&);

/// "Ada: enemy Bob, bank $5,000"; nothing when both are the same.
std::string Compare(const Facts& before, const Facts& after);
/// Without what chance decides.
Facts Certain(Facts);
