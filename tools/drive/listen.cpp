/*
 * Records what the game sounds like as a WAV file, in step with its frames. The constructor lets
 * SDL's disk driver write into a named pipe instead of a loudspeaker, Hear reads as much from it
 * as the time played calls for, and the destructor writes the header, whose sizes are known only
 * then.
 */
#include "listen.h"

#include <SDL_mixer.h>
#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <array>
#include <cmath>
#include <csignal>
#include <cstdlib>
#include <cstring>
#include <vector>

#include "drive.h"

namespace {

constexpr std::size_t headerSize = 44;

/// A WAV file with 32-bit numbers, or 16-bit ones if the device takes those.
std::array<char, headerSize> Header(int rate, int channels, int bits, std::uint32_t size) {
    std::array<char, headerSize> header{};
    char* at = header.data();
    const auto text = [&](const char* word) { std::memcpy(at, word, 4), at += 4; };
    const auto number = [&](std::uint32_t value, int bytes) {
        for (int i = 0; i < bytes; ++i) *at++ = static_cast<char>(value >> 8 * i);
    };
    const auto frame = static_cast<std::uint32_t>(channels * bits / 8);
    text("RIFF"), number(size + headerSize - 8, 4), text("WAVE");
    // Format 3 stands for floating-point samples, 1 for whole numbers.
    text("fmt "), number(16, 4), number(bits == 32 ? 3 : 1, 2), number(static_cast<std::uint32_t>(channels), 2);
    number(static_cast<std::uint32_t>(rate), 4), number(static_cast<std::uint32_t>(rate) * frame, 4), number(frame, 2), number(static_cast<std::uint32_t>(bits), 2);
    text("data"), number(size, 4);
    return header;
}

}  // namespace

Listener::Listener(const std::string& file, const std::string& folder, SoundPlayer& player) : pipeName(folder + "/speakers") {
    std::remove(pipeName.c_str());  // of the program before a restart
    std::signal(SIGPIPE, SIG_IGN);
    constexpr int shortest = 4096;  // what is heard is hardly older than what is seen
    // Opened for reading and writing, so that Linux does not wait here for SDL to open the other
    // end.
    if (mkfifo(pipeName.c_str(), 0600) == 0) pipe = open(pipeName.c_str(), O_RDWR | O_CLOEXEC);
    out = std::fopen(file.c_str(), "wb");
    if (pipe < 0 || !out) throw Failure("cannot write " + file);
    // A full pipe makes the sound device wait, so a small one keeps it from running ahead.
    fcntl(pipe, F_SETPIPE_SZ, shortest);
    // Set before player.Open(), because SDL reads these when it opens the device.
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", pipeName.c_str(), 1);
    setenv("SDL_DISKAUDIODELAY", "0", 1);
    player.Open();
    Uint16 format = 0;
    if (Mix_QuerySpec(&rate, &format, &channels) == 0) throw Failure("no sound device opens");
    bits = SDL_AUDIO_BITSIZE(format);
    // Leaves room for the header.
    std::fseek(out, headerSize, SEEK_SET);
}

Listener::~Listener() {
    if (pipe >= 0) close(pipe);
    if (!out) return;
    std::rewind(out);
    std::fwrite(Header(rate, channels, bits, size).data(), 1, headerSize, out);
    std::fclose(out);
}

void Listener::Hear(double seconds) {
    due += seconds * rate;
    const auto frame = static_cast<std::size_t>(channels * bits / 8);
    std::vector<char> heard(static_cast<std::size_t>(due) * frame);
    // The fraction of a sample is carried over, or sound would fall behind: at a rate of 44100,
    // 0.0125 seconds are 551.25, so 551 are read and 0.25 waits for the next call.
    due -= std::floor(due);
    for (std::size_t have = 0; have < heard.size();) {
        const ssize_t more = read(pipe, heard.data() + have, heard.size() - have);
        if (more <= 0) throw Failure("the sound device is silent");
        have += static_cast<std::size_t>(more);
    }
    std::fwrite(heard.data(), 1, heard.size(), out);
    size += static_cast<std::uint32_t>(heard.size());
}
