// The game's short sounds: one operation for each. Each rings out, also when the next one begins.
#pragma once

#include <string_view>

#include "core/sound/Loudness.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class SoundManager final : public Component {
public:
    static inline Ref<SoundManager> instance;

    void SoundDrinkClick() { Play("sound_tapDrink"); }
    void SoundButtonClick() { Play("sound_button_click"); }
    void SoundButtonClosed() { Play("sound_button_closed"); }
    void Sound_cash() { Play("sound_cash"); }
    void Sound_dinkDone() { Play("sound_doneDrink"); }
    void Sound_Meat() { Play("sound_meat"); }
    void Sound_Salad() { Play("sound_salad"); }
    void Sound_Tomato() { Play("sound_tomato"); }
    void Sound_TapFood() { Play("sound_materialOther"); }
    void Sound_BuyIAP() { Play("sound_iap"); }
    void Sound_ClickCoin() { Play("sound_clickCoin"); }
    void Sound_Dish() { Play("sound_dish"); }
    void Sound_CircleTutorial() { Play("sound_circleTutorial"); }
    void Sound_ButtonPlay() { Play("sound_button_play"); }
    void SoundBoostClick() { Play("sound_tap_boost"); }
    void Sound_CollectGem() { Play("soundCollectGem"); }
    void Sound_TapBreak() { Play("sound_tapbreak"); }
    void Sound_OpenBoxIAP() { Play("sound_Open_BoxIAP"); }
    void Sound_Complete_IAP() { Play("sound_Completed_IAP"); }
    void Sound_Meat_Done() { Play("sound_meat_done"); }
    void Sound_Not_Enough() { Play("sound_not_enough_coin"); }
    void Sound_Buy_Decorate() { Play("sound_buy_decorate"); }
    void Sound_Order_Complete(int rung = 1) { Play("order_complete", rung); }  // a run of dishes climbs
    void Daily_Complete() { Play("daily_complete"); }
    void Achievement_Alert() { Sounds::Play("achievement_alert", Loudness::volumSound); }
    void Sound_Open_Gift() { Play("sound_open_gift"); }
    Task SoundRecycleBin();  // half a second later, when the lid has closed

    // Sounds of the cook's hands vary a little each time; bells sound in the key of the music, on a rung from 1 to 5.
    static void Play(std::string_view clip, int rung = 1);

    // A short jingle, whose last note falls on a beat of the tune.
    static void PlayOnBeat(std::string_view jingle);

    // A voice of its own on the given object, gone when the sound has ended.
    static void PlaySound(Object& g, std::string_view s);

    void OnCreate() override;
    void OnStart() override;
};

// For screens: sounds are skipped where there is no manager, such as in a test.
template <class Operation>
void PlaySoundOf(Operation operation) {
    if (SoundManager::instance) ((*SoundManager::instance).*operation)();
}
