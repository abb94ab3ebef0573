// A booster that is chosen before a level or in its pause: how many the player has, whether it is switched on, and what
// it does. The level takes it from the stock when it begins to work.
#pragma once

#include "core/rules/Reasons.h"
#include "core/state/LevelRun.h"
#include "core/wallet/GameConstan.h"
#include "engine/picture/Image.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

// Which of them the level screen recommends.
enum class BOOST_RECOMENT { X2, PAN, TIME, NONE };

class PreLevelBoost : public Component {
public:
    struct Kind {
        BOOST_RECOMENT name;
        int choice;  // in GameSetting.chooseBoost
        bool GameConstan::*atWork;
        bool LevelRun::*chosen;
        int (*stock)();
        const char* lesson;  // who has learnt it has it in every level; others from this one on
        int firstLevel;
        const char* advice;       // whoever recommends it says so
        const char* description;  // what it does
        BOOST_TYPE event;
        bool* isTutorial;  // its lesson gives it
    };

    const Kind& kind;

    Ref<Image> bg = Drawn(object["Tile"]);  // the tile
    Ref<Object> iconBoostNormal = object["Icon"];
    Ref<Object> imageLock = object["imageLock"];
    Ref<Image> UsedBoost = Drawn(object["Count"]);  // the badge with their number, or a plus when there are none
    Ref<Text> numberText = Words(object["Count/txtCount"]);
    Ref<Object> popupBuy;  // opens when there are none left

    bool isUsed = false;
    bool isUsedFromPause = false;  // switched on in this pause, and not paid for yet
    Announcement<bool> switched;   // on or off, by the player
    Announcement<> refused;        // it is still locked

    bool IsLocked() const;
    void ClickUsed();
    static void CallBoostShop();
    void Refresh();  // some were bought
    void Recommend(bool on);

    void OnCreate() override;
    void OnEnable() override;
    void OnClick(const Touch&) override { ClickUsed(); }

protected:
    explicit PreLevelBoost(const Kind& its) : kind(its) {}

private:
    bool IsAtWork() const;  // in the running level: it can't be switched off any more
    void Switch(bool on);
    void ShowTile();

    int numberBoost_ = 0;
    bool isRecommended_ = false;
};

class NotFireBoost final : public PreLevelBoost {
public:
    static inline Ref<NotFireBoost> instance;
    NotFireBoost();
};

class BoostDoubleCoin final : public PreLevelBoost {
public:
    static inline Ref<BoostDoubleCoin> instance;
    BoostDoubleCoin();
};

class BoostFastCook final : public PreLevelBoost {
public:
    static inline Ref<BoostFastCook> instance;
    BoostFastCook();
};
