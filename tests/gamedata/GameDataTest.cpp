// The game database passes its own check, and the check finds a broken row of every kind.

#include <SQLiteCpp/SQLiteCpp.h>
#include <fmt/format.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <regex>
#include <set>

#include "Check.h"
#include "GameData.h"
#include "Show.h"

namespace fs = std::filesystem;

namespace {

// Builds the game database once from the text sources into a folder of its own and then tries it
// from several sides. CheckGameData gets the finished file as it is and in damaged copies.
// BuildGameData gets copies of the sources with a slip or an extra line, and has to refuse them or
// tell which evenings need playing anew. The suite's set-up must come first, since folder, built
// file and warnings are shared by the tests. They just read the built file and write their own
// results beside it under other names.
class GameDataTest : public testing::Test {
protected:
    // gtest calls this once before the first test, so one build serves the whole suite. What the
    // build returns is kept, as one test wants it empty and another takes it as the base of what
    // may be told.
    static void SetUpTestSuite() {
        folder = fs::temp_directory_path() / ("gamedata-test-" + std::to_string(::getpid()));
        fs::create_directories(folder);
        warnings = BuildGameData(GAMEDATA_SOURCES, Built());
    }
    static void TearDownTestSuite() { fs::remove_all(folder); }

    static fs::path Built() { return folder / "game.db"; }
    // Gives a fresh copy on each call, but at the same path, so a test may spoil it and the next
    // call wipes that out. A path from an earlier call then leads to the new copy.
    static fs::path CopyOfSources() {
        const fs::path sources = folder / "sources";
        fs::remove_all(sources);
        fs::copy(GAMEDATA_SOURCES, sources, fs::copy_options::recursive);
        // Gives the copy the same neighbour as the original has, a folder texts one step up. The
        // link outlives the copy, and making it a second time would throw.
        if (!fs::exists(folder / "texts"))
            fs::create_directory_symlink(fs::canonical(fs::path(GAMEDATA_SOURCES) / ".." / "texts"), folder / "texts");
        return sources;
    }
    static std::string Bytes(const fs::path& file) {
        std::ifstream in(file, std::ios::binary);
        return {std::istreambuf_iterator<char>(in), {}};
    }

    // Changes the first place where the text stands and leaves later ones alone. The assertion
    // ends just this helper, not the test that calls it. It comes before the file is opened for
    // writing, so a page without the text stays whole.
    static void Replace(const fs::path& file, const std::string& right, const std::string& wrong) {
        std::string text = Bytes(file);
        ASSERT_NE(text.find(right), std::string::npos) << right;
        std::ofstream(file) << text.replace(text.find(right), right.size(), wrong);
    }

    // Adds a line above that line of the table which begins with this number.
    static void AddLine(const fs::path& file, const std::string& table, int above, const std::string& line) {
        std::string text = Bytes(file);
        // The search for the number starts at the table's heading, so the same number in a table
        // further up isn't taken. Without the heading the inner find gives npos, the outer one
        // finds nothing either, and the assertion tells it. The space behind the number keeps 1
        // from matching 12.
        const size_t place = text.find(fmt::format("\n{} ", above), text.find("\n[" + table + "]\n"));
        ASSERT_NE(place, std::string::npos) << table << ", " << above;
        // The place found is the line break before that line, so the new line goes in one further
        // on and brings its own break.
        std::ofstream(file) << text.insert(place + 1, line + "\n");
    }
    // Adds a dish as the docs tell: with a free code, and before the last one of its course.
    static void AddDish(const fs::path& sources, const std::string& place, char course, const std::string& line) {
        // Both questions share this end. The first narrows it to one course and takes the last row
        // of it, the second asks for the highest code in the kitchen: with codes up to 12, the new
        // dish gets 13.
        const std::string ours = fmt::format("FROM Dishes WHERE Restaurant = '{}'", place);
        AddLine(sources / "kitchens" / (place + ".txt"), "Dishes",
                Today(fmt::format("Code {} AND Course = '{}' ORDER BY rowid DESC LIMIT 1", ours, course)),
                fmt::format("{}  {}  {}", Today("MAX(Code) + 1 " + ours), course, line));
    }

    // A number from today's game data. The query goes without its SELECT.
    static int Today(const std::string& query) {
        // The connection is a temporary that closes with the statement, so the shared file isn't
        // kept open. SQLiteCpp opens read-only by default, and a query that finds no row throws.
        return SQLite::Database(Built().string()).execAndGet("SELECT " + query).getInt();
    }

    // A street's evenings, by stars and levels, of which the build says that they have to be played anew.
    static std::set<std::pair<int, int>> Unplayed(const std::vector<std::string>& told, const std::string& place) {
        // From "2 stars: 31 to 33, 40" the first pattern takes the 2 and the rest of the line, the
        // second takes 31 with 33 and then 40 alone. That gives (2, 31), (2, 32), (2, 33) and (2,
        // 40). A dot doesn't match a line break, so one warning can hold a line for each number of
        // stars.
        const std::regex lines(R"((\d) stars?: (.*))"), ranges(R"((\d+)(?: to (\d+))?)");
        std::set<std::pair<int, int>> evenings;
        for (const std::string& warning : told) {
            if (!warning.starts_with("played/" + place + ".txt: ")) continue;
            for (std::sregex_iterator line(warning.begin(), warning.end(), lines), end; line != end; ++line) {
                // Has to be a named string, because the inner iterators point into it for as long
                // as they run.
                const std::string levels = line->str(2);
                for (std::sregex_iterator range(levels.begin(), levels.end(), ranges); range != end; ++range) {
                    const int first = std::stoi(range->str(1));
                    const int last = (*range)[2].matched ? std::stoi(range->str(2)) : first;
                    for (int level = first; level <= last; ++level) evenings.emplace(std::stoi(line->str(1)), level);
                }
            }
        }
        return evenings;
    }

    static inline fs::path folder;
    static inline std::vector<std::string> warnings;
};

// One way to break the finished database, and the fault that it must bring. Just the beginning of
// the fault is compared, so a row can stop before a number that is worked out from the game's data
// and may change with it.
struct Damage {
    const char* what;
    const char* sql;
    const char* fault;  // the beginning of the line that tells it
};

// Each row starts from an untouched copy, so rows don't build on one another. Some hit one cell,
// others a whole column: where all of UpgradeCakeShop costs 9000, the expected text leaves open
// which product is told. A new row has to break something that is right in the finished database.
const Damage kDamages[] = {
    {"a table is gone", "DROP TABLE MenuSushi", "MenuSushi: the table is missing"},
    {"a column is gone", "ALTER TABLE PriceNMT DROP COLUMN Continue1", "PriceNMT: there is no column Continue1"},
    {"an empty cell", "UPDATE GamePlayDonut SET Target = NULL WHERE LEVEL = 80 AND Class = 2",
     "GamePlayDonut, LEVEL 80 Class 2: Target is empty"},
    {"a word for a number", "UPDATE UpgradePizza SET Coins = 'many' WHERE IdProduct = 4 AND Rank = 2",
     "UpgradePizza, IdProduct 4 Rank 2: Coins holds many, which is no number"},
    {"a level is gone", "DELETE FROM GamePlaySubway WHERE LEVEL = 110 AND Class = 3",
     "GamePlaySubway, LEVEL 110 Class 3: the row is missing"},
    {"a level comes twice", "INSERT INTO MenuBurger SELECT * FROM MenuBurger WHERE Level = 2 AND Class = 1",
     "MenuBurger, Level 2 Class 1: the row is there twice"},
    {"a level of another restaurant", "UPDATE GamePlayBurger SET LEVEL = 16 WHERE LEVEL = 15 AND Class = 3",
     "GamePlayBurger, LEVEL 16 Class 3: Burgers has only levels 1 to 15"},

    {"a goal that nobody knows", "UPDATE GamePlayPizza SET Goal = 21 WHERE LEVEL = 170 AND Class = 1",
     "GamePlayPizza, LEVEL 170 Class 1: Goal is 21, at most 20"},
    {"more customers wanted than come",
     "UPDATE GamePlayBurger SET Target = Customers + 1 WHERE LEVEL = 4 AND Class = 1",
     "GamePlayBurger, LEVEL 4 Class 1: Target is "},
    {"more coins wanted than there are", "UPDATE GamePlayBurger SET Target = 5000 WHERE LEVEL = 1 AND Class = 1",
     "GamePlayBurger, LEVEL 1 Class 1: Target is 5000, at most"},
    {"a goal that one lost tip decides", "UPDATE GamePlayDonut SET Target = Earns + 10 WHERE LEVEL = 71 AND Class = 1",
     "GamePlayDonut, LEVEL 71 Class 1: Target is "},
    {"customers who arrive cross", "UPDATE GamePlayBurger SET PatienceBar = 50 WHERE LEVEL = 4 AND Class = 1",
     "GamePlayBurger, LEVEL 4 Class 1: PatienceBar is 50, at least 60"},
    {"a half-empty bar where coins count", "UPDATE GamePlayBurger SET PatienceBar = 80 WHERE LEVEL = 1 AND Class = 1",
     "GamePlayBurger, LEVEL 1 Class 1: PatienceBar is 80, at least 100"},
    {"gaps the wrong way round",
     "UPDATE GamePlayMexican SET LongestGap = ShortestGap / 2 WHERE LEVEL = 50 AND Class = 1",
     "GamePlayMexican, LEVEL 50 Class 1: LongestGap is "},
    {"a lesson without its goal", "UPDATE GamePlayBurger SET Goal = 1 WHERE LEVEL = 7 AND Class = 1",
     "GamePlayBurger, LEVEL 7 Class 1: the lesson about the clock needs a timed goal"},

    {"no breather after a hard evening", "UPDATE GamePlayBurger SET Hard = 1 WHERE LEVEL IN (13, 14) AND Class = 1",
     "GamePlayBurger, LEVEL 14 Class 1: a hard evening follows a hard one"},
    {"too much that is new", "UPDATE GamePlayCakeShop SET Goal = 13 WHERE LEVEL = 32 AND Class = 1",
     "GamePlayCakeShop, LEVEL 32 Class 1: goal 13 and something new in the kitchen start on the same evening"},

    {"an order that cannot be cooked", "UPDATE MenuMexican SET Kind15 = 1 WHERE Level = 41 AND Class = 1",
     "MenuMexican, Level 41 Class 1: order kind 15 wants a guacamole, which the kitchen does not make yet"},
    {"a dish that cannot be made", "UPDATE MenuDonut SET Dish9 = 2 WHERE Level = 100 AND Class = 1",
     "MenuDonut, Level 100 Class 1: sugared chocolate donut may be ordered, but the kitchen cannot make it"},
    {"dishes that run out", "UPDATE MenuCakeShop SET Dish11 = 0 WHERE Level = 16 AND Class = 1",
     "MenuCakeShop, Level 16 Class 1: "},
    {"an empty deck",
     "UPDATE MenuIceCream SET Kind1=0,Kind2=0,Kind3=0,Kind4=0,Kind5=0,Kind6=0,Kind7=0,Kind8=0,Kind9=0,"
     "Kind10=0,Kind11=0,Kind12=0,Kind13=0,Kind14=0,Kind15=0,Kind16=0 WHERE Level = 230 AND Class = 2",
     "MenuIceCream, Level 230 Class 2: nobody orders anything"},
    {"a lesson without its order", "UPDATE MenuBurger SET Kind6 = 0 WHERE Level = 3 AND Class = 1",
     "MenuBurger, Level 3 Class 1: the lesson's customer orders kind 6, which is not in the deck"},
    {"a lesson without its ingredient", "UPDATE GamePlaySushi SET FoodID1 = 1 WHERE LEVEL = 132",
     "GamePlaySushi, LEVEL 132 Class 1: the lesson of this level teaches the tuna roll with wasabi, which isn't on"},
    {"a lesson that comes too late", "UPDATE GamePlayMexican SET FoodID1 = 2 WHERE LEVEL = 41",
     "GamePlayMexican, LEVEL 41 Class 1: the lesson of this level teaches the burrito, but there is a rice burrito"},
    {"two ingredients at once", "UPDATE GamePlaySushi SET FoodID2 = 1 WHERE LEVEL BETWEEN 135 AND 138",
     "GamePlaySushi, LEVEL 135 Class 1: the menu grows by more than one thing"},
    {"an ingredient that is taken away", "UPDATE GamePlaySeafood SET FoodID2 = 0 WHERE LEVEL = 195",
     "GamePlaySeafood, LEVEL 195 Class 1: FoodID2 falls from 1 to 0"},
    {"half a kitchen for more stars", "UPDATE GamePlaySeafood SET FoodID2 = 0 WHERE LEVEL = 191 AND Class = 2",
     "GamePlaySeafood, LEVEL 191 Class 2: FoodID2 falls from 2 to 0"},
    {"the same evening again and again",
     "UPDATE GamePlayDonut SET Goal = 1, Mood = 'steady', Target = 1, PatienceBar = 100 WHERE Class = 2",
     "GamePlayDonut, LEVEL 81 Class 2: of the next 10 evenings, 0 differ from the 10 before"},

    {"a product without a step", "DELETE FROM UpgradeBurger WHERE IdProduct = 7 AND Rank = 3",
     "UpgradeBurger, IdProduct 7 Rank 3: the row is missing"},
    {"an upgrade that makes things worse", "UPDATE UpgradeBurger SET Value = 9 WHERE IdProduct = 1 AND Rank = 2",
     "UpgradeBurger, IdProduct 1 Rank 2: Value is 9 after "},
    {"an upgrade before its ingredient", "UPDATE UpgradeBurger SET UnlockLevel = 3 WHERE IdProduct = 10 AND Rank = 2",
     "UpgradeBurger, IdProduct 10 Rank 2: UnlockLevel is 3, at least 9"},
    {"a shop that nobody can afford", "UPDATE UpgradeCakeShop SET Coins = 9000", "UpgradeCakeShop, IdProduct"},
    {"an ingredient that never pays", "UPDATE UpgradePizza SET Coins = 9000 WHERE IdProduct = 5 AND Rank = 3",
     "UpgradePizza, IdProduct 5 Rank 3: peppers costs 9000 and has paid after "},
    {"gems for what coins buy for less",
     "UPDATE DecorateSeafood SET Coins = 0, Gems = 600 WHERE IdItem = 4 AND Rank = 1",
     "DecorateSeafood, IdItem 4 Rank 1: 600 gems are 15000 coins, but the finer one beside it costs "},
    {"a price in two currencies", "UPDATE DecorateSubway SET Gems = 5 WHERE IdItem = 3 AND Rank = 1",
     "DecorateSubway, IdItem 3 Rank 1: the price has to be coins or gems"},
    {"a decoration spot without its rows", "DELETE FROM DecorateCake WHERE IdItem = 4 AND Rank = 2",
     "DecorateCake, IdItem 4 Rank 2: the row is missing"},
    {"a stage that is reached at once", "UPDATE EndlessGameplayCream SET Goal = 0 WHERE Level = 1",
     "EndlessGameplayCream, Level 1: Goal is 0, at least 1"},

    {"a number the game counts on", "UPDATE SingleParams SET VideoLimit = 5 WHERE Level = 1",
     "SingleParams, Level 1: VideoLimit is 5, but the game counts on 3"},
    {"a booster for nothing", "UPDATE PriceBoost SET Lollipop = 0 WHERE Level = 2",
     "PriceBoost, Level 2: Lollipop is 0, at least 1"},
    {"chances that do not add up", "UPDATE LuckyBoxNew SET LollipopsChance = 50 WHERE Level = 1",
     "LuckyBoxNew, Level 1: the chances add up to"},
    {"chances in the wrong order", "UPDATE DailyTaskReward SET HappyHour = 10 WHERE Level = 4",
     "DailyTaskReward, Level 4: HappyHour is 10, at least "},
    {"a week that ends with little", "UPDATE DailyBonus SET Tickets = 1", "DailyBonus, Level 1: Coins1 are worth "},
    {"a slot that never wins", "UPDATE SpinWheel SET Weight = 0 WHERE Item = 'Gems'",
     "SpinWheel, Item Gems: Weight is 0"},
    {"a goal that nothing counts",
     "INSERT INTO DailyTask SELECT 60, Name, Shown, Gems, Coins, Boosters, Tickets, Count, "
     "Excludes, UnlockAt, Endless, Day FROM DailyTask WHERE ID = 2",
     "DailyTask, ID 60: nothing counts for it"},
    {"a goal that no day can reach", "UPDATE DailyTask SET Count = 500 WHERE ID = 22",
     "DailyTask, ID 22: \"Serve customers\" asks for 500, but the 10 evenings from level 1 on bring "},
    {"a goal before its booster", "UPDATE DailyTask SET UnlockAt = 10 WHERE ID = 16",
     "DailyTask, ID 16: UnlockAt is 10, at least 11"},
    {"a trophy that the whole game doesn't bring", "UPDATE Achivement SET Target3 = 2000 WHERE TypeAchievement = 22",
     "Achivement, TypeAchievement 22: Burgers served asks for 2000, but the whole game brings "},
    {"a beginner's day without a goal", "UPDATE DailyTask SET Excludes = '13,20' WHERE ID = 2",
     "DailyTask, ID 2: excludes goal 13, which has to stay open"},
    {"tiers that fall", "UPDATE Achivement SET Target2 = 1 WHERE TypeAchievement = 5",
     "Achivement, TypeAchievement 5: Target2 is 1, at least "},
};

// What somebody who writes in the text files may get wrong.
struct Slip {
    const char* file;
    // Has to stand in the file letter for letter, spaces included. The first place where it stands
    // is changed, so it must be long enough to pick the line that is meant.
    const char* right;
    const char* wrong;
    const char* told;
};

constexpr const char* kTaqueria = "kitchens/mexican.txt";  // taqueria.txt takes its place

// The kitchen rows are written for the test's own page, the others for the real sources, so a
// change of those numbers there has to be followed here. Many replacements are as long as the
// right text, which keeps the columns in line. The pickle row puts a whole line before the
// tortilla; the new line takes over the old one's number, so the expected place still holds.
const Slip kSlips[] = {
    {kTaqueria, "[Dishes]", "[Dishs]", "nobody reads a table [Dishs]"},
    {kTaqueria, "soda                                        soda", "soda soda",
     "6 cells in [Dishes], where its first line has 7"},
    {kTaqueria, "taco meat, tomato  ", "taco meat, tomatto ", "tomato taco is made of tomatto, which is no line of ["},
    {kTaqueria, "taco meat, tomato  ", "salad, taco meat   ", "tomato taco is made of the same as salad taco"},
    {kTaqueria, "5     T       0        3", "4     T       0        3", "Code 4 is taken by kitchens/mexican.txt:"},
    {kTaqueria, "5     T       0        3", "5     T       0        2",
     "tomato taco is on the menu from level 50 on, but tomato comes at 62"},
    {kTaqueria, "5     T       0        3", "99    T       0        3", "tomato taco needs another code"},
    {kTaqueria, "5     T       0        3", "5     K       0        3",
     "K is no course of [Courses]; there are B, T, G, S"},
    {kTaqueria, "salad              item50", "salad              corn  ", "salad has no name in the shop"},
    {kTaqueria, "places   -   -   -", "places   1   2   3", "burrito dishes gives places, which stand in P1 to P3"},
    {"restaurants.txt", "16     40", "15     40", "First is level 16 of cakeshop in core/rules/Restaurants.h"},
    {kTaqueria, "17  tortilla ", "18  pickle  item39  coins  2  4  9  -  -  -  49  15  0  17\n17  tortilla ",
     "UpgradeMexican, IdProduct 18 Rank 2: pickle would cost nothing"},
    {kTaqueria, "63     38 ", "70     43 ",
     "UpgradeMexican, IdProduct 16 Rank 2: sell it from level 67 on, at the latest: tomato costs "},
    {kTaqueria, "1      2      11 ", "1      2      4  ", "in strides of 4 some of the wave's"},
    {kTaqueria, "9     T       0        4 ", "9     T       0        5 ",
     "full taco never comes on the menu: FoodID2 ends at 4 in [SecondRound]"},
    {kTaqueria, "42     lesson  2        4 ", "42     lesson  2        3 ",
     "cheese is new at level 42, but no dish with it is on the menu there: salad cheese taco needs FoodIDs 0 4"},
    {kTaqueria, "60     lesson  2        4 ", "60     lesson  2        3 ",
     "FoodID2 falls from 4 to 3, but what is on the menu stays there"},
    {kTaqueria, "seconds  5   4   3   1   2   3   44 ", "seconds  5   3.5  3   1   2   3   44 ",
     "taco pans has 3.5 seconds"},
    {kTaqueria, "12    S ", "12th  S ", "Code in [Dishes] is \"12th\", but has to be a number"},
    {"evenings.txt", "regulars  9, 10 ", "regular   9, 10 ", "Guests are regular; there are anybody, regulars,"},
    {"evenings.txt", "regulars  9, 10 ", "regulars  9, 21 ", "21 is no goal of [GoalTypes]"},
    {"economy.txt", "HeartMinutes ", "HeartMinuts  ", "nobody reads a column HeartMinuts of [SingleParams]"},
    {"economy.txt", "HeartMinutes    30", "HeartMinutes    25", "SingleParams, Level 1: HeartMinutes is 25, but the"},
    {"decoration.txt", "2         1          1          0.05", "0         2          1          0.05",
     "DecorateBurger, IdItem 1 Rank 1: SkipGems is 0"},
};

}  // namespace

TEST_F(GameDataTest, EveryGoalWasPlayedForItsEvening) { EXPECT_EQ(warnings, std::vector<std::string>{}); }

// The ground for the damage cases: if the untouched file already had faults, one of them could
// pass for the fault that a damage should bring.
TEST_F(GameDataTest, FinishedDatabaseHasNoFaults) { EXPECT_EQ(CheckGameData(Built()), std::vector<std::string>{}); }

TEST_F(GameDataTest, CheckNamesTableRowAndReason) {
    for (const Damage& damage : kDamages) {
        SCOPED_TRACE(damage.what);
        const fs::path broken = folder / "broken.db";
        fs::copy_file(Built(), broken, fs::copy_options::overwrite_existing);
        // Needs write access, which isn't the default. The temporary closes the file at the end of
        // the statement, so the change is complete before the check opens it.
        SQLite::Database(broken.string(), SQLite::OPEN_READWRITE).exec(damage.sql);

        const std::vector<std::string> faults = CheckGameData(broken);
        // One damage can bring several faults, so it is enough that one of them begins as
        // expected.
        const bool isTold = std::any_of(faults.begin(), faults.end(),
                                        [&](const std::string& fault) { return fault.starts_with(damage.fault); });
        EXPECT_TRUE(isTold) << "expected: " << damage.fault << "\ngot: " << testing::PrintToString(faults);
    }
}

TEST_F(GameDataTest, ASlipInATextIsToldWithItsLine) {
    for (const Slip& slip : kSlips) {
        const fs::path sources = CopyOfSources();
        // The test's page replaces the one in the copy, so these rows don't depend on what the
        // real page says. It must be in place before the text is read.
        fs::copy_file(fs::path(GAMEDATA_SOURCES) / "../../tests/gamedata/taqueria.txt", sources / kTaqueria,
                      fs::copy_options::overwrite_existing);
        const std::string text = Bytes(sources / slip.file);
        const size_t place = text.find(slip.right);
        ASSERT_NE(place, std::string::npos) << slip.right;
        std::ofstream(sources / slip.file) << std::string(text).replace(place, std::strlen(slip.right), slip.wrong);

        const auto line = std::count(text.begin(), text.begin() + static_cast<long>(place), '\n') + 1;
        const std::string expected = slip.file + (":" + std::to_string(line)) + ": " + slip.told;
        try {
            BuildGameData(sources, folder / "slip.db");
            ADD_FAILURE() << "nobody minds " << slip.wrong;
        } catch (const std::runtime_error& faults) {
            EXPECT_NE(std::string(faults.what()).find(expected), std::string::npos) << expected << "\n"
                                                                                    << faults.what();
        }
    }
}

// One line makes a dish, and guests fancy it like the others of its course. But the goals of its street were found
// without it. The two dishes here have no meat, so their kitchens can't make them, and the game will never have them.
TEST_F(GameDataTest, ANewDishIsOrderedLikeItsNeighbours) {
    // place names the page and the value of Restaurant, street the end of the table names. beside
    // is the code of the dish to compare with, and line is what follows code and course in the new
    // row.
    constexpr struct {
        const char* place;
        const char* street;
        int beside;
        char course;
        const char* line;
    } kDishes[] = {{"burger", "Burger", 4, 'B', "3  0  0  bun, bacon  bacon bun"},
                   {"mexican", "Mexican", 6, 'T', "0  4  0  taco shell, cheese  cheese shell"}};
    for (const auto& [place, street, beside, course, line] : kDishes) {
        const fs::path sources = CopyOfSources();
        // Asks the same question of the same old database as AddDish does, so it arrives at the
        // same code. That code also names the new dish's column in the menu.
        const int code = Today(fmt::format("MAX(Code) + 1 FROM Dishes WHERE Restaurant = '{}'", place));
        AddDish(sources, place, course, line);
        // The build has to go through and yet warn, because with one more dish the evenings of
        // this street are no longer those that were played.
        EXPECT_FALSE(Unplayed(BuildGameData(sources, folder / "dish.db"), place).empty()) << line;

        SQLite::Database database((folder / "dish.db").string());
        // Sums over the evenings that offer the neighbour. If the neighbour has 400 there, the new
        // dish may have 300 to 500. Without such an evening both sums are NULL and read as 0, and
        // 0 / 0 is near no number, so the expectation fails.
        SQLite::Statement shares(
            database,
            fmt::format("SELECT SUM(Dish{0}), SUM(Dish{1}) FROM Menu{2} WHERE Dish{1} > 0", code, beside, street));
        ASSERT_TRUE(shares.executeStep());
        EXPECT_NEAR(shares.getColumn(0).getDouble() / shares.getColumn(1).getDouble(), 1, 0.25) << line;
    }
}

// What one kitchen cooks must not change another street. In its own street, goals don't count any more where the
// evening has changed.
TEST_F(GameDataTest, ANewIngredientMovesNoOtherStreet) {
    constexpr int kFirst = 16, kLast = 40;
    const fs::path sources = CopyOfSources(), page = sources / "kitchens/cakeshop.txt", grown = folder / "grown.db";
    // The new lesson takes the first level after those in SecondRound, and below it the next free
    // FoodID1. Both are asked of the finished database, so the test moves along when the kitchen
    // grows.
    const int from = Today("MAX(Level) + 1 FROM SecondRound WHERE Restaurant = 'cakeshop'");
    const int step = Today("MAX(FoodID1) + 1 FROM GamePlayCakeShop");
    // The blank line ends the table above, so the new line becomes that table's last one. The
    // replaced text includes the heading's beginning, which is therefore put back behind it.
    Replace(page, "\n\n[WaveEntry",
            fmt::format("\n{}  lesson  {}  1  0  quince  quince cake\n\n[WaveEntry", from, step));
    AddDish(sources, "cakeshop", 'K', fmt::format("{}  0  0  sponge, chocolate icing, quince  quince cake", step));
    const int products = Today("MAX(Id) FROM Products WHERE Restaurant = 'cakeshop'");
    AddLine(page, "Products", products,
            fmt::format("{}  quince  item21  coins  4  8  18  -  -  -  40  30  0  15", products + 1));
    // Expected are the street's old warnings, the two-star evenings from the new lesson on, and
    // all evenings with three stars. The sets have to be equal, so a further warning, for one star
    // say, fails the test just as one that doesn't come.
    std::set<std::pair<int, int>> others = Unplayed(warnings, "cakeshop");
    for (int level = from; level <= kLast; ++level) others.emplace(2, level);
    for (int level = kFirst; level <= kLast; ++level) others.emplace(3, level);
    // This build also writes grown.db, which the rest of the test reads.
    EXPECT_EQ(Unplayed(BuildGameData(sources, grown), "cakeshop"), others);

    SQLite::Database database(grown.string());
    database.exec("ATTACH '" + Built().string() + "' AS before");
    const auto count = [&](const std::string& query) {
        return database.execAndGet("SELECT COUNT(*) " + query).getInt();
    };
    for (const char* place : {"Burger", "Mexican", "Donut", "Subway", "Sushi", "Pizza", "Seafood", "IceCream"})
        for (const char* table : {"GamePlay", "Menu", "Upgrade"}) {
            const std::string name = std::string(table) + place;
            // EXCEPT leaves those rows of the grown table that the old one doesn't have in just
            // the same form. One changed cell is enough for a row to stay, so 0 means that none
            // was altered or added.
            EXPECT_EQ(count("FROM (SELECT * FROM " + name + " EXCEPT SELECT * FROM before." + name + ")"), 0) << name;
        }
    EXPECT_EQ(count(fmt::format("FROM Growing WHERE Level BETWEEN {} AND {}", from, kLast)), 0);
    // No coin goal of this street may ask for less than half of what its evening earns: with Earns
    // at 800, a Target of 399 would be counted, 400 not.
    EXPECT_EQ(count("FROM GamePlayCakeShop JOIN GoalTypes USING (Goal) WHERE GoalTypes.Target = 'coins' AND "
                    "GamePlayCakeShop.Target < Earns / 2"),
              0);
}

// A player who comes for another star knows the kitchen, so every other evening has to have something else about it.
TEST_F(GameDataTest, FurtherStarsHaveNoTwoPlainEveningsInARow) {
    SQLite::Database database(Built().string());
    // The pattern has no % in front, so EndlessGameplayCream stays out. The outer query remains
    // open while the inner one runs, which SQLite allows on one connection.
    for (SQLite::Statement street(database, "SELECT name FROM sqlite_master WHERE name LIKE 'GamePlay%'");
         street.executeStep();) {
        const std::string plain =
            fmt::format("(SELECT LEVEL, Class FROM {} WHERE Class > 1 AND Mood IN ('steady', 'breather', 'lesson'))",
                        street.getColumn(0).getString());
        // Pairs levels that follow each other within the same number of stars, so the step from
        // one star to the next doesn't count. Each pair found is a failure; its first two columns
        // are today's level and stars.
        for (SQLite::Statement pair(database,
                                    fmt::format("SELECT * FROM {0} AS today JOIN {0} AS before ON "
                                                "before.Class = today.Class AND before.LEVEL = today.LEVEL - 1",
                                                plain));
             pair.executeStep();)
            ADD_FAILURE() << "level " << pair.getColumn(0).getInt() << " - " << pair.getColumn(1).getInt();
    }
}

TEST_F(GameDataTest, SameSourcesGiveTheSameBytes) {
    const fs::path again = folder / "again.db";
    BuildGameData(GAMEDATA_SOURCES, again);
    // Compared outside EXPECT_EQ, which would print both databases in full when they differ.
    EXPECT_TRUE(Bytes(Built()) == Bytes(again));
}

TEST_F(GameDataTest, FailedBuildLeavesTheOldFile) {
    const fs::path sources = CopyOfSources();
    const fs::path target = folder / "kept.db";
    // This is no database, so a single write to the file would show. The stream closes with the
    // statement, before the build looks at the target.
    std::ofstream(target) << "yesterday's file";
    std::string economy = Bytes(sources / "economy.txt");
    // 18 is the length of the text looked for: 12 letters, 4 spaces and 2 digits. If the text
    // isn't there, find gives npos and replace throws, so the test can't go on with sources that
    // have no mistake in them.
    economy.replace(economy.find("HeartMinutes    30"), 18, "HeartMinutes    99");
    std::ofstream(sources / "economy.txt") << economy;

    EXPECT_THROW(BuildGameData(sources, target), std::runtime_error);
    EXPECT_TRUE(Bytes(target) == "yesterday's file");
    // Nothing half-written may be left beside the target either.
    EXPECT_FALSE(fs::exists(target.string() + ".new"));
}

TEST_F(GameDataTest, LevelIsShownInWords) {
    const std::string level = DescribeLevel(Built(), 3, 1);
    // The words may stand anywhere in the description and in any order.
    for (const char* words : {"Level 3, 1 star, Burgers", "lettuce", "burger + burger + soda", "cheeseburger"}) {
        EXPECT_NE(level.find(words), std::string::npos) << words << " is missing in\n" << level;
    }
}
