#include "promos/script.h"

namespace {

void LeaveWithoutDeal(const Talk& talk) { talk.game.go = -1; }

}  // namespace

const Scenes contracts{

// The film career is over
{6, {
    {Visitor, Player, Neutral, "Thank you for all you did here, {player}.", "The last film is in the can. So is your part."},
    {Docile, "Good luck in the ring! If we need somebody", "who falls down stairs, we'll call you first."},
    End(LeaveWithoutDeal),
}},

};
