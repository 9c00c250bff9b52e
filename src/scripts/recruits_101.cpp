#include "promos/script.h"

namespace {

std::string Cut(const Talk& talk) { return std::to_string(talk.game.gamManagerCut) + "%"; }
void RaiseCut(const Talk& talk) {
    if (talk.game.gamManagerCut < 90) talk.game.gamManagerCut += 10;
}
void TalkNoMore(const Talk& talk) { talk[Visitor].gamNegotiated = 1; }

}  // namespace

const Scenes recruits101{

// The manager wants more. The words are given.
{104, {
    {Visitor, Player, Angry, "Hey, {player}, you're the one getting", "rich while I scrape by on {*cut}!"},
    {Angry, "Give me {sum} right now or", "I'll show you how much I'm worth!"},

    IfYes("Alright, here's an extra {sum}."),
    {Angry, "That's more like it! And for future reference,", Fixed("I think my cut should be {*cut} from now on..."), PlayerPays, RaiseCut, Attitude(Player, 1), Happiness(Player, -1),
        Attitude(Visitor, -1), Happiness(Visitor, 1)},

    IfNo("No, you're not getting any more money!"),
    {Angry, "Fine, let's see how you get on when I'm", "working AGAINST you instead of FOR you!", Enemies(Player, Visitor), TalkNoMore, Attitude(Player, -1)},
}, {.words = {{"cut", Cut}}}},

};
