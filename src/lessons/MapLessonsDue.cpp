#include "lessons/MapLessonsDue.h"

#include <algorithm>

#include "boosters/HeartAnimationControl.h"
#include "core/state/AnotherTry.h"
#include "core/state/GameSetting.h"
#include "core/state/UpgradeLesson.h"
#include "core/storage/Learnt.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "decoration/DecorateData.h"
#include "events/happiness/UIDailyHappiness.h"
#include "lessons/TutorialMap.h"
#include "map/LoadData.h"
#include "map/MapNews.h"

namespace {
bool IsTrained() { return LevelStars::Of(15) >= 1; }

// What the map may explain when the player arrives, in this order.
constexpr struct {
    int step;
    bool (*isDue)();
} kOnArrival[] = {
    {4, [] { return GameConstan::GetLevelOpen() == 14 && IsNew("TutorialLevel13"); }},
    {6, [] { return GameConstan::GetLevelOpen() >= 8 && IsNew("TutorialLevel8"); }},
    {20, [] { return IsTrained() && IsNew("TutorialEnterStar1"); }},
    {28, [] { return IsTrained() && IsNew("TutorialEnterStar2") && GameConstan::GetStar() == 16; }},
    {22, [] { return GameConstan::GetStar() >= 17 && IsNew("TutorialOpenRestaurant"); }},
};

bool ShowLesson(TutorialMap& teacher) {
    for (const auto& lesson : kOnArrival)
        if (lesson.isDue() && teacher.SetStep(lesson.step)) return true;
    return false;
}

// Those that begin on a level's screen.
constexpr struct {
    int level;
    const char* lesson;
    int step;
} kOnLevelScreen[] = {
    {5, "TutorialUpgrade", 2},   {3, "TutorialLevel3", 10},   {4, "TutorialLevel4", 11},
    {6, "TutorialLevel6", 12},   {7, "TutorialLevel7", 14},   {12, "TutorialLevel12", 15},
    {14, "TutorialLevel14", 17}, {15, "TutorialLevel15", 24}, {19, "TutorialLevel19", 18},
};

// What was built in the meantime needs no lesson any more.
bool HasBuiltTheFirstDecoration() {
    if (IsNew("Dem1car1")) return false;
    const DecorateData& diner = DecorateData::Of(Restaurants.front());
    if (!SupportDecorate::CheckFinishTimeDecorate(diner, Decorate_Type::LeftCounter, 1)) return false;
    for (const char* key : {"TutorialDecorate", "TutorialLevel7", "DecorateBurgerUsecar"})
        DataSyncUtils::SetInt(key, 1);
    DataSyncUtils::DeleteKey("Dem1car1");
    return true;
}

void OnCheckShowTutorial(TutorialMap& teacher) {
    if (AnotherTry::isWanted) return;
    const int level = GameSetting.Num_Levels;
    if (level == 10 && LevelStars::Of(10) == 0 && teacher.SetStep(40)) return;
    const auto lesson = std::ranges::find_if(
        kOnLevelScreen, [level](const auto& one) { return one.level == level && IsNew(one.lesson); });
    if (lesson != std::end(kOnLevelScreen)) {
        if (level == 7 && HasBuiltTheFirstDecoration()) return;
        UpgradeLesson::isTutorial = level == UpgradeLesson::kLevel;
        if (teacher.SetStep(lesson->step)) return;
    }
    if (level == 7 && !IsNew("TutorialLevel7") && IsNew("TutorialLevel7Time") && teacher.SetStep(38))
        DataSyncUtils::SetInt("TutorialLevel7Time", 1);
}

Task ExplainLostHeart(TutorialMap& teacher) {
    co_await Seconds(0.8f);
    co_await Until([] { return !TutorialMap::isTutorialMap; });
    teacher.SetStep(0);
}
}  // namespace

void TeachWhenDue(TutorialMap& teacher, LoadData& arrival) {
    arrival.Add(Arrival::Lesson, [alive = Ref(teacher)] { return alive && ShowLesson(*alive); });
    MapNews::levelScreenOpens.Listen(teacher, [&teacher] { OnCheckShowTutorial(teacher); });
    UIDailyHappiness::opensFirst.Listen(teacher, [&teacher] {
        if (IsNew("TUTORIAL_DAILY_HAPPINESS")) teacher.SetStep(36);
    });
    HeartAnimationControl::fliesOff.Listen(teacher, [&teacher] {
        if (IsNew("TutorialSubHeart")) ExplainLostHeart(teacher);
    });
}
