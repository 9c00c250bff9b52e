#pragma once

/// Poses that several states and moves take. One that a single file takes has its name there.
constexpr int upright = 1, stoops = 7, bentLow = 8, comesUp = 9, onOneKnee = 10, squats = 121, reelsFromBody = 28, reelsFromHead = 29;
