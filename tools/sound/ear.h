#pragma once
#include <array>
#include <string>

/// What a listener would notice about a sound, in numbers.
struct Heard {
    double peak = 0;                 // decibels below full scale
    double loudest = 0, whole = 0;   // LUFS: the loudest 400 ms, and everything
    double attack = 0;               // milliseconds from 10 to 90 % of its strength
    double length = 0;               // seconds until it has sunk by 40 dB
    double centre = 0;               // hertz: where its spectrum balances
    double clipped = 0;              // samples at full scale
    double start = 0, end = 0;       // decibels: a loud first or last sample is a click
    double seam = 0;                 // loops: the jump from the end to the start, against its own largest steps
    double tone = 0;                 // per cent: 90 is a clear voice, 40 is noise. Short sounds only
    double moves = 0;                // decibels between the softest and the loudest four seconds. Long sounds only
    std::array<double, 5> shares{};  // decibels of the whole: below 120, 500, 2000 and 6000 Hz, and above
};

/// Measures an Ogg file. What was found is kept beside it and read again while the file does not change.
Heard Listen(const std::string& ogg);
