#include "promos/script.h"

const Scenes speeches268{

// Hollywood bigshot
{272, {
    {A2, A1, Docile, Offer, "What an honour! I share the ring with", "a real superstar: '{A1}'!", Yay(Speaker)},
    {Angry, Point, "Shouldn't you be making a film? Or writing", "a book? You could read one first.", Laugh(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "Stick to that! In here nobody shouts 'cut',", "and you do your own falling.", Cheer(Speaker)},
    {A1, A2, Docile, "That's the trouble with being a giant:", "you step on people and never notice.", Laugh(Speaker)},
    {Angry, Point, "I'd insult you back, but nobody has told me", "who you are. I did ask.", Cheer(Speaker)},
    {Angry, "Tonight I'll make you famous. They say there's", "no bad publicity. They haven't seen yours.", Excite},
}},

};
