#pragma once
#include "promos/script_row.h"

namespace Script {

/// What a booker's answer does to his house, its shows and its people.

namespace Deeds {
void ChangeFame(const Talk&, const Deed&);
void ChangeMood(const Talk&, const Deed&);
void PlanShow(const Talk&, const Deed&);
void StayAway(const Talk&, const Deed&);
void MissShow(const Talk&, const Deed&);
}  // namespace Deeds

constexpr Deed FameOfHouse(int least, int most) { return {Deeds::ChangeFame, Nobody, Nobody, 0, least, most}; }
constexpr Deed FameOfHouse(int by) { return FameOfHouse(by, by); }
constexpr Deed EverybodysMood(int attitude, int happiness) { return {Deeds::ChangeMood, Nobody, Nobody, 0, attitude, happiness}; }  ///< also the player's
constexpr Deed PlanShow(int kind, int weeksAhead) { return {Deeds::PlanShow, Nobody, Nobody, kind, weeksAhead}; }  ///< PlanShow(Show::Charity, 4)
inline constexpr Deed CallOffTonight = PlanShow(0, 0);

/// From a talk before the show on, the first week is this one.
constexpr Deed StayAway(Who who, int least, int most) { return {Deeds::StayAway, who, Nobody, 0, least, most}; }
constexpr Deed StayAway(Who who, int weeks) { return StayAway(who, weeks, weeks); }
constexpr Deed MissShow(Who who) { return {Deeds::MissShow, who}; }  ///< tonight's, or after a match the next one

void MissTonight(const Talk&);  ///< a wrestler who plays stays at home

}  // namespace Script
