#include "map/LoadData.h"

#include <algorithm>

#include "boosters/HeartAnimationControl.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/state/AnotherTry.h"
#include "core/state/CameFrom.h"
#include "core/state/MapReturn.h"
#include "core/state/Streets.h"
#include "core/storage/DataSyncUtils.h"
#include "core/storage/Learnt.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/touch/Touch.h"
#include "events/wheel/WheelScene.h"
#include "level/LevelState.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/MapController.h"
#include "map/MapNews.h"
#include "map/Mapcontenner.h"
#include "map/ScrollNavication.h"
#include "map/UnlockRestaurant.h"
#include "ui/popups/Earplug.h"
#include "ui/popups/LoadingAnimation.h"
#include "ui/popups/Popup.h"

namespace {
DragSelectLevel* ButtonOf(int level) {
    return GridMapControl::instance ? GridMapControl::instance->ButtonOf(level) : nullptr;
}

// Whoever has come so far without the lessons needs them no more.
void SkipLearntLessons() {
    const int stars = GameConstan::GetStar();
    const bool isFar = GameConstan::GetLevelOpen() > Restaurants[1].firstLevel ||
                       GameSetting.GetIdResOpened() > Restaurants.front().id;  // though the stars for it are spent
    if (stars > 15 || isFar) DataSyncUtils::SetInt("TutorialEnterStar1", 1);
    if (stars > 16 || isFar) DataSyncUtils::SetInt("TutorialEnterStar2", 1);
}

bool IsPlayerWalking() { return MapController::instance && MapController::instance->IsWalking(); }
bool IsStreetOnTheWay() { return Mapcontenner::intane && Mapcontenner::intane->IsOnTheWay(); }
// Whoever is leaving the map is busy, too: what came up behind the loading screen would count as shown.
bool IsPlayerBusy() {
    return DragSelectLevel::IsOneChosen() || LoadData::IsWindowOpen() || LoadingAnimation::loadingScene;
}

// Once all levels of the game are won, the map tells what is coming.
bool ShowWhatIsComing() {
    const int last = Restaurants.back().lastLevel;
    const bool hasWonAll = LevelStars::Of(last) >= 1 && GameSetting.Num_Levels == last;
    if (!hasWonAll || Preferences::HasKey("Congrat250")) return false;
    DataSyncUtils::SetInt("Congrat250", 1);
    MapReturn::fromUgrade = false;
    SceneHandle::Open("Prefab/Map/ComingSoon");
    return true;
}
}  // namespace

void LoadData::OnCreate() {
    instance = *this;
    live = *this;
    // Whoever was in a shop on the way to a level, or has decorated, goes on there.
    hasShownSomething_ = MapReturn::fromUgrade && (CameFrom::fromMapScene || !LevelState::IsDecided());
    CameFrom::fromMapScene = true;
    // Whoever won level 220 while it was the game's last one was not led on from it, nor is who leaves the last one
    // behind for gems: that street is finished all the same.
    for (const int last : {220, Restaurants.back().lastLevel})
        if (LevelStars::Of(last) >= 1 && GameConstan::GetLevelOpen() == last) GameConstan::SetLevelOpen(last + 1);
    Add(Arrival::AllLevelsWon, ShowWhatIsComing);
    Add(Arrival::LessonsSwitchedOff, [] { return GameSetting.deleteTutorialMap; });
    MapReturn::arrivalGoesOn.Listen(*this, [this] {
        AwaitCalm();
        CheckTutorial();
    });
    MapReturn::arrivalIsOver.Listen(*this, [this] {
        AwaitCalm();
        CallLevelScreen();
    });
    MapReturn::levelIsWanted.Listen(*this, [this](int level) { LeadTo(level); });
}

void LoadData::Add(Arrival turn, std::function<bool()> show) {
    if (!arrival_.emplace(turn, std::move(show)).second)
        Log::Error("turn {} of the arrival on the map is registered twice", static_cast<int>(turn));
}

// Taps that go on after a window has closed open nothing that lay beneath it.
void LoadData::AwaitCalm() const { Earplug::PutIn(object).TakeOutAfter(Calm::kWindow); }

// First comes what the map shows by itself: the player walks on, and a tap hurries him; a heart flies off. Whoever
// still learns hears then what is due. For all others the first tap wins, and the rest comes up when that is closed.
Task LoadData::Arrive() {
    Cover(true);
    if (AnotherTry::isWanted) {
        co_await Until([] { return GridMapControl::instance != nullptr; });
        Cover(false);
        OpenAwaitedLevel();
        AnotherTry::isWanted = false;
        co_return;
    }
    const bool losesFirstHeart = HeartAnimationControl::isHeartAnimation && IsNew("TutorialSubHeart");
    Earplug::PutIn(object).TakeOutAfter(Calm::kMoney);  // taps may go on from the scene before
    Cover(losesFirstHeart || LevelStars::OnlyFirst(GameConstan::GetLevelOpen()));
    co_await RealSeconds(1);
    co_await Until([] {
        if (IsPlayerWalking() && Touches::WentDown()) MapController::instance->avatarPosition();
        // Under a finger that is still down nothing comes up: only when it is lifted does the map know what it meant.
        return Time::scale > 0 && !IsPlayerWalking() && !IsStreetOnTheWay() && !Touches::AreDown();
    });
    if (losesFirstHeart) {
        co_await Until([] { return !HeartAnimationControl::isHeartAnimation; });
        co_await Seconds(1);
    }
    if (!MapNews::isTutorialMap) CheckTutorial();
    else Cover(false);
}

// The map goes first to the level's street, if it shows another one.
Task LoadData::LeadTo(int level) {
    constexpr float kScroll = 0.6f;
    if (!ButtonOf(level)) co_await Mapcontenner::intane->ScrollToRestaurant(RestaurantOfLevel(level).id);
    DragSelectLevel* button = ButtonOf(level);
    if (!button) co_return;
    ScrollTo(button->object, kScroll);
    button->ClickButton();
}

// Nothing comes up by itself over what the player has opened meanwhile.
Task LoadData::OnceFree(void (LoadData::*goOn)()) {
    while (IsPlayerBusy()) {
        if (!DragSelectLevel::IsOneChosen()) Cover(false);
        co_await Until([] { return !IsPlayerBusy(); });
        co_await RealSeconds(GameSupportUI::timeClose);
    }
    (this->*goOn)();
}

bool LoadData::IsWindowOpen() {
    return ScrollNavication::intance->panelNavi->IsShown() || WheelScene::instance->object.IsShown() ||
           std::ranges::any_of(SceneHandle::live->canvasParent->Everything(), [](const auto& thing) {
               const Popup* window = thing->IsShown() ? thing->template Get<Popup>() : nullptr;
               return window && !window->IsClosing();
           });
}

void LoadData::ShowWhatIsDue() {
    Cover(false);
    SkipLearntLessons();
    if (hasShownSomething_ && LevelStars::OnlyFirst(GameConstan::GetLevelOpen())) {
        if (!Show(Arrival::Truck)) LeadOn();
        return;
    }
    hasShownSomething_ = std::ranges::any_of(arrival_, [](const auto& turn) { return turn.second(); });
    if (!hasShownSomething_) LeadOn();
}

bool LoadData::Show(Arrival turn) const {
    const auto due = arrival_.find(turn);
    return due != arrival_.end() && due->second();
}

// The lesson about the first lost heart leads back here.
void LoadData::LeadOn() {
    if (HeartAnimationControl::isHeartAnimation && IsNew("TutorialSubHeart")) return;
    if (ShowUnlockRes()) MapReturn::fromUgrade = false;
    else OpenAwaitedLevel();
}

void LoadData::OpenAwaitedLevel() {
    if (!std::exchange(MapReturn::fromUgrade, false) || MapReturn::levelScroll > GameConstan::GetLevelUnlock()) return;
    if (DragSelectLevel* level = ButtonOf(MapReturn::levelScroll)) level->AutoClickLevel();
}

bool LoadData::IsGateDue(const Restaurant& next) {
    return next.id == GameSetting.GetIdResOpened() + 1 && GameConstan::GetLevelOpen() >= next.firstLevel &&
           Street::HasStarsFor(next);
}

bool LoadData::ShowUnlockRes() {
    const int open = GameSetting.GetIdResOpened();
    // To the second restaurant a lesson leads, and the sign at the gate.
    if (open == Restaurants.front().id || open == Restaurants.back().id) return false;
    const Restaurant& next = Restaurants[static_cast<std::size_t>(open)];
    if (!IsGateDue(next)) return false;
    UnlockRestaurant::ShowUnlockRes(next.id);
    return true;
}

void LoadData::LoadShowLevel() {
    if (GridMapControl::instance) GridMapControl::instance->LoadShowLevel();
}
