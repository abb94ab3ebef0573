#include "level/CountTimeOrder.h"

#include <algorithm>
#include <string>
#include <string_view>
#include <utility>

#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"

namespace {
constexpr float kDishWidth = 76;
constexpr float kLeastPaper = 114;        // the patience bar is equally long in all bubbles, and needs so much room
constexpr float kOutwards = 22.0f / 232;  // four full bubbles need more room than four guests
constexpr std::string_view kBars[] = {"parts/patience", "parts/patience-half", "parts/patience-low",
                                      "parts/patience-pink"};
constexpr float kFillsUp = 2.5f;  // full bars a second, when patience comes back
}  // namespace

// The bubble's parts are made while it is hidden, so that it doesn't hold up the frame in which it appears.
CountTimeOrder::CountTimeOrder()
    : paper_(object["Paper"].GetOrAdd<Image>()),
      tail_(object["Tail"].GetOrAdd<Image>()),
      img_(object["Patience/Bar"].GetOrAdd<Image>()),
      customer_(object.GetAbove<PlayerController>()) {}

void CountTimeOrder::OnEnable() {
    object.scale = {0.7f, 0.7f};
    Tween::Scales(object, {{{1.15f, 1.15f}, 0.1f}, {{0.92f, 0.92f}, 0.1f}, {{1, 1}, 0.1f}}, Clock::Game);
    object["heart"].Show(customer_->isHeart);
    Wear(HowCustomerFeels());
    img_->fill = customer_->Patience();
}

Vec2 CountTimeOrder::PlaceOf(int dish, int dishes) {
    return {kDishWidth * (static_cast<float>(dish) - static_cast<float>(dishes - 1) / 2), 0};
}

void CountTimeOrder::MakeRoom(int dishes) {
    const auto room = static_cast<float>(std::min(dishes, 3));
    closing_.Stop();
    if (!object.IsShown()) return Spread(room);
    closing_ = Tween::Value(*this, dishes_, room, 0.2f, [this](float now) { Spread(now); });
}

void CountTimeOrder::Spread(float dishes) {
    dishes_ = dishes;
    const float aside = object.Parent()->position.x * kOutwards * std::max(dishes - 2, 0.0f);
    for (Object* part : {&paper_->object, &object["Patience"], &object["MenuOrder"]}) part->position.x = aside;
    Rect& paper = paper_->object.rect;
    paper = Rect::Around({}, {std::max(kDishWidth * dishes + 14, kLeastPaper), paper.height});
}

void CountTimeOrder::OnFrame() {
    img_->fill = std::min(customer_->Patience(), img_->fill + kFillsUp * Time::delta);
    if (const Look look = HowCustomerFeels(); look != look_) Wear(look);
}

CountTimeOrder::Look CountTimeOrder::HowCustomerFeels() const {
    if (GameSetting.IsHappyHour()) return Pink;
    switch (customer_->HowPatient()) {
        case PlayerController::Mood::Content: return Happy;
        case PlayerController::Mood::Sad: return Sad;
        case PlayerController::Mood::Angry: break;
    }
    return Angry;
}

void CountTimeOrder::Wear(Look look) {
    look_ = look;
    img_->Show(kBars[look]);
    paper_->Show(look == Angry ? "parts/bubble-low" : "parts/bubble");
    tail_->Show(look == Angry ? "parts/bubble-tail-low" : "parts/bubble-tail");
    if (look == Angry) Every(0, 0.9f, &CountTimeOrder::Shiver);
    else Cancel(&CountTimeOrder::Shiver);
}

// The bubble shivers the harder, the less patience is left.
void CountTimeOrder::Shiver() { Tween::ShakeTurn(object, 4 - 10 * customer_->Patience(), 5, 0.5f); }

float CountTimeOrder::Fill() const { return img_->fill; }
