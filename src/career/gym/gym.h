#pragma once
#include "core/core_state.h"

struct GameState;

/// The gym: two people, a meter and a pair of dumbbells.

namespace GymPage { enum : int { Verdict = -1, Greeting, Menu, FirstDrill, LastDrill = 6 }; }  // a drill's page is the number of its stat

constexpr int fullMeter = 4500, meterLevels[] = {1125, 2250, 3375};  ///< each level lights a star and may be worth more
constexpr int healthOfDrill = 25;                                    ///< what it costs, and what he must have

struct Gym : ScreenMemory {
    Clip background, gTrainMeter;
    Clip dumbbells[2];
    int dumbbellID[2] = {};  ///< in the depth list
    double tempo = 5;        ///< of the drill's movements, in frames
    int sparringPartner = 0;
    int wording = 0;  ///< which of his sentences the trainer takes
    Clip sweat[4];
    int sweatTim = 0;        ///< frames since it last flew
    int winked[3] = {};      ///< frames for which a star that was just reached flashes
};

bool OnDrill(const GameState&);
void ChooseDrill(GameState&, int stat);
void RunDrill(GameState&, Gym&);  ///< countdown, ten seconds of work, whistle

void LoadDumbbells(GameState&, Gym&);
void HoldTrainingProps(GameState&, int v);  ///< while v holds something they are in his hands
