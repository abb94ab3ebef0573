// Under which names and in which categories the player's values travel to an account server and back.
#pragma once

#include <string>
#include <vector>

struct ModelItemConfig {
    std::string key;     // in the preferences
    std::string code;    // on the way
    int value_type = 0;  // 0 a whole number, 1 a real one, 2 a text
    int cate_type = 0;
    int is_not_sync = 0;  // 1: it stays here
};

struct ModelConfigSync {
    // Where two copies of the progress meet, values of this category are taken from both.
    static constexpr int kMerged = 9998;

    ModelConfigSync();  // all that travels in this game
    explicit ModelConfigSync(const std::vector<ModelItemConfig>& rows);

    // In the order of the rows. Of several rows with the same name the first one counts.
    std::vector<ModelItemConfig> listModelItemConfigByKey;
    std::vector<ModelItemConfig> listModelItemConfigByCode;
};
