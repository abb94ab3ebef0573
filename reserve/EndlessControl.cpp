/*
 * Counts down the rest of an endless level. saveTimeReloadEndless begins the deadline and leaves a
 * mark in the preferences; OnFrame works only while that mark is there, and clears it when the
 * time is up. The popup leads to the same button: once it has shrunk away, it shows the hand.
 */
#include "reserve/EndlessControl.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/storage/Deadline.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "reserve/SingleReads.h"
#include "reserve/SpareTimes.h"

namespace {
constexpr const char* kRests = "Reload Endless Level";
constexpr const char* kStart = "startsaveTimeReloadEndless";

// The test mode rests for 36 seconds in place of two hours.
DateTime Rested() { return WallClock::Now() + (GameSetting._isTestMode ? 36 : SpareTimes::GetSecondByMinutes(120)); }
const Deadline kRest{"reactivatesaveTimeReloadEndless", PreferenceKey::Stays, Rested, Rested, Deadline::Number};
}  // namespace

void EndlessControl::saveTimeReloadEndless() {
    SingleReads::SetDouble(kStart, WallClock::Now().OleNumber());
    kRest.Begin();
    Preferences::SetInt(kRests, 1);
}

void EndlessControl::OnFrame() {
    if (!Preferences::HasKey(kRests)) return;
    timeLeftReloadEndless = kRest.SecondsLeft();
    const bool rests = timeLeftReloadEndless > 0;
    TimeReloadEndless->object.Show(rests);
    BtnEndlessLevel->object.Show(rests);
    BtnEndlessLevel->interactable = !rests;
    if (auto* own = object.Get<Button>()) own->interactable = !rests;
    if (!rests) {
        // With the mark gone, the next frame returns at the top, so this clearing happens once for
        // each rest.
        for (const char* key : {kRests, kStart}) Preferences::DeleteKey(key);
        return kRest.Forget();
    }
    const auto left = static_cast<long>(timeLeftReloadEndless + 0.002);  // it is stored to a millisecond
    // For 3725 seconds the parts are 1, 62 % 60 = 2 and 5, which reads 1:02:05.
    TimeReloadEndless->Show(fmt::format("{}:{:02}:{:02}", left / 3600, left / 60 % 60, left % 60));
}

void CongratEndless::OnStart() {
    SoundManager::SoundButtonClick();
    Object& panel = object["panelObject"];
    panel.scale = {};
    Tween::Scale(panel, 1, 0.5f).As(Ease::OutBack).Real();
}

void CongratEndless::Closed() {
    Tween::Scale(object["panelObject"], 0, 0.2f).As(Ease::InBack).Real().Then([this] {
        object.Hide();
        if (EndlessControl::instance) EndlessControl::instance->handEndless->Show();
    });
}
