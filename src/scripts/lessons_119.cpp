#include "promos/script.h"

const Scenes lessons119{

// Before the first real match
{190, {
    {A2, A1, Docile, "This one is real! I'll come at you with all", "I have. Most of it still works.", AnyMixed(Speaker)},
    {Angry, "For weeks you've kicked me, thrown me and", "dropped me. Today I'd like to join in.", AnyMixed(Speaker)},
    {Neutral, "Remember what I taught you, and it will be", "a decent match. Forget it, and it will be short.", AnyMixed(Speaker)},
}},

};
