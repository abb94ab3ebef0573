/*
 * Plays evenings with a listener at the loudspeaker and checks how they sound. Listen runs one
 * evening; for each stretch of time the Ear notes new voices, has music and effects added up, and
 * feeds them to the loudness meters and to Clearness. Measuring starts only with the sound of the
 * play button, while the tapes run from the beginning. Tell then makes the figures, and
 * ListenEverywhere prints them for each restaurant and holds them against the limits in kFigures.
 * The noted voices are kept until the end, because only then is it known which were cut off.
 */
#include "Ear.h"

#include <ebur128.h>
#include <fmt/format.h>

#include <algorithm>
#include <fstream>
#include <map>
#include <memory>
#include <nlohmann/json.hpp>
#include <sndfile.hh>
#include <vector>

#include "Clearness.h"
#include "core/rules/Restaurants.h"
#include "core/sound/SoundManager.h"
#include "engine/sound/Loudspeaker.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Stage.h"
#include "engine/store/Files.h"
#include "level/PlayerController.h"
#include "level/ShiftNews.h"
#include "numbers/LevelReader.h"

namespace {
constexpr double kAny = 1e9;

// What is measured, and its limits: a kitchen is lively, but its band must still be heard, from the start on.
constexpr struct {
    const char* name;
    // A pointer to the member, so that one loop can print and check every figure.
    double Hearing::*value;
    int digits;
    // Both limits still pass. From 0 to 0, as for silence, means that a single counted tenth of a
    // second fails.
    double least, most;
} kFigures[] = {
    {"music", &Hearing::music, 1, -21, -18},
    {"effects", &Hearing::effects, 1, -26, -20},
    {"together", &Hearing::together, 1, -18.5, -16.5},
    {"sounds/min", &Hearing::soundsAMinute, 0, 0, kAny},
    {"cut off %", &Hearing::cutOff, 0, 0, kAny},
    {"alike", &Hearing::alike, 0, 0, kAny},
    {"silence s", &Hearing::silence, 1, 0, 0},
    {"tune after s", &Hearing::tuneAfter, 1, 0, kAny},
    {"tunes", &Hearing::tunes, 0, 1, 1},
    {"sounds/guest", &Hearing::soundsAGuest, 1, 0, 5},
    {"covered %", &Hearing::covered, 0, 0, 25},
    {"bright %", &Hearing::bright, 0, 0, 42},
    {"refrain/h", &Hearing::refrain, 0, 45, 80},
};

// A guest is served, is glad, and pays.
constexpr std::string_view kThanks[] = {"order_complete", "guest_served", "sound_Happy", "combo",
                                        "run_lost",       "coin",         "sound_click", "sound_cash"};

std::size_t WidthOf(std::string_view name) { return name.size() + 3; }

double RefrainAnHour(const std::string& music) {
    const auto text = Files::Read(Files::Assets() / "refrains.json");
    const auto refrains = nlohmann::json::parse(text.value_or("{}"));
    // How often the refrain comes in one round of the tune, scaled to an hour: 2 in 120 seconds
    // make 60. A missing file or tune gives 0, which is below the limit; the 1 guards against a
    // length of 0.
    return refrains.value(music, 0) * 3600 / std::max(Sounds::Length(music), 1.0f);
}

class Meter {
public:
    // The meter reads left and right in turn from one block of floats, so Heard must hold just
    // these two, and the list mustn't be empty.
    void Hear(const std::vector<Heard>& heard) { ebur128_add_frames_float(meter_.get(), &heard[0].left, heard.size()); }
    double Loudness() const {
        double loudness = 0;
        // Too little sound to measure gives minus infinity, which falls below every lower limit
        // for loudness.
        ebur128_loudness_global(meter_.get(), &loudness);
        return loudness;
    }

private:
    struct PutAway {
        // The library wants the address of the pointer, which a plain deleter wouldn't pass.
        void operator()(ebur128_state* meter) const { ebur128_destroy(&meter); }
    };
    std::unique_ptr<ebur128_state, PutAway> meter_{ebur128_init(2, Recording::kRate, EBUR128_MODE_I)};
};

struct Noted {
    float at;
    std::shared_ptr<Voice> voice;
};

class Ear {
public:
    explicit Ear(const std::filesystem::path& wav) {
        // Without a path both handles stay closed, and Hear tests them before it writes.
        if (wav.empty()) return;
        const auto tape = [&wav](std::string_view ending) {
            // Works on a copy, since replace_extension changes the path itself. From a.wav come
            // a.wav and a.effects.wav.
            const std::string file = std::filesystem::path(wav).replace_extension(ending);
            return SndfileHandle(file, SFM_WRITE, SF_FORMAT_WAV | SF_FORMAT_PCM_16, 2, Recording::kRate);
        };
        tape_ = tape("wav");
        withoutTune_ = tape("effects.wav");
    }

    void Hear(float seconds) {
        if (!SoundManager::instance) Stage::Kept().AddChild("SoundManager").Add<SoundManager>();
        // Before time_ moves on, so that a new voice is dated to the beginning of this stretch.
        Note();
        const auto samples = static_cast<std::size_t>(std::lround(seconds * Recording::kRate));
        std::vector<Heard> music(samples), effects(samples), both(samples);
        Loudspeaker::AddUp(music, effects);
        std::vector<Sample> card(samples);
        std::ranges::transform(music, effects, card.begin(), Loudspeaker::Together);
        // Back from 16-bit numbers to floats, 16384 becoming 0.5, so that the whole is measured as
        // the card would get it, with everything that Together does to it.
        std::ranges::transform(card, both.begin(), [](Sample sample) {
            return Heard{static_cast<float>(sample.left) / 32768, static_cast<float>(sample.right) / 32768};
        });
        if (tape_) tape_.writef(&card[0].left, static_cast<sf_count_t>(samples));
        if (withoutTune_) withoutTune_.writef(&effects[0].left, static_cast<sf_count_t>(samples));
        time_ += seconds;
        // Nothing before the tap on the button may count, but it is already on the tapes.
        if (play_ < 0) return;
        music_.Hear(music);
        effects_.Hear(effects);
        together_.Hear(both);
        clearness_.Hear(music, effects);
        // The tune must have been noted and also be audible. time_ has moved on already, so this
        // is the end of the stretch in which it was first heard.
        if (tuneAt_ < 0 && !tunes_.empty() && std::ranges::any_of(music, IsHeard)) tuneAt_ = time_;
    }

    // thanksInVain: for dishes of guests who left hungry all the same.
    Hearing Tell(int guests, int thanksInVain) const {
        std::map<std::string, int> times;
        for (const Noted& noted : sounds_) ++times[NameOf(*noted.voice)];
        // Each dish given in vain takes one thanks away: 46 thanks, 6 of them in vain, make 4 for
        // each of 10 guests.
        int thanks = -thanksInVain;
        for (const auto& [name, count] : times)
            if (std::ranges::any_of(kThanks, [&name](auto one) { return name.starts_with(one); })) thanks += count;
        const auto most = std::ranges::max_element(times, {}, &std::pair<const std::string, int>::second);
        // At least one second, so that an evening that ended at once doesn't divide by 0.
        const double minutes = std::max(time_ - play_, 1.0f) / 60;
        const auto sounds = static_cast<double>(std::max<std::size_t>(sounds_.size(), 1));
        return {.music = music_.Loudness(),
                .effects = effects_.Loudness(),
                .together = together_.Loudness(),
                .soundsAMinute = static_cast<double>(sounds_.size()) / minutes,
                .cutOff = 100 * static_cast<double>(std::ranges::count_if(sounds_, WasCutOff)) / sounds,
                .alike = static_cast<double>(alike_),
                .silence = clearness_.silence,
                .tuneAfter = tuneAt_ - play_,
                .tunes = static_cast<double>(tunes_.size()),
                .soundsAGuest = static_cast<double>(thanks) / std::max(guests, 1),
                .covered = 100.0 * clearness_.covered / std::max(clearness_.tune, 1),
                .bright = 100.0 * clearness_.bright / std::max(clearness_.tune, 1),
                .refrain = tunes_.empty() ? 0 : RefrainAnHour(tunes_.front().voice->name),
                .mostHeard =
                    most == times.end() ? "nothing" : fmt::format("{} {:.0f}", most->first, most->second / minutes)};
    }

    void WriteList(const std::filesystem::path& file) const {
        std::ofstream list(file);
        // The times count from the start of the tape, not from the tap, so a sound can be found
        // there.
        for (const Noted& noted : sounds_)
            list << fmt::format("{:7.2f}  {}{}\n", noted.at, noted.voice->name, WasCutOff(noted) ? "  (cut off)" : "");
    }

private:
    static bool WasCutOff(const Noted& noted) {
        constexpr float kNobodyHears = 0.1f;
        // Over, though more than a tenth of a second was still to come. A voice that still rings
        // isn't cut off.
        return noted.voice->IsOver() && noted.voice->SecondsLeft() > kNobodyHears;
    }

    static bool IsHeard(Heard sample) { return std::abs(sample.left) > 0.01f; }

    static std::string NameOf(const Voice& voice) {  // of any take, in any key
        const std::string name = std::filesystem::path(voice.name).filename();
        // Cuts at the first hyphen; without one, find gives npos and the whole name stays.
        return name.substr(0, name.find('-'));
    }

    void Note() {
        std::map<std::string_view, int> ringing;
        const auto voices = Loudspeaker::Voices();
        for (const auto& voice : voices) {
            // Compares pointers. known_ shares ownership of the voices of the last call, so a new
            // one can't turn up at the address of an old one and be missed.
            const bool isNew = std::ranges::find(known_, voice) == known_.end();
            if (isNew && NameOf(*voice) == "sound_button_play") play_ = time_;
            if (play_ < 0) continue;
            // Only music that loops and isn't a layer is a tune. Each new start adds one, so a
            // tune that begins again breaks the limit of exactly 1.
            if (isNew && voice->loops && voice->isMusic && !IsLayer(voice->name)) tunes_.push_back({time_, voice});
            if (voice->loops || voice->IsLeaving()) continue;
            // Voices with the very same name that ring at once; the highest number of the evening
            // stays.
            alike_ = std::max(alike_, ++ringing[voice->name]);
            // A voice may begin with a rest, so it is noted for the moment when it will sound.
            if (isNew) sounds_.push_back({time_ + voice->RestLeft(), voice});
        }
        known_ = voices;
    }

    Meter music_, effects_, together_;
    Clearness clearness_;
    SndfileHandle tape_, withoutTune_;
    std::vector<Noted> sounds_, tunes_;
    std::vector<std::shared_ptr<Voice>> known_;
    int alike_ = 0;
    float time_ = 0;
    float tuneAt_ = -1;
    float play_ = -1;  // the tap on the button; what was heard before isn't of the evening
};

// Dishes that were handed to guests who left before they had everything.
class HandedInVain {
public:
    int dishes = 0;

    // One for the whole program: the listeners hold on to this object, and a second one would be
    // one more pair of listeners.
    static HandedInVain& Tonight() {
        static HandedInVain all;
        return all;
    }

private:
    HandedInVain() {
        // What is missing is kept at the order and compared when the guest leaves: 3 ordered and 1
        // still missing make 2 dishes in vain.
        ShiftNews::GuestOrdered.Listen([this](PlayerController& guest) { ordered_[&guest] = Missing(guest); });
        ShiftNews::GuestLeftHungry.Listen(
            [this](PlayerController& guest) { dishes += ordered_[&guest] - Missing(guest); });
    }
    static int Missing(const PlayerController& guest) {
        // An entry of 0 is no longer waited for.
        return static_cast<int>(guest.idFood.size() - std::ranges::count(guest.idFood, 0));
    }

    std::map<const PlayerController*, int> ordered_;
};
}  // namespace

Hearing Listen(Plan plan, const std::filesystem::path& wav) {
    Loudspeaker::OpenForListener();
    Ear ear(wav);
    plan.comesFromMap = true;
    // Besides clearing the last evening's count, the first call creates the listeners, which must
    // be there before a guest orders.
    HandedInVain::Tonight().dishes = 0;
    const Outcome outcome = PlayEvening(plan, [&ear](float seconds) { ear.Hear(seconds); });
    if (!wav.empty()) ear.WriteList(std::filesystem::path(wav).replace_extension("txt"));
    const Hearing hearing = ear.Tell(outcome.served, HandedInVain::Tonight().dishes);
    Loudspeaker::Close();
    return hearing;
}

namespace {
// A level in the middle of the street whose goal is coins, as only there combos are cheered.
int TypicalLevel(const Restaurant& restaurant, int stars) {
    int level = (restaurant.firstLevel + restaurant.lastLevel) / 2;
    // Loading a level fills the global GameSetting, which is then asked for the goal. From levels
    // 1 to 40 the search starts at 20; if no level before the last has coins as its goal, the last
    // is taken unasked.
    for (; level < restaurant.lastLevel; ++level) {
        if (LevelReader::LoadInfoGameplay(level, stars) && GameSetting.LevelCoin()) break;
    }
    return level;
}
}  // namespace

bool ListenEverywhere(const Plan& like, const std::filesystem::path& folder, const Restaurant* only) {
    if (!folder.empty()) std::filesystem::create_directories(folder);
    fmt::print("{:<10}", "");
    for (const auto& figure : kFigures) fmt::print("{:>{}}", figure.name, WidthOf(figure.name));
    fmt::print("   most heard, a minute\n");
    bool isGood = true;
    for (const Restaurant& restaurant : Restaurants) {
        // Compared by address: only must point into Restaurants itself. A copy would match
        // nothing, and the result would be true without any listening.
        if (only && &restaurant != only) continue;
        Plan plan = like;
        plan.level = TypicalLevel(restaurant, plan.stars);
        const Hearing heard = Listen(plan, folder.empty() ? folder : folder / fmt::format("{}.wav", restaurant.place));
        fmt::print("{:<10}", restaurant.place);
        for (const auto& figure : kFigures) {
            const double value = heard.*figure.value;
            const bool isIn = value >= figure.least && value <= figure.most;
            isGood &= isIn;
            // The number gets one column less than its heading, because the mark takes the last
            // one.
            fmt::print("{:>{}.{}f}{}", value, WidthOf(figure.name) - 1, figure.digits, isIn ? ' ' : '!');
        }
        fmt::print("  {}\n", heard.mostHeard);
    }
    return isGood;
}
