#include "promos/script.h"

const Scenes office1{

// A hero wants to be a villain. The answers are given.
{3, {
    {Visitor, Player, Angry, "{player}, isn't it time that I turned", "on the fans? Nice people get no good seats."},

    IfYes("Yes, you should turn Heel!"),
    {Docile, "Thank you! A new point of view is just what", "I need. I'll start with somebody's sandwich.", TurnHeel(Visitor), Lock(Visitor, EditLock::AllegianceOnly), Attitude(Visitor, -1, 1),
        Happiness(Visitor, 1)},

    IfNo("No, we need you as a Face."),
    {If(VisitorDecides), Angry, "My contract says that I decide. So I'll be", "a villain, and you were the first victim.", TurnHeel(Visitor), Lock(Visitor, EditLock::AllegianceOnly),
        Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "It was only a suggestion! I'll go on smiling.", "It hurts, but I'm insured.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

};
