#pragma once

struct GameState;
struct PlayerRecord;

/// Whom a blow meets: the first of the cast whom it reaches, and nobody behind him.

/// A blow at this frame, seen from where the attacker stood as he threw it.
struct Swing {
    double x;
    int way;        ///< 1 to the right, -1 to the left
    int reach;      ///< px
    double height;  ///< of the world
};

namespace Contact { enum : int { None, High, Low }; }
struct Meeting {
    int victim = 0;  ///< slot, 0 nobody
    int contact = Contact::None;
};
Meeting FindVictim(GameState&, const PlayerRecord& attacker, const Swing&);

/// The same for a blow straight down, at the attacker's own feet line; 0 is nobody.
int FindVictimOnGround(const GameState&, const PlayerRecord& attacker, double impactX);
