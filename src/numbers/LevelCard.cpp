/*
 * Writes a level as lines of plain text. LevelCard first has the level loaded, since Goal, Rules
 * and the lists of orders and dishes read what that leaves in GameSetting and IndexFood. FoodNames
 * adds the words from the game database.
 */
#include "numbers/LevelCard.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <map>
#include <sstream>
#include <utility>
#include <vector>

#include "core/storage/GameDatabase.h"
#include "numbers/LevelReader.h"
#include "numbers/OrderDeck.h"

namespace {
using Words = std::vector<std::string>;

// The names that the game database has for a restaurant's food. Players never read them; they see pictures.
class FoodNames {
public:
    // The text in the column Restaurant is the key for all later queries. Without a row for the
    // restaurant, title and courses stay empty.
    explicit FoodNames(const Restaurant& restaurant) {
        const auto own = ConnectDB().Find("SELECT Title, Restaurant FROM Restaurants WHERE Id = ?", int{restaurant.id});
        if (!own) return;
        title = own->Text("Title");
        key_ = own->Text("Restaurant");
        for (const Row& course : ConnectDB().All("SELECT Course, Name FROM Courses WHERE Restaurant = ?", key_))
            courses_[course.Text("Course")] = course.Text("Name");
    }

    std::string Order(int kind) {
        const auto row =
            ConnectDB().Find("SELECT Courses FROM OrderKinds WHERE Restaurant = ? AND Kind = ?", key_, kind);
        Words order;
        // Each letter stands for a course, so two letters give two names with a plus between them.
        // An unknown letter adds an empty name to the map, which is why this method can't be
        // const. A missing row gives an empty text.
        for (const char course : row ? row->Text("Courses") : "") order.push_back(courses_[{course}]);
        return fmt::format("{}", fmt::join(order, " + "));
    }

    // Everything that the kitchen can make in this level: code, name, ingredients.
    std::vector<Row> Dishes() const {
        // All three thresholds must be reached: with 2, 1, 0 in GameSetting, a dish that needs 2,
        // 1, 1 is left out.
        return ConnectDB().All(
            "SELECT Code, Dish, MadeOf FROM Dishes "
            "WHERE Restaurant = ? AND FoodID1 <= ? AND FoodID2 <= ? AND FoodID3 <= ?",
            key_, GameSetting.FoodID1, GameSetting.FoodID2, GameSetting.FoodID3);
    }

    std::string title;

private:
    std::string key_;
    std::map<std::string, std::string> courses_;
};

std::string Goal() {
    // The timer is asked first, so a timed level names its seconds and not its number of
    // customers. Without timer or coins, a target of 12 and 15 customers give "12 served customers
    // of 15".
    std::string goal = fmt::format("{} {}", GameSetting.STAR1, GameSetting.LevelCoin() ? "coins" : "served customers");
    if (GameSetting.LevelTimer()) return goal + fmt::format(" in {} seconds", GameSetting.paceAtOpening.TIME_LEVEL);
    if (GameSetting.LevelCoin()) return goal + fmt::format(" from {} customers", GameSetting.paceAtOpening.CUS_NUM);
    return goal + fmt::format(" of {}", GameSetting.paceAtOpening.CUS_NUM);
}

Words Rules() {
    Words rules;
    if (GameSetting.LevelNoBurn()) rules.emplace_back("nothing burns");
    if (GameSetting.LevelNoTrash()) rules.emplace_back("nothing is thrown away");
    if (GameSetting.LevelNoCusMove()) rules.emplace_back("nobody leaves hungry");
    return rules;
}
}  // namespace

std::string LevelCard(int level, int stars) {
    if (!LevelReader::LoadInfoGameplay(level, stars)) return {};

    const Restaurant& restaurant = RestaurantOfLevel(level);
    FoodNames names(restaurant);
    std::string card = fmt::format("{}, level {}, {}{}\n\n", names.title, level, std::string(stars, '*'),
                                   GameSetting.hardLevel == 1 ? ", hard" : "");
    const auto line = [&card](const char* title, const std::string& text) {
        // An empty text drops the line with its title, so a level without rules shows no "Rules".
        if (!text.empty()) card += fmt::format("  {:<12}{}\n", title, text);
    };

    line("Goal", Goal());
    line("Rules", fmt::format("{}", fmt::join(Rules(), ", ")));
    const auto [shortest, longest] = GameSetting.paceAtOpening.ListTimeCusRandom;
    line("Customers", fmt::format("one every {:.1f} to {:.1f} seconds, who waits for {}", shortest, longest,
                                  GameSetting.paceAtOpening.TIME_CUS));
    // Where customers are counted, the loader has stretched TIME_CUS: a patience of 40 with a bar
    // of 80 is shown as 50, and 80 % of that is 40 again.
    if (GameSetting.PercentTimeBar < 100)
        line("", fmt::format("and comes with {} % of that left", GameSetting.PercentTimeBar));

    const char* title = "Orders";
    for (int kind = 1; kind <= IndexFood->kinds; ++kind) {
        const auto copies = std::ranges::count(IndexFood->listOrderFoodSave, kind);
        // The exchange happens only when a line is written, so the first order that occurs gets
        // the title and the later ones a blank.
        if (copies > 0) line(std::exchange(title, ""), fmt::format("{:>2} x {}", copies, names.Order(kind)));
    }
    title = "Dishes";
    Words kitchen;
    for (const Row& dish : names.Dishes()) {
        const int atMost = IndexFood->ShareOf(dish.Int("Code")).atMost;
        if (atMost > 0) line(std::exchange(title, ""), fmt::format("{:>2} x {}", atMost, dish.Text("Dish")));
        std::istringstream madeOf(dish.Text("MadeOf"));
        // Cuts at commas and skips the blanks before each word. Ingredients of dishes with a share
        // of 0 are listed too, each one once and in the order they first appear.
        for (std::string ingredient; std::getline(madeOf >> std::ws, ingredient, ',');)
            if (!std::ranges::count(kitchen, ingredient)) kitchen.push_back(ingredient);
    }
    line("Kitchen", fmt::format("{}", fmt::join(kitchen, ", ")));
    return card;
}
