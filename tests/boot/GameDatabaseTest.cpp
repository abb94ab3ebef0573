/*
 * Checks which database file the game opens and how one is taken out of the package. Each test
 * file carries one number in its table Mark, so reading that number back tells which file was
 * used. The first test leads ConnectDB from the packaged file to a fetched one and back again. The
 * second calls TakeOut on the same copy path again and again, so its steps rely on what the step
 * before left there.
 */
#include <gtest/gtest.h>

#include "core/storage/GameDatabase.h"
#include "engine/store/Log.h"
#include "tests/boot/Numbers.h"

namespace fs = std::filesystem;

class GameDatabaseTest : public Numbers {
protected:
    // A small file of numbers, known by its one.
    fs::path Make(const std::string& name, int number) const {
        fs::create_directories(folder);
        const fs::path file = folder / name;
        SQLite::Database(file, SQLite::OPEN_READWRITE | SQLite::OPEN_CREATE)
            .exec(fmt::format("CREATE TABLE Mark (Number INTEGER); INSERT INTO Mark VALUES ({})", number));
        return file;
    }
    // Cut to half its length, the file still exists and isn't empty, so only a look inside can
    // tell that it is broken.
    fs::path MakeDamaged(const std::string& name) const {
        const fs::path file = Make(name, 0);
        fs::resize_file(file, fs::file_size(file) / 2);
        return file;
    }
    // Gives 0 when there is no row, which is why the sound files are marked 1 or 2.
    static int MarkOf(Database& numbers) {
        const auto mark = numbers.Find("SELECT * FROM Mark");
        return mark ? mark->Int(0) : 0;
    }
    static int MarkIn(const fs::path& file) {
        Database numbers(file);
        return MarkOf(numbers);
    }
};

TEST_F(GameDatabaseTest, ANewerFileTakesThePlaceOfThePackagedOneWhileItIsSound) {
    Log::Listener log;
    Files::SetAssets(Make(GameConstan::dataName, 1).parent_path());
    EXPECT_EQ(MarkOf(ConnectDB()), 1);

    const fs::path newer = Make("newer.db", 2);
    GameDatabase::fetched = newer.string();
    EXPECT_EQ(MarkOf(ConnectDB()), 2);

    // fetched still names the removed file here, so a path alone must not win over the package.
    fs::remove(newer);
    EXPECT_EQ(MarkOf(ConnectDB()), 1);

    GameDatabase::fetched = MakeDamaged("damaged.db").string();
    EXPECT_EQ(MarkOf(ConnectDB()), 1);
}

TEST_F(GameDatabaseTest, TakingTheFileOutOfThePackageLeavesAWholeOneOrNone) {
    Log::Listener log;
    const fs::path packaged = Make("packaged.db", 1);
    const fs::path copy = folder / "copy.db";

    EXPECT_FALSE(GameDatabase::TakeOut(folder / "missing.db", copy));
    EXPECT_FALSE(GameDatabase::TakeOut(MakeDamaged("torn.db"), copy));
    EXPECT_FALSE(fs::exists(copy));

    EXPECT_TRUE(GameDatabase::TakeOut(packaged, copy));
    EXPECT_EQ(MarkIn(copy), 1);
    EXPECT_TRUE(GameDatabase::TakeOut(Make("other.db", 2), copy));
    EXPECT_EQ(MarkIn(copy), 1) << "a sound copy stays";

    fs::resize_file(copy, 0);
    EXPECT_TRUE(GameDatabase::TakeOut(packaged, copy));
    EXPECT_EQ(MarkIn(copy), 1) << "an empty one is replaced";
}
