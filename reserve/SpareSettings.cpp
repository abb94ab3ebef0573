/*
 * Lets plain buttons do what the settings' flags and sliders do, and shows or hides a notice. The
 * language buttons share Choose, which counts from the current LanguageFlags::idCountry. The
 * volume buttons move the slider first and then call the row's own handler, which must find the
 * new value there.
 */
#include "reserve/SpareSettings.h"

#include "core/screen/Lacks.h"
#include "core/sound/SoundManager.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/time/Tween.h"
#include "settings/LanguageFlags.h"
#include "settings/SettingControler.h"
#include "settings/SettingSoundMusic.h"
#include "ui/localisation/Languages.h"

namespace {
void HearClick() { SoundManager::SoundButtonClick(); }

void Choose(int further) {
    constexpr int kAll = GameSupport::kLanguages;
    // Adding kAll keeps the sum from going below 0, where the remainder would be negative. Of ten
    // languages, one back from 0 is 9, and one on from 9 is 0.
    SettingControler::intance->ChooseLanguage((LanguageFlags::idCountry + further + kAll) % kAll);
}

void Move(Slider& slider, int num) {
    constexpr float kStep = 0.1f;
    HearClick();
    // Only 1 raises the value; any other number lowers it.
    slider.value(slider.value() + (num == 1 ? kStep : -kStep));
}
}  // namespace

void SpareSettings::OnClickLanguageButton() { Choose(0); }

void SpareSettings::OnClickNextButton() {
    Choose(1);
    HearClick();
}

void SpareSettings::OnClickPreviousButton() {
    Choose(-1);
    HearClick();
}

void SpareSettings::PressBtnSound(SettingSoundMusic& row, int num) {
    Move(*row.sliderSound, num);
    row.SliderSound();
}

void SpareSettings::PressBtnMusic(SettingSoundMusic& row, int num) {
    Move(*row.sliderMusic, num);
    row.SliderMusic();
}

void SpareSettings::LogoutFB() {
    if (!SkeletonIRVExample::HasInternet()) PlayerLacks(Lacks::Network);
}

void SpareSettings::showComingSoon(Object& commingSoon) {
    HearClick();
    // hideComingSoon leaves the notice at scale 0, so without this a second showing would be
    // invisible.
    commingSoon.scale = {1, 1};
    commingSoon.Show();
}

void SpareSettings::hideComingSoon(Object& commingSoon) {
    SoundManager::SoundButtonClosed();
    Tween::Scale(commingSoon, 0, 0.3f).As(Ease::InBack).Then([&commingSoon] { commingSoon.Hide(); });
}
