#include "map/StreetTalk.h"

#include <fmt/format.h>

#include <algorithm>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "numbers/Menu.h"
#include "ui/localisation/LocalizationText.h"
#include "upgrades/Wares.h"

namespace {
// Each kind of evening has a little story of its own in a street, and goes on with it every time: first stars come
// first, then the second ones.
int Chapter(const Restaurant& restaurant) {
    const auto evenings = ConnectDB().Find(
        fmt::format("SELECT COUNT(*) FROM GamePlay{} WHERE Mood = ? AND (Class < ? OR (Class = ? AND Level <= ?))",
                    restaurant.levels),
        GameSetting.mood, GameSetting.Num_Class, GameSetting.Num_Class, GameSetting.Num_Levels);
    return evenings ? evenings->Int(0) : 0;
}

// The new food on tonight's menu. Empty: there is none, or so much that no line holds it.
std::string NewFood(const Restaurant& restaurant) {
    const Menu menu = Menu::Read(restaurant);
    std::vector<std::string> names;
    for (const Ware& ware : WaresOf(restaurant)) {
        if (!ware.item.IsFood()) continue;
        const Menu::Evening first = menu.FirstWith(Product(ware.item.product));
        if (first.level == GameSetting.Num_Levels && first.stars == GameSetting.Num_Class)
            names.push_back(LocalizationText::GetText(ware.NameKey()));
    }
    return names.size() == 1 ? names.front() : "";
}

// Also one made of foods that the kitchen has had for long.
bool BringsDish(const Restaurant& restaurant) {
    const auto menuOf = [&restaurant](const char* until) {
        const auto most =
            ConnectDB().Find(fmt::format("SELECT IFNULL(MAX(FoodID1), 0), IFNULL(MAX(FoodID2), 0), "
                                         "IFNULL(MAX(FoodID3), 0) FROM GamePlay{} WHERE Class < ? OR (Class = ? "
                                         "AND Level {} ?)",
                                         restaurant.levels, until),
                             GameSetting.Num_Class, GameSetting.Num_Class, GameSetting.Num_Levels);
        return most ? MenuStep{most->Int(0), most->Int(1), most->Int(2)} : MenuStep();
    };
    const bool isOpening = GameSetting.Num_Levels == restaurant.firstLevel && GameSetting.Num_Class == 1;
    return !isOpening && std::ranges::any_of(Menu::Read(restaurant).dishes,
                                             [before = menuOf("<"), now = menuOf("<=")](const Dish& dish) {
                                                 return dish.IsOn(now) && !dish.IsOn(before);
                                             });
}
}  // namespace

std::string StreetTalk::Tonight() {
    const Restaurant& restaurant = RestaurantOfLevel(GameSetting.Num_Levels);
    const std::string& mood = GameSetting.mood;
    if (const std::string food = NewFood(restaurant); !food.empty()) return LocalizationText::Format("new-food", food);
    if (BringsDish(restaurant)) return LocalizationText::GetText("mood-lesson");
    for (const std::string& key :
         {fmt::format("talk-{}-{}-{}", restaurant.place, mood, Chapter(restaurant)), fmt::format("mood-{}", mood)})
        if (LocalizationText::GetContent().contains(key)) return LocalizationText::GetText(key);
    return {};
}
