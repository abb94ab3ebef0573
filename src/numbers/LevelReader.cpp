#include "numbers/LevelReader.h"

#include <algorithm>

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
const Field kGrowing[] = {{"Target", &Game.STAR1}, {"Patience", &Game.TIME_CUS}};
const Field kMenu[] = {{"FoodID1", &Game.FoodID1}, {"FoodID2", &Game.FoodID2}, {"FoodID3", &Game.FoodID3}};
const Field kOrders[] = {{"OrderKinds", &Game.NUM_FOOD}};

std::optional<Row> EveningOf(const Restaurant& restaurant, int level, int stars) {
    const std::string evenings =
        fmt::format("SELECT * FROM GamePlay{} WHERE LEVEL = ? AND Class = ?", restaurant.levels);
    return ConnectDB().Find(evenings, level, stars);
}

// Whoever comes for another star finds all that is on the menu by now. While the restaurant grows its kitchen can't do
// as much as it will, and less is asked.
void GrowWith(const Restaurant& restaurant, int level) {
    const int next = GameConstan::GetLevelOpen();
    if (next <= level || restaurant.lastLevel < next) return;
    if (const auto latest = EveningOf(restaurant, next - 1, 1)) Fill(kMenu, *latest);
    constexpr const char* kByNow =
        "SELECT Target, Patience FROM Growing WHERE Level = ? AND Class = ? AND Since <= ? ORDER BY Since";
    if (const auto byNow = ConnectDB().Find(kByNow, level, Game.Num_Class, next)) Fill(kGrowing, *byNow);
}
}  // namespace

bool LevelReader::LoadInfoGameplay(int idLevels) {
    const Restaurant& restaurant = RestaurantOfLevel(idLevels);
    const std::optional<Row> level = EveningOf(restaurant, idLevels, Game.Num_Class);
    if (!level) {
        Log::Error("GamePlay{} has no level {} of class {}", restaurant.levels, idLevels, Game.Num_Class);
        return false;
    }
    Fill(kNumbers, *level);
    Fill(kMenu, *level);
    Game.mood = level->Text("Mood");
    if (Game.Num_Class > 1) GrowWith(restaurant, idLevels);

    OrderDeck& deck = DeckOf(restaurant);
    deck.Load(idLevels, Game.Num_Class);
    Game.NUM_FOOD = std::clamp(Game.NUM_FOOD, 1, std::max(deck.kinds, 1));
    if (Game.PercentTimeBar <= 0) Game.PercentTimeBar = 100;

    // Where customers are counted they come in with a part of their patience gone, and still wait as long as it says.
    if (!Game.LevelCoin()) Game.TIME_CUS = Game.TIME_CUS * 100 / Game.PercentTimeBar;
    return true;
}

bool LevelReader::LoadWholeMenu(const Restaurant& restaurant) {
    const std::optional<Row> last = EveningOf(restaurant, restaurant.lastLevel, 1);
    if (!last) return false;
    Fill(kMenu, *last);
    Fill(kOrders, *last);
    return true;
}

void LevelReader::LoadInfoGamePlay1() {
    Game.Num_Levels = 1;
    Game.Num_Class = 1;
    Game.NumCard = 1;
    LoadInfoGameplay(1);
    MenuController::pasreData();
}
