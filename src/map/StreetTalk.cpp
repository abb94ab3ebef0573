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
#include "numbers/OrderDeck.h"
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

// As players know it. Empty: it is just a new dish to them.
std::string NameOf(std::string dish) {
    std::ranges::replace(dish, ' ', '-');
    const auto& texts = LocalizationText::GetContent();
    const auto name = texts.find("dish-" + dish);
    return name == texts.end() ? "" : name->second;
}

// A dish that is new for the sake of one food goes by the name of that.
std::string NameOf(const Restaurant& restaurant, const Dish& dish, Foods newFoods) {
    std::vector<std::string> names;
    for (const Ware& ware : WaresOf(restaurant))
        if (ware.item.IsFood() && (newFoods & Product(ware.item.product)))
            names.push_back(LocalizationText::GetText(ware.NameKey()));
    if (names.size() == 1) return names.front();
    constexpr const char* kDish =
        "SELECT Dish FROM Dishes JOIN Restaurants USING (Restaurant) WHERE Id = ? AND Code = ?";
    const auto row = ConnectDB().Find(kDish, static_cast<int>(restaurant.id), dish.code);
    return row ? NameOf(row->Text("Dish")) : "";
}

std::string OnTheMenu(const std::string& name) {
    return name.empty() ? LocalizationText::GetText("mood-lesson") : LocalizationText::Format("new-food", name);
}

// Empty: everything has been there before.
std::string NewOnTheMenu(const Restaurant& restaurant) {
    if (GameSetting.Num_Levels == restaurant.firstLevel && GameSetting.Num_Class == 1) return {};
    const Menu menu = Menu::Read(restaurant);
    const MenuStep before = MenuUntil(restaurant, "<"), now = MenuUntil(restaurant, "<=");
    // While the street grows, some of it has to wait.
    const OrderDeck& deck = DeckOf(restaurant);
    const auto dish = std::ranges::find_if(
        menu.dishes, [&](const Dish& one) { return deck.MayBeOrdered(one) && one.IsOn(now) && !one.IsOn(before); });
    if (dish == menu.dishes.end()) return {};
    return OnTheMenu(NameOf(restaurant, *dish, menu.UsedOn(now) & ~menu.UsedOn(before) & menu.OpenFoods()));
}

// Something new that waits on the player's way.
struct Coming {
    int levels = 0;    // until then; 0: it is there now
    std::string mood;  // of that evening; a lesson brings a dish
    std::string name;  // of the dish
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
        for (const Dish& dish : menu.dishes)
            if (before && ahead >= 0 && dish.IsOn(now) && !dish.IsOn(*before))
                return Coming{ahead, "lesson", NameOf(restaurant, dish, menu.UsedOn(now) & ~menu.UsedOn(*before))};
        if (row.Int("LEVEL") == restaurant.lastLevel) return FeastOf(restaurant, ahead);
        before = now;
    }
    return {};
}

// What this level's second star brings.
std::optional<Coming> KeptBackFor(int level) {
    const auto news = ConnectDB().Find(
        "SELECT Mood, Dishes, IFNULL(Text, '') AS Text FROM SecondRound LEFT JOIN Products "
        "ON Products.Restaurant = SecondRound.Restaurant AND Product = New WHERE Level = ?",
        level);
    if (!news) return {};
    const std::string food = news->Text("Text"), dishes = news->Text("Dishes");
    return Coming{0, news->Text("Mood"),
                  food.empty() ? NameOf(dishes.substr(0, dishes.find(','))) : LocalizationText::GetText(food)};
}

// What was kept back for second stars, and a second feast. Levels that have theirs lie no longer on the way.
std::optional<Coming> WithSecondStars(const Restaurant& restaurant, int level) {
    const bool isHere = LevelStars::Of(level) == 1;
    const int first = isHere ? level : LevelStars::NextWithout(2, level);
    int ahead = isHere ? 0 : 1;
    for (int next = first; next > 0; ++ahead) {
        if (auto news = KeptBackFor(next)) {
            news->levels = ahead;
            return news;
        }
        if (next == restaurant.lastLevel) return FeastOf(restaurant, ahead);
        next = LevelStars::NextWithout(2, next);
        if (next == first) break;
    }
    return {};
}

std::string NameOf(const Coming& news) {
    return news.name.empty() ? LocalizationText::GetText("coming-" + news.mood) : news.name;
}

std::string WordsFor(const Coming& news) {
    if (news.levels > 0) return LocalizationText::Format("coming", news.levels, NameOf(news));
    return news.mood == "lesson" ? OnTheMenu(news.name) : LocalizationText::GetText("mood-" + news.mood);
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
    if (GameSetting.Num_Class == 2 && GameSetting.mood == "lesson")
        if (const auto news = KeptBackFor(GameSetting.Num_Levels)) return WordsFor(*news);
    for (const std::string& key :
         {fmt::format("talk-{}-{}", restaurant.place, Chapter()), fmt::format("mood-{}", GameSetting.mood)})
        if (LocalizationText::GetContent().contains(key)) return LocalizationText::GetText(key);
    return {};
}

StreetTalk::Promise StreetTalk::Ahead(int level) {
    if (level == 0 || LevelStars::OnlyFirst(level)) return {};  // in the diner nearly every evening is a lesson
    const Restaurant& here = RestaurantOfLevel(level);
    const int newest = Street::IsGrowing(here) ? GameConstan::GetLevelOpen() : 0;
    const std::optional<Coming> news = newest ? WithFirstStars(here, newest) : WithSecondStars(here, level);
    const auto gate = std::ranges::find_if_not(Restaurants, Street::IsOpen);
    if (gate != Restaurants.end() && GameConstan::GetLevelOpen() >= gate->firstLevel) {
        const int missing = Street::Of(*gate).stars - GameConstan::GetStar();
        if (missing <= 0) return {};  // it can be opened now, and that is enough to look forward to
        if (!news || missing <= news->levels)
            return {LocalizationText::Format("stars-to-go", missing, LocalizationText::GetText(gate->name)),
                    Street::Of(*gate).Emblem()};
    }
    if (!news) return {};
    // Whoever goes back for more stars may do so as long as he likes: so he hears where it is, and not how soon.
    const bool isBack = level < newest;
    return {isBack ? LocalizationText::Format("coming-at", newest + news->levels, NameOf(*news)) : WordsFor(*news),
            "interface/moods/" + news->mood};
}

// In a growing street only one sign stands, for what first stars bring next. The feast's has another level of its own.
StreetTalk::Promise StreetTalk::OfSign(int level) {
    const Restaurant& here = RestaurantOfLevel(level);
    std::optional<Coming> news;
    if (Street::IsGrowing(here)) {
        const int next = GameConstan::GetLevelOpen() + 1;
        news = WithFirstStars(here, std::max(level, next));
        if (news) news->levels += std::max(level, next) - GameConstan::GetLevelOpen();
    } else {
        news = KeptBackFor(level);
    }
    return news ? Promise{WordsFor(*news), "interface/moods/" + news->mood} : Promise{};
}
