// The ground for tests of what the map offers day by day: they tap the real buttons.
#pragma once

#include "core/wallet/GameData.h"
#include "engine/touch/Button.h"
#include "events/cabinet/DailyGoalsPage.h"
#include "events/cabinet/DailyItem.h"
#include "events/cabinet/GoalsPopup.h"
#include "events/goals/DailyTaskControl.h"
#include "tests/map/World.h"

class EveryDay : public World {
protected:
    static constexpr double kDay = 24 * 3600;

    EveryDay() { hearsOfTrophies_ = true; }

    static void Click(Object& button) {
        ASSERT_TRUE(button.IsActive()) << button.name << " isn't shown";
        button.Get<Button>()->Click();
    }
    static void Click(Component& popup, const char* button) { Click(popup.object[button]); }
    static void ClickOnMap(const char* button) { Click(*Stage::Find(std::string("Canvas/") + button)); }

    // The player's clock goes along.
    static void Wait(float seconds) {
        for (int tenth = 0; static_cast<float>(tenth) < seconds * 10; ++tenth) {
            WallClock::Advance(0.1);
            Run(0.1f, 0.1f);
        }
    }

    static std::vector<Ref<DailyItem>>& Tickets() { return Stage::FindComponent<GoalsPopup>()->goals->listDailyItem; }
    // As if in levels: the map sees it when it opens next.
    static void ReachTodaysGoals() {
        for (const auto& ticket : Tickets())
            DailyTaskControl::SetScoreDaily(ticket->goal.dailyType, ticket->goal.level2);
    }
};
