#pragma once
#include "core/game_state.h"

/// The two who sit opposite each other backstage, as everything asks about them that brings people there.

inline CharacterRecord& Player(GameState& game) { return game.characters[game.gamChar]; }
inline const CharacterRecord& Player(const GameState& game) { return game.characters[game.gamChar]; }
inline CharacterRecord& Visitor(GameState& game) { return game.characters[game.negChar]; }
inline const CharacterRecord& Visitor(const GameState& game) { return game.characters[game.negChar]; }
inline int TieOf(const CharacterRecord& person, int relation) { return person.charRelationship[relation]; }
