/*
 * Runs the truck as a cycle of two states around one stored deadline. While the deadline has a
 * date, the time sign counts down; without one, the collect button shows. Collecting books the
 * lollipops and begins a new deadline, and FinishCountTime ends it, whether the time ran out or
 * was bought off. The flying icons are only for show.
 */
#include "boosters/CupcakeManage.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/Purse.h"
#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "ui/bar/Counter.h"

namespace {
using Truck = SupportCupcake;
const Deadline& kBatch = Truck::TIME_COUNT_CUPCAKE;
}  // namespace

void CupcakeManage::OnCreate() {
    intance = *this;
    Purse::isShown.Listen(*this, [this] { UpdateCupcake(); });
}

void CupcakeManage::OnStart() {
    UpdateCupcake();
    CheckStatusCupcake();
}

// The sign shows whole seconds, so a rest of 0.6 would read as zero. It already counts as ready.
bool CupcakeManage::IsReady() { return kBatch.SecondsLeft() < 1; }

void CupcakeManage::CheckStatusCupcake() {
    const bool isAtWork = kBatch.Date().has_value();
    btnTime->Show(isAtWork);
    btnCupcake->Show(!isAtWork);
    btnUpgrade->Show(Truck::levelCupcake() < Truck::LV_UPGRADE_MAX);
    txtNumber->Show(fmt::format("x{}", Truck::Now().numberCupcakeReward));
    // This method runs again after each collecting, finishing and return to the game, so the old
    // ticking has to stop before a new one begins.
    Cancel(&CupcakeManage::CountDownTimeFirst);
    if (!isAtWork) return;
    Every(1, 1, &CupcakeManage::CountDownTimeFirst, Clock::Real);
    // Fills the sign without waiting for the timer. A batch that ran out meanwhile is finished
    // here too: the date is dropped, and this method runs once more for the collect button.
    CountDownTimeFirst();
}

void CupcakeManage::CountDownTimeFirst() {
    if (IsReady()) return FinishCountTime();
    txtTime->Show(TimeLeft());
}

// Only the truck's signs set hours, minutes and seconds apart. All other signs use TimeUtils::Countdown.
std::string CupcakeManage::TimeLeft() {
    return TimeUtils::GetTimeString("%hh: %mm: %ss", static_cast<int>(kBatch.SecondsLeft()));
}

int CupcakeManage::gemPassCupcake() {
    const int wholePrice =
        std::min(Truck::kGemsPerLollipop * Truck::Now().numberCupcakeReward, Truck::MAX_GEM_PASS_CUPCAKE);
    // The price falls with the time left and is rounded up. If the whole wait costs 20 gems, half
    // of it costs 10, and the last minute still costs 1. The lower bound of 1.0 keeps the division
    // from meeting zero.
    return static_cast<int>(std::ceil(wholePrice * kBatch.SecondsLeft() / std::max(Truck::WholeWait(), 1.0)));
}

// The popups call this after a payment, so it doesn't check whether the time is over.
void CupcakeManage::FinishCountTime() {
    kBatch.Forget();
    CheckStatusCupcake();
}

void CupcakeManage::SetTimeCupcake() {
    kBatch.Begin();
    CheckStatusCupcake();
}

// Some players always tap twice. The second tap must not open the offer to hurry the next batch.
void CupcakeManage::ClickTruck() {
    if (IsReady()) {
        ClickBtnCupcake();
        return calm_.Await(Calm::kMoney);
    }
    if (calm_.TakesTap()) ClickBtnTime();
}

void CupcakeManage::ClickBtnCupcake() { Collect(Truck::Now().numberCupcakeReward); }

void CupcakeManage::ClickBtnTime() { SceneHandle::Open("Prefab/Map/PopupBuyLolipop"); }

void CupcakeManage::ClickBtnUpgrade() {
    if (Truck::levelCupcake() < Truck::LV_UPGRADE_MAX) SceneHandle::Open("Prefab/Map/PopupUpgradeLolipop");
}

void CupcakeManage::Collect(int lollipops) {
    SoundManager::SoundButtonClick();
    // Nobody waits for this task: the lollipops are booked right away, not when the icons land.
    EffectFly();
    Truck::AddNumberCupcake(lollipops);
    SetTimeCupcake();
}

void CupcakeManage::UpdateCupcake() {
    if (txtNumberCupcake) Counter::On(*txtNumberCupcake).CountTo(Truck::GetNumberCupcake(), 0.5f);
}

Task CupcakeManage::EffectFly() {
    constexpr int kIcons = 5;
    // The counter and the scene are checked again for each icon, as the map may close during the
    // pause between two.
    for (int i = 0; i < kIcons && txtNumberCupcake && SceneHandle::live; ++i) {
        Object& cakeFly = SceneHandle::live->canvasParent->AddChild("cakeFly");
        cakeFly.rect = Rect::Around({}, {76, 76});
        cakeFly.drawOrder = Layer::OverLesson;
        cakeFly.SetCanvasPosition(object.CanvasPosition() + Vec2{-20, 100});
        cakeFly.Add<Image>("interface/icons/lollipop").catchesTouch = false;
        cakeFly.Add<EffectCupcake>();
        co_await RealSeconds(0.35f);
    }
}

void EffectCupcake::OnStart() {
    const Ref<Text> counter = CupcakeManage::txtNumberCupcake;
    if (!counter) return object.Destroy();
    object.scale = {};
    // The two steps last 0.3 and 0.7 seconds, as long together as the flight.
    Tween::Scales(object, {{{1.2f, 1.2f}, 0.3f, Ease::OutBack}, {{0.6f, 0.6f}, 0.7f, Ease::InQuad}}, Clock::Real);
    Tween::Turn(object, -360, 1).Real();
    Tween::MoveOnCanvas(object, counter->object.CanvasPosition(), 1).As(Ease::InOutQuad).Real().Then([this] {
        SoundManager::Sound_ClickCoin();
        object.Destroy();
    });
}
