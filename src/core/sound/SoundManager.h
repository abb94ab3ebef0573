// The game's short sounds: one operation for each, and one voice for all, so that a new one cuts the one before.
#pragma once

#include <string_view>

#include "engine/sound/AudioSource.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class SoundManager final : public Component {
public:
    static inline Ref<SoundManager> instance;

    void SoundFoodClick() { Play("sound_tap_food"); }
    void SoundDrinkClick() { Play("sound_tapDrink"); }
    void SoundButtonClick() { Play("sound_button_click"); }
    void SoundButtonClosed() { Play("sound_button_closed"); }
    void Sound_cash() { Play("sound_cash"); }
    void Sound_dinkDone() { Play("sound_doneDrink"); }
    void Sound_Meat() { Play("sound_meat"); }
    void Sound_Cheese() { Play("sound_cheese"); }
    void Sound_Salad() { Play("sound_salad"); }
    void Sound_Tomato() { Play("sound_tomato"); }
    void Sound_TapFood() { Play("sound_materialOther"); }
    void Sound_BuyIAP() { Play("sound_iap"); }
    void Sound_BuyTime() { Play("sound_buyTime"); }
    void Sound_ClickCoin() { Play("sound_clickCoin"); }
    void Sound_Dish() { Play("sound_dish"); }
    void Sound_CircleTutorial() { Play("sound_circleTutorial"); }
    void Sound_ButtonPlay() { Play("sound_button_play"); }
    void SoundBoostClick() { Play("sound_tap_boost"); }
    void Sound_CollectGem() { Play("soundCollectGem", kLoud); }
    void Sound_TapBreak() { Play("sound_tapbreak", kLoud); }
    void Sound_TapKetchup() { Play("sound_tapKetchup", kLoud); }
    void Sound_OpenBoxIAP() { Play("sound_Open_BoxIAP", kLoud); }
    void Sound_Complete_IAP() { Play("sound_Completed_IAP", kLoud); }
    void Sound_Meat_Burn() { Play("sound_meat_burn", kLoud); }
    void Sound_Meat_Done() { Play("sound_meat_done", kLoud); }
    void Sound_Not_Enough() { Play("sound_not_enough_coin", kLoud); }
    void Sound_Buy_Decorate() { Play("sound_buy_decorate", kLoud); }
    void Sound_Order_Complete() { Play("order_complete", kLoud); }
    void Daily_Complete() { Play("daily_complete", kLoud); }
    void Achievement_Alert() { Play("achievement_alert", kLoud); }
    void Sound_Open_Gift() { Play("sound_open_gift", kLoud); }
    Task SoundRecycleBin();  // half a second later, when the lid has closed

    // A voice of its own on the given object, gone when the sound has ended.
    static void PlaySound(Object& g, std::string_view s);

    void OnCreate() override;
    void OnStart() override;

private:
    static constexpr float kLoud = 6.5f;  // what matters is heard however low the player has turned the effects

    void Play(std::string_view clip, float factor = 1);

    Ref<AudioSource> audio_;
};

// For screens: sounds are skipped where there is no manager, such as in a test.
template <class Operation>
void PlaySoundOf(Operation operation) {
    if (SoundManager::instance) ((*SoundManager::instance).*operation)();
}
