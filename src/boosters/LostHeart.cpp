/*
 * Stops the game's time and asks. Closing lets the level go on, while BackMap takes a heart and
 * loads the map. Once leaving has begun, isLeaving_ blocks buying, the gem shop and a second tap
 * on the same button.
 */
#include "boosters/LostHeart.h"

#include <fmt/format.h>

#include "ads/MyFirebaseTracking.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/Lacks.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/wallet/TimerHeart.h"
#include "level/PauseGameControll.h"
#include "ui/effects/Tie.h"
#include "ui/popups/PriceTag.h"

LostHeart::LostHeart() {
    Tie(object["panelObject/Buttons/btnYes"], [this] { ClosedPopUp(); });
    Tie(object["panelObject/Buttons/btnNo"], [this] { BackMap(); });
    Tie(*btnBuyHeart, [this] { BuyHeart(); });
    Tie(object["panelObject/btnClose"], [this] { ClosedPopUp(); });
}

void LostHeart::OnEnable() {
    Popup::OnEnable();
    object.Add<Pause>(Pause::Time);
    const int missing = TimerHeart::ForSale();
    const bool isFree = TimerHeart::CanInfiniteHeart();
    // With no heart missing there is nothing to sell, so the button goes.
    btnBuyHeart->Show(missing > 0);
    txtHearts->Show(fmt::format("+{}", missing));
    PriceTag::Put(*(*btnBuyHeart)["txtPrice"].Get<Text>(), GameSetting.priceAllHearts);
    Heart->Show(!isFree);
    EndlessHeart->Show(isFree);
    txtMessage->Show(PauseGameControll::AskToLeave(isFree ? "leave-level-free" : "leave-level-text"));
}

void LostHeart::BuyHeart() {
    if (IsClosing() || isLeaving_) return;
    if (TimerHeart::ForSale() == 0) return Close();  // the last missing heart has grown meanwhile
    // If the purchase fails, the popup stays open and the player can still choose.
    if (TimerHeart::BuyAll()) Close();
    else Shake(*btnBuyHeart);
}

// The level stands still until the map has opened.
void LostHeart::BackMap() {
    // The exchange sets the flag and returns its old value, so the first tap passes and the next
    // one stops here. While the popup is closing, the flag isn't touched.
    if (IsClosing() || std::exchange(isLeaving_, true)) return;
    TimerHeart::Sub_1Heart();
    SoundManager::SoundButtonClick();
    MyFirebaseTracking::LevelQuit();
    GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene, {.levelScroll = GameSetting.Num_Levels});
}

void LostHeart::gemPopupShow() {
    if (!isLeaving_) OnShowShop(IAP_TAB::TAB_GEM);
}

void LostHeart::WhenClosed() {
    // BackMap doesn't call Close, so this belongs to the ways back into the level.
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
    Popup::WhenClosed();
}
