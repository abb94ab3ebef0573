// Restaurants are decorated by real taps.
#include <set>

#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/wallet/Purse.h"
#include "decoration/BuyTimeDecorate.h"
#include "decoration/ClickDecorate.h"
#include "decoration/CountTimeDecorate.h"
#include "decoration/DecorateManager.h"
#include "decoration/InforDecorate.h"
#include "decoration/RecomentDecorate.h"
#include "decoration/UIDecorateControl.h"
#include "endless/EndlessMapControl.h"
#include "endless/PopupGoalEndless.h"
#include "engine/stage/Canvas.h"
#include "engine/store/Log.h"
#include "kitchens/burger/FoodManage.h"
#include "lessons/TutorialDecorate.h"
#include "level/LevelNews.h"
#include "map/MapController.h"
#include "numbers/KnownFoods.h"
#include "scenes/Kitchens.h"
#include "store/ConfirmPopupIAP.h"
#include "store/ShopManager.h"
#include "store/UIPopupNotEnough.h"
#include "tests/kitchens/InKitchen.h"
#include "ui/popups/UIMessageBox.h"
#include "upgrades/UpgradeManage.h"

namespace {
using enum Decorate_Type;
// WallClock::Advance counts in seconds, so a build of an hour and a half is kHour * 3 / 2, that is
// 5400.
constexpr int kHour = 3600;
// Far above what a test here spends, yet balances are still compared exactly with it, as in kRich
// - price.PriceCoin, so a payment that is taken twice shows.
constexpr int kRich = 1000000;
const Restaurant& kDiner = Restaurants[0];
const Restaurant& kCakeShop = Restaurants[1];

// The helpers go the way of a player: Visit enters a kitchen in decorating mode, Buy starts a
// look, Skip or WallClock::Advance ends its build, and Unwrap takes it out of its box. Play enters
// the same kitchen for an evening with guests, where Bonus and Seen tell what the pieces do there.
class DecorationTest : public InKitchen {
protected:
    // With the first piece counted as learnt, the lesson doesn't keep taps away from the other
    // places. DecorationLessonTest takes back both the lesson and the money.
    DecorationTest() {
        GameConstan::Learn(Feature::FirstPiece);
        Have(kRich, kRich);
    }
    // Sets both amounts instead of adding to them. Gems are kept in the purse under the name
    // whisk.
    static void Have(int coins, int gems) {
        Purse::Set(&ModelReward::coin, coins);
        Purse::Set(&ModelReward::whisk, gems);
    }
    // PrepareDecorating has to come before the scene is entered. Scene 0 stands for the
    // restaurant's own kitchen; another number enters a scene that a test has registered itself. A
    // failed assertion leaves this helper alone, and the test that called it goes on.
    static void Visit(const Restaurant& restaurant, int scene = 0) {
        MapController::PrepareDecorating(restaurant);
        ASSERT_TRUE(Scenes::Enter(scene ? scene : restaurant.KitchenScene()));
        Run(1);
    }
    // The kind of evening is set inside the function handed to Begin, not ahead of the call.
    void Play(int number, bool isEndless = false) {
        Begin(number, [isEndless] {
            if (isEndless) Pen<EveningKind> = EveningKind::Night;
        });
    }

    // Asks for the instance again at each call, because a Visit enters the scene anew. A reference
    // kept from before a Visit must not be used after it.
    static UIDecorateControl& Display() { return *UIDecorateControl::instace; }
    static DecorateManager& Shop() { return *Display().popupDecorate; }
    static ClickDecorate& Spot(Decorate_Type type) { return *Display().SpotOf(type); }
    // An empty string means that no picture is shown at all. That differs from a name ending in
    // -0, which is the picture of a place that is still empty or whose piece is still wrapped.
    static std::string Seen(Decorate_Type type) {
        const Image& picture = *Spot(type).picture;
        return picture.object.IsActive() ? picture.Shown()->name : "";
    }
    // The share of coins comes first, that of gems second.
    static std::pair<int, int> Bonus() { return {GameSetting.PercentTotalCoin, GameSetting.PercentTotalWisk}; }

    // The 0.8 seconds after the tap let a popup open or close, so that the next tap meets what it
    // is meant for.
    static void Push(const Ref<Object>& button) {
        Tap(*button);
        Run(0.8f, 0.1f);
    }
    // Looks count from 1 and card 0 is the empty place, so look 2 is on cards[2], but its price is
    // in row 1 of the price list.
    static void Buy(Decorate_Type type, int look) {
        Push(Spot(type).button);
        Push(Shop().cards[look].btnPay);
        const auto* question = SceneHandle::live->canvasParent->GetBelow<UIMessageBox>();  // only dreams are so dear
        // The question has to come from 100 gems upwards and must stay away below that, so an
        // unexpected question fails as well as a missing one.
        EXPECT_EQ(question != nullptr, Display().data.LoadPrices(type).value()[look - 1].PriceGem >= 100);
        if (question) Push(question->btnYes->object);
    }
    // The button that opens the shop for a place opens the popup for buying time while something
    // is being built there. Calling this without a build under way would look for btnSkip in the
    // wrong popup.
    static void Skip(Decorate_Type type) {
        Push(Spot(type).button);
        Push(Display().popupBuyTime->btnSkip);
    }
    // The box may appear a moment after the build has ended, hence the wait of up to two seconds.
    // The four seconds after the tap are for the piece to come out and reach its place.
    static void Unwrap(Decorate_Type type) {
        ASSERT_TRUE(RunUntil([type] { return Spot(type).iconTime->imgBox->IsActive(); }, 2));
        Push(Spot(type).iconTime->imgBox);
        Run(4, 0.1f);
    }
};

TEST_F(DecorationTest, TheKitchenStandsThereAsItIsByNow) {
    const auto isLettuceCovered = [] { return Station("Covers/BtnLettuce").IsShown(); };
    Visit(kDiner);
    EXPECT_TRUE(isLettuceCovered());
    // Remembering the foods changes nothing in the kitchen that is already open. The second Visit
    // is needed for the cover to be decided again.
    KnownFoods::Remember(kDiner, kAnyFood);
    Visit(kDiner);
    EXPECT_FALSE(isLettuceCovered());
}

TEST_F(DecorationTest, EveryLookOfEveryRestaurantIsBoughtBuiltAndShown) {
    // These collect over all restaurants, so that a picture or a timer key used for two looks
    // makes a set smaller than the number of looks.
    std::set<std::string> pictures, timers;
    for (const Restaurant& restaurant : Restaurants) {
        Visit(restaurant);
        const DecorateData& data = Display().data;
        for (const Decorate_Type type : data.Spots())
            for (int look = 1; look <= 3; ++look) {
                SCOPED_TRACE(data.TimerKey(type, look));
                const DecoratePrice price = data.LoadPrices(type).value()[look - 1];
                // Exactly what the look costs, with the gems for skipping its build on top. A sum
                // of zero afterwards proves that both prices were taken in full.
                Have(price.PriceCoin, price.PriceGem + price.PriceTime);
                Buy(type, look);
                const bool isThereAtOnce = price.TimeWait == 0;
                // While look 2 is being built, look 1 stays in use, and during the first build the
                // place still counts as 0.
                EXPECT_EQ(data.GetImageUse(type), isThereAtOnce ? look : look - 1);
                if (isThereAtOnce) {
                    Unwrap(type);
                    // Nothing was skipped here, so gems put by for that may be left over. They are
                    // cleared for the check of the empty purse that both branches share.
                    Purse::Set(&ModelReward::whisk, 0);
                } else {
                    Skip(type);
                }
                EXPECT_EQ(GameConstan::GetCoin() + GameConstan::GetGem(), 0);
                EXPECT_EQ(data.GetImageUse(type), look);
                EXPECT_TRUE(Pictures::Has(Seen(type)));
                pictures.insert(Seen(type));
                timers.insert(data.TimerKey(type, look));
            }
        EXPECT_EQ(Display().txtPercent->Shown(), "100%");
        // With all looks bought, a place brings 2 percent of coins and 1 of gems. Five places make
        // 10 and 5, and the four places of the donut shop make 8 and 4.
        EXPECT_EQ(Bonus(), restaurant.id == GameSupport::DONUT ? std::pair(8, 4) : std::pair(10, 5));
    }
    std::size_t looks = 0;
    for (const Restaurant& restaurant : Restaurants) looks += LooksOf(restaurant);
    EXPECT_EQ(pictures.size(), looks);
    EXPECT_EQ(timers.size(), looks);
    // A timer key is made of the shop's prefix with its number, the name of the place and the
    // look: Dem3, tree and 1.
    EXPECT_TRUE(timers.contains("Dem3tree1") && timers.contains("Dem9bear3"));
    EXPECT_EQ(Preferences::GetInt("DecorateCreamUsebear"), 3);
    // The level counts the looks bought in the whole restaurant: four places with three looks each
    // make 12. The Use key above holds the look chosen for one place.
    EXPECT_EQ(Preferences::GetInt("DecorateDonutLevel"), 12);
}

TEST_F(DecorationTest, TheBackKeyClosesTheStoreThereToo) {
    Visit(kDiner);
    OnShowShop(IAP_TAB::TAB_BOOST);
    Run(1);
    ASSERT_TRUE(ShopManager::intance);
    PressBack();
    EXPECT_FALSE(ShopManager::intance);
    // One press of the key may do one thing: the store goes, and the pause window must not come up
    // along with it.
    EXPECT_FALSE(DataManager::showPauseUI);
}

// Walls, windows and lamps change with the piece on the counter, and with nothing else.
TEST_F(DecorationTest, TheRoomGoesWithWhatStandsInEachPlace) {
    // Gathers the names of the shown children of Backdrop/Decorated. A kitchen without that object
    // gives the same empty set as one where none of them is shown.
    const auto seen = [] {
        std::set<std::string> things;
        const Object* decorated = Display().object.Child("Backdrop/Decorated");
        for (int i = 0; decorated && i < decorated->ChildCount(); ++i)
            if (decorated->Child(i)->IsShown()) things.insert(decorated->Child(i)->name);
        return things;
    };
    using Things = std::set<std::string>;
    for (const Restaurant& restaurant : Restaurants) {
        Visit(restaurant);
        EXPECT_EQ(seen(), Things{}) << restaurant.place << ": nothing is bought yet";
    }
    Visit(kDiner);
    Buy(Machine, 2);
    EXPECT_EQ(seen(), Things{"machine-2 alight"}) << "it is tried on while it is built";
    Play(8);
    EXPECT_EQ(seen(), Things{}) << "guests don't see it before it is built";

    Visit(kDiner);
    // Ends the build that was still running during the evening above. From here on guests may see
    // the piece.
    Skip(Machine);
    Push(Spot(Machine).button);
    // Card 0 empties the place without giving up the piece, and card 2 puts it back below.
    Push(Shop().cards[0].btnChoose);
    EXPECT_EQ(seen(), Things{});
    Push(Shop().cards[2].btnChoose);
    for (const bool isEndless : {false, true}) {
        Play(8, isEndless);
        EXPECT_EQ(seen(), Things{"machine-2 alight"});
    }
    for (const Restaurant& restaurant : Restaurants) {
        Play(restaurant.firstLevel + 7, true);
        // Compares the order among the siblings: the one with the lower index is drawn first and
        // lies behind.
        EXPECT_LT(level->object["Backdrop/Dusk"].Index(), level->object["Backdrop/Decorated"].Index())
            << restaurant.place << ": what was bought stands before the dark";
    }
}

TEST_F(DecorationTest, OfAllEmptyPlacesTheCheapestCallsForATapOnceThePurseHoldsItsPrice) {
    // Collects the places whose mark Empty/Next is active. Comparing whole sets also catches a
    // second place that calls at the same time.
    const auto calling = [] {
        std::set<Decorate_Type> places;
        for (const Decorate_Type type : Display().data.Spots())
            if ((*Spot(type).button)["Empty/Next"].IsActive()) places.insert(type);
        return places;
    };
    Visit(kDiner);
    EXPECT_EQ(calling(), std::set{LeftCounter}) << "the first car is free";
    Buy(LeftCounter, 1);
    EXPECT_EQ(calling(), std::set{Table});
    Buy(Table, 1);
    EXPECT_EQ(calling(), std::set{Flower});
    // One coin short of the price no place calls. The single coin added afterwards has to bring
    // the mark back in the open scene, without another Visit.
    const int price = Spot(Flower).priceOfFirst;
    Have(price - 1, 0);
    Purse::Change({}, Why::Makers);
    EXPECT_EQ(calling(), std::set<Decorate_Type>{});
    Purse::Change({.coin = 1}, Why::Makers);
    EXPECT_EQ(calling(), std::set{Flower});
}

TEST_F(DecorationTest, OnATabletEachPriceIsWholeWithItsSignForGems) {
    Canvas::width = Canvas::kNarrowest;
    // Without coins a price can't be paid from them alone, so the sign for additional gems has to
    // appear beside it. That is the widest form of the price.
    Have(0, kRich);
    for (const Restaurant& restaurant : Restaurants) {
        Visit(restaurant);
        for (const Decorate_Type type : Display().data.Spots()) {
            const Object& sign = (*Spot(type).empty)["Price/PlusGems"];
            // A free first look has no price to show and so no sign to measure.
            if (Spot(type).priceOfFirst == 0) continue;
            EXPECT_TRUE(sign.IsActive()) << restaurant.place;
            // Turns the right edge of the sign into a point on the canvas. The canvas has its
            // origin in the middle, so its own edge is at half the width; one unit is allowed for
            // rounding.
            EXPECT_LE((sign.PlaceOnCanvas() * Vec2{sign.rect.Right(), 0}).x, Canvas::width / 2 + 1) << restaurant.place;
        }
    }
    // The width is static and would otherwise stay narrow after this test.
    Canvas::width = Canvas::kDrawnWidth;
}

TEST_F(DecorationTest, OnlyTheThirdLookOfAPlacePaysMoreAndTheShopSaysSo) {
    Visit(kDiner);
    // Reads the three ticks in the order coins, gems, all. The shop is closed again and given half
    // a second, because the next Buy has to tap a place behind it.
    const auto ticks = [] {
        Push(Spot(Machine).button);
        const DecorateManager& shop = Shop();
        const std::array has{shop.barCoin["imgHas"].IsShown(), shop.barGem["imgHas"].IsShown(),
                             shop.barAll["imgHas"].IsShown()};
        Shop().Close();
        Run(0.5f);
        return has;
    };
    EXPECT_EQ(ticks(), (std::array{false, false, false}));
    // The numbers are the whole bonus of the place after looks 1, 2 and 3, not what each adds. The
    // second look brings nothing more, and the third raises coins from 1 to 2 while gems stay at
    // 1.
    for (int look = 1; const int percent : {1, 1, 2}) {
        Buy(Machine, look++);
        Skip(Machine);
        EXPECT_EQ(Bonus(), std::pair(percent, 1));
        EXPECT_EQ(ticks(), (std::array{true, true, percent == 2}));
    }
}

// A player who has just arrived can pay for that look after two evenings, and needn't wait for it.
TEST_F(DecorationTest, EachRestaurantHasOneLookThatStandsThereAtOnce) {
    for (const Restaurant& restaurant : Restaurants) {
        SCOPED_TRACE(restaurant.place);
        const DecorateData& data = DecorateData::Of(restaurant);
        int atOnce = 0;
        for (const Decorate_Type type : data.Spots()) {
            const auto prices = data.LoadPrices(type);
            // Adds one for a look without waiting time, over all places of the restaurant
            // together.
            for (const DecoratePrice& price : prices.value()) atOnce += price.TimeWait == 0;
        }
        EXPECT_EQ(atOnce, 1);
    }
    Visit(kDiner);
    // Exactly the price and no gems, so the purchase fails if this look costs a gem or needs a
    // paid skip.
    Have(Display().data.LoadPrices(Table).value()[0].PriceCoin, 0);
    Buy(Table, 1);
    EXPECT_EQ(Seen(Table), "burger/decor-table-0") << "it is wrapped";
    Unwrap(Table);
    EXPECT_EQ(Seen(Table), "burger/decor-table-1");
    EXPECT_EQ(Display().txtPercentCoin->txtPercent->Shown(), "+1%");
    // Once it is unwrapped, the place changes from the clock to the mark for editing.
    EXPECT_FALSE(Spot(Table).iconTime->object.IsShown());
    EXPECT_TRUE(Spot(Table).editMark->IsShown());
}

TEST_F(DecorationTest, ABuildThatEndsBeforeOurEyesCountsAtOnceAndIsUnwrapped) {
    Visit(kDiner);
    EXPECT_EQ(Seen(Table), "burger/decor-table-0");
    Buy(Table, 2);
    EXPECT_EQ(Spot(Table).iconTime->txtTime->Shown(), "1:30:00");
    // One second before the end of 5400. The two seconds of Run must not finish the build, since
    // they don't move WallClock.
    WallClock::Advance(kHour * 3 / 2 - 1);
    Run(2);
    EXPECT_EQ(Bonus(), std::pair(0, 0));
    // Emptied just before the build ends, so that the list below holds nothing but the timer key
    // deleted by that end.
    DataSyncUtils::ClearAllKeySync();
    WallClock::Advance(1);
    Run(1.1f);
    EXPECT_EQ(Bonus(), std::pair(1, 1));
    EXPECT_EQ(Display().txtPercentCoin->txtPercent->Shown(), "+1%");
    EXPECT_EQ(DataSyncUtils::Deleted(), std::vector<std::string>{"Dem1table2"});
    // The bonus counts from the end of the build, but the place keeps its old picture until the
    // box has been tapped.
    EXPECT_EQ(Seen(Table), "burger/decor-table-0");
    Unwrap(Table);
    EXPECT_EQ(Seen(Table), "burger/decor-table-2");

    Push(Spot(Table).button);
    Push(Shop().cards[3].tile->object);  // not bought
    EXPECT_EQ(Seen(Table), "burger/decor-table-2");
    Push(Shop().cards[0].btnChoose);
    EXPECT_EQ(Seen(Table), "burger/decor-table-0");
    // The bonus follows what has been bought, not what is on display, so choosing the empty place
    // costs nothing.
    EXPECT_EQ(Bonus(), std::pair(1, 1));
}

// A piece that is still on its way would lie over every shop that is opened meanwhile.
TEST_F(DecorationTest, APieceIsInItsPlaceBeforeAnythingCanBeTapped) {
    Visit(kDiner);
    Buy(Flower, 1);
    // A day is longer than this build takes, so the exact waiting time doesn't matter here.
    WallClock::Advance(24 * kHour);
    ASSERT_TRUE(RunUntil([] { return Spot(Flower).iconTime->imgBox->IsActive(); }, 2));
    Tap(*Spot(Flower).iconTime->imgBox);
    // Gives the unwrapping time to begin. Without it the other button might still count as within
    // reach from before the tap.
    Run(0.3f);
    ASSERT_TRUE(RunUntil([] { return IsInReach(*Spot(Table).button); }, 6));
    // The first moment at which another place can be tapped is the one that matters: by then the
    // piece must have given up the drawOrder that lifts it above the rest.
    EXPECT_FALSE(Spot(Flower).picture->object.drawOrder);
    Push(Spot(Flower).button);
    Push(Shop().cards[2].btnPay);
    // The second look is tried on while it is built, and that must not leave the picture lifted
    // either.
    Run(3);
    EXPECT_FALSE(Spot(Flower).picture->object.drawOrder);
}

TEST_F(DecorationTest, WhatWasBuiltMeanwhilePaysInLevelsAndWaitsToBeUnwrapped) {
    Visit(kCakeShop);
    Buy(LeftCounter, 1);
    Buy(Flower, 1);
    // A time that can't be read counts as over. The flower therefore pays in the next level, while
    // the left counter is still being built.
    Preferences::SetString("Dem2flower1", "next Tuesday");
    Play(16);
    EXPECT_EQ(Bonus(), std::pair(1, 1));
    // During an evening an unfinished piece leaves no picture at all, not even that of the empty
    // place.
    EXPECT_EQ(Seen(LeftCounter), "");
    WallClock::Advance(kHour);
    Play(17);
    EXPECT_EQ(Bonus(), std::pair(2, 2));
    // Level 8 belongs to the diner, where nothing was bought. The bonus of the cake shop must not
    // be carried over.
    Play(8);
    EXPECT_EQ(Bonus(), std::pair(0, 0));

    Visit(kCakeShop);
    Unwrap(LeftCounter);
    Unwrap(Flower);
    // At night the pieces are on display but pay nothing while guests are served.
    Play(16, true);
    EXPECT_EQ(Bonus(), std::pair(0, 0));
    EXPECT_EQ(Seen(LeftCounter), "cakeshop/decor-left-1");
}

TEST_F(DecorationTest, ServedGuestsLeaveGemsAsOftenAsPromised) {
    Play(8);
    PlayerController& guest = Guest(0);
    // Each row has a percentage and the least and most gems for 400 guests. At 10 percent 40 are
    // to be expected, with a usual spread of about 6, so 20 to 60 leaves more than three spreads
    // on either side.
    for (const auto& [percent, least, most] : {std::array{0, 0, 0}, {100, 400, 400}, {10, 20, 60}}) {
        Pen<LevelRun>.PercentTotalWisk = percent;
        // The count goes on growing during a level, so it starts again at zero for each
        // percentage.
        Pen<LevelRun>.WiskEarnDecorate = 0;
        for (int served = 0; served < 400; ++served) LevelNews::GuestServed(guest);
        EXPECT_GE(GameSetting.WiskEarnDecorate, least);
        EXPECT_LE(GameSetting.WiskEarnDecorate, most);
    }
}

TEST_F(DecorationTest, GemsMakeUpForCoinsOnlyIfThereAreEnough) {
    Visit(kCakeShop);
    const int price = Display().data.LoadPrices(Table).value()[1].PriceCoin;
    const Ref<Object> confirm = Shop().PopupConvert->object["panelObject/btnConfirm"];
    // The 99 missing coins cost three gems. Two are too few and nothing may change; with four, one
    // is left over.
    Have(price - 99, 2);
    Buy(Table, 2);
    Push(confirm);
    EXPECT_EQ(GameConstan::GetCoin(), price - 99);
    EXPECT_EQ(Display().data.GetLevelDecorate(), 0);
    EXPECT_FALSE(Stage::FindComponent<ConfirmPopupIAP>()) << "the shop sells no gems: why look there?";

    Purse::Set(&ModelReward::whisk, 4);
    // The refusal has left the shop open, so the card is tapped directly. Buy would first tap the
    // place behind it.
    Push(Shop().cards[2].btnPay);
    Push(confirm);
    EXPECT_EQ(std::pair(GameConstan::GetCoin(), GameConstan::GetGem()), std::pair(0, 1));
    EXPECT_EQ(Spot(Table).lookInWork, 2);

    Skip(Table);  // too dear
    EXPECT_EQ(GameConstan::GetGem(), 1);
    EXPECT_TRUE(Stage::FindComponent<ConfirmPopupIAP>());
    EXPECT_FALSE(Display().popupBuyTime->object.IsShown());
    // A skip that can't be paid leaves the build running and offers gems instead.
    EXPECT_EQ(Spot(Table).lookInWork, 2);
}

TEST_F(DecorationTest, CoinsWorthLessThanAGemAreAGiftAlsoForWhoeverHasNone) {
    Visit(kCakeShop);
    const int price = Display().data.LoadPrices(Table).value()[1].PriceCoin;
    const Ref<Object> confirm = Shop().PopupConvert->object["panelObject/btnConfirm"];
    // Coins missing to the full rate cost one gem, which nobody has here, and the purchase is
    // refused. With one coin less missing the price rounds down to no gem at all. The refused case
    // comes first because it leaves the shop open for the second.
    for (const int missing : {GameSetting.exchangeRate, GameSetting.exchangeRate - 1}) {
        Have(price - missing, 0);
        missing == GameSetting.exchangeRate ? Buy(Table, 2) : Push(Shop().cards[2].btnPay);
        Push(confirm);
        const bool isGift = missing < GameSetting.exchangeRate;
        EXPECT_EQ(GameConstan::GetCoin(), isGift ? 0 : price - missing);
        EXPECT_EQ(Spot(Table).lookInWork, isGift ? 2 : 0);
    }
}

TEST_F(DecorationTest, WildTapsBuyOneThingOnce) {
    Visit(kCakeShop);
    Push(Spot(Flower).button);
    // Called directly, because no time passes between these calls, which is quicker than taps can
    // be. The first one buys look 1; the repetition and the other look must be ignored.
    for (const int look : {1, 1, 2}) Shop().ClickBuyItem(look);
    Run(1);
    Push(Spot(Flower).button);
    for (int tap = 0; tap < 2; ++tap) Display().popupBuyTime->ClickButtonBuy();
    Run(1);
    Push(Spot(Flower).button);
    // Look 1 is already owned by now, so this must not charge for it again.
    Shop().ClickBuyItem(1);
    const DecoratePrice price = Display().data.LoadPrices(Flower).value()[0];
    EXPECT_EQ(GameConstan::GetCoin(), kRich - price.PriceCoin);
    EXPECT_EQ(GameConstan::GetGem(), kRich - price.PriceGem - price.PriceTime);
    EXPECT_EQ(Display().data.GetLevelDecorate(), 1);
}

TEST_F(DecorationTest, TheGiftIsGivenOnceAndOnlyForEverything) {
    BuyLooks(kDiner, 14);
    Visit(kDiner);
    // 14 of the diner's 15 looks are 93.3 percent.
    EXPECT_EQ(Display().txtPercent->Shown(), "93%");
    Push(Display().boxTopBar);
    EXPECT_EQ(GameConstan::GetCoin(), kRich);
    // This look is free, so the balances below differ from kRich by nothing but the gift.
    Buy(LeftCounter, 1);
    const int lollipops = GameConstan::GetBooster(Booster::Lollipop);
    Push(Display().boxTopBar);
    EXPECT_EQ(std::pair(GameConstan::GetCoin(), GameConstan::GetGem()), std::pair(kRich, kRich + 15));
    EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), lollipops + 2);
    Visit(kDiner);
    EXPECT_FALSE(Display().boxTopBar->IsShown());
}

// No level has been loaded on this way.
TEST_F(DecorationTest, FromTheNightShiftsPosterByWayOfTheUpgradesAndBack) {
    // An assertion inside a lambda ends just the lambda. The calls are therefore wrapped in
    // ASSERT_NO_FATAL_FAILURE, or the test would go on in the wrong scene.
    const auto follow = [](const Ref<Object>& button, int scene) {
        Tap(*button);
        ASSERT_TRUE(RunUntil([scene] { return Scenes::Current() == scene; }, 10));
        Run(3, 0.1f);
    };
    GameUtils::SetLevel(kCakeShop.lastLevel, 1);
    Have(kRich, kRich);
    ASSERT_TRUE(Scenes::Enter(GameSupportUI::kMapScene));
    Pen<ThisDevice>.deleteTutorialMap = true;
    Run(2);
    EndlessMapControl::instance->ClickEndlessLevel(1);
    Run(1);
    ASSERT_NO_FATAL_FAILURE(
        follow(PopupGoalEndless::instance->object["panelObject/Side/btnDecorate"], kCakeShop.KitchenScene()));
    Buy(Flower, 2);
    Skip(Flower);

    ASSERT_NO_FATAL_FAILURE(follow((*Display().btnMap->Parent())["btnUpgrade"], kCakeShop.UpgradeScene()));
    // The upgrade scene draws the bought piece too, below an object named after the place.
    const Image* piece = UpgradeManage::intance->object["Flower"].GetBelow<Image>();
    ASSERT_TRUE(piece && piece->object.IsActive());
    EXPECT_EQ(piece->Shown()->name, "cakeshop/decor-flower-2");
    // The mode for decorating must have ended on the way, though no level was begun in between.
    EXPECT_FALSE(GameSetting.isDecorate);

    ASSERT_NO_FATAL_FAILURE(follow(UpgradeManage::intance->btnDecorate, kCakeShop.KitchenScene()));
    EXPECT_EQ(Seen(Flower), "cakeshop/decor-flower-2");
    ASSERT_NO_FATAL_FAILURE(follow(Display().btnMap, GameSupportUI::kMapScene));
    EXPECT_TRUE(PopupGoalEndless::instance->object.IsShown());
    // The map opens the popup again for the restaurant that the player set out from, here number
    // 1.
    EXPECT_EQ(PopupGoalEndless::instance->indexRestaurant, 1);
}

class DecorationLessonTest : public DecorationTest {
protected:
    // Runs after the constructor of DecorationTest and undoes it. Both steps must come before
    // Visit, which starts the lesson on entering the kitchen.
    DecorationLessonTest() {
        GameConstan::Forget(Feature::FirstPiece);
        Have(0, 0);
        Visit(kDiner);
    }
    // The lesson is over only if it no longer runs and both features are remembered. The first
    // alone is known earlier, while the piece is still being admired.
    static bool IsLearnt() {
        return !TutorialDecorate::isTutorial && GameConstan::Knows(Feature::FirstPiece) &&
               GameConstan::Knows(Feature::Decoration);
    }
};

TEST_F(DecorationLessonTest, NeedsNoMoneyAndLeadsNowhereElse) {
    EXPECT_FALSE(IsInReach(*Spot(Table).button) || IsInReach(*Display().btnMap));
    Push(Spot(LeftCounter).button);
    EXPECT_FALSE(IsInReach(*Shop().cards[2].btnPay));
    Push(Shop().cards[1].btnPay);
    // The purse is empty, so in the lesson this skip must cost nothing.
    Skip(LeftCounter);
    EXPECT_EQ(TutorialDecorate::CurrentStep, TutorialDecorate::Admire);
    EXPECT_EQ(Seen(LeftCounter), "") << "it comes out of a present";
    EXPECT_TRUE(GameConstan::Knows(Feature::FirstPiece)) << "whoever leaves now has learnt it";
    const Object& praise = (*Display().popupDecorate->object.Parent())["Tutorial/Bubble"];
    // Goes forward in tenths of a second, so that a short moment in which another button could be
    // tapped isn't missed.
    while (!praise.IsActive()) {
        Run(0.1f);
        EXPECT_FALSE(IsInReach(*Spot(Flower).button) || IsInReach(*Display().btnMap));
    }
    Run(1.3f);
    Tap(Vec2{});
    EXPECT_TRUE(IsLearnt());
    EXPECT_EQ(Seen(LeftCounter), "burger/decor-left-1");
    EXPECT_EQ(GameConstan::GetGem(), 0);
}

TEST_F(DecorationLessonTest, LeftHalfwayItEndsWithItsSceneAndGoesOnNextTime) {
    Buy(LeftCounter, 1);
    // Entering another scene has to clear the static flag, or the lesson would go on in a kitchen
    // it wasn't meant for.
    Visit(kCakeShop);
    EXPECT_FALSE(TutorialDecorate::isTutorial);
    Visit(kDiner);
    // The purchase was kept, so the lesson takes up at the place that is being built and doesn't
    // ask for another one.
    EXPECT_EQ(TutorialDecorate::CurrentStep, TutorialDecorate::TapSite);
    Push(Spot(LeftCounter).button);
    // The build ends by itself while the popup for skipping it is open. The lesson must finish
    // then too, though nobody taps btnSkip.
    WallClock::Advance(kHour);
    Run(1.5f);
    EXPECT_TRUE(IsLearnt());
    Unwrap(LeftCounter);
    EXPECT_EQ(Seen(LeftCounter), "burger/decor-left-1");
}

class OwnDecorationTest : public DecorationTest {
protected:
    // Opens a kitchen whose decoration exists in no real restaurant. The table of prices is the
    // one thing a test chooses; names and keys are fixed here, so that anything saved under a real
    // restaurant's key stands out.
    static void VisitWith(const char* table) {
        constexpr int kScene = 900;
        Preferences::Accepts = nullptr;
        const DecorateData own{.shop = 10,
                               .names = {"bell", "", "", "bench", "radio"},
                               .Key_Buy_Decorate = "Own",
                               .Key_Use_Decorate = "OwnUse",
                               .Key_Level_Decorate = "OwnLevel",
                               .KEY_TIME_WAIT = "Dem10",
                               .KEY_CLAIM = "OwnGift",
                               .TableData = table,
                               .MAX_LEVEL_DECORATE = 1};
        // Captures own by value, because the registered scene is built after this function's
        // locals may be gone.
        Scenes::Register({kScene, "own", "screens/kitchen-burger", [own](Object& canvas) {
                              canvas.Add<ListKeyDecorate>(own);
                              KitchenScene(canvas, FoodManage::plan);
                          }});
        Visit(kDiner, kScene);
    }
};

TEST_F(OwnDecorationTest, HasItsOwnKeysAndKeepsAGiftThatIsEmpty) {
    VisitWith("DecorateCake");
    EXPECT_EQ(Seen(Machine), "");
    Buy(Table, 2);
    // The place Table is called bench in this data, and the key follows that name together with
    // the prefix Dem10.
    EXPECT_TRUE(Preferences::HasKey("Dem10bench2"));
    Skip(Table);
    EXPECT_EQ(Preferences::GetInt("OwnUsebench"), 2);
    EXPECT_EQ(Bonus(), std::pair(1, 1));
    // The visit was prepared with the diner, but nothing may be saved under the diner's keys.
    EXPECT_FALSE(Preferences::HasKey("DecorateBurgerLevel"));

    const Log::Listener log;
    // MAX_LEVEL_DECORATE is 1, so one look is already everything and the box may be opened. As
    // there is nothing in it, one message is logged and the gift isn't marked as taken.
    Push(Display().boxTopBar);
    EXPECT_EQ(log.messages.size(), 1u);
    EXPECT_FALSE(Preferences::HasKey("OwnGift"));
}

TEST_F(OwnDecorationTest, NoShopOpensWithoutPrices) {
    VisitWith("Nowhere");
    const Log::Listener log;
    // The table of prices doesn't exist. The tap must be refused with a message instead of opening
    // a shop without numbers.
    Push(Spot(Table).button);
    EXPECT_FALSE(Shop().object.IsShown());
    EXPECT_FALSE(log.messages.empty());
}

TEST_F(DecorationTest, TheHintComesWithEachDayAndWithEachPresentAndCallsWhereSomethingCanBeDone) {
    // Asking has an effect: the first question about a room answers yes and the next one no. The
    // order of the calls below is therefore part of the test.
    const auto isHinted = RecomentDecorate::CheckRecomentDecorate;
    const DecorateData& diner = DecorateData::Of(kDiner);
    diner.SetValues(LeftCounter, 1);  // it costs nothing
    GameConstan::SetLevelOpen(17);
    EXPECT_TRUE(isHinted(8));
    EXPECT_FALSE(isHinted(8));
    EXPECT_TRUE(isHinted(16)) << "that room was never seen";
    WallClock::Advance(24 * kHour);
    // On a new day the hint isn't used up by asking, so both calls answer yes.
    EXPECT_TRUE(isHinted(8) && isHinted(8));
    EXPECT_TRUE(RecomentDecorate::HasWork(8));
    // Whether there is work depends on the purse as well: the same empty places count for nothing
    // when none can be paid.
    Have(100, 3);
    EXPECT_FALSE(RecomentDecorate::HasWork(8)) << "nothing is within reach";
    Have(kRich, kRich);
    Visit(kCakeShop);
    // A visit to one room settles the day's hint for the other too.
    EXPECT_FALSE(isHinted(8) || isHinted(16));
    Buy(Flower, 1);
    EXPECT_FALSE(isHinted(16));
    // The flower is finished after this hour and waits in its box. That calls for the cake shop
    // alone, not for the diner.
    WallClock::Advance(kHour);
    EXPECT_TRUE(isHinted(16));
    EXPECT_FALSE(isHinted(8));

    // Where all is bought, a new day is no reason.
    WallClock::Advance(24 * kHour);
    EXPECT_TRUE(isHinted(8));
    for (const Restaurant* room : {&kDiner, &kCakeShop}) BuyLooks(*room, LooksOf(*room));
    EXPECT_FALSE(isHinted(8));
    // Level 41 is in a restaurant where nothing has been bought, so its hint still comes.
    EXPECT_TRUE(isHinted(41));
}
}  // namespace
