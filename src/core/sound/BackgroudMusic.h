// The music of a kitchen or of a shop of upgrades, one for each scene. The map has its own.
#pragma once

#include <string_view>
#include <vector>

#include "engine/sound/AudioSource.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class BackgroudMusic final : public Component {
public:
    static inline Ref<BackgroudMusic> Intance;
    static inline bool isEnableSound = true;  // the player's music switch

    Ref<AudioSource> audioSouce;
    std::vector<Ref<AudioSource>> audios;  // what else the scene plays, as loud as its effects

    // What is heard where neither the level nor the kitchen has a music of its own.
    explicit BackgroudMusic(std::string_view music = {}) : music_(music) {}

    void ClickSound();  // the switch
    void PauseMusic();
    void PlayMusic();  // goes on where it was, unless the player has switched it off

    // These take the music's place. It comes back with the next scene.
    void Sound_GameWin() { PlayJingle("sound_gamewin"); }
    void Sound_GameLose() { PlayJingle("sound_gamelose"); }

    void OnCreate() override;
    void OnStart() override;

private:
    Task Begin();
    void PlayJingle(std::string_view jingle);

    std::string_view music_;
};

// Screens outside of the kitchens play a music of their own, a little softer.
AudioSource& PlayOwnMusic(Object& place, std::string_view music);
inline Announcement<float> MusicVolumeChanged;  // by the player
