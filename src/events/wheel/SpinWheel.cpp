#include "events/wheel/SpinWheel.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <utility>

#include "ads/QuenorAnalyticsManager.h"
#include "core/sound/SoundManager.h"
#include "core/wallet/Purse.h"
#include "engine/store/Chance.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "events/wheel/WheelDay.h"
#include "numbers/WheelReader.h"

namespace {
constexpr float kRounds = 1080;
constexpr float kBetweenPeas = 10;  // degrees from one pea to the next; each pea flicks the fork
constexpr float kCreep = 1.2f;      // how far the wheel creeps back in the last second
constexpr float kRollsOut = 1.2f;   // seconds that it still turns after a tap that stops it
constexpr float kSuspense = 3.5f;   // seconds before the wheel stops, when it announces that it slows

// How far the wheel has turned: fast at first, then ever slower. In the last second one more pea still passes the fork.
float animationCurve(float time) {
    constexpr float kPush = 0.3f;
    return 1 - std::lerp(std::pow(1 - time, 1.6f), std::pow(1 - time, 4.0f), kPush);
}
}  // namespace

void SpinWheel::OnCreate() {
    Instance = *this;
    std::ranges::transform(kWheelSlots, percent.begin(), WheelReader::OnGetProbability, &WheelSlot::row);
}

void SpinWheel::SetAngle() {
    object.turn = 0;
    Draw();
}

void SpinWheel::Draw() {
    std::array<int, kWheelSlots.size()> upTo{};
    std::transform_inclusive_scan(percent.begin(), percent.end(), upTo.begin(), std::plus(),
                                  [](int weight) { return std::max(weight, 0); });
    if (upTo.back() == 0) return;
    const auto drawn = Chance::Taken(upTo, Chance::Range(1, upTo.back() + 1)) - upTo.begin();
    customAngle = kRounds + static_cast<float>(kWheelSlots.at(static_cast<std::size_t>(drawn)).angle);
}

void SpinWheel::Spin() {
    if (isBusy_ || !WheelDay::IsDue()) return;
    if (!nextSpin.IsThere()) nextSpin = 1;
    WheelDay::saveTime();  // else a player could end the game while the wheel turns, and spin it once more
    QuenorAnalyticsManager::Wheel_spinned();
    DoSpin(customAngle, true);
}

void SpinWheel::FreeSpinAds() {
    if (!isBusy_) DoSpin(customAngle, false);
}

void SpinWheel::Spin2gems(int gems, const std::function<void()>& actionOncomple) {
    if (isBusy_ || !Purse::Pay({.whisk = gems, .asksForNetwork = true}, Why::AnotherSpin)) return;
    DoSpin(customAngle, false);
    if (actionOncomple) actionOncomple();
}

// The wheel sets off from where the last spin left it.
Task SpinWheel::DoSpin(float angle, bool isFreeSpin) {
    isBusy_ = true;
    if (const WheelSlot* slot = WheelSlot::At(angle)) slot->Promise();
    Draw();
    started();
    wheelMusic->Play();
    SoundManager::Play("wheel_spin");

    float from = std::fmod(-object.turn, 360.0f);
    if (angle - from < kRounds) from -= 360;
    bool isSlow = false;
    float pace = 1;
    for (float turned = 0; turned < spinTime; turned += pace * Time::realDelta) {
        TurnTo(std::lerp(from, angle, animationCurve(turned / spinTime)));
        if (turned > spinTime - kSuspense && !std::exchange(isSlow, true)) slows();
        co_await NextFrame();
        if (turned < kSetsOff || pace > 1 || !Touches::WentDown()) continue;
        pace = std::max(1.0f, (spinTime - turned) / kRollsOut);
        hurried();
    }
    TurnTo(angle);
    const float creeps = pace > 1 ? 0.4f : 1;  // a player who has stopped the wheel doesn't want to wait
    Tween::Value(*this, angle, angle - kCreep, creeps, [this](float degrees) { object.turn = -degrees; }).Real();
    co_await RealSeconds(creeps);

    wheelMusic->Stop();
    if (isFreeSpin) WheelDay::saveTime();  // the 24 hours begin when the wheel has stopped
    stopped(WheelSlot::At(-object.turn));
}

void SpinWheel::TurnTo(float degrees) {
    const bool meetsPea = std::lround(degrees / kBetweenPeas) != std::lround(-object.turn / kBetweenPeas);
    object.turn = -degrees;
    if (!meetsPea) return;
    flick_.Stop();
    flick_ =
        Tween::Value(*Fork, 11, 0, 0.22f, [&fork = *Fork](float turn) { fork.turn = turn; }).As(Ease::OutBack).Real();
    SoundManager::Play("wheel_tick");
}
