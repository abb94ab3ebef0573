/*
 * Plays the sushi kitchen through its single mat: ingredients are laid there, one tap begins the
 * roll and a later one sends it to a plate, where wasabi may be added before or after. Lay and
 * RollAndPlate wrap these steps, and most checks compare the bits left on the mat or the dish
 * number on a plate. Wasabi raises a roll's number by eight, so 1 becomes 9 and 3 becomes 11.
 * Further tests cover evenings without a bin, the robot's choice of taps, lessons and the recipe
 * board.
 */
#include "kitchens/sushi/FoodManage4.h"
#include "kitchens/sushi/SushiPlaces.h"
#include "kitchens/sushi/TutorialRes4.h"
#include "numbers/OrderDeck.h"
#include "tests/kitchens/InKitchen.h"
#include "tools/player/Recipes.h"
#include "upgrades/Wares.h"

namespace {
using enum FoodManage4::Products;
constexpr int kEverything = 160;  // a level

class SushiBarTest : public InKitchen {
protected:
    // R rice, N seaweed, T tuna, S salmon, A avocado
    static void Lay(std::string_view foods) {
        const std::map<char, std::string> stations{
            {'R', "Rice0"}, {'N', "BtnSeaweed"}, {'T', "BtnTuna"}, {'S', "BtnSalmon"}, {'A', "BtnAvocado"}};
        for (const char food : foods) {
            // A tap takes the rice out of its bowl, so the bowl is refilled first; the other
            // letters stand for trays that need no filling.
            if (food == 'R') Put("Rice0", Rice);
            Tap(stations.at(food));
        }
    }
    // The first tap starts the roll, 1.1 seconds outlast the rolling, and the second tap sends it
    // to a plate. The last pause keeps a following tap from counting as a quick second one.
    // Without a plate to take it, the roll stays on the mat.
    static void RollAndPlate(std::string_view with = "Mat") {
        Tap(with);
        Run(1.1f);
        Tap(with);
        Run(0.4f);
    }
};

TEST_F(SushiBarTest, TheMatTakesOnlyWhatBecomesOneOfEightRolls) {
    Open(kEverything);
    // Order does not matter, and a food that fits no roll with what already lies there is refused.
    // TRSR loses the salmon and the second rice and gives 1, tuna and rice. ASRN keeps all four
    // and gives 8, but RAS gives 0, since salmon with avocado needs seaweed too; NT gives 0 for
    // want of rice. Such unfinished layings stay on the mat, which is why it is cleared before
    // each row.
    const std::pair<const char*, int> rolls[] = {{"TRSR", 1}, {"NTARS", 2}, {"RST", 3},  {"SNRT", 4}, {"AR", 5},
                                                 {"RNAT", 6}, {"TANSR", 7}, {"ASRN", 8}, {"RAS", 0},  {"NT", 0}};
    for (const char* with : {"Mat", "BtnRoll"}) {
        for (const auto& [foods, code] : rolls) {
            At("Mat").Clear();
            Put("Dish0", DishSushi);
            Lay(foods);
            RollAndPlate(with);
            EXPECT_EQ(At("Dish0").idFood(), code) << foods;
            EXPECT_EQ(At("Mat").Holds() == 0, code != 0) << foods;
        }
    }
}

// There is only one mat, and some evenings the bin must stay empty.
TEST_F(SushiBarTest, NothingIsLaidThatNoRollOnTheMenuCanFinish) {
    Open(150);  // salmon and avocado go together, but only with seaweed, which comes later
    Lay("SA");
    EXPECT_EQ(At("Mat").Holds(), Salmon);
    // With the avocado refused, rice completes salmon to a roll of its own, so the mat is not
    // stuck.
    Lay("R");
    EXPECT_TRUE(At("Mat").MayPassOn());
}

TEST_F(SushiBarTest, WhereNothingMayBeThrownAwayOneLaysOnlyWhatIsOrdered) {
    Open(kEverything, 1, [] { Pen<LevelSetup>.isFinish = GoalTypes::kNoBinInTime; });
    // Bars every dish with both seaweed and avocado for this evening and leaves one of each other
    // dish. After rice and seaweed the avocado is then refused, while salmon still leads to roll
    // 4.
    for (const Dish& dish : Kitchen::instance->menu.dishes)
        IndexFood4->ShareOf(dish.code).atMost = HasAll(dish.madeOf, Seaweed | Avocado) ? 0 : 1;
    Put("Dish0", DishSushi);
    Lay("RNA");
    EXPECT_EQ(At("Mat").Holds(), Rice | Seaweed);
    Lay("S");
    RollAndPlate();
    EXPECT_EQ(At("Dish0").idFood(), 4);
}

TEST_F(SushiBarTest, WhereNothingMayBeThrownAwayNoRollBeginsWithWhatNobodyWants) {
    Open(kEverything);
    Pen<LevelSetup>.isFinish = GoalTypes::kNoBin;
    PlayerController& guest = Guest(0);
    KeepOpen();
    // Counts all guests as having come and waits until nobody else will order. From then on the
    // one wish set below decides what may be laid: salmon leads nowhere, tuna does.
    Pen<LevelRun>.CUS_NUM = GameSetting.total_cus;
    ASSERT_TRUE(RunUntil([this] { return level->door.GuestsToOrder() == 0; }, 10));
    guest.idFood = {Kitchen::instance->menu.MadeOf(Rice | Tuna)->code, 0, 0};
    Lay("S");
    EXPECT_EQ(At("Mat").Holds(), 0);
    Lay("T");
    EXPECT_EQ(At("Mat").Holds(), Tuna);
}

TEST_F(SushiBarTest, WhereNothingMayBeThrownAwayPlatesWithWasabiDoNotHoldTheOnlyMat) {
    Open(kEverything, 1, [] { Pen<LevelSetup>.isFinish = GoalTypes::kNoBinInTime; });
    // No tuna dish with wasabi will be ordered, yet every plate already has wasabi on it. The roll
    // must go onto one all the same, because leaving it would block the mat for the rest of the
    // evening.
    for (const Dish& dish : Kitchen::instance->menu.dishes)
        if (HasAll(dish.madeOf, Tuna | Wasabi)) IndexFood4->ShareOf(dish.code).atMost = 0;
    for (const Ref<Place>& plate : Kitchen::instance->Places(RowName::Dish)) plate->Put(DishSushi | Wasabi, {});
    Lay("RT");
    RollAndPlate();
    EXPECT_EQ(At("Mat").Holds(), 0u);
}

// A slip must not be the end, even where nothing may be thrown away.
TEST_F(SushiBarTest, TheRobotServesEverybodyWithTheBinAndWithoutIt) {
    constexpr Foods kClean = DishSushi, kSpiced = DishSushi | Wasabi, kTaken = DishSushi | Rice | Tuna;
    struct Begun {
        Foods mat;
        std::array<Foods, 2> plates;
        std::array<int, 3> wanted;
    };
    // Short lists are filled up with zeros: {11, 7} means two wishes and an empty third, and {}
    // leaves both boards without a plate.
    constexpr Begun kCases[] = {
        {Rice | Tuna | Avocado, {kTaken, kClean}, {11, 7}},  // the wasabi for the first wish would spoil the second
        {Salmon, {}, {1, 9}},                                // nobody wants what lies there
        {Tuna, {kSpiced, kSpiced}, {13, 11, 9}},             // only the last can be made now
        {Rice | Avocado, {kSpiced, kSpiced}, {5, 3, 11}},    // no plate is free for the first two
    };
    const auto serve = [this](const Begun& begun, bool mayBin) {
        const auto& [mat, plates, wanted] = begun;
        Open(kEverything, 2);
        PlayerController& guest = Guest(0);
        KeepOpen();
        Pen<LevelRun>.happyHour = 1e6f;
        guest.idFood = wanted;
        Put("Mat", mat);
        Put("Dish0", plates[0]);
        Put("Dish1", plates[1]);
        Recipes recipes(*Kitchen::instance);
        std::vector<int> left;
        for (int look = 0; look < 150; ++look) {
            // A served wish turns to zero in the guest's list, so the wishes are copied anew at
            // each look. For {11, 7, 0} one zero is erased and two wishes remain; three erased
            // zeros mean everything is served, and left is empty as the check below expects.
            left.assign(guest.idFood.begin(), guest.idFood.end());
            if (std::erase(left, 0) == 3) break;
            // Without a thing to tap the robot just lets time pass. isTwice adds a second tap at
            // the same moment.
            const auto [thing, isTwice] = recipes.Best(left, mayBin);
            for (int tap = 0; thing && tap <= isTwice; ++tap) Tap(*thing);
            Run(0.4f, 0.2f);
        }
        EXPECT_EQ(left, std::vector<int>{}) << "of " << wanted.front() << (mayBin ? ", with the bin" : "");
    };
    for (const Begun& begun : kCases)
        for (const bool mayBin : {false, true}) serve(begun, mayBin);
}

TEST_F(SushiBarTest, ASecondQuickTapCancelsTheRollAndTheMatWorksOn) {
    Open(kEverything);
    Lay("RT");
    Tap("BtnRoll");  // begun from both sides
    // Coming right after the tap on BtnRoll, this one must not count as the quick second tap that
    // cancels, because it falls on the other station.
    Tap("Mat");
    Run(0.5f);
    Tap("Mat");
    Lay("N");
    EXPECT_EQ(At("Mat").Holds(), Rice | Tuna) << "it is left alone while it rolls";
    Run(0.7f);
    Tap("Mat");
    Tap("Mat");
    Lay("N");
    EXPECT_EQ(At("Mat").Holds(), Rice | Tuna) << "a roll waits for its plate";
    Tap("BtnPlate");
    Tap("BtnRoll");
    EXPECT_EQ(At("Dish0").idFood(), 1);

    Lay("RS");
    Tap("Mat");
    Run(kSoon);
    Tap("Mat");
    EXPECT_EQ(At("Mat").Holds(), 0u);
    // Waits beyond the time the cancelled roll would have taken, so that anything left of it would
    // show up before the mat is used again.
    Run(1.5f);
    Put("Dish0", DishSushi);
    Lay("RA");
    RollAndPlate();
    EXPECT_EQ(At("Dish0").idFood(), 5);
}

TEST_F(SushiBarTest, ARollGoesOnThePlateWhereAGuestWantsIt) {
    for (const auto& [wanted, plate] : {std::pair(Rice | Tuna, "Dish1"), {Rice | Tuna | Wasabi, "Dish0"}}) {
        Open(kEverything, 2);
        PlayerController& guest = Guest(0);
        KeepOpen();
        guest.idFood = {Kitchen::instance->menu.MadeOf(wanted)->code, 0, 0};
        // The plate with wasabi comes first, so simply taking the first plate would fail the plain
        // wish. The roll must look at what the guest ordered: 1 belongs on Dish1, 9 on Dish0.
        Put("Dish0", DishSushi | Wasabi);
        Put("Dish1", DishSushi);
        Lay("RT");
        RollAndPlate();
        EXPECT_EQ(At(plate).idFood(), guest.idFood[0]);
    }
}

TEST_F(SushiBarTest, WasabiGoesOnAPlateBeforeOrAfterTheRoll) {
    Open(kEverything, 2);
    Tap("BtnWasabi");
    EXPECT_EQ(At("Dish0").Holds(), 0u);
    for (const char* tap : {"BtnPlate", "BtnPlate", "BtnWasabi"}) Tap(tap);
    EXPECT_EQ(At("Dish0").idFood(), Kitchen::kOnNoMenu);
    for (const char* roll : {"RT", "RS"}) {
        Lay(roll);
        RollAndPlate();
    }
    // Dish0 had its wasabi before the tuna roll came, so this portion passes it by and lands on
    // the salmon roll: 3 becomes 11.
    Tap("BtnWasabi");
    EXPECT_EQ(At("Dish0").idFood(), 9);
    EXPECT_EQ(At("Dish1").idFood(), 11);
}

TEST_F(SushiBarTest, OnePlateBecomesTwoAndThenFour) {
    const Restaurant& bar = RestaurantOf(GameSupport::SUSHI);
    const auto isPlate = [](const Ware& ware) { return ware.item.key == "DishSushiUp"; };
    const Ware& plates = *std::ranges::find_if(WaresOf(bar), isPlate);
    for (const auto& [bought, laid] : {std::pair{0, 1}, {1, 2}, {2, 4}}) {
        Open(kEverything, 1, [&plates, times = bought] {
            for (int i = 0; i < times; ++i) plates.Raise(*plates.Next());
        });
        // Five taps are one more than the largest board holds, so the count shows the places and
        // not the taps.
        for (int tap = 0; tap < 5; ++tap) Tap("BtnPlate");
        const auto isLaid = [](const Ref<Place>& place) { return place->Holds() == DishSushi; };
        EXPECT_EQ(std::ranges::count_if(Kitchen::instance->Places(RowName::Dish), isLaid), laid);
    }
}

TEST_F(SushiBarTest, ALookAtTheBoardOnTheFirstEveningLeavesTheSecondItsLesson) {
    knowsEverything = false;
    const auto look = [] {
        // The board may be out of reach at first. A failed assertion here leaves just this lambda,
        // and the test goes on to its next check.
        ASSERT_TRUE(RunUntil([] { return IsInReach(Station("MenuBoard")); }, 10));
        Tap("MenuBoard");
    };
    Open(131);
    Kitchen::instance->Lesson()->Skip();
    look();
    EXPECT_FALSE(GameConstan::Knows(TutorialRes4::kSecondDay));
    Open(131);  // with nothing to learn
    look();
    EXPECT_TRUE(GameConstan::Knows(TutorialRes4::kSecondDay));
}

TEST_F(SushiBarTest, ANewTrayIsCelebratedOnceItsLessonIsOver) {
    knowsEverything = false;
    const std::pair<int, const char*> news[] = {
        {135, "BtnSalmon"}, {139, "SideMachine"}, {145, "BtnAvocado"}, {152, "BtnOnion"}, {kEverything, "BtnSeaweed"}};
    for (const auto& [number, station] : news) {
        // Nobody orders seaweed for first stars.
        const auto orders = [level = number] { IndexFood->Load(level, level == kEverything ? 2 : 1); };
        Open(number, 1, orders);
        const auto isCelebrated = [tray = station] { return Station(tray).Child("Stars") != nullptr; };
        // Twelve seconds would be enough for the stars if the lesson did not hold them back; the
        // same span serves below to show that they do not come a second time.
        Run(12);
        ASSERT_TRUE(Kitchen::instance->Lesson()) << number;
        EXPECT_FALSE(isCelebrated()) << "behind the dark";
        Kitchen::instance->Lesson()->Skip();
        EXPECT_TRUE(RunUntil(isCelebrated, 3)) << number;
        Open(number, 1, orders);
        EXPECT_FALSE(RunUntil(isCelebrated, 12)) << "it is no longer new";
    }
}

TEST_F(SushiBarTest, RiceStaysInTheCookerUntilABowlIsEmpty) {
    Open(kEverything, 2);
    for (const char* bowl : {"Rice0", "Rice1"}) Put(bowl, Rice);
    Tap("Pan0");
    ASSERT_TRUE(RunUntil([] { return PanAt("Pan0").Is() == Pan::State::Done; }, 10));
    Tap("Pan0");
    EXPECT_EQ(At("Pan0").Holds(), Rice);
    // Takes the rice from this bowl for the mat, which makes room for what waits in the cooker.
    Tap("Rice1");
    Tap("Pan0");
    EXPECT_EQ(At("Pan0").Holds(), 0u);
    EXPECT_EQ(At("Rice1").Holds(), Rice);
}

TEST_F(SushiBarTest, TheBoardLightsWhatMayBeOrderedWithWasabiOrWithout) {
    constexpr int kSalmonWithWasabi = 11;
    Open(kEverything, 1, [] {
        // Allows one portion of the chosen dish and none of the others. Dish 11 is roll 3 with
        // wasabi, and the board has no separate entry for that, so the third entry, number 2
        // counted from zero, must light up.
        for (auto& [code, share] : IndexFood4->dishes) share = {.atMost = code == kSalmonWithWasabi};
    });
    Tap("MenuBoard");
    for (int entry = 0; entry < 10; ++entry) {
        const Object& recipe = Station(fmt::format("Recipes/Board/Entry{}/Recipe", entry));
        EXPECT_EQ(recipe.IsActive(), entry == 2) << entry;
    }
}

TEST_F(SushiBarTest, TheBoardShowsDishesAndTraysAsThisKitchenHasThem) {
    Open(kEverything, 1, [] { Preferences::SetInt("TunaUp", 3); });
    Tap("MenuBoard");
    std::set<std::string> shown;
    const std::function<void(Object&)> look = [&](Object& part) {
        // An image may have no picture set, so that is checked before its name is read.
        if (const auto* image = part.Get<Image>(); image && image->Shown()) shown.insert(image->Shown()->name);
        for (const auto& inner : part.Everything()) look(*inner);
    };
    look(Station("Recipes/Board"));
    for (const char* picture : {"sushi/dish-tuna-l3", "sushi/tray-tuna-l3", "sushi/tray-salmon"})
        EXPECT_TRUE(shown.contains(picture)) << picture;
}
}  // namespace
