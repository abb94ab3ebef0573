// What the map's two buttons to the store show beside their picture.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

// The note and the gift box on the store's button. When the daily gift or a sale is ready, the note slides out beside
// the button and back in, and the box keeps bouncing.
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
    void LieWhereItHidesLeast();  // puts the note beside the button or below it
    void ScaleGiftBoxOnShop();

    bool playingSideScrolling_ = false;
    bool wouldHideRestaurant_ = false;  // the note would cover a restaurant that is just being unveiled
    Vec2 beside_;                       // where the note is drawn
};

// The coin jar's button. It shows how many coins the jar holds, how long it can still be bought, and what the last won
// level has added.
class PantryButton final : public Component {
public:
    Ref<Text> txtCoinPantryPack = Words(object["txtCoinPantryPack"]);
    Ref<Text> txtCount = Words(object["Label/txtCount"]);
    Ref<Text> txtAdd = Words(object["txtAdd"]);

    void OnStart() override;

private:
    void OnCheckTimePassed();
};
