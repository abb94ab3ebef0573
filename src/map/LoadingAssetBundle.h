// Opens when the player wants to enter a kitchen that isn't ready. Its van is still on the way, or its load is being
// unpacked; then the player can go in.
#pragma once

#include <functional>

#include "core/rules/Restaurants.h"
#include "map/DeliveryRoad.h"
#include "ui/popups/Popup.h"

class LoadingAssetBundle final : public Popup {
public:
    LoadingAssetBundle();

    static void Open(const Restaurant& restaurant, const std::function<void()>& goOn);

    Object& panel = object["panelObject"];
    Ref<Text> txtTitle = Words(panel["Title/txtTitle"]);
    Ref<Text> txtContent = Words(panel["txtContent"]);
    Ref<Object> btnOK = panel["btnOK"];      // while the kitchen is on its way: closes this popup
    Ref<Object> btnPlay = panel["btnPlay"];  // shown once the kitchen is there
    Ref<DeliveryRoad> road;

    void Unpack();
    void GiveUp();  // the player stays on the map

    void OnStart() override;
    void OnFrame() override;

private:
    enum State : unsigned char { OnItsWay, Here, Unpacking };

    void Become(State state);
    Calm::Wait ListensAfter() const override { return Calm::kMoney; }
    void WhenClosed() override;

    static inline Ref<LoadingAssetBundle> instance_;
    const Restaurant* restaurant_ = &Restaurants.front();
    std::function<void()> goOn_;
    State state_ = OnItsWay;
};
