// The music of a kitchen or of a shop of upgrades, one for each scene. The map has its own.
#pragma once

#include <string_view>

#include "core/sound/Loudness.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class BackgroudMusic final : public Component {
public:
    static inline Ref<BackgroudMusic> Intance;

    Ref<AudioSource> audioSouce;

    // What is heard where neither the level nor the kitchen has a music of its own.
    explicit BackgroudMusic(std::string_view music = {}) : music_(music) {}

    static bool isEnableSound() { return Loudness::volumMusic > 0; }
    void ClickSound();  // the player's music switch
    void PauseMusic();
    void PlayMusic();     // goes on where it was
    void Hurry(bool on);  // the last seconds or the last guests: drums drive the tune

    // Two bands know the same tune. One plays for a level's first star, the other for the next ones and in the night
    // shift; where a rule must be kept it is the other way round, so that both are heard in any row of evenings.
    static bool IsNightBand();

    // What is played in that scene: its own music, or nothing that belongs to it.
    static std::string_view Of(int scene);

    // On the way to a kitchen or a shop: what is heard here stays behind. The band of that scene begins while its door
    // still opens, after so many seconds, and goes on inside.
    static void StayBehind();
    static void PlayAtDoor(Object& door, int scene, float later);

    // The jingles at a level's end take the music's place, which comes back with the next scene; the evening sounds on
    // softly, after a loss with its thought in the minor. A whole restaurant is won with the greatest noise there is.
    void Sound_GameWin();
    void Sound_GameLose() { PlayJingle("sound_gamelose", {"music/chairs_up", 0.45f, 2}); }
    void Feast() { PlayJingle("feast", {"music/boot", 1, 3}); }

    void OnCreate() override;
    void OnStart() override;

private:
    struct Afterwards {
        std::string_view music;
        float loud = 0.7f;  // nobody has to talk over it
        int quarter = 0;    // of the tune, that it begins with; else another one each time
    };

    static void StrikeUp(AudioSource& band, std::string_view music, float later = 0);
    Task Begin();
    void PlayJingle(std::string_view jingle, const Afterwards& then);
    void SoundOn(const Afterwards& then);

    std::string_view music_;
    Ref<AudioSource> drums_;
    static inline Ref<AudioSource> atDoor_;
};

// Screens outside of the kitchens play a music of their own.
inline Ref<AudioSource> ownMusic;
AudioSource& PlayOwnMusic(Object& place, std::string_view music);

const Ref<AudioSource>& MusicHere();  // of a kitchen or any other screen
