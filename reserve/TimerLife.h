// A thing that is only there to be heard: as loud as the player wants effects to be, and gone after its time.
#pragma once

#include "core/sound/Loudness.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Object.h"

class TimerLife : public Component {
public:
    float time = 0;

    explicit TimerLife(float seconds = 0) : time(seconds) {}

    void Destroy() { object.Destroy(); }

    void OnStart() override {
        if (AudioSource* audio = object.Get<AudioSource>()) audio->SetVolume(Loudness::volumSound);
        After(time, &TimerLife::Destroy);
    }
};
