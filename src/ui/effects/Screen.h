// What a screen needs beside its pictures: particles that don't know of a pause, a count of frames.
#pragma once

#include "engine/stage/Component.h"

class Text;

// Lets the particles on this object fly on while the game is paused.
class UIIgnoreTimeScale final : public Component {
public:
    void OnCreate() override;
};

// Shows how many frames the game draws in a second.
class FpsDisplay final : public Component {
public:
    Ref<Text> txtFPS;
    float updateInterval = 0.5f;

    void OnStart() override;
    void OnFrame() override;

private:
    float accum_ = 0;
    int frames_ = 0;
    float timeleft_ = 0;
};
