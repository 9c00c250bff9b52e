#pragma once

struct GameState;

/// What the choices of a booking have in common. Whoever is asked for may be 0, nobody.

int ShowOf(const GameState&, int date);          ///< what kind of show; an exhibition is none
int BookedOpponent(const GameState&, int date);  ///< 0 while nobody is named
int RosterOf(const GameState&, int character);   ///< the house he works for; nobody works for the one whose show it is

int DrawMember(GameState&, int fed);             ///< 0 of an empty house
bool IsOpenToAll(const GameState&, int date);    ///< people of all houses come to that week's show
bool IsStandingBy(const GameState&, int character, int tries);  ///< neither away nor hurt; whoever has worked tonight is asked only when others were not found

int ReportFound(GameState&, int tries, const char* whom, int character);  ///< in the trace; answers the character

/// A place for which nobody was found.
struct Vacancy {
    int house = 0;
    int beside = 0;            ///< whose opponent or partner it is
    int busy = 0;              ///< who is wanted elsewhere
    bool referee = false;
    bool joinsCast = true;     ///< he must not be in the cast already
    bool staysInHouse = false;
};
/// Somebody who is not away, in the business, and disturbs least; 0 when there is nobody.
int TakeWhoIsLeft(GameState&, const Vacancy&);
