// Each step of the lessons on the map and in the shops, as it looks when the player does what the cook asks:
//     tavolin --scene lesson/golden-till-2 --after 10
#include <fmt/format.h>

#include "core/state/GameSetting.h"
#include "core/state/MapReturn.h"
#include "core/state/UpgradeLesson.h"
#include "core/storage/PlayerProgress.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Preferences.h"
#include "engine/touch/Touch.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialMap.h"
#include "map/MapController.h"
#include "numbers/LevelReader.h"
#include "scenes/Map.h"
#include "scenes/tryouts/MadeUp.h"
#include "scenes/tryouts/TryOut.h"
#include "upgrades/Wares.h"

namespace {
// Hears the cook out, and taps what he shows.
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

// One star for each level before it.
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

template <int step>
void Teach() {
    TutorialMap::instance->SetStep(step);
}

void OpenLevel() { MapReturn::levelIsWanted(GameSetting.Num_Levels); }

void LoseHeart() {
    Purse::Change({.hearts = -1}, Why::Makers);
    TimerHeart::isHeartAnimation = true;
}

constexpr struct {
    const char* name;
    int steps;
    Opening from;  // the level that brings it, or its number
    void (*begin)() = OpenLevel;
    void (*prepare)() = [] {};
} kOnMap[] = {
    {"goal-coins", 1, Feature::CoinGoal},
    {"goal-guests", 1, Feature::GuestGoal},
    {"to-upgrades", 1, Feature::Upgrades},
    {"golden-till", 3, Booster::DoubleCoins},
    {"to-decoration", 1, Feature::Decoration},
    {"clock", 1, Feature::Clock, OpenLevel, [] { GameConstan::Learn(Feature::Decoration); }},
    {"guests-and-clock", 1, Feature::GuestsAndClock},
    {"wonder-pan", 3, Booster::NoBurning},
    {"hot-level", 1, Feature::HotLevel},
    {"last-evening", 1, Feature::LastEvening},
    {"lightning-stove", 3, Booster::FastCooking},
    {"heart", 1, 9, [] {}, LoseHeart},
    {"truck", 2, Booster::Lollipop, Teach<MapStep::Truck>},
    {"thanks", 1, 14, Teach<MapStep::RatingGift>},
    {"second-star", 4, 15, Teach<MapStep::MoreStars>, AtTheGate<15>},
    {"third-star", 3, 15, Teach<MapStep::MissingStar>, AtTheGate<16>},
    {"gate", 2, 15, Teach<MapStep::ToNextRestaurant>, AtTheGate<17>},
    {"night", 3, 20, Teach<MapStep::NightHouse>},
    {"next-level", 1, Feature::NextLevel, Teach<MapStep::NextLevel>},
    {"sign", 1, 14, Teach<MapStep::StarsForTheGate>},
    {"comfort", 1, 9, Teach<MapStep::Consolation>},
    {"streets", 3, 14, Teach<MapStep::NextStreet>},
    {"rate", 1, 14, Teach<MapStep::RateLater>},
};

void TryMap() {
    for (const auto& lesson : kOnMap) {
        const auto build = [&lesson](Object& canvas) {
            ComeTo(lesson.from.level);
            lesson.prepare();
            Map(canvas);
        };
        TrySteps(lesson.name, lesson.steps, "screens/map", build, lesson.begin);
    }
}

void TryInDiner(std::string_view name, int steps, int scene, void (*prepare)()) {
    const auto build = [scene, prepare](Object& canvas) {
        prepare();
        Scenes::Find(scene)->behave(canvas);
    };
    TrySteps(name, steps, "screens/kitchen-burger", build, [] {});
}

// Enough for the pan, and nothing left for the plate.
int PriceOfPan() {
    for (const Ware& ware : WaresOf(Restaurants.front()))
        if (ware.item.key == "Pan1") return ware.Next().value_or(Offer{}).price;
    return 0;
}

const Registration kLessonTryOuts([] {
    TryMap();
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
