/*
 * Picks the stations whose food is new on the menu and not yet known, and gives each a component
 * that makes it pulse once. AddTo chooses among them, while Pulse waits for a free moment and only
 * then marks the key as learnt, so that a later AddTo passes the station over.
 */
#include "kitchens/sushi/AnimationNewMaterial4.h"

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/sushi/FoodManage4.h"
#include "lessons/LessonStep.h"
#include "level/LevelState.h"
#include "ui/effects/Bursts.h"

namespace {
struct Novelty {
    Foods food;
    std::string_view station, key;
};

// clang-format off
constexpr Novelty kNovelties[] = {
    {FoodManage4::Salmon,  "BtnSalmon",   "OpenSalmon"},
    {FoodManage4::Avocado, "BtnAvocado",  "OpenAvocado"},
    {FoodManage4::Seaweed, "BtnSeaweed",  "OpenSeaweed"},
    {FoodManage4::Soup,    "SideMachine", "OpenSoup"},
    {FoodManage4::Onion,   "BtnOnion",    "OpenOnion"},
};
// clang-format on

}  // namespace

void AnimationNewMaterial4::AddTo(const Kitchen& kitchen) {
    if (!GameSetting.hasGuests) return;
    for (const Novelty& one : kNovelties)
        if ((kitchen.menu.NewestFoods() & one.food) && !GameConstan::Knows(one.key))
            kitchen.object[one.station].Add<AnimationNewMaterial4>(one.key);
}

Task AnimationNewMaterial4::Pulse() {
    // A new station waits until the cook has said what there is to say.
    co_await Until([kitchen = object.GetAbove<Kitchen>()] { return LevelState::IsInPlay() && !kitchen->Lesson(); });
    co_await Seconds(0.5f);
    // Learnt only after the wait: if play never gets this far, the station still counts as unknown
    // next time.
    GameConstan::Learn(key_);
    Tween::Scales(object, {{{1.2f, 1.2f}, 0.3f, Ease::InBack}, {{1, 1}, 0.3f}}, Clock::Real);
    // 0.3 + 0.3 seconds, on the tween's real clock, so the stars come when the station is back at
    // scale 1.
    co_await RealSeconds(0.6f);
    object.AddChild("Stars").Add<Particles>(Bursts::kStars);
}
