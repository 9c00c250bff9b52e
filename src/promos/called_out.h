#pragma once
#include "match/scene_cast.h"
#include "promos/script.h"

namespace Script {

/// Champions whom a speech names, and people whom it calls out.

template <int title>
int FindChampion(const Talk& talk) { return talk.game.feds[talk[A1].House()].fedChamp[title]; }  ///< of his house

template <int title>
std::string Champion(const Talk& talk) { return talk.game.characters[FindChampion<title>(talk)].charName; }

/// Whoever calls out somebody who stands in front of him, or nobody at all, makes no sense.
inline void LookForOther(const Talk& talk) {
    if (!HasOther(talk) || FindInCast(talk.game, talk.Char(Other)) > 0) talk.game.promoNonsense = talk.game.promoFoc;
}

}  // namespace Script
