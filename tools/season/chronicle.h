#pragma once

struct GameState;
class Life;

/// What has happened in the world up to now.
struct Chronicle {
    int matches = 0, talks = 0, stories = 0, newcomers = 0, deaths = 0, retired = 0, bought = 0, released = 0;

    explicit Chronicle(const Life&);
    Chronicle() = default;
};

/// A row of a table: the year since the last row, with the money and the champions at its end.
void TellYear(const GameState&, int year, const Chronicle& before, const Chronicle& now);
/// How the world looks after ten years: its houses and champions, how old its people are, who came and who died.
void TellDecade(const GameState&, const Chronicle&);
