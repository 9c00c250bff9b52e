#pragma once
#include <cstdint>
#include <cstdio>
#include <string>

class SoundPlayer;

/// Writes down what comes out of the speakers, at the pace of the game however fast it is played: the sound device
/// writes into a pipe, and each frame takes from it what that frame lasts.
class Listener {
public:
    Listener(const std::string& file, const std::string& folder, SoundPlayer&);
    ~Listener();  ///< before the sound device closes, which waits for the pipe
    Listener(const Listener&) = delete;
    Listener& operator=(const Listener&) = delete;

    void Hear(double seconds);

private:
    std::string pipeName;
    int pipe = -1;
    std::FILE* out = nullptr;
    int rate = 0, channels = 0, bits = 0;
    std::uint32_t size = 0;
    double due = 0;  ///< samples
};
