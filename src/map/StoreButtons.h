// The store's buttons at the map's edge.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

// When a gift or a sale waits, a note slides out from behind the store's button, and a little gift stays and bounces.
class StoreNudge final : public Component {
public:
    Ref<Object> imgSlideNote = object["imgSlideNote"];
    Ref<Text> txtItemNote = Words(object["imgSlideNote/txtItemNote"]);
    Ref<Object> imgGift = object["imgGift"];

    void DailyRewardAndRotationalSaleEffect();

    void OnCreate() override;
    void OnStart() override;

private:
    void OnShowEffectSlideScrolling(bool dailyGiftReward);
    void PlaceNote();
    void ScaleGiftBoxOnShop();

    bool playingSideScrolling_ = false;
    bool wouldHideRestaurant_ = false;  // one that is just being unveiled
    Vec2 drawnAt_;
    float noteAt_ = 0;
};

// The coin jar: what it holds, how long it is there, and what the last win has added.
class PantryButton final : public Component {
public:
    Ref<Text> txtCoinPantryPack = Words(object["txtCoinPantryPack"]);
    Ref<Text> txtCount = Words(object["Label/txtCount"]);
    Ref<Text> txtAdd = Words(object["txtAdd"]);

    void OnStart() override;

private:
    void OnCheckTimePassed();
};
