#include "map/MapController.h"

#include <array>
#include <cmath>
#include <numbers>
#include <optional>
#include <vector>

#include "ads/MyFirebase.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pen.h"
#include "core/storage/Deadline.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/picture/Figure.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Overlap.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "events/wheel/WheelScene.h"
#include "level/LevelState.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "map/MapNews.h"
#include "map/MapWindow.h"
#include "map/StreetTalk.h"
#include "numbers/LevelReader.h"
#include "online/DownloadAsset.h"
#include "ui/popups/LoadingAnimation.h"

namespace {
constexpr Vec2 kFeet{0, 70};  // on a level's button
constexpr Vec2 kBeforeGate{0, 12};
constexpr Vec2 kBehindGate{0, 62};  // up the path that is seen through it
constexpr float kThrough = 0.55f;   // seconds
constexpr float kHigh = 44;
constexpr float kHop = 0.5f;              // seconds, as the figure does it
constexpr int kHops = 2;                  // as one hears them
constexpr float kLong = 1100, kMost = 3;  // back through the whole street they are longer and higher
constexpr float kHurried = 0.3f;
constexpr float kSaid = 7, kFades = 0.3f;  // seconds that one can read it, and the last of them
constexpr float kLetsOthersFinish = 1.2f;
// Beside the screen's edges: the purse at the top, the buttons below it at both sides, and the street's name.
constexpr float kPurse = 66, kButtons = 190, kLeftButtons = 185, kRightButtons = 95, kStreetName = 100;
constexpr float kTall = 200, kClearance = 90, kRim = 38;

Deadline WheelRests() { return Deadline::Tonight("TIME_SPIN_WHEEL"); }

// Where the way is steep, the player steps to the button's rim, so as not to hide the level above.
Vec2 FeetOn(const DragSelectLevel& level) {
    for (const int number : {level.idLevel - 1, level.idLevel + 1}) {
        const DragSelectLevel* neighbour = GridMapControl::instance->ButtonOf(number);
        if (!neighbour) continue;
        const Vec2 way = neighbour->object.position - level.object.position;
        if (way.y > kFeet.y && way.y < kTall && std::abs(way.x) < kClearance)
            return kFeet - Vec2{std::copysign(std::min(kClearance - std::abs(way.x), kRim), way.x), 0};
    }
    return kFeet;
}
}  // namespace

void MapController::OnCreate() {
    instance = *this;
    live = *this;
    MapNews::streetIsShown.Listen(*this, [this] {
        if (GridMapControl::instance->ButtonOf(GridMapControl::PlayersLevel())) avatarPosition();
    });
    LoadingAnimation::covers.Listen(*this, [this] { PauseMusic(); });
    Touches::multiTouch = false;
    Pen<RunningGame>.isDecorate = false;
    MyFirebase::SetUserProperty("REST_UNLOCKED", std::to_string(GameSetting.GetIdResOpened()));
}

bool MapController::OnCheckTimeOpen() { return WheelRests().IsDue(); }

void MapController::OnShowSpinWheel() {
    WheelScene::instance->OpenWheel();
    WheelScene::instance->isPartOfArrival = true;
    WheelRests().Begin();
    QuenorAnalyticsManager::Jackpot_wheel_displayed();
}

bool MapController::MayDecorate(const Restaurant& restaurant) {
    return GameConstan::GetLevelOpen() >= LevelScreen::kDecorateFrom &&
           restaurant.firstLevel <= GameConstan::GetLevelUnlock();
}

void MapController::PrepareDecorating(const Restaurant& restaurant) {
    LevelReader::Choose(restaurant.firstLevel, 1);
    LevelReader::LoadInfoGameplay(restaurant.firstLevel);
    Pen<RunningGame>.isDecorate = true;
}

void MapController::LoadDecorate(const Restaurant& restaurant) {
    if (!MayDecorate(restaurant) || !DownloadAsset::MayEnter(restaurant, [&restaurant] { LoadDecorate(restaurant); }))
        return;
    PrepareDecorating(restaurant);
    GameSupportUI::OnLoadNextScene(restaurant.KitchenScene());
    PlaySoundOf(&SoundManager::SoundButtonClick);
}

void MapController::avatarPosition() {
    StopWalking();
    const Ref<GridMapControl>& street = GridMapControl::instance;
    const int next = GridMapControl::PlayersLevel();
    const int before = std::exchange(stoodAt_, next);
    DragSelectLevel* to = street->ButtonOf(next);
    avatar->Show(to);
    if (!to) return avatar->MoveTo(object);  // the player doesn't stay behind in the street that is leaving
    const bool hasWon = LevelState::Now() == LevelState::Won;
    const bool walks = before != next && (hasWon || before == next - 1);
    DragSelectLevel* from = walks ? street->ButtonOf(hasWon ? GameSetting.Num_Levels : before) : nullptr;
    if (from) {
        WalkOn(*from, *to);
    } else {
        StandAt(*to);
        Invite(*to);
    }
}

// What is said hides as little as possible of the levels and signs nearby.
void MapController::TurnTalk() {
    const auto onCanvas = [](const Object& thing) {
        const Vec2 at = thing.CanvasPosition();
        return Rect{at.x + thing.rect.left, at.y + thing.rect.bottom, thing.rect.width, thing.rect.height};
    };
    const GridMapControl& street = *GridMapControl::instance;
    constexpr float kMatters = 10;  // these hide his words, not he them
    const float left = -Canvas::width / 2, top = Canvas::kHeight / 2;
    const Rect screen{left, -top, Canvas::width, Canvas::kHeight};
    const std::array covers{Rect{left, top - kPurse, Canvas::width, kPurse},
                            Rect{left, top - kButtons, kLeftButtons, kButtons},
                            Rect{-left - kRightButtons, top - kButtons, kRightButtons, kButtons},
                            Rect{left, -top, Canvas::width, kStreetName}};
    std::vector<Rect> seen;
    for (const Ref<DragSelectLevel>& level : street.dragLevel) seen.push_back(onCanvas(level->object["Tap"]));
    for (const auto* signs : {&street.itemUnlockHandle, &street.secondStars})
        for (const auto& [level, sign] : *signs)
            if (sign->IsShown()) seen.push_back(onCanvas((*sign)["Room"]));
    const Object* truck = street.object.Child("Street/carCupcake");
    if (truck && truck->IsShown()) seen.push_back(onCanvas(*truck));
    std::optional<float> least;
    for (const auto& [side, bubble] : avatar->Numbered("Talk")) {
        const Rect words = onCanvas(bubble.get()["Paper"]);
        float hidden = kMatters * (words.width * words.height - Overlap(words, screen));
        for (const Rect& thing : covers) hidden += kMatters * Overlap(words, thing);
        for (const Rect& thing : seen) hidden += Overlap(words, thing);
        if (least && hidden >= *least) continue;
        least = hidden;
        Talk = bubble.get();
    }
}

// The player says what there is to look forward to.
void MapController::Invite(const DragSelectLevel& level) {
    const std::string words = StreetTalk::Ahead(level.idLevel).words;
    if (words.empty()) return;
    TurnTalk();
    Words((*Talk)["txtTalk"])->Show(words);
    said_ = -kLetsOthersFinish;
}

// The player speaks when nothing else comes up any more. What is said goes again, as it covers the neighbours' buttons,
// but not before one could read it.
void MapController::OnFrame() {
    if (!said_) return;
    const Object* seen = Touches::Topmost(avatar->Parent()->CanvasPosition());
    const bool isAlone = seen && seen->GetAbove<GridMapControl>();
    if (isAlone) *said_ += Time::delta;
    else if (*said_ < 0) said_ = -kLetsOthersFinish;
    if (*said_ < 0) return;
    if (!Talk->IsShown()) {
        Talk->Show();
        Talk->scale = {0.5f, 0.5f};
        Tween::Scale(*Talk, 1, 0.25f).As(Ease::OutBack).Real();
    }
    Talk->alpha = std::min((kSaid - *said_) / kFades, 1.0f);
    if (*said_ >= kSaid) FallSilent();
}

void MapController::FallSilent() {
    Talk->Hide();
    said_.reset();
}

Figure& MapController::Player() {
    auto& player = (*avatar)["Player"].GetOrAdd<Figure>();
    player.clock = Clock::Real;
    return player;
}

void MapController::StandAt(DragSelectLevel& level) {
    FallSilent();
    avatar->MoveTo(level.object);
    avatar->position = FeetOn(level);
    avatar->scale = {1, 1};
    avatar->alpha = 1;
}

// The map follows on the way.
Task MapController::HopTo(Object& place, Vec2 to) {
    avatar->MoveTo(place, true);
    avatar->scale = {1, 1};
    const Vec2 way = avatar->position - to;
    const float times = std::clamp(std::round(way.Length() / kLong), 1.0f, kMost);
    const float hops = kHops * times;
    MapWindow::live->ScrollTo(place, kHop * hops);
    hopping_ = Tween::Value(*this, 1, 0, kHop * hops,
                            [this, to, way, times, hops](float left) {
                                const float up = std::abs(std::sin(left * hops * std::numbers::pi_v<float>));
                                avatar->position = to + way * left + Vec2{0, kHigh * times * up};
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
    MapWindow::live->ScrollTo(from.object);
    StandAt(from);
    if (LevelStars::Of(to->idLevel) == 0) to->SetState(false);
    to->unlock = true;  // a tap needn't wait until its lock has fallen
    co_await RealSeconds(0.9f);
    if (!to) co_return;

    co_await HopTo(to->object, FeetOn(*to));
    if (!to) co_return;
    Player().Play("arrive");
    Player().Then("stand");
    to->SetState(true);
    to->Celebrate("next_level");
    Invite(*to);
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
    if (GridMapControl::instance->ButtonOf(to.idLevel) == &to) MapWindow::live->ScrollTo(to.object, kHurried);
}

Task MapController::GoThrough(Object& gate) {
    if (!avatar->IsActive()) co_return;
    co_await HopTo(gate, kBeforeGate);
    Tween::Move(*avatar, kBehindGate, kThrough).As(Ease::OutQuad).Real();
    Tween::Scale(*avatar, 0.45f, kThrough).As(Ease::OutQuad).Real();
    Tween::FadeAll(*avatar, 0, 0.15f).Delay(kThrough - 0.15f).Real();
    co_await RealSeconds(kThrough);
    Player().Play("stand");
}
