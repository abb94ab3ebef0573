// A level costs a heart, and there is none: all of them or one more for gems, or two for a video. Then that level
// opens.
#pragma once

#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "ui/popups/Popup.h"

class BuyHeart final : public Popup {
public:
    static inline Ref<BuyHeart> intance;  // the one that was opened last

    Ref<Button> watchVideoForHeart;
    Ref<Object> btnBuy, btnRefill;
    Ref<Text> txtPrice, txtTitle;
    Ref<Text> txtRefill, txtRefillPrice;  // all that are missing, for what the store's shelf takes
    Ref<Object> sadHeart, gladHeart;      // there is none left, or still some
    Ref<Object> loadAdBlue;               // a video is being looked for
    Ref<Object> RewardHeartPopUp;         // … and was watched to its end

    void Buy1Heart();
    void Refill();
    void ClosedPopup() { Close(); }
    void watchAndPlay();
    void RewardCallBack();

    static void showLevel(int levelID);
    static void GoOnWithLevel();  // the one whose tap found no heart, if there was one

    void OnEnable() override;

private:
    bool Pay();
    void WhenClosing() override { GoOnWithLevel(); }
    void WhenClosed() override { object.Hide(); }
};
