#include "promos/script.h"

const Scenes speeches216{

// Friendly rivalry
{226, {
    {A2, A1, Docile, Offer, "You and me, {A1}! Somebody booked us", "against each other, and he calls himself a friend.", Yay(Speaker), Friends(A1, A2)},
    {A1, A2, Docile, ScratchHead, "It will be odd. But I won't hold back:", "you'd never let me forget it if I did.", YesChant(Speaker)},
    {A2, A1, Docile, "Good! I need this win as much as you do.", "The loser buys dinner. Bring money.", Excite(Speaker)},
}},

};
