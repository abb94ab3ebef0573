// What players do, and which trophies and daily goals count it. The build of the numbers refuses a trophy or a goal
// that no row names. docs/adding.md tells how to add one.
#pragma once

#include <algorithm>
#include <initializer_list>
#include <iterator>
#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "core/rules/Boosters.h"
#include "core/rules/Restaurants.h"
#include "core/rules/WholeTable.h"

enum class Deed : unsigned char {
    ServeGuest,
    ServeTopping,
    ServeBurger,
    ServeCake,
    ServeRoll,
    ServeQuesadilla,
    ServeTaco,
    ServeDonut,
    ServeSandwich,
    ServePizza,
    ServeFish,
    ServeLobster,
    ServeSundae,
    ServeFloat,
    WinLevel,
    WinInARow,
    WinInADay,
    WinUnburnt,
    WinByGuests,
    EarnCoins,
    UseBooster,
    BuyUpgrade,
    PayForUpgrades,
    Decorate,
    PleaseStaff,
    PleaseStaffAllDay,
    WatchVideo,
    BuyForMoney,
    EmptyJar,
    BeginNight,
    ReachRound,
    CollectStars,
    MasterLevels,
    FinishKitchens,
    FinishDiningRooms,
};

struct DeedRow {
    enum How : unsigned char {
        Sum,     // Deeds::Count adds to it
        Streak,  // Deeds::Count adds to it, and Deeds::Break begins it anew
        Round,   // Deeds::Count tells the round that a night has reached, and goals of that round count one
        Stored,  // not counted: events/goals/AchievementData.cpp reads it from what is stored
    };

    // What a player needs for the deed. events/goals/DailyPick.cpp knows who has that.
    enum Needs : unsigned char { Evenings, Toppings, Stock, Upgrades, Looks, Staff, Videos, Money };

    Deed id;
    How how;
    Needs needs;
    std::string_view picture = {};  // of its trophies and goals. None: they show the one restaurant that they are about
};

struct Counted {
    enum Where : unsigned char { Anywhere, InStreets, AtNight };

    Deed deed;
    Where where;
    std::initializer_list<int> trophies = {};  // the numbers of the trophies that count this deed
    std::initializer_list<int> goals = {};

    // Set where a single restaurant counts, or only some courses of its menu.
    GameSupport::RESTAURANT_NAME kitchen = {};
    std::string_view courses = {};

    std::optional<Booster> booster = {};  // set where a single booster counts

    constexpr bool CountsAt(bool isNight) const { return where == Anywhere || (where == AtNight) == isNight; }
    constexpr bool CountsIn(const Restaurant& one) const { return !kitchen || kitchen == one.id; }
};

namespace Deeds {
using enum Deed;
using enum Counted::Where;
using enum DeedRow::How;
using enum DeedRow::Needs;
using namespace GameSupport;

// clang-format off
inline constexpr DeedRow Kinds[] = {
    {ServeGuest,        Sum,    Evenings, "interface/icons/customer-waiting"},
    {ServeTopping,      Sum,    Toppings, "events/topping"},
    {ServeBurger,       Sum,    Evenings},
    {ServeCake,         Sum,    Evenings},
    {ServeRoll,         Sum,    Evenings},
    {ServeQuesadilla,   Sum,    Evenings},
    {ServeTaco,         Sum,    Evenings},
    {ServeDonut,        Sum,    Evenings},
    {ServeSandwich,     Sum,    Evenings},
    {ServePizza,        Sum,    Evenings},
    {ServeFish,         Sum,    Evenings},
    {ServeLobster,      Sum,    Evenings},
    {ServeSundae,       Sum,    Evenings},
    {ServeFloat,        Sum,    Evenings},
    {WinLevel,          Sum,    Evenings, "interface/icons/level"},
    {WinInARow,         Streak, Evenings, "interface/icons/hot"},              // begins anew with each lost level
    {WinInADay,         Streak, Evenings, "interface/icons/level"},             // begins anew each day
    {WinUnburnt,        Sum,    Evenings, "interface/icons/no-burning"},        // where nothing may burn
    {WinByGuests,       Sum,    Evenings, "interface/icons/customer-waiting"},  // where guests count, not coins
    {EarnCoins,         Sum,    Evenings, "interface/icons/coin"},              // in levels that were won
    {UseBooster,        Sum,    Stock,    "interface/icons/double-coins"},
    {BuyUpgrade,        Sum,    Upgrades, "interface/emblems/update"},
    {PayForUpgrades,    Sum,    Upgrades, "interface/emblems/update"},          // coins, and gems as coins
    {Decorate,          Sum,    Looks,    "interface/icons/decoration"},
    {PleaseStaff,       Sum,    Staff,    "events/team"},
    {PleaseStaffAllDay, Streak, Staff,    "events/team"},                       // begins anew after a day without it
    {WatchVideo,        Sum,    Videos,   "events/video"},
    {BuyForMoney,       Sum,    Money,    "events/shop"},
    {EmptyJar,          Sum,    Money,    "interface/icons/tip"},
    {BeginNight,        Sum,    Evenings, "interface/icons/ticket"},
    {ReachRound,        Round,  Evenings, "interface/icons/level"},
    {CollectStars,      Stored, Evenings, "interface/icons/star"},
    {MasterLevels,      Stored, Evenings},                                      // with one star, then two, then three
    {FinishKitchens,    Stored, Upgrades, "interface/emblems/update"},
    {FinishDiningRooms, Stored, Looks,    "interface/icons/decoration"},
};

inline constexpr Counted Shipped[] = {
    {ServeGuest,        InStreets, {},   {4, 13, 22}},
    {ServeTopping,      InStreets, {7},  {2, 11, 20}},
    {ServeBurger,       InStreets, {22}, {},           BURGER,    "B"},
    {ServeBurger,       AtNight,   {53}, {29, 40, 51}, BURGER,    "B"},
    {ServeCake,         InStreets, {24}, {},           CAKE_SHOP, "K"},
    {ServeCake,         AtNight,   {54}, {30, 41, 52}, CAKE_SHOP, "K"},
    {ServeRoll,         InStreets, {26}, {},           SUSHI,     "R"},
    {ServeRoll,         AtNight,   {55}, {31, 42, 53}, SUSHI,     "R"},
    {ServeQuesadilla,   AtNight,   {56}, {32, 43, 54}, MEXICAN,   "B"},
    {ServeTaco,         InStreets, {28}, {},           MEXICAN,   "T"},
    {ServeDonut,        InStreets, {30}, {},           DONUT,     "VC"},
    {ServeDonut,        AtNight,   {57}, {33, 44, 55}, DONUT,     "VC"},
    {ServeSandwich,     InStreets, {32}, {},           DELI,      "W"},
    {ServeSandwich,     AtNight,   {58}, {34, 45, 56}, DELI,      "W"},
    {ServePizza,        InStreets, {34}, {},           PIZZA,     "Z"},
    {ServePizza,        AtNight,   {59}, {35, 46, 57}, PIZZA,     "Z"},
    {ServeFish,         InStreets, {36}, {},           SEAFOOD,   "F"},
    {ServeLobster,      AtNight,   {60}, {36, 47, 58}, SEAFOOD,   "L"},
    {ServeSundae,       InStreets, {39}, {},           ICE_CREAM, "W"},
    {ServeSundae,       AtNight,   {61}, {37, 48, 59}, ICE_CREAM, "W"},
    {ServeFloat,        InStreets, {40}, {},           ICE_CREAM, "D"},
    {WinLevel,          Anywhere,  {},   {5, 6, 14, 15, 23, 26}},
    {WinInARow,         Anywhere,  {10}, {27, 38, 49}},
    {WinInADay,         Anywhere,  {11}},
    {WinUnburnt,        Anywhere,  {8}},
    {WinByGuests,       Anywhere,  {9}},
    {EarnCoins,         Anywhere,  {13}, {9, 18}},
    {UseBooster,        InStreets, {},   {1, 10, 19}},
    {UseBooster,        AtNight,   {52}},
    {UseBooster,        InStreets, {5},  {16},         {},        {},   Booster::HappyHour},
    {UseBooster,        InStreets, {4},  {17},         {},        {},   Booster::Lollipop},
    {UseBooster,        InStreets, {6},  {24},         {},        {},   Booster::Groceries},
    {UseBooster,        InStreets, {1},  {},           {},        {},   Booster::NoBurning},
    {UseBooster,        InStreets, {2},  {},           {},        {},   Booster::DoubleCoins},
    {UseBooster,        InStreets, {3},  {25},         {},        {},   Booster::FastCooking},
    {BuyUpgrade,        Anywhere,  {},   {3, 12}},
    {PayForUpgrades,    Anywhere,  {15}},
    {Decorate,          Anywhere,  {17}, {21}},
    {PleaseStaff,       Anywhere,  {},   {7}},
    {PleaseStaffAllDay, Anywhere,  {19}},
    {WatchVideo,        Anywhere,  {14}, {8}},
    {BuyForMoney,       Anywhere,  {20}},
    {EmptyJar,          Anywhere,  {37}},
    {BeginNight,        AtNight,   {50}},
    {ReachRound,        AtNight,   {51}, {28, 39, 50}},
    {CollectStars,      Anywhere,  {12}},
    {CollectStars,      Anywhere,  {21}, {},           BURGER},
    {CollectStars,      Anywhere,  {23}, {},           CAKE_SHOP},
    {CollectStars,      Anywhere,  {25}, {},           SUSHI},
    {CollectStars,      Anywhere,  {27}, {},           MEXICAN},
    {CollectStars,      Anywhere,  {29}, {},           DONUT},
    {CollectStars,      Anywhere,  {31}, {},           DELI},
    {CollectStars,      Anywhere,  {33}, {},           PIZZA},
    {CollectStars,      Anywhere,  {35}, {},           SEAFOOD},
    {CollectStars,      Anywhere,  {38}, {},           ICE_CREAM},
    {MasterLevels,      Anywhere,  {41}, {},           BURGER},
    {MasterLevels,      Anywhere,  {42}, {},           CAKE_SHOP},
    {MasterLevels,      Anywhere,  {43}, {},           SUSHI},
    {MasterLevels,      Anywhere,  {44}, {},           MEXICAN},
    {MasterLevels,      Anywhere,  {45}, {},           DONUT},
    {MasterLevels,      Anywhere,  {46}, {},           DELI},
    {MasterLevels,      Anywhere,  {47}, {},           PIZZA},
    {MasterLevels,      Anywhere,  {48}, {},           SEAFOOD},
    {MasterLevels,      Anywhere,  {49}, {},           ICE_CREAM},
    {FinishKitchens,    Anywhere,  {16}},
    {FinishDiningRooms, Anywhere,  {18}},
};
// clang-format on

inline std::span<const Counted> All = Shipped;  // only tests put others in their place

constexpr const DeedRow& About(Deed deed) { return Kinds[static_cast<std::size_t>(deed)]; }

constexpr bool HasItsPicture(const Counted& row) {
    return row.kitchen || row.booster || !About(row.deed).picture.empty();
}
static_assert(IsWhole(Kinds), "a deed lacks its row in Kinds, or the rows stand in another order than the deeds");
static_assert(std::ranges::all_of(Shipped, HasItsPicture), "a deed lacks its picture in Kinds");

// The row that counts for the trophy or the daily goal of that number. Null: nothing counts for it.
using Numbers = std::initializer_list<int> Counted::*;
inline const Counted* For(int number, Numbers which) {
    const auto row =
        std::ranges::find_if(All, [=](const Counted& one) { return std::ranges::count(one.*which, number) > 0; });
    return row == All.end() ? nullptr : &*row;
}
inline const Counted* ForTrophy(int number) { return For(number, &Counted::trophies); }
inline const Counted* ForGoal(int number) { return For(number, &Counted::goals); }

// The numbers of all trophies, or of all daily goals, that count a deed.
inline std::vector<int> Of(Deed deed, Numbers which) {
    std::vector<int> numbers;
    for (const Counted& one : All)
        if (one.deed == deed) numbers.insert(numbers.end(), one.*which);
    return numbers;
}
}  // namespace Deeds
