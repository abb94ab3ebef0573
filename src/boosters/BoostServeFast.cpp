/*
 * Sends a cupcake to each guest at the counter who still wants something, one shortly after the
 * other, and reports whether there was anybody to feed.
 */
#include "boosters/BoostServeFast.h"

#include "boosters/MoveFoodCupCake.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "level/Door.h"
#include "level/LessonRules.h"
#include "level/PlayerController.h"

namespace {
constexpr float kOneByOne = 0.09f;  // seconds from guest to guest: four cheers at once would be one loud noise
}

bool BoostServeFast::MayBeUsed() const {
    return !GameSetting.isTutorial() || LessonRules::Any(&LessonRules::TeachesBoosters);
}

bool BoostServeFast::Help() {
    int fed = 0;
    for (PlayerController* guest : object.GetAbove<Door>()->GetPlayer()) {
        if (guest->WantsNothing()) continue;
        // The counter rises only for guests who are fed, so those skipped leave no gap: the delays
        // are 0, 0.09, 0.18 seconds and so on.
        MoveFoodCupCake::Send(MoveFoodCupCake::food_cupcake, object, *guest, kOneByOne * static_cast<float>(fed++));
    }
    if (fed > 0) SoundManager::Play("boost_groceries");
    return fed > 0;
}
