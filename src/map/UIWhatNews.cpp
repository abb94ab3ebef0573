/*
 * Shows the notes of a version and remembers that they were opened. IsDue holds while the
 * newer-version flag is set and this version has no mark; OnStart writes that mark as soon as the
 * popup starts, whichever button closes it.
 */
#include "map/UIWhatNews.h"

#include "core/state/SettingsList.h"
#include "core/support/Links.h"
#include "engine/store/Preferences.h"
#include "map/UIMapHandle.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"

namespace {
constexpr const char* kClicked = "click_what_new";

// Version "2.1" gives "click_what_new2.1", so the notes of the next version are due again. The
// bare key is the one Subscribe sets.
std::string SeenMark() { return kClicked + SettingsList::Text("Version"); }
}  // namespace

UIWhatNews::UIWhatNews() {
    Tie(object["panelObject/btnUpdate"], [this] { OnClickBtnSubscribe(); });
    for (const char* name : {"btnOK", "btnClose"}) Tie(object["panelObject"][name], [this] { OnClickBtnClose(); });
}

bool UIWhatNews::IsDue() { return isWhatNewShow && !Preferences::HasKey(SeenMark()); }

void UIWhatNews::OnStart() {
    Preferences::SetInt(SeenMark(), 1);
    const auto fill = [](const Ref<Text>& text, const std::string& words) {
        if (!words.empty()) text->Show(words);
    };
    fill(txtLabel, SettingsList::Text("LableWhatNew"));
    fill(txtContent, SettingsList::Text("WhatNewText"));
    const std::string version = SettingsList::Text("Version");
    txtVersion->object.Show(!version.empty());
    txtVersion->Show(LocalizationText::Format("version", version));
}

void UIWhatNews::OnClickBtnSubscribe() {
    Links::Open(SettingsList::Text("StorePage"));
    Subscribe();
}

void UIWhatNews::Subscribe() {
    Preferences::SetInt(kClicked, 1);
    Preferences::Save();
}

void UIWhatNews::WhenClosing() {
    // The mark has changed what IsDue answers, so the buttons are checked now instead of at the
    // map's next half-second look.
    if (UIMapHandle::Instance) UIMapHandle::Instance->RefreshButtons();
}
