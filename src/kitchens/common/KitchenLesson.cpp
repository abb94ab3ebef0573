#include "kitchens/common/KitchenLesson.h"

#include <fmt/format.h>

#include "core/storage/DataSyncUtils.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameUtils.h"
#include "engine/touch/Button.h"
#include "ui/effects/AnimationButton.h"

namespace {
// What is taught about an ingredient is taught when it comes on the menu.
int LevelOf(const LessonOpening& lesson, const Restaurant& restaurant) {
    if (lesson.when == &GameSetting.Num_Levels) return lesson.is;
    const char* course = lesson.when == &GameSetting.FoodID1   ? "FoodID1"
                         : lesson.when == &GameSetting.FoodID2 ? "FoodID2"
                                                               : "FoodID3";
    const std::string first = fmt::format("SELECT Level FROM GamePlay{} WHERE Class = 1 AND {} = ? ORDER BY Level DESC",
                                          restaurant.levels, course);
    const auto evening = ConnectDB().Find(first, lesson.is);
    return evening ? evening->Int(0) : restaurant.lastLevel;
}
}  // namespace

void SkipOnceBehind(std::span<const LessonOpening> openings) {
    GameUtils::lessonsAreSkipped.Listen([openings](int level) {
        const Restaurant& restaurant = RestaurantOfLevel(openings.front().is);
        if (level <= restaurant.firstLevel) return;
        for (const LessonOpening& lesson : openings)
            if (LevelOf(lesson, restaurant) < level) DataSyncUtils::SetInt(lesson.style, 1);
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
