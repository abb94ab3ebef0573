/*
 * Checks reading from a small SQLite file that the fixture writes anew for each test and deletes
 * afterwards. Rows are looked up with values bound to the question marks, then read by column
 * number or name. What can't be read has to give the caller's fallback or an empty result, with a
 * single log message that names the file.
 */
#include <SQLiteCpp/SQLiteCpp.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <functional>

#include "engine/store/Database.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"

namespace {
namespace fs = std::filesystem;

class DatabaseTest : public testing::Test {
protected:
    DatabaseTest() {
        fs::create_directories(folder);
        SQLite::Database menu(folder / "menu.db", SQLite::OPEN_READWRITE | SQLite::OPEN_CREATE);
        menu.exec("CREATE TABLE Menu (Level INTEGER, Class INTEGER, Price REAL, Name TEXT, Tip)");
        menu.exec("INSERT INTO Menu VALUES (1, 1, 2.5, 'Burger', 7), (1, 2, -3.9, 'Cheese''burger', NULL)");
        menu.exec("INSERT INTO Menu VALUES (2, 1, 4, 'Soda', 1)");
    }
    ~DatabaseTest() override { fs::remove_all(folder); }

    // The process number keeps test programs that run at the same time out of each other's folder.
    const fs::path folder = fs::temp_directory_path() / ("database-test-" + std::to_string(getpid()));
};
}  // namespace

TEST_F(DatabaseTest, FindsRowsByBoundValues) {
    Database database(folder / "menu.db");
    ASSERT_TRUE(database.IsOpen());

    const auto row = database.Find("SELECT * FROM Menu WHERE Level = ? AND Class = ?", 1, 2);
    ASSERT_TRUE(row);
    EXPECT_EQ(row->Count(), 5);
    EXPECT_FLOAT_EQ(row->Real(2), -3.9f);
    // The fraction is cut off towards zero; rounding would give -4.
    EXPECT_EQ(row->Int(2), -3);
    EXPECT_EQ(row->Text("Name"), "Cheese'burger");

    EXPECT_TRUE(database.Find("SELECT * FROM Menu WHERE Name = ?", "Cheese'burger"));
    // The bound text is compared as a plain name. Pasted into the statement, its quote would end
    // the string and the condition 1 = 1 would match the whole table.
    EXPECT_FALSE(database.Find("SELECT * FROM Menu WHERE Name = ?", "' OR 1 = 1 --"));
    EXPECT_FALSE(database.Find("SELECT * FROM Menu WHERE Level = ?", 3));
    EXPECT_EQ(database.Find("SELECT Name FROM Menu WHERE Level = ? ORDER BY Class", 1)->Text(0), "Cheese'burger");

    std::string names;
    for (const Row& dish : database.All("SELECT * FROM Menu ORDER BY Price DESC")) names += dish.Text("Name") + ' ';
    EXPECT_EQ(names, "Soda Burger Cheese'burger ");
}

TEST_F(DatabaseTest, WhatIsMissingIsToldOnceAndLeavesTheFallback) {
    Database database(folder / "menu.db");
    const auto row = database.Find("SELECT * FROM Menu WHERE Level = 1 AND Class = 2");
    const struct {
        std::function<bool()> falls;
        const char* named;
    } cases[] = {
        {[&] { return row->Int(9, 6) == 6; }, "column 9"},
        {[&] { return row->Int(-1, 6) == 6; }, "column -1"},
        {[&] { return row->Int("Tipp", 6) == 6; }, "column Tipp"},
        {[&] { return row->Int("Tip", 6) == 6; }, "column Tip "},
        {[&] { return row->Int("Name", 6) == 6; }, "column Name"},
        {[&] { return row->Text("Price", "free") == "free"; }, "column Price"},
        {[&] { return !database.Find("SELECT * FROM Drinks WHERE Level = ?", 1); }, "Drinks"},
    };
    // Each lookup runs twice but may log just once. The fresh listener starts counting from zero
    // for each case. Column Tip exists but holds NULL here, and Name and Price hold a value of the
    // wrong kind, which counts as missing too.
    for (const auto& [falls, named] : cases) {
        Log::Listener log;
        EXPECT_TRUE(falls() && falls()) << named;
        ASSERT_EQ(log.messages.size(), 1u) << named;
        EXPECT_NE(log.messages[0].find("menu.db"), std::string::npos) << log.messages[0];
        EXPECT_NE(log.messages[0].find(named), std::string::npos) << log.messages[0];
    }
}

TEST_F(DatabaseTest, AFileThatCannotBeReadIsNamedAndHasNoRows) {
    ASSERT_TRUE(Files::Write(folder / "broken.db", std::string(5000, 'x')));
    // One file exists but is no database, the other doesn't exist. SQLite reads a file only when
    // it is first used, yet IsOpen must already be false after construction. The query that
    // follows may not add a second message.
    for (const char* name : {"broken.db", "missing.db"}) {
        Log::Listener log;
        Database database(folder / name);
        EXPECT_FALSE(database.IsOpen());
        EXPECT_FALSE(database.Find("SELECT * FROM Menu"));
        ASSERT_EQ(log.messages.size(), 1u) << name;
        EXPECT_NE(log.messages[0].find((folder / name).string()), std::string::npos) << log.messages[0];
    }
}
