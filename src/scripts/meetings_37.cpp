#include "promos/script.h"

const Scenes meetings37{

// Off script
{40, {
    {Visitor, Player, Angry, "Aren't you tired of saying what others want", "you to say? They don't even spell it right."},
    {Neutral, Point, "With a microphone in your hand you're in charge.", "So why not tell them what you think?"},

    IfYes("You're right! Tonight I'll go off script."),
    {Docile, "I can't wait to hear it! I'll sit near the exit,", "in case they ask who gave you the idea.", Book(243, tonight), RealFriends(Player, Visitor), Attitude(Player, -1)},

    IfNo("No, I keep to what I'm given."),
    {Angry, "'I keep to what I'm given.' Did they write", "that for you, too? You're a good little robot!", Attitude(Player, 1)},
}},

};
