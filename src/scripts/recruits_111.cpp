#include "promos/script.h"

namespace {

void TalkNoMore(const Talk& talk) { talk[Visitor].gamNegotiated = 1; }

}  // namespace

const Scenes recruits111{

// The partner wants more. The words are given, but for the answer to a payment.
{114, {
    {Visitor, Player, Angry, "Hey, {player}, the only reason you're still", "in a job is because I carry your ass each week!"},
    {Angry, "I suggest you give me {sum} right now", "to make up for the injustice of it all!"},

    IfYes("Alright, here's {sum}."),
    {Angry, "At last somebody respects who leads this team!", "I'd carry you for nothing. But don't tell me.", PlayerPays, Attitude(Player, 1), Happiness(Player, -1), Attitude(Visitor, -1),
        Happiness(Visitor, 1)},

    IfNo("No, I earned that money too!"),
    {Angry, "Fine, let's see how you get on when I'm", "working AGAINST you instead of WITH you!", Enemies(Player, Visitor), TalkNoMore, Attitude(Player, -1)},
}},

};
