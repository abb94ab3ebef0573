// The popup that opens the next restaurant: what it costs in stars, and how far the player has come.
#pragma once

#include "core/rules/Restaurants.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/Popup.h"

class UnlockRestaurant final : public Popup {
public:
    static inline Ref<UnlockRestaurant> intance;

    Ref<Image> House, btnUnlock;
    Ref<Text> txtName, txtStarCollect, txtLevelPlay, txtGotoPlay;
    Ref<Image> processStar, processLevel;

    void SetData();      // for the restaurant in GameSetting.idRestaurant
    void ClickButton();  // pays the stars, and opens it
    void ClosedPopup() { Close(); }

    void OnEnable() override;

private:
    bool CanOpen() const;
    void WhenClosed() override;

    const Restaurant* restaurant_ = nullptr;
    bool isOpened_ = false;
};
