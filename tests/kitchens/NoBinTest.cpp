// Evenings on which nothing may be thrown away, or nothing may burn, in every kitchen: what nobody will order any more
// takes up no place for good.
#include <fmt/format.h>

#include <bit>
#include <cmath>

#include "kitchens/common/Kitchens.h"
#include "kitchens/common/Tray.h"
#include "level/ShiftNews.h"
#include "numbers/OrderDeck.h"
#include "tests/kitchens/InKitchen.h"

namespace {
class NoBin : public InKitchen, public testing::WithParamInterface<int> {
protected:
    const Restaurant& restaurant = Restaurants[GetParam()];
    const KitchenPlan& plan = **std::ranges::find(KitchenPlans(), restaurant.id, &KitchenPlan::restaurant);

    // The guests to come want nothing but drinks.
    void OpenForDrinks(int goal = GoalTypes::kNoBinInTime) {
        Open(restaurant.lastLevel, 1, [goal] { Pen<LevelSetup>.isFinish = goal; });
        KeepOpen();
        for (PlayerController* guest : level->door.GetPlayer()) guest->RemoveCharacter();
        const Foods drink = plan.Find(RowName::Drinks)->makes;
        for (const Dish& dish : Kitchen::instance->menu.dishes)
            IndexFood->ShareOf(dish.code) = {.atMost = dish.madeOf == drink ? 100 : 0};
    }

    static Place& First(RowName row) { return *Kitchen::instance->Places(row).front(); }

    // The longest dish of those that end up there.
    Foods DishIn(const PlaceRow& row) const {
        Foods longest = 0;
        for (const Dish& dish : Kitchen::instance->menu.dishes)
            if (dish.IsOpen() && HasAll(plan.Reaching(row.name), dish.madeOf) &&
                std::popcount(dish.madeOf) > std::popcount(longest))
                longest = dish.madeOf;
        return longest;
    }

    // Seconds until the tapped food is gone.
    static float TapAway(const Place& place, float rhythm) {
        float waited = 0;
        for (; place.Holds() != 0 && waited < 30; waited += rhythm) {
            Tap(place.object);
            Run(rhythm);
        }
        return waited;
    }
};

TEST_P(NoBin, WhatIsDoneMovesOnThoughNobodyWillOrderIt) {
    for (const PlaceRow& row : plan.rows) {
        if (row.to == RowName::None || row.fillsAll || row.name == RowName::Store) continue;
        for (const float rhythm : {0.15f, 0.4f, 0.7f, 1.5f}) {
            OpenForDrinks();
            const Foods food = DishIn(*plan.Find(row.to)) & plan.Reaching(row.name);
            for (const Ref<Tray>& tray : Kitchen::instance->trays)  // a bun, or a plate from the stack
                if (tray->row.to == row.to && First(row.to).WouldTake(0, tray->row.food)) Tap(tray->object);
            Place& place = First(row.name);
            place.Put(food, {});
            RunUntil([&place] { return !place.IsBusy(); }, 40);
            EXPECT_LT(TapAway(place, rhythm), 5) << place.object.name << " at " << rhythm;
            EXPECT_TRUE(LevelState::IsInPlay()) << "it went on, and not into the bin";
            EXPECT_TRUE(HasAll(First(row.to).Holds(), food)) << place.object.name;
        }
    }
}

TEST_P(NoBin, ADishThatNobodyWillOrderGoesAtAnyRhythmOnceTheSignHasSaidWhatThatCosts) {
    for (const PlaceRow& row : plan.rows) {
        if (row.to != RowName::None || row.kind != PlaceRow::Plates || !row.mayBeBinned) continue;
        for (const float rhythm : {0.1f, 0.25f, 0.45f, 0.7f, 1.0f, 2.0f}) {
            OpenForDrinks();
            Place& plate = First(row.name);
            plate.Put(DishIn(row) | (plan.Reaching(row.name) & row.product & ~DishIn(row)), {});
            const float waited = TapAway(plate, rhythm);
            EXPECT_LT(waited, 10) << plate.object.name << " at " << rhythm;
            EXPECT_GT(waited, rhythm < 0.5f ? 4 : 2) << "whoever drums on it is given the time to read";
            EXPECT_EQ(GameSetting.typeError, LevelRun::NoTrash);
        }
    }
}

// A sign on burnt food says how it goes away. A player who drums on the pan gets the time to read it, but no rhythm of
// taps is ignored for good.
TEST_P(NoBin, BurntFoodGoesWithOneTapThatIsMeant) {
    struct Taps {
        float first, every;  // seconds since it burnt, and between taps
        int needed;
        float atLeast, atMost;  // seconds until it is gone
    };
    constexpr Taps kRhythms[] = {
        {1.6f, 1, 1, 1.5f, 1.7f},    {3, 1, 1, 2.9f, 3.1f},       {0.5f, 1.2f, 2, 1.6f, 1.8f},
        {0.1f, 0.1f, 0, 3.9f, 4.5f}, {0.3f, 0.3f, 0, 3.9f, 4.5f}, {0.6f, 0.6f, 0, 1.5f, 4.7f},
        {1.2f, 1.2f, 2, 2.3f, 2.5f},
    };
    for (const PlaceRow& row : plan.rows) {
        if (row.kind != PlaceRow::Pans) continue;
        for (const Taps& taps : kRhythms) {
            OpenForDrinks();
            Place& pan = First(row.name);
            pan.Put(plan.Reaching(row.name), {});
            ASSERT_TRUE(RunUntil([&pan] { return pan.IsBurnt(); }, 60)) << pan.object.name;
            const auto sign = [&pan] { return pan.warning.Get(); };
            int needed = 0;
            float waited = taps.first;
            Run(taps.first);
            for (; waited < 10; waited += taps.every) {
                EXPECT_TRUE(sign());
                Tap(pan.object);
                ++needed;
                if (pan.Holds() == 0) break;
                Run(taps.every);
            }
            const auto told = fmt::format("{} after {} s, every {} s", pan.object.name, taps.first, taps.every);
            if (taps.needed != 0) {
                EXPECT_EQ(needed, taps.needed) << told;
            }
            EXPECT_GT(waited, taps.atLeast) << told;
            EXPECT_LT(waited, taps.atMost) << told;
            EXPECT_EQ(GameSetting.typeError, LevelRun::NoTrash) << told;
            Run(0.1f);
            EXPECT_FALSE(sign()) << told;
        }
    }
}

TEST_P(NoBin, NothingIsCookedThatNobodyWillOrder) {
    OpenForDrinks();
    for (const Ref<Tray>& tray : Kitchen::instance->trays) {
        Tap(tray->object);
        if (plan.Find(tray->row.to)->to == RowName::None) continue;  // a bun may have to save something from its pan
        EXPECT_EQ(First(tray->row.to).Holds(), 0u) << tray->row.object;
    }
}

// Every place behind the pan is full of half-made food. A player who follows the signs can still save what is done in
// the pan.
TEST_P(NoBin, WhatMayNotBurnAlwaysHasAWayOutWhichTheFirstSignNames) {
    Object* shown = nullptr;
    for (const PlaceRow& row : plan.rows) {
        if (row.kind != PlaceRow::Pans) continue;
        OpenForDrinks(GoalTypes::kNoBurningInTime);
        const Foods food = row.makes ? row.makes : DishIn(*plan.Find(row.to)) & plan.Reaching(row.name);
        for (const PlaceRow* next = plan.Find(row.to); next; next = plan.Find(next->to)) {
            Foods base = 0;
            for (const Ref<Tray>& tray : Kitchen::instance->trays)
                if (tray->row.to == next->name && First(next->name).WouldTake(0, tray->row.food)) base = tray->row.food;
            for (const Ref<Place>& place : Kitchen::instance->Places(next->name)) place->Put(base | food, {});
        }
        Place& pan = First(row.name);
        pan.Put(food, {});
        ASSERT_TRUE(RunUntil([&pan] { return std::isfinite(pan.BurnsIn()); }, 60)) << pan.object.name;

        shown = nullptr;
        ShiftNews::DishInTheWay.Listen(*level, [&shown](Object& dish) { shown = &dish; });
        Tap(pan.object);
        EXPECT_TRUE(shown || pan.Holds() == 0) << pan.object.name;
        for (int tap = 0; shown && tap < 2; ++tap) Tap(*shown);
        Run(0.5f);
        for (const Ref<Tray>& tray : Kitchen::instance->trays)  // a bun for the patty
            if (shown && tray->row.to == row.to) Tap(tray->object);
        if (row.to == RowName::Store) Tap(First(RowName::Store).object);
        Run(0.5f);
        if (pan.Holds() != 0) Tap(pan.object);
        EXPECT_EQ(pan.Holds(), 0u) << pan.object.name;
        EXPECT_TRUE(LevelState::IsInPlay()) << pan.object.name;
    }
}

INSTANTIATE_TEST_SUITE_P(Nine, NoBin, testing::Range(0, 9),
                         [](const auto& one) { return std::string(Restaurants[one.param].place); });
}  // namespace
