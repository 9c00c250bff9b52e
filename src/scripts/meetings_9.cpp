#include "characters/generation.h"
#include "promos/script.h"

namespace {

void LearnAttacks(const Talk& talk) { GenerateAttacks(talk.game, talk.Char(Player), 0); }

}  // namespace

const Scenes meetings9{

// New attacks
{11, {
    {Visitor, Player, Neutral, "{player}, you've hit people the same way", "for months. They've begun to duck in advance."},

    IfYes("You're right, I'll try some new attacks."),
    {Docile, "Good! Surprise them. Surprise me, too.", "But not in my office.", LearnAttacks, Lock(Player, EditLock::Attacks), Attitude(Player, 1)},

    IfNo("No, I'm happy with the way I fight."),
    {If(PlayerDecides), Angry, "It's your contract, and they're your fists.", "I only have to sell tickets to them.", Attitude(Player, -1)},
    {Else, Angry, "Did that sound like a question? I pay for", "the show. You'll hit them as I say!", LearnAttacks, Lock(Player, EditLock::Attacks), Attitude(Player, -1), Happiness(Player, -1)},
}},

};
