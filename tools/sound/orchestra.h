#pragma once
#include <memory>
#include <vector>

#include "band.h"
#include "wave.h"

/// Plays notes on the instruments of the General MIDI sound font, without effects.
class Orchestra {
public:
    Orchestra();
    ~Orchestra();

    struct Instrument {
        int program = 0;  // with `drums` the number of the kit
        bool drums = false;
        double cents = 0;      // out of tune on purpose
        bool vibrato = false;  // long notes begin to tremble
    };
    Stereo Play(const std::vector<Played>& notes, const Instrument& instrument, double seconds);

private:
    struct Synthesizer;
    std::unique_ptr<Synthesizer> synthesizer;
};
