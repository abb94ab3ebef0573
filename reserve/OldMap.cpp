/*
 * Gives a handful of separate map components their behaviour: places for levels, a gate that
 * counts stars, captions for buttons, and popups. WhatNew has the most state: two static flags
 * choose its form when it starts, and its buttons leave marks in Preferences.
 */
#include "reserve/OldMap.h"

#include <fmt/format.h>

#include "core/state/GameSetting.h"
#include "core/state/SettingsList.h"
#include "core/streets/GateSign.h"
#include "core/support/Links.h"
#include "core/wallet/GameConstan.h"
#include "engine/picture/Image.h"
#include "engine/store/Chance.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "map/DragSelectLevel.h"
#include "map/LoadData.h"
#include "map/UIMapHandle.h"
#include "map/UIWhatNews.h"
#include "store/StarterPackControler.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"

void PositionLevel::OnStart() {
    // Levels count from 1, and the step comes at the last use, so "level1" is also drawn as level
    // 1.
    for (int level = 1; const Vec2 position : positionLv) {
        Object& place = object.AddChild(fmt::format("level{}", level));
        place.position = position;
        DragSelectLevel::DrawOn(place, level++);
    }
}

void ArrowMap::OnEnable() {
    // intance is set in OnStart, so a later arrow finds the first one here and destroys itself.
    if (intance && intance != this) object.Destroy();
}

void UnlockLevel::ClickUnlock() { Log::Info("unlock level"); }

void UnlockLevel::UpdateText() {
    txtCard->Show(fmt::format("{}/{}", GameConstan::GetStar(), numStardUnlock));
    if (EnoughToUnlock()) animationFlight->Show();
}

bool UnlockLevel::EnoughToUnlock() const {
    // The first restaurant is never unlocked here, and an id beyond the last would read past the
    // list.
    if (idRestaurant <= Restaurants.front().id || idRestaurant > Restaurants.back().id) return false;
    // Ids count from 1: id 3 is at index 2.
    const Restaurant& next = Restaurants[static_cast<std::size_t>(idRestaurant - 1)];
    // The open level must be exactly the restaurant's first, so this is false again once the
    // player has gone further.
    return GameConstan::GetLevelOpen() == next.firstLevel && GateNeed::Stars(next).IsMet();
}

void ResourceMapHandle::OnCreate() {
    if (!Instance) Instance = *this;
}

void ResourceMapHandle::OnSetButton() {
    Translate::SetTextItem(txtShop.Get(), "shop");
    Translate::SetTextItem(txtSpin.Get(), "wheel");
    // The two offer texts are optional as a pair: if either is absent, neither is written.
    if (!txtStarterPack || !timeoOffer) return;
    txtStarterPack->Show("Starter Pack");
    if (TimeOffer::IsLastChance()) timeoOffer->Show("Last chance!");
}

void PopupNotIE::OnEnable() {
    Popup::OnEnable();
    const auto words = LocalizationText::GetText;
    if (txtContent) txtContent->Show(isLoadData ? words("ui_113") : words("ui_111") + " " + words("ui_112"));
}

void WhatNew::OnStart() {
    intance = *this;
    // The coming form shows when it was asked for, and also when there is no news.
    const bool isNews = UIWhatNews::isWhatNewShow && !isCommingSoon;
    txtVersion->Show("Version : " + SettingsList::Text("Version"));
    txtVersion->object.Show(isNews);
    news->Show(isNews);
    coming->Show(!isNews);
}

void WhatNew::ClickOK() {
    Links::Open(UIWhatNews::isWhatNewShow ? SettingsList::Text("StorePage") : URL_link);
    Preferences::SetInt("click_what_new", 1);
    Close(0);
}

void WhatNew::Close(int counts) {
    if (IsClosing()) return;
    // The flag is static and would otherwise hold for the next WhatNew as well.
    isCommingSoon = false;
    if (counts == 1) Preferences::SetInt("click_ComingSoon", Preferences::GetInt("click_ComingSoon") + 1);
    // Needs the class name, because Close(int) hides the base's Close() here.
    Popup::Close();
    if (UIMapHandle::Instance) UIMapHandle::Instance->RefreshButtons();
}

void CommingSoon::ClickOK_btn() {
    Close();
    Links::Open(URL_link);
}

void RandomMainMenu::OnEnable() { imgBg->Show(Chance::Range(1, 3) == 1 ? spr1 : spr2); }
