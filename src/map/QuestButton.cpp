#include "map/QuestButton.h"

#include <vector>

#include "core/state/MapReturn.h"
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

// From another street, the first tap leads to the player's own.
void QuestButton::OnClickBtnQuestWeekend() {
    const int last = GridMapControl::NextLevel();
    const Restaurant& restaurant = RestaurantOfLevel(last);
    const Ref<GridMapControl>& street = GridMapControl::instance;
    if (!street) return;
    if (street->restaurant.id != restaurant.id) return Mapcontenner::intane->ScrollToRestaurant(restaurant.id);

    std::vector<DragSelectLevel*> candidates;
    for (int level = restaurant.firstLevel; level <= last; ++level)
        if (DragSelectLevel* button = street->ButtonOf(level); button && button->HasStarToWin())
            candidates.push_back(button);
    if (candidates.empty()) return;
    MapReturn::fromUgrade = true;
    Chance::Pick(candidates)->ClickButton();
}
