#include "map/LoadData.h"

#include "boosters/HeartAnimationControl.h"
#include "core/screen/CoversScene.h"
#include "core/screen/RewardShow.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/streets/GateSign.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "engine/stage/Scenes.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/touch/Touch.h"
#include "events/gifts/DailyBonus.h"
#include "level/AfterEvening.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/MapController.h"
#include "map/MapNews.h"
#include "map/Mapcontenner.h"
#include "map/Migration.h"
#include "map/UnlockRestaurant.h"
#include "ui/effects/Covers.h"
#include "ui/popups/Earplug.h"
#include "ui/popups/LoadingAnimation.h"
#include "ui/popups/PopupMotion.h"

namespace {
DragSelectLevel* ButtonOf(int level) {
    return GridMapControl::instance ? GridMapControl::instance->ButtonOf(level) : nullptr;
}

// A player who has the stars for the second restaurant needs no lesson about them.
void SkipLessonsAboutStars() {
    if (Street::IsOpen(Restaurants[1])) return GameUtils::SkipWayToSecondRestaurant();
    if (GameConstan::GetStar() > Restaurants.front().lastLevel) GameConstan::Learn(Feature::MoreStars);
    if (GateNeed::Stars(Restaurants[1]).IsMet()) GameConstan::Learn(Feature::MissingStar);
}

bool IsPlayerWalking() { return MapController::instance && MapController::instance->IsWalking(); }
bool IsStreetOnTheWay() { return Mapcontenner::intane && Mapcontenner::intane->IsOnTheWay(); }

void HurryIfTapped() {
    if (IsPlayerWalking() && Touches::WentDown()) MapController::instance->avatarPosition();
}

// Nothing comes up while the map moves, nor while a finger is still down: it may be a drag, or a tap on something else.
bool IsAtRest() { return Time::scale > 0 && !IsPlayerWalking() && !IsStreetOnTheWay() && !Touches::AreDown(); }

// Nothing comes up by itself over an open window, nor unseen behind a loading screen.
bool IsPlayerBusy() {
    return DragSelectLevel::IsOneChosen() || CoversScene::IsAny() || RewardShow::IsOn() || GameSetting.isTutorial() ||
           IsStreetOnTheWay() || LoadingAnimation::loadingScene || Scenes::IsLoading();
}

// Reports a panel that hides the map and doesn't say so with a CoversScene: the next panel would open over it. Things
// without a name are no panels, but effects, or covers that keep taps away.
void NameWhatCovers() {
    const Object* thing = Touches::Topmost({});
    while (thing && thing->Parent() != SceneHandle::live->canvasParent.Get()) thing = thing->Parent();
    if (thing && !thing->name.empty() && !thing->GetBelow<GridMapControl>())
        Log::Once("'{}' covers the map, and the next thing may come up over it: it needs a CoversScene", thing->name);
}

Stored<bool> isTold{"Congrat250", PreferenceKey::Travels};

// Tells what is coming, once all levels of the game are won.
bool ShowWhatIsComing(MapReturn& comesFor) {
    if (LevelStars::Of(Restaurants.back().lastLevel) == 0 || isTold.IsThere()) return false;
    isTold = true;
    comesFor.fromUgrade = false;
    SceneHandle::Open("Prefab/Map/ComingSoon");
    return true;
}
}  // namespace

void LoadData::OnCreate() {
    instance = *this;
    // A beginner who was in a shop on the way to a level, or has decorated, goes on to that level.
    hasSeenEnough_ = LevelStars::IsBeginner() && comesFor.fromUgrade && !AfterEvening::last->IsNews();
    Migration::Mend();
    Add(Arrival::AllLevelsWon, [this] { return ShowWhatIsComing(comesFor); });
    MapNews::restaurantOpens.Listen(*this, [this](bool begins) {
        if (!begins) CheckTutorial();
    });
    MapNews::levelScreenOpens.Listen(*this, [this] { comesFor.fromUgrade = false; });
    MapReturn::levelIsWanted.Listen(*this, [this](int level) { LeadTo(level); });
}

void LoadData::Add(Arrival turn, std::function<bool()> show) {
    if (!turns_.emplace(turn, std::move(show)).second)
        Log::Error("turn {} of the arrival on the map is registered twice", static_cast<int>(turn));
}

// First the map shows what has changed: the player's figure walks on, a heart flies off. For beginners the due lessons
// follow at once. For all others the first tap opens what it was meant for, and due things come up when that is closed.
Task LoadData::Arrive() {
    Cover(true);
    if (comesFor.isAnotherTry) {
        co_await Until([] { return GridMapControl::instance != nullptr; });
        Cover(false);
        OpenAwaitedLevel();
        comesFor.isAnotherTry = false;
        co_return;
    }
    const bool losesFirstHeart = TimerHeart::LosesFirst();
    Earplug::PutIn(object).TakeOutAfter(Calm::kMoney);  // taps may go on from the scene before
    // When the game has just been started, the day's present comes before anything else.
    const bool isGreeted = !AfterEvening::last->IsNews() && DailyBonus::DueDay() > 0;
    Cover(losesFirstHeart || LevelStars::IsBeginner() || isGreeted || Migration::IsDue());
    co_await Until([this, listens = Time::real + 1] {
        if (Touches::WentDown()) tapped_ = Touches::LastPress();
        return Time::real >= listens;
    });
    co_await Until([] {
        HurryIfTapped();
        return IsAtRest();
    });
    if (losesFirstHeart) {
        co_await Until([] { return !HeartAnimationControl::isHeartAnimation; });
        co_await Seconds(1);  // so that the player sees the heart gone before the cook explains it
        hasSeenEnough_ = true;
    }
    CheckTutorial();
}

void LoadData::CheckTutorial() {
    if (!telling_ || !telling_->IsRunning()) telling_ = TellWhatIsDue();
}

// Shows due things one after the other. Beginners get one at each visit, and the next one is still due after the next
// level. Only the truck doesn't wait: its lollipops are needed in the evening that follows.
Task LoadData::TellWhatIsDue() {
    if (!DragSelectLevel::IsOneChosen()) Cover(false);
    SkipLessonsAboutStars();
    bool isEnough = std::exchange(hasSeenEnough_, false);
    for (const auto& [turn, show] : turns_) {
        if (isEnough && turn != Arrival::Truck) continue;
        if (turn >= Arrival::Calendar && GameSetting.deleteTutorialMap) co_return;  // testers have switched popups off
        co_await UntilPlayerIsFree();
        if (!show()) continue;
        isEnough = IsEnough(turn) || LevelStars::IsBeginner();
        if (!IsPlayerBusy()) {
            NameWhatCovers();
            continue;
        }
        co_await UntilPlayerIsFree();
        Earplug::PutIn(object).TakeOutAfter(Calm::kWindow);  // a tap for the window opens nothing below it
    }
    co_await UntilPlayerIsFree();
    CallLevelScreen();
}

Task LoadData::UntilPlayerIsFree() {
    while (IsPlayerBusy()) {
        co_await Until([] { return !IsPlayerBusy(); });
        co_await RealSeconds(PopupMotion::timeClose);  // a window that closes now may open another one
    }
}

// The map goes first to the level's street, if it shows another one.
Task LoadData::LeadTo(int level) {
    if (!ButtonOf(level)) co_await Mapcontenner::intane->ScrollToRestaurant(RestaurantOfLevel(level).id);
    DragSelectLevel* button = ButtonOf(level);
    if (!button) co_return;
    ScrollTo(button->object, kScroll);
    button->ClickButton();
}

// Leads on: to the next restaurant, if it can be opened now, or else to the level that the player came for.
void LoadData::CallLevelScreen() {
    if (ShowUnlockRes()) comesFor.fromUgrade = false;
    else OpenAwaitedLevel();
}

// Opens the popup that offers the next restaurant. For the second restaurant a lesson and the sign at the gate do that.
bool LoadData::ShowUnlockRes() {
    const PlayersWay::Gate gate = PlayersWay::NextGate();
    if (!gate.MayOpen() || gate.restaurant == &Restaurants[1]) return false;
    UnlockRestaurant::ShowUnlockRes(gate.restaurant->id);
    return true;
}

void LoadData::OpenAwaitedLevel() {
    if (!std::exchange(comesFor.fromUgrade, false) || comesFor.levelScroll > GameConstan::GetLevelUnlock()) return;
    if (DragSelectLevel* level = ButtonOf(comesFor.levelScroll)) level->AutoClickLevel();
}

bool LoadData::HasTapped(const Object& thing) const { return tapped_ && Covers(thing).Holds(*tapped_); }

void LoadData::LoadShowLevel() {
    if (GridMapControl::instance) GridMapControl::instance->LoadShowLevel();
}
