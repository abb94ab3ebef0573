#include "numbers/LevelReader.h"

#include <algorithm>
#include <utility>

#include "core/rules/KitchenItems.h"
#include "core/state/Pen.h"
#include "core/storage/GameDatabase.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/store/Log.h"
#include "numbers/KnownFoods.h"
#include "numbers/Menu.h"
#include "numbers/OrderDeck.h"

struct LevelReader::Hand {
    static constexpr LevelSetup& chosen = PenCase<LevelSetup>::pen;
};

namespace {
constexpr LevelSetup& Chosen = LevelReader::Hand::chosen;
constexpr LevelPace& Pace = Chosen.paceAtOpening;

const Field kNumbers[] = {
    {"Goal", &Chosen.isFinish},
    {"Hard", &Chosen.hardLevel},
    {"Seconds", &Pace.TIME_LEVEL},
    {"Customers", &Pace.CUS_NUM},
    {"Target", &Chosen.STAR1},
    {"ShortestGap", &Pace.ListTimeCusRandom[0]},
    {"LongestGap", &Pace.ListTimeCusRandom[1]},
    {"Patience", &Pace.TIME_CUS},
    {"OrderKinds", &Chosen.NUM_FOOD},
    {"PatienceBar", &Chosen.PercentTimeBar},
};
const Field kGrowing[] = {{"Target", &Chosen.STAR1}, {"Patience", &Pace.TIME_CUS}};
const Field kMenu[] = {{"FoodID1", &Chosen.FoodID1}, {"FoodID2", &Chosen.FoodID2}, {"FoodID3", &Chosen.FoodID3}};
const Field kOrders[] = {{"OrderKinds", &Chosen.NUM_FOOD}};

std::optional<Row> EveningOf(const Restaurant& restaurant, int level, int stars) {
    const std::string evenings =
        fmt::format("SELECT * FROM GamePlay{} WHERE LEVEL = ? AND Class = ?", restaurant.levels);
    return ConnectDB().Find(evenings, level, stars);
}

// Brings goal and patience step by step from those of an earlier evening to today's. A better kitchen earns more, so
// more is asked of it; but a player who comes back shall not find quite another evening. steps: how many levels or
// stars, of allSteps, were won meanwhile.
void ChangeFrom(const Row& before, int steps, int allSteps) {
    const auto onTheWay = [part = std::clamp(steps, 0, allSteps), allSteps](int from, int to) {
        return from + (to - from) * part / allSteps;
    };
    const int goal = before.Int("Target");
    Chosen.STAR1 = onTheWay(goal, Chosen.STAR1);
    if (GameSetting.LevelCoin() && steps < allSteps) Chosen.STAR1 = std::max(Chosen.STAR1 / 10 * 10, goal);
    // A new dish may need more patience, so that is there at once.
    Pace.TIME_CUS = std::max(Pace.TIME_CUS, onTheWay(before.Int("Patience"), Pace.TIME_CUS));
}

// A level that is played for another star has today's menu while the restaurant still grows, and a goal for today's
// kitchen.
void GrowWith(const Restaurant& restaurant, int level) {
    constexpr int kLevelsForADish = 4, kLeastStars = 10;
    const int next = GameConstan::GetLevelOpen();
    if (next <= level) return;
    constexpr const char* kByNow =
        "SELECT Since, Target, Patience FROM Growing WHERE Level = ? AND Class = ? AND Since <= ? ORDER BY Since DESC";
    const std::vector<Row> byNow = ConnectDB().All(kByNow, level, Chosen.Num_Class, next);
    if (restaurant.lastLevel < next) {
        const int levels = restaurant.CountLevels();
        const int before = PlayersWay::StarsInPassing(restaurant);  // these stars were won in the smaller kitchen
        // How many further stars a player has who wins them in their order.
        const int itsTurn = (Chosen.Num_Class - 2) * levels + level - restaurant.firstLevel;
        if (!byNow.empty())
            ChangeFrom(byNow[0], LevelStars::Of(restaurant) - levels - before, std::max(itsTurn - before, kLeastStars));
        return;
    }
    if (const auto latest = EveningOf(restaurant, next - 1, 1)) Fill(kMenu, *latest);
    if (Chosen.mood == "lesson") Chosen.mood = "steady";  // the lesson's dish comes to the menu later
    if (byNow.empty()) return;
    Fill(kGrowing, byNow[0]);
    if (byNow.size() > 1) ChangeFrom(byNow[1], next - byNow[0].Int("Since") + 1, kLevelsForADish);
}

// The foods that the player knows. Progress from another device has no list of them, and only tells which were
// upgraded.
Foods KnownIn(const Restaurant& restaurant) {
    if (const auto known = KnownFoods::In(restaurant)) return *known;
    Foods foods = 0;
    for (const KitchenItem& item : KitchenItems(restaurant))
        if (item.IsFood() && item.Bought() > 1) foods |= Product(item.product);
    return foods;
}

// The dishes that the player can cook already, though this evening's menu lacks them: in a newer version of the game
// the street may bring one of their ingredients later.
std::vector<const Dish*> KnownBeside(const Menu& menu, const Restaurant& restaurant) {
    const Foods tonight = menu.OpenFoods();
    const Foods known = KnownIn(restaurant) | tonight;
    std::vector<const Dish*> dishes;
    for (const Dish& dish : menu.dishes)
        if (dish.IsEverServed() && HasAll(known, dish.madeOf) && !HasAll(tonight, dish.madeOf)) dishes.push_back(&dish);
    return dishes;
}

// Puts dishes on the menu. Returns the kinds of orders that nobody could serve without them.
std::vector<int> Open(const std::vector<const Dish*>& dishes, const Menu& menu) {
    std::vector<int> kinds;
    for (int kind = 1; kind <= std::ssize(menu.kinds); ++kind)
        if (!menu.HasOpen(kind)) kinds.push_back(kind);
    for (const Dish* dish : dishes) {
        Chosen.FoodID1 = std::max(Chosen.FoodID1, dish->from[0]);
        Chosen.FoodID2 = std::max(Chosen.FoodID2, dish->from[1]);
        Chosen.FoodID3 = std::max(Chosen.FoodID3, dish->from[2]);
    }
    std::erase_if(kinds, [&menu](int kind) { return !menu.HasOpen(kind); });
    return kinds;
}

// Dishes that the player can cook stay on the menu. Guests want such a dish as often as the one that comes closest to
// it. If none does, the dish joins all orders that have room for it.
void KeepKnownDishes(const Restaurant& restaurant) {
    const Menu menu = Menu::Read(restaurant);
    const std::vector<const Dish*> kept = KnownBeside(menu, restaurant);
    std::vector<const Dish*> alone;
    for (const Dish* dish : kept) {
        if (const Dish* closest = menu.ClosestOpen(*dish))
            IndexFood->ShareOf(dish->code).atMost = IndexFood->ShareOf(closest->code).atMost;
        else alone.push_back(dish);
    }

    const std::vector<int> newKinds = Open(kept, menu);
    for (auto* orders : {&IndexFood->listOrderFood, &IndexFood->listOrderFoodSave})
        orders->insert(orders->end(), newKinds.begin(), newKinds.end());
    for (const Dish* dish : alone)
        for (const int kind : IndexFood->listOrderFood)
            IndexFood->ShareOf(dish->code).atMost +=
                static_cast<int>(std::ranges::count(menu.kinds[kind - 1], dish->course));
}
}  // namespace

bool LevelReader::LoadInfoGameplay(int idLevels, int idClass) {
    const Restaurant& restaurant = RestaurantOfLevel(idLevels);
    const std::optional<Row> level = EveningOf(restaurant, idLevels, idClass);
    if (!level) {
        Log::Error("GamePlay{} has no level {} of class {}", restaurant.levels, idLevels, idClass);
        return false;
    }
    Chosen = {EveningKind::ForStar, idLevels, idClass};
    Fill(kNumbers, *level);
    Fill(kMenu, *level);
    Chosen.mood = level->Text("Mood");
    if (Chosen.Num_Class > 1) GrowWith(restaurant, idLevels);

    IndexFood->Load(idLevels, Chosen.Num_Class);
    const int next = GameConstan::GetLevelOpen();
    if (restaurant.Has(next) && idLevels <= next) KeepKnownDishes(restaurant);
    Chosen.NUM_FOOD = std::clamp(Chosen.NUM_FOOD, 1, std::max(IndexFood->kinds, 1));
    if (Chosen.PercentTimeBar <= 0) Chosen.PercentTimeBar = 100;

    // Where customers are counted, they come in with a part of their patience gone. What is left of it lasts as long as
    // the database says.
    if (!GameSetting.LevelCoin()) Pace.TIME_CUS = Pace.TIME_CUS * 100 / Chosen.PercentTimeBar;
    return true;
}

void LevelReader::LoadAnew() {
    const bool isFree = GameSetting.costsNoHeart;
    LoadInfoGameplay(Chosen.Num_Levels, Chosen.Num_Class);
    Chosen.staysFree = isFree;
}

void LevelReader::LoadDecorating(int level) {
    LoadInfoGameplay(level, 1);
    static_cast<EveningKind&>(Chosen) = EveningKind::Decorating;
}

void LevelReader::LoadShop(int level, int stars) {
    LoadInfoGameplay(level, stars);
    Chosen.hasMood = false;
}

bool LevelReader::LoadWholeMenu(const Restaurant& restaurant) {
    const std::optional<Row> last = EveningOf(restaurant, restaurant.lastLevel, LevelStars::kMost);
    if (!last) return false;
    Fill(kMenu, *last);
    Fill(kOrders, *last);
    return true;
}

// A night takes place in the restaurant's last level. In the diner it is the level before, since a lesson chooses the
// orders of the last one.
bool LevelReader::LoadNight(const Restaurant& restaurant) {
    constexpr int kAllNight = 1000000;  // more guests than anybody can serve
    const int level = restaurant.lastLevel - (restaurant.id == GameSupport::BURGER ? 1 : 0);
    const LevelSetup before = std::exchange(Chosen, {EveningKind::Night, level});
    Chosen.isFinish = GoalTypes::kCoins;
    Chosen.STAR1 = 50;
    if (!LoadWholeMenu(restaurant)) {
        Chosen = before;
        return false;
    }
    *IndexFood = {};  // at night orders are drawn freely
    Pace = {.CUS_NUM = kAllNight, .TIME_CUS = 30, .ListTimeCusRandom = {3, 4}};
    return true;
}

void LevelReader::LoadInfoGamePlay1() {
    Chosen.Num_Levels = 1;  // also if the game database is missing
    LoadInfoGameplay(1, 1);
    Chosen.NumCard = 1;
}
