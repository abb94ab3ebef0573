// The keys that the next push takes off the player's account: each once, in the order in which they went.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

struct KeysToDelete {
    static inline std::vector<std::string> listKeyNeedToDelete;

    // What is stored on this device stays.
    static void AddKeyToListDelete(std::string_view key) {
        if (std::ranges::count(listKeyNeedToDelete, key) == 0) listKeyNeedToDelete.emplace_back(key);
    }
};
