#pragma once

struct GameState;
struct PlayerRecord;

/// What the winner of a match takes: titles, the cup, the hair of the others.
void AwardTitle(GameState&, const PlayerRecord& winner);
void ShaveLosers(GameState&, const PlayerRecord& winner);
void ReturnTitles(GameState&);  ///< a restart: the titles are again whose they were before the match
