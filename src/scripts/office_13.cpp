#include "promos/script.h"

const Scenes office13{

// Out of a team. The words are given.
{14, {
    {Visitor, Player, Angry, "Listen, no offence to {visitor.mate}, but I", "don't think I need to be in a team anymore!"},

    IfYes("OK, let's break up the team."),
    {VisitorsMate, Visitor, Angry, Point, "Be careful what you wish for, {visitor}!", "Everybody knows you're nothing without me...", Attitude(Visitor, -1), Happiness(Visitor, 1),
        Attitude(VisitorsMate, -1), Happiness(VisitorsMate, -1)},
    End(RealEnemies(Visitor, VisitorsMate), Enemies(Visitor, VisitorsMate), Lock(Visitor, EditLock::Relationships), Lock(VisitorsMate, EditLock::Relationships)),

    IfNo("No, you should stay as a team!"),
    {If(VisitorDecides), Visitor, Player, Angry, ThumbOut, Fixed("I have creative control, so if I want to get rid of"), "this deadweight then that's exactly what I'll do!",
        Attitude(Visitor, -1), Happiness(Visitor, 1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, -1)},
    {Else, VisitorsMate, Player, Docile, Fixed("Thanks for talking some sense into {visitor.him}, {player}!"), "I don't know what {visitor} was thinking...", Attitude(Visitor, -1, 1),
        Happiness(Visitor, -1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, 1)},
    End(If(VisitorDecides), RealEnemies(Visitor, VisitorsMate), Enemies(Visitor, VisitorsMate), Lock(Visitor, EditLock::Relationships), Lock(VisitorsMate, EditLock::Relationships)),
}},

};
