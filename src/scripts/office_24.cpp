#include "promos/script.h"

namespace {

void GoOnTour(const Talk& talk) {
    for (int weeks : {3, 4, 5}) talk.game.gamSchedule[talk.game.gamDate + weeks] = Show::PayPerView;
}

}  // namespace

const Scenes office24{

// A tour. The question and the answers are given.
{27, {
    {Visitor, Player, Docile, "Hey, {player}, how would you like to", "take {fed} on tour next month?"},
    {Docile, "Three big shows in a row! It's hard work,", "but have you ever seen money in three cities?"},

    IfYes("Yes, let's go on tour!"),
    {Docile, "I'm glad! Give the fans your best.", "And if you run out of that, sell them shirts.", GoOnTour},

    IfNo("No, we can't pull that off."),
    {Angry, "It was a little ambitious. So was the first", "man who charged for a seat. He's rich now."},
}},

};
