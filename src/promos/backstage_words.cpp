/*
 * Supplies the words, tests and effects that backstage talks call on. Nothing is kept here: each
 * function reads or changes the game through the Talk it is given, with negVariable choosing the
 * product and the visitor's ties leading to other characters.
 */
#include "promos/backstage_words.h"

#include "characters/names.h"
#include "core/game_state.h"
#include "meetings/meeting_topics.h"
#include "ui/formatting.h"

namespace {

// Returned by reference, so that Sell writes the very entry which OldPrice and IsSold read.
int& PaidFor(const Talk& talk) { return talk.game.gamRights[talk.game.negVariable]; }

}  // namespace

std::string Script::Right(const Talk& talk) {
    constexpr const char* names[] = {"", "movie", "videogame", "book", "music", "toy", "clothing", "fragrance"};
    // negVariable must lie between 0 and 7, where 1 gives "movie".
    return names[talk.game.negVariable];
}
std::string Script::OldPrice(const Talk& talk) { return Dollars(PaidFor(talk)); }
bool Script::IsSold(const Talk& talk) { return PaidFor(talk) > 0; }
void Script::Sell(const Talk& talk) { PaidFor(talk) = talk.game.negPayOff; }

bool Script::Refuses(const Talk& talk) { return talk.game.negVerdict != RecruitmentVerdict::Agrees; }
const CharacterRecord& Script::TiedTo(const Talk& talk, Who who, int relation) { return talk.game.characters[talk[who].charRelationship[relation]]; }
std::string Script::Friend(const Talk& talk) { return TiedTo(talk, Visitor, Relation::RealFriend).charName; }
std::string Script::FriendHe(const Talk& talk) { return ForGender(TiedTo(talk, Visitor, Relation::RealFriend), "he", "she"); }

// Scenes and missions run side by side: Offered + 3 is mission 3. Mission 0 means none.
int Script::MissionOf(const Talk& talk) { return talk.scene.id - MissionTopic::Offered; }
void Script::TakeOn(const Talk& talk) { talk.game.gamMission = MissionOf(talk); }
void Script::EndMission(const Talk& talk) { talk.game.gamMission = 0; }
bool Script::InDebt(const Talk& talk) { return talk.game.gamBank < 0; }

void Script::TurnLightsOff(const Talk& talk) { talk.game.gamBlackOut = 1; }
