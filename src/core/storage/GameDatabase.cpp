/*
 * Opens the database that counts and copies its rows into the game's numbers. ConnectDB prefers a
 * fetched file and falls back on the game's own, which OwnFile finds in the assets or has TakeOut
 * copy to the player's folder. FindRow asks that connection, and the Fill functions overwrite only
 * what a row has.
 */
#include "core/storage/GameDatabase.h"

#include <fmt/format.h>

#include <optional>
#include <string>

#include "core/support/App.h"
#include "engine/store/Files.h"

namespace {
namespace fs = std::filesystem;

bool Exists(const fs::path& file) {
    // With an error code, a path that can't be examined counts as missing instead of throwing.
    std::error_code unreadable;
    return fs::exists(file, unreadable);
}

fs::path OwnFile() {
    fs::path packaged = Files::Assets() / App::database;
    if (Exists(packaged)) return packaged;
    fs::path copy = Files::Player() / App::database;
    return GameDatabase::TakeOut(packaged, copy) ? copy : packaged;
}
}  // namespace

// One connection is shared by all callers and kept until the fetched path or the assets folder
// changes. A new one takes its place in the same object.
Database& ConnectDB() {
    static std::optional<Database> numbers;
    static fs::path assets;
    static fs::path fetched;

    fs::path newer = GameDatabase::fetched.Get();
    if (!newer.empty() && !Exists(newer)) newer.clear();
    if (numbers && fetched == newer && assets == Files::Assets()) return *numbers;

    assets = Files::Assets();
    // Remembered even if the file then fails to open. So the next call returns the game's own
    // database at once and doesn't try the bad file again.
    fetched = newer;
    if (!newer.empty()) numbers.emplace(newer);
    if (newer.empty() || !numbers->IsOpen()) numbers.emplace(OwnFile());
    return *numbers;
}

// A placeholder can stand for a value but not for a name, so table and column go into the text of
// the query.
std::optional<Row> FindRow(std::string_view table, std::string_view column, const Value& has) {
    return ConnectDB().Find(fmt::format("SELECT * FROM {} WHERE {} = ?", table, column), has);
}

void Fill(std::span<const Field> fields, const Row& row) {
    for (const auto& [column, number] : fields) {
        // The variant holds one of the two pointers, and get_if gives null for the other. The
        // present number serves as the default.
        if (int* const* whole = std::get_if<int*>(&number)) **whole = row.Int(column, **whole);
        if (float* const* real = std::get_if<float*>(&number)) **real = row.Real(column, **real);
    }
}

void Fill(PerBooster<int>& boosters, const Row& row) {
    for (const BoosterRow& one : Boosters)
        if (row.Has(one.numbers)) boosters[one.id] = row.Int(one.numbers, boosters[one.id]);
}

void Fill(ModelReward& reward, const Row& row) {
    for (const auto& [column, number] : {std::pair{"Coins", &reward.coin},
                                         {"Gems", &reward.whisk},
                                         {"HeartSeconds", &reward.infiniteHeart},
                                         {"Tickets", &reward.tickets}})
        if (row.Has(column)) *number = row.Int(column, *number);
    Fill(reward.boosters, row);
}

bool GameDatabase::TakeOut(const fs::path& packaged, const fs::path& copy) {
    // A copy that opens is kept as it is, without comparing it to the packaged file.
    if (Exists(copy) && Database(copy).IsOpen()) return true;
    const std::optional<std::string> content = Files::Read(packaged);
    // The package must open and be read in full before anything is written over the old copy.
    return Database(packaged).IsOpen() && content && Files::Write(copy, *content);
}
