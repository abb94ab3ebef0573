/*
 * Checks how a kitchen turns a kind of order into dishes and how the evening's deck and the shares
 * of the dishes limit them. A test opens a level, hangs an anchor into the scene and calls Order,
 * which goes through the kitchen's CreateOrder and reads back the wishes and the bubble. Most
 * tests then set the deck and the shares by hand, which has to happen after Begin, since loading
 * the level fills them. The draws are random, so results are sorted, counted or repeated many
 * times.
 */
#include <algorithm>
#include <set>

#include "engine/store/Log.h"
#include "kitchens/common/Landing.h"
#include "kitchens/common/OrderComposer.h"
#include "level/CountTimeOrder.h"
#include "level/MenuOrder.h"
#include "tests/level/Evening.h"

namespace {
constexpr int kSoda = 8;

class OrderComposerTest : public Evening {
protected:
    using Wishes = std::array<int, 3>;

    // The kitchen is open, but no guest has come yet.
    void Open(int burgers) {
        // FoodID1 counts from 0 here: Open(1) writes 0 and leaves one burger, Open(5) writes 4 and
        // gives all five.
        Begin(9, [&] { Pen<LevelSetup>.FoodID1 = burgers - 1; });
        // Replaces the level's own shares, so that a test's outcome doesn't hang on the numbers of
        // level 9.
        for (auto& [dish, share] : IndexFood->dishes) share = {.atMost = 100};
        anchor = Stage::Scene().AddChild("MenuOrder");
    }

    // Returns the dish codes by place, with 0 for an empty place. CreateOrder fills wishes through
    // its last argument, and shown is taken from the bubble, so a test can compare the two.
    Wishes Order(int kind) {
        Wishes wishes{};
        Object& order = Kitchen::instance->CreateOrder(kind, *anchor, wishes);
        shown = static_cast<int>(order.Get<MenuOrder>()->listFood.size());
        return wishes;
    }

    // Belongs to the scene of the current level, so it is made anew after each Begin.
    Ref<Object> anchor;
    int shown = 0;  // dishes in the bubble
};

TEST_F(OrderComposerTest, EveryKindOfOrderFillsItsPlaces) {
    Open(5);
    const char* const kinds[] = {"B", "S", "BS", "BB", "SS", "BBS", "SSB"};
    for (int kind = 1; kind <= 7; ++kind) {
        const std::string expected = kinds[kind - 1];
        for (int time = 0; time < 20; ++time) {
            std::string letters;
            // Letters follow the places, so the sequence counts too: kind 7 has to give "SSB" and
            // not "BSS". A code that is neither soda nor a burger becomes '?' and fails the
            // comparison.
            for (const int dish : Order(kind))
                if (dish != 0) letters += dish == kSoda ? 'S' : dish <= 5 ? 'B' : '?';
            EXPECT_EQ(letters, expected);
            EXPECT_EQ(shown, std::ssize(expected));
        }
    }
}

TEST_F(OrderComposerTest, OnlyWhatIsOnTheMenuIsAskedFor) {
    for (int burgers = 1; burgers <= 5; ++burgers) {
        Open(burgers);
        std::vector<int> asked(6);
        // Kind 1 is a single burger, so its first wish is a code from 1 to 5 and fits the six
        // counters. If the draw is even, 200 tries hardly ever miss one of five.
        for (int time = 0; time < 200; ++time) ++asked[Order(1)[0]];
        for (int burger = 1; burger <= 5; ++burger) EXPECT_EQ(asked[burger] > 0, burger <= burgers) << burger;
    }
}

TEST_F(OrderComposerTest, EachDishHasItsShareAndThenTheDeckIsDealtAnew) {
    Open(3);
    // The shares add up to 1 + 1 + 5 = 7, so seven orders use up all three burgers whatever the
    // sequence.
    IndexFood->dishes[1].atMost = IndexFood->dishes[2].atMost = 1;
    IndexFood->dishes[3].atMost = 5;
    IndexFood->listOrderFoodSave = {1, 3};
    // Twenty cards of kind 4 only: the seven orders of kind 1 find none of their own to take, and
    // the deck keeps its size.
    IndexFood->listOrderFood = std::vector<int>(20, 4);

    std::vector<int> asked;
    for (int time = 0; time < 7; ++time) asked.push_back(Order(1)[0]);
    std::ranges::sort(asked);
    EXPECT_EQ(asked, (std::vector{1, 2, 3, 3, 3, 3, 3}));
    EXPECT_EQ(std::ssize(IndexFood->listOrderFood), 20) << "no order of this kind was in the deck";

    // The eighth order finds every share used up. The counts start again from 0, so the dish drawn
    // now stands at 1, and the saved cards 1 and 3 join the twenty. This order takes the new card
    // 1, which leaves 21.
    const int next = Order(1)[0];
    EXPECT_EQ(IndexFood->dishes[next].ordered, 1);
    EXPECT_EQ(std::ssize(IndexFood->listOrderFood), 20 + 2 - 1);

    // Taking the only card empties the deck, and it is refilled from the saved one at once, not at
    // the next draw.
    IndexFood->listOrderFood = {2};
    Order(2);
    EXPECT_EQ(IndexFood->listOrderFood, IndexFood->listOrderFoodSave) << "the last order was taken";
}

// Guests who want nothing but soda would only wait for the diner's single glass, and so would the player.
TEST_F(OrderComposerTest, InTheFirstEveningsNobodyWantsOnlySodaRightAfterSomebodyElseDid) {
    for (const int number : {1, 2, 3, 4}) {
        Begin(number);
        // No guest may come in and draw from the deck beside the test.
        level->door.CancelAll();
        anchor = Stage::Scene().AddChild("MenuOrder");
        for (int evening = 0; evening < 20; ++evening) {
            // Starts afresh with each evening: the last guest of one and the first of the next may
            // both want only soda.
            bool wasOnlySoda = false;
            // As many guests as the full deck has cards, so each round goes through one whole
            // deal.
            for (std::size_t guest = IndexFood->listOrderFoodSave.size(); guest > 0; --guest) {
                const Wishes wishes = Order(Kitchen::instance->RandomKind());
                const bool isOnlySoda =
                    std::ranges::all_of(wishes, [](int dish) { return dish == 0 || dish == kSoda; });
                EXPECT_FALSE(wasOnlySoda && isOnlySoda) << "level " << number;
                wasOnlySoda = isOnlySoda;
            }
        }
    }
}

TEST_F(OrderComposerTest, OfTwoTacosTheOneThatIsUsedUpGivesWay) {
    Begin(50);
    anchor = Stage::Scene().AddChild("MenuOrder");
    // Both tacos may be ordered once. After taco 3 has had its turn, taco 4 takes the other five
    // orders, beyond its own share, rather than leave a guest without a dish.
    IndexFood2->dishes[3] = IndexFood2->dishes[4] = {.atMost = 1};
    IndexFood2->listOrderFood = std::vector<int>(20, 1);
    constexpr int kOneTaco = 6;
    std::vector<int> asked;
    for (int time = 0; time < 6; ++time) asked.push_back(Order(kOneTaco)[0]);
    std::ranges::sort(asked);
    EXPECT_EQ(asked, (std::vector{3, 4, 4, 4, 4, 4}));
    EXPECT_EQ(std::ssize(IndexFood2->listOrderFood), 20) << "no deck is dealt anew";
}

// While a street grows, an evening for a further star may have fewer orders than guests, and is dealt anew.
TEST_F(OrderComposerTest, NobodyOrdersWhatIsSaidToBeOverForTonight) {
    // Counts the evenings that really were checked, since the loop below skips those with a timer
    // or with enough cards.
    int dealtAnew = 0;
    for (const Restaurant& restaurant : Restaurants) {
        Begin(restaurant.lastLevel);
        level->door.CancelAll();
        const std::vector<Dish>& dishes = Kitchen::instance->menu.dishes;
        for (int next = restaurant.firstLevel + 1; next <= restaurant.lastLevel; ++next) {
            // How far the street is open bears on the deck that is loaded, so each length of the
            // street is tried with all the levels before its end.
            GameConstan::SetLevelOpen(next);
            for (int number = restaurant.firstLevel; number < next; ++number) {
                ASSERT_TRUE(LevelReader::LoadInfoGameplay(number, 2));
                if (GameSetting.LevelTimer() || GameSetting.CUS_NUM <= std::ssize(IndexFood->listOrderFood)) continue;
                ++dealtAnew;
                anchor = Stage::Scene().AddChild("MenuOrder");
                // Keeps its entries for the whole evening: a dish once called over has to stay
                // away from all later guests, even after the deck was dealt anew.
                std::set<int> over;
                for (int guests = GameSetting.CUS_NUM; guests > 0; --guests) {
                    // Asked before the order is made, with the number of guests still to come,
                    // this one included.
                    for (const Dish& dish : dishes)
                        if (!IndexFood->MayBeOrdered(dish, guests)) over.insert(dish.code);
                    for (const int dish : Order(Kitchen::instance->RandomKind()))
                        EXPECT_FALSE(over.contains(dish)) << number << ", next " << next << ", dish " << dish;
                }
                anchor->Destroy();
            }
        }
    }
    // Without this the test would also pass if the filter above let no evening through.
    EXPECT_GT(dealtAnew, 0);
}

TEST_F(OrderComposerTest, AnOrderCanAlwaysBeServed) {
    Begin(41);  // burritos and soda only
    anchor = Stage::Scene().AddChild("MenuOrder");
    const Log::Listener log;
    // The range starts below 1 on purpose: -1 and 0 must yield a bubble with something in it too.
    for (int kind = -1; kind <= 21; ++kind) {
        const Wishes wishes = Order(kind);
        EXPECT_GT(shown, 0) << kind;
        // In this kitchen 1 is the burrito and 12 the soda. Together they have to account for all
        // dishes shown, so nothing else was slipped in.
        EXPECT_EQ(std::ranges::count(wishes, 1) + std::ranges::count(wishes, 12), shown) << kind;
    }
    // At least one of these kinds could not be taken as asked, and that has to be reported and not
    // pass in silence.
    EXPECT_FALSE(log.messages.empty());
}

TEST_F(OrderComposerTest, ADishThatLandsLateIsTickedOffAllTheSame) {
    Open(5);
    Wishes wishes{};
    // Kind 7 has three places, so a neighbour is left to show that only the first is ticked off.
    auto& order = *Kitchen::instance->CreateOrder(7, *anchor, wishes).Get<MenuOrder>();
    order.SetDone(0);
    Run(0.1f);
    // The landing begins after the place was marked as done and would bring it into view again; a
    // second later it has to be hidden all the same.
    Landing::Show(*order.PlaceOf(0));
    Run(1);
    EXPECT_FALSE(order.PlaceOf(0)->IsShown());
    EXPECT_TRUE(order.PlaceOf(1)->IsShown());
}

TEST_F(OrderComposerTest, AnEveningWithoutADeckDrawsFromAllKinds) {
    Open(5);
    IndexFood->listOrderFood.clear();
    // With 3 the kinds 1 to 3 are drawn; 0 and 90 are no usable count and give all seven.
    for (const int known : {3, 0, 90}) {  // as many kinds as the level names, or all there are
        Pen<LevelSetup>.NUM_FOOD = known;
        const int last = known == 3 ? 3 : 7;
        std::vector<int> drawn(8);
        // Eight counters for 0 to 7: at() throws on any kind beyond them, and counter 0 has to
        // stay empty.
        for (int time = 0; time < 300; ++time) ++drawn.at(static_cast<std::size_t>(Kitchen::instance->RandomKind()));
        for (int kind = 0; kind <= 7; ++kind) EXPECT_EQ(drawn[kind] > 0, kind >= 1 && kind <= last) << kind;
    }
}

TEST_F(OrderComposerTest, EndlessRunsLeaveTheDeckAlone) {
    Open(5);
    Pen<EveningKind> = EveningKind::Night;
    const std::vector<int> deck = IndexFood->listOrderFood;
    // 0 is no kind, so the first draw always passes; from then on no kind may come twice running.
    int last = 0;
    for (int time = 0; time < 50; ++time) {
        const int kind = Kitchen::instance->RandomKind();
        EXPECT_NE(kind, last);
        last = kind;
        Order(kind);
    }
    EXPECT_EQ(IndexFood->listOrderFood, deck);
    EXPECT_TRUE(std::ranges::all_of(IndexFood->dishes, [](const auto& dish) { return dish.second.ordered == 0; }));
}
}  // namespace
