#pragma once

struct GameState;

/// What somebody did that a lesson or an angle may wait for.
enum class Event { Arrives, StrikeLands, GrabLands, MoveLands, HoldLands, PinBegins, PinEnds, DiveLands, ItemBreaks, PicksUp, Tags, BellRings };
struct Happening {
    Event what;
    int who = 0, whom = 0;  ///< slots
    double force = 0;
};

/// Told to whoever waits for it, at once. The rules say what happened and never name a lesson.
void Tell(GameState&, const Happening&);
