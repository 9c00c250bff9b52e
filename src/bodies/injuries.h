#pragma once

struct GameState;

/// What blows to a person may do beside the pain. Slot 0 is nobody; a larger risk is likelier.

/// Which part is hurt, by Injury.
inline constexpr const char* textInjury[] = {"Body", "Head", "Ribs", "Arm", "Leg"};

void RiskHeadDamage(GameState&, int cyc, int risk);               ///< a cut, blindness, dizziness
void RiskInjury(GameState&, int cyc, int bodyPart, int risk);     ///< a part for the rest of the match, 0 any; below 0 hardly ever
