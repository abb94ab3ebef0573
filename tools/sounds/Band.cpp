#include "Band.h"

#include <fluidsynth.h>

#include <algorithm>
#include <map>
#include <memory>
#include <mutex>

#include "Instruments.h"
#include "Mastering.h"

namespace {

// Fluidsynth keeps tables and the sound font's recordings for all its synthesisers together, without a lock of its own:
// so bands come and go one by one, and only play at the same time.
std::mutex door;

class Stage {
public:
    explicit Stage(const std::filesystem::path& font) : settings(new_fluid_settings()) {
        fluid_settings_setnum(settings, "synth.sample-rate", kRate);
        fluid_settings_setnum(settings, "synth.gain", 0.4);
        fluid_settings_setnum(settings, "synth.reverb.room-size", 0.5);
        fluid_settings_setnum(settings, "synth.reverb.damp", 0.4);
        fluid_settings_setnum(settings, "synth.reverb.width", 0.8);
        fluid_settings_setnum(settings, "synth.reverb.level", 0.6);
        fluid_settings_setstr(settings, "player.timing-source", "sample");
        const std::scoped_lock enter(door);
        synth = new_fluid_synth(settings);
        ready = fluid_synth_sfload(synth, font.c_str(), 1) >= 0;
    }
    ~Stage() {
        const std::scoped_lock leave(door);
        delete_fluid_synth(synth);
        delete_fluid_settings(settings);
    }
    Stage(const Stage&) = delete;
    Stage& operator=(const Stage&) = delete;

    void Record(size_t samples, Sound& sound) const {
        const size_t from = sound.size();
        sound.resize(from + samples);
        float* const out = &sound[from].left;
        fluid_synth_write_float(synth, static_cast<int>(samples), out, 0, 2, out, 1, 2);
    }

    fluid_settings_t* settings;
    fluid_synth_t* synth = nullptr;
    bool ready = false;
};

struct Musicians {
    fluid_synth_t* instruments;
    Dice dice{7};
    std::map<int, double> middles{};  // how high each of them has been playing lately

    // Where a tune climbs it sings out, and it lets go where it falls. Basses and drums just carry it.
    double SingOut(int channel, int pitch) {
        constexpr int kDrums = 9;
        constexpr int kHighestBass = 52;
        constexpr double kMost = 8;
        if (channel == kDrums || pitch <= kHighestBass) return 0;
        double& middle = middles.try_emplace(channel, pitch).first->second;
        const double above = pitch - middle;
        middle += above / 16;
        return std::clamp(above, -kMost, kMost);
    }
};

// People never strike two notes quite alike.
int PlayNote(void* who, fluid_midi_event_t* event) {
    constexpr int kNoteOn = 0x90;
    auto& musicians = *static_cast<Musicians*>(who);
    const int strength = fluid_midi_event_get_velocity(event);
    if (fluid_midi_event_get_type(event) == kNoteOn && strength > 0) {
        const double louder = musicians.dice.Around(6) +
                              musicians.SingOut(fluid_midi_event_get_channel(event), fluid_midi_event_get_key(event));
        fluid_midi_event_set_velocity(event, std::clamp(strength + static_cast<int>(louder), 1, 127));
    }
    return fluid_synth_handle_midi_event(musicians.instruments, event);
}

}  // namespace

std::filesystem::path SoundFont() {
    // The first has recordings of real strings, bellows and reeds; the second is small and plays the same notes
    // plainly.
    for (const char* font : {"/usr/share/sounds/sf2/FluidR3_GM.sf2", "/usr/share/sounds/sf2/TimGM6mb.sf2"})
        if (std::filesystem::exists(font)) return font;
    return {};
}

Sound Play(const Score& score, bool loops) {
    const auto font = SoundFont();
    if (font.empty())
        throw Mistake(0, "there is no sound font to play it with: install the package fluid-soundfont-gm");

    const Stage stage(font);
    if (!stage.ready) throw Mistake(0, "the sound font " + font.string() + " is damaged");

    Musicians musicians{stage.synth};
    const std::unique_ptr<fluid_player_t, void (*)(fluid_player_t*)> player(new_fluid_player(stage.synth),
                                                                            delete_fluid_player);
    fluid_player_set_playback_callback(player.get(), PlayNote, &musicians);
    fluid_player_add_mem(player.get(), score.midi.data(), score.midi.size());
    fluid_player_play(player.get());

    constexpr size_t kMoment = 64;
    Sound sound;
    while (fluid_player_get_status(player.get()) == FLUID_PLAYER_PLAYING) stage.Record(kMoment, sound);
    // The score ends a hair after its last bar: the loop is cut at the bar, to the sample.
    const double beats = std::floor(2 * fluid_player_get_total_ticks(player.get()) / score.ticksPerBeat) / 2;
    const double length = beats * fluid_player_get_midi_tempo(player.get()) / 1e6;

    stage.Record(Samples(5), sound);
    if (loops) CloseLoop(sound, Samples(length));
    return sound;
}
