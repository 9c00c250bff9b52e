#include "promos/script.h"

namespace {

void EndMission(const Talk& talk) { talk.game.gamMission = 0; }
bool AtSchool(const Talk& talk) { return talk.game.fed == Fed::School; }

}  // namespace

const Scenes missions201{

// The mission has failed. The words are given.
{251, {
    {Visitor, Player, Angry, "Well, {player}, your time is up and it", "seems you've failed to follow my advice."},
    {If(AtSchool), Angry, Fixed("Unfortunately, this is the end of the road for you."), Fixed("Maybe you'll put more effort into your next big idea...")},
    {Else, Angry, Fixed("Slackers like you don't belong at {fed}!"), "Clean out your locker and get out of my sight..."},
    End(Attitude(Player, -1), Happiness(Player, -1), EndMission),
}},

};
