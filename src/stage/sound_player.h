#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

/// The loops of a scene. Each has a channel of its own that no other sound takes.
enum class SoundLoop { Crowd, Atmosphere, Fire };

struct PlayedSound {
    std::string name;
    double volume = 1;
};

/// Plays the sounds of data/sounds by name. A name may have several takes ("Fall.1", "Fall.2"): one is picked,
/// never the last again. Without a device or without files everything is silent and nothing fails.
class SoundPlayer {
public:
    SoundPlayer();
    ~SoundPlayer();
    SoundPlayer(const SoundPlayer&) = delete;
    SoundPlayer& operator=(const SoundPlayer&) = delete;

    /// Opens the sound device and loads all sounds. Until then sounds are only noted.
    void Open();
    /// Opens a lost device again, if asked in every frame. True once it is back: then music and loops have to be started anew.
    bool HasReturned();

    /// Plays once; skipped when no channel is free.
    void Play(std::string_view name, double volume = 1, double pan = 0);  ///< pan: -1 left, 1 right

    /// Starts a loop from its beginning, in place of the one that ran there.
    void Start(SoundLoop loop, std::string_view name, double volume);
    void SetVolume(SoundLoop loop, double volume);
    void Stop(SoundLoop loop);

    /// One piece of music at a time, repeated until it is stopped.
    void PlayMusic(std::string_view name, double volume, double startSeconds = 0);
    void SetMusicVolume(double volume);
    void StopMusic();

    void StopAll();

    /// What was asked for since the last call, heard or not: for tools and tests.
    std::vector<PlayedSound> TakePlayed();

private:
    struct Mixer;
    void Note(std::string_view name, double volume);
    std::vector<PlayedSound> played;
    std::unique_ptr<Mixer> mixer, lost;  ///< while the device is away, a thread works on the lost mixer
};
