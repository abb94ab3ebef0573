// The card that says what the evening asks for, while the first customers arrive. It takes a free seat at the counter,
// and sends its icons to the places above the kitchen where the player will find them again.
#pragma once

#include "core/state/GoalTypes.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"

class GoalPopup final : public Component {
public:
    Ref<Object> place = object["Place"];
    Ref<Object> panel = object["Place/panelObject"];
    Ref<Text> levelText = Words(object["Place/panelObject/Title/levelText"]);
    Ref<Object> iconRow = object["Place/panelObject/IconRow"];
    Ref<Image> imgConis = Drawn(object["Place/panelObject/IconRow/imgConis"]);  // target, limit, rule
    Ref<Image> imgFinish = Drawn(object["Place/panelObject/IconRow/imgFinish"]);
    Ref<Image> imgIcon = Drawn(object["Place/panelObject/IconRow/imgIcon"]);
    Ref<Image> imgIcon2;  // there only when the evening has a second rule
    Ref<Object> imgPlus = object["Place/panelObject/IconRow/imgPlus"];
    Ref<Text> goldText = Words(object["Place/panelObject/IconRow/goldText"]);
    Ref<Text> finish = Words(object["Place/panelObject/IconRow/finish"]);
    Ref<Object> desCoin, desFinish, desIcon, desIcon2;  // where the icons fly

    static constexpr Vec2 center{-20, -31};  // the middle of the icons, when there is no rule among them

    void OnEnable() override;
    void OnStart() override;

private:
    Task Come();
    bool TakeSeat();  // false: the counter is full
    void ShowSecondRule(const LevelRule& rule);
    void SoundGoalPlay();
    void startPOP();
    void makeObjectPOP(Image& icon, Object& destination);
    void MovePopup();

    int seat_ = 0;
    Vec2 away_;
};
