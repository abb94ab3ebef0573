// One row of the settings: how loud the music is, or the sounds. The name of its parent says which of the two.
#pragma once

#include <array>

#include "core/sound/Loudness.h"
#include "engine/stage/Graphic.h"
#include "settings/Slider.h"

class SettingSoundMusic final : public Component, public Loudness {
public:
    Ref<Slider> sliderSound = SliderAt("sliderSound");  // a row has this slider or sliderMusic
    Ref<Slider> sliderMusic = SliderAt("sliderMusic");
    Ref<Graphic> fillSlierSound = FillOf("sliderSound/fillSlierSound");
    Ref<Graphic> fillSlierMusic = FillOf("sliderMusic/fillSlierMusic");
    std::array<Ref<Object>, 2> _icon{object["_icon0"], object["_icon1"]};  // the signs for on and off

    // Makes the game as loud as the slider says.
    void SliderSound();
    void SliderMusic();

    // Switches on (0) or off (1).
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

    int sampled_ = 0;  // tenths of the way where the player last heard a sample
};
