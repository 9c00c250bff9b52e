#pragma once
#include "band.h"
#include "ogg.h"
#include "wave.h"

/// A finished piece of music that repeats without a seam.
struct Record {
    Stereo sound;
    Loop loop;
    double hookOverBand = 0;  // decibels between 500 and 4000 Hz, where tunes are heard
};
/// Plays the score, balances the players, and masters the whole.
Record MakeRecord(const Score& score, const Style& style);
