/*
 * Keeps the endless level closed for a while and shows the time that is left. Saving stores the
 * start, the end and a marker; while the marker exists, each frame counts down, and the frame that
 * finds the time over deletes all three. The congratulation popup grows in, shrinks away and then
 * shows the hand of the control.
 */
#include "endless/older/EndlessControl.h"

#include <fmt/format.h>

#include <charconv>

#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"
#include "engine/time/Tween.h"

namespace {
constexpr const char* kRests = "Reload Endless Level";
constexpr const char* kStart = "startsaveTimeReloadEndless";
constexpr const char* kEnd = "reactivatesaveTimeReloadEndless";

// What is missing or damaged lies long ago.
double SecondsLeft() {
    const std::string text = Preferences::GetString(kEnd);
    double days = 0;
    // Text without a number leaves the days at 0, which is 30 December 1899 in OLE dates, so the
    // wait counts as over.
    std::from_chars(text.data(), text.data() + text.size(), days);
    const auto end = DateTime::FromOleNumber(days);
    return end ? *end - WallClock::Now() : 0;
}
}  // namespace

void EndlessControl::saveTimeReloadEndless() {
    const DateTime now = WallClock::Now();
    const DateTime end = now + (GameConstan._isTestMode ? 36 : GameSupportUI::GetSecondByMinutes(120));
    Preferences::SetString(kStart, GameData::DoubleToString(now.OleNumber()));
    Preferences::SetString(kEnd, GameData::DoubleToString(end.OleNumber()));
    Preferences::SetInt(kRests, 1);
}

void EndlessControl::OnFrame() {
    if (!Preferences::HasKey(kRests)) return;
    timeLeftReloadEndless = SecondsLeft();
    const bool rests = timeLeftReloadEndless > 0;
    TimeReloadEndless->object.Show(rests);
    BtnEndlessLevel->object.Show(rests);
    BtnEndlessLevel->interactable = !rests;
    if (auto* own = object.Get<Button>()) own->interactable = !rests;
    // The buttons are set before the keys go, because later frames return at the top and would
    // leave them locked.
    if (!rests) {
        for (const char* key : {kRests, kStart, kEnd}) Preferences::DeleteKey(key);
        return;
    }
    // Without the small addition, a stored time just under a full second would show one second
    // less. 3725.9995 becomes 3726 and reads 1:02:06.
    const auto left = static_cast<long>(timeLeftReloadEndless + 0.002);  // it is stored to a millisecond
    TimeReloadEndless->Show(fmt::format("{}:{:02}:{:02}", left / 3600, left / 60 % 60, left % 60));
}

void CongratEndless::OnStart() {
    PlaySoundOf(&SoundManager::SoundButtonClick);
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
