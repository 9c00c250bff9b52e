/*
 * Renders lists of notes into stereo samples with FluidSynth, one instrument for each call. Play
 * turns the notes into events sorted by sample, then takes turns between rendering up to the next
 * event and handing that event to the synthesizer. The synthesizer and its sound font live as long
 * as the Orchestra, so Play begins by resetting it and rendering away what still rings.
 */
#include "orchestra.h"

#include <fluidsynth.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>

namespace {

constexpr const char* kSoundFont = "/usr/share/sounds/sf2/FluidR3_GM.sf2";

struct Event {
    std::size_t sample;
    int order;  // at the same moment notes end before others begin
    int pitch, strength;
};

std::vector<Event> EventsOf(const std::vector<Played>& notes, bool vibrato) {
    std::vector<Event> events;
    for (const Played& note : notes) {
        events.push_back({Samples(note.at), 1, note.pitch, note.strength});
        events.push_back({Samples(note.at + note.length), 0, note.pitch, 0});
        if (vibrato && note.length > 0.45) events.push_back({Samples(note.at + 0.3), 2, note.pitch, 45});
    }
    // At the same sample an end (0) must precede a start (1): when a pitch is struck again without
    // a gap, the late end would silence the new note. Comparing the pitch last gives chords a
    // fixed order.
    std::sort(events.begin(), events.end(), [](const Event& a, const Event& b) {
        return a.sample != b.sample ? a.sample < b.sample : a.order != b.order ? a.order < b.order : a.pitch < b.pitch;
    });
    return events;
}

/// Newer versions warn here that no loudspeaker is ready. What is written into a file needs none.
fluid_settings_t* NewSettings() {
    // The log function belongs to the whole process, so it is put back as soon as the settings
    // exist.
    fluid_set_log_function(FLUID_WARN, nullptr, nullptr);
    fluid_settings_t* const settings = new_fluid_settings();
    fluid_set_log_function(FLUID_WARN, fluid_default_log_function, nullptr);
    return settings;
}

}  // namespace

struct Orchestra::Synthesizer {
    fluid_settings_t* settings = NewSettings();
    fluid_synth_t* synth = nullptr;

    Synthesizer() {
        fluid_settings_setnum(settings, "synth.sample-rate", kRate);
        fluid_settings_setnum(settings, "synth.gain", 0.5);
        fluid_settings_setint(settings, "synth.reverb.active", 0);
        fluid_settings_setint(settings, "synth.chorus.active", 0);
        fluid_settings_setint(settings, "synth.dynamic-sample-loading", 1);
        synth = new_fluid_synth(settings);
        if (synth && fluid_synth_sfload(synth, kSoundFont, 1) != FLUID_FAILED) return;
        std::fprintf(stderr, "Cannot read %s: install fluid-soundfont-gm\n", kSoundFont);
        std::exit(1);
    }
    // The synthesizer was built on the settings, so it has to go before them.
    ~Synthesizer() {
        delete_fluid_synth(synth);
        delete_fluid_settings(settings);
    }

    // Vibrato is the modulation wheel, which holds for the whole channel: each new note sets it
    // back to 0, also for notes still sounding.
    void Do(const Event& event, int channel) {
        constexpr int modulation = 1;
        if (event.order == 0) fluid_synth_noteoff(synth, channel, event.pitch);
        if (event.order == 2) fluid_synth_cc(synth, channel, modulation, event.strength);
        if (event.order != 1) return;
        fluid_synth_cc(synth, channel, modulation, 0);
        fluid_synth_noteon(synth, channel, event.pitch, event.strength);
    }
};

Orchestra::Orchestra() : synthesizer(std::make_unique<Synthesizer>()) {}
Orchestra::~Orchestra() = default;

Stereo Orchestra::Play(const std::vector<Played>& notes, const Instrument& instrument, double seconds) {
    fluid_synth_t* const synth = synthesizer->synth;
    const int channel = instrument.drums ? 9 : 0;
    fluid_synth_system_reset(synth);
    Wave left(8192), right(8192);  // what the last player left ringing
    fluid_synth_write_float(synth, static_cast<int>(left.size()), left.data(), 0, 1, right.data(), 0, 1);
    fluid_synth_program_change(synth, channel, instrument.program);
    // 8192 is the middle of the wheel, which by default reaches 200 cents each way: 7 cents add
    // 286.
    fluid_synth_pitch_bend(synth, channel, 8192 + static_cast<int>(instrument.cents / 200 * 8192));
    Stereo sound{Silence(seconds), Silence(seconds)};
    std::size_t done = 0;
    // Renders from `done` up to `sample` and never backwards. Events beyond the end are still sent
    // but render nothing.
    const auto playUntil = [&](std::size_t sample) {
        sample = std::min(sample, sound.left.size());
        if (sample <= done) return;
        fluid_synth_write_float(synth, static_cast<int>(sample - done), sound.left.data(), static_cast<int>(done), 1, sound.right.data(),
                                static_cast<int>(done), 1);
        done = sample;
    };
    for (const Event& event : EventsOf(notes, instrument.vibrato)) {
        playUntil(event.sample);
        synthesizer->Do(event, channel);
    }
    playUntil(sound.left.size());
    return sound;
}
