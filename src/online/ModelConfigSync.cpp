/*
 * Builds the table that translates between preference keys and the names used on the way to the
 * server. The rows come from the game's own list of keys or from a JSON text, and are then kept
 * twice, once without repeated keys and once without repeated codes. SyncTable holds the one table
 * in use and swaps it as a whole.
 */
#include "online/ModelConfigSync.h"

#include <algorithm>
#include <set>

#include "core/storage/PreferenceKeys.h"
#include "engine/store/Files.h"
#include "online/DebugHelper.h"
#include "online/ServerCopy.h"

namespace {
std::vector<ModelItemConfig> RowsOfThisGame() {
    std::vector<ModelItemConfig> rows;
    for (const auto& [key, known] : PreferenceKeys::All()) {
        if (known.home != PreferenceKey::Travels) continue;
        const bool isPaidFor = key.starts_with("DayBuyVip") || key.starts_with("com.brennic.tavolin.vip");
        const int category = isPaidFor ? ModelConfigSync::kMerged : 1;
        // The type is the index of the first value's alternative, so the alternatives of Value
        // must stand in the order of DATA_TYPE. Keys that end in '*' get no row.
        if (!key.ends_with('*')) rows.push_back({key, key, static_cast<int>(known.first.index()), category});
    }
    return rows;
}

std::vector<ModelItemConfig> FirstOfEach(const std::vector<ModelItemConfig>& rows, std::string ModelItemConfig::*name) {
    std::vector<ModelItemConfig> firsts;
    std::set<std::string_view> seen;
    for (const ModelItemConfig& row : rows)
        if (seen.insert(row.*name).second) firsts.push_back(row);
    return firsts;
}

const ModelItemConfig* Find(const std::vector<ModelItemConfig>& rows, std::string ModelItemConfig::*name,
                            std::string_view wanted) {
    const auto row = std::ranges::find(rows, wanted, name);
    // The pointer leads into the table's own list, so it mustn't be kept across
    // LoadLocalDataSyncConfig, which replaces that list.
    return row == rows.end() ? nullptr : &*row;
}
}  // namespace

ModelConfigSync::ModelConfigSync() : ModelConfigSync(RowsOfThisGame()) {}

// Each list drops repeats by its own name: two rows with one key but different codes give one row
// by key and two by code.
ModelConfigSync::ModelConfigSync(const std::vector<ModelItemConfig>& rows)
    : listModelItemConfigByKey(FirstOfEach(rows, &ModelItemConfig::key)),
      listModelItemConfigByCode(FirstOfEach(rows, &ModelItemConfig::code)) {}

ModelConfigSync ModelConfigSync::Read(std::string_view json) {
    std::vector<ModelItemConfig> rows;
    try {
        if (json.empty()) DebugHelper::LogError("ModelConfigSync json is empty");
        const auto table = ServerCopy::Json::parse(json.empty() ? "[]" : json);
        // Asking for an array throws on any other JSON, such as an object, whose values the loop
        // would otherwise walk through. A row with fewer than six items throws as well.
        for (const auto& row : table.get_ref<const ServerCopy::Json::array_t&>())
            rows.push_back({row.at(0).get<std::string>(), row.at(1).get<std::string>(), row.at(2).get<int>(),
                            row.at(3).get<int>(), row.at(4).get<int>(), row.at(5).get<int>()});
    } catch (const std::exception& trouble) {
        DebugHelper::LogErrorFormat("ModelConfigSync : {}", trouble.what());
        // Rows read before the fault go too, so that no half table is used.
        rows.clear();
    }
    ModelConfigSync config(rows);
    return config;
}

const ModelItemConfig* ModelConfigSync::ByKey(std::string_view key) const {
    return Find(listModelItemConfigByKey, &ModelItemConfig::key, key);
}

const ModelItemConfig* ModelConfigSync::ByCode(std::string_view code) const {
    return Find(listModelItemConfigByCode, &ModelItemConfig::code, code);
}

ModelConfigSync& SyncTable::modelConfigSync() {
    static ModelConfigSync config;
    return config;
}

void SyncTable::LoadLocalDataSyncConfig() {
    const auto text = Files::Read(Files::Player() / "server_data_config_sync.txt");
    // A file that is there but faulty gives an empty table, not the game's own.
    modelConfigSync() = text ? ModelConfigSync::Read(*text) : ModelConfigSync();
}
