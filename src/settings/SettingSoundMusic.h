// One row of the settings: how loud the music is, or the sounds. Which of the two, the name of its parent says.
#pragma once

#include <array>

#include "core/sound/Loudness.h"
#include "engine/stage/Graphic.h"
#include "settings/Slider.h"

class SettingSoundMusic final : public Component, public Loudness {
public:
    Ref<Slider> sliderSound = SliderAt("sliderSound");  // its row has one of the two
    Ref<Slider> sliderMusic = SliderAt("sliderMusic");
    Ref<Graphic> fillSlierSound = FillOf("sliderSound/fillSlierSound");
    Ref<Graphic> fillSlierMusic = FillOf("sliderMusic/fillSlierMusic");
    std::array<Ref<Object>, 2> _icon{object["_icon0"], object["_icon1"]};  // on and off

    // The slider has a new value: the game is as loud at once.
    void SliderSound();
    void SliderMusic();
    static void SetSounds(float volume);

    // On (0) and off (1).
    void On_Off_Sound(int num);
    void On_Off_Music(int num);

    void OnEnable() override { Refresh(); }
    void OnStart() override;

private:
    Ref<Slider> SliderAt(std::string_view name) const {
        Object* slider = object.Child(name);
        return slider ? &slider->GetOrAdd<Slider>() : nullptr;
    }
    Ref<Graphic> FillOf(std::string_view path) const {
        const Object* fill = object.Child(path);
        return fill ? fill->Picture() : nullptr;
    }
    void Refresh();
    void SampleSound();

    int sampled_ = 0;  // the tenth at which the player heard a sample last
};
