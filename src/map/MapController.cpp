#include "map/MapController.h"

#include <cmath>
#include <numbers>

#include "core/GameSetting.h"
#include "core/Loudness.h"
#include "engine/Figure.h"
#include "engine/Sounds.h"
#include "engine/Touch.h"
#include "engine/Tween.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LoadData.h"
#include "ui/effects/Bursts.h"

namespace {
constexpr Vec2 kFeet{0, 70};  // on a level's button
constexpr float kHop = 0.5f;  // seconds, as the figure does it
constexpr int kHops = 2;
constexpr float kWay = kHop * kHops;

void Scatter(Object& place) {
    auto& stars = place.AddChild().Add<Particles>(Bursts::kStars);
    stars.catchesTouch = false;
}
}  // namespace

void MapController::OnCreate() {
    instance = *this;
    Touches::multiTouch = false;
    GameSetting._gameState = LevelRun::isPlaying;
    GameSetting.isDecorate = false;
}

void MapController::avatarPosition() {
    const Ref<GridMapControl>& street = GridMapControl::instance;
    const int next = GridMapControl::NextLevel();
    const int before = std::exchange(stoodAt_, next);
    DragSelectLevel* to = street->ButtonOf(next);
    avatar->Show(to);
    if (!to) return avatar->MoveTo(object);  // not in the street that is leaving
    DragSelectLevel* from = before == next - 1 ? street->ButtonOf(before) : nullptr;
    if (from) WalkOn(*from, *to);
    else StandAt(*to);
}

Figure& MapController::Player() { return (*avatar)["Player"].GetOrAdd<Figure>(); }

void MapController::StandAt(DragSelectLevel& level) {
    avatar->MoveTo(level.object);
    avatar->position = kFeet;
}

Task MapController::WalkOn(DragSelectLevel& from, DragSelectLevel& to) {
    isWalking_ = true;
    LoadData::instance->ScrollTo(from.object);
    StandAt(from);
    to.SetState(false);
    co_await RealSeconds(0.45f);
    from.AnimationClick();
    Scatter(from.object);
    Sounds::Play("star", Loudness::volumSound);
    co_await RealSeconds(0.4f);

    LoadData::instance->ScrollTo(to.object, kWay);
    const Vec2 way = from.object.position - to.object.position;
    avatar->MoveTo(to.object);
    Tween::Value(*this, 1, 0, kWay, [this, way](float left) {
        const float high = 44 * std::abs(std::sin(left * kHops * std::numbers::pi_v<float>));
        avatar->position = kFeet + way * left + Vec2{0, high};
    }).As(Ease::Linear).Real();
    Player().Play("hop");
    co_await RealSeconds(kWay);

    Player().Play("arrive");
    Player().Then("stand");
    to.SetState(true);
    to.AnimationClick();
    Scatter(to.object);
    co_await RealSeconds(0.35f);
    isWalking_ = false;
}
