// A popup that sells for money steps back while a purchase is shown in front of it.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

class PurchaseHost : public Component {
public:
    Ref<Object> imgBottom = object["imgCover"];  // darkens the popup
    Ref<Object> imgTop = object["imgBlack"];     // darkens what lies behind it
    bool sellsMore = false;                      // an offer is gone once it is bought; the store and the club stay

    void Darken() { Tween::FadeAll(*imgBottom, 1, 0.3f).Real(); }
    void onSetAlphaPlay() {
        if (!sellsMore) object["panelObject"].alpha = 0;
        for (const Ref<Object>& overlay : {imgBottom, imgTop}) Tween::FadeAll(*overlay, 0, 0.5f).Real();
    }
    void onSetAlphaCompleted() { Tween::FadeAll(*imgTop, 0.8f, 0.5f).Delay(1).Real(); }
};

class UIIAPHandle final : public PurchaseHost {
public:
    static inline Ref<UIIAPHandle> Instance;
    void OnEnable() override { Instance = *this; }
};

class UIStarterPack final : public PurchaseHost {
public:
    static inline Ref<UIStarterPack> Instance;
    void OnEnable() override { Instance = *this; }
};
