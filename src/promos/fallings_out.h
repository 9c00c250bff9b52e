#pragma once

namespace Script {
struct Talk;

/// What people do when they fall out in the middle of a match. It is always the speaker who does it.

void StandAlone(const Talk&);      ///< he is on nobody's side any more
void LeaveSide(const Talk&);       ///< so he is, and his place in the team and the man he manages are free
void ChangeSides(const Talk&);     ///< they are, and he helps the others
void JoinFight(const Talk&);       ///< for a moment he goes for the next best, and nobody asks whose turn it is
void GoHome(const Talk&);          ///< the match is over for him, and he walks out of the hall
void StayAway(const Talk&);        ///< in a career he misses two weeks, and likes his work less
void StopRefereeing(const Talk&);  ///< he goes home, and nobody keeps order any more
void BlameA1(const Talk&);         ///< whenever A2 is the referee he will remember who hit him, also outside a career

}  // namespace Script
