#include "map/StreetTalk.h"

#include <fmt/format.h>

#include <algorithm>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/LevelStars.h"
#include "numbers/Menu.h"
#include "ui/localisation/LocalizationText.h"
#include "upgrades/Wares.h"

namespace {
constexpr int kSoon = 5;  // levels

// How far the menu has grown by the evenings before this one, or with it.
MenuStep MenuUntil(const Restaurant& restaurant, const char* isBefore) {
    const auto most = ConnectDB().Find(
        fmt::format("SELECT IFNULL(MAX(FoodID1), 0), IFNULL(MAX(FoodID2), 0), IFNULL(MAX(FoodID3), 0) FROM GamePlay{} "
                    "WHERE Class < ? OR (Class = ? AND Level {} ?)",
                    restaurant.levels, isBefore),
        GameSetting.Num_Class, GameSetting.Num_Class, GameSetting.Num_Levels);
    return most ? MenuStep{most->Int(0), most->Int(1), most->Int(2)} : MenuStep();
}

// The new food by its name, if it is one; else that there is a new dish. Empty: everything has been there before.
std::string NewOnTheMenu(const Restaurant& restaurant) {
    if (GameSetting.Num_Levels == restaurant.firstLevel && GameSetting.Num_Class == 1) return {};
    const Menu menu = Menu::Read(restaurant);
    const MenuStep before = MenuUntil(restaurant, "<"), now = MenuUntil(restaurant, "<=");
    // While the street grows, some of it has to wait.
    const Foods foods = menu.UsedOn(now) & ~menu.UsedOn(before) & menu.UsedTonight();
    std::vector<std::string> names;
    for (const Ware& ware : WaresOf(restaurant))
        if (ware.item.IsFood() && (foods & Product(ware.item.product)))
            names.push_back(LocalizationText::GetText(ware.NameKey()));
    if (names.size() == 1) return LocalizationText::Format("new-food", names.front());
    const auto isNew = [&](const Dish& dish) { return dish.IsOnTonight() && dish.IsOn(now) && !dish.IsOn(before); };
    return std::ranges::any_of(menu.dishes, isNew) ? LocalizationText::GetText("mood-lesson") : "";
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

std::string StreetTalk::MoreStars(int level) {
    std::string food;
    int comes = 0;
    for (const Ware& ware : WaresOf(RestaurantOfLevel(level))) {
        const int first = ware.StillToCome().level;
        if (first == 0 || (comes > 0 && first >= comes)) continue;
        food = LocalizationText::GetText(ware.NameKey());
        comes = first;
    }
    if (comes == level) return LocalizationText::Format("new-food", food);
    const auto news = ConnectDB().Find("SELECT Mood FROM SecondRound WHERE Level = ?", level);
    if (news && LevelStars::Of(level) == 1) return LocalizationText::GetText("mood-" + news->Text("Mood"));
    const bool isSoon = comes > 0 && comes - level <= kSoon;
    return isSoon ? LocalizationText::Format("more-stars-food", food) : LocalizationText::GetText("more-stars");
}
