// The popup that opens the next restaurant: what it costs in stars, and how far the player has come.
#pragma once

#include "core/rules/Restaurants.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class UnlockRestaurant final : public Popup {
public:
    UnlockRestaurant();

    static inline Ref<UnlockRestaurant> intance;

    Object& panel = object["panelObject"];
    Ref<Image> House = Drawn(panel["House"]);
    Ref<Image> btnUnlock = Drawn(panel["btnUnlock"]);
    Ref<Text> txtName = Words(panel["Needs/txtName"]);
    Ref<Text> txtStarCollect = Words(panel["Needs/Stars/txtStarCollect"]);
    Ref<Text> txtLevelPlay = Words(panel["Needs/Levels/txtLevelPlay"]);
    Ref<Text> txtGotoPlay = Words(panel["btnUnlock/txtGotoPlay"]);
    Ref<Image> processStar = Drawn(panel["Needs/Stars/processStar"]);
    Ref<Image> processLevel = Drawn(panel["Needs/Levels/processLevel"]);

    static void ShowUnlockRes(int restaurant);
    void ClickButton();  // opens the restaurant for stars, or leads to a level that brings the next star
    void ClosedPopup() { Close(); }

    void OnEnable() override;

private:
    void SetData(const Restaurant& next);
    const Restaurant* GateBefore() const;
    void WhenClosed() override;

    const Restaurant* restaurant_ = &Restaurants.front();  // the restaurant that is to be opened
    bool isOpened_ = false;
    int wantedLevel_ = 0;
};
