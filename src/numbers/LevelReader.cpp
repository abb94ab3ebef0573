#include "numbers/LevelReader.h"

#include <algorithm>
#include <array>

#include "core/rules/GoalTypes.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Log.h"
#include "numbers/MenuController.h"
#include "numbers/OrderDeck.h"

namespace {
constexpr GameSettingRecord& Game = GameSetting;

const Field kNumbers[] = {
    {"Goal", &Game.isFinish},
    {"Hard", &Game.hardLevel},
    {"Seconds", &Game.TIME_LEVEL},
    {"Customers", &Game.CUS_NUM},
    {"Target", &Game.STAR1},
    {"ShortestGap", &Game.ListTimeCusRandom[0]},
    {"LongestGap", &Game.ListTimeCusRandom[1]},
    {"Patience", &Game.TIME_CUS},
    {"OrderKinds", &Game.NUM_FOOD},
    {"PatienceBar", &Game.PercentTimeBar},
};
const Field kMenu[] = {{"FoodID1", &Game.FoodID1}, {"FoodID2", &Game.FoodID2}, {"FoodID3", &Game.FoodID3}};

std::array<int, 3> MenuOf(const Restaurant& restaurant, int level) {
    const std::string menu = fmt::format(
        "SELECT FoodID1, FoodID2, FoodID3 FROM GamePlay{} WHERE LEVEL = ? AND Class = 1", restaurant.levels);
    const std::optional<Row> row = ConnectDB().Find(menu, level);
    return row ? std::array{row->Int(0), row->Int(1), row->Int(2)} : std::array<int, 3>{};
}

// Second and third stars are for whoever has won the whole street. Before, one must know the menu, and where coins
// count the kitchen can't earn as much yet.
bool IsReadyFor(const LevelReader::Evening& evening, const Restaurant& restaurant) {
    const int lastWon = GameConstan::GetLevelOpen() - 1;
    if (lastWon < restaurant.firstLevel || restaurant.lastLevel <= lastWon) return true;
    const std::string goals =
        fmt::format("SELECT Goal FROM GamePlay{} WHERE LEVEL = ? AND Class = ?", restaurant.levels);
    const std::optional<Row> row = ConnectDB().Find(goals, evening.level, evening.stars);
    const GoalType* goal = row ? GoalTypes::Of(row->Int(0)) : nullptr;
    return goal && goal->target != GameSupport::COIN &&
           MenuOf(restaurant, lastWon) == MenuOf(restaurant, restaurant.lastLevel);
}
}  // namespace

// More stars have evenings of their own, with the whole menu. Whoever comes for them too early finds one of the
// evenings that they have won lately, and is asked for more. Neither the level's own nor the very last ones, though:
// nobody wants last night's again.
LevelReader::Evening LevelReader::EveningFor(int level, int stars) {
    constexpr int kLately = 6;  // evenings: older ones ask too little
    constexpr int kPlain = 2;   // the street's first, when there was little on the menu
    const Restaurant& restaurant = RestaurantOfLevel(level);
    const Evening own{level, stars, "Target"};
    if (stars == 1 || IsReadyFor(own, restaurant)) return own;
    const int lastWon = GameConstan::GetLevelOpen() - 1;
    const int won = lastWon - restaurant.firstLevel + 1;
    const int fresh = std::min(won / 4, 4);
    const int choice = std::clamp(won - fresh - kPlain, 1, kLately);
    const int newest = lastWon - fresh;
    const int found = newest - level % choice;
    const int another = newest - (level + 1) % choice;
    return {found == level ? another : found, 1, stars == 2 ? "TwoStars" : "ThreeStars"};
}

bool LevelReader::LoadInfoGameplay(int idLevels) {
    constexpr int kAgain = 85;  // percent of the patience that guests had the first time
    const Restaurant& restaurant = RestaurantOfLevel(idLevels);
    const Evening tonight = EveningFor(idLevels, Game.Num_Class);
    OrderDeck& deck = DeckOf(restaurant);
    deck.Load(tonight.level, tonight.stars);

    const std::string levels = fmt::format("SELECT * FROM GamePlay{} WHERE LEVEL = ? AND Class = ?", restaurant.levels);
    const std::optional<Row> level = ConnectDB().Find(levels, tonight.level, tonight.stars);
    if (!level) {
        Log::Error("GamePlay{} has no level {} of class {}", restaurant.levels, idLevels, Game.Num_Class);
        return false;
    }
    Fill(kNumbers, *level);
    // An evening from some days ago: what came to the kitchen since isn't boxed up again, and what was new then isn't
    // now.
    const bool isOlder = tonight.level < GameConstan::GetLevelOpen() && tonight.stars < Game.Num_Class;
    Game.mood = level->Text("Mood");
    if (isOlder) Game.TIME_CUS = Game.TIME_CUS * kAgain / 100;
    if (isOlder && (Game.mood == "opening" || Game.mood == "lesson")) Game.mood.clear();
    const auto latest = isOlder ? ConnectDB().Find(levels, GameConstan::GetLevelOpen() - 1, 1) : std::nullopt;
    Fill(kMenu, latest ? *latest : *level);
    if (const int target = level->Int(tonight.target); target > 0) Game.STAR1 = target;
    Game.NUM_FOOD = std::clamp(Game.NUM_FOOD, 1, std::max(deck.kinds, 1));
    if (Game.PercentTimeBar <= 0) Game.PercentTimeBar = 100;

    // Where customers are counted they come in with a part of their patience gone, and still wait as long as it says.
    if (!Game.LevelCoin()) Game.TIME_CUS = Game.TIME_CUS * 100 / Game.PercentTimeBar;
    return true;
}

void LevelReader::LoadInfoGamePlay1() {
    Game.Num_Levels = 1;
    Game.Num_Class = 1;
    Game.NumCard = 1;
    LoadInfoGameplay(1);
    MenuController::pasreData();
}
