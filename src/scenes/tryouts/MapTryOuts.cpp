// The map as players see it who have come far: each street, open and closed, and the windows that open from it.
#include <fmt/format.h>

#include "core/state/SetData.h"
#include "core/storage/PlayerProgress.h"
#include "core/streets/Streets.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "level/AfterEvening.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "map/Mapcontenner.h"
#include "map/ScrollNavication.h"
#include "map/UnlockRestaurant.h"
#include "scenes/Map.h"
#include "scenes/tryouts/MadeUp.h"
#include "scenes/tryouts/TryOut.h"

namespace {
// Puts the player at a level, with three stars on the older levels, fewer on the last ones, and every button found.
void ComeAsFarAs(int level) {
    GameUtils::SetLevel(level, 3);
    // Runs after SetLevel, to replace the stars of up to four levels. The integer division gives
    // 1, 1, 2, 2 going back: at level 20, levels 19 and 18 get one star, 17 and 16 get two. The
    // test back < level keeps the loop from going below level 1, so at level 3 only levels 2 and 1
    // change.
    for (int back = 1; back <= 4 && back < level; ++back) LevelStars::Set(level - back, (back + 1) / 2);
    Purse::Set(&ModelReward::coin, level * 512);
    Purse::Set(&ModelReward::whisk, level * 5);
    GameUtils::ForceSetGiftData({.set_stars = 38});
    Purse::Change({.hearts = -3}, Why::Makers);
    SetData::opensCalendar = true;
    GameData::totalCoinPantry = 6420;
    // The running restaurant follows from the level. A caller that wants another one must write it
    // after this call, as the closed streets do.
    Pen<RunningGame>.idRestaurant = RestaurantOfLevel(level).id;
}

// Registers a scene under "map/" in two stages: before runs ahead of Map, so that the map is built
// from the prepared progress, and open runs once the map's objects can be found through their
// instances. A scene that is all preparation leaves open out.
void Try(
    std::string name, std::function<void()> before, std::function<void()> open = [] {}) {
    const auto build = [prepare = std::move(before)](Object& canvas) {
        prepare();
        Map(canvas);
    };
    TryOut::Over("screens/map", build, "map/" + std::move(name), std::move(open));
}

void TryStreet(const Restaurant& restaurant) {
    const std::string_view name = Street::Of(restaurant).name;
    Try(std::string(name), [&restaurant] { ComeAsFarAs(restaurant.lastLevel - 2); });
    Try(
        fmt::format("{}-done", name),
        [&restaurant] {
            ComeAsFarAs(restaurant.lastLevel);
            GameUtils::SetLevel(restaurant.lastLevel + 1, 3);
            Pen<RunningGame>.idRestaurant = restaurant.id;
        },
        [] { LoadData::instance->ScrollTo(*GridMapControl::instance->btnEnless); });
    // Compares addresses, so the caller has to pass the elements of Restaurants themselves, not
    // copies. The first street has no street before it to come from, and so no closed scene.
    if (&restaurant == &Restaurants.front()) return;
    Try(fmt::format("{}-closed", name), [&restaurant] {
        ComeAsFarAs(restaurant.firstLevel - 1);
        // ComeAsFarAs has just chosen the restaurant of the level before, so this must come after
        // it to point at the closed street.
        Pen<RunningGame>.idRestaurant = restaurant.id;
    });
}

// Does nothing if the map has no button for the level.
void Tap(int level) {
    if (DragSelectLevel* button = GridMapControl::instance->ButtonOf(level)) button->ClickButton();
}

// Levels with each kind of goal, limit and rule, and one of a mood that is talked about.
constexpr struct {
    const char* name;
    int level;
} kGoals[] = {{"level-guests", 9},  {"level-no-leaving", 8}, {"level-no-burning", 20},
              {"level-no-bin", 27}, {"level-two-rules", 33}, {"level-guests-two-rules", 48},
              {"level-mood", 29},   {"level-new-dish", 24},  {"level-last", 250}};

void TryLevels() {
    // Each level is tapped by a player who has come exactly as far as it. The init-captures copy
    // the number, because the lambdas run when the scene is opened, long after this loop.
    for (const auto& [name, level] : kGoals)
        Try(
            name, [next = level] { ComeAsFarAs(next); }, [next = level] { Tap(next); });

    // At level 58, ComeAsFarAs leaves level 57 with (1 + 1) / 2 = 1 star, so the tap is for the
    // second.
    Try(
        "level-clock", [] { ComeAsFarAs(58); }, [] { Tap(57); });  // level 57 is won, and played for its second star
    Try(
        "booster-told", [] { ComeAsFarAs(33); },
        [] {
            Tap(33);
            // Gives the level screen three seconds of real time after the tap before its tile is
            // looked up and clicked.
            Tween::Wait(MapController::instance->object, 3).Real().Then([] {
                LevelScreen::instance->TileOf(Booster::NoBurning).ClickUsed();
            });
        });
    Try("walks-on", [] {
        ComeAsFarAs(20);
        Pen<LevelSetup>.Num_Levels = 20;
        AfterEvening::last->won = 20;
        LevelStars::Set(20, 1);
        GameConstan::SetLevelOpen(21);
    });
}

void ComeMidway() { ComeAsFarAs(Restaurants[2].lastLevel - 2); }

void TryOldLevels() {
    // The player stands at lastLevel - 2, so this is five levels back, just beyond the four whose
    // stars ComeAsFarAs lowers.
    constexpr auto tapOldLevel = [] { Tap(Restaurants[2].lastLevel - 7); };
    Try("level-done", ComeMidway, tapOldLevel);
    const auto withAllStars = [] {
        ComeMidway();
        // Has to follow ComeMidway, which would otherwise lower the stars of the latest levels
        // again.
        for (int level = 1; level <= Restaurants.back().lastLevel; ++level) LevelStars::Set(level, LevelStars::kMost);
    };
    Try("level-for-fun", withAllStars, tapOldLevel);
}

void TryGates() {
    Try("unlock-early", ComeMidway, [] { UnlockRestaurant::ShowUnlockRes(Restaurants[3].id); });
    // Replaces the 38 stars from ComeAsFarAs with 80 and leaves the player two levels short of the
    // street's end, so it is levels that are lacking.
    const auto withStars = [] {
        ComeMidway();
        GameUtils::ForceSetGiftData({.set_stars = 80});
    };
    Try("gate-lacks-levels", withStars, [] { LoadData::instance->ScrollTo(*GridMapControl::instance->gate); });
    Try("unlock-lacks-levels", withStars, [] { UnlockRestaurant::ShowUnlockRes(Restaurants[3].id); });
    const auto beforeGate = [] {
        ComeAsFarAs(Restaurants[0].lastLevel);
        GameConstan::SetLevelOpen(Restaurants[1].firstLevel);
    };
    Try("unlock", beforeGate, [] { UnlockRestaurant::ShowUnlockRes(Restaurants[1].id); });
    Try("opening", beforeGate, [] {
        GameConstan::SetlevelUnlock(Restaurants[1].lastLevel);
        Mapcontenner::intane->OpenRestaurant(Restaurants[1]);
    });
}

void TryListOfRestaurants() {
    Try("restaurants", ComeMidway, [] { ScrollNavication::intance->ClickButton(); });
    Try(
        "restaurants-next",
        [] {
            ComeAsFarAs(Restaurants[2].lastLevel);
            GameConstan::SetLevelOpen(Restaurants[3].firstLevel);
            Purse::Change({.stars = 40}, Why::Makers);
        },
        [] { ScrollNavication::intance->ClickButton(); });
}

const Registration kMapTryOuts([] {
    for (const Restaurant& restaurant : Restaurants) TryStreet(restaurant);
    TryLevels();
    TryListOfRestaurants();
    TryOldLevels();
    TryGates();
    // Both flags are written after the map is built, while the progress from ComeMidway is there
    // before.
    Try("three-hearts", ComeMidway, [] {
        GameConstan::isBoostHeart = true;
        GameConstan::hasRoomForFive = false;
    });
});
}  // namespace
