// The panel around the wheel: the day's free spin, then one for a video, then five for more and more gems.
#pragma once

#include <functional>

#include "engine/text/Text.h"
#include "events/wheel/SpinResult.h"
#include "events/wheel/SpinWheel.h"
#include "ui/popups/Parts.h"

class WheelScene final : public Component {
public:
    WheelScene();

    static inline Ref<WheelScene> instance;

    Ref<SpinWheel> spinWheel;
    Ref<SpinResult> congratsPopUp;
    Ref<Object> imgBlack = object["imgBlack"];
    Ref<Object> wheelObjects = object["wheelObjects"];
    Ref<Object> spinButton = object["wheelObjects/spinButton"];
    Ref<Object> closeButton = object["wheelObjects/closeButton"];
    Ref<Object> spineMore = object["wheelObjects/spineMore"];  // the button for another spin, and its two faces
    Ref<Object> Video = object["wheelObjects/spineMore/Video"];
    Ref<Object> Price = object["wheelObjects/spineMore/Price"];
    Ref<Object> Rests = object["wheelObjects/Rests"];  // stands in place of spineMore when the day's spins are used up
    Ref<Text> txtMore = Words(object["wheelObjects/spineMore/txtMore"]);
    Ref<Text> txtRests = Words((*Rests)["txtRests"]);
    Ref<Text> txtSpin = Words(object["wheelObjects/spineMore/Price/txtSpin"]);
    Ref<Text> txtGems = Words(object["wheelObjects/Purse/txtGems"]);
    Ref<Object> loadingAds = object["loadingAds"];
    Ref<Object> effectParent = object["effectParent"];
    Ref<AudioSource> audioMap;  // the map's music, which is silent while the wheel plays its own

    // Whether the wheel is due to open by itself, as it is once a day.
    static bool OnCheckTimeOpen();
    static void OnShowSpinWheel();

    void OpenWheel();
    void CloseWheel();
    void SpinMore();
    void RewardGemForVideo();
    void Claim();

    static int OnGetPriceForSpin(int _spinTime);

    void OnCreate() override;

private:
    void onSetTextSpin();
    void onActiveSpinButton(bool activeSpinButton);
    void InitButton();
    void NameOffer();
    void Started();
    void OnLoadAndShowAd();
    Task onPlayEffect(bool isCoinEffect);

    bool isClosing_ = false;
    bool isPaying_ = false;  // coins or gems are in the air
};
