#pragma once
#include <string>
#include <utility>
#include <vector>

#include "wave.h"

/// The first three resonances of a throat that forms a vowel.
struct Vowel {
    double first, second, third;
};

/// A cry, a laugh, a boo: pulses and breath through the resonances of a throat.
struct Throat {
    double length = 1;          // seconds
    std::vector<double> pitch;  // hertz, spread evenly over the length
    std::vector<Vowel> mouth;   // likewise
    double size = 1;            // 1 man, 1.17 woman: a shorter throat resonates higher
    double effort = 0.7;        // 0 soft speech, 1 scream
    double rough = 0.1;         // how torn it is
    double breath = 0.08;
    double attack = 0.03, release = 0.12;  // seconds
};
Wave Sing(const Throat& throat, Dice& dice);
/// "a", "e", "i", "o", "u", "uh", "ae"; stops the program on another name.
Vowel VowelNamed(const std::string& name);

/// Words by a speaking voice at any pitch. `stretch` slows it down, `lively` is how far its pitch wanders in hertz.
struct Words {
    std::string text;
    bool woman = false;
    double pitch = 120, stretch = 1, size = 1, lively = 25;
};
Wave Say(const Words& words);

/// Loud voices are not soft ones turned up: their low tones fade and the region from 700 to 4000 Hz comes forward.
/// An effort of 0 leaves the voice calm, 1 makes it shout.
Wave Raise(Wave voice, double effort, Dice& dice, double air = 0.03);
