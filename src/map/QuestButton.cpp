#include "map/QuestButton.h"

#include <algorithm>
#include <vector>

#include "core/state/MapReturn.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/SupportEndless.h"
#include "engine/stage/Template.h"
#include "engine/store/Chance.h"
#include "events/weekend/QuestWeekendManager.h"
#include "events/weekend/UIQuestWeekendHandle.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/Mapcontenner.h"

using Quest = QuestWeekendManager;

void QuestButton::OnCreate() {
    Quest::opened.Listen(*this, [this] { OnShowQuestWeekend(); });
    BeginCountDown();
}

void QuestButton::OnShowQuestWeekend() {
    Object& popup = Template::Find("Prefab/Map/QuestWeekend")->Copy(object);
    popup.Get<UIQuestWeekendHandle>()->m_CallBack = [] { MapReturn::arrivalGoesOn(); };
    BeginCountDown();
}

void QuestButton::BeginCountDown() {
    Cancel(&QuestButton::OnCountDownQuestWeekend);
    Every(0, 0.8f, &QuestButton::OnCountDownQuestWeekend, Clock::Real);
}

void QuestButton::OnCountDownQuestWeekend() {
    if (Quest::IsRunning() && !Quest::IsRecievedGift())
        return txtTimerQuestWeekend->Show(UIQuestWeekendHandle::TimeLeft());
    Quest::onResetData();
    Cancel(&QuestButton::OnCountDownQuestWeekend);
}

// From a street without a star to win, the first tap leads to the newest one that has any. Once there is none left in
// the whole game, any level will do.
void QuestButton::OnClickBtnQuestWeekend() {
    const Ref<GridMapControl>& street = GridMapControl::instance;
    if (!street) return;
    const int last = GridMapControl::NextLevel();
    const auto isWorthPlaying = [last, isForFun = LevelStars::AreAllWon()](const Restaurant& one) {
        return isForFun || (one.firstLevel <= last && !SupportEndless::GetStarRestaurant(one.Endless()));
    };
    const auto newest = std::ranges::find_if(Restaurants.rbegin(), Restaurants.rend(), isWorthPlaying);
    if (newest == Restaurants.rend()) return;
    const Restaurant& restaurant = street->restaurant;
    if (!isWorthPlaying(restaurant)) return Mapcontenner::intane->ScrollToRestaurant(newest->id);

    std::vector<DragSelectLevel*> candidates;
    for (int level = restaurant.firstLevel; level <= std::min(last, restaurant.lastLevel); ++level)
        if (DragSelectLevel* button = street->ButtonOf(level); button && button->IsWorthPlaying())
            candidates.push_back(button);
    if (candidates.empty()) return;
    Chance::Pick(candidates)->ClickButton();
}
