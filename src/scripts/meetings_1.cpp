#include "promos/script.h"

const Scenes meetings1{

// Protection money
{1, {
    {Visitor, Player, Neutral, "Good luck in tonight's match, {player}!", "You'll want some. It's a long way to the ring."},
    {Angry, CutThroat, "Strange things happen back here. A lamp", "falls down. A locker falls on somebody."},
    {Angry, "For {sum} nothing falls on you.", "It's like insurance, but we always pay."},

    IfYes("Fine, here's your {sum}! Leave me alone."),
    {Angry, "That's how you greet your new boss! A pity.", "Half of me had hoped that you'd fight.", PlayerPays, Attitude(Player, -1, 0), Happiness(Player, -1)},

    IfNo("Not a cent! Come and make something fall."),
    {Angry, "I never bluff. Ask them to keep a bed warm", "for you in intensive care!", RealEnemies(Player, Visitor), Attitude(Player, 1)},
    End(Brawl),
}},

// An extra match
{2, {
    {Visitor, Player, Neutral, "{player}, I'm a match short tonight.", "The fans can count. I checked."},
    {Docile, "Wrestle once more, and there's {sum} in it.", "You're warm already. Think of what we save!"},

    IfYes("Alright! For {sum} I'll wrestle again."),
    {Docile, "I knew I could rely on you! It's another", "chance to shine. Or at least to sweat.", Attitude(Player, 1), Happiness(Player, -1), PlayerEarns},
    End(ExtraMatch),

    IfNo("No, I'm done for the night."),
    {Angry, "Then somebody else gets the spot! You care", "for nobody but yourself. That's my job.", Attitude(Player, -1)},
}},

};
