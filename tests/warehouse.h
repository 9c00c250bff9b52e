#pragma once
#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "walkabout.h"

/// Twenty people among a hundred pieces of furniture of all kinds, who carry, climb, fight and set fire as chance will have it.
struct Warehouse : Walkabout {
    explicit Warehouse(std::uint64_t seed) : Walkabout(seed) {
        gotim = 1;
        no_items = 0;
        for (int piece = 0; piece < 100; ++piece)
            AddItem(*this, 1 + piece % itemKinds.last, random.Below(arenaWidth), 250 + random.Below(arenaHeight - 250));
    }
    void Press(PadRecord& pad) {
        for (double* button : {&pad.padButtonA, &pad.padButtonS, &pad.padButtonX}) *button = random.OneIn(60);
    }
    void Work(int frames) {
        while (frames-- > 0) {
            for (PadRecord& pad : pads) Press(pad);
            Play(1);
            ItemCycle(*this);
        }
    }
};
