#include "events/cabinet/MapAlerts.h"

#include <algorithm>
#include <optional>

#include "core/screen/Dusk.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/MapReturn.h"
#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "events/Payout.h"
#include "events/cabinet/Emblems.h"
#include "events/goals/AchievementData.h"
#include "events/goals/DailyData.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"

namespace {
constexpr float kComes = GameSupportUI::timeStart + 0.2f;

const DailyObject& Of(DailyType goal) { return DailyData::Of(goal); }
const AchievementObj& Of(AchievementType achievement) { return *AchievementData::Find(achievement); }

template <class Type>
bool IsNews(Type type) {
    return Of(type).IsClaimable() && !Preferences::HasKey(Of(type).AlertKey());
}

template <class Type>
void Add(std::vector<Type>& queue, Type type) {
    if (IsNews(type) && std::ranges::count(queue, type) == 0) queue.push_back(type);
}

// The alert that is taken counts as told from here on.
template <class Type>
std::optional<Type> TakeNewest(std::vector<Type>& queue) {
    std::erase_if(queue, [](Type type) { return !IsNews(type); });
    if (queue.empty()) return {};
    const Type newest = queue.back();
    queue.pop_back();
    DataSyncUtils::SetInt(Of(newest).AlertKey(), 1);
    return newest;
}

// One alert is enough for a visit as long as the player learns. The others are told after the next levels.
bool IsOneEnough() { return LevelStars::OnlyFirst(GameConstan::GetLevelOpen()); }
}  // namespace

void UIGoalAlert::Show(const std::string& name, std::string_view title, float seconds, std::function<void(End)> ended) {
    ended_ = std::move(ended);
    object.ToFront();
    object.Show();
    object["Banner/txtAchievementName"].GetOrAdd<Text>().Show(name);
    Translate::SetTextItem(object["Banner/Title/txtTitle"].Get<Text>(), title);
    StopTasks();
    Stay(seconds);
}

Task UIGoalAlert::Stay(float seconds) {
    Object& banner = object["Banner"];
    Object& shade = object["imgBlack"];
    Object& stars = banner["Stars"];  // they fly behind the words
    stars.Hide();
    calm_.Await(Calm::kWindow, kComes);  // a finger that was on its way to the map
    GameSupportUI::Darken(shade, GameSupportUI::timeFade);
    banner.scale = {1, 1};
    banner.position.y = 640;
    Tween::MoveY(banner, 0, kComes).As(Ease::OutBack).Real();
    Tween::Scale(banner, GameSupportUI::startScale, kComes).As(Ease::OutBack).Real();
    PlaySoundOf(&SoundManager::Achievement_Alert);
    co_await RealSeconds(kComes);

    Tween::Scale(banner, GameSupportUI::realScale, GameSupportUI::timeStart2).Real();
    stars.Show();
    co_await RealSeconds(seconds - kComes);
    OnHide(End::ByItself);
}

void UIGoalAlert::EndAtTap(End end) {
    if (calm_.HasCome()) OnHide(end);
    else calm_.TapGoesOn();
}

void UIGoalAlert::OnHide(End end) {
    if (!ended_) return;
    Dusk::Fall(object["imgBlack"]);
    GameSupportUI::ClosePanel(object["Banner"], [this, end, ended = std::exchange(ended_, {})] {
        object.Hide();
        ended(end);
    });
}

void MapAlerts::Queue(DailyType goal) { Add(listDailyGoalAlert, goal); }
void MapAlerts::Queue(AchievementType achievement) { Add(listAchievementAlert, achievement); }

// What was won, and the button on the map behind which its reward waits, maybe with others.
void MapAlerts::ShowOnly(std::string_view prize, std::string_view place) {
    Object& drawn = banner->object["Banner"];
    const int waiting = Preferences::GetInt(place == "Goals" ? "numberClaimDaily" : "numberClaimAchi");
    drawn["txtWaits"].GetOrAdd<Text>().Show(waiting > 1 ? LocalizationText::Format("prizes-wait", waiting)
                                                        : LocalizationText::GetText("prize-waits"));
    for (const char* one : {"Prize", "Cup"}) drawn[one].Show(one == prize);
    for (const char* one : {"Goals", "Trophies"}) drawn["btnClick"][one].Show(one == place);
}

bool MapAlerts::ShowDailyGoalAlert() {
    if (banner->object.IsShown()) return true;
    const auto goal = TakeNewest(listDailyGoalAlert);
    if (!goal) return false;
    Object& drawn = banner->object["Banner"];
    ShowOnly("Prize", "Goals");
    Emblem::Of(*goal).ShowOn(drawn["Prize"]);
    banner->Show(Of(*goal).Name(), "daily-goal-done", 3, [this, type = *goal](UIGoalAlert::End end) {
        if (end != UIGoalAlert::End::ByItself) onClearDailyGoalAlert();
        if (end == UIGoalAlert::End::Followed) goalIsFollowed(type);
        else GoOn(end, *goalsButton, &MapAlerts::OnCheckShowDailyGoal);
    });
    return true;
}

bool MapAlerts::ShowAchievementAlert() {
    if (banner->object.IsShown()) return true;
    const auto achievement = TakeNewest(listAchievementAlert);
    if (!achievement) return false;
    Object& drawn = banner->object["Banner"];
    ShowOnly("Cup", "Trophies");
    ShowCup(drawn["Cup"], *achievement, Of(*achievement).Won());
    banner->Show(Of(*achievement).Name(), "trophy-won", 3.5f, [this, type = *achievement](UIGoalAlert::End end) {
        if (end != UIGoalAlert::End::ByItself) onClearAchievementAlert();
        if (end == UIGoalAlert::End::Followed) achievementIsFollowed(type);
        else GoOn(end, *trophiesButton, &MapAlerts::OnCheckShowAchievement);
    });
    return true;
}

void MapAlerts::GoOn(UIGoalAlert::End end, Object& button, void (MapAlerts::*next)()) {
    unread_ = end == UIGoalAlert::End::ByItself ? Ref<Object>(button) : Ref<Object>();
    (this->*next)();
}

// Where a banner has just left by itself, somebody may still be about to tap it. So its button is shown, before the
// next level's window comes up there.
Task MapAlerts::EndArrival() {
    constexpr float kLooksThere = 4;  // and has time to tap it
    if (const Ref<Object> button = std::exchange(unread_, {}); button && button->IsActive()) {
        Payout::FlyToButton(banner->object["Banner/btnClick"], *button);
        co_await RealSeconds(kLooksThere);
    }
    MapReturn::arrivalIsOver();
}

void MapAlerts::OnCheckShowDailyGoal() {
    if (IsOneEnough() || !ShowDailyGoalAlert()) OnCheckShowAchievement();
}

void MapAlerts::OnCheckShowAchievement() {
    if (IsOneEnough() || !ShowAchievementAlert()) EndArrival();
}

void MapAlerts::onClearDailyGoalAlert() {
    while (TakeNewest(listDailyGoalAlert)) {
    }
}

void MapAlerts::onClearAchievementAlert() {
    while (TakeNewest(listAchievementAlert)) {
    }
}
