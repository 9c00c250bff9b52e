#include "promos/script.h"

const Scenes angles301{

// The guest manager is paid
{311, {
    {A2, A1, Docile, "We won, {A1}! And here's your {sum}.", "I'd hug you, but then I'd want it back.", AnyLoud(Speaker), PlayerEarns, Happiness(A1, 1)},
}},

};
