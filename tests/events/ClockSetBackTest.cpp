// A player who has set the clock ahead, for hearts perhaps, used what the day offers, and then sets it right again,
// waits as long as everybody else.
#include "ads/NextVideo.h"
#include "boosters/CupcakeManage.h"
#include "core/storage/OnceADay.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/Purse.h"
#include "decoration/DecorateData.h"
#include "decoration/RecomentDecorate.h"
#include "events/gifts/DailyBonus.h"
#include "events/goals/AchievementControl.h"
#include "events/goals/DailyData.h"
#include "events/goals/Streak.h"
#include "events/happiness/ItemHappiness.h"
#include "events/weekend/QuestWeekendManager.h"
#include "events/wheel/WheelDay.h"
#include "events/wheel/WheelScene.h"
#include "numbers/StarterPackDays.h"
#include "store/DailyRewardManager.h"
#include "store/PantryJar.h"
#include "store/ShopManager.h"
#include "store/StarterPackControler.h"
#include "tests/events/EveryDay.h"

namespace {
using A = AchievementControl;
using Quest = QuestWeekendManager;

constexpr auto kWinsInADay = AchievementType::WinsInADay;
constexpr auto kCounter = Decorate_Type::LeftCounter;
const DecorateData& Diner() { return DecorateData::Of(Restaurants.front()); }

const OnceADay kNotice{"a notice", PreferenceKey::Stays};

// Clears the quest and the wait for its next one first. Two rows of the table open it, and the
// second must not find what the first has left.
void OpenQuest() {
    Quest::onResetData();
    Preferences::DeleteKey("TIME_LEFT_NEXT_QUEST_WEEKEND");
    EXPECT_TRUE(Quest::OnCheckAndShowQuestPopup());
}

// The parameter is the number of days by which the clock runs ahead.
class ClockSetBackTest : public EveryDay, public testing::WithParamInterface<int> {};

TEST_P(ClockSetBackTest, NobodyWaitsLongerOrLess) {
    // Each row starts one wait and can tell whether it is over. These are plain function pointers,
    // so the lambdas capture nothing and reach the game through its globals. Several checks bring
    // the state up to date before they look.
    const struct {
        const char* what;
        double hours;  // from noon on a Friday; 0: it makes nobody wait
        void (*begin)();
        bool (*isOver)();
    } kWaits[] = {
        {"the store's gift", 12, [] { TimeUtils::OnGetTimeDailyRewardIAP().Begin(); },
         DailyRewardManager::HasDailyReward},
        {"its next sale", 6, [] { TimeUtils::OnGetTimeRotationalSaleIAP().Begin(); },
         DailyRewardManager::HasRotationalSale},
        {"the starter pack's offer", 6.5 * 24, [] { StarterPackOffer.Begin(); },
         [] { return TimeOffer::SecondsLeft() == 0; }},
        {"the jar's week", 2.5 * 24, [] { GameData::totalCoinPantry = 700, PantryJar::OnCheckTimePassed(); },
         [] { return PantryJar::OnCheckTimePassed(), GameData::totalCoinPantry == 0; }},
        {"the weekend quest", 24, OpenQuest, [] { return !Quest::IsRunning(); }},
        {"the next one", 6.5 * 24, OpenQuest, Quest::OnCheckNextQuestWeekend},
        {"the wheel's free spin", 24, WheelDay::saveTime, WheelDay::IsDue},
        {"the wheel's visit", 12, WheelScene::OnShowSpinWheel, WheelScene::OnCheckTimeOpen},
        {"the truck", 3, [] { CupcakeManage::intance->Collect(0); }, CupcakeManage::IsReady},
        {"a counter that is built", 0.5, [] { Diner().BeginBuilding(kCounter, 1, 0.5f); },
         [] { return Diner().HasFinishedBuilding(); }},
        {"a video", 0.1, [] { NextVideo.Begin(); }, [] { return NextVideo.IsDue(); }},
        {"endless hearts", 24, [] { Purse::Give({.infiniteHeart = 3600}, Why::Makers); },
         [] { return TimerHeart::SecondsEndless() == 0; }},
        {"a heart", 0.5, [] { Purse::Change({.hearts = 5}, Why::Makers), TimerHeart::Sub_1Heart(); },
         [] { return TimerHeart::updateState(), GameConstan::GetHeart() == 5; }},
        {"happy deeds", 12, [] { ItemHappiness::BeginDayIfNew(), Preferences::SetInt("ItemDailyHappinessDone1", 1); },
         [] { return ItemHappiness::BeginDayIfNew(), !ItemHappiness::IsDone(1); }},
        {"wins in a day", 12, [] { A::BreakWinsOfYesterday(), A::SetScoreAchiment(kWinsInADay, 1); },
         [] { return A::BreakWinsOfYesterday(), A::GetScoreAchiment(kWinsInADay) == 0; }},
        {"a streak", 36, [] { Streak::ofGoodMood.Begin(); }, [] { return Streak::ofGoodMood.IsDue(); }},
        {"daily goals", 0, [] { DailyData::CheckResetNewDay(), DailyData::Today(); }, DailyData::CheckResetNewDay},
        {"the hint to decorate", 0,
         [] { Purse::Set(&ModelReward::coin, 100000), RecomentDecorate::SetKeyNewDay(&RestaurantOfLevel(16)); },
         [] { return RecomentDecorate::CheckRecomentDecorate(16); }},
        {"a notice", 0, [] { kNotice.Note(); }, [] { return kNotice.IsDue(); }},
        {"the calendar", 0,
         [] {
             // Opens the calendar and claims the day it offers. Once the clock is right again,
             // that claim lies in the future and day 1 has to be due anew.
             Stage::FindComponent<DailyBonus>()->ClickButton();
             Stage::FindComponent<DailyBonus>()->ClaimButton(Stage::FindComponent<DailyBonus>()->CurDay);
             Run(0.2f);
         },
         [] { return DailyBonus::DueDay() == 1; }},
    };
    // The hours in the table count from here to a midnight where a wait ends with a day: 12 lead
    // to Saturday, 36 to Sunday, 2.5 days to Monday and 6.5 days to the start of the next Friday.
    const DateTime friday{2024, 5, 17, 12};
    HasWon(11);
    SetData::opensCalendar = true;
    GameConstan::Learn(Booster::DoubleCoins);
    Arrive();
    ShopManager::totalWinLevel = DailyRewardManager::kWins;
    OfferOfToday->HasOffer = true;
    // The rows share one game and run one after the other, so each sets the clock itself before it
    // begins.
    for (const auto& wait : kWaits) {
        SCOPED_TRACE(wait.what);
        WallClock::Set(friday.PlusDays(GetParam()));
        wait.begin();
        // This holds for the rows with 0 hours too: on the day that was used up, nothing is due
        // again.
        EXPECT_FALSE(wait.isOver());
        WallClock::Set(friday);
        TimerHeart::updateState();  // as the game does in the next frame
        // The end that was stored lies weeks ahead now. Rows with 0 hours are free at once, and
        // the others must still wait.
        EXPECT_EQ(wait.isOver(), wait.hours == 0);
        // One second past the full wait, counted from the right time: 12 hours make 43201 seconds.
        // A wait that kept its end from the wrong date would fail here.
        WallClock::Advance(wait.hours * 3600 + 1);
        // Rows with 0 hours have passed above. Their check may have begun the new day by looking,
        // so a second yes isn't asked for.
        EXPECT_TRUE(wait.isOver() || wait.hours == 0);
    }
}

// Both are whole weeks, 4 and 52, so waits that end on a certain weekday take equally long from
// either date.
INSTANTIATE_TEST_SUITE_P(Days, ClockSetBackTest, testing::Values(28, 364));  // Fridays, too
}  // namespace
