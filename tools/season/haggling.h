#pragma once
struct GameState;

/// How somebody with some sense talks about a contract: he starts low, listens, and knows when to stop.
class Haggler {
public:
    bool TakesUpPen(GameState&);  ///< the terms are as he wants them; false when he would rather go

private:
    int refusals = 0;
};
