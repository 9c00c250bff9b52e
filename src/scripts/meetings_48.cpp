#include "promos/script.h"

namespace {

void TurnLightsOff(const Talk& talk) { talk.game.gamBlackOut = 1; }
void StayAway(const Talk& talk) { talk.game.gamSchedule[talk.game.gamDate] = Show::None; }

}  // namespace

const Scenes meetings48{

// A power cut
{52, {
    {Visitor, Player, Angry, "The hall has no power tonight, and no light!", "I found this door with my forehead."},
    {Neutral, "Will you wrestle in the dark? Or do we call", "your match off, and somebody finds the exit?"},

    IfYes("I'll wrestle anyway!"),
    {Docile, "That's the spirit! We'll call it art,", "and charge extra for the atmosphere.", Attitude(Player, 1)},
    End(TurnLightsOff),

    IfNo("Not in the dark."),
    {If(PlayerDecides), Angry, "You have a point: nobody would see you win.", "But nobody will remember you next week, either.", StayAway, Popularity(Player, -1),
        Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "You'll wrestle, whatever happens! If you hit", "something soft, it's your opponent.", Attitude(Player, -1), Happiness(Player, -1)},
    End(TurnLightsOff),
}},

};
