#pragma once

struct GameState;
struct PlayerRecord;

void DropEmptyStake(GameState&);  ///< where none of the cast has hair, no hair can be lost

/// What the winner of a match takes: titles, the cup, the hair of the others.
void AwardTitle(GameState&, const PlayerRecord& winner);
void ShaveLosers(GameState&, const PlayerRecord& winner);
bool HadHair(GameState&, const PlayerRecord&);  ///< before the match ended: not everybody can lose some
void RememberStakes(GameState&);  ///< what the end of the match may change: belts, hair, partners, sides and next week's booking
void ReturnStakes(GameState&);    ///< a restart: all of it is again as it was
