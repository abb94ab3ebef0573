// Opens when the player has no heart to play a level with. It sells all of them for a few gems, or a single one, or
// gives two for a video, and then that level opens.
#pragma once

#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class BuyHeart final : public KeptPopup {
public:
    BuyHeart();

    static inline Ref<BuyHeart> intance;  // the popup that was opened last

    Object& panel = object["panelObject"];
    Ref<Button> watchVideoForHeart = panel["Offers/Best/watchVideoForHeart"].GetOrAdd<Button>();
    Ref<Object> btnBuy = panel["Offers/btnBuy"];
    Ref<Object> btnRefill = panel["Offers/Best/btnRefill"];
    Ref<Text> txtPrice = Words(panel["Offers/btnBuy/txtPrice"]);
    Ref<Text> txtTitle = Words(panel["Title/txtTitle"]);
    Ref<Text> txtMessage = Words(panel["txtMessage"]);
    Ref<Text> txtRefill = Words(panel["Offers/Best/btnRefill/txtRefill"]);  // all missing hearts, at the store's price
    Ref<Text> txtOneByOne = Words(panel["Offers/Best/btnRefill/OneByOne/txtOneByOne"]);  // the price heart by heart
    Ref<Text> txtRefillPrice = Words(panel["Offers/Best/btnRefill/Price/txtRefillPrice"]);
    Ref<Object> sadHeart = panel["Heart"];  // the player has no heart left; gladHeart: some hearts are there
    Ref<Object> gladHeart = panel["GladHeart"];
    Ref<Object> loadAdBlue = object["loadAdBlue"];  // a video is being looked for
    Ref<Object> RewardHeartPopUp;                   // the thanks for a video that was watched to its end

    void Buy1Heart();
    void Refill();
    void ClosedPopup() { Close(); }
    void watchAndPlay();
    void RewardCallBack();

    static void showLevel(int levelID);
    static void GoOnWithLevel();  // opens the level whose tap found no heart, if there was one

    void OnEnable() override;

private:
    void TakeOne();
    bool Pay();
    void WhenClosing() override { GoOnWithLevel(); }

    bool hasWatched_ = false;  // there is one video at each visit of the map
};
