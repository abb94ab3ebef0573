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
constexpr float kDishWidth = 76;
constexpr float kOutwards = 22.0f / 232;  // four full bubbles need more room than four guests
constexpr std::string_view kBars[] = {"parts/patience", "parts/patience-half", "parts/patience-low",
                                      "parts/patience-pink"};

float PatienceAtFirst() { return static_cast<float>(GameSetting.PercentTimeBar) / 100; }
}  // namespace

// The bubble is made ready while nobody sees it yet.
CountTimeOrder::CountTimeOrder()
    : paper_(object["Paper"].GetOrAdd<Image>()),
      tail_(object["Tail"].GetOrAdd<Image>()),
      img_(object["Bar"].GetOrAdd<Image>()),
      iconCupcake_(object["iconCupcake"]),
      customer_(object.GetAbove<PlayerController>()) {}

void CountTimeOrder::OnEnable() {
    object.scale = {0.7f, 0.7f};
    Tween::Scales(object, {{{1.15f, 1.15f}, 0.1f}, {{0.92f, 0.92f}, 0.1f}, {{1, 1}, 0.1f}}, Clock::Game);
    iconCupcake_->Hide();
    object["heart"].Show(customer_ && customer_->isHeart);
    Feel(IsHappyHour() ? Pink : Happy);
    img_->fill = std::min(PatienceAtFirst(), customer_ ? customer_->Patience() : 1);
}

bool CountTimeOrder::IsHappyHour() const { return customer_ && customer_->usedBoostTime; }

Vec2 CountTimeOrder::PlaceOf(int dish, int dishes) {
    return {kDishWidth * (static_cast<float>(dish) - static_cast<float>(dishes - 1) / 2), 0};
}

void CountTimeOrder::MakeRoom(int dishes) {
    if (dishes == 0) {
        Tween::Scale(object, 0, 0.15f).As(Ease::InBack);
        return;
    }
    const auto room = static_cast<float>(std::min(dishes, 3));
    closing_.Stop();
    if (!object.IsShown()) return Spread(room);
    closing_ = Tween::Value(*this, dishes_, room, 0.2f, [this](float now) { Spread(now); });
}

void CountTimeOrder::Spread(float dishes) {
    dishes_ = dishes;
    const float aside = object.Parent()->position.x * kOutwards * std::max(dishes - 2, 0.0f);
    for (Object* part : {&paper_->object, &img_->object, &object["MenuOrder"]}) part->position.x = aside;
    for (const auto& [part, more] : {std::pair{&paper_->object, 14.0f}, {&img_->object, -20.0f}})
        part->rect = Rect::Around({}, {kDishWidth * dishes + more, part->rect.height});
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
    paper_->Show(mood == Angry ? "parts/bubble-low" : "parts/bubble");
    tail_->Show(mood == Angry ? "parts/bubble-tail-low" : "parts/bubble-tail");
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

void CountTimeOrder::Shiver() { Tween::ShakeTurn(object, 2, 6, 0.6f); }

void CountTimeOrder::SetStateOrderHappyHour() {
    SetStatePinkBar();
    if (GameSetting.LevelCoin()) Tween::Fill(img_->object, 1, 0.4f);
    else Tween::Fill(img_->object, PatienceAtFirst(), 0.3f);
}

void CountTimeOrder::SetTimeBarAfterHappy() { Feel(PatienceAtFirst() > 0.5f ? Happy : Sad); }

void CountTimeOrder::EffectEatCupcake() {
    if (iconCupcake_->IsShown()) return;
    Feel(IsHappyHour() ? Pink : Happy);
    const Object& bar = img_->object;
    iconCupcake_->position = bar.position + Vec2{bar.rect.left + img_->fill * bar.rect.width, 0};
    iconCupcake_->Show();
    constexpr float kBite = 0.2f;
    Tween::Scales(
        *iconCupcake_,
        {{{1.2f, 1.2f}, kBite, Ease::OutBack}, {{0.9f, 0.9f}, kBite, Ease::OutBack}, {{1, 1}, kBite, Ease::OutBack}},
        Clock::Game, [this, end = bar.position.x + bar.rect.Right()] {
            Tween::Fill(img_->object, 1, 0.4f);
            Tween::MoveX(*iconCupcake_, end, 0.4f).Then([this] { iconCupcake_->Hide(); });
        });
}

void CountTimeOrder::SetFill(float fill) { img_->fill = fill; }

float CountTimeOrder::Fill() const { return img_->fill; }
