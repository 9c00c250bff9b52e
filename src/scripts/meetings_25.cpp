#include "promos/script.h"

const Scenes meetings25{

// A peace offer
{27, {
    {Visitor, Player, Angry, "I'm tired of this feud, {player}.", "I've run out of chairs, and so have you."},
    {Docile, "Let's shake hands and get on with our lives.", "I'd like to sleep with both eyes shut again."},

    IfYes("Agreed! Let's make peace."),
    {Docile, "Thank you! I'll tell my friends to come out", "from behind that door.", RealFriends(Player, Visitor), Attitude(Player, 1), Happiness(Player, 1)},

    IfNo("No, I'm not through with you."),
    {Angry, "As you like! But somebody has to lose this,", "and I've had more practice at not doing it.", Attitude(Player, -5, -1)},
}},

};
