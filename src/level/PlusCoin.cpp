#include "level/PlusCoin.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "level/PlayerController.h"

namespace {
constexpr int kAboveCounter = 2;
}

// Before the guest's chest: it hides neither what is still wanted nor a face.
void PlusCoin::Rise(int coins, const Object& dish) {
    const Template* drawn = Template::Find("Prefab/gamePlay/TextCoin");
    const auto* customer = dish.GetAbove<PlayerController>();
    if (!drawn || !customer) return;
    Object& label = drawn->Copy(*customer->object.Parent());
    label.SetCanvasPosition({dish.CanvasPosition().x, customer->object.CanvasPosition().y + 12});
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
