#include "map/StreetTalk.h"

#include <fmt/format.h>

#include <algorithm>
#include <optional>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "events/goals/AchievementData.h"
#include "numbers/KnownFoods.h"
#include "numbers/Menu.h"
#include "numbers/OrderDeck.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/StarsToGo.h"
#include "upgrades/Wares.h"

namespace {
constexpr int kNear = 6;  // so few stars are worth counting

// The dish's name in the player's language. Empty: it has none, and is just "a new dish".
std::string NameOf(std::string dish) {
    std::ranges::replace(dish, ' ', '-');
    const auto& texts = LocalizationText::GetContent();
    const auto name = texts.find("dish-" + dish);
    return name == texts.end() ? "" : name->second;
}

// A dish that brings one new ingredient is called by the ingredient's name.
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

// The new dish on this evening's menu. Empty: all dishes have been there before.
std::string NewOnTheMenu(const Restaurant& restaurant) {
    const Menu menu = Menu::Read(restaurant);
    for (const Menu::Evening& evening : menu.Evenings()) {
        if (evening.level != GameSetting.Num_Levels || evening.stars != GameSetting.Num_Class) continue;
        // While the street grows, guests don't order all of its new dishes yet.
        for (const Dish& dish : menu.dishes)
            if (evening.Brings(dish) && IndexFood->HasOnTheMenu(dish))
                return OnTheMenu(NameOf(restaurant, dish, menu.NewFoods(evening) & menu.OpenFoods()));
    }
    return {};
}

// Something new that waits on the player's way.
struct Coming {
    int level = 0;     // the level that brings the new thing
    int before = 0;    // how many evenings come before that level; 0: the new thing is there now
    std::string mood;  // the mood of that level's evening; "lesson": it brings a dish
    std::string name;  // the name of the dish
};

// The last level of a street is its feast, for the first star as for the second.
Coming FeastOf(const Restaurant& restaurant, int before) {
    const bool isLast = restaurant.id == Restaurants.back().id;
    return {restaurant.lastLevel, before, isLast ? "jubilee" : "finale", ""};
}

// What a street's first stars bring from a level on: food, and then the feast.
std::optional<Coming> WithFirstStars(const Restaurant& restaurant, int from) {
    const Menu menu = Menu::Read(restaurant);
    for (const Menu::Evening& evening : menu.Evenings()) {
        if (evening.stars > 1) break;
        const int before = evening.level - GameConstan::GetLevelOpen();
        for (const Dish& dish : menu.dishes)
            if (evening.level >= from && evening.Brings(dish))
                return Coming{evening.level, before, "lesson", NameOf(restaurant, dish, menu.NewFoods(evening))};
        if (const Coming feast = FeastOf(restaurant, before);
            evening.level == feast.level && evening.mood == feast.mood)
            return feast;  // the diner's new dishes come with second stars
    }
    return {};
}

// Tells a newcomer what the coins are for: first how many levels are missing, then how many coins.
StreetTalk::Promise Toward(const Ware& wish) {
    const int before = wish.Next()->levelUnlock - GameConstan::GetLevelOpen();
    const std::string words = before > 0 ? LocalizationText::Format("coins-for-pan", before) : wish.News();
    return {words, "interface/icons/upgrade", before};
}

// The food that this level's second star brings. None, if the player has got that food from another level.
std::optional<Coming> KeptBackFor(int level) {
    const auto news = ConnectDB().Find(
        "SELECT Mood, Dishes, IFNULL(Text, '') AS Text, IFNULL(Id, 0) AS Food FROM SecondRound LEFT JOIN Products "
        "ON Products.Restaurant = SecondRound.Restaurant AND Product = New WHERE Level = ?",
        level);
    if (!news) return {};
    const auto known = KnownFoods::In(RestaurantOfLevel(level));
    if (const int food = news->Int("Food"); known && food != 0 && HasAll(*known, Product(food))) return {};
    const std::string food = news->Text("Text"), dishes = news->Text("Dishes");
    return Coming{level, 0, news->Text("Mood"),
                  food.empty() ? NameOf(dishes.substr(0, dishes.find(','))) : LocalizationText::GetText(food)};
}

// The next novelty that a second star brings, for a player who plays this level first and then goes on. If no food is
// left, it is the second feast.
std::optional<Coming> WithSecondStars(const Restaurant& restaurant, int level) {
    std::vector<int> levels = PlayersWay::LevelsFor(2, restaurant, level);
    const auto rest = std::stable_partition(levels.begin(), levels.end(), [level](int one) { return one == level; });
    for (int before = rest == levels.begin() ? 1 : 0; const int next : levels) {
        if (auto news = KeptBackFor(next)) {
            news->before = before;
            return news;
        }
        ++before;
    }
    if (std::ranges::find(levels, restaurant.lastLevel) == levels.end()) return {};
    return FeastOf(restaurant, static_cast<int>(levels.size()) - 1);
}

std::string NameOf(const Coming& news) {
    return news.name.empty() ? LocalizationText::GetText("coming-" + news.mood) : news.name;
}

std::string WordsFor(const Coming& news) {
    if (news.before > 0) return LocalizationText::Format("coming", news.before, NameOf(news));
    return news.mood == "lesson" ? OnTheMenu(news.name) : LocalizationText::GetText("mood-" + news.mood);
}
}  // namespace

// Names the chapter of tonight's story. Each kind of evening has a little story of its own in a street, and goes on
// with it every time: through the first stars, and then the second ones.
std::string StreetTalk::Chapter() {
    const auto evenings = ConnectDB().Find(
        fmt::format("SELECT COUNT(*) FROM GamePlay{} WHERE Mood = ? AND (Class < ? OR (Class = ? AND Level <= ?))",
                    GameSetting.ChosenRestaurant().levels),
        GameSetting.mood, GameSetting.Num_Class, GameSetting.Num_Class, GameSetting.Num_Levels);
    return fmt::format("{}-{}", GameSetting.mood, evenings ? evenings->Int(0) : 0);
}

std::string StreetTalk::Tonight() {
    const Restaurant& restaurant = GameSetting.ChosenRestaurant();
    if (std::string news = NewOnTheMenu(restaurant); !news.empty()) return news;
    if (GameSetting.Num_Class == 2 && GameSetting.mood == "lesson") {
        const auto news = KeptBackFor(GameSetting.Num_Levels);
        return news ? WordsFor(*news) : "";
    }
    for (const std::string& key :
         {fmt::format("talk-{}-{}", restaurant.place, Chapter()), fmt::format("mood-{}", GameSetting.mood)})
        if (LocalizationText::GetContent().contains(key)) return LocalizationText::GetText(key);
    return {};
}

// The words say how many levels are missing on the player's way on from this one. Who goes back while the street still
// grows hears where the new thing is.
StreetTalk::Promise StreetTalk::Ahead(int level) {
    if (level == 0) return {};
    if (const Ware* wish = FirstWish()) return Toward(*wish);
    if (level == PlayersWay::StarInPassing())
        return {LocalizationText::Format("star-in-passing", level), "interface/icons/star", 1};
    const Restaurant& here = RestaurantOfLevel(level);
    const int newest = Street::IsGrowing(here) ? GameConstan::GetLevelOpen() : 0;
    const std::optional<Coming> news = newest ? WithFirstStars(here, newest) : WithSecondStars(here, level);
    const PlayersWay::Gate gate = PlayersWay::NextGate();
    if (gate.MayOpen()) return {};  // an open gate is enough to look forward to
    // The figure speaks of gems only if they are near, and neither the gate nor anything new is.
    const bool isGateNear = gate.restaurant && gate.stars <= kNear;
    const auto prize = newest || isGateNear ? AchievementData::StarPrize() : AchievementData::ForStarsIn(here);
    if (prize.stars > 0 && prize.stars <= std::min(kNear, news ? news->before : kNear))
        return {LocalizationText::Format("stars-to-gems", prize.stars, prize.gems), "interface/icons/gem", prize.stars};
    if (gate.restaurant && (!news || (gate.levels <= 0 && gate.stars <= news->before)))
        return {StarsToGo("stars-to-go"), Street::Of(*gate.restaurant).Emblem(), gate.stars};
    if (!news) return {};
    const bool isAside = newest && level != newest;
    return {isAside ? LocalizationText::Format("coming-at", news->level, NameOf(*news)) : WordsFor(*news),
            "interface/moods/" + news->mood, news->before};
}

// What is still many stars away is no reason to play for one more.
std::string StreetTalk::WorthOfStar() {
    if (const int stars = PlayersWay::NextGate().stars; stars > 0 && stars <= kNear) return StarsToGo("stars-to-go");
    const auto prize = AchievementData::ForStarsIn(GameSetting.ChosenRestaurant());
    if (prize.stars > 0 && prize.stars <= kNear)
        return LocalizationText::Format("stars-to-gems", prize.stars, prize.gems);
    return LocalizationText::GetText(GameSetting.Num_Class == 2 ? "second-star-brings" : "third-star-brings");
}

// In a growing street there is only one sign, for the next novelty of first stars.
StreetTalk::Promise StreetTalk::OfSign(int level) {
    const Restaurant& here = RestaurantOfLevel(level);
    const std::optional<Coming> news = Street::IsGrowing(here)
                                           ? WithFirstStars(here, std::max(level, GameConstan::GetLevelOpen() + 1))
                                           : KeptBackFor(level);
    return news ? Promise{WordsFor(*news), "interface/moods/" + news->mood} : Promise{};
}
