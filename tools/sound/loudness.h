#pragma once
#include "wave.h"

/// Loudness as people hear it (ITU-R BS.1770), in LUFS.
struct Loudness {
    double loudest = -100;  // the loudest 400 ms
    double whole = -100;    // the whole piece, without its quiet parts
};
Loudness Measure(const Stereo& sound);
