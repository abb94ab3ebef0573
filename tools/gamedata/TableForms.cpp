/*
 * Keeps the layout of each table as a short line of names and unfolds these lines into columns
 * when a form is first asked for. The order in a line is the order in the database, so a change
 * within a line moves what follows it. FormOf is the way in. From the form it gives, a reader of
 * texts takes the columns to be filled, whoever creates a table takes all of them with their gaps,
 * and a check of the database takes their names.
 */
#include "TableForms.h"

#include <map>
#include <sstream>

namespace {

// Names in a row: "Combo3:5" are three columns, "Title*" holds words, "-" is a gap, "~Menu" doesn't ship.
std::vector<Column> ColumnsIn(const std::string& names) {
    std::vector<Column> columns;
    std::istringstream text(names);
    for (std::string name; text >> name;) {
        // The marks come off before the name is looked at, star first, so that both can stand on
        // one name: "~Menu*" becomes Menu, which holds words and isn't shipped.
        const bool isWords = name.back() == '*';
        if (isWords) name.pop_back();
        const bool isShipped = name.front() != '~';
        if (!isShipped) name.erase(0, 1);
        const size_t colon = name.find(':');
        if (name == "-") {
            // Gaps need names too, as a table can't have two columns of the same name. The place
            // makes them differ, counted from 0 after ranges are unfolded: in IAP, the three gaps
            // behind StarterHeartSeconds are Gap13, Gap14 and Gap15.
            columns.push_back({.name = "Gap" + std::to_string(columns.size()), .isGap = true});
        } else if (colon == std::string::npos) {
            columns.push_back({.name = name, .isWords = isWords, .isShipped = isShipped});
        } else {
            // "Combo3:5" splits at its first digit: "Combo" is repeated, stoi reads 3 from "3:5"
            // and stops at the colon, and 5 comes from behind it. That gives Combo3, Combo4 and
            // Combo5. A name with digits but no colon, such as Dish8, has been taken as it is
            // above.
            const size_t digits = name.find_first_of("0123456789");
            const int last = std::stoi(name.substr(colon + 1));
            for (int i = std::stoi(name.substr(digits)); i <= last; ++i)
                columns.push_back({name.substr(0, digits) + std::to_string(i), isWords});
        }
    }
    return columns;
}

// A line of the list below, as it is typed. Most tables have no second row; their empty text
// unfolds into no columns, which is how others tell that there is none.
struct Written {
    const char* table;
    const char* columns;
    const char* secondRow = "";
};

// clang-format off
constexpr Written kTables[] = {
    // A restaurant
    {"Restaurants", "Id Restaurant* Title* First Last Tables* Decoration* Endless*"},
    {"KitchenPrices", "Restaurant* Pays Begins Grows FirstTool LastTool Decoration"},
    {"Curves", "Restaurant* Evening* Pressure Seconds Patience Dishes Spread Gaps Again"},
    {"MenuSteps", "Restaurant* Level FoodID1:3 New*"},
    {"SecondRound", "Restaurant* Level Mood* FoodID1:3 New* Dishes*"},
    {"WaveEntry", "Restaurant* Class Place Stride Asked*"},
    {"Wishes", "Restaurant* Level Mood* Goal Order Why*"},
    {"SettledGoals", "Restaurant* Level Class Goal Target Why*"},
    {"SettledArrivals", "Restaurant* Level Class Gap Why*"},
    {"Habits", "Restaurant* Order Often Why*"},
    {"UnsuitedGoals", "Restaurant* Goal Instead"},
    {"UnsuitedMoods", "Restaurant* Mood* Class"},
    {"Courses", "Restaurant* Course* Name* Taps Station*"},
    {"Dishes", "Restaurant* Code Course* FoodID1:3 MadeOf* Dish*"},
    {"OrderKinds", "Restaurant* Kind Courses*"},
    {"Products", "Restaurant* Id Product* Gives* V1:3 P1:3 Opens Evenings Gems Advice Text*"},
    {"PlayedCurves", "Restaurant* Evening* Pressure Seconds Patience Dishes Spread"},
    {"Played", "Restaurant* Level Class Target Patience Goal Mood* Menu*"},
    {"Growing", "Restaurant* Level Class Since Target Patience ~Menu*"},

    // An evening
    {"GoalTypes", "Goal Target* Limit* NoBurn NoBin NobodyLeaves From"},
    {"Moods", "Mood* Pressure Patience Seconds Dishes Guests* Goals* Rules Asks Bar Hard Clock Second* First"},
    {"Wave", "Since Mood*"},
    {"StarClasses", "Class TapFirst TapLast Begins Lasts Pressure Patience Asks Coins* Customers*"},
    {"DecorationPrices", "IdItem Rank Evenings Gems SkipGems GemChance FullCoins BurgerHours Hours Coins"},
    {"GiftBoxDecorate", "IdRestaurant Coins Gems HappyHour Lollipop Groceries NoBurning DoubleCoins FastCooking HeartHours"},
    {"EndlessStages", "Level Pressure Seconds Patience Burn Vips"},
    {"EndlessPrizes", "Level Evenings Gems HappyHour Lollipop Groceries Tickets Percent"},

    // Prices
    {"SingleParams", "Level - ComboSeconds HeartMinutes VideoWait VideoLimit Combo3:5 - SkipGems - - Snow - - - ExchangeRate",
                     "Level - - - - ComingSoonTaps"},
    {"GameConstant", "Level MovedCoins MovedGems EndlessGems EndlessCoins VipEntry* PrivateVip*"},
    {"NewVersion", "Level Notice* Force* Version*"},
    {"IAP", "Level Gems1:6 StarterCoins StarterGems StarterHappyHours StarterLollipops StarterGroceries StarterHeartSeconds "
            "- - - BigJarCoins",
            "Level Price1:3 JarPrice - - Price4 - Price5 - Price6 - StarterPrice StarterSalePrice"},
    {"IAPBundles", "Type Gems DoubleCoins NoBurning FastCooking Lollipop HappyHour Groceries Tickets"},
    {"TimeOfferStarterPack", "Level On - Monday Tuesday Wednesday Thursday Friday Saturday Sunday Start Countdown"},
    {"PriceBoost", "Level HappyHour Lollipop Groceries NoBurning FastCooking DoubleCoins Ticket Heart"},
    {"PriceNMT", "Level - - - - - Continue1:5 SecondChance1:5"},
    {"TimeBurnItem", "Level Burger Others"},
    {"CoinsGems", "Pack* Coins Gems"},

    // Gifts and goals
    {"PresentsGrow", "IdRestaurant Percent"},
    {"LuckyBoxNew", "Level FewGems ManyGems - Coins - Booster Lollipops HappyHours Groceries",
                    "Level FewGemsChance ManyGemsChance CoinsChance BoosterChance - - LollipopsChance HappyHoursChance "
                    "GroceriesChance"},
    {"RewardFreeCoinGem", "Level ConnectGems LikeGems PinterestGems InstagramGems InviteCoins LikeCoins PinterestCoins "
                          "InstagramCoins"},
    {"DailyRewardIAP", "Level Coins Gems HappyHour Lollipop Groceries NoBurning DoubleCoins FastCooking SalePercent"},
    {"DailyTaskReward", "Level - Coins Gems HappyHour Lollipop Groceries NoBurning DoubleCoins FastCooking"},
    {"QuestWeekend", "Level Coins Gems Lollipop NoBurning DoubleCoins FastCooking HeartSeconds"},
    {"SpinWheel", "Item* Spin Amount PriceGem Weight"},
    {"DailyBonus", "Level Coins1:2 Lollipops DoubleCoins HappyHours Groceries Tickets"},
    {"DailyHappiness", "Type Title* Coins Gems Seconds"},
    {"MISSION", "Name* Text* Coins XP Progress Target Finished"},
    {"Cupcake", "Level Batch UpgradeGems Hours"},
    {"DailyTask", "ID Name* Shown Gems Coins Boosters Tickets Count Excludes* UnlockAt Endless Day*"},
    {"Achivement", "TypeAchievement Name* - Target1:3 Gems1:3 Shown1:3"},

    // What the guests of each evening order. All…: the whole course; Dish…: one of its dishes; Kind…: copies in the deck
    {"MenuBurger", "Level Class - AllB Dish1:5 Dish8 - Kind1:7"},
    {"MenuCakeShop", "Level Class - AllK Dish1:14 - Kind1:16"},
    {"MenuMexican", "Level Class - AllB Dish1:2 - AllT Dish3:9 Dish13 Dish12 - Kind1:19"},
    {"MenuDonut", "Level Class - AllV Dish1:5 AllC Dish6:12 - Kind1:19"},
    {"MenuSubway", "Level Class - AllW Dish1:7 Dish9 Dish8 Dish10 - Kind1:21"},
    {"MenuSushi", "Level Class - AllR Dish1:16 - AllP Dish33:35 Kind1:12"},
    {"MenuPizza", "Level Class - AllZ Dish1:14 - Kind1:15"},
    {"MenuSeafood", "Level Class - AllF Dish1:4 - AllL Dish5:10 - Kind1:18"},
    {"MenuIceCream", "Level Class - AllW Dish1:3 - AllC Dish4:7 - Kind1:16"},
};
// clang-format on

std::map<std::string, TableForm> FormsByName() {
    std::map<std::string, TableForm> forms;
    // The name is the key, so a table belongs into the list once; a second line of the same name
    // would replace the first.
    for (const Written& one : kTables) forms[one.table] = {ColumnsIn(one.columns), ColumnsIn(one.secondRow)};
    return forms;
}

}  // namespace

// A text file gives the values of both rows in one, so the second row's columns follow the
// first's. For SingleParams that adds just ComingSoonTaps behind ExchangeRate, once the gaps are
// gone.
std::vector<Column> TableForm::Filled() const {
    std::vector<Column> filled = columns;
    // Each second row starts with Level, which the first row has already, so it is skipped. An
    // empty one has nothing to skip, and a step beyond its end would be an error.
    filled.insert(filled.end(), secondRow.begin() + (secondRow.empty() ? 0 : 1), secondRow.end());
    std::erase_if(filled, &Column::isGap);
    return filled;
}

// Columns that only the second row names are not among these.
std::vector<std::string> TableForm::Names() const {
    std::vector<std::string> names;
    for (const Column& column : columns) names.push_back(column.name);
    return names;
}

// Null for a table that isn't in the list. The forms are built at the first call and never change
// afterwards, so the pointer stays good until the program ends and may be kept.
const TableForm* FormOf(const std::string& table) {
    static const std::map<std::string, TableForm> forms = FormsByName();
    const auto found = forms.find(table);
    return found == forms.end() ? nullptr : &found->second;
}
