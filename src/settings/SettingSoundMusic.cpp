/*
 * Keeps a loudness slider and the stored volume in step. A moved knob or a switch sets the volume
 * from the slider, and Refresh then reads the stored volume back and draws knob, bar and signs
 * from it. Refresh can set the knob without starting the round again, because Slider::value does
 * not call onMoved.
 */
#include "settings/SettingSoundMusic.h"

#include <cmath>

#include "core/sound/SoundManager.h"

namespace {
constexpr float kStep = 0.1f;

void HearClick() { SoundManager::SoundButtonClick(); }
}  // namespace

void SettingSoundMusic::OnStart() {
    if (sliderMusic) sliderMusic->onMoved = [this] { SliderMusic(); };
    if (!sliderSound) return;
    // The volume is set first, so that the sample is heard at its new loudness.
    sliderSound->onMoved = [this] {
        SliderSound();
        SampleSound();
    };
}

void SettingSoundMusic::SliderSound() {
    SetSounds(sliderSound->value());
    Refresh();
}

void SettingSoundMusic::SliderMusic() {
    SetMusic(sliderMusic->value());
    Refresh();
}

// A click is heard before the sounds fall silent, or once they are back.
void SettingSoundMusic::On_Off_Sound(int num) {
    const bool isOn = sliderSound->value() > 0;
    if (num == 1 && isOn) HearClick();
    // Switching on goes to full loudness, not back to the earlier one. A slider already above 0
    // keeps its place.
    if (num == 1) sliderSound->value(0);
    else if (!isOn) sliderSound->value(1);
    SliderSound();
    if (num == 0) HearClick();
}

void SettingSoundMusic::On_Off_Music(int num) {
    HearClick();
    if (num == 1) sliderMusic->value(0);
    else if (sliderMusic->value() == 0) sliderMusic->value(1);
    SliderMusic();
}

void SettingSoundMusic::Refresh() {
    const bool isSound = object.Parent() && object.Parent()->name == "SliderSound";
    const float loud = isSound ? storedSound : StoredMusic();
    if (const Ref<Slider>& slider = isSound ? sliderSound : sliderMusic) slider->value(loud);
    if (const Ref<Graphic>& fill = isSound ? fillSlierSound : fillSlierMusic) fill->fill = loud;
    if (_icon[0]) _icon[0]->Show(loud > 0);
    if (_icon[1]) _icon[1]->Show(loud == 0);
}

// While the knob moves the player hears how loud the sounds get.
void SettingSoundMusic::SampleSound() {
    // A volume of 0.47 rounds to tenth 5, and the next click comes when the tenth changes, as at
    // 0.56, which gives 6. The exchange stores the new tenth and compares the old one in a single
    // step.
    const int tenth = static_cast<int>(std::lround(volumSound / kStep));
    if (std::exchange(sampled_, tenth) != tenth) HearClick();
}
