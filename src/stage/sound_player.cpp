#include "stage/sound_player.h"

#include <utility>

struct SoundPlayer::Mixer {};

SoundPlayer::SoundPlayer() = default;
SoundPlayer::~SoundPlayer() = default;

void SoundPlayer::Open() {}

void SoundPlayer::Note(std::string_view name, double volume) {
    constexpr std::size_t kept = 1000;
    if (played.size() >= kept) played.erase(played.begin(), played.begin() + kept / 2);
    played.push_back({std::string(name), volume});
}

int SoundPlayer::Play(std::string_view name, double volume, double) {
    Note(name, volume);
    return 0;
}
void SoundPlayer::SetVolume(int, double) {}
void SoundPlayer::Stop(int) {}
void SoundPlayer::Start(SoundLoop, std::string_view name, double volume) { Note(name, volume); }
void SoundPlayer::SetVolume(SoundLoop, double) {}
void SoundPlayer::Stop(SoundLoop) {}
void SoundPlayer::PlayMusic(std::string_view name, double volume, double) { Note(name, volume); }
void SoundPlayer::SetMusicVolume(double) {}
void SoundPlayer::StopMusic() {}
void SoundPlayer::StopAll() {}

std::vector<PlayedSound> SoundPlayer::TakePlayed() { return std::exchange(played, {}); }
