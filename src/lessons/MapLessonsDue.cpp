#include "lessons/MapLessonsDue.h"

#include <algorithm>

#include "boosters/HeartAnimationControl.h"
#include "core/rules/Openings.h"
#include "core/state/GameSetting.h"
#include "core/state/UpgradeLesson.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameConstan.h"
#include "decoration/DecorateData.h"
#include "events/cabinet/MapAlerts.h"
#include "events/happiness/UIDailyHappiness.h"
#include "lessons/MapLesson.h"
#include "lessons/TutorialMap.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LoadData.h"
#include "map/MapNews.h"

namespace {
using enum Booster;

// The first lesson on the map, before which nothing else comes up. A player who has already tapped the next level needs
// no words: the level opens at once.
bool ShowFirstSteps(TutorialMap& teacher, const LoadData& arrival) {
    constexpr Opening kNext = Feature::NextLevel;
    if (GameConstan::GetLevelOpen() != kNext.level || GameConstan::Knows(kNext)) return false;
    const DragSelectLevel* next = GridMapControl::instance->ButtonOf(PlayersWay::Next());
    if (!next || !arrival.HasTapped(next->object)) return teacher.SetStep(MapStep::NextLevel);
    teacher.FinishTutorial(kNext);
    TutorialMap::ClickNextLevel();
    return true;
}

bool ShowTruck(TutorialMap& teacher) {
    return GameConstan::Has(Lollipop) && !GameConstan::Knows(Lollipop) && teacher.SetStep(MapStep::Truck);
}

// On the way to a level that brings the shop of upgrades, a first booster or the decoration, nothing else comes up,
// except the sign of a goal that was reached.
bool ShowOnlyReachedGoals(const LoadData& arrival) {
    constexpr Opening kNew[] = {Feature::Upgrades, DoubleCoins, Feature::Decoration, NoBurning};
    const int next = arrival.comesFor.fromUgrade ? arrival.comesFor.levelScroll : 0;
    const bool isNew =
        std::ranges::any_of(kNew, [next](const Opening& one) { return one.level == next && !GameConstan::Knows(one); });
    if (isNew) arrival.object.GetBelow<MapAlerts>()->OnCheckShowDailyGoal();
    return isNew;
}

bool ShowLesson(TutorialMap& teacher) {
    return std::ranges::any_of(MapLesson::All(), [&teacher](const MapLesson& lesson) {
        const auto isDue = lesson.begins.isDue;
        return isDue && !GameConstan::Knows(lesson.of) && isDue() && teacher.SetStep(lesson.First());
    });
}

// What was built in the meantime needs no lesson any more. It stands wrapped in the diner, like all later pieces.
bool SkipLearntDecoration() {
    const DecorateData& diner = DecorateData::Of(Restaurants.front());
    constexpr auto kFirst = Decorate_Type::LeftCounter;
    if (diner.LookWithTimer(kFirst) != 1 || !SupportDecorate::CheckFinishTimeDecorate(diner, kFirst, 1)) return false;
    for (const Feature lesson : {Feature::FirstPiece, Feature::Decoration}) GameConstan::Learn(lesson);
    return true;
}

void OnCheckShowTutorial(TutorialMap& teacher) {
    const std::span<const MapLesson> all = MapLesson::All();
    const auto lesson = std::ranges::find_if(all, [](const MapLesson& one) {
        return one.begins.place == MapLesson::Moment::ItsLevel && one.of.level == GameSetting.Num_Levels &&
               !GameConstan::Knows(one.of);
    });
    if (lesson == all.end()) return;
    const int step = lesson->First();
    if (step == MapStep::ToDecoration && SkipLearntDecoration()) return;
    UpgradeLesson::isTutorial = step == MapStep::ToUpgrades;
    teacher.Begin(step);
}

Task ExplainLostHeart(TutorialMap& teacher) {
    co_await Seconds(0.8f);
    co_await Until([] { return !TutorialMap::isTutorialMap; });
    teacher.SetStep(MapStep::LostHeart);
}
}  // namespace

void TeachWhenDue(TutorialMap& teacher, LoadData& arrival) {
    arrival.Add(Arrival::FirstVisit,
                [alive = Ref(teacher), &arrival] { return alive && ShowFirstSteps(*alive, arrival); });
    arrival.Add(Arrival::SomethingNew, [&arrival] { return ShowOnlyReachedGoals(arrival); });
    arrival.Add(Arrival::Truck, [alive = Ref(teacher)] { return alive && ShowTruck(*alive); });
    arrival.Add(Arrival::Lesson, [alive = Ref(teacher)] { return alive && ShowLesson(*alive); });
    MapNews::levelScreenOpens.Listen(teacher, [&teacher, &arrival] {
        if (!arrival.comesFor.isAnotherTry) OnCheckShowTutorial(teacher);
    });
    UIDailyHappiness::opensFirst.Listen(teacher, [&teacher] {
        if (!GameConstan::Knows(Feature::HappyTeam)) teacher.SetStep(MapStep::HappyTeam);
    });
    HeartAnimationControl::fliesOff.Listen(teacher, [&teacher] {
        if (!GameConstan::Knows(Feature::LostHeart)) ExplainLostHeart(teacher);
    });
}
