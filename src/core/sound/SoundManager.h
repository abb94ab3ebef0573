// The game's short sounds: SoundManager::Play("hops"), as loud as the player wants it. Each rings out, also when the
// next one begins.
#pragma once

#include <string_view>

#include "core/sound/Loudness.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Object.h"

class SoundManager final : public Component {
public:
    static inline Ref<SoundManager> instance;

    static void SoundDrinkClick() { Play("sound_tapDrink"); }
    static void SoundButtonClick() { Play("sound_button_click"); }
    static void SoundButtonClosed() { Play("sound_button_closed"); }
    static void Sound_cash() { Play("sound_cash"); }
    static void Sound_dinkDone() { Play("sound_doneDrink"); }
    static void Sound_Meat() { Play("sound_meat"); }
    static void Sound_Salad() { Play("sound_salad"); }
    static void Sound_Tomato() { Play("sound_tomato"); }
    static void Sound_TapFood() { Play("sound_materialOther"); }
    static void Sound_BuyIAP() { Play("sound_iap"); }
    static void Sound_ClickCoin() { Play("sound_clickCoin"); }
    static void Sound_Dish() { Play("sound_dish"); }
    static void Sound_CircleTutorial() { Play("sound_circleTutorial"); }
    static void Sound_ButtonPlay() { Play("sound_button_play"); }
    static void SoundBoostClick() { Play("sound_tap_boost"); }
    static void Sound_CollectGem() { Play("soundCollectGem"); }
    static void Sound_TapBreak() { Play("sound_tapbreak"); }
    static void Sound_OpenBoxIAP() { Play("sound_Open_BoxIAP"); }
    static void Sound_Complete_IAP() { Play("sound_Completed_IAP"); }
    static void Sound_Meat_Done() { Play("sound_meat_done"); }
    static void Sound_Not_Enough() { Play("sound_not_enough_coin"); }
    static void Sound_Buy_Decorate() { Play("sound_buy_decorate"); }
    static void Sound_Order_Complete(int rung = 1) { Play("order_complete", rung); }  // higher for each dish of a combo
    static void Daily_Complete() { Play("daily_complete"); }
    static void Achievement_Alert() { Sounds::Play("achievement_alert", Loudness::volumSound); }
    static void Sound_Open_Gift() { Play("sound_open_gift"); }
    static void SoundRecycleBin();  // half a second later, when the lid has closed

    // Sounds of the cook's hands vary a little each time; bells sound in the key of the music, on a rung from 1 to 5.
    static void Play(std::string_view clip, int rung = 1);

    // Plays a sound in time with the kitchen's tune: the last note of a jingle falls on a beat, any other sound begins
    // on one.
    static void PlayOnBeat(std::string_view clip);
    static void Tick(int rung, float later);  // one note of the last seconds' clock

    // Keeps calls such as an angry guest's from wearing the player out: soon after one, the next is a softer sound, and
    // one right behind it is silent. Other sounds stay as they are.
    static std::string_view FullOrKnock(std::string_view clip);

    // A voice of its own on the given object, gone when the sound has ended.
    static void PlaySound(Object& g, std::string_view s);

    void OnCreate() override;
    void OnStart() override;
};
