#include "map/QuestButton.h"

#include <algorithm>
#include <vector>

#include "core/screen/SceneHandle.h"
#include "core/streets/Streets.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/SupportEndless.h"
#include "engine/store/Chance.h"
#include "events/weekend/QuestWeekendManager.h"
#include "events/weekend/UIQuestWeekendHandle.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/Mapcontenner.h"
#include "map/UnlockRestaurant.h"

using Quest = QuestWeekendManager;

void QuestButton::OnCreate() {
    Quest::opened.Listen(*this, [this] { OnShowQuestWeekend(); });
    BeginCountDown();
}

void QuestButton::OnShowQuestWeekend() {
    SceneHandle::Open("Prefab/Map/QuestWeekend");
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

// Leads to a level with a star that can be won: in this street, or else in the newest one that has any. If no open
// street has, it leads to the next gate. Once all stars of the game are won, any level will do.
Task QuestButton::OnClickBtnQuestWeekend() {
    const auto isWorthPlaying = [isForFun = LevelStars::AreAllWon()](const Restaurant& one) {
        return isForFun || (Street::IsOpen(one) && !SupportEndless::GetStarRestaurant(one.Endless()));
    };
    if (!isWorthPlaying(ShownRestaurant())) {
        const auto newest = std::ranges::find_if(Restaurants.rbegin(), Restaurants.rend(), isWorthPlaying);
        if (newest == Restaurants.rend()) {
            UnlockRestaurant::ShowUnlockRes(GameSetting.GetIdResOpened() + 1);
            co_return;
        }
        co_await Mapcontenner::intane->ScrollToRestaurant(newest->id);
    }
    PlayAny(*GridMapControl::instance);
}

void QuestButton::PlayAny(const GridMapControl& street) {
    std::vector<DragSelectLevel*> candidates;
    for (const Ref<DragSelectLevel>& button : street.dragLevel)
        if (button->IsWorthPlaying()) candidates.push_back(button.Get());
    if (!candidates.empty()) Chance::Pick(candidates)->ClickButton();
}
