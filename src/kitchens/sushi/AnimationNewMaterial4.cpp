#include "kitchens/sushi/AnimationNewMaterial4.h"

#include "core/state/GameSetting.h"
#include "core/storage/DataSyncUtils.h"
#include "engine/stage/Object.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "lessons/LessonStep.h"
#include "level/LevelState.h"
#include "ui/effects/Bursts.h"

namespace {
struct Novelty {
    const int* when;
    int is;
    std::string_view station, key;
};

// clang-format off
constexpr Novelty kNovelties[] = {
    {&GameSetting.FoodID1, 3, "BtnSalmon",   "OpenSalmon"},
    {&GameSetting.FoodID1, 4, "BtnAvocado",  "OpenAvocado"},
    {&GameSetting.FoodID1, 5, "BtnSeaweed",  "OpenSeaweed"},
    {&GameSetting.FoodID2, 1, "SideMachine", "OpenSoup"},
    {&GameSetting.FoodID2, 2, "BtnOnion",    "OpenOnion"},
};
// clang-format on

// The cook has said what there is to say.
bool IsInPlainSight() { return LevelState::IsInPlay() && !Kitchen::instance->Lesson(); }
}  // namespace

void AnimationNewMaterial4::AddTo(Object& kitchen) {
    for (const Novelty& one : kNovelties)
        if (*one.when == one.is && !Preferences::HasKey(one.key))
            kitchen[one.station].Add<AnimationNewMaterial4>(one.key);
}

Task AnimationNewMaterial4::Pulse() {
    co_await Until(IsInPlainSight);
    co_await Seconds(0.5f);
    DataSyncUtils::SetInt(key_, 1);
    Tween::Scales(object, {{{1.2f, 1.2f}, 0.3f, Ease::InBack}, {{1, 1}, 0.3f}}, Clock::Real);
    co_await RealSeconds(0.6f);
    object.AddChild("Stars").Add<Particles>(Bursts::kStars).catchesTouch = false;
}
