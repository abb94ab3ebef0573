#include "numbers/LevelReader.h"

#include <algorithm>

#include "core/storage/GameDatabase.h"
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
    {"FoodID1", &Game.FoodID1},
    {"FoodID2", &Game.FoodID2},
    {"FoodID3", &Game.FoodID3},
    {"PatienceBar", &Game.PercentTimeBar},
};
}  // namespace

bool LevelReader::LoadInfoGameplay(int idLevels) {
    const Restaurant& restaurant = RestaurantOfLevel(idLevels);
    OrderDeck& deck = DeckOf(restaurant);
    deck.Load(idLevels, Game.Num_Class);

    const std::string levels = fmt::format("SELECT * FROM GamePlay{} WHERE LEVEL = ? AND Class = ?", restaurant.levels);
    const std::optional<Row> level = ConnectDB().Find(levels, idLevels, Game.Num_Class);
    if (!level) {
        Log::Error("GamePlay{} has no level {} of class {}", restaurant.levels, idLevels, Game.Num_Class);
        return false;
    }
    Fill(kNumbers, *level);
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
