#pragma once
#include "promos/script_row.h"

/// What somebody makes of himself after a talk. Rows name these as they name their own deeds: Imitate(Visitor, Other)
namespace Script {

namespace Deeds {
void WearOldLook(const Talk&, const Deed&);
void TakeSong(const Talk&, const Deed&);
void LearnGestures(const Talk&, const Deed&);
void LearnAttacks(const Talk&, const Deed&);
void LearnMoves(const Talk&, const Deed&);
void Imitate(const Talk&, const Deed&);
}  // namespace Deeds

constexpr Deed WearOldLook(Who who) { return {Deeds::WearOldLook, who}; }      ///< as he was before the talk's topic changed him
void PlayNewSong(const Talk&);  ///< no louder than the player likes his music
constexpr Deed TakeSong(Who who) { return {Deeds::TakeSong, who}; }            ///< the one that plays, and new light with it
constexpr Deed LearnGestures(Who who) { return {Deeds::LearnGestures, who}; }  ///< song and prop stay his own
constexpr Deed LearnAttacks(Who who) { return {Deeds::LearnAttacks, who}; }
constexpr Deed LearnMoves(Who who) { return {Deeds::LearnMoves, who}; }
constexpr Deed Imitate(Who who, Who idol) { return {Deeds::Imitate, who, idol}; }  ///< all but his looks; people like him a little more or less, as they like the other

}  // namespace Script
