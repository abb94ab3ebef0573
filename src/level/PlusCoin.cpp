#include "level/PlusCoin.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/sound/SoundManager.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "level/PlayerController.h"

namespace {
constexpr int kAboveCounter = 2;
constexpr float kCounterEdge = -44;  // seen from a customer: clear of the tip, which lies above it
constexpr float kLine = 46;
}  // namespace

// It hides neither what is still wanted nor a face. What the same customer pays in the same breath stands above it.
void PlusCoin::Rise(int coins, const Object& dish) {
    const Template* drawn = Template::Find("Prefab/gamePlay/TextCoin");
    const auto* customer = dish.GetAbove<PlayerController>();
    if (!drawn || !customer) return;
    Object& floor = *customer->object.Parent();
    Vec2 place = customer->object.position + Vec2{0, kCounterEdge};
    for (const auto& other : floor.Everything())
        if (other->Get<PlusCoin>() && other->position.x == place.x)
            place.y = std::max(place.y, other->position.y + kLine);
    Object& label = drawn->Copy(floor, place);
    label.drawOrder = kAboveCounter;
    label.Get<PlusCoin>()->txtNUmber->Show(fmt::format("+{}", coins));
    SoundManager::PlaySound(label, "sound_clickCoin");
}

void PlusCoin::OnStart() {
    object.scale = {0.9f, 0.9f};
    Tween::Scale(object, 1, 0.2f).As(Ease::OutQuart);
    Tween::MoveBy(object, {0, 30}, 0.8f).Delay(0.2f);
    Tween::Tint(txtNUmber->object, {255, 255, 0}, 0.2f).Delay(1);
    Tween::FadeAll(object, 0, 0.2f).Delay(1).Then([this] { object.Destroy(); });
}
