/*
 * Plays short sounds, loops and music through SDL_mixer, and is silent while there is no device.
 * Open starts the audio system and builds the Mixer, whose loader thread fills in the sounds while
 * the game already runs. When SDL reports that the device is gone, NoteLoss sets a flag; the next
 * HasReturned moves the Mixer aside, lets a thread reopen the device, and a later call takes the
 * Mixer back. Until then the other methods find no mixer and play nothing.
 */
#include "stage/sound_player.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cmath>
#include <filesystem>
#include <map>
#include <memory>
#include <random>
#include <stop_token>
#include <thread>
#include <utility>

#include "stage/loudspeaker.h"
#include "stage/store.h"

namespace fs = std::filesystem;

namespace {

// A SoundLoop is used as a channel number, so its values have to stay 0 to loops - 1.
constexpr int channels = 32, loops = 3;  // the loops have the first channels
constexpr int single = 1;                // the group of all others

// Only the rate is ever allowed to differ from the request: PassToSpeaker relies on samples being
// floats.
bool OpenDevice(int rate, int mayChange) { return Mix_OpenAudioDevice(rate, AUDIO_F32SYS, 2, 1024, nullptr, mayChange) == 0; }

// Half volume becomes 64 of 128. A volume that is not finite is silent, since clamp would let NaN
// through.
int MixerVolume(double volume) { return static_cast<int>(std::lround(std::clamp(std::isfinite(volume) ? volume : 0.0, 0.0, 1.0) * MIX_MAX_VOLUME)); }

struct Take {
    fs::path file;
    std::atomic<Mix_Chunk*> chunk = nullptr;
};

struct Sound {
    // The loader holds plain pointers to the takes, so each has its own allocation, which stays in
    // place while the vector grows.
    std::vector<std::unique_ptr<Take>> takes;
    int last = -1;  // the take that was heard last
};

void PassToSpeaker(void* speaker, Uint8* mix, int size) {
    static_cast<Loudspeaker*>(speaker)->Pass({reinterpret_cast<float*>(mix), static_cast<std::size_t>(size) / sizeof(float)});
}

/// Called by the thread that plays.
int NoteLoss(void* isLost, SDL_Event* event) {
    const SDL_AudioDeviceEvent& device = event->adevice;
    if (event->type == SDL_AUDIODEVICEREMOVED && device.which != 0 && !device.iscapture) *static_cast<std::atomic<bool>*>(isLost) = true;
    return 0;
}

}  // namespace

// SDL and the mixer hold pointers to isLost and speaker, so a Mixer must not move; only the
// pointer that owns it does.
struct SoundPlayer::Mixer {
    Mixer();
    ~Mixer();
    void SetUp();
    void Close();
    void Reopen(const std::stop_token&);
    Mix_Chunk* PickTake(std::string_view name);

    std::map<std::string, Sound, std::less<>> sounds;
    std::minstd_rand chance{std::random_device{}()};  // only the ear meets it
    Mix_Music* music = nullptr;
    Loudspeaker speaker;
    // SDL has a driver to name only after the audio system is started, so Open does that before it
    // makes a Mixer.
    std::string driver = SDL_GetCurrentAudioDriver();
    int rate = 0;
    std::atomic<bool> isLost = false, isBack = false;  // the device, or the server behind it
    std::jthread loader, repair;
};

void SoundPlayer::Mixer::SetUp() {
    Mix_AllocateChannels(channels);
    Mix_GroupChannels(loops, channels - 1, single);
    Mix_SetPostMix(PassToSpeaker, &speaker);
}

void SoundPlayer::Mixer::Close() {
    if (music) Mix_FreeMusic(std::exchange(music, nullptr));
    Mix_CloseAudio();
}

/// A thread does it, for a sound server takes its time. The driver stays, or another one could keep the device from the server;
/// and so does the rate, for which the sounds were loaded.
void SoundPlayer::Mixer::Reopen(const std::stop_token& stop) {
    // Loading converts to the format of the open device, so the loader must be through before the
    // device closes.
    if (loader.joinable()) loader.join();
    Close();
    do {
        std::this_thread::sleep_for(std::chrono::milliseconds(500));
        if (stop.stop_requested()) return;
    } while (SDL_AudioInit(driver.c_str()) != 0 || !OpenDevice(rate, 0));
    SetUp();
    // Set last, for from then on the game's thread may take the mixer back.
    isBack = true;
}

/// The files are found at once; a thread reads them, short ones first, so that the menus sound soon.
SoundPlayer::Mixer::Mixer() {
    SetUp();
    Mix_QuerySpec(&rate, nullptr, nullptr);
    SDL_AddEventWatch(NoteLoss, &isLost);
    std::vector<std::pair<std::uintmax_t, Take*>> files;
    std::error_code fault;
    for (const fs::directory_entry& entry : fs::directory_iterator(DataFolder() + "sounds", fault)) {
        const std::string file = entry.path().filename().string();
        if (!file.ends_with(".ogg")) continue;
        // "Fall.1.ogg" and "Fall.2.ogg" both become takes of "Fall". A name is entered along with
        // its first take, so no Sound stays empty.
        Sound& sound = sounds[file.substr(0, file.find('.'))];
        sound.takes.push_back(std::make_unique<Take>());
        sound.takes.back()->file = entry.path();
        // A size that cannot be read counts as the largest number, which puts that file last.
        files.emplace_back(entry.file_size(fault), sound.takes.back().get());
    }
    std::ranges::sort(files);
    loader = std::jthread([files = std::move(files)](std::stop_token stop) {
        for (const auto& [size, take] : files) {
            if (stop.stop_requested()) return;
            take->chunk = Mix_LoadWAV(take->file.string().c_str());
        }
    });
}

SoundPlayer::Mixer::~Mixer() {
    // Both threads use the device, so they end before it is closed. After a repair that was cut
    // short, Close runs a second time here and finds nothing left to close.
    repair = {};  // ends and awaits it
    loader = {};
    Close();
    Mix_SetPostMix(nullptr, nullptr);
    SDL_DelEventWatch(NoteLoss, &isLost);
    for (const auto& [name, sound] : sounds)
        for (const auto& take : sound.takes)
            if (take->chunk) Mix_FreeChunk(take->chunk);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

/// One of the takes, but not the one heard last.
Mix_Chunk* SoundPlayer::Mixer::PickTake(std::string_view name) {
    const auto found = sounds.find(name);
    if (found == sounds.end()) return nullptr;
    Sound& sound = found->second;
    const int count = static_cast<int>(sound.takes.size());
    const int others = sound.last < 0 ? count : count - 1;
    int take = others > 0 ? static_cast<int>(chance() % static_cast<unsigned>(others)) : 0;
    // With three takes and 1 heard last, the draw is 0 or 1, and 1 is moved up to 2. A lone take
    // is repeated.
    if (others > 0 && sound.last >= 0 && take >= sound.last) ++take;
    sound.last = take;
    return sound.takes[take]->chunk;
}

SoundPlayer::SoundPlayer() = default;
SoundPlayer::~SoundPlayer() = default;

void SoundPlayer::Open() {
    if (mixer || SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return;
    if (!OpenDevice(44100, SDL_AUDIO_ALLOW_FREQUENCY_CHANGE)) return SDL_QuitSubSystem(SDL_INIT_AUDIO);
    mixer = std::make_unique<Mixer>();
    if (std::string_view(SDL_GetCurrentAudioDriver()) == "disk") mixer->loader.join();  // a recording lacks no sound
}

bool SoundPlayer::HasReturned() {
    if (mixer && mixer->isLost.exchange(false)) {
        // With mixer empty, the game's thread keeps away from SDL_mixer while the repair thread
        // closes and opens it.
        lost = std::move(mixer);
        lost->repair = std::jthread([&opened = *lost](const std::stop_token& stop) { opened.Reopen(stop); });
    }
    if (!lost || !lost->isBack.exchange(false)) return false;
    mixer = std::move(lost);
    return true;
}

void SoundPlayer::Note(std::string_view name, double volume) {
    constexpr std::size_t kept = 1000;
    // If nobody takes the notes, the older half is dropped at 1000, so the list cannot grow
    // without end.
    if (played.size() >= kept) played.erase(played.begin(), played.begin() + kept / 2);
    played.push_back({std::string(name), volume});
}

std::vector<PlayedSound> SoundPlayer::TakePlayed() { return std::exchange(played, {}); }

void SoundPlayer::Play(std::string_view name, double volume, double pan) {
    Note(name, volume);
    Mix_Chunk* chunk = mixer && volume > 0 ? mixer->PickTake(name) : nullptr;
    const int channel = chunk ? Mix_GroupAvailable(single) : -1;
    if (channel < 0) return;
    Mix_Volume(channel, MixerVolume(volume));
    const double side = std::clamp(std::isfinite(pan) ? pan : 0.0, -1.0, 1.0);
    // A pan of 0.5 keeps the right side at 255 and lowers the left to 127.
    Mix_SetPanning(channel, static_cast<Uint8>(255 * std::min(1.0, 1 - side)), static_cast<Uint8>(255 * std::min(1.0, 1 + side)));
    Mix_PlayChannel(channel, chunk, 0);
}

void SoundPlayer::Start(SoundLoop loop, std::string_view name, double volume) {
    Note(name, volume);
    Stop(loop);
    Mix_Chunk* chunk = mixer ? mixer->PickTake(name) : nullptr;
    if (!chunk) return;
    Mix_Volume(static_cast<int>(loop), MixerVolume(volume));
    Mix_PlayChannel(static_cast<int>(loop), chunk, -1);
    mixer->speaker.HasCut();  // a loop begins in full swing
}

void SoundPlayer::SetVolume(SoundLoop loop, double volume) {
    if (mixer) Mix_Volume(static_cast<int>(loop), MixerVolume(volume));
}

void SoundPlayer::Stop(SoundLoop loop) {
    if (!mixer || !Mix_Playing(static_cast<int>(loop))) return;
    Mix_HaltChannel(static_cast<int>(loop));
    mixer->speaker.HasCut();
}

void SoundPlayer::PlayMusic(std::string_view name, double volume, double startSeconds) {
    Note(name, volume);
    StopMusic();
    if (!mixer) return;
    const std::string file = DataFolder() + "music/" + std::string(name) + ".ogg";
    mixer->music = fs::exists(file) ? Mix_LoadMUS(file.c_str()) : nullptr;
    if (!mixer->music) return;
    Mix_VolumeMusic(MixerVolume(volume));
    Mix_PlayMusic(mixer->music, -1);
    // SDL_mixer moves the position of music that is already playing, so Mix_PlayMusic comes first.
    if (startSeconds > 0) Mix_SetMusicPosition(startSeconds);
    mixer->speaker.HasCut();
}

void SoundPlayer::SetMusicVolume(double volume) {
    if (!mixer) return;
    constexpr int step = MIX_MAX_VOLUME / 8;
    // Mix_VolumeMusic returns the volume it replaces. The step is 16 of 128: from 64 to 80 is
    // still a fade, to 81 counts as a cut.
    const int now = MixerVolume(volume), before = Mix_VolumeMusic(now);
    if (std::abs(now - before) > step) mixer->speaker.HasCut();
}

void SoundPlayer::StopMusic() {
    if (!mixer || !mixer->music) return;
    Mix_HaltMusic();
    mixer->speaker.HasCut();
    // The pointer is cleared as the music is freed, so Close does not free it again.
    Mix_FreeMusic(std::exchange(mixer->music, nullptr));
}

void SoundPlayer::StopAll() {
    StopMusic();
    if (!mixer) return;
    Mix_HaltChannel(-1);
    mixer->speaker.HasCut();
}
