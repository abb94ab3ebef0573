#include "level/CountTimeOrder.h"

#include <algorithm>
#include <string>
#include <string_view>
#include <utility>

#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "level/PlayerController.h"

namespace {
constexpr float kDishHeight = 68;
constexpr std::string_view kBars[] = {"parts/patience", "parts/patience-half", "parts/patience-low",
                                      "parts/patience-pink"};
constexpr std::string_view kPapers[] = {"parts/bubble-one", "parts/bubble-two", "parts/bubble"};

float PatienceAtFirst() { return static_cast<float>(GameSetting.PercentTimeBar) / 100; }
}  // namespace

// The bubble is made ready while nobody sees it yet.
CountTimeOrder::CountTimeOrder()
    : paper_(object["Paper"].GetOrAdd<Image>()),
      img_(object["Bar"].GetOrAdd<Image>()),
      iconCupcake_(object["iconCupcake"]),
      customer_(object.GetAbove<PlayerController>()) {
    img_->fillFrom = Image::FillFrom::Bottom;
}

void CountTimeOrder::OnEnable() {
    object.scale = {0.7f, 0.7f};
    Tween::Scales(object, {{{1.3f, 1.3f}, 0.1f}, {{0.8f, 0.8f}, 0.1f}, {{1, 1}, 0.1f}}, Clock::Game);
    iconCupcake_->Hide();
    Feel(IsHappyHour() ? Pink : Happy);
    img_->fill = std::min(PatienceAtFirst(), customer_ ? customer_->Patience() : 1);
}

bool CountTimeOrder::IsHappyHour() const { return customer_ && customer_->usedBoostTime; }

Vec2 CountTimeOrder::PlaceOf(int dish, int dishes) {
    return {0, kDishHeight * (static_cast<float>(dishes - 1) / 2 - static_cast<float>(dish))};
}

void CountTimeOrder::MakeRoom(int dishes) {
    if (dishes == 0) {
        Tween::Scale(object, 0, 0.15f).As(Ease::InBack);
        return;
    }
    dishes_ = std::min(dishes, 3);
    Rect& bar = img_->object.rect;
    bar = Rect::Around({}, {bar.width, kDishHeight * static_cast<float>(dishes_) - 8});
    Feel(mood_);
}

void CountTimeOrder::OnFrame() {
    if (GameSetting.isTutorial() || IsHappyHour()) return;
    img_->fill = std::max(img_->fill - Time::delta / _TimeWait, 0.0f);
}

void CountTimeOrder::Feel(Mood mood) {
    if (std::exchange(mood_, mood) != mood) {
        if (mood == Angry) Every(0, 1.5f, &CountTimeOrder::Shiver);
        else Cancel(&CountTimeOrder::Shiver);
    }
    img_->Show(kBars[mood]);
    paper_->Show(std::string(kPapers[dishes_ - 1]) + (mood == Angry ? "-low" : ""));
}

void CountTimeOrder::SetStateOrder() {
    if (GameSetting.LevelCoin()) {
        Feel(Happy);
        img_->fill = 1;
    }
    if (IsHappyHour()) SetStatePinkBar();
}

void CountTimeOrder::SetStatePinkBar() { Feel(Pink); }

void CountTimeOrder::SetStateOrderSad() {
    if (!IsHappyHour()) Feel(Sad);
}

void CountTimeOrder::SetStateOrderAngry() { Feel(Angry); }

void CountTimeOrder::Shiver() { Tween::ShakeTurn(object, 4, 6, 0.6f); }

void CountTimeOrder::SetStateOrderHappyHour() {
    SetStatePinkBar();
    if (GameSetting.LevelCoin()) Tween::Fill(img_->object, 1, 0.4f);
    else Tween::Fill(img_->object, PatienceAtFirst(), 0.3f);
}

void CountTimeOrder::SetTimeBarAfterHappy() { Feel(PatienceAtFirst() > 0.5f ? Happy : Sad); }

void CountTimeOrder::EffectEatCupcake() {
    if (iconCupcake_->IsShown()) return;
    Feel(Happy);
    const Object& bar = img_->object;
    iconCupcake_->position = bar.position + Vec2{0, bar.rect.bottom + img_->fill * bar.rect.height};
    iconCupcake_->Show();
    constexpr float kBite = 0.2f;
    Tween::Scales(
        *iconCupcake_,
        {{{1.2f, 1.2f}, kBite, Ease::OutBack}, {{0.9f, 0.9f}, kBite, Ease::OutBack}, {{1, 1}, kBite, Ease::OutBack}},
        Clock::Game, [this, top = bar.position.y + bar.rect.Top()] {
            Tween::Fill(img_->object, 1, 0.4f);
            Tween::MoveY(*iconCupcake_, top, 0.4f).Then([this] { iconCupcake_->Hide(); });
        });
}

void CountTimeOrder::SetFill(float fill) { img_->fill = fill; }

float CountTimeOrder::Fill() const { return img_->fill; }
