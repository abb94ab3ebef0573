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
    void Hurry(bool on);  // time is running out: drums drive the tune

    // These take the music's place. It comes back with the next scene; after a win the evening sounds on softly.
    void Sound_GameWin() { PlayJingle("sound_gamewin", "music/chairs_up"); }
    void Sound_GameLose() { PlayJingle("sound_gamelose"); }

    void OnCreate() override;
    void OnStart() override;

private:
    Task Begin();
    void PlayJingle(std::string_view jingle, std::string_view then = {});

    std::string_view music_;
    Ref<AudioSource> drums_;
};

// Screens outside of the kitchens play a music of their own.
AudioSource& PlayOwnMusic(Object& place, std::string_view music);
