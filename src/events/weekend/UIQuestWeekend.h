// The weekend quest (Weekend Feast) beside a level's panel: a skewer that gets a bite with each win, and its two gifts.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "events/weekend/QuestWeekendManager.h"
#include "ui/popups/Parts.h"

class UIQuestWeekend final : public Component {
public:
    UIQuestWeekend();

    Ref<Object> Skewer = object["Skewer"];
    Ref<Object> Narrow = object["Narrow"];  // where the skewer lies when there is no room beside the panel
    Ref<Object> bystander;                  // the guest who steps aside, so that the skewer can stand upright
    Ref<Object> Bites = object["Skewer/Bites"];
    Ref<Text> txtProgress = Words(object["Skewer/Count/txtProgress"]);
    Ref<Object> btnGift = object["Skewer/btnFeastGift"];
    Ref<Object> btnGift2 = object["Skewer/btnFeastGift2"];

    // Puts one more bite on a skewer.
    static Object& AddBite(Object& bites);

    void OnInitData();
    void OnClickBtnGift() { OnShowReward(QuestWeekendManager::first); }
    void OnClickBtnGift2() { OnShowReward(QuestWeekendManager::second); }

    void OnCreate() override;
    void OnEnable() override;

private:
    bool Lies() const;
    void FindPlace();
    void OnSetPosition();
    void OnShowReward(const QuestWeekendManager::Gift& gift);

    Vec2 drawnAt_;
};
