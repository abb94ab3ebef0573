#include "Band.h"

#include <fluidsynth.h>

#include <algorithm>
#include <cmath>
#include <memory>
#include <mutex>

#include "Mastering.h"
#include "Musicians.h"

namespace {

constexpr int kMoment = 64;  // samples that are played at once; no note begins among them

// Fluidsynth keeps tables and the sound font's recordings for all its synthesisers together, without a lock of its own:
// so bands come and go one by one, and only play at the same time.
std::mutex door;

struct Leave {
    void operator()(fluid_settings_t* settings) const { delete_fluid_settings(settings); }
    void operator()(fluid_synth_t* synth) const {
        const std::scoped_lock leave(door);
        delete_fluid_synth(synth);
    }
};

class Stage {
public:
    explicit Stage(bool isNight = false) {
        const auto font = SoundFont();
        if (font.empty())
            throw Mistake(0, "there is no sound font to play it with: install the package fluid-soundfont-gm");
        fluid_settings_setnum(settings_.get(), "synth.sample-rate", kRate);
        fluid_settings_setnum(settings_.get(), "synth.gain", 0.4);
        fluid_settings_setnum(settings_.get(), "synth.reverb.room-size", isNight ? 0.75 : 0.5);
        fluid_settings_setnum(settings_.get(), "synth.reverb.damp", 0.4);
        fluid_settings_setnum(settings_.get(), "synth.reverb.width", 0.8);
        fluid_settings_setnum(settings_.get(), "synth.reverb.level", isNight ? 0.95 : 0.6);
        fluid_settings_setstr(settings_.get(), "player.timing-source", "sample");
        const std::scoped_lock enter(door);
        synth_.reset(new_fluid_synth(settings_.get()));
        if (fluid_synth_sfload(Instruments(), font.c_str(), 1) < 0)
            throw Mistake(0, "the sound font " + font.string() + " is damaged");
    }

    fluid_synth_t* Instruments() const { return synth_.get(); }

    void Record(Sound& sound) const {
        const size_t from = sound.size();
        sound.resize(from + kMoment);
        float* const out = &sound[from].left;
        fluid_synth_write_float(Instruments(), kMoment, out, 0, 2, out, 1, 2);
    }

private:
    std::unique_ptr<fluid_settings_t, Leave> settings_{new_fluid_settings()};
    std::unique_ptr<fluid_synth_t, Leave> synth_;
};

}  // namespace

std::filesystem::path SoundFont() {
    // The first has recordings of real strings, bellows and reeds; the second is small and plays the same notes
    // plainly.
    for (const char* font : {"/usr/share/sounds/sf2/FluidR3_GM.sf2", "/usr/share/sounds/sf2/TimGM6mb.sf2"})
        if (std::filesystem::exists(font)) return font;
    return {};
}

Sound Play(const Score& score, bool loops, const Version& version) {
    const Stage stage(version.isNight);

    Musicians musicians(stage.Instruments(), version);
    const std::unique_ptr<fluid_player_t, void (*)(fluid_player_t*)> player(new_fluid_player(stage.Instruments()),
                                                                            delete_fluid_player);
    fluid_player_set_playback_callback(
        player.get(), [](void* who, fluid_midi_event_t* event) { return static_cast<Musicians*>(who)->Read(event); },
        &musicians);
    fluid_player_add_mem(player.get(), score.midi.data(), score.midi.size());
    if (version.pace > 0) fluid_player_set_tempo(player.get(), FLUID_PLAYER_TEMPO_EXTERNAL_BPM, version.pace);
    fluid_player_play(player.get());

    Sound sound;
    const auto record = [&] {
        stage.Record(sound);
        musicians.Play(static_cast<double>(kMoment) / kRate);
    };
    while (fluid_player_get_status(player.get()) == FLUID_PLAYER_PLAYING) record();
    // The score ends a hair after its last bar: the loop is cut at the bar, to the sample.
    const double beats = std::floor(2 * fluid_player_get_total_ticks(player.get()) / score.ticksPerBeat) / 2;
    const double beat = fluid_player_get_midi_tempo(player.get()) / 1e6;

    for (const size_t end = sound.size() + Samples(5); sound.size() < end;) record();
    constexpr double kDeepest = 45;  // hertz; what lies below only rumbles
    CutDepths(sound, kDeepest);
    if (!loops) return sound;
    CloseLoop(sound, Samples(beats * beat));
    std::ranges::rotate(sound, sound.end() - static_cast<std::ptrdiff_t>(Samples(score.upbeat * beat)));
    return sound;
}

std::vector<float> PlayAlone(int program, double hertz, double seconds) {
    constexpr int kStrength = 100, kReverb = 91, kChorus = 93;
    constexpr double kA = 69, kBendOfStep = 4096;
    const double pitch = kA + 12 * std::log2(hertz / 440);
    const int key = static_cast<int>(std::lround(pitch));

    thread_local const Stage stage;  // to set it up takes longer than to play on it
    fluid_synth_t* const instrument = stage.Instruments();
    fluid_synth_system_reset(instrument);
    fluid_synth_program_change(instrument, 0, program);
    for (const int effect : {kReverb, kChorus}) fluid_synth_cc(instrument, 0, effect, 0);
    fluid_synth_pitch_bend(instrument, 0, static_cast<int>(2 * kBendOfStep + (pitch - key) * kBendOfStep));
    const int recorded = Musicians::RecordedAt(program, key);
    fluid_synth_set_gen(instrument, 0, GEN_COARSETUNE, static_cast<float>(key - recorded));
    fluid_synth_noteon(instrument, 0, recorded, kStrength);

    Sound sound;
    while (sound.size() < Samples(seconds)) stage.Record(sound);
    std::vector<float> note;
    for (const Stereo& sample : sound) note.push_back((sample.left + sample.right) / 2);
    const float peak = std::max(std::ranges::max(note), -std::ranges::min(note));
    for (float& sample : note) sample /= std::max(peak, 0.001f);
    note.resize(Samples(seconds));
    return note;
}
