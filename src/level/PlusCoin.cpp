#include "level/PlusCoin.h"

#include <fmt/format.h>

#include "core/screen/Layer.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "level/PlayerController.h"

namespace {
constexpr float kCounterEdge = -26;  // seen from a customer: clear of the tip, which lies above this
}  // namespace

// The number stands where it hides neither orders nor faces. Coins that the same guest pays within a moment are added
// to it.
void PlusCoin::Rise(int coins, const Object& dish) {
    const Template* drawn = Template::Find("Prefab/gamePlay/TextCoin");
    const auto* customer = dish.GetAbove<PlayerController>();
    if (!drawn || !customer) return;
    Object& floor = *customer->object.Parent();
    const Vec2 place = customer->object.position + Vec2{0, kCounterEdge};
    PlusCoin* label = nullptr;
    for (const auto& other : floor.Everything())
        if (auto* paid = other->Get<PlusCoin>(); paid && paid->place_ == place) label = paid;
    if (!label) {
        Object& tag = drawn->Copy(floor, place);
        tag.drawOrder = Layer::OnItsWay;
        label = tag.Get<PlusCoin>();
        label->place_ = place;
        label->colour_ = label->txtNUmber->colour;
    }
    label->Add(coins);
}

void PlusCoin::Add(int coins) {
    coins_ += coins;
    txtNUmber->Show(fmt::format("+{}", coins_));
    for (Object* part : {&object, &txtNUmber->object}) Tween::Stop(*part);
    txtNUmber->colour = colour_;
    object.alpha = 1;
    object.position = place_;
    object.scale = {0.9f, 0.9f};
    Tween::Scale(object, 1, 0.2f).As(Ease::OutQuart);
    Tween::MoveBy(object, {0, 12}, 0.8f).Delay(0.2f);
    Tween::Tint(txtNUmber->object, {255, 255, 0}, 0.2f).Delay(1);
    Tween::FadeAll(object, 0, 0.2f).Delay(1).Then([this] { object.Destroy(); });
}
