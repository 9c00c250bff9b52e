#pragma once

struct GameState;
class Tally;

/// How the world has changed since a career began: its houses and champions, how old its people are, who came and who died.
void TellDecade(const GameState&, const Tally&);
