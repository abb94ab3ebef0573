// The keys under which the player's progress is stored, in fixed orders: a saved game is a row of values, and the value
// at one place belongs to the key at the same place. New keys stand at the end.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct KeyUpgrade {
    using Keys = std::vector<std::string>;

    static const Keys& ListAllKeyUprade();  // pans, dishes, machines and ingredients
    static const Keys& ListKeyTime();       // cooking times of what stands in the kitchens
    static const Keys& ListKeyAchievement();
    static const Keys& ListKeyAchievementScore();
    static const Keys& ListKeyDecorate();
    static const Keys& ListKeyEndless();
};
