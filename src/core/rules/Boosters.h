// The boosters, a row for each. docs/adding.md tells how to add one.
#pragma once

#include <algorithm>
#include <array>
#include <cstddef>
#include <initializer_list>
#include <iterator>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/rules/WholeTable.h"

// In the order in which presents show the boosters.
enum class Booster { HappyHour, Lollipop, Groceries, NoBurning, DoubleCoins, FastCooking };

struct BoosterRow {
    enum Use { InPlay, ForEvening };  // once, in the middle of an evening; or switched on before it, for all of it

    Booster id;
    Use use;

    // What the player sees.
    std::string_view picture;  // in interface/icons
    const char* name;          // the keys of its texts: the booster's name, and what it does
    const char* text;
    const char* advice = nullptr;  // the words of the guest who recommends it before an evening
    const char* missed = nullptr;  // the cook's words, after an evening that it would have won

    // When the booster comes into the game.
    int level;                       // from this level on; before, presents bring coins in its place
    std::string_view lesson = {};    // the lesson that brings the booster. None: its level brings it without one
    std::string_view practice = {};  // the lesson in which the player uses one
    std::string_view tried = {};     // stored once its level was chosen. Only the account reads it

    // The booster's names in what is stored or sent. They can't change any more.
    const char* numbers;       // its column in the tables of the game's numbers
    std::string_view stock;    // how many the player has
    int stockAtFirst = 3;      // how many a new player has
    std::string_view onSale;   // the booster that is on sale
    const char* account;       // in the account's copy of the progress
    const char* mail;          // in a mail's presents
    std::string_view gemBook;  // the name of its purchases in the log of spent gems
    std::string_view counted;  // in the statistics: LOLLIPOP_EARNED
    std::string_view event;    // boost_store_lollipop_clicked
    std::string_view atNight;  // in the names of events of a night shift

    std::string Icon() const { return "interface/icons/" + std::string(picture); }
};

// clang-format off
inline constexpr BoosterRow Boosters[] = {
    {.id = Booster::HappyHour, .use = BoosterRow::InPlay,
     .picture = "happy-hour", .name = "happy-hour", .text = "happy-hour-does", .missed = "Tutorial88",
     .level = 10, .lesson = "TutorialBoostHappyHour", .practice = "TutorialBoostHappyHour",
     .numbers = "HappyHour", .stock = "BoostTimeCharacter", .onSale = "BoostIce",
     .account = "numberBoostHappyHour", .mail = "boost_ice",
     .gemBook = "Happy Hour", .counted = "HAPPY_HOUR", .event = "happyhour", .atNight = "happyHour"},

    {.id = Booster::Lollipop, .use = BoosterRow::InPlay,
     .picture = "lollipop", .name = "lollipop", .text = "lollipop-does", .missed = "Tutorial87",
     .level = 8, .lesson = "TutorialLevel8", .practice = "TutorialUseCake",
     .numbers = "Lollipop", .stock = "NumberCupcake", .stockAtFirst = 0, .onSale = "BoostCake",
     .account = "numberLolliPop", .mail = "boost_cake",
     .gemBook = "Lollipop", .counted = "LOLLIPOP", .event = "lollipop", .atNight = "lollipop"},

    {.id = Booster::Groceries, .use = BoosterRow::InPlay,
     .picture = "groceries", .name = "picnic-basket", .text = "picnic-basket-does",
     .level = 15, .lesson = "TutorialBoostGroceries", .practice = "TutorialBoostGroceries",
     .numbers = "Groceries", .stock = "BoostFastFood", .onSale = "BoostServeFast",
     .account = "numberBoostGroceries", .mail = "boost_serve",
     .gemBook = "Groceries", .counted = "GROSERY", .event = "groceries", .atNight = "grocery"},

    {.id = Booster::NoBurning, .use = BoosterRow::ForEvening,
     .picture = "no-burn", .name = "wonder-pan", .text = "wonder-pan-does", .advice = "Tutorial86",
     .missed = "needed-wonder-pan",
     .level = 12, .lesson = "TutorialLevel12", .tried = "startBoost1",
     .numbers = "NoBurning", .stock = "numberNotFire", .onSale = "Boost1",
     .account = "numberBoostPan", .mail = "boost_pan",
     .gemBook = "Teflon", .counted = "TEFLON", .event = "teflon", .atNight = "teflon"},

    {.id = Booster::DoubleCoins, .use = BoosterRow::ForEvening,
     .picture = "double-coins", .name = "golden-till", .text = "golden-till-does", .advice = "Tutorial84",
     .missed = "needed-golden-till",
     .level = 6, .lesson = "TutorialLevel6", .tried = "startBoost2",
     .numbers = "DoubleCoins", .stock = "numberDoubleCoin", .onSale = "Boost2",
     .account = "numberBoostOrganic", .mail = "boost_x2",
     .gemBook = "Money Maker", .counted = "MONEY_MAKER", .event = "moneymaker", .atNight = "moneymaker"},

    {.id = Booster::FastCooking, .use = BoosterRow::ForEvening,
     .picture = "fast-cooking", .name = "lightning-stove", .text = "lightning-stove-does", .advice = "Tutorial85",
     .level = 19, .lesson = "TutorialLevel19", .tried = "startBoost3",
     .numbers = "FastCooking", .stock = "numberFastCook", .onSale = "Boost3",
     .account = "numberBoostTefon", .mail = "boost_time",
     .gemBook = "Flash Fry", .counted = "FLASH_FRY", .event = "flashfry", .atNight = "flashfry"},
};
// clang-format on

constexpr const BoosterRow& About(Booster booster) { return Boosters[static_cast<std::size_t>(booster)]; }

std::vector<Booster> BoostersAsMet();  // ordered by the levels that bring them

constexpr bool HasAllItsNames(const BoosterRow& row) {
    const std::string_view names[] = {row.picture, row.stock, row.onSale, row.gemBook,
                                      row.counted, row.event, row.atNight};
    return row.name && row.text && row.numbers && row.account && row.mail &&
           std::ranges::none_of(names, &std::string_view::empty);
}
static_assert(IsWhole(Boosters), "a booster lacks its row, or the rows stand in another order than the words");
static_assert(std::ranges::all_of(Boosters, HasAllItsNames), "a booster lacks one of its names");

// Something for each booster. A booster that isn't named has nothing.
//     PerBooster<int> present = {{Booster::Lollipop, 2}};
//     present[Booster::Groceries] += 1;
template <class T>
class PerBooster {
public:
    constexpr PerBooster() = default;
    constexpr PerBooster(std::initializer_list<std::pair<Booster, T>> some) {
        for (const auto& [booster, value] : some) (*this)[booster] = value;
    }
    static constexpr PerBooster AllWith(const T& value) {
        PerBooster all;
        all.all_.fill(value);
        return all;
    }

    constexpr T& operator[](Booster booster) { return all_[static_cast<std::size_t>(booster)]; }
    constexpr const T& operator[](Booster booster) const { return all_[static_cast<std::size_t>(booster)]; }
    bool operator==(const PerBooster&) const = default;

private:
    std::array<T, std::size(Boosters)> all_{};
};
