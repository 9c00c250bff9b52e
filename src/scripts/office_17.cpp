#include "promos/script.h"

namespace {

bool HasHealthCover(const Talk& talk) { return talk[Visitor].charClause[Clause::HealthCover] > 0; }
void FeelNothing(const Talk& talk) { talk[Visitor].charHealth = 100; }

}  // namespace

const Scenes office17{

// Painkillers. The words are given, but for the replies.
{21, {
    {Visitor, Player, Angry, "Listen, {player}, my body is battered and", "bruised from all the bumps I've had to take!"},
    {Docile, "Could you spare {sum} to prescribe some pain", "killers so that I can get back to full health?"},

    IfYes("Yes, take some painkillers."),
    {Docile, "Thank you! I feel better already. I can't", "feel my knees, but they were never much fun.", PlayerPays, FeelNothing, Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},

    IfNo("No, suck it up!"),
    {If(HasHealthCover), Angry, "I have health cover in my contract, so", "you have to prescribe any drugs I need!", PlayerPays, FeelNothing, Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "Then I'll go on running on empty. If I fall", "asleep in a headlock, you'll know why.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

};
