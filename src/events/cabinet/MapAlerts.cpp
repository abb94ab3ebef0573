/*
 * Queues alerts for rewards that wait, and shows them on one banner. The pages fill the queues;
 * OnCheckShowDailyGoal starts the task TellAll, which calls ShowNewest and waits until the banner
 * has gone before it takes the next. A stored key for each goal or trophy records that its alert
 * was shown, and IsNews checks it on the way into the queue and again on the way out.
 */
#include "events/cabinet/MapAlerts.h"

#include <algorithm>
#include <optional>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "events/cabinet/Emblems.h"
#include "events/goals/AchievementData.h"
#include "events/goals/DailyData.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/Popup.h"

namespace {
constexpr float kSlips = 0.5f;  // seconds
constexpr float kAside = 300;   // where the banner can't be seen
constexpr float kAboveButtons = 106;

// These two overloads let the templates below serve both goals and trophies.
const DailyObject& Of(DailyType goal) { return DailyData::Of(goal); }
const AchievementObj& Of(AchievementType achievement) { return *AchievementData::Find(achievement); }

template <class Type>
bool IsNews(Type type) {
    return Of(type).IsClaimable() && !Preferences::HasKey(Of(type).AlertKey());
}

template <class Type>
bool HasNews(const std::vector<Type>& queue) {
    return std::ranges::any_of(queue, IsNews<Type>);
}

template <class Type>
void Add(std::vector<Type>& queue, Type type) {
    if (IsNews(type) && std::ranges::count(queue, type) == 0) queue.push_back(type);
}

// Takes the newest alert out of the queue, and notes that the player has seen it.
template <class Type>
std::optional<Type> TakeNewest(std::vector<Type>& queue) {
    // An entry may have been claimed since it was queued. Such entries go first, so that the last
    // one left is both the newest and still true.
    std::erase_if(queue, [](Type type) { return !IsNews(type); });
    if (queue.empty()) return {};
    const Type newest = queue.back();
    queue.pop_back();
    // With the key set, IsNews turns false, and Add won't take the same alert again.
    Preferences::SetInt(Of(newest).AlertKey(), 1);
    return newest;
}
}  // namespace

Task UIGoalAlert::Show(std::string_view title, const std::string& name, float seconds, std::function<void()> followed) {
    followed_ = std::move(followed);
    Object& banner = object["Banner"];
    Object& stars = banner["Stars"];  // the stars fly behind the words
    Object& tap = object["btnClick"];
    // The title and name refer to the caller's strings, so they are used before the first
    // co_await; later those strings may be gone.
    Translate::SetTextItem(banner["txtTitle"].Get<Text>(), title);
    banner["txtAchievementName"].GetOrAdd<Text>().Show(name);
    stars.Hide();
    tap.Hide();
    object.Show();
    // The last alert may have left the sign raised. It goes back down first, because the canvas
    // position taken next must be that of the low place.
    tap.position.y = low_;
    const auto isOverWindow = [low = tap.CanvasPosition()] {
        const Object* below = Touches::Topmost(low);
        return below && below->GetAbove<Popup>();
    };
    // Without a window below, the sign lies 106 higher and leaves the map's buttons free.
    if (!isOverWindow()) tap.position.y += kAboveButtons;
    banner.position.y = tap.position.y;
    const float rests = tap.position.x;
    banner.position.x = rests + kAside;
    Tween::MoveX(banner, rests, kSlips).As(Ease::OutBack).Real();
    SoundManager::Achievement_Alert();
    co_await RealSeconds(kSlips);

    stars.Show();
    tap.Show();
    // The banner leaves when its time is up, or as soon as a tap has emptied followed_. The slip
    // in counts towards the time: for 3 seconds the wait lasts 2.5 after 0.5 of slipping. Once
    // lowered, the sign isn't raised again during this alert.
    co_await Until([&, leaves = Time::real + seconds - kSlips] {
        if (tap.position.y > low_ && isOverWindow()) {  // the sign must not hide the buttons of a window that opens
            tap.position.y = low_;
            Tween::MoveY(banner, low_, kSlips / 2).Real();
        }
        return !followed_ || Time::real >= leaves;
    });
    tap.Hide();
    Tween::MoveX(banner, rests + kAside, kSlips).As(Ease::InBack).Real();
    co_await RealSeconds(kSlips);
    object.Hide();
}

void UIGoalAlert::OnClickClaimButton() {
    // Emptying the member first makes a second tap do nothing, and tells the waiting Show to
    // leave.
    if (const auto follow = std::exchange(followed_, {})) follow();
}

void MapAlerts::Queue(DailyType goal) {
    if (GameConstan::Has(Feature::DailyGoals)) Add(listDailyGoalAlert, goal);
}
void MapAlerts::Queue(AchievementType achievement) { Add(listAchievementAlert, achievement); }

bool MapAlerts::OnCheckShowDailyGoal() {
    if (!HasNews(listDailyGoalAlert) && !HasNews(listAchievementAlert)) return false;
    // The task is kept in a member, and no second one starts while it runs, as both would fight
    // over the one banner.
    if (!telling_ || !telling_->IsRunning()) telling_ = TellAll();
    return true;
}

Task MapAlerts::TellAll() {
    constexpr float kLevelOpens = 0.5f;
    co_await RealSeconds(kLevelOpens);
    do {
        co_await Until([] { return !GameSetting.isTutorial(); });  // the cook speaks first
        // The queues are looked at anew in each round, so alerts that arrive meanwhile are shown
        // too. The task ends when both are empty.
        if (!ShowNewest()) co_return;
        co_await Until([this] { return !banner->object.IsShown(); });
    } while (!LevelStars::IsBeginner());  // who gets one at each visit to the map
}

bool MapAlerts::ShowNewest() {
    Object& drawn = banner->object["Banner"];
    const auto goal = TakeNewest(listDailyGoalAlert);
    // The trophy queue is touched only when there is no goal. Taking from it marks the trophy as
    // shown, which would lose an alert that has to wait.
    const auto trophy = goal ? std::nullopt : TakeNewest(listAchievementAlert);
    drawn["Prize"].Show(goal.has_value());
    drawn["Cup"].Show(trophy.has_value());
    if (goal) {
        Emblem::Of(*goal).ShowOn(drawn["Prize"]);
        // The type is copied into the callback, since the local optional is gone by the time of
        // the tap. Both queues are cleared before the announcement, so no further banner follows
        // the player into the cabinet.
        banner->Show("daily-goal-done", Of(*goal).Name(), 3, [this, type = *goal] {
            onClearDailyGoalAlert();
            onClearAchievementAlert();
            goalIsFollowed(type);
        });
    } else if (trophy) {
        ShowCup(drawn["Cup"], *trophy, Of(*trophy).Won());
        banner->Show("trophy-won", Of(*trophy).Name(), 3.5f, [this, type = *trophy] {
            onClearDailyGoalAlert();
            onClearAchievementAlert();
            achievementIsFollowed(type);
        });
    }
    return goal || trophy;
}

void MapAlerts::onClearDailyGoalAlert() {
    // Taking the alerts one by one writes their keys. Clearing the vector alone would let the next
    // recount queue them again.
    while (TakeNewest(listDailyGoalAlert)) {
    }
}

void MapAlerts::onClearAchievementAlert() {
    while (TakeNewest(listAchievementAlert)) {
    }
}
