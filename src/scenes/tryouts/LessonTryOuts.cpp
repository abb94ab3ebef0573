// Each step of the lessons on the map and in the shops, as it looks when the player does what the cook asks:
//     tavolin --scene lesson/golden-till-2 --after 10
#include <fmt/format.h>

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/state/MapReturn.h"
#include "core/state/UpgradeLesson.h"
#include "core/storage/PlayerProgress.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Preferences.h"
#include "engine/touch/Touch.h"
#include "events/happiness/UIDailyHappiness.h"
#include "events/wheel/WheelScene.h"
#include "lessons/MapLesson.h"
#include "lessons/MapStep.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialMap.h"
#include "map/MapController.h"
#include "numbers/LevelReader.h"
#include "scenes/Map.h"
#include "scenes/tryouts/MadeUp.h"
#include "scenes/tryouts/TryOut.h"
#include "upgrades/Wares.h"

namespace {
// Follows a lesson as a good pupil would: hears the cook out, and taps what he shows.
class Pupil final : public Component {
public:
    Task Follow(int steps) {
        for (; steps > 0; --steps) {
            co_await Until([] { return Speaker() != nullptr; });
            co_await RealSeconds(1);
            const Object* lesson = Speaker();
            if (!lesson) co_return;
            const Vec2 at = lesson->Child("Spot")->CanvasPosition();
            Touches::Press(1, at);
            Touches::Release(1, at);
            co_await RealSeconds(0.2f);
        }
    }

private:
    static const Object* Speaker(const Object& within = Stage::Scene()) {
        if (within.Get<Teacher>()) return within.Child("Bubble")->IsActive() ? &within : nullptr;
        for (const auto& part : within.Everything())
            if (const Object* found = Speaker(*part)) return found;
        return nullptr;
    }
};

void TrySteps(std::string_view name, int steps, const std::string& drawing, const std::function<void(Object&)>& build,
              const std::function<void()>& begin) {
    for (int step = 1; step <= steps; ++step)
        TryOut::Over(drawing, build,
                     steps > 1 ? fmt::format("lesson/{}-{}", name, step) : fmt::format("lesson/{}", name),
                     [begin, step] {
                         begin();
                         Stage::Scene().AddChild("Pupil").Add<Pupil>().Follow(step - 1);
                     });
}

// Puts the player at a level, with one star for each level before.
void ComeTo(int level) {
    GameUtils::SetLevel(level, 1);
    GameUtils::ForceSetGiftData({.set_stars = level - 1});
    Pen<RunningGame>.idRestaurant = RestaurantOfLevel(level).id;
    LevelReader::LoadInfoGameplay(level, 1);
}

// The diner's last level is won, and the gate is still shut.
template <int stars>
void AtTheGate() {
    const Restaurant& diner = Restaurants.front();
    GameConstan::SetLevelOpen(diner.lastLevel + 1);
    LevelStars::Set(diner.lastLevel, 1);
    LevelStars::Set(1, 1 + stars - diner.lastLevel);
    GameUtils::ForceSetGiftData({.set_stars = stars});
}

// Steps that need more than the right level: what is prepared before the map is built, and what is opened on it.
constexpr struct Special {
    int step;
    void (*prepare)() = [] {};
    void (*open)() = [] {};
} kSpecial[] = {
    {MapStep::LostHeart, [] { Purse::Change({.hearts = -1}, Why::Makers); }},
    {MapStep::MoreStars, AtTheGate<15>},
    {MapStep::MissingStar, AtTheGate<16>},
    {MapStep::ToNextRestaurant, AtTheGate<17>},
    {MapStep::HappyTeam, [] {}, [] { UIDailyHappiness::Instance->Open(); }},
    {MapStep::Wheel, [] {}, [] { WheelScene::instance->OpenWheel(); }},
};

void TryOnMap(const MapLesson& lesson) {
    const auto* const found = std::ranges::find(kSpecial, lesson.First(), &Special::step);
    const Special special = found == std::end(kSpecial) ? Special{} : *found;
    const auto build = [&lesson, special](Object& canvas) {
        ComeTo(lesson.of.level ? lesson.of.level : Restaurants.front().lastLevel);
        for (const MapLesson& other : MapLesson::All())
            if (other.of.lesson != lesson.of.lesson) GameConstan::Learn(other.of);
        special.prepare();
        Map(canvas);
    };
    const auto begin = [&lesson, special] {
        special.open();
        if (lesson.begins.place == MapLesson::Moment::ItsLevel) MapReturn::levelIsWanted(GameSetting.Num_Levels);
        else TutorialMap::instance->SetStep(lesson.First());
    };
    TrySteps(lesson.name, static_cast<int>(lesson.steps.size()), "screens/map", build, begin);
}

void TryInDiner(std::string_view name, int steps, int scene, void (*prepare)()) {
    const auto build = [scene, prepare](Object& canvas) {
        prepare();
        Scenes::Find(scene)->behave(canvas);
    };
    TrySteps(name, steps, "screens/kitchen-burger", build, [] {});
}

// Coins that are enough for the pan, and leave nothing for the plate.
int PriceOfPan() {
    for (const Ware& ware : WaresOf(Restaurants.front()))
        if (ware.item.key == "Pan1") return ware.Next().value_or(Offer{}).price;
    return 0;
}

const Registration kLessonTryOuts([] {
    for (const MapLesson& lesson : MapLesson::All()) TryOnMap(lesson);
    const Restaurant& diner = Restaurants.front();
    TryInDiner("upgrades", 6, diner.UpgradeScene(), [] {
        ComeTo(Opening(Feature::Upgrades).level);
        Purse::Set(&ModelReward::coin, PriceOfPan());
    });
    TryInDiner("lost", 4, diner.UpgradeScene(), [] {
        ComeTo(Opening(Feature::Upgrades).level + 4);
        UpgradeLesson::hasTutorialLost = true;
    });
    TryInDiner("decoration", 5, diner.KitchenScene(), [] {
        ComeTo(Opening(Feature::Decoration).level);
        MapController::PrepareDecorating(Restaurants.front());
    });
});
}  // namespace
