/*
 * Fills the plate with a slot's prize and lets its parts spring up one after another; it shows the
 * prize but doesn't pay it.
 */
#include "events/wheel/SpinResult.h"

#include <fmt/format.h>

#include "core/sound/Loudness.h"
#include "core/sound/SoundManager.h"
#include "engine/sound/Sounds.h"
#include "engine/time/Tween.h"
#include "events/wheel/WheelSlots.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Goods.h"

void SpinResult::ResultReward(const WheelSlot& slot) {
    const bool isJackpot = slot.name == "jackpot";
    if (isJackpot) SoundManager::Achievement_Alert();
    else Sounds::Play("congrats", Loudness::volumSound);

    object.Show();
    object.alpha = 0;
    Tween::FadeAll(object, 1, 0.2f).Real();
    Title->GetBelow<Text>()->Show(LocalizationText::GetText(isJackpot ? "jackpot" : "your-reward"));
    Icon->Show(fmt::format("interface/icons/{}", IconOf(slot.good)));
    txtSpinReward->Show(slot.HowMuch());
    isServed(*Prize, slot.good, slot.Amount());

    float delay = 0;
    // The parts start 0.15 seconds apart, so the button to claim comes last: it begins at 0.45 and
    // has its full size at 0.85 seconds.
    for (Object* part : {Prize.Get(), &Icon->object, Title.Get(), btnClaim.Get()}) {
        part->scale = {};
        Tween::Scale(*part, 1, 0.4f).As(Ease::OutBack).Delay(delay).Real();
        delay += 0.15f;
    }
}
