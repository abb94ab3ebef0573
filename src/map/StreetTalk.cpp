#include "map/StreetTalk.h"

#include <fmt/format.h>

#include <algorithm>
#include <optional>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/state/Streets.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "numbers/Menu.h"
#include "ui/localisation/LocalizationText.h"
#include "upgrades/Wares.h"

namespace {
// How far the menu has grown by the evenings before this one, or with it.
MenuStep MenuUntil(const Restaurant& restaurant, const char* isBefore) {
    const auto most = ConnectDB().Find(
        fmt::format("SELECT IFNULL(MAX(FoodID1), 0), IFNULL(MAX(FoodID2), 0), IFNULL(MAX(FoodID3), 0) FROM GamePlay{} "
                    "WHERE Class < ? OR (Class = ? AND Level {} ?)",
                    restaurant.levels, isBefore),
        GameSetting.Num_Class, GameSetting.Num_Class, GameSetting.Num_Levels);
    return most ? MenuStep{most->Int(0), most->Int(1), most->Int(2)} : MenuStep();
}

// Its name, if it is one. Empty: it is none, or there are several.
std::string OnlyFoodIn(const Restaurant& restaurant, Foods foods) {
    std::vector<std::string> names;
    for (const Ware& ware : WaresOf(restaurant))
        if (ware.item.IsFood() && (foods & Product(ware.item.product)))
            names.push_back(LocalizationText::GetText(ware.NameKey()));
    return names.size() == 1 ? names.front() : "";
}

// The new food by its name, if it is one; else that there is a new dish. Empty: everything has been there before.
std::string NewOnTheMenu(const Restaurant& restaurant) {
    if (GameSetting.Num_Levels == restaurant.firstLevel && GameSetting.Num_Class == 1) return {};
    const Menu menu = Menu::Read(restaurant);
    const MenuStep before = MenuUntil(restaurant, "<"), now = MenuUntil(restaurant, "<=");
    // While the street grows, some of it has to wait.
    const std::string food = OnlyFoodIn(restaurant, menu.UsedOn(now) & ~menu.UsedOn(before) & menu.UsedTonight());
    if (!food.empty()) return LocalizationText::Format("new-food", food);
    const auto isNew = [&](const Dish& dish) { return dish.IsOnTonight() && dish.IsOn(now) && !dish.IsOn(before); };
    return std::ranges::any_of(menu.dishes, isNew) ? LocalizationText::GetText("mood-lesson") : "";
}

// Something new that waits on the player's way.
struct Coming {
    int levels = 0;    // until then; 0: it is there now
    std::string mood;  // of that evening; a lesson brings a dish
    std::string food;  // its name, if the dish is new for the sake of one
};

// The last evening of a street is its feast, each time anew.
Coming FeastOf(const Restaurant& restaurant, int ahead) {
    const bool isLast = restaurant.id == Restaurants.back().id;
    return {ahead, isLast ? "jubilee" : "finale", ""};
}

// A street's first stars bring food, and then its feast.
std::optional<Coming> WithFirstStars(const Restaurant& restaurant, int level) {
    const Menu menu = Menu::Read(restaurant);
    std::optional<MenuStep> before;
    for (const Row& row : ConnectDB().All(
             fmt::format("SELECT LEVEL, Mood, FoodID1, FoodID2, FoodID3 FROM GamePlay{} WHERE Class = 1 ORDER BY LEVEL",
                         restaurant.levels))) {
        MenuStep now{row.Int("FoodID1"), row.Int("FoodID2"), row.Int("FoodID3")};
        if (before) std::ranges::transform(now, *before, now.begin(), std::ranges::max);
        const int ahead = row.Int("LEVEL") - level;
        const auto isNew = [&](const Dish& dish) { return dish.IsOn(now) && !dish.IsOn(*before); };
        if (before && ahead >= 0 && std::ranges::any_of(menu.dishes, isNew))
            return Coming{ahead, "lesson", OnlyFoodIn(restaurant, menu.UsedOn(now) & ~menu.UsedOn(*before))};
        if (row.Int("LEVEL") == restaurant.lastLevel) return FeastOf(restaurant, ahead);
        before = now;
    }
    return {};
}

// What was kept back for second stars, and a second feast. Levels that have theirs lie no longer on the way.
std::optional<Coming> WithSecondStars(const Restaurant& restaurant, int level) {
    constexpr const char* kKeptBack =
        "SELECT Mood, IFNULL(Text, '') AS Text FROM SecondRound LEFT JOIN Products ON Products.Restaurant = "
        "SecondRound.Restaurant "
        "AND Product = New WHERE Level = ?";
    const bool isHere = LevelStars::Of(level) == 1;
    const int first = isHere ? level : LevelStars::NextWithout(2, level);
    int ahead = isHere ? 0 : 1;
    for (int next = first; next > 0; ++ahead) {
        if (const auto news = ConnectDB().Find(kKeptBack, next)) {
            const std::string food = news->Text("Text");
            return Coming{ahead, news->Text("Mood"), food.empty() ? "" : LocalizationText::GetText(food)};
        }
        if (next == restaurant.lastLevel) return FeastOf(restaurant, ahead);
        next = LevelStars::NextWithout(2, next);
        if (next == first) break;
    }
    return {};
}

std::string WordsFor(const Coming& news) {
    if (news.levels > 0)
        return LocalizationText::Format(
            "coming", news.levels, news.food.empty() ? LocalizationText::GetText("coming-" + news.mood) : news.food);
    return news.food.empty() ? LocalizationText::GetText("mood-" + news.mood)
                             : LocalizationText::Format("new-food", news.food);
}
}  // namespace

// Each kind of evening has a little story of its own in a street, and goes on with it every time: first stars come
// first, then the second ones.
std::string StreetTalk::Chapter() {
    const auto evenings = ConnectDB().Find(
        fmt::format("SELECT COUNT(*) FROM GamePlay{} WHERE Mood = ? AND (Class < ? OR (Class = ? AND Level <= ?))",
                    RestaurantOfLevel(GameSetting.Num_Levels).levels),
        GameSetting.mood, GameSetting.Num_Class, GameSetting.Num_Class, GameSetting.Num_Levels);
    return fmt::format("{}-{}", GameSetting.mood, evenings ? evenings->Int(0) : 0);
}

std::string StreetTalk::Tonight() {
    const Restaurant& restaurant = RestaurantOfLevel(GameSetting.Num_Levels);
    if (std::string news = NewOnTheMenu(restaurant); !news.empty()) return news;
    for (const std::string& key :
         {fmt::format("talk-{}-{}", restaurant.place, Chapter()), fmt::format("mood-{}", GameSetting.mood)})
        if (LocalizationText::GetContent().contains(key)) return LocalizationText::GetText(key);
    return {};
}

StreetTalk::Promise StreetTalk::Ahead(int level) {
    if (LevelStars::OnlyFirst(level)) return {};  // nearly every evening is a lesson there
    const Restaurant& here = RestaurantOfLevel(level);
    const std::optional<Coming> news =
        Street::IsGrowing(here) ? WithFirstStars(here, level) : WithSecondStars(here, level);
    const auto gate = std::ranges::find_if_not(Restaurants, Street::IsOpen);
    if (gate != Restaurants.end() && GameConstan::GetLevelOpen() >= gate->firstLevel) {
        const int missing = Street::Of(*gate).stars - GameConstan::GetStar();
        if (missing <= 0) return {};  // it can be opened now, and that is enough to look forward to
        if (!news || missing <= news->levels)
            return {LocalizationText::Format("stars-to-go", missing, LocalizationText::GetText(gate->name)),
                    Street::Of(*gate).Emblem()};
    }
    return news ? Promise{WordsFor(*news), "interface/moods/" + news->mood} : Promise{};
}
