/*
 * Decides which lessons fit an evening and which count as learnt, finds the guest to thank and
 * wires the skip button into a lesson's drawing. The skipping waits for a level from GameUtils,
 * reads that restaurant's menu and marks the passed lessons through GameConstan.
 */
#include "kitchens/common/KitchenLesson.h"

#include <algorithm>

#include "core/wallet/GameUtils.h"
#include "engine/touch/Button.h"
#include "level/GameManage.h"
#include "numbers/KnownFoods.h"
#include "ui/effects/AnimationButton.h"

bool LessonOpening::Fits(const Menu& menu) const {
    return food ? (menu.NewestFoods() & food) != 0 : level == GameSetting.Num_Levels;
}

bool IsTaughtBefore(int level, const LessonOpening& lesson, const Menu& menu) {
    if (!lesson.food) return lesson.level < level;
    return std::ranges::any_of(menu.EveningsWith(lesson.food), [level](const Menu::Evening& evening) {
        // Only first-star evenings of lower levels count: for level 5, a food that came with the
        // second star of level 3 isn't taught before.
        return evening.stars == 1 && evening.level < level;
    });
}

void SkipOnceBehind(std::span<const LessonOpening> openings) {
    GameUtils::lessonsAreSkipped.Listen([openings](int level) {
        const Restaurant& restaurant = RestaurantOfLevel(openings.front().level);
        if (level <= restaurant.firstLevel) return;
        const Menu menu = Menu::Read(restaurant);
        const Foods known = KnownFoods::In(restaurant).value_or(0);  // with foods that second stars have brought
        // A lesson without a food never matches the known foods, so its level alone decides.
        for (const LessonOpening& lesson : openings)
            if ((known & lesson.food) || IsTaughtBefore(level, lesson, menu)) GameConstan::Learn(lesson.style);
    });
}

Ref<PlayerController> WhoIsGrateful() {
    for (const Ref<PlayerController>& guest : GameManage::instance->door.Guests())
        if (guest && guest->HasOrdered() && !guest->Waits()) return guest;
    return {};
}

void OfferSkip(Object& drawn, std::string_view style, std::function<void(const std::string&)> finish) {
    Object& skip = drawn["Bubble/btnSkip"];
    auto& off = skip.Add<TutorialOff>();
    off.styleStep = style;
    off.finish = std::move(finish);
    skip.Add<AnimationButton>();
    skip.Add<Button>([&off] { off.Ask(); });
}
