#include "promos/script.h"

namespace {

void EndMission(const Talk& talk) { talk.game.gamMission = 0; }

}  // namespace

const Scenes officeMissions201{

// The mission has failed. The words are given.
{251, {
    {Visitor, Player, Angry, "Well, {player}, your time is up and it", "seems you've failed to follow my advice."},
    {Angry, Fixed("You don't deserve to be in charge of {fed}!"), Fixed("Get out of my office and let me get things back on track...")},
    End(EndMission),
}},

};
