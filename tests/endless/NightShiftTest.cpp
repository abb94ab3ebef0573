/*
 * Plays the endless night mode from the map to the payout, mostly by real taps. On the map a popup
 * unlocks the mode and takes a ticket; PrepareRun then loads the restaurant's numbers, the scene
 * is entered, and coins raise the stage until a mishap or quitting brings up the result. Stage,
 * coins and the chosen restaurant's lists are shared static state, so tests change the lists after
 * BeginRun, which loads them. Progress is also saved under keys, from which an interrupted night
 * is paid on the map later.
 */
#include <SQLiteCpp/SQLiteCpp.h>
#include <unistd.h>

#include <set>

#include "boosters/BoostServeFast.h"
#include "boosters/BoostStopTime.h"
#include "boosters/DragButtonCupcake.h"
#include "boosters/InPlayBoost.h"
#include "core/state/Pause.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "decoration/UIDecorateControl.h"
#include "endless/EndlessManager.h"
#include "endless/EndlessMapControl.h"
#include "endless/FinishEndless.h"
#include "endless/PopupGoalEndless.h"
#include "endless/QuitEndless.h"
#include "endless/RewardEndlessMap.h"
#include "endless/TopBarEndless.h"
#include "engine/stage/Overlap.h"
#include "engine/store/Log.h"
#include "engine/touch/Button.h"
#include "kitchens/common/Kitchens.h"
#include "lessons/MapStep.h"
#include "lessons/NightHints.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialMap.h"
#include "level/BrokenRule.h"
#include "level/PauseGameControll.h"
#include "level/Tonight.h"
#include "level/TopBar.h"
#include "map/GridMapControl.h"
#include "numbers/EconomyReader.h"
#include "numbers/KnownFoods.h"
#include "numbers/Menu.h"
#include "store/BoosterPacks.h"
#include "tests/kitchens/InKitchen.h"
#include "ui/effects/Covers.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UIEffectHandle.h"
#include "ui/popups/UIMessageBox.h"
#include "upgrades/UpgradeManage.h"

namespace {
using Night = SupportEndless;

class NightShiftTest : public InKitchen {
protected:
    NightShiftTest() {
        // Lessons that count as learnt don't stop the game in the middle of a test. Tests about a
        // lesson forget its key again.
        Learns({TutorialEndless::kKey, TutorialVipEndless::kKey, TutorialNoel::kKey, Feature::NightShift});
        EconomyReader::LoadAll();
        // Has to follow LoadAll, which would put the price from the tables back.
        Pen<Economy>.priceBuyX1 = 150;  // so much that the player is asked first
    }

    // Goes round the popup and its payment. PrepareRun comes first, because the scene is built
    // from what it has chosen, and level is set by hand to the manager of the new scene.
    void BeginRun(int index) {
        ASSERT_TRUE(EndlessMapControl::PrepareRun(index));
        ASSERT_TRUE(Scenes::Enter(Night::At(index)->KitchenScene()));
        Run(0.1f);
        level = GameManage::instance;
    }
    // Brings the tally of the night to this number instead of adding it: after 19, Earn(20) adds
    // one coin. Repeating the same number adds nothing but still lets the stage be checked.
    static void Earn(int coins) { Tonight::Earn(coins - GameSetting.Current_Coins); }
    // Each round of the loop fills the goal of the current stage and so rises by one. The goals
    // are read anew each time.
    static void Reach(int stage) {
        while (GameSetting.LevelEndless < stage) Earn(Night::GoalEndless());
    }
    static void GoToMap() {
        SetData::opensCalendar.Forget();  // the calendar would come first
        ASSERT_TRUE(Scenes::Enter(2));
        Run(2);
    }
    // On the map of somebody who has won everything.
    static PopupGoalEndless& OpenPopup(int index) {
        // The whole progress has to be in place before the map is entered.
        Pen<ThisDevice>.deleteTutorialMap = true;
        GameConstan::SetLevelOpen(251);
        GameConstan::SetlevelUnlock(250);
        GameUtils::SetTutorialByLevel(251);
        // The button for the night follows the restaurant that the map stands at, so this decides
        // whose popup opens.
        Pen<RunningGame>.idRestaurant = Night::At(index)->id;
        GoToMap();
        GridMapControl::instance->ClickEndlesBtn();
        Run(1);
        return *PopupGoalEndless::instance;
    }
    // With a double tap, as one who is in a hurry.
    static void SayYes() {
        const auto* question = Stage::Scene().GetBelow<UIMessageBox>();
        ASSERT_TRUE(question);
        Run(1);
        // The place is read before the first tap, since the question may be gone when the second
        // one comes.
        const Vec2 yes = question->btnYes->object.CanvasPosition();
        Tap(yes);
        Tap(yes);
        Run(1);
    }
    // The result may not exist yet, so the instance is tested before it is asked.
    static bool IsFinished() { return FinishEndless::instance && FinishEndless::instance->IsActive(); }
    // Leaves by the way a player has to take: pause, back to the map, then yes to the question
    // whether to quit. A missing question ends the helper before it is used.
    void Quit() {
        level->PauseGame();
        level->popupPause->Get<PauseGameControll>()->ClickBackMap();
        auto* question = level->canvasParent->GetBelow<QuitEndless>();
        ASSERT_TRUE(question);
        question->ClickBtnOke();
        Run(1);
    }
};

TEST_F(NightShiftTest, TheMapsLessonOpensItOnceTheDinerHasEnoughStars) {
    GameConstan::Forget(Feature::NightShift);
    Learns({Booster::Lollipop, Feature::MoreStars, Feature::MissingStar});
    GameConstan::SetLevelOpen(16);
    // Two stars for the first level and one for each of the other 14 make 16, one too few. The
    // second star for level 2 below makes it 17.
    for (int i = 1; i <= 15; ++i) LevelStars::Set(i, i == 1 ? 2 : 1);
    GoToMap();
    EXPECT_FALSE(GridMapControl::instance->btnEnless->IsShown());

    LevelStars::Set(2, 2);
    GoToMap();
    Run(4);  // first the player hops to the next level with a star
    for (const int step : {MapStep::NightHouse, MapStep::NightGate, MapStep::NightPlay}) {
        ASSERT_TRUE(TutorialMap::isTutorialMap);
        ASSERT_EQ(TutorialMap::currentStep, step);
        Run(1.5f);
        // The left edge of the house must lie inside the canvas, whose origin is in the middle.
        const float left = Covers(*GridMapControl::instance->house).left;
        EXPECT_TRUE(step != MapStep::NightHouse || left > -Canvas::width / 2) << "the house that is told of is whole";
        // The step at the gate wants its button tapped. The other two go on after a tap at a fixed
        // point in the lower half.
        Tap(step == MapStep::NightGate ? MiddleOf(*TouchablePartOf(*GridMapControl::instance->btnEnless))
                                       : Vec2{0, -288});
        Run(1);
    }
    EXPECT_TRUE(GameConstan::Knows(Feature::NightShift));
    EXPECT_EQ(Night::GetTicketEndless(), 3);
    Tap(*PopupGoalEndless::instance->btnPlay);
    EXPECT_TRUE(RunUntil([] { return EndlessManager::instance.Get(); }, 10));
    // The lesson gave three tickets, and beginning the night takes one of them.
    EXPECT_EQ(Night::GetTicketEndless(), 2);
}

// Progress that came from another device counts the lesson as heard, though it may have brought nothing there.
TEST_F(NightShiftTest, TheFirstOneIsAGiftAlsoForAPlayerWhoNeverHadTheLesson) {
    for (const bool countsAsHeard : {false, true}) {
        // Both rounds start with a locked night and no tickets, whatever the round before has
        // left.
        Preferences::DeleteKey("OPEN_ENDLESS_BURGER");
        Purse::Set(&ModelReward::tickets, 0);
        // Just enough to pay for unlocking. If the gems are still there afterwards, it really was
        // a gift.
        Purse::Set(&ModelReward::whisk, GameSetting.PriceUnlock);
        PopupGoalEndless& popup = OpenPopup(0);
        if (!countsAsHeard) GameConstan::Forget(Feature::NightShift);
        // Closed and opened again, so that the popup is filled with the state changed since it
        // first opened.
        popup.Close();
        Run(1);
        GridMapControl::instance->ClickEndlesBtn();
        Run(1);
        Tap(*popup.btnPlay);
        EXPECT_TRUE(Night::CheckUnlockEndless(0));
        EXPECT_EQ(GameConstan::GetGem(), GameSetting.PriceUnlock);
        EXPECT_EQ(Night::GetTicketEndless(), Night::NumTicketAddUnlockBurger);
    }
}

TEST_F(NightShiftTest, ADoubleTapOnPlayDoesNotBuyTheTicketThatComesUpInItsPlace) {
    // Unlocked but without a ticket, so a tap on play leads to the offer of one.
    Night::SetKeyUnlockEndless(2);
    Purse::Set(&ModelReward::whisk, GameSetting.priceBuyX1);
    GoToMap();
    EndlessMapControl::instance->ClickEndlessLevel(2);
    Run(1);
    // Keeps the position of the play button, not the button itself: the later taps have to hit
    // whatever has come up in the same place.
    const auto tapAndWait = [play = PopupGoalEndless::instance->btnPlay->CanvasPosition()](float seconds) {
        Tap(play);
        Run(seconds);
    };
    // The second tap comes a quarter of a second after the first and lands on the offer. It must
    // be ignored; the same tap a second later counts.
    tapAndWait(0.25f);
    tapAndWait(1);
    EXPECT_EQ(GameConstan::GetGem(), GameSetting.priceBuyX1);
    tapAndWait(1);
    SayYes();
    EXPECT_EQ(Night::GetTicketEndless(), 1);
}

TEST_F(NightShiftTest, FirstTheModeIsPaidForThenEachNightAndADoubleTapPaysOnce) {
    GoToMap();
    EndlessMapControl& entry = *EndlessMapControl::instance;
    entry.ClickEndlessLevel(2);
    PopupGoalEndless& popup = *PopupGoalEndless::instance;
    const auto tapTwice = [&entry] {
        for (int i = 0; i < 2; ++i) entry.SetEventEndless(2);
    };
    // One gem short of the price, so the attempt must leave the mode locked.
    Purse::Set(&ModelReward::whisk, GameSetting.PriceUnlock - 1);
    entry.SetEventEndless(2);
    EXPECT_FALSE(Night::CheckUnlockEndless(2));

    // Enough for unlocking and two tickets. After the one purchase below, the price of exactly one
    // ticket has to be left.
    Purse::Set(&ModelReward::whisk, GameSetting.PriceUnlock + 2 * GameSetting.priceBuyX1);
    entry.SetEventEndless(2);
    EXPECT_FALSE(Night::CheckUnlockEndless(2)) << "so much isn't taken without a question";
    SayYes();
    EXPECT_EQ(Preferences::GetInt("OPEN_ENDLESS_MEXICAN"), 1);
    EXPECT_EQ(Night::GetTicketEndless(), 1);

    Purse::Set(&ModelReward::tickets, 0);
    tapTwice();
    ASSERT_TRUE(popup.popupNeedTicket->object.IsShown());
    Run(1);
    // Two calls without any time between them must lead to one question and one payment.
    for (int i = 0; i < 2; ++i) popup.BuyTicket();
    SayYes();
    EXPECT_EQ(GameConstan::GetGem(), GameSetting.priceBuyX1);
    // With the ticket just bought this makes two, so that a night that fails to begin and a
    // doubled start can both be told from the count.
    Purse::Change({.tickets = 1}, Why::Makers);

    entry.SetEventEndless(Restaurants.back().Endless() + 1);  // a night that can't begin
    EXPECT_EQ(Night::GetTicketEndless(), 2);
    tapTwice();
    // Two starts in a row take one ticket, not two.
    EXPECT_EQ(Night::GetTicketEndless(), 1);
    ASSERT_TRUE(RunUntil([] { return EndlessManager::instance.Get(); }, 10));
    EXPECT_EQ(Kitchen::instance->plan.restaurant, GameSupport::MEXICAN);
}

TEST_F(NightShiftTest, OnATabletTheRulesFitBetweenComboAndPause) {
    Canvas::width = Canvas::kNarrowest;
    BeginRun(0);
    const TopBar& top = *TopBar::instance;
    for (const Ref<Object>& rule : EndlessManager::instance->topBar->badges) {
        // Measures a square around the middle of the badge and compares it with all that its two
        // neighbours cover.
        const Rect face = Rect::Around(rule->CanvasPosition(), {44, 44});
        for (const Object* neighbour : {top.barCombo.Get(), &top.object["btnPause"]})
            EXPECT_EQ(Overlap(face, Covers(*neighbour)), 0) << rule->name << ", " << neighbour->name;
    }
}

TEST_F(NightShiftTest, WithoutAPriceInGemsItIsOpenedForCoins) {
    // A price of zero gems doesn't make the night free. It switches the popup to the price in
    // coins.
    Pen<Economy>.PriceUnlock = 0;
    Purse::Set(&ModelReward::coin, GameSetting.PriceCoinUnlock - 1);
    PopupGoalEndless& popup = OpenPopup(1);
    EXPECT_TRUE(popup.iconUnlockCoin->IsShown());
    Tap(*popup.btnPlay);
    Run(1);
    // Agreeing with one coin too few closes the popup and unlocks nothing.
    Tap(popup.popupCoin->object["panelObject/btnOK"]);
    Run(1);
    EXPECT_FALSE(popup.object.IsShown() || Night::CheckUnlockEndless(1));

    Purse::Change({.coin = 1}, Why::Makers);
    GridMapControl::instance->ClickEndlesBtn();
    Run(1);
    Tap(*popup.btnPlay);
    EXPECT_TRUE(Night::CheckUnlockEndless(1));
    EXPECT_EQ(GameConstan::GetCoin(), 0);
    // The price was changed in the shared numbers, so they are read from the tables again.
    EconomyReader::LoadAll();
}

TEST_F(NightShiftTest, WhoeverGoesUpgradingOrDecoratingComesBackToThePopup) {
    // Waits, taps and checks that the popup is back for the same restaurant. The map behind it
    // must have turned there too, not just the popup.
    const auto comeBack = [](const Object& button, int index) {
        Run(2);
        Tap(button);
        ASSERT_TRUE(RunUntil([] { return PopupGoalEndless::instance.Get(); }, 10));
        Run(1);
        EXPECT_EQ(PopupGoalEndless::instance->indexRestaurant, index);
        EXPECT_EQ(GridMapControl::instance->restaurant.Endless(), index);
    };
    for (const int index : {1, 6}) {
        SCOPED_TRACE(index);
        Tap(OpenPopup(index).object["panelObject/Side/btnDecorate"]);
        ASSERT_TRUE(RunUntil([] { return UIDecorateControl::instace.Get(); }, 10));
        EXPECT_TRUE(GameSetting.isDecorate);
        EXPECT_EQ(UIDecorateControl::instace->data.restaurant, Night::At(index));
        ASSERT_NO_FATAL_FAILURE(comeBack(*UIDecorateControl::instace->btnMap, index));

        Tap(PopupGoalEndless::instance->object["panelObject/Side/btnUpgrade"]);
        ASSERT_TRUE(RunUntil([] { return UpgradeManage::intance.Get(); }, 10));
        EXPECT_EQ(Scenes::Current(), Night::At(index)->UpgradeScene());
        ASSERT_NO_FATAL_FAILURE(comeBack(*UpgradeManage::intance->btnBack, index));
    }
}

TEST_F(NightShiftTest, MissingRowsKeepTheTicketAndLeaveNoOtherRestaurantsNumbers) {
    // The process number in the name keeps test programs that run side by side from using the same
    // file.
    const auto damaged = std::filesystem::temp_directory_path() / ("night-" + std::to_string(getpid()) + ".db");
    std::filesystem::copy_file(Files::Assets() / GameConstan::dataName, damaged);
    // The connection is a temporary and closes at the end of this statement, before the game opens
    // the file.
    SQLite::Database(damaged.string(), SQLite::OPEN_READWRITE)
        .exec(
            "DROP TABLE EndlessGameplayCake; DELETE FROM EndlessGameplayDonut WHERE Level = 2;"
            "DELETE FROM EndlessRewardDonut WHERE Level = 1");
    GameDatabase::fetched = damaged.string();
    const Log::Listener log;
    // A sound night is loaded first, so that numbers left over from it would show up in the
    // damaged restaurants.
    BeginRun(0);

    Night::SetKeyUnlockEndless(1);
    Purse::Set(&ModelReward::tickets, 1);
    PopupGoalEndless& popup = OpenPopup(1);
    LevelReader::LoadInfoGameplay(1, 1);  // the choice before
    Tap(*popup.btnPlay);
    Run(2);
    // The cake shop's table is gone, so the night can't begin: the ticket stays, and so does the
    // ordinary level chosen before.
    EXPECT_EQ(Night::GetTicketEndless(), 1);
    EXPECT_FALSE(GameSetting.isEndlessLv);
    EXPECT_EQ(GameSetting.Num_Levels, 1);

    BeginRun(3);
    Purse::Set(&ModelReward::coin, 0);
    // Far more than any goal, three times over, and still the night can't pass stage 1.
    for (int i = 0; i < 3; ++i) Earn(100000);
    EXPECT_EQ(GameSetting.LevelEndless, 1);
    // Stage 1 would take its times from index 1, which is the deleted row for level 2. Those of
    // index 0 stay in force.
    EXPECT_EQ(GameSetting.TIME_CUS, Night::chosen->List_Time_Cus[0]);
    Quit();
    EXPECT_EQ(GameConstan::GetCoin(), 0);
    // The missing reward pays nothing and is reported once, not again for each step of the payout.
    EXPECT_EQ(std::ranges::count(log.messages, "EndlessRewardDonut has no level 1"), 1);
    std::filesystem::remove(damaged);
}

TEST_F(NightShiftTest, BoostersHelpAtNight) {
    GameConstan::SetLevelOpen(41);
    BeginRun(1);
    DragButtonCupcake& lollipop = *DragButtonCupcake::instance;
    // A single lollipop in stock, so the tap uses it and opens no offer.
    Preferences::SetInt(lollipop.kind.stock, 1);
    Guest(0);
    Tap(lollipop.object);
    EXPECT_GT(Night::GetHightScoreEndless(), 0);
}

TEST_F(NightShiftTest, AMishapEndsTheNightAlsoWhileAWindowIsOpen) {
    GameConstan::SetLevelOpen(41);
    for (const bool isOffer : {true, false}) {
        BeginRun(1);
        // With no lollipop left the tap opens an offer instead. Like the pause window it stops the
        // time, which the result has to set going again.
        if (isOffer) Tap(DragButtonCupcake::instance->object);
        else level->PauseGame();
        ASSERT_EQ(Time::scale, 0);
        LevelNews::Mishap(LevelRun::NoTrash);
        ASSERT_TRUE(RunUntil(IsFinished, 10));
        EXPECT_EQ(Time::scale, 1);
    }
}

TEST_F(NightShiftTest, HappyHourHoldsTheGuestsAcrossANewRoundAndGroceriesCountForTheScore) {
    GameConstan::SetLevelOpen(41);
    BeginRun(1);
    for (const InPlayBoost* booster :
         std::initializer_list<InPlayBoost*>{BoostStopTime::instance.Get(), BoostServeFast::instance.Get()})
        Purse::Give({.boosters = {{booster->kind.id, 1}}}, Why::Lesson);
    PlayerController& guest = Guest(0);
    // Almost out of patience, so the guest would leave within the five seconds below if the
    // booster let go when the new round begins.
    guest.SetPatience(0.05f);
    Tap(BoostStopTime::instance->object);
    Earn(Night::GoalEndless());
    Run(5);
    ASSERT_EQ(GameSetting.LevelEndless, 1);
    ASSERT_FALSE(GameSetting.IsDecided());
    EXPECT_FLOAT_EQ(guest.Patience(), 1);

    // One coin below the goal, so whatever the booster earns must also raise the stage to 2.
    Earn(Night::GoalEndless() - 1);
    const int before = GameSetting.Current_Coins;
    Tap(BoostServeFast::instance->object);
    Run(2);
    EXPECT_GT(Night::GetHightScoreEndless(), before);
    EXPECT_EQ(SupportEndless::KEY_LEVEL_ENDLESS.Get(), 2);
    EXPECT_TRUE(RunUntil(IsFinished, 120)) << "the ice melts, and somebody leaves hungry";
    EXPECT_EQ(GameSetting.typeError, LevelRun::NoCusLeave);
}

TEST_F(NightShiftTest, CoinsRaiseOneStageAtATimeAndNoGoalRaisesNone) {
    BeginRun(0);
    // A copy, because the list itself is changed further down while the old goals are still
    // needed.
    const Night::List goals = Night::chosen->List_Goal_Endless;
    Earn(goals[0] - 1);
    EXPECT_FALSE(SupportEndless::KEY_LEVEL_ENDLESS.IsThere());
    // The tally stays at goals[2], which meets the first three goals at once. Yet each call raises
    // one stage, and the fourth finds its goal out of reach.
    for (const int stage : {1, 2, 3, 3}) {
        Earn(goals[2]);
        EXPECT_EQ(SupportEndless::KEY_LEVEL_ENDLESS.Get(), stage);
    }
    // The numbers in force are those at the index of the stage reached: stage 3 uses index 3.
    EXPECT_EQ(GameSetting.TIME_CUS, Night::chosen->List_Time_Cus[3]);
    EXPECT_EQ(GameSetting.ListTimeCusRandom[1], Night::chosen->List_Time_Init_Cus[3]);
    EXPECT_EQ(GameSetting.burnsAfter, Night::chosen->List_Time_Burn[3]);
    EXPECT_EQ(Preferences::GetInt("BEST_SCORE_BURGER"), goals[2]);

    // A goal of zero means that there is no further stage, so stage 4 is the last whatever is
    // earned. A time of zero doesn't replace the one before it, so that of stage 3 stays.
    Night::chosen->List_Goal_Endless[4] = Night::chosen->List_Time_Cus[4] = 0;
    for (int i = 0; i < 3; ++i) Earn(goals[6]);
    EXPECT_EQ(GameSetting.LevelEndless, 4);
    EXPECT_EQ(GameSetting.TIME_CUS, Night::chosen->List_Time_Cus[3]);
}

TEST_F(NightShiftTest, EachMishapEndsTheNightWithoutCostingAHeart) {
    const int hearts = GameConstan::GetHeart();
    for (const auto& [why, advice] : {std::pair(LevelRun::NoBurn, "TipText9"),
                                      {LevelRun::NoTrash, "TipText22"},
                                      {LevelRun::NoCusLeave, "TipText7"}}) {
        SCOPED_TRACE(why);
        BeginRun(0);
        if (why == LevelRun::NoCusLeave) Guest(0).SetPatience(0);
        // The raw product is left lying in the pan until it burns, which is why the wait below
        // goes up to 60 seconds.
        if (why == LevelRun::NoBurn) Put("Pan0", Kitchen::instance->Places(RowName::Pan).front()->row.product);
        if (why == LevelRun::NoTrash) {
            Put("Dish0", Kitchen::instance->menu.Find(1)->madeOf);
            // The first pair of taps comes right after the dish was put there and must not throw
            // it away. The second pair, after a pause of 1.5 seconds, does and ends the night.
            for (const bool isMeant : {false, true}) {
                for (int taps = 0; taps < 2; ++taps) {
                    Tap("Dish0");
                    Run(0.1f);
                }
                EXPECT_EQ(GameSetting.IsDecided(), isMeant) << "hasty fingers end no night";
                Run(1.5f);
            }
        }
        EXPECT_TRUE(RunUntil(IsFinished, 60));
        EXPECT_EQ(GameSetting.typeError, why);
        const FinishEndless& result = *FinishEndless::instance;
        EXPECT_TRUE(result.txtWhy->object.IsShown());
        // Looks up the rule by the mishap just recorded, so the text shown must belong to this
        // cause.
        EXPECT_EQ(result.txtWhy->Shown(), LocalizationText::GetText(BrokenRule::Find()->failure));
        EXPECT_EQ(result.Advice->Get<Text>()->Shown(), LocalizationText::GetText(advice));
        EXPECT_TRUE(level->door.Guests().empty());
    }
    EXPECT_EQ(GameConstan::GetHeart(), hearts);
}

TEST_F(NightShiftTest, TheChestPaysTheStageAndOnlyTheLastOneAShareOfTheScore) {
    // In the last case the score of 100000 gives a share of 10 percent, that is 10000, and the
    // decoration's 20 percent raise it to 12000. The 700 from the table aren't raised. Stage 3 has
    // the same share set but gets its 300 alone.
    const struct { int stage, coins, gems; } cases[] = {{0, 0, 0}, {3, 300, 3}, {7, 700 + 12000, 7}};
    for (const auto& [stage, coins, gems] : cases) {
        BeginRun(0);
        Purse::Set(&ModelReward::coin, 0);
        Purse::Set(&ModelReward::whisk, 0);
        Pen<LevelRun>.PercentTotalCoin = 20;
        // Replaces the loaded rewards with round numbers. It must come after BeginRun, which fills
        // these lists.
        for (int i = 1; i <= Night::kLastStage; ++i)
            Night::chosen->List_Reward.at(i - 1) = {.coin = 100 * i, .whisk = i};
        Night::chosen->List_Reward_Percent_Coin.fill(10);
        Reach(stage);
        if (stage == 7) Earn(100000);
        Quit();
        ASSERT_TRUE(IsFinished());
        Run(2);  // the rounds light up before the chest comes
        EXPECT_EQ(FinishEndless::instance->object.GetBelow<UIEffectHandle>() != nullptr, stage > 0);
        EXPECT_EQ(GameConstan::GetCoin(), coins);
        EXPECT_EQ(GameConstan::GetGem(), gems);
        // Adds nothing to the tally but goes the way of a payment once more. The saved night must
        // not come back, or it would be paid again on the map.
        Earn(GameSetting.Current_Coins);  // a late tip
        EXPECT_FALSE(SupportEndless::KEY_LEVEL_ENDLESS.IsThere());
        EXPECT_FALSE(SupportEndless::COIN_EARN_ENDLESS.IsThere());
    }
    EXPECT_EQ(Night::GetHightScoreEndless(), 100000);
}

TEST_F(NightShiftTest, TheCardHasAPrizeForEachRound) {
    for (int index = 0; index < std::ssize(Restaurants); ++index) {
        const PopupGoalEndless& card = OpenPopup(index);
        // The numbers start at 0, so the message adds one to name the round as the player counts
        // it.
        for (const auto& [i, round] : card.Prizes->Numbered("Round"))
            EXPECT_TRUE(round.get()["Prize"].IsShown()) << Night::At(index)->place << ", round " << i + 1;
    }
}

TEST_F(NightShiftTest, TheCardRingsTheRoundsOfTheBestNight) {
    // The best score is saved for the chosen restaurant, so the choice must come first.
    Night::Choose(2);
    Night::SetHightScoreEndless(Night::chosen->List_Goal_Endless[2]);
    // A score equal to the third goal rings three rounds. Restaurant 1 has no score of its own and
    // must not borrow this one.
    for (const auto& [index, reached] : {std::pair{2, 3}, {1, 0}}) {
        int ringed = 0;
        for (const auto& [i, round] : OpenPopup(index).Prizes->Numbered("Round"))
            ringed += round.get()["Reached"].IsShown() ? 1 : 0;
        EXPECT_EQ(ringed, reached) << Night::At(index)->place;
    }
}

TEST_F(NightShiftTest, ANightCutShortIsPaidOnceForItsOwnRestaurantAndCoins) {
    // Coins left from some earlier night. The new run has to replace them, or the payout would be
    // far too high.
    SupportEndless::COIN_EARN_ENDLESS = 999999;
    BeginRun(3);
    Reach(7);
    // The prize of the last stage and its share of the score. Reach leaves the tally exactly at
    // the last goal, so that goal is the score.
    const int owed = Night::chosen->List_Reward[6].coin +
                     Night::chosen->List_Goal_Endless[6] * Night::chosen->List_Reward_Percent_Coin[6] / 100;
    // Wipes the record in memory and begins an ordinary level of another restaurant. What is owed
    // must then come from the saved keys alone.
    Pen<GameSettingRecord> = {};
    Begin(3);

    Purse::Set(&ModelReward::coin, 0);
    GoToMap();
    ASSERT_TRUE(EndlessMapControl::instance->popupRewardEndless->IsShown());
    // The second click stands for a double tap and must not pay again.
    for (int i = 0; i < 2; ++i) EndlessMapControl::instance->popupRewardEndless->Get<RewardEndlessMap>()->ClickBtnOke();
    EXPECT_EQ(GameConstan::GetCoin(), owed);
    GoToMap();
    EXPECT_FALSE(EndlessMapControl::instance->popupRewardEndless->IsShown());
}

TEST_F(NightShiftTest, GuestsOrderAllThatTheRestaurantEverServesAlsoFromWhoeverHasNoSecondStar) {
    for (const Restaurant& restaurant : Restaurants) {
        SCOPED_TRACE(restaurant.place);
        // One star for each level is the least with which the restaurant can be finished, so
        // dishes that ask for more stars would still be closed.
        for (int won = restaurant.firstLevel; won <= restaurant.lastLevel; ++won) LevelStars::Set(won, 1);
        GameConstan::SetLevelOpen(restaurant.lastLevel + 1);
        ASSERT_TRUE(EndlessMapControl::PrepareRun(restaurant.Endless()));
        const Menu menu = Menu::Read(restaurant);
        EXPECT_EQ(GameSetting.NUM_FOOD, std::ssize(menu.kinds));
        // A dish with this number among its sources is never served at all. It must stay closed at
        // night while the rest are open.
        constexpr int kNever = 99;
        for (const Dish& dish : menu.dishes)
            EXPECT_EQ(dish.IsOpen(), std::ranges::count(dish.from, kNever) == 0) << dish.code;
    }
}

TEST_F(NightShiftTest, EveryNightIsCookedInThePlayersOwnKitchenAndTheNextEveningIsAsUsual) {
    // What a player's upgrades change in a kitchen: the number of places, the seconds and the
    // prices. A tuple compares all three at once.
    const auto equipment = [] {
        const Kitchen& kitchen = *Kitchen::instance;
        return std::tuple(kitchen.AllPlaces().size(), kitchen.numbers.seconds, kitchen.numbers.prices);
    };
    for (const KitchenPlan* plan : KitchenPlans()) {
        const Restaurant& restaurant = RestaurantOf(plan->restaurant);
        SCOPED_TRACE(restaurant.place);
        // Once with better equipment and once with the plainest, so that a night with fixed
        // equipment would fail for one of them.
        for (const int rank : {3, 1}) {
            Open(restaurant.lastLevel, rank);
            const auto own = equipment();
            BeginRun(restaurant.Endless());
            EXPECT_EQ(equipment(), own) << rank;
        }
        // Goes to the last stage first, where the night's own numbers have been applied. The
        // ordinary level afterwards must have none of them, such as the time until food burns.
        Reach(7);
        Quit();
        GoToMap();
        Begin(restaurant.lastLevel);
        EXPECT_FALSE(EndlessManager::instance);
        EXPECT_FALSE(GameSetting.burnsAfter);
    }
}

TEST_F(NightShiftTest, TheStarComesForCoinsIsExplainedAndInfectsTheQueue) {
    GameConstan::Forget(TutorialVipEndless::kKey);
    BeginRun(0);
    // The star is due at 20 coins. At 19 the next guest is still an ordinary one, who later stands
    // in the queue to be infected.
    Night::chosen->List_Coin_Init_Vip[0] = 20;
    Earn(19);
    PlayerController& other = Guest(0);
    Earn(20);
    ASSERT_TRUE(RunUntil([] { return TutorialVipEndless::intance.Get(); }, 30));
    EXPECT_TRUE(Pause::IsOn());
    // The lesson points at something that belongs to the star guest, so the guest is found by
    // going up from there.
    PlayerController& star = *TutorialVipEndless::intance->thing->GetAbove<PlayerController>();
    EXPECT_TRUE(RunUntil([] { return TutorialVipEndless::intance->object["Hand"].IsShown(); }, 2));
    TutorialVipEndless::intance->Finish();
    // The lesson has held the game until now, so nobody may have been infected yet.
    ASSERT_FALSE(other.isVipEndless);

    star.SetPatience(0.5f);
    star.idFood = {1, 1, 0};
    // Serving part of a star's order doesn't restore patience, so it stays at a half.
    star.OrderSussuce(1);
    EXPECT_FLOAT_EQ(star.Patience(), 0.5f);
    other.SetPatience(0.9f);
    // The star is now less patient than the neighbour. Within a moment the neighbour drops from
    // 0.9 to the star's 0.2.
    star.SetPatience(0.2f);
    Run(0.2f);
    EXPECT_NEAR(other.Patience(), 0.2f, 0.01f);
    EXPECT_EQ(GameSetting.numberChacterVip, 1);
}

TEST_F(NightShiftTest, StarGuestsWhoMeetAreThreePeopleAndTheQueenComesFirst) {
    const Log::Listener log;  // names missing figures, pictures and voices
    BeginRun(0);
    // A star for each coin, so three coins bring three of them into the queue together.
    Night::chosen->List_Coin_Init_Vip[0] = 1;
    Earn(3);
    Guest(3);
    std::vector<std::string> stars;
    for (const PlayerController* guest : level->door.GetPlayer())
        if (guest->isVipEndless) stars.push_back(guest->animationSpine->object.name);
    // Follows the order of the queue, so it checks both that no figure comes twice and who stands
    // first.
    EXPECT_EQ(stars, (std::vector<std::string>{"vip", "king", "princess"}));
    EXPECT_EQ(log.messages, std::vector<std::string>{});
}
}  // namespace
