#pragma once

struct GameState;

/// What somebody did that a lesson or an angle may wait for.
enum class Event {
    Arrives, IsHit,  ///< whoever or whatever hit him: who 0 is nobody
    StrikeLands, StompLands, DiveLands, WeaponLands, GrabLands,
    MoveBegins, MoveLands,  ///< a hold lands when it begins to hurt
    Whips, ThrowsOut, DragsUp, Submits, PinEnds, Taunts, LiftsOntoItem, ItemBreaks,  ///< somebody goes through it
    PicksUp, Tags
};
struct Happening {
    Event what;
    int who = 0, whom = 0;  ///< slots
    double force = 0;  ///< the pain of a blow, the count of a pin
};

/// Told to whoever waits for it (reactions.cpp), at once. The rules say what happened and never name a lesson.
void Tell(GameState&, const Happening&);

/// Some lessons begin as soon as the student stands where he should. Asked once a frame.
void AwaitStudent(GameState&);
