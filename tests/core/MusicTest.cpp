// The music of the kitchens.
#include <unistd.h>

#include <cmath>
#include <filesystem>
#include <set>

#include "core/sound/BackgroudMusic.h"
#include "core/sound/Key.h"
#include "core/sound/Loudness.h"
#include "core/sound/Pulse.h"
#include "core/sound/SoundManager.h"
#include "engine/sound/Loudspeaker.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Files.h"
#include "level/LostLevel.h"
#include "tests/BuiltAssets.h"
#include "tests/core/NewPlayer.h"

namespace {
namespace fs = std::filesystem;

// Gives every kitchen a scene with nothing in it but music, and a folder whose sounds.json lists
// lengths without any recordings. Tests that need real recordings switch to kBuiltAssets and call
// Sounds::Close, so that these lengths are forgotten.
class MusicTest : public NewPlayer {
protected:
    MusicTest() {
        std::string lengths = R"("sounds/sound_gamewin": 2, "sounds/bell": 1, "sounds/2/bell": 1, "sounds/3/bell": 1)";
        for (const Restaurant& restaurant : Restaurants) {
            // All kitchens ask for the same tune, soundBurger, so a different clip in a test can
            // only have been chosen by BackgroudMusic.
            Scenes::Register({restaurant.KitchenScene(), std::string(restaurant.word), "", [](Object& canvas) {
                                  canvas.AddChild("Music").Add<BackgroudMusic>("music/soundBurger");
                              }});
            // Keeps the slash: "music/MexicanMusic" gives "/MexicanMusic", from which both the
            // day's name and "music/night/MexicanMusic" are put together.
            const std::string tune(restaurant.music.substr(restaurant.music.find('/')));
            lengths += ", \"music" + tune + "\": 30, \"music/night" + tune + "\": 30";
        }
        fs::create_directories(folder);
        Files::Write(folder / "sounds.json", "{" + lengths + "}");
        Files::SetAssets(folder);
        Sounds::Close();  // forgets the lengths of other sounds
    }
    // Scenes, sounds and the asset folder are shared by the whole program and would reach the next
    // test. The stage is cleared first, while what its objects use is still there.
    ~MusicTest() override {
        Stage::Clear();
        Scenes::ForgetAll();
        Sounds::Close();
        Files::SetAssets({});
        fs::remove_all(folder);
    }

    // Plays the way into a kitchen up to the first frame and returns the music of the scene just
    // entered. Only the level is set here: star, goal and kind of evening stay as the test left
    // them, so they have to be chosen before the call if the tune is to follow them.
    static BackgroudMusic& Enter(const Restaurant& restaurant, int level) {
        Pen<LevelSetup>.Num_Levels = level;
        Scenes::Enter(restaurant.KitchenScene());
        Scenes::Step();
        Stage::Step(0.1f);
        return *BackgroudMusic::Intance;
    }

    // The process id keeps tests that run at the same time out of each other's folder. Though
    // declared last, the path is ready when the constructor's body uses it, as members are
    // initialised before that.
    const fs::path folder = fs::temp_directory_path() / ("music-test-" + std::to_string(getpid()));
};

TEST_F(MusicTest, EveryKitchenHasItsOwnOnceTheFirstRestaurantIsDone) {
    for (const Restaurant& restaurant : Restaurants) {
        const BackgroudMusic& music = Enter(restaurant, restaurant.firstLevel);
        EXPECT_EQ(music.audioSouce->clip, restaurant.music);
        EXPECT_TRUE(music.audioSouce->IsPlaying());
    }
    // Level 12 still belongs to the first restaurant, so even the second kitchen plays the first
    // one's tune.
    EXPECT_EQ(Enter(Restaurants[1], 12).audioSouce->clip, Restaurants[0].music);
}

TEST_F(MusicTest, LaterStarsRulesAndTheNightShiftHaveAnotherArrangementInTheSameKey) {
    Enter(Restaurants[2], Restaurants[2].firstLevel);
    EXPECT_EQ(InKeyOfMusic("bell"), "sounds/2/bell");
    Pen<LevelSetup>.Num_Class = 2;
    EXPECT_EQ(Enter(Restaurants[2], Restaurants[2].firstLevel).audioSouce->clip, "music/night/MexicanMusic");
    EXPECT_EQ(InKeyOfMusic("bell"), "sounds/2/bell");
    // The second star and a rule each ask for the other arrangement, and together they cancel out:
    // star 2 alone plays the night's, star 2 without burning the day's, star 1 without burning the
    // night's again.
    Pen<LevelSetup>.isFinish = GoalTypes::kNoBurning;
    EXPECT_EQ(Enter(Restaurants[2], Restaurants[2].firstLevel).audioSouce->clip, "music/MexicanMusic");
    Pen<LevelSetup>.Num_Class = 1;
    EXPECT_EQ(Enter(Restaurants[2], Restaurants[2].firstLevel).audioSouce->clip, "music/night/MexicanMusic");
    Pen<EveningKind> = EveningKind::Night;
    const BackgroudMusic& music = Enter(Restaurants[0], 1);
    EXPECT_EQ(music.audioSouce->clip, "music/night/soundBurger");
    EXPECT_TRUE(music.audioSouce->IsPlaying());
}

// If a recording were played faster or slower to change its key, its notes would come too soon or too late.
TEST_F(MusicTest, WhatRingsWasRecordedInTheKeyOfEveryTune) {
    Files::SetAssets(kBuiltAssets);
    Sounds::Close();
    std::vector<std::string_view> tunes{"music/map_music", "music/chairs_up"};
    for (const Restaurant& restaurant : Restaurants) tunes.push_back(restaurant.music);
    for (const std::string_view tune : tunes) {
        for (int rung = 0; rung <= 6; ++rung)
            EXPECT_TRUE(Sounds::Has(InKeyOf(tune, "order_complete", rung))) << tune << ", rung " << rung;
        EXPECT_TRUE(Sounds::Has(InKeyOf(tune, "daily_complete"))) << tune;
    }
    // Two kitchens must get different recordings, or the key would be ignored; a sound without a
    // pitch comes back under its own name.
    EXPECT_NE(InKeyOf(Restaurants[0].music, "daily_complete"), InKeyOf(Restaurants[1].music, "daily_complete"));
    EXPECT_EQ(InKeyOf(Restaurants[0].music, "sound_cheese"), "sound_cheese") << "it has no pitch";
}

// Drinks are done every few seconds, and combos are just as frequent: their sounds would wear out the ear.
TEST_F(MusicTest, WhatRingsOftenRestsAndOnlyKnocks) {
    Files::SetAssets(kBuiltAssets);
    Sounds::Close();
    Loudspeaker::OpenForListener();
    Loudness::volumSound = 1;
    // Each row holds the seconds since the row before, the sound asked for and the one heard,
    // where "" is silence. For example, sound_done rings, 5 seconds later (4 + 1) only pan_knocks
    // is heard, 0.3 seconds after that nothing, and one more second later, 6.3 after it last rang,
    // it rings again. The rows depend on each other, so a new one shifts all the times after it.
    const struct {
        float later;
        const char *done, *heard;
    } kEvening[] = {{60, "sound_doneDrink", "sound_doneDrink"},
                    {3.2f, "sound_doneDrink", "glass_drips"},
                    {2.5f, "sound_doneDrink", ""},
                    {1, "sound_done", "sound_done"},
                    {4, "sound_doneDrink", "glass_drips"},
                    {1, "sound_done", "pan_knocks"},
                    {0.3f, "sound_done", ""},
                    {1, "sound_done", "sound_done"},
                    {1, "comboX3", "comboX3"},
                    {1, "comboX4", "comboX4"},
                    {1, "comboX5", "comboX5"},
                    {19, "comboX5", "order_complete"},
                    {9, "comboX3", "order_complete"},  // else the fourth dish would be softer than the third
                    {1, "comboX4", "order_complete"},
                    {1, "comboX5", "comboX5"},
                    {29, "comboX4", "order_complete"},
                    {2, "comboX3", "comboX3"},
                    {1, "sound_angry", "sound_angry"},
                    {6, "sound_angry", "guest_grumbles"},
                    {1, "guest_leaves", "guest_leaves"},
                    {15, "guest_leaves", "guest_sighs"},
                    {2, "sound_angry", "guest_grumbles"},
                    {4, "sound_angry", "sound_angry"},
                    {1, "sound_showOrder", "sound_showOrder"},
                    {3.5f, "sound_showOrder", "order_pops"},
                    {1, "sound_showOrder", "order_pops"},
                    {0.3f, "sound_showOrder", ""},
                    {1, "sound_showOrder", "sound_showOrder"},
                    {1, "coin_drop", "coin_drop"},
                    {5.5f, "coin_drop", ""},
                    {1, "coin_drop", "coin_drop"},
                    {1, "sound_Happy", "sound_Happy"},
                    {19, "sound_Happy", "guest_served"},
                    {1, "cloud_thunders", "cloud_thunders"},
                    {19, "cloud_thunders", ""}};
    for (const auto& [later, done, heard] : kEvening) {
        Time::Advance(later);
        // A sound that is held back adds no voice, so an unchanged count means silence; the last
        // voice alone would still be that of an earlier row.
        const std::size_t before = Loudspeaker::Voices().size();
        SoundManager::Play(done);
        const auto voices = Loudspeaker::Voices();
        // The folder, which may name a key, and everything from the first "-" on are cut off, so
        // that only the kind of sound is compared.
        const std::string name = voices.size() > before ? fs::path(voices.back()->name).filename() : "";
        EXPECT_EQ(name.substr(0, name.find('-')), heard);
    }
}

TEST_F(MusicTest, TheEndSoundsLikeTheKitchenAndAWinLikeItsStars) {
    Files::SetAssets(kBuiltAssets);
    std::set<std::string> jingles, sighs;
    for (const int star : {1, 2}) {
        for (const Restaurant& restaurant : Restaurants) {
            BackgroudMusic& music = Enter(restaurant, restaurant.firstLevel);
            // The star is set after entering, as the win and the sigh are chosen only when they
            // are asked for.
            Pen<LevelSetup>.Num_Class = star;
            music.Sound_GameWin();
            EXPECT_TRUE(music.audioSouce->IsPlaying());
            jingles.insert(music.audioSouce->clip);
            music.Sound_GameLose();
            sighs.insert(music.audioSouce->clip);
        }
    }
    // A set drops duplicates, so twice the number of restaurants is reached only if no two
    // kitchens share a jingle and no kitchen repeats one for its second star.
    EXPECT_EQ(jingles.size(), 2 * Restaurants.size());
    EXPECT_EQ(sighs.size(), 2 * Restaurants.size()) << "the night's band is slower, and so is its sigh";
}

// The band plays to its next beat, and there the jingle begins. The opening question is only asked before the tune.
TEST_F(MusicTest, AJingleTakesOverOnTheBeatAndTheTuneTellsWhenItIsSung) {
    Files::SetAssets(kBuiltAssets);
    Sounds::Close();
    Loudspeaker::OpenForListener();
    BackgroudMusic& music = Enter(Restaurants[0], 1);
    // A Ref becomes empty when its object is destroyed, which is how the end of the test sees that
    // the old band is gone.
    const Ref<AudioSource> band = music.audioSouce;
    // Mixing the sound moves the music on by that many seconds at once, without any waiting; the
    // mixed samples themselves are thrown away.
    const auto hear = [](float seconds) {
        std::vector<Heard> tune(static_cast<std::size_t>(seconds * Recording::kRate)), effects(tune.size());
        Loudspeaker::AddUp(tune, effects);
    };
    hear(2);
    EXPECT_FALSE(Pulse::IsTuneSung());
    // Now 4.1 seconds have been heard in all, and the opening is over.
    hear(2.1f);
    EXPECT_TRUE(Pulse::IsTuneSung());

    const float beat = Pulse::Await(&Pulse::UntilBeat);
    // With hardly any time left before the beat, the half step below would prove nothing.
    ASSERT_GT(beat, 0.05f);
    music.Sound_GameWin();
    // The jingle has its voice at once, but rests until the beat.
    EXPECT_NEAR(Loudspeaker::Voices().back()->RestLeft(), beat, 0.001f);
    // Half the wait later the band still plays; the next step reaches one and a half waits, past
    // the beat, and the band has gone.
    Stage::Step(beat / 2);
    EXPECT_TRUE(band && band->IsPlaying());
    Stage::Step(beat);
    EXPECT_FALSE(band);
}

// In six-eight time a beat is longer than a jingle.
TEST_F(MusicTest, ASignIsTurnedOnABeatAndAJingleEndsOnOne) {
    Files::SetAssets(kBuiltAssets);
    Sounds::Close();
    Loudspeaker::OpenForListener();
    Enter(Restaurants[2], Restaurants[2].firstLevel);
    std::vector<Heard> tune(Recording::kRate * 4), effects(tune.size());
    Loudspeaker::AddUp(tune, effects);
    const float beat = Pulse::Await(&Pulse::UntilBeat), jingle = Pulse::Await(&Pulse::UntilJingle);
    // The two waits have to differ clearly, or the checks below couldn't tell which of them a
    // sound has used.
    ASSERT_GT(std::abs(beat - jingle), 0.05f);
    // The sign starts on the next beat, while the other two start at the moment that lets their
    // last note fall on one.
    for (const auto& [sound, later] :
         {std::pair("closed_sign", beat), {"goal_reached", jingle}, {"nearly_won", jingle}}) {
        SoundManager::PlayOnBeat(sound);
        EXPECT_NEAR(Loudspeaker::Voices().back()->RestLeft(), later, 0.001f) << sound;
    }
}

TEST_F(MusicTest, WhoeverOrdersAsTheTuneStrikesInIsHeardBehindItsFirstChord) {
    Files::SetAssets(kBuiltAssets);
    Sounds::Close();
    Loudspeaker::OpenForListener();
    // The first chord strikes one second before the opening's recording ends. An eighth lasts 30 /
    // 138, about 0.217 seconds.
    const float chord = Sounds::Length("music/soundBurger-opens-0") - 1, eighth = 30.0f / 138;
    Enter(Restaurants[0], 1);
    float heard = 0;
    // Takes the time since the music began, not a step, and mixes only what is missing since the
    // last call; the times therefore have to rise.
    const auto waitsAt = [&](float second) {
        std::vector<Heard> tune(static_cast<std::size_t>((second - heard) * Recording::kRate)), effects(tune.size());
        Loudspeaker::AddUp(tune, effects);
        heard = second;
        return Pulse::PastFirstChord();
    };
    EXPECT_EQ(waitsAt(chord - 0.5f), 0);
    // An order close to the chord waits until an eighth after it: 0.1 seconds before the chord
    // that is 0.1 + 0.217, and 0.1 seconds after it 0.217 - 0.1. Half a second away on either side
    // nothing is held back.
    EXPECT_NEAR(waitsAt(chord - 0.1f), 0.1f + eighth, 0.01f);
    EXPECT_NEAR(waitsAt(chord + 0.1f), eighth - 0.1f, 0.01f);
    EXPECT_EQ(waitsAt(chord + 0.5f), 0);
}

TEST_F(MusicTest, EveningAfterEveningTheBandStrikesUpInAnotherWay) {
    Files::SetAssets(kBuiltAssets);
    Sounds::Close();
    Loudspeaker::OpenForListener();
    std::set<std::size_t> beginnings;
    for (int evening = 0; evening < 4; ++evening) {
        ASSERT_TRUE(Enter(Restaurants[2], Restaurants[2].firstLevel).audioSouce->IsPlaying());
        // Where the voice stands right after entering shows which beginning was picked; four
        // evenings in a row have to give four different places.
        beginnings.insert(Loudspeaker::Voices().back()->Position());
        LostLevel::Settle();
    }
    EXPECT_EQ(beginnings.size(), 4);
}

TEST_F(MusicTest, SwitchedOffItStaysOffWhoeverAsksForIt) {
    // Both volumes are stored before entering, because the checks below expect the scene to have
    // taken them over.
    Loudness::storedSound = 0.4f;
    Preferences::SetFloat("MusicSetting", 0.7f);
    BackgroudMusic& music = Enter(Restaurants[0], 1);
    EXPECT_FLOAT_EQ(Loudness::volumSound, 0.4f);
    EXPECT_FLOAT_EQ(Sounds::MusicVolume(), 0.7f);
    // This click switches the music off, and PlayMusic alone must not bring it back.
    music.ClickSound();
    music.PlayMusic();
    EXPECT_EQ(Sounds::MusicVolume(), 0);

    BackgroudMusic& next = Enter(Restaurants[0], 2);
    next.PauseMusic();
    next.PlayMusic();
    EXPECT_EQ(Sounds::MusicVolume(), 0) << "in the next scene, too";
    // Only a second click switches it on again, at the stored 0.7 and not at full volume.
    next.ClickSound();
    EXPECT_TRUE(next.audioSouce->IsPlaying());
    EXPECT_FLOAT_EQ(Sounds::MusicVolume(), 0.7f);
    EXPECT_EQ(Preferences::GetInt("enableSound"), 1);

    // Even a paused band has to let the jingle through. The fixture lists no jingle for this
    // kitchen, so the plain sound_gamewin is played.
    next.PauseMusic();
    next.Sound_GameWin();
    EXPECT_EQ(next.audioSouce->clip, "sound_gamewin");
    EXPECT_TRUE(next.audioSouce->IsPlaying());
}

TEST_F(MusicTest, TheBandThatBeganAtTheDoorGoesOnInside) {
    const Restaurant& restaurant = Restaurants[2];
    for (const int star : {1, 2}) {
        Pen<LevelSetup>.Num_Levels = restaurant.firstLevel;
        // The door hangs on the part of the stage that outlasts a change of scene, so its band is
        // still playing when the kitchen is entered.
        Object& door = Stage::Kept().AddChild();
        BackgroudMusic::PlayAtDoor(door, restaurant.KitchenScene(), 0);
        const Ref<AudioSource> band = door.GetBelow<AudioSource>();
        // The star changes only after the band has begun at the door: star 1 wants the same
        // arrangement inside, star 2 the night's.
        Pen<LevelSetup>.Num_Class = star;
        const BackgroudMusic& music = Enter(restaurant, restaurant.firstLevel);
        // Had the kitchen not taken the band over, it would be destroyed along with the door, and
        // the Ref would be empty.
        door.Destroy();
        Stage::Step(0.1f);
        EXPECT_EQ(music.audioSouce == band, star == 1) << "by night another band plays";
        EXPECT_TRUE(music.audioSouce->IsPlaying());
    }
}

TEST(Pulse, AJinglesLastNoteFallsOnABeatOfTheTune) {
    // A beat is counted in eighths: two for the first two tunes, three for PizzaMusic. In
    // soundBurger it lasts 2 * 30 / 138, about 0.43 seconds.
    constexpr struct {
        const char* tune;
        double eighth;  // seconds
        int beat;
    } kTunes[] = {{"music/soundBurger", 30.0 / 138, 2},
                  {"music/night/DonutMusic", 30.0 / 106, 2},
                  {"music/PizzaMusic", 30.0 / 201, 3}};
    for (const auto& [tune, eighth, beat] : kTunes) {
        const Pulse pulse(tune);
        const auto offBeat = [&](double seconds) {
            // The distance to the nearest beat, in eighths. The remainder is taken to the nearest
            // multiple, so a moment just before a beat counts as close as one just after; with
            // fmod it would seem almost a whole beat away.
            return std::abs(std::remainder(seconds / eighth, static_cast<double>(beat)));
        };
        for (const float heard : {0.0f, 0.3f, 17.2f, 61.9f}) {
            const float later = pulse.UntilJingle(heard);
            EXPECT_LE(later, beat * eighth + 0.001) << "by then the ribbon has been read";
            EXPECT_GE(later, 0);
            // What counts is where the last note lands: the time heard, the wait and the way to
            // that note have to add up to a beat.
            EXPECT_LT(offBeat(heard + later + pulse.ToLastNote()), 0.01) << tune << " after " << heard;
            const float tick = heard + pulse.UntilTick(heard);
            EXPECT_LT(offBeat(tick), 0.01) << "a tick of the clock";
            // Ticks are two beats apart. Asked 0.01 seconds after one, soundBurger has 4 * 0.217 -
            // 0.01, about 0.86 seconds, to go.
            EXPECT_NEAR(pulse.UntilTick(tick + 0.01f), 2 * beat * eighth - 0.01, 0.001) << "and the next one, as even";
        }
    }
    EXPECT_EQ(Pulse("music/map_music").UntilJingle(3), 0) << "nobody waits where there is no restaurant";
}

TEST_F(MusicTest, TheSwitchAndTheSliderAreOne) {
    // There is no switch apart from the volume: off is a stored 0, and anything above it is on.
    Loudness::SwitchMusic();
    EXPECT_EQ(Loudness::StoredMusic(), 0);
    Loudness::SetMusic(0.3f);
    EXPECT_TRUE(BackgroudMusic::isEnableSound()) << "a slider that is moved up switches it on";
    Loudness::SetMusic(0);
    EXPECT_FALSE(BackgroudMusic::isEnableSound());
    // The slider has just been moved to 0, so its earlier 0.3 is gone and switching on gives full
    // volume.
    Loudness::SwitchMusic();
    EXPECT_EQ(Sounds::MusicVolume(), 1) << "and whoever switches it on hears it, wherever the slider stood";
}
}  // namespace
