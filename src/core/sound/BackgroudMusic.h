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
    void Hurry(bool on);  // drums join in for the last seconds or the last guests

    // Each tune has two arrangements: one for a level's first star, one for its other stars and for the night shift.
    // Levels with a rule, such as that nothing may burn, swap them, so that the player hears both within a few
    // evenings.
    static bool IsNightBand();

    // The music of the restaurant that cooks in that scene. Empty: none does.
    static std::string_view Of(int scene);

    // On the way to a kitchen or a shop, StayBehind fades out the music of this scene. PlayAtDoor begins the music of
    // the next one during the loading screen, after `later` seconds; it goes on in the scene.
    static void StayBehind();
    static void PlayAtDoor(Object& door, int scene, float later);

    // A jingle ends the level, on the band's next beat, and a quiet tune follows it, sadder after a loss. A
    // restaurant's last level ends with a feast instead. The kitchen's own music comes back with the next scene.
    void Sound_GameWin();
    void Sound_GameLose();
    void Feast() { PlayJingle("feast", {"music/boot", 1, 3}); }

    void OnCreate() override;
    void OnStart() override;

private:
    struct Afterwards {
        std::string_view music;
        float loud = 0.5f;  // softer than during the level
        int quarter = 0;    // where the tune begins; 0: at another place each time
    };

    static void StrikeUp(AudioSource& band, std::string_view music, float later = 0);
    Task Begin();
    void PlayJingle(std::string_view jingle, const Afterwards& then);
    void SoundOn(const Afterwards& then);
    void MakeWay(float seconds);  // gives the next piece a voice of its own; what plays now ends after so many seconds

    std::string_view music_;
    Ref<AudioSource> drums_;
    static inline Ref<AudioSource> atDoor_;
};

// Screens outside of the kitchens play a music of their own.
inline Ref<AudioSource> ownMusic;
AudioSource& PlayOwnMusic(Object& place, std::string_view music);

const Ref<AudioSource>& MusicHere();  // of this kitchen, or of any other screen
