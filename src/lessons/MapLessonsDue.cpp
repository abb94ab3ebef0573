#include "lessons/MapLessonsDue.h"

#include <algorithm>

#include "boosters/HeartAnimationControl.h"
#include "core/rules/Openings.h"
#include "core/state/GameSetting.h"
#include "core/state/UpgradeLesson.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "decoration/DecorateData.h"
#include "events/cabinet/MapAlerts.h"
#include "events/gifts/Rating.h"
#include "events/happiness/UIDailyHappiness.h"
#include "lessons/TutorialMap.h"
#include "level/AfterEvening.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "map/LoadData.h"
#include "map/MapNews.h"

namespace {
using enum Booster;

bool IsTrained() { return LevelStars::Of(Restaurants.front().lastLevel) >= 1; }

const MapReturn& ComesFor() { return LoadData::instance->comesFor; }
// The player hasn't just played a level, and no level opens by itself.
bool IsStrolling() { return !AfterEvening::last->IsNews() && !ComesFor().fromUgrade; }
bool HasSecondRestaurant() { return Street::IsOpen(Restaurants[1]); }
// A player who loses earlier gets a present in the shop of upgrades instead.
bool HasLostLate() { return AfterEvening::last->lost && HasSecondRestaurant(); }

// What the map may explain when the player arrives, in this order.
constexpr struct {
    Feature lesson;
    int step;
    bool (*isDue)();
} kOnArrival[] = {
    {Feature::RatingGift, MapStep::RatingGift, [] { return GameConstan::Has(Feature::RatingGift); }},
    {Feature::MoreStars, MapStep::MoreStars, IsTrained},
    {Feature::MissingStar, MapStep::MissingStar, [] { return IsTrained() && PlayersWay::NextGate().stars == 1; }},
    {Feature::NextRestaurant, MapStep::ToNextRestaurant, [] { return PlayersWay::MayOpen(Restaurants[1]); }},
    {Feature::NextStreet, MapStep::NextStreet,
     [] { return !ComesFor().fromUgrade && HasSecondRestaurant() && !Street::IsOpen(Restaurants.back()); }},
    {Feature::Consolation, MapStep::Consolation, HasLostLate},
    {Feature::RateLater, MapStep::RateLater,
     [] { return IsStrolling() && GameConstan::Knows(Feature::RatingGift) && Rating::MayAsk(); }},
};

// On the first visit the map has only this to say, and nothing to a player who has already tapped the next level.
bool ShowFirstSteps(TutorialMap& teacher) {
    constexpr Opening kNext = Feature::NextLevel;
    if (GameConstan::GetLevelOpen() != kNext.level || GameConstan::Knows(kNext)) return false;
    const DragSelectLevel* next = GridMapControl::instance->ButtonOf(PlayersWay::Next());
    if (!next || !LoadData::instance->HasTapped(next->object)) return teacher.SetStep(MapStep::NextLevel);
    teacher.FinishTutorial(kNext);
    TutorialMap::ClickNextLevel();
    return true;
}

bool ShowTruck(TutorialMap& teacher) {
    return GameConstan::Has(Lollipop) && !GameConstan::Knows(Lollipop) && teacher.SetStep(MapStep::Truck);
}

// On the way to a level that brings the shop of upgrades, a first booster or the decoration, nothing else comes up,
// except the sign of a goal that was reached.
bool ShowOnlyReachedGoals() {
    constexpr Opening kNew[] = {Feature::Upgrades, DoubleCoins, Feature::Decoration, NoBurning};
    const int next = ComesFor().fromUgrade ? ComesFor().levelScroll : 0;
    const bool isNew =
        std::ranges::any_of(kNew, [next](const Opening& one) { return one.level == next && !GameConstan::Knows(one); });
    if (isNew) MapAlerts::instance->OnCheckShowDailyGoal();
    return isNew;
}

bool ShowLesson(TutorialMap& teacher) {
    for (const auto& lesson : kOnArrival)
        if (!GameConstan::Knows(lesson.lesson) && lesson.isDue() && teacher.SetStep(lesson.step)) return true;
    return false;
}

// The lessons that begin on a level's screen: the first that is new.
constexpr struct {
    Opening of;
    int step;
} kOnLevelScreen[] = {
    {Feature::CoinGoal, MapStep::CoinGoal},       {Feature::GuestGoal, MapStep::GuestGoal},
    {Feature::Upgrades, MapStep::ToUpgrades},     {DoubleCoins, MapStep::TakeDoubleCoins},
    {Feature::Decoration, MapStep::ToDecoration}, {Feature::Clock, MapStep::Clock},
    {NoBurning, MapStep::TakeWonderPan},          {Feature::GuestsAndClock, MapStep::GuestsAndClock},
    {Feature::HotLevel, MapStep::HotLevel},       {Feature::LastEvening, MapStep::LastEvening},
    {FastCooking, MapStep::TakeFastCooking},
};

constexpr bool IsTaught(const BoosterRow& row) {
    return row.use != BoosterRow::ForEvening || row.lesson.empty() ||
           std::ranges::any_of(kOnLevelScreen, [&row](const auto& one) { return one.of.lesson == row.lesson; });
}
static_assert(std::ranges::all_of(Boosters, IsTaught), "a booster's lesson begins nowhere: kOnLevelScreen lacks it");

// What was built in the meantime needs no lesson any more. It stands wrapped in the diner, like all later pieces.
bool SkipLearntDecoration() {
    const DecorateData& diner = DecorateData::Of(Restaurants.front());
    constexpr auto kFirst = Decorate_Type::LeftCounter;
    if (diner.LookWithTimer(kFirst) != 1 || !SupportDecorate::CheckFinishTimeDecorate(diner, kFirst, 1)) return false;
    for (const Feature lesson : {Feature::FirstPiece, Feature::Decoration}) GameConstan::Learn(lesson);
    return true;
}

void OnCheckShowTutorial(TutorialMap& teacher) {
    if (ComesFor().isAnotherTry) return;
    const auto lesson = std::ranges::find_if(kOnLevelScreen, [](const auto& one) {
        return one.of.level == GameSetting.Num_Levels && !GameConstan::Knows(one.of);
    });
    if (lesson == std::end(kOnLevelScreen)) return;
    if (lesson->step == MapStep::ToDecoration && SkipLearntDecoration()) return;
    UpgradeLesson::isTutorial = lesson->step == MapStep::ToUpgrades;
    teacher.Begin(lesson->step);
}

Task ExplainLostHeart(TutorialMap& teacher) {
    co_await Seconds(0.8f);
    co_await Until([] { return !TutorialMap::isTutorialMap; });
    teacher.SetStep(MapStep::LostHeart);
}
}  // namespace

void TeachWhenDue(TutorialMap& teacher, LoadData& arrival) {
    arrival.Add(Arrival::FirstVisit, [alive = Ref(teacher)] { return alive && ShowFirstSteps(*alive); });
    arrival.Add(Arrival::SomethingNew, ShowOnlyReachedGoals);
    arrival.Add(Arrival::Truck, [alive = Ref(teacher)] { return alive && ShowTruck(*alive); });
    arrival.Add(Arrival::Lesson, [alive = Ref(teacher)] { return alive && ShowLesson(*alive); });
    MapNews::levelScreenOpens.Listen(teacher, [&teacher] { OnCheckShowTutorial(teacher); });
    UIDailyHappiness::opensFirst.Listen(teacher, [&teacher] {
        if (!GameConstan::Knows(Feature::HappyTeam)) teacher.SetStep(MapStep::HappyTeam);
    });
    HeartAnimationControl::fliesOff.Listen(teacher, [&teacher] {
        if (!GameConstan::Knows(Feature::LostHeart)) ExplainLostHeart(teacher);
    });
}
