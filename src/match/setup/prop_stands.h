#pragma once
#include "core/core_state.h"

/// What the match is given, shown on two floors: furniture on the left, weapons on the right.
struct PropStands : ScreenMemory {
    struct Thing {
        Clip picture;
        int kind = 0, drop = 0;  ///< px above its place
    };
    struct Stand {
        Clip floor;
        Thing things[3];
    } furniture, weapons;
};

void SetUpPropStands(GameState&);
void RunPropStands(GameState&, int firstText);  ///< takes two texts from there on
