#pragma once
#include <cstddef>
#include <string>

#include "wave.h"

/// Where a piece of music goes back to and how many samples it repeats. Length 0: it does not repeat.
struct Loop {
    std::size_t start = 0, length = 0;
};

/// Writes an Ogg file; the same sound gives the same bytes. Stops the program when it cannot be written.
void WriteOgg(const std::string& file, const Stereo& sound, double quality, const Loop& loop = {});
/// Reads one, with its loop. Stops the program when it cannot be read.
Stereo ReadOgg(const std::string& file, Loop* loop = nullptr);
