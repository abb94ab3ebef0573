#include "map/LoadData.h"

#include <algorithm>

#include "boosters/HeartAnimationControl.h"
#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "lessons/TutorialMap.h"
#include "map/CanvasPopupMap.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/MapController.h"
#include "map/Streets.h"

namespace {
bool IsNew(const char* lesson) { return !Preferences::HasKey(lesson); }
bool IsTrained() { return Preferences::GetInt("LevelUp15") >= 1; }

// What the map may explain when the player arrives, in this order.
constexpr struct {
    int step;
    bool (*isDue)();
} kLessons[] = {
    {4, [] { return GameConstan::GetLevelOpen() == 14 && IsNew("TutorialLevel13"); }},
    {6, [] { return GameConstan::GetLevelOpen() >= 8 && IsNew("TutorialLevel8"); }},
    {20, [] { return IsTrained() && IsNew("TutorialEnterStar1"); }},
    {28, [] { return IsTrained() && IsNew("TutorialEnterStar2") && GameConstan::GetStar() == 16; }},
    {22, [] { return GameConstan::GetStar() >= 17 && IsNew("TutorialOpenRestaurant"); }},
};

bool ShowLesson() {
    const Ref<TutorialMap>& teacher = TutorialMap::instance;
    if (!teacher) return false;
    for (const auto& lesson : kLessons)
        if (lesson.isDue() && teacher->SetStep(lesson.step)) return true;
    return false;
}

// Whoever has come so far without the lessons needs them no more.
void SkipLearntLessons() {
    const int stars = GameConstan::GetStar();
    const bool isFar = GameConstan::GetLevelOpen() > Restaurants[1].firstLevel;
    if (stars > 15 || isFar) DataSyncUtils::SetInt("TutorialEnterStar1", 1);
    if (stars > 16 || isFar) DataSyncUtils::SetInt("TutorialEnterStar2", 1);
}

// All levels of the game are won.
bool ShowWhatIsComing() {
    const bool hasWonAll = Preferences::GetInt("LevelUp250") >= 1 && GameSetting.Num_Levels == 250;
    if (!hasWonAll || Preferences::HasKey("Congrat250") || !CanvasPopupMap::intance) return false;
    DataSyncUtils::SetInt("Congrat250", 1);
    LoadData::fromUgrade = false;
    CanvasPopupMap::intance->ShowPopupCommingSoon();
    return true;
}

// Everything that may come up on arrival, in this order. True: it did, and the rest waits.
constexpr bool (*kArrival[])() = {
    ShowWhatIsComing,
    [] { return GameSetting.deleteTutorialMap; },
    ShowLesson,
};
}  // namespace

// First comes what the map shows by itself: it nears, the player walks on, a heart flies off.
Task LoadData::Arrive() {
    if (buleBg) buleBg->Show();
    const bool losesFirstHeart = HeartAnimationControl::isHeartAnimation && IsNew("TutorialSubHeart");
    co_await RealSeconds(1);
    co_await Until(
        [] { return Time::scale > 0 && !(MapController::instance && MapController::instance->IsWalking()); });
    if (losesFirstHeart) {
        co_await Until([] { return !HeartAnimationControl::isHeartAnimation; });
        co_await Seconds(1);
    }
    if (!TutorialMap::isTutorialMap) CheckTutorial();
    else if (buleBg) buleBg->Hide();
}

void LoadData::CheckTutorial() {
    if (buleBg) buleBg->Hide();
    SkipLearntLessons();
    if (std::ranges::none_of(kArrival, [](const auto show) { return show(); })) CallLevelScreen();
}

void LoadData::CallLevelScreen() {
    if (ShowUnlockRes() || !fromUgrade || levelScroll > GameConstan::GetLevelUnlock()) return;
    const Ref<GridMapControl>& street = GridMapControl::instance;
    if (DragSelectLevel* level = street ? street->ButtonOf(levelScroll) : nullptr) level->AutoClickLevel();
}

bool LoadData::ShowUnlockRes() {
    const int open = GameSetting.GetIdResOpened();
    if (open == Restaurants.back().id || !CanvasPopupMap::intance) return false;
    const Restaurant& next = Restaurants[static_cast<std::size_t>(open)];
    if (GameConstan::GetLevelOpen() < next.firstLevel || GameConstan::GetStar() < Street::Of(next).stars) return false;
    GameSetting.idRestaurant = next.id;
    CanvasPopupMap::intance->ShowUnlockRes();
    return true;
}

void LoadData::LoadShowLevel() {
    if (GridMapControl::instance) GridMapControl::instance->LoadShowLevel();
}

void LoadData::SetStreet(Object& street) {
    grid = street;
    if (scrollrectMap) scrollrectMap->SetContent(street);
}

void LoadData::ScrollTo(const Object& place, float seconds) {
    if (!grid || !scrollrectMap) return;
    const float width = scrollrectMap->object.rect.width;
    const float x = grid->PlaceOnCanvas().Inverse(place.CanvasPosition()).x - grid->rect.left;
    const float to = std::clamp((x - width / 2) / std::max(grid->rect.width - width, 1.0f), 0.0f, 1.0f);
    if (seconds <= 0) return scrollrectMap->SetPosition({to, 0});
    Tween::Value(*this, scrollrectMap->Position().x, to, seconds,
                 [this](float part) {
                     scrollrectMap->SetPosition({part, 0});
                 })
        .As(Ease::InOutSine)
        .Real();
}
