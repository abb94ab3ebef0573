// Under which names and in which categories the player's values travel to an account server and back.
#pragma once

#include <string>
#include <string_view>
#include <vector>

enum DATA_TYPE { INT, FLOAT, STRING };

struct ModelItemConfig {
    std::string key;     // the value's key in the preferences
    std::string code;    // the value's name on the way to the server
    int value_type = 0;  // a number of DATA_TYPE
    int cate_type = 0;
    int is_not_sync = 0;  // 1: the value stays on this device
    int level = 0;
};

struct ModelConfigSync {
    // Where two copies of the progress meet, values of this category are taken from both.
    static constexpr int kMerged = 9998;

    ModelConfigSync();  // a table of every key that travels with the account
    explicit ModelConfigSync(const std::vector<ModelItemConfig>& rows);
    // [[key, code, value_type, cate_type, is_not_sync, level], …]. A text with any fault gives no rows.
    static ModelConfigSync Read(std::string_view json);

    const ModelItemConfig* ByKey(std::string_view key) const;
    const ModelItemConfig* ByCode(std::string_view code) const;

    // The rows by a name, in their order. Of several rows with the same name the first one counts.
    std::vector<ModelItemConfig> listModelItemConfigByKey;
    std::vector<ModelItemConfig> listModelItemConfigByCode;
};

// The table by which values travel now.
struct SyncTable {
    static ModelConfigSync& modelConfigSync();
    static void LoadLocalDataSyncConfig();  // a table in the player's folder comes before the game's own
};
