/*
 * Opens a kitchen at a chosen level, taps its stations by name and compares what a place then
 * holds with what the recipes allow. The number given to Open picks the evening and with it the
 * restaurant; a second number stands for how much has been bought. A place answers in two ways:
 * Holds gives the ingredients as a set of bits, idFood the number of the dish they make. Cooking
 * needs Run or RunUntil, so taps with neither between them fall at the same moment.
 */
#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/cakeshop/FoodManager8.h"
#include "kitchens/deli/FoodManager7.h"
#include "kitchens/donut/FoodManage2.h"
#include "kitchens/icecream/FoodManager9.h"
#include "kitchens/mexican/FoodManage1.h"
#include "kitchens/seafood/FoodManager5.h"
#include "numbers/KnownFoods.h"
#include "tests/kitchens/InKitchen.h"
#include "ui/localisation/LocalizationText.h"

namespace {
using Diner = FoodManage;
using Cantina = FoodManage1;
constexpr int kAllBurgers = 9, kAllTacos = 70;  // levels
constexpr Foods kNothing = 0;

class StationsTest : public InKitchen {};

TEST_F(StationsTest, ToppingsGoOnInAnyOrderThatTheRecipeKnows) {
    struct Case {
        std::vector<std::string> taps;
        Foods toppings;  // what lies on the dish then
    };
    // Lays the base afresh for every case, so no case builds on the one before although the
    // kitchen stays open. A refused tap leaves the dish as it was, so a case lists just the
    // toppings that stuck, and the base must still lie beneath them.
    const auto check = [](const char* plate, Foods base, const std::vector<Case>& cases) {
        for (const auto& [taps, toppings] : cases) {
            Put(plate, base);
            for (const std::string& tray : taps) Tap("Btn" + tray);
            EXPECT_EQ(At(plate).Holds(), base | toppings) << testing::PrintToString(taps);
        }
    };
    Open(kAllBurgers);
    check("Dish0", Diner::Bun1, {{{"Cheese", "Lettuce"}, kNothing}});
    // Cheese goes with bacon and lettuce with tomato, and the first topping settles which pair it
    // is. Cheese, Lettuce, Tomato, Cheese therefore ends with cheese alone: the middle two belong
    // to the other pair, and the last is there already.
    check("Dish0", Diner::Bun1 | Diner::Meat,
          {{{"Cheese"}, Diner::Chesse},
           {{"Lettuce"}, Diner::Lectuce},
           {{"Cheese", "Bacon"}, Diner::Chesse | Diner::Bacon},
           {{"Bacon", "Cheese"}, Diner::Chesse | Diner::Bacon},
           {{"Lettuce", "Tomato"}, Diner::Lectuce | Diner::Tomato},
           {{"Tomato", "Lettuce"}, Diner::Lectuce | Diner::Tomato},
           {{"Cheese", "Lettuce", "Tomato", "Cheese"}, Diner::Chesse},
           {{"Lettuce", "Bacon", "Cheese", "Lettuce"}, Diner::Lectuce},
           {{"Bacon", "Lettuce", "Tomato"}, Diner::Bacon},
           {{"Lettuce", "Tomato", "Cheese", "Bacon"}, Diner::Lectuce | Diner::Tomato}});
    Open(kAllTacos);
    check("Dish0", Cantina::Burrito, {{{"Rice"}, kNothing}});
    check("DishB0", Cantina::Taco | Cantina::MeatTaco,
          {{{"Rice"}, kNothing},
           {{"Cheese"}, Cantina::Cheese},
           {{"Cheese", "Salad"}, Cantina::Salad | Cantina::Cheese},
           {{"Cheese", "Tomato"}, Cantina::Cheese | Cantina::Tomato},
           {{"Tomato", "Cheese"}, Cantina::Cheese | Cantina::Tomato},
           {{"Tomato", "Salad", "Salad"}, Cantina::Salad | Cantina::Tomato},
           {{"Salad", "Cheese", "Tomato"}, Cantina::Salad | Cantina::Cheese | Cantina::Tomato}});
    Open(40);
    // One cake carries one icing, so White after Pink is lost. A refusal does not block what
    // follows: White, Flake, Blueberry loses the flake and still gets the berries.
    check("Dish0", FoodManager8::Vanilla,
          {{{"Strawberry"}, kNothing},
           {{"Pink", "White", "Strawberry"}, FoodManager8::PinkIcing},
           {{"White", "Flake", "Blueberry"}, FoodManager8::WhiteIcing | FoodManager8::BlueBurry}});
    Open(100);
    // The later topping depends on the coating beneath it. Vanilla takes Sugar and then Jelly,
    // Chocolate takes ChocolateIcing and then Swirl; a coating meant for the other base is
    // refused, and Jelly or Swirl after it finds nothing to lie on.
    check("Dish0", FoodManage2::Vanilla,
          {{{"ChocolateIcing", "Jelly"}, kNothing},
           {{"Sugar", "Swirl", "Jelly"}, FoodManage2::Sugar | FoodManage2::Jelly}});
    check("Dish0", FoodManage2::Chocolate,
          {{{"Sugar", "Swirl"}, kNothing},
           {{"ChocolateIcing", "Swirl"}, FoodManage2::ChocolateIcing | FoodManage2::Swirl}});
    Open(130);
    using Deli = FoodManager7;
    check("Dish0", Deli::Bun,
          {{{"Salad"}, kNothing},
           {{"Meat", "Tomato"}, Deli::Meat | Deli::Tomato},
           {{"Meat", "Tomato", "Cheese"}, Deli::Meat | Deli::Tomato | Deli::Cheese},
           {{"Meat", "Tomato", "Salad"}, Deli::Meat | Deli::Tomato | Deli::Salad},
           {{"Meat", "Cheese", "Tomato", "Salad", "Meat"}, Deli::Meat | Deli::Cheese | Deli::Tomato | Deli::Salad}});
    Open(220);
    using Seafood = FoodManager5;
    check("Dish0", Seafood::Fish,
          {{{"Lemon"}, Seafood::Lemond},
           {{"Lemon", "FishSauce"}, Seafood::Lemond | Seafood::SauceFish},
           {{"FishSauce", "Lemon"}, Seafood::Lemond | Seafood::SauceFish}});
    check("DishB0", Seafood::Shrimp,
          {{{"LobsterSauce"}, Seafood::SauceLobster},
           {{"LobsterSauce", "Lettuce"}, Seafood::SauceLobster | Seafood::Lettuces}});
    Open(250);
    using IceCream = FoodManager9;
    // Sauce needs cream beneath it, and the cream is recorded by a bit that depends on the base:
    // CreamWaffle here, CreamCookie on the dough below.
    check("Dish0", IceCream::Waffle,
          {{{"Sauce"}, kNothing},
           {{"Vanilla", "Cherry"}, IceCream::CreamWaffle | IceCream::Cherry},
           {{"Vanilla", "Cherry", "Sauce"}, IceCream::CreamWaffle | IceCream::Cherry | IceCream::Sauce}});
    check("DishB0", IceCream::CookieDough,
          {{{"Strawberry", "Sprinkles", "Chocolate"}, IceCream::CreamCookie | IceCream::Sprinkes}});
}

TEST_F(StationsTest, TheFirstPlaceThatCanTakesIt) {
    Open(kAllBurgers);
    Tap("BtnBun");
    EXPECT_EQ(At("Dish0").Holds(), Diner::Bun1);
    EXPECT_EQ(At("Dish1").Holds(), 0u);

    // Both dishes could take lettuce, and the lower number wins. The first tap turns Dish0 into 5,
    // meat with lettuce and tomato, while Dish1 stays 1, meat alone. The second tap passes over
    // Dish0, which has its lettuce, and makes Dish1 a 3.
    Put("Dish0", Diner::Bun1 | Diner::Meat | Diner::Tomato);
    Put("Dish1", Diner::Bun1 | Diner::Meat);
    Tap("BtnLettuce");
    EXPECT_EQ(At("Dish0").idFood(), 5);
    EXPECT_EQ(At("Dish1").idFood(), 1);
    Tap("BtnLettuce");
    EXPECT_EQ(At("Dish1").idFood(), 3);

    // Two pans are owned, so the third press must be lost without disturbing the other two.
    for (int press = 0; press < 3; ++press) Tap("BtnPatty");
    EXPECT_TRUE(At("Pan1").IsBusy());
    EXPECT_FALSE(Station("Pan2").Get<Place>()) << "a third patty finds no pan";
}

TEST_F(StationsTest, CookedMeatWaitsInItsPanForABun) {
    Open(kAllBurgers);
    Tap("BtnPatty");
    Run(At("Pan0").Seconds() + kSoon);
    // With no bun laid, the tap finds nowhere to put the meat. It has to stay in the pan as Done,
    // with the time until it burns still counting.
    Tap("Pan0");
    EXPECT_EQ(PanAt("Pan0").Is(), Pan::State::Done);
    EXPECT_LT(At("Pan0").BurnsIn(), 20);

    Tap("BtnBun");
    Tap("Pan0");
    EXPECT_EQ(PanAt("Pan0").Is(), Pan::State::Empty);
    EXPECT_EQ(At("Dish0").idFood(), 1);
}

TEST_F(StationsTest, TwoTapsThrowABareCakeAwayUnlessAGuestWaitsForIt) {
    Open(25);
    KeepOpen();
    PlayerController& guest = Guest(0);
    for (const bool isAwaited : {true, false}) {
        if (!isAwaited) guest.idFood = {};
        else guest.idFood = {10, 0, 0};  // with pink icing
        Put("Dish0", FoodManager8::Vanilla);
        for (int tap = 0; tap < 2; ++tap) Tap("Dish0");
        EXPECT_EQ(At("Dish0").Holds() != 0, isAwaited);
    }
}

TEST_F(StationsTest, NothingCooksWhileTheKitchenIsDecorated) {
    Open(kAllTacos);
    Pen<EveningKind> = EveningKind::Decorating;
    for (const char* station : {"BtnTortilla", "BtnSteak", "SideMachine"}) Tap(station);
    for (const char* place : {"Dish0", "Pan0", "SideMachine"}) EXPECT_EQ(At(place).Holds(), 0u);
}

TEST_F(StationsTest, TheMenuOpensTheStations) {
    const std::vector<const char*> inTurn = {"BtnCheese", "BtnLettuce", "BtnBacon", "BtnTomato"};
    for (int menu = 0; menu <= 4; ++menu) {
        // The level's data is changed on the way into Open, so the stations are set out by it.
        // With menu 2, cheese and lettuce are shown while bacon and tomato are not.
        Open(kAllBurgers, 1, [menu] { Pen<LevelSetup>.FoodID1 = menu; });
        for (int i = 0; i < 4; ++i) EXPECT_EQ(Station(inTurn[i]).IsShown(), i < menu) << menu << ' ' << inTurn[i];
    }
    // Buying does not open a station before its level: even at rank 3 these stay hidden.
    Open(41, 3);
    for (const char* closed : {"BtnShell", "BtnRice", "SideMachine", "Side0", "PanB0", "DishB0"})
        EXPECT_FALSE(Station(closed).IsShown()) << closed;
}

TEST_F(StationsTest, WhatIsNewIsUnveiledOnce) {
    constexpr int kWithLettuce = 3;
    const auto isCovered = [] { return Station("Covers/BtnLettuce").IsShown(); };
    Begin(kWithLettuce - 1);
    EXPECT_TRUE(isCovered());
    // The cover is still there when the evening begins and goes within two seconds. The next Begin
    // of the same level relies on this one having run that far, since it expects no cover from the
    // start.
    Begin(kWithLettuce);
    EXPECT_TRUE(isCovered());
    Run(2);
    EXPECT_FALSE(isCovered());
    Begin(kWithLettuce);
    EXPECT_FALSE(isCovered());
}

TEST_F(StationsTest, WhatThePlayerHasCookedWithWaitsForNoLevel) {
    const auto toldOfCheese = [this](Foods known) {
        KnownFoods::Remember(Restaurants.front(), known);
        Open(kAllBurgers, 1, [] { Pen<LevelSetup>.FoodID1 = 0; });
        Tap("Covers/BtnCheeseFinger");
        return Station("StationTag/txtWords").Get<Text>()->Shown();
    };
    // Only the first six characters are compared, which leaves the level number that follows them
    // open.
    EXPECT_EQ(toldOfCheese(kNothing).substr(0, 6), "Level ");
    EXPECT_EQ(toldOfCheese(kAnyFood), LocalizationText::GetText("not-ordered-tonight"));
}

TEST_F(StationsTest, ASideMachineFillsOnlyTheFreeBowlsThatAreOwned) {
    for (int rank = 1; rank <= 3; ++rank) {
        Open(kAllTacos, rank);
        // One bowl is full beforehand, so at rank 1 the machine has nowhere to pour and must still
        // come free, while at rank 3 it fills the two others. Afterwards all owned bowls hold dish
        // 13.
        Put("Side0", Cantina::Guacamol);
        Tap("SideMachine");
        Run(At("SideMachine").Seconds() + kSoon);
        EXPECT_EQ(At("SideMachine").Holds(), 0u) << "free again, even if no bowl was";
        const auto& bowls = Kitchen::instance->Places(RowName::Side);
        EXPECT_EQ(std::ssize(bowls), rank);
        for (const Ref<Place>& bowl : bowls) EXPECT_EQ(bowl->idFood(), 13);
    }
}

TEST_F(StationsTest, TapsOnARunningSideMachineNeitherStopNorDelayIt) {
    for (const auto& [number, tray] : {std::pair{130, "BtnSoup"}, {190, "BtnChicken"}, {220, "BtnSoup"}}) {
        Open(number);
        const float half = At("SideMachine").Seconds() / 2;
        Tap(tray);
        // The two runs add up to the full time plus kSoon. Had a tap at half time restarted or
        // stopped the machine, Side0 would still be empty at the end. It fills without a further
        // tap.
        Run(half);
        Tap("SideMachine");
        Tap(tray);
        EXPECT_EQ(At("Side0").Holds(), 0u) << number;
        Run(half + kSoon);
        EXPECT_NE(At("Side0").Holds(), 0u) << number;
        EXPECT_EQ(At("SideMachine").Holds(), 0u) << number;
    }
}

TEST_F(StationsTest, DonutHolesWaitForATapAndBurn) {
    Open(100, 2);
    KeepOpen();
    Tap("SideMachine");
    Run(At("SideMachine").Seconds() + kSoon);
    EXPECT_EQ(At("Side0").idFood(), 0);
    Tap("SideMachine");
    EXPECT_EQ(At("Side0").idFood() + At("Side1").idFood(), 2 * 11);

    // Both bowls are still full from the first batch, so this one has nowhere to go. The tap
    // clears it away, and it does not count as thrown in the bin.
    Tap("SideMachine");
    Run(At("SideMachine").Seconds() + kSoon);
    Tap("SideMachine");
    EXPECT_EQ(PanAt("SideMachine").Is(), Pan::State::Empty) << "free again, though no bowl was";
    EXPECT_EQ(GameSetting.item_trash, 0);

    Tap("SideMachine");
    ASSERT_TRUE(RunUntil([] { return At("SideMachine").IsBurnt(); }, 40));
    // A bowl is freed first, so it is the burning and not a lack of room that keeps this batch out
    // of Side0. This time the bin does count it.
    At("Side0").Clear();
    Tap("SideMachine");
    EXPECT_EQ(At("SideMachine").Holds() | At("Side0").Holds(), 0u);
    EXPECT_EQ(GameSetting.item_trash, 1);
}

TEST_F(StationsTest, ADoubleTapOnDoneRiceCooksNoMoreWhereBurningCostsTheEvening) {
    for (const int goal : {GoalTypes::kCoins, GoalTypes::kNoBurningInTime}) {
        Open(145, 1, [goal] { Pen<LevelSetup>.isFinish = goal; });
        KeepOpen();
        Tap("Pan0");
        ASSERT_TRUE(RunUntil([] { return PanAt("Pan0").Is() == Pan::State::Done; }, 40));
        Tap("Pan0");
        // After 0.15 seconds the tap still belongs to the one that emptied the cooker. For coins
        // it starts a new batch at once; where burning loses the evening it is ignored, and a tap
        // a second later starts the batch instead.
        Run(0.15f);
        Tap("Pan0");
        EXPECT_EQ(PanAt("Pan0").Is(), goal == GoalTypes::kNoBurningInTime ? Pan::State::Empty : Pan::State::Raw);
        Run(1);
        Tap("Pan0");
        EXPECT_EQ(PanAt("Pan0").Is(), Pan::State::Raw);
    }
}

TEST_F(StationsTest, SpoutsGoWithTheMachineAndCupsWithTheCoffee) {
    Open(71, 1, [] { Preferences::SetInt("DonutCoffeMachineUp", 2); });
    const auto worn = [](const char* part) { return Station("Drinks/Level2/Glass1")[part].GetBelow<Image>()->Shown(); };
    // Only the spout's picture carries the machine's rank; the cup keeps its plain one.
    EXPECT_EQ(worn("Spout")->name, "donut/spout-l2");
    EXPECT_EQ(worn("Full")->name, "donut/cup-full");
}

TEST_F(StationsTest, TheDeliHasOneOvenAndOneBoardMoreThanWereBought) {
    for (int rank = 1; rank <= 3; ++rank) {
        Open(130, rank);
        const auto count = [](RowName row) { return std::ssize(Kitchen::instance->Places(row)); };
        EXPECT_EQ(count(RowName::Pan), rank + 1);
        EXPECT_EQ(count(RowName::Dish), rank + 1);
        EXPECT_EQ(count(RowName::PanB), rank);
    }
}

TEST_F(StationsTest, BoostersMarkTheirPlaces) {
    Pen<ChosenBoosters>.useBoost[Booster::NoBurning] = Pen<ChosenBoosters>.useBoost[Booster::DoubleCoins] = true;
    Open(kAllTacos, 2);
    // At rank 2 a third pan is not owned, so Pan2 stays bare. The side machine gets no mark
    // against burning, and the doubling mark belongs to dishes, not pans.
    for (const char* marked : {"Pan1/NoBurn", "PanB0/NoBurn", "Dish1/Double", "DishB0/Double"})
        EXPECT_TRUE(Kitchen::instance->object.Child(marked)) << marked;
    for (const char* bare : {"Pan2/NoBurn", "SideMachine/NoBurn", "Pan0/Double"})
        EXPECT_FALSE(Kitchen::instance->object.Child(bare)) << bare;
}
}  // namespace
