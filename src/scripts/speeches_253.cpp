#include "promos/script.h"

const Scenes speeches253{

// Blame for loss
{267, {
    {A2, A1, Angry, Point, "{A1}, that was the last time that you", "embarrass me on television!", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "I could forgive the defeat. What I can't", "forgive is the bonus that went with it!", Cheer(Speaker)},
    {Angry, Point, "I half believe you betrayed me. It would be", "the only harm you ever did to anybody!", Laugh(Speaker)},
    {A1, A2, Angry, "{A2}, I don't regret that we lost.", "I regret that there ever was a 'we'!", YesChant(Speaker)},
    {Angry, "But if you say I cost you that match, then", "watch me. I'm about to cost you this one!", Excite},
}},

};
