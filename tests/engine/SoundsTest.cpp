/*
 * Plays made-up sounds and measures what comes out. SoundsTest writes a list of lengths into a
 * folder of its own, and Make has sox build hums of known loudness. An Ear puts a pipe in place of
 * the sound card: Hear both measures and lets the time of the sounds pass, whereas Stage::Step
 * moves the game's time. Tests without an Ear look at the bookkeeping alone, such as lengths,
 * messages and whether a source counts as playing. An Ear must be open before the sound it is to
 * hear is played.
 */
#include <SDL.h>
#include <fcntl.h>
#include <fmt/format.h>
#include <gtest/gtest.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <set>

#include "engine/sound/AudioSource.h"
#include "engine/sound/Recording.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Stage.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"

namespace {
namespace fs = std::filesystem;

constexpr std::size_t kWave = 200;  // samples; a sound of a hundred waves is 0.4535 seconds long

constexpr std::size_t kUntilMusicIsIn = 370 * kWave;  // it takes a breath, and begins softly

using Heard = std::vector<float>;

// Takes the highest sample, not the greatest distance from zero; for a sine that is its amplitude.
// heard must not be empty.
float Loudest(const Heard& heard) { return std::ranges::max(heard); }

// In a steady hum every wave is like the one before, and no sample is far from the next.
float GreatestChange(const Heard& heard, std::size_t distance) {
    // With a distance of one wave this finds breaks in the hum, with 1 it finds clicks. No more
    // samples than the distance give 0.
    float greatest = 0;
    for (std::size_t i = distance; i < heard.size(); ++i)
        greatest = std::max(greatest, std::abs(heard[i] - heard[i - distance]));
    return greatest;
}

// The override priority wins over an SDL_AUDIODRIVER set in the environment.
void UseDriver(const char* name) { SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, name, SDL_HINT_OVERRIDE); }

// Listens to the loudspeaker. The sound card is a pipe, which plays on only as far as somebody listens: so it doesn't
// matter how fast the machine is.
class Ear {
public:
    explicit Ear(const fs::path& folder) {
        const fs::path pipe = folder / "pipe";
        fs::remove(pipe);
        EXPECT_EQ(mkfifo(pipe.c_str(), 0600), 0);
        // Opened before the sound card, because a writer waits for its reader; and without
        // blocking, because a reader would wait for its writer just the same.
        pipe_ = open(pipe.c_str(), O_RDONLY | O_NONBLOCK);
        // A small pipe holds little sound in advance: 4096 bytes are 1024 samples of two 16-bit
        // channels.
        fcntl(pipe_, F_SETPIPE_SZ, 4096);
        UseDriver("disk");
        setenv("SDL_DISKAUDIOFILE", pipe.c_str(), 1);
        // The disk driver would otherwise sleep between writes; here the full pipe sets the pace.
        setenv("SDL_DISKAUDIODELAY", "0", 1);
        Sounds::Open();
        // From here on reads wait for samples. Before Sounds::Open there was nobody writing, and a
        // read would have reported the end.
        fcntl(pipe_, F_SETFL, 0);
    }
    ~Ear() {
        // Closing the reading end wakes a mixer stuck on a full pipe, so that Sounds::Close can
        // finish. A write after that raises SIGPIPE, which would end the process if it weren't
        // ignored until then.
        const auto before = std::signal(SIGPIPE, SIG_IGN);
        close(pipe_);
        Sounds::Close();
        std::signal(SIGPIPE, before);
    }
    Ear(const Ear&) = delete;
    Ear& operator=(const Ear&) = delete;

    // Stops early if the stream ends or breaks off, so the result may be shorter than asked. Only
    // the left channel is kept, scaled to between -1 and 1.
    Heard Hear(std::size_t samples) const {
        Heard heard;
        Sample sample{};
        while (heard.size() < samples && read(pipe_, &sample, sizeof sample) == sizeof sample) {
            heard.push_back(static_cast<float>(sample.left) / 32768);
        }
        return heard;
    }
    // Passes over what was on its way already, and over the fades.
    Heard HearLater(std::size_t samples) const {
        Hear(50 * kWave);
        return Hear(samples);
    }

private:
    int pipe_;
};

class SoundsTest : public testing::Test {
protected:
    SoundsTest() {
        Sounds::Close();  // forgets the lengths of other sounds
        Files::SetAssets(folder);
        SDL_LogSetPriority(SDL_LOG_CATEGORY_AUDIO, SDL_NUM_LOG_PRIORITIES);  // the pipe announces itself each time
        fs::remove_all(folder);
        fs::create_directories(folder / "sounds");
        fs::create_directories(folder / "music");
        // sounds/missing is listed but gets no file; the damaged ones get files that hold text.
        std::ofstream(folder / "sounds.json") << R"({"sounds/hum": 0.4535, "sounds/long": 4.535, "music/song": 0.4535,
                                                     "sounds/missing": 0.5, "sounds/damaged": 0.5, "music/damaged": 0.5})";
        std::ofstream(folder / "sounds/damaged.wav") << "no sound";
        std::ofstream(folder / "music/damaged.ogg") << "no music";
    }
    ~SoundsTest() override {
        Stage::Clear();
        Sounds::Close();
        Sounds::SetVolume(1);
        Sounds::SetMusicVolume(1);
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
        SDL_ResetHint(SDL_HINT_AUDIODRIVER);
        Files::SetAssets(before);
        fs::remove_all(folder);
    }

    // Whole waves end where they begin, so the clip can loop without a jump. The rate divided by
    // kWave is 220.5 Hz, and a volume of 0.1 is what Loudest should find. sox must be installed.
    void Make(const std::string& file, std::size_t waves = 100) const {
        const std::string command =
            fmt::format("sox -V1 -R -r {} -n -b 16 -c 2 '{}' synth {}s sine {} vol 0.1", Recording::kRate,
                        (folder / file).string(), waves * kWave, double{Recording::kRate} / kWave);
        ASSERT_EQ(std::system(command.c_str()), 0) << command;
    }

    // Read before the constructor's body puts the test folder in its place.
    const fs::path before = Files::Assets();
    const fs::path folder = testing::TempDir() + "sounds-test-" + std::to_string(getpid());
};
}  // namespace

TEST_F(SoundsTest, LengthsAreKnownWithoutASoundCard) {
    const Log::Listener log;
    // A bare name is looked up under sounds/, a tune by its whole path.
    EXPECT_EQ(Sounds::Length("long"), 4.535f);
    EXPECT_EQ(Sounds::Length("music/song"), 0.4535f);
    EXPECT_TRUE(log.messages.empty());

    for (int i = 0; i < 3; ++i) Sounds::Play("nosuch");
    EXPECT_EQ(log.messages, std::vector<std::string>{"there is no sound 'nosuch'"});
}

TEST_F(SoundsTest, ADamagedListIsReportedOnce) {
    std::ofstream(folder / "sounds.json") << "{";
    const Log::Listener log;
    for (int i = 0; i < 3; ++i) EXPECT_EQ(Sounds::Length("hum"), 0);
    ASSERT_EQ(log.messages.size(), 1u);
    EXPECT_NE(log.messages[0].find("sounds.json"), std::string::npos);
}

TEST_F(SoundsTest, ASourceTakesItsTimeUnheard) {
    auto& source = Stage::Scene().AddChild("Pan").Add<AudioSource>("hum");
    EXPECT_FALSE(source.IsPlaying());
    source.Play();
    Stage::Step(0.4f);
    EXPECT_TRUE(source.IsPlaying());

    source.Pause();
    source.Pause();
    Stage::Step(10);
    EXPECT_FALSE(source.IsPlaying());
    source.Resume();
    EXPECT_TRUE(source.IsPlaying());
    // 0.4 played before the pause and 0.1 after it pass 0.4535; the ten seconds in between don't
    // count.
    Stage::Step(0.1f);
    EXPECT_FALSE(source.IsPlaying());
    source.Resume();
    EXPECT_FALSE(source.IsPlaying()) << "only a paused sound goes on";

    source.Play("hum", AudioSource::Loop);
    Stage::Step(1000);
    EXPECT_TRUE(source.IsPlaying());
    source.Stop();
    EXPECT_FALSE(source.IsPlaying());
}

TEST_F(SoundsTest, ASourceIsSilentWhileItsObjectIsHidden) {
    Ref<AudioSource> music;
    Ref<AudioSource> sparkle;
    Stage::Build([&](Object& scene) {
        music = scene.AddChild("Music").Add<AudioSource>("music/song", AudioSource::Loop);
        // Asked to play while the scene is being built, it begins once the scene lives.
        music->Play();
        sparkle = scene.AddChild("Sparkle").Add<AudioSource>("hum");
        sparkle->playsWhenShown = true;
        EXPECT_FALSE(music->IsPlaying());
    });
    EXPECT_TRUE(music->IsPlaying());
    EXPECT_TRUE(sparkle->IsPlaying());

    for (const auto& source : {music, sparkle}) {
        source->object.Hide();
        EXPECT_FALSE(source->IsPlaying());
        // This request is lost. Only sparkle sounds after Show, because of playsWhenShown.
        source->Play();
        source->object.Show();
    }
    EXPECT_FALSE(music->IsPlaying()) << "what a hidden object would have said isn't said later";
    EXPECT_TRUE(sparkle->IsPlaying());
}

TEST_F(SoundsTest, AFadeTakesRealTime) {
    auto& source = Stage::Scene().AddChild().Add<AudioSource>();
    source.SetVolume(0.2f);
    // The goal is held at full volume: halfway is (0.2 + 1) / 2 = 0.6, where a goal of 6.5 would
    // have given 3.35.
    source.FadeTo(6.5f, 2);
    Time::scale = 0;
    Stage::Step(1);
    Time::scale = 1;
    EXPECT_NEAR(source.Volume(), 0.6f, 0.001f);
    Stage::Step(1.1f);
    EXPECT_EQ(source.Volume(), 1);
}

TEST_F(SoundsTest, ATapIsHeardAtOnce) {
    Make("sounds/hum.wav");
    const Ear ear(folder);
    ear.Hear(10000);
    Sounds::Play("hum");
    // 3072 samples are about 70 milliseconds, the longest delay allowed, and one more wave holds
    // the peak.
    EXPECT_GT(Loudest(ear.Hear(3072 + kWave)), 0.09f);
}

TEST_F(SoundsTest, ALoopHasNoSeam) {
    Make("sounds/hum.wav");
    Make("music/song.ogg");
    auto& source = Stage::Scene().AddChild().Add<AudioSource>();
    const Ear ear(folder);
    for (const char* clip : {"hum", "music/song"}) {
        source.Play(clip, AudioSource::Loop);
        ear.Hear(kUntilMusicIsIn);
        // The clip is 100 waves long, so 450 contain at least four places where it starts over.
        const Heard heard = ear.HearLater(450 * kWave);
        EXPECT_GT(Loudest(heard), 0.09f) << clip;
        EXPECT_LT(GreatestChange(heard, kWave), 0.01f) << clip;
    }
}

TEST_F(SoundsTest, ManyAtOnceStayBearable) {
    Make("sounds/long.wav", 1000);
    constexpr float kOne = 0.1f;
    constexpr float kNear = 0.002f;
    const auto loudness = [&](auto play) {
        // A new Ear for each case, so nothing of the last one still sounds.
        const Ear ear(folder);
        play();
        return Loudest(ear.HearLater(kWave));
    };
    EXPECT_NEAR(loudness([] { Sounds::Play("long"); }), kOne, kNear);

    const auto playTogether = [] {
        // The three count as one sound at the loudest volume, with 6.5 held at full.
        for (const float volume : {0.3f, 6.5f, 0.5f}) Sounds::Play("long", volume);
    };
    EXPECT_NEAR(loudness(playTogether), kOne, kNear) << "the same sound in the same frame";

    const auto playAgainAndAgain = [] {
        for (int i = 0; i < 30; ++i) {
            Sounds::Play("long");
            Stage::Step(0.016f);
        }
    };
    EXPECT_LT(loudness(playAgainAndAgain), 4 * kOne + kNear);

    const auto playInTheBackground = [] {
        Sounds::Pause(true);
        Sounds::Play("long");
        Sounds::Pause(false);
    };
    // Played while everything is paused, it is dropped, not put off.
    EXPECT_EQ(loudness(playInTheBackground), 0);

    Sounds::SetVolume(0.5f);
    EXPECT_NEAR(loudness([] { Sounds::Play("long"); }), kOne / 2, kNear);
}

TEST_F(SoundsTest, TheBandStopsForAJingleAndGoesOn) {
    Make("sounds/jingle.wav", 500);
    Make("music/song.ogg");
    std::ofstream(folder / "sounds.json") << R"({"sounds/jingle": 2.27, "music/song": 0.4535})";
    auto& music = Stage::Scene().AddChild().Add<AudioSource>();
    const Ear ear(folder);
    music.Play("music/song", AudioSource::Loop);
    ear.Hear(kUntilMusicIsIn);
    EXPECT_NEAR(Loudest(ear.Hear(kWave)), 0.1f, 0.01f);

    Sounds::Play("jingle", 1);
    ear.Hear(100 * kWave);
    EXPECT_NEAR(Loudest(ear.Hear(kWave)), 0.1f, 0.005f) << "the jingle alone";
    // The jingle's 500 waves run out in here, and the band may come back.
    ear.Hear(500 * kWave);
    Sounds::Play("jingle", 0.05f);
    ear.Hear(100 * kWave);
    // A jingle at 0.05 would reach only 0.005 by itself, so 0.08 must come from the tune.
    EXPECT_GT(Loudest(ear.Hear(kWave)), 0.08f) << "a faint one leaves the tune alone";
    ear.Hear(500 * kWave);
    EXPECT_NEAR(Loudest(ear.Hear(kWave)), 0.1f, 0.01f);

    Sounds::SetMusicVolume(0.2f);
    ear.Hear(100 * kWave);
    EXPECT_NEAR(Loudest(ear.Hear(kWave)), 0.02f, 0.004f) << "a fifth is a fifth";
}

TEST_F(SoundsTest, TheBandHoldsBackWhileAWarningBeginsAndHushesForAShortJingle) {
    Make("music/song.ogg");
    for (const char* name : {"warning", "jingle"}) {
        // The clips are silent, so whatever is heard is the band: half as loud under a warning, a
        // quarter under a jingle.
        const std::string silence =
            fmt::format("sox -V1 -r 44100 -n -b 16 -c 2 '{}/sounds/{}.wav' trim 0 1.9", folder.string(), name);
        ASSERT_EQ(std::system(silence.c_str()), 0);
    }
    std::ofstream(folder / "sounds.json") << R"({"sounds/warning": 1.9, "sounds/jingle": 1.9, "music/song": 0.4535,
                                                 "warnings": ["sounds/warning"], "jingles": ["sounds/jingle"]})";
    auto& music = Stage::Scene().AddChild().Add<AudioSource>();
    const Ear ear(folder);
    music.Play("music/song", AudioSource::Loop);
    ear.Hear(kUntilMusicIsIn);
    for (const auto& [name, band] : {std::pair("warning", 0.05f), std::pair("jingle", 0.025f)}) {
        Sounds::Play(name);
        ear.Hear(100 * kWave);
        EXPECT_NEAR(Loudest(ear.Hear(kWave)), band, 0.005f) << name;
        // After this 301 waves have passed, about 1.37 of the 1.9 seconds.
        ear.Hear(200 * kWave);
        EXPECT_NEAR(Loudest(ear.Hear(kWave)), 0.1f, 0.01f) << "it comes back before the " << name << " ends";
    }
}

TEST_F(SoundsTest, QuickHandsGetSofterAndStayHeard) {
    Make("sounds/hum.wav");
    Make("sounds/dish.wav");
    std::ofstream(folder / "sounds.json")
        << R"({"sounds/hum": 0.4535, "sounds/dish": 0.4535, "hands": ["sounds/hum"], "dishes": ["sounds/dish"]})";
    const Ear ear(folder);
    for (const char* sound : {"hum", "dish"}) {
        const auto touch = [&](float pause) {
            // The pause is game time. The 200 waves listened to are 0.9 seconds, so the sound has
            // ended before the next touch.
            Stage::Step(pause);
            Sounds::Play(sound);
            return Loudest(ear.Hear(200 * kWave));
        };
        const float first = touch(0.3f), second = touch(0.3f), third = touch(0.3f);
        EXPECT_NEAR(first, 0.1f, 0.002f) << "a dish isn't softer for the hand that serves it";
        EXPECT_LT(second, 0.9f * first) << sound;
        EXPECT_LT(third, 0.9f * second) << sound;
        for (int i = 0; i < 20; ++i) EXPECT_GT(touch(0.1f), first / 2) << "no answer to the finger";
        EXPECT_NEAR(touch(2), first, 0.002f) << "after a rest it is heard in full";
    }
}

TEST_F(SoundsTest, APieceNeverBeginsAtItsFirstBarTwiceRunning) {
    // The loudness grows steadily over the first six of eight seconds, so it tells where the piece
    // began: half a second after its start it is near 0.025, half a second after the two-second
    // mark near 0.125.
    const std::string quietThenLoud = "sox -V1 -R -r 44100 -n -b 16 -c 2 '" + (folder / "music/song.ogg").string() +
                                      "' synth 8 sine 220.5 vol 0.3 fade t 6 8 0";
    ASSERT_EQ(std::system(quietThenLoud.c_str()), 0);
    std::ofstream(folder / "sounds.json") << R"({"music/song": 8})";
    const Ear ear(folder);
    float earlier = 0;
    for (int evening = 0; evening < 3; ++evening) {
        auto& music = Stage::Scene().AddChild().Add<AudioSource>("music/song", AudioSource::Loop);
        music.Play();
        ear.Hear(100 * kWave);
        const float loudness = Loudest(ear.Hear(kWave));
        // Each evening must begin further on than the one before; the 0 lets the first one pass.
        EXPECT_GT(loudness, 1.5f * earlier);
        earlier = loudness;
        music.object.Destroy();
        ear.Hear(1500 * kWave);  // into its last quarter
    }
}

TEST_F(SoundsTest, AWarningBeginsWithItsFirstStrokeEachTime) {
    // A stroke of 0.2 seconds and then silence: a beginning after the stroke would be heard as
    // nothing.
    const std::string stroke = "sox -V1 -R -r 44100 -n -b 16 -c 2 '" + (folder / "sounds/warning.wav").string() +
                               "' synth 0.2 sine 220.5 vol 0.1 pad 0 1.8";
    ASSERT_EQ(std::system(stroke.c_str()), 0);
    std::ofstream(folder / "sounds.json") << R"({"sounds/warning": 2, "warnings": ["sounds/warning"]})";
    auto& source = Stage::Scene().AddChild().Add<AudioSource>("warning", AudioSource::Loop);
    const Ear ear(folder);
    for (int pan = 0; pan < 4; ++pan) {
        ear.Hear(100 * kWave);
        source.Play();
        EXPECT_GT(Loudest(ear.Hear(3072 + kWave)), 0.09f) << pan;
        source.Stop();
    }
}

// In this test the tune's opening is silent, wherever it begins. The tune itself is two seconds long, and comes round
// three times.
TEST_F(SoundsTest, TheBandStrikesUpWhenATuneBeginsAndNeverAgain) {
    Make("music/song.ogg", 441);
    for (std::size_t quarter = 0; quarter < 4; ++quarter) {
        const std::string silence = "sox -V1 -r 44100 -n -b 16 -c 2 '" +
                                    (folder / Recording::OpeningOf("music/song", quarter)).string() +
                                    ".ogg' trim 0 1.5";
        ASSERT_EQ(std::system(silence.c_str()), 0);
    }
    std::ofstream(folder / "sounds.json") << R"({"music/song": 2})";
    auto& music = Stage::Scene().AddChild().Add<AudioSource>("music/song", AudioSource::Loop);
    const Ear ear(folder);
    music.Play();
    // 1.36 seconds of silence show that an opening is played, as the tune itself would hum.
    EXPECT_LT(Loudest(ear.Hear(300 * kWave)), 0.01f);
    ear.Hear(100 * kWave);
    // 1300 waves are nearly three rounds; an opening played again at a seam would leave a silent
    // wave.
    for (int wave = 0; wave < 1300; ++wave) ASSERT_GT(Loudest(ear.Hear(kWave)), 0.08f) << "wave " << wave;
}

TEST_F(SoundsTest, ATuneIsThereWithItsFirstNote) {
    Make("music/song.ogg");
    auto& music = Stage::Scene().AddChild().Add<AudioSource>();
    const Ear ear(folder);
    ear.Hear(10000);
    music.Play("music/song", AudioSource::Loop);
    const Heard heard = ear.Hear(10000);
    const auto begins = std::ranges::find_if(heard, [](float sample) { return std::abs(sample) > 0.005f; });
    // Also catches a tune that never begins, as begins is then the end, and keeps the range below
    // inside heard.
    ASSERT_GT(heard.end() - begins, 4 * static_cast<long>(kWave));
    EXPECT_GT(Loudest({begins + 3 * kWave, begins + 4 * kWave}), 0.09f);
}

TEST_F(SoundsTest, WhatIsSeenOnOneSideIsHeardFromThere) {
    Make("sounds/long.wav", 1000);
    // Values for the left channel, which is the one Hear keeps: louder for what stands left,
    // softer for the right.
    for (const auto& [x, left] : {std::pair(-600.0f, 0.125f), {0.0f, 0.1f}, {600.0f, 0.068f}}) {
        auto& source = Stage::Scene().AddChild().Add<AudioSource>("long");
        source.object.position.x = x;
        const Ear ear(folder);
        source.Play();
        EXPECT_NEAR(Loudest(ear.HearLater(kWave)), left, 0.004f) << x;
        source.Stop();
    }
}

TEST_F(SoundsTest, NoTakeFollowsItselfAndNobodyCanTellTheNext) {
    std::ofstream(folder / "sounds.json")
        << R"({"sounds/hum": 1, "sounds/hum-2": 1, "sounds/hum-3": 1, "sounds/once": 1})";
    std::vector<std::string> takes;
    for (int i = 0; i < 60; ++i) takes.push_back(Sounds::NextTake("hum"));
    EXPECT_EQ(std::set(takes.begin(), takes.end()).size(), 3u);
    EXPECT_EQ(std::ranges::adjacent_find(takes), takes.end());
    int repeatsAfterThree = 0;
    // A fixed round of three would repeat in all 57 cases; a free choice between the other two
    // takes repeats in about a quarter, some 14.
    for (std::size_t i = 3; i < takes.size(); ++i) repeatsAfterThree += takes[i] == takes[i - 3];
    EXPECT_LT(repeatsAfterThree, 40) << "they go round in a fixed order";
    EXPECT_EQ(Sounds::NextTake("once"), "once");
}

TEST_F(SoundsTest, NothingStopsOrGoesOnWithAClick) {
    Make("sounds/hum.wav");
    struct Way {
        const char* name;
        void (*stop)(AudioSource&);
        void (*goOn)(AudioSource&);
    };
    const Way ways[] = {
        {"pause", [](AudioSource& source) { source.Pause(); }, [](AudioSource& source) { source.Resume(); }},
        {"pause all", [](AudioSource&) { Sounds::Pause(true); }, [](AudioSource&) { Sounds::Pause(false); }},
        {"stop", [](AudioSource& source) { source.Stop(); }, nullptr},
        {"destroy", [](AudioSource& source) { source.object.Destroy(); }, nullptr},
    };
    const Ear ear(folder);
    for (const Way& way : ways) {
        SCOPED_TRACE(way.name);
        auto& source = Stage::Scene().AddChild().Add<AudioSource>();
        source.Play("hum", AudioSource::Loop);
        EXPECT_GT(Loudest(ear.HearLater(kWave)), 0.09f);

        way.stop(source);
        // The hum itself moves by at most 0.1 * 2π / 200, about 0.003, from sample to sample,
        // while a hard cut could jump by 0.1.
        EXPECT_LT(GreatestChange(ear.Hear(50 * kWave), 1), 0.005f);
        EXPECT_EQ(Loudest(ear.Hear(kWave)), 0);
        // Also keeps source untouched after its object has been destroyed.
        if (!way.goOn) continue;

        way.goOn(source);
        EXPECT_LT(GreatestChange(ear.Hear(50 * kWave), 1), 0.005f);
        EXPECT_GT(Loudest(ear.Hear(kWave)), 0.09f);
        source.Stop();
    }
}

TEST_F(SoundsTest, BrokenFilesAreReportedOnceAndTheGameGoesOn) {
    auto& source = Stage::Scene().AddChild().Add<AudioSource>();
    const Ear ear(folder);
    for (const char* name : {"missing", "damaged", "music/damaged"}) {
        // A listener for each name, so the four attempts on one file must share a single message.
        const Log::Listener log;
        for (int i = 0; i < 2; ++i) {
            source.Play(name);
            Sounds::Play(name);
        }
        EXPECT_TRUE(source.IsPlaying()) << "silently";
        ASSERT_EQ(log.messages.size(), 1u);
        EXPECT_NE(log.messages[0].find(name), std::string::npos) << log.messages[0];
    }
}

TEST_F(SoundsTest, WithoutASoundCardOneMessageIsEnough) {
    UseDriver("nosuch");
    const Log::Listener log;
    // The failure is told once; the two plays after it add nothing.
    Sounds::Open();
    Sounds::Play("hum");
    auto& source = Stage::Scene().AddChild().Add<AudioSource>("hum");
    source.Play();
    EXPECT_TRUE(source.IsPlaying());
    EXPECT_EQ(log.messages.size(), 1u);
}
