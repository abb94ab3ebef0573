// The game's numbers lie in one read-only file. All readers ask here; the last row found counts.
//
//     if (const auto truck = FindRow("Cupcake", "Level", level)) gems = truck->Int("UpgradeGems");
#pragma once

#include <filesystem>
#include <optional>
#include <span>
#include <string_view>
#include <variant>

#include "core/rules/ModelReward.h"
#include "core/storage/Stored.h"
#include "engine/store/Database.h"

// The packaged file, or the one that the player's device has fetched since.
Database& ConnectDB();
std::optional<Row> FindRow(std::string_view table, std::string_view column, const Value& has);

// A column, and the number of the running game that it sets. What the row lacks stays as it was.
struct Field {
    const char* column;
    std::variant<int*, float*> number;
};
void Fill(std::span<const Field> fields, const Row& row);

// Each kind of booster has a column of its own. Few tables speak of all of them.
void Fill(PerBooster<int>& boosters, const Row& row);
void Fill(ModelReward& reward, const Row& row);

namespace GameDatabase {
// The file of a newer database that was fetched; none: the packaged one counts.
inline Stored<std::string> fetched{"PATH_DATABASE1_1_7", PreferenceKey::Device};

// A phone keeps the game database in the game's package; it is taken out once. A damaged copy is replaced, and when
// that fails there is what there was before.
bool TakeOut(const std::filesystem::path& packaged, const std::filesystem::path& copy);
}  // namespace GameDatabase
