// The game was closed in the middle of a night shift: the map pays the round that was reached.
#pragma once

#include "core/rules/ModelReward.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class RewardEndlessMap final : public KeptPopup {
public:
    RewardEndlessMap();

    Ref<Image> House = Drawn(object["panelObject/House"]);
    Ref<Text> txtReward = Words(object["panelObject/txtReward"]);
    ModelReward reward;

    void ClickBtnOke();

    void OnEnable() override;
};
