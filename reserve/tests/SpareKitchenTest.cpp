// What a kitchen, its guests and the bar above it could do, too.
#include "kitchens/sushi/FoodManage4.h"
#include "level/ExpressionsController.h"
#include "level/TopBar.h"
#include "reserve/SpareBars.h"
#include "reserve/SpareKitchen.h"
#include "reserve/SpareLevelControls.h"
#include "tests/kitchens/InKitchen.h"

namespace {
using SpareKitchenTest = InKitchen;

TEST_F(SpareKitchenTest, TheCookerCanBeToldThatItsRiceIsDone) {
    Open(160, 2);
    Pan& cooker = PanAt("Pan0");
    SpareLevelControls::DoneCookRice(cooker);
    // A cooker that wasn't started has nothing to give, so this first call leaves the bowl empty.
    // After the tap the same call fills both bowls and empties the cooker at once, with no cooking
    // time run in between.
    EXPECT_EQ(At("Rice0").Holds(), 0u);
    Tap("Pan0");
    SpareLevelControls::DoneCookRice(cooker);
    for (const char* bowl : {"Rice0", "Rice1"}) EXPECT_EQ(At(bowl).Holds(), FoodManage4::Rice);
    EXPECT_EQ(cooker.Is(), Pan::State::Empty);
}

TEST_F(SpareKitchenTest, AGuestsJoyCanBeWorthCoins) {
    Begin(6, [] { Pen<LevelSetup>.isFinish = 1, Pen<LevelSetup>.STAR1 = 10; });
    auto& joy = *Template::Find("Prefab/gamePlay/Expression")->Copy(level->object).Get<ExpressionsController>();
    // Coins are read against STAR1, so 4 of 10 must show as "4/10". The second that runs below
    // gives the bar time to catch up.
    SpareLevelControls::CaculatorCoins(4);
    SpareLevelControls::disableExpressions(joy);
    EXPECT_FALSE(joy.object["ExpressImage"].IsShown());
    Run(1);
    EXPECT_EQ(TopBar::instance->txtCoins->Shown(), "4/10");
}

TEST_F(SpareKitchenTest, TheBarCanCountDishesOrHeartsInPlaceOfCoins) {
    Open(20);
    TopBar& bar = *TopBar::instance;
    Pen<LevelSetup>.STAR1 = 8;
    // A count below zero is shown as 0, hence "0/8" from -2 gems.
    SpareBars::Current_Gems = -2;
    SpareBars::Current_Heart = 2;
    SpareBars::updateProgressGem();
    EXPECT_EQ(bar.txtCoins->Shown(), "0/8");
    SpareBars::updateProgressHeart();
    Run(0.5f);
    // Two hearts of the eight in STAR1 fill a quarter of the bar: 2 / 8 = 0.25.
    EXPECT_FLOAT_EQ(bar.imgCoin->fill, 0.25f);
}

TEST_F(SpareKitchenTest, ACakeWearsOneIcingAndOneThingOnTop) {
    Object& plate = Stage::Scene().AddChild();
    for (const char* layer : {"topping1", "topping2"}) plate.AddChild(layer);
    const auto& cake = plate.Add<CakeDish>();
    cake.ClickPink();
    cake.ClickBlueburry();
    // Pink and white share topping1, so the later white replaces pink, while blueberry keeps its
    // own place on topping2.
    cake.ClickWhite();
    EXPECT_EQ(cake.topping1->Shown()->name, "cakeshop/dish-white");
    EXPECT_EQ(cake.topping2->Shown()->name, "cakeshop/dish-blueberry");
    cake.RefreshDish();
    EXPECT_FALSE(plate.IsShown());
}

TEST_F(SpareKitchenTest, AHintIsDueWhenNothingWasTouchedForFiveSeconds) {
    Object& things = Stage::Scene().AddChild();
    const auto& clock = things.Add<IdleClock>();
    auto& mat = things.Add<EventTap>();
    Run(4);
    mat.OnPress({});
    // Eight seconds have run by now, but the press came halfway, so the idle time is 4. Another
    // 1.5 makes it 5.5 and passes the limit of five.
    Run(4);
    EXPECT_FALSE(clock.isShowingHandAnimation);
    Run(1.5f);
    EXPECT_TRUE(clock.isShowingHandAnimation);
}

TEST_F(SpareKitchenTest, AHardLevelHasTwoRules) {
    // The range goes past both ends of the hard types: 14 and 21 must answer false, 15 and 20
    // true, and -1 must be harmless.
    for (int type = -1; type <= 21; ++type) {
        Pen<LevelSetup>.isFinish = type;
        EXPECT_EQ(SpareLevelControls::LevelHard(), type >= 15 && type <= 20) << type;
    }
}
}  // namespace
