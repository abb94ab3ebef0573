/*
 * Builds a hint of one panel, worded by the evening's rules, that ends when burnt food is binned.
 */
#include "lessons/TutorialBurn.h"

#include "core/state/GameSetting.h"

namespace {
constexpr LessonStep kBurnt[] = {
    {.words = "Tutorial1400",
     .isSad = true,
     .also =
         [](LessonPanel& panel) {
             // If both rules apply, the later check wins: Tutorial1402.
             if (GameSetting.LevelNoTrash()) panel.words = "Tutorial1401";
             if (GameSetting.LevelNoBurn()) panel.words = "Tutorial1402";
         }},
};
}  // namespace

TutorialBurn::TutorialBurn() : Hint({}, kBurnt) {
    LevelNews::BurntFoodBinned.Listen(*this, [this](Object&) { Finish(); });
}
