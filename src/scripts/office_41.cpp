#include "characters/transfers.h"
#include "promos/script.h"

namespace {

void SetFree(const Talk& talk) { MoveChar(talk.game, talk.Char(Visitor), Fed::School); }

}  // namespace

const Scenes office41{

// Out of a contract. The answers are given, and the last line.
{46, {
    {Visitor, Player, Angry, "This isn't working out for me, {player}.", "I've begun to envy the people who watch."},
    {Docile, "Let's end my contract today. You save money,", "and I save you a long face in every corridor."},

    IfYes("OK, let's terminate the contract."),
    {Neutral, "A pity that it ends like this! But it would", "be worse to drag it out. I've seen our matches.", SetFree},

    IfNo("No, you should see the contract out!"),
    {Docile, "Thank you! That's kind, in a way. Let's see", "how the next {*weeks} weeks pan out...", Attitude(Visitor, 1), Happiness(Visitor, 1)},
}, {.words = {{"weeks", [](const Talk& talk) { return std::to_string(talk[Visitor].charContract); }}}}},

};
