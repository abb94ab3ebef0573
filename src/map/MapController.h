// The world map at work: its music, and what a tap on it does.
#pragma once

#include "engine/AudioSource.h"

class MapController final : public Component {
public:
    static inline Ref<MapController> instance;

    Ref<AudioSource> audioMap;

    void PauseMusic() {
        if (audioMap) audioMap->Pause();
    }
};
