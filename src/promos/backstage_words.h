#pragma once
#include <string>

#include "meetings/meeting_topics.h"
#include "meetings/recruitment.h"
#include "promos/script.h"

namespace Script {

/// What the talks of a wrestler and those of a booker have in common.

// ---- A product with a name on it ----

template <int product>
bool IsAbout(const Talk& talk) { return talk.game.negVariable == product; }
std::string Right(const Talk&);     ///< what it is called
std::string OldPrice(const Talk&);  ///< for which its rights were sold
bool IsSold(const Talk&);
void Sell(const Talk&);       ///< for the sum that is spoken of

// ---- What somebody says who is asked to become a manager or a partner ----

template <int verdict>
bool Says(const Talk& talk) { return talk.game.negVerdict == verdict; }
bool Refuses(const Talk&);
const CharacterRecord& TiedTo(const Talk&, Who, int relation);
std::string Friend(const Talk&);    ///< the visitor's
std::string FriendHe(const Talk&);  ///< "he" or "she"
template <Who who>
std::string Side(const Talk& talk) { return talk.game.textAllegiance[talk[who].charHeel]; }

// ---- Missions: a scene for each, by its number ----

int MissionOf(const Talk&);
void TakeOn(const Talk&);
void EndMission(const Talk&);
bool InDebt(const Talk&);

void TurnLightsOff(const Talk&);    ///< for the rest of the week

}  // namespace Script
