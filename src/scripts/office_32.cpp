#include "promos/script.h"

namespace {

void WalkOut(const Talk& talk) { talk[Visitor].charVacant = 2; }

}  // namespace

const Scenes office32{

// A bonus. The words are given, but for the replies.
{36, {
    {Visitor, Player, Angry, Beckon, "Listen, {player}, I'm not sure you appreciate", "how valuable I am to {fed}!"},
    {Angry, "I suggest you give me an extra {sum}", "right now or I'll take my expertise elsewhere!"},

    IfYes("OK, here's an extra {sum}."),
    {Angry, "About time! Without me this show would be", "a lot of chairs that look at a rope.", PlayerPays, Attitude(Visitor, -1), Happiness(Visitor, 1)},

    IfNo("No, honour your contract!"),
    {Angry, "If I'm so unimportant, you won't notice that", "I'm gone. I'll slam the door, to help you.", WalkOut, Attitude(Visitor, -1), Happiness(Visitor, -1)},
}},

};
