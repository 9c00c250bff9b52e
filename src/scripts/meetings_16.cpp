#include "career/schedule.h"
#include "news/wording.h"
#include "promos/script.h"

namespace {

bool HasHealthCover(const Talk& talk) { return talk[Player].charClause[Clause::HealthCover] > 0; }
void PayDoctor(const Talk& talk) {
    if (!HasHealthCover(talk)) PlayerPays.act(talk, PlayerPays);
}
void HealFaster(const Talk& talk) {
    talk[Player].charInjuryTime /= 2;
    AdjustSchedule(talk.game);
}

}  // namespace

const Scenes meetings16{

// Faster healing
{18, {
    {Visitor, Player, Angry, "That {*injury} still hurts, {player}?", "I can hear it from the other side of the door."},
    {Docile, "A surgeon could spare you some of the {*weeks}", "that are left. He has very clean hands."},
    {If(HasHealthCover), Docile, "With your health cover it won't cost you", "anything. It will cost me. I'm being brave."},
    {Else, Neutral, "You'd pay him {sum}. He says that hands", "as clean as his are never cheap."},

    IfYes("Alright, let him operate."),
    {Docile, "You'll be back sooner than you think!", "And your fans sooner than they feared.", PayDoctor, HealFaster, Attitude(Player, -1), Happiness(Player, 1)},

    IfNo("No, I'll let it heal by itself."),
    {Angry, "Then take your time. We'll try to remember", "what you looked like.", Attitude(Player, 1), Happiness(Player, -1)},
}, {.words = {
    {"injury", [](const Talk& talk) { return std::string(injuryWords[talk[Player].charInjured]); }},
    {"weeks", [](const Talk& talk) { return std::to_string(talk[Player].charInjuryTime) + (talk[Player].charInjuryTime == 1 ? " week" : " weeks"); }},
}}},

};
