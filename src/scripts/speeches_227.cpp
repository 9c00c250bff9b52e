#include "promos/script.h"

const Scenes speeches227{

// Heel turn
{230, {
    {A1, Angry, "Quiet! I said quiet! I'll wait.", "I'm paid by the evening.", Murmur},
    {Angry, Point, "I've signed your shirts and kissed your babies.", "I'm done with it! One of them bit me.", Boo, TurnHeel(A1)},
    {Angry, "I don't care who likes me out there, or back", "there. My mirror has never said a bad word.", RubbishChant},
    {Angry, "From now on I win, whatever it costs. Stand in", "my way, and it will be charged to you!", Groan},
}},

};
