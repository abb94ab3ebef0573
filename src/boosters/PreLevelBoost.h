// A booster that is chosen before a level or in its pause (Wonder Pan, Golden Till, Lightning Stove): how many the
// player has, whether it is switched on, and what it does. The level takes it from the stock when it begins to work.
#pragma once

#include "core/rules/Boosters.h"
#include "engine/picture/Image.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Calm.h"
#include "ui/popups/Parts.h"

class BuyBoostIap;

class PreLevelBoost final : public Component {
public:
    const BoosterRow& kind;

    Ref<Image> bg = Drawn(object["Tile"]);
    Ref<Object> iconBoostNormal = object["Icon"];
    Ref<Object> imageLock = object["imageLock"];
    Ref<Image> UsedBoost = Drawn(object["Count"]);  // the badge with the booster's number, or a plus when none are left
    Ref<Text> numberText = Words(object["Count/txtCount"]);
    Ref<BuyBoostIap> popupBuy;  // opens when the player has none of this booster left

    Announcement<bool> switched;  // on or off, by the player
    Announcement<> refused;       // the player wants a booster that is still locked

    explicit PreLevelBoost(Booster booster) : kind(About(booster)) {}

    bool IsLocked() const;
    bool isUsed() const;  // this booster works in this evening, or will
    void ClickUsed();
    void Refresh();  // shows the stock anew

    void OnCreate() override;
    void OnEnable() override;
    void OnClick(const Touch&) override;

private:
    bool IsAtWork() const;  // this booster works in the running level and can't be switched off any more
    void Switch(bool on);
    void ShowTile();

    int numberBoost_ = 0;
    Calm calm_;
};
