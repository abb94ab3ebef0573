#include "kitchens/common/KitchenLesson.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/storage/DataSyncUtils.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "engine/touch/Button.h"
#include "ui/effects/AnimationButton.h"

// What is taught about an ingredient is taught when it comes on the menu. Some of them only second stars bring, once
// the street is finished: whoever has won such an evening has had it.
bool IsTaughtBefore(int level, const LessonOpening& lesson, const Restaurant& restaurant) {
    if (lesson.when == &GameSetting.Num_Levels) return lesson.is < level;
    const char* course = lesson.when == &GameSetting.FoodID1   ? "FoodID1"
                         : lesson.when == &GameSetting.FoodID2 ? "FoodID2"
                                                               : "FoodID3";
    const std::string first = fmt::format("SELECT Level FROM GamePlay{} WHERE Class = 1 AND {} = ? ORDER BY Level DESC",
                                          restaurant.levels, course);
    if (const auto evening = ConnectDB().Find(first, lesson.is)) return evening->Int(0) < level;
    const std::string more =
        fmt::format("SELECT Level FROM GamePlay{} WHERE Class = 2 AND {} >= ?", restaurant.levels, course);
    return level > restaurant.lastLevel &&
           std::ranges::any_of(ConnectDB().All(more, lesson.is),
                               [](const Row& evening) { return LevelStars::Of(evening.Int(0)) >= 2; });
}

void SkipOnceBehind(std::span<const LessonOpening> openings) {
    GameUtils::lessonsAreSkipped.Listen([openings](int level) {
        const Restaurant& restaurant = RestaurantOfLevel(openings.front().is);
        if (level <= restaurant.firstLevel) return;
        for (const LessonOpening& lesson : openings)
            if (IsTaughtBefore(level, lesson, restaurant)) DataSyncUtils::SetInt(lesson.style, 1);
    });
}

void OfferSkip(Object& drawn, std::string_view style, std::function<void(const std::string&)> finish) {
    Object& skip = drawn["Bubble/btnSkip"];
    auto& off = skip.Add<TutorialOff>();
    off.styleStep = style;
    off.finish = std::move(finish);
    skip.Add<AnimationButton>();
    skip.Add<Button>([&off] { off.OffTutorial(); });
}
