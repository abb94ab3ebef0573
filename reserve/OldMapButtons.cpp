/*
 * Answers the old map's buttons: those into the upgrade shops, those for the night shifts, and the
 * strip of icons that slides the map. Most shop shortcuts go through Enter, which checks whether
 * the shop may open, loads a level of its restaurant and then changes the scene. ScreenUpgrade
 * goes straight to the chosen restaurant's shop.
 */
#include "reserve/OldMapButtons.h"

#include <algorithm>

#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/SupportEndless.h"
#include "endless/EndlessMapControl.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "map/NewRestaurant.h"
#include "numbers/LevelReader.h"
#include "reserve/OldMap.h"

namespace {
// restaurant is an index from 0. Where a lesson is given it alone decides, and fromLevel is not
// read.
struct Entry {
    std::size_t restaurant;
    int scroll;          // 0: the map stays where it is
    const char* lesson;  // the lesson that opens the shop; none: fromLevel does
    int fromLevel = 0;
};
// In the order of the button numbers: UpgradeSceneRest(3) takes the third entry, with index 2.
constexpr Entry kEntries[] = {
    {0, 1, "TutorialUpgrade"},       {1, 0, nullptr, 17},    {2, 41, "TutorialDay1Res3"}, {3, 71, "TutorialDay1Res4"},
    {4, 101, "TutorialSeafoodDay1"}, {5, 131, nullptr, 222}, {6, 161, nullptr, 282},
};

// The level and the pans are always those of the shop that opens.
void Enter(const Entry& entry) {
    const Restaurant& restaurant = Restaurants.at(entry.restaurant);
    const int reached = GameConstan::GetLevelOpen();
    SoundManager::SoundButtonClick();
    // The second entry has no lesson and asks for level 17: a player at 16 hears the click and
    // stays, one at 17 goes in.
    if (entry.lesson ? !Preferences::HasKey(entry.lesson) : reached < entry.fromLevel) return;
    // Keeps the level within the shop's own: if those ran from 20 to 40, a player at 55 would load
    // 40 and one at 12 would load 20.
    LevelReader::LoadInfoGameplay(std::clamp(reached, restaurant.firstLevel, restaurant.lastLevel), 1);
    GameSupportUI::OnLoadNextScene(restaurant.UpgradeScene(), {.levelScroll = entry.scroll});
}

constexpr int kNewest = 6, kComingSoon = 9;  // icons

float PlaceOf(int icon) {
    constexpr float kPlaces[] = {9700, 8000, 6000, 3750, 1250, -2580, -5900};
    // A wider canvas moves the target further left: with width equal to height, icon 0 goes to
    // 9700 - 375 = 9325. Icons outside 0 to 6 go to 1405.
    return icon >= 0 && icon <= kNewest ? kPlaces[icon] - 375 * Canvas::width / Canvas::kHeight : 1405;
}
}  // namespace

void OldUpgradeEntries::UpgradeSceneRest(int number) {
    if (number >= 1 && number <= std::ssize(kEntries)) Enter(kEntries[number - 1]);
}

void OldUpgradeEntries::UpgradeSceneRestMexican() { Enter({1, 16, "TutorialRes2Day1"}); }

void OldUpgradeEntries::ScreenUpgrade() {
    GameSupportUI::OnLoadNextScene(GameSetting.ChosenRestaurant().UpgradeScene());
    SoundManager::SoundButtonClick();
}

// With no lesson and fromLevel left at 0, no level from 0 up is turned away.
void OldUpgradeEntries::ScreenUpgrade1() { Enter({1, 0, nullptr}); }

void OldNights::GetLevelOpenEndless() {
    for (int index = 0; index < std::ssize(listBtnEndless); ++index) {
        Object* button = listBtnEndless[static_cast<std::size_t>(index)].Get();
        if (!button || !SupportEndless::GetLevelRestaurant(index)) continue;
        button->Show();
        // This may run again, so a button is added only once. The index is captured by value,
        // since the loop's own changes.
        if (!button->Get<Button>()) button->Add<Button>([index] { EndlessMapControl::instance->ClickButton(index); });
    }
}

void OldStrip::CheckShowIconRes() {
    for (std::size_t i = 0; i < iconRestaurant.size(); ++i) {
        // The first restaurant has no icon, so icon 0 stands for index 1, and the eight icons need
        // nine restaurants.
        const bool isOpen = Street::IsOpen(Restaurants[i + 1]);
        iconRestaurant[i]->Show(isOpen);
        congtruongRes[i]->Show(!isOpen);
    }
}

void OldStrip::clickIcon(int icon) {
    SoundManager::SoundButtonClick();
    if (icon == kComingSoon) {
        SceneHandle::Open("Prefab/Map/ComingSoon");
        WhatNew::isCommingSoon = true;
        return;
    }
    MoveXGrid(PlaceOf(icon));
    // The news counts as seen only when the newest icon is tapped while its badge shows.
    if (icon != kNewest || !btnNewRes->IsShown()) return;
    Preferences::SetInt(NewRestaurant::keyNewRes, 1);
    btnNewRes->Hide();
}

void OldStrip::ClickButtonNewRes() {
    MoveXGrid(PlaceOf(kNewest));
    bgBlue->Show();
    // Longer than the half second of the slide, so the map has arrived before the cover goes.
    After(1.5f, [this] { bgBlue->Hide(); });
}

void OldStrip::MoveXGrid(float x) {
    // Ends a slide still under way, which would pull the map towards another place.
    Tween::Stop(*GridMap);
    Tween::MoveX(*GridMap, x, 0.5f);
}
