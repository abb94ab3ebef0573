#include "map/MapController.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <vector>

#include "ads/MyFirebase.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Remembered.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/support/Cheapest.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/picture/Figure.h"
#include "engine/time/Tween.h"
#include "level/AfterEvening.h"
#include "map/DragSelectLevel.h"
#include "map/FigureTalk.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "map/MapNews.h"
#include "map/MapWindow.h"
#include "numbers/LevelReader.h"
#include "online/DownloadAsset.h"
#include "settings/SettingControler.h"

namespace {
constexpr Vec2 kBeforeGate{0, 12};
constexpr Vec2 kBehindGate{0, 62};     // up the path that the player sees through the gate
constexpr float kThroughGate = 0.55f;  // seconds to walk through the gate
constexpr float kHopHeight = 44;
constexpr float kRoad = 46;      // how far below the buttons the road lies between two levels
constexpr float kHop = 0.5f;     // seconds that a hop takes in the figure's animation
constexpr int kHops = 2;         // hops from one level to the next, as many as its sound has
constexpr float kFarWay = 1100;  // canvas units; on a way of twice that length the figure hops twice as often and high
constexpr float kMostFarWays = 3;  // the most such distances that count, as on the way back through a whole street
constexpr float kHurried = 0.3f;   // seconds that the street scrolls after a tap while the figure walks

Remembered<int> stoodAt;  // the level at which the map last showed the player; 0: none yet

// Where the figure stands on a level's button: in the middle or a little aside, wherever it hides the least.
Vec2 FeetOn(const DragSelectLevel& level) {
    static const std::vector<Vec2> kPlaces{{0, 70}, {16, 68}, {-16, 68}};
    constexpr Vec2 kFigure{96, 166}, kItsMiddle{8, 47};
    const Vec2 button = level.object.CanvasPosition();
    return *Cheapest(kPlaces, [&, neighbours = FigureTalk::InStreet()](Vec2 feet) {
                return FigureTalk::Hides(Rect::Around(button + feet + kItsMiddle, kFigure), neighbours);
            }).first;
}
}  // namespace

void MapController::OnCreate() {
    instance = *this;
    for (Announcement<>* news : {&MapNews::streetIsShown, &SettingControler::languageIsChosen})
        news->Listen(*this, [this] {
            if (GridMapControl::instance->ButtonOf(PlayersWay::Here())) avatarPosition();
            else talk->CallOver();
        });
    MyFirebase::SetUserProperty("REST_UNLOCKED", std::to_string(GameSetting.GetIdResOpened()));
}

bool MapController::MayDecorate(const Restaurant& restaurant) {
    return GameConstan::Has(Feature::Decoration) && Street::IsOpen(restaurant);
}

void MapController::PrepareDecorating(const Restaurant& restaurant) {
    LevelReader::LoadDecorating(restaurant.firstLevel);
}

void MapController::LoadDecorate(const Restaurant& restaurant) {
    if (!MayDecorate(restaurant) || !DownloadAsset::AskToEnter(restaurant, [&restaurant] { LoadDecorate(restaurant); }))
        return;
    PrepareDecorating(restaurant);
    GameSupportUI::OnLoadNextScene(restaurant.KitchenScene());
    SoundManager::SoundButtonClick();
}

void MapController::avatarPosition() {
    StopWalking();
    const Ref<GridMapControl>& street = GridMapControl::instance;
    const int next = PlayersWay::Here();
    const int before = std::exchange(*stoodAt, next);
    DragSelectLevel* to = street->ButtonOf(next);
    avatar->Show(to);
    if (!to) return avatar->MoveTo(object);  // the player doesn't stay behind in the street that is leaving
    const int won = AfterEvening::last->won;
    const bool walks = before != next && (won || before == next - 1);
    DragSelectLevel* from = walks ? street->ButtonOf(won ? won : before) : nullptr;
    if (from) {
        WalkOn(*from, *to);
    } else {
        StandAt(*to);
        talk->Invite(to->idLevel);
    }
}

Figure& MapController::Player() {
    auto& player = (*avatar)["Player"].GetOrAdd<Figure>();
    player.clock = Clock::Real;
    return player;
}

void MapController::StandAt(DragSelectLevel& level) {
    talk->FallSilent();
    avatar->MoveTo(level.object);
    level.object.ToFront();
    avatar->position = FeetOn(level);
    avatar->scale = {1, 1};
    avatar->alpha = 1;
}

// The figure hops there, and the map follows it.
Task MapController::HopTo(Object& place, Vec2 to) {
    avatar->MoveTo(place, true);
    avatar->scale = {1, 1};
    const Vec2 way = avatar->position - to;
    const float times = std::clamp(std::round(way.Length() / kFarWay), 1.0f, kMostFarWays);
    const float hops = kHops * times;
    object.Get<MapWindow>()->ScrollTo(place, kHop * hops);
    hopping_ = Tween::Value(*this, 1, 0, kHop * hops,
                            [this, to, way, times, hops](float left) {
                                constexpr float kPi = std::numbers::pi_v<float>;
                                const float up = kHopHeight * times * std::abs(std::sin(left * hops * kPi));
                                avatar->position = to + way * left + Vec2{0, up - kRoad * std::sin(left * kPi)};
                            })
                   .As(Ease::Linear)
                   .Real();
    Player().Play("hop");
    for (int heard = 0; heard < static_cast<int>(times); ++heard) {
        SoundManager::Play("hops");
        co_await RealSeconds(kHop * kHops);
    }
}

Task MapController::WalkOn(DragSelectLevel& from, Ref<DragSelectLevel> to) {
    walksTo_ = to;
    object.Get<MapWindow>()->ScrollTo(from.object);
    StandAt(from);
    const bool opensIt = to->idLevel == from.idLevel + 1 && LevelStars::Of(to->idLevel) == 0;
    if (opensIt) to->SetState(false);
    to->unlock = true;  // a tap needn't wait until the level's lock has fallen
    co_await RealSeconds(0.9f);
    if (!to) co_return;

    to->object.ToFront();  // no other level hides the figure, also on a way back
    co_await HopTo(to->object, FeetOn(*to));
    if (!to) co_return;
    Player().Play("arrive");
    Player().Then("stand");
    to->SetState(true);
    to->Celebrate("next_level");
    talk->Invite(to->idLevel);
    co_await RealSeconds(0.35f);
    walksTo_ = nullptr;
}

void MapController::StopWalking() {
    if (!walksTo_) return;
    StopTasks();
    hopping_.Stop();
    Player().Play("stand");
    DragSelectLevel& to = *std::exchange(walksTo_, nullptr);
    to.SetState(true);
    if (GridMapControl::instance->ButtonOf(to.idLevel) == &to) object.Get<MapWindow>()->ScrollTo(to.object, kHurried);
}

Task MapController::GoThrough(Object& gate) {
    if (!avatar->IsActive()) co_return;
    co_await HopTo(gate, kBeforeGate);
    Tween::Move(*avatar, kBehindGate, kThroughGate).As(Ease::OutQuad).Real();
    Tween::Scale(*avatar, 0.45f, kThroughGate).As(Ease::OutQuad).Real();
    Tween::FadeAll(*avatar, 0, 0.15f).Delay(kThroughGate - 0.15f).Real();
    co_await RealSeconds(kThroughGate);
    Player().Play("stand");
}
