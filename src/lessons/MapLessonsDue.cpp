#include "lessons/MapLessonsDue.h"

#include <algorithm>

#include "boosters/HeartAnimationControl.h"
#include "core/rules/Boosters.h"
#include "core/state/GameSetting.h"
#include "core/state/UpgradeLesson.h"
#include "core/storage/Learnt.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "decoration/DecorateData.h"
#include "engine/store/Preferences.h"
#include "events/cabinet/MapAlerts.h"
#include "events/gifts/Rating.h"
#include "events/happiness/UIDailyHappiness.h"
#include "lessons/TutorialMap.h"
#include "level/LevelState.h"
#include "map/LevelScreen.h"
#include "map/LoadData.h"
#include "map/MapNews.h"

namespace {
using enum Booster;

constexpr int kLastOfDiner = Restaurants.front().lastLevel;
bool IsTrained() { return LevelStars::Of(kLastOfDiner) >= 1; }

// The player hasn't just played a level, and no level opens by itself.
bool IsStrolling() { return !LevelState::IsDecided() && !GameSetting.fromUgrade; }
bool HasSecondRestaurant() { return Street::IsOpen(Restaurants[1]); }
// A player who loses earlier gets a present in the shop of upgrades instead.
bool HasLostLate() { return LevelState::Now() == LevelState::Lost && HasSecondRestaurant(); }

// What the map may explain when the player arrives, in this order.
constexpr struct {
    int step;
    bool (*isDue)();
} kOnArrival[] = {
    {MapStep::RatingGift, [] { return GameConstan::GetLevelOpen() >= 14 && IsNew("TutorialLevel13"); }},
    {MapStep::MoreStars, [] { return IsTrained() && IsNew("TutorialEnterStar1"); }},
    {MapStep::MissingStar,
     [] { return IsTrained() && IsNew("TutorialEnterStar2") && PlayersWay::NextGate().stars == 1; }},
    {MapStep::ToNextRestaurant, [] { return PlayersWay::MayOpen(Restaurants[1]) && IsNew("TutorialOpenRestaurant"); }},
    {MapStep::NextStreet,
     [] {
         return !GameSetting.fromUgrade && HasSecondRestaurant() && !Street::IsOpen(Restaurants.back()) &&
                IsNew("TutorialStreets");
     }},
    {MapStep::Consolation, [] { return HasLostLate() && IsNew("TutorialLost"); }},
    {MapStep::RateLater,
     [] { return IsStrolling() && !IsNew("TutorialLevel13") && IsNew("TutorialRating") && Rating::MayAsk(); }},
};

// On the first visit the map has only this to say.
bool ShowFirstSteps(TutorialMap& teacher) {
    return GameConstan::GetLevelOpen() == 2 && IsNew("TutorialMap1") && teacher.SetStep(MapStep::NextLevel);
}

bool ShowTruck(TutorialMap& teacher) {
    return GameConstan::Has(Lollipop) && !GameConstan::Knows(Lollipop) && teacher.SetStep(MapStep::Truck);
}

// The shop of upgrades, a first booster and the decoration are enough for one visit: nothing else comes up on the way,
// except the sign of a goal that was reached.
bool LeadToSomethingNew() {
    constexpr Opening kNew[] = {Feature::Upgrades, DoubleCoins, Feature::Decoration, NoBurning};
    const int next = GameSetting.fromUgrade ? GameSetting.levelScroll : 0;
    const bool isNew =
        std::ranges::any_of(kNew, [next](const Opening& one) { return one.level == next && !GameConstan::Knows(one); });
    if (isNew) MapAlerts::instance->OnCheckShowDailyGoal();
    return isNew;
}

bool ShowLesson(TutorialMap& teacher) {
    for (const auto& lesson : kOnArrival)
        if (lesson.isDue() && teacher.SetStep(lesson.step)) return true;
    return false;
}

// The lessons that begin on a level's screen.
// clang-format off
constexpr struct {
    Opening of;
    int step;
} kOnLevelScreen[] = {
    {{3, "TutorialLevel3"},             MapStep::CoinGoal},
    {{4, "TutorialLevel4"},             MapStep::GuestGoal},
    {Feature::Upgrades,                 MapStep::ToUpgrades},
    {DoubleCoins,                       MapStep::TakeDoubleCoins},
    {Feature::Decoration,               MapStep::ToDecoration},
    {NoBurning,                         MapStep::TakeWonderPan},
    {{10, "TutorialLevel10"},           MapStep::GuestsAndClock},
    {{14, "TutorialLevel14"},           MapStep::HotLevel},
    {{kLastOfDiner, "TutorialLevel15"}, MapStep::LastEvening},
    {FastCooking,                       MapStep::TakeFastCooking},
};
// clang-format on

// What was built in the meantime needs no lesson any more. It stands wrapped in the diner, like all later pieces.
bool SkipLearntDecoration() {
    if (!Preferences::HasKey("Dem1car1")) return false;
    const DecorateData& diner = DecorateData::Of(Restaurants.front());
    if (!SupportDecorate::CheckFinishTimeDecorate(diner, Decorate_Type::LeftCounter, 1)) return false;
    for (const char* lesson : {"TutorialDecorate", "TutorialLevel7"}) Preferences::SetInt(lesson, 1);
    return true;
}

void OnCheckShowTutorial(TutorialMap& teacher) {
    if (GameSetting.isAnotherTry) return;
    const int level = GameSetting.Num_Levels;
    const auto lesson = std::ranges::find_if(
        kOnLevelScreen, [level](const auto& one) { return one.of.level == level && !GameConstan::Knows(one.of); });
    if (lesson != std::end(kOnLevelScreen)) {
        if (lesson->step == MapStep::ToDecoration && SkipLearntDecoration()) return;
        UpgradeLesson::isTutorial = lesson->step == MapStep::ToUpgrades;
        if (teacher.Begin(lesson->step)) return;
    }
    // The clock is explained on the same screen as the decoration, but after it.
    constexpr Opening kDecoration = Feature::Decoration;
    if (level == kDecoration.level && GameConstan::Knows(kDecoration) && IsNew("TutorialLevel7Time") &&
        teacher.SetStep(MapStep::Clock))
        Preferences::SetInt("TutorialLevel7Time", 1);
    if (level == 11 && IsNew("TutorialLevel7Time") && IsNew("TutorialLevel11")) teacher.SetStep(MapStep::ClockAgain);
}

// A player who has come further needs none of these.
const Registration kSkipped([] {
    GameUtils::lessonsAreSkipped.Listen([](int level) {
        for (const auto& lesson : kOnLevelScreen)
            if (level > lesson.of.level) Preferences::SetInt(lesson.of.lesson, 1);
    });
});

Task ExplainLostHeart(TutorialMap& teacher) {
    co_await Seconds(0.8f);
    co_await Until([] { return !TutorialMap::isTutorialMap; });
    teacher.SetStep(MapStep::LostHeart);
}
}  // namespace

void TeachWhenDue(TutorialMap& teacher, LoadData& arrival) {
    arrival.Add(Arrival::FirstVisit, [alive = Ref(teacher)] { return alive && ShowFirstSteps(*alive); });
    arrival.Add(Arrival::SomethingNew, LeadToSomethingNew);
    arrival.Add(Arrival::Truck, [alive = Ref(teacher)] { return alive && ShowTruck(*alive); });
    arrival.Add(Arrival::Lesson, [alive = Ref(teacher)] { return alive && ShowLesson(*alive); });
    MapNews::levelScreenOpens.Listen(teacher, [&teacher] { OnCheckShowTutorial(teacher); });
    UIDailyHappiness::opensFirst.Listen(teacher, [&teacher] {
        if (IsNew("TUTORIAL_DAILY_HAPPINESS")) teacher.SetStep(MapStep::HappyTeam);
    });
    HeartAnimationControl::fliesOff.Listen(teacher, [&teacher] {
        if (IsNew("TutorialSubHeart")) ExplainLostHeart(teacher);
    });
}
