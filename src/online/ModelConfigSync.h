// Under which names and in which categories the player's values travel to an account server and back.
#pragma once

#include <string>
#include <string_view>
#include <vector>

enum DATA_TYPE { INT, FLOAT, STRING };

struct ModelItemConfig {
    std::string key;     // in the preferences
    std::string code;    // on the way
    int value_type = 0;  // DATA_TYPE
    int cate_type = 0;
    int is_not_sync = 0;  // 1: it stays here
    int level = 0;
};

struct ModelConfigSync {
    // Where two copies of the progress meet, values of this category are taken from both.
    static constexpr int kMerged = 9998;

    ModelConfigSync();  // every key that travels with the account
    explicit ModelConfigSync(const std::vector<ModelItemConfig>& rows);
    // [[key, code, value_type, cate_type, is_not_sync, level], …]. A text with any fault gives no rows.
    static ModelConfigSync Read(std::string_view json);

    const ModelItemConfig* ByKey(std::string_view key) const;
    const ModelItemConfig* ByCode(std::string_view code) const;

    // In the order of the rows. Of several rows with the same name the first one counts.
    std::vector<ModelItemConfig> listModelItemConfigByKey;
    std::vector<ModelItemConfig> listModelItemConfigByCode;
};

// The table that is in force.
struct SyncTable {
    static ModelConfigSync& modelConfigSync();
    static void LoadLocalDataSyncConfig();  // a table in the player's folder comes before the game's own
};
