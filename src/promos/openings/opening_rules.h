#pragma once
#include <span>

struct GameState;

/// The speech that opens the player's match, while the rules choose it. Each may replace what those before it chose.
struct Opening {
    int player, opponent;
    bool enemies, friends;  ///< before the audience
    int promo = 0;          ///< 0 nobody speaks
    int perspective = 0;    ///< below 0 the opponent tells it

    void Tell(int speech, int side) { promo = speech, perspective = side; }
};

int HeelOf(const GameState&, int character);  ///< his side, as an Alignment
int TieOf(const GameState&, int character, int relation);
bool IsAlive(const GameState&, int character);
int Teammate(const GameState&);  ///< who stands beside the player tonight, 0 nobody

/// In their order: what kind of match it is, who the two are, whom they know, what is at stake, how they did, and who else is there.
using OpeningRule = void(GameState&, Opening&);
std::span<OpeningRule* const> MatchOpenings();
std::span<OpeningRule* const> PeopleOpenings();
std::span<OpeningRule* const> RecordOpenings();
std::span<OpeningRule* const> CompanyOpenings();
