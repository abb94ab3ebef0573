/*
 * Puts particles on the real clock, and shows the average frame rate of each interval in a text on
 * the same object.
 */
#include "ui/effects/Screen.h"

#include <fmt/format.h>

#include "engine/picture/Particles.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"

void UIIgnoreTimeScale::OnCreate() {
    if (Particles* particle = object.Get<Particles>()) particle->clock = Clock::Real;
}

void FpsDisplay::OnStart() {
    txtFPS = object.Get<Text>();
    timeleft_ = updateInterval;
    if (txtFPS) txtFPS->size = 40;
}

void FpsDisplay::OnFrame() {
    // This also keeps the division below from a delta of zero.
    if (Time::delta <= 0) return;  // in a pause no game time passes, and there is nothing to count
    timeleft_ -= Time::delta;
    // Dividing by the scale's share gives frames per real second: at half speed, 0.5 / 0.01 = 50.
    accum_ += Time::scale / Time::delta;
    ++frames_;
    if (timeleft_ > 0) return;
    if (txtFPS) txtFPS->Show(fmt::format("{:.2f} FPS", accum_ / static_cast<float>(frames_)));
    accum_ = 0;
    frames_ = 0;
    timeleft_ = updateInterval;
}
