// The ground for tests of a kitchen's stations: any level, played by somebody who has learnt everything, with real
// taps.
#pragma once

#include <stdexcept>

#include "core/rules/KitchenItems.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "engine/touch/Touch.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/Pan.h"
#include "tests/level/Evening.h"
#include "tools/player/Finger.h"

// Setup shared by fixtures that play a kitchen through touches: open a level, freeze its guests if
// need be, lay food on places and tap stations by name.
class InKitchen : public Evening {
protected:
    // Seconds between two taps that still count as a quick pair: PizzeriaTest bins a pizza with
    // it, and in ServingTest a pause of 0.3 s works where 0.6 s doesn't.
    static constexpr float kSoon = 0.2f;

    // rank: of all upgrades.
    void Open(int number, int rank = 1, const std::function<void()>& change = {}) {
        const Restaurant& restaurant = RestaurantOfLevel(number);
        // One past the last level of the last restaurant. It comes before Begin, so the lessons
        // count as learnt when the level starts.
        if (knowsEverything) GameUtils::SetTutorialByLevel(Restaurants.back().lastLevel + 1);
        // Ranks count from 1, so rank 1 reads levels[0]; at() throws if an item has fewer levels
        // than the rank asked for.
        for (const KitchenItem& item : KitchenItems(restaurant))
            Preferences::SetInt(item.key, item.levels.at(rank - 1));
        // The test's own change runs last and so overrides the goal set here. A million coins
        // keeps an evening from being won by the few dishes a test serves.
        Begin(number, [&] {
            if (number == restaurant.lastLevel) LevelReader::LoadWholeMenu(restaurant);
            Pen<LevelSetup>.isFinish = GoalTypes::kCoins;
            Pen<LevelSetup>.STAR1 = 1000000;
            if (change) change();
        });
        // With its lesson still running, a test has to bring the kitchen along by itself.
        if (!knowsEverything) return;
        if (KitchenTeacher* lesson = Kitchen::instance->Lesson()) lesson->Skip();
        RunUntil([] { return IsInReach(Station("Drinks")); }, 10);
    }

    // Nobody else comes in, and time doesn't run out.
    void KeepOpen() const {
        level->door.CancelAll();
        level->verdict.CancelAll();
    }

    static Object& Station(std::string_view name) { return Kitchen::instance->object[name]; }
    using Evening::Tap;
    // Throws instead of tapping beside the thing, so that a renamed station fails with its name
    // and not as a puzzling result later.
    static void Tap(const Object& thing) {
        const Object* part = TouchablePartOf(thing);
        if (!part) throw std::runtime_error(thing.name + " can't be tapped: does the drawing have it, by this name?");
        Tap(MiddleOf(*part));
    }
    static void Tap(std::string_view name) { Tap(Station(name)); }

    // How long something cooks tonight.
    static int& SecondsOf(Foods product) { return Kitchen::instance->numbers.seconds.at(product); }

    static Place& At(std::string_view name) { return *Station(name).Get<Place>(); }
    static Pan& PanAt(std::string_view name) { return *Station(name).Get<Pan>(); }
    // Clears first, because Put adds to what a place already holds. No tray or tap is involved, so
    // neither has a say in it.
    static void Put(std::string_view name, Foods foods) {
        At(name).Clear();
        At(name).Put(foods, {});
    }

    // Set it before Open, which reads it both ahead of Begin and after it.
    bool knowsEverything = true;
};
