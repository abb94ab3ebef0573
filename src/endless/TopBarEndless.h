// What the bar above the kitchen shows in a night shift: the three rules, the round, and the coins of the next one.
#pragma once

#include <array>

#include "core/state/LevelRun.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

class TopBarEndless final : public Component {
public:
    std::array<Ref<Object>, 3> badges;  // one for each mishap that ends the night
    Ref<Object> groupEndless = object["groupEndless"];
    Ref<Object> flareEndless = object["groupEndless/Round"];
    Ref<Text> txtRound = Words(object["groupEndless/Round/txtRound"]);
    Ref<Text> txtStageEndless = Words(object["groupEndless/txtStageEndless"]);
    Ref<Text> txtGoalEndless = Words(object["groupEndless/txtGoalEndless"]);
    Ref<Object> objLevelUp = object["objLevelUp"];  // the ribbon that calls a round out
    Ref<Text> txtLevelUp = Words(object["objLevelUp/txtLevelUp"]);

    void ShowCoins();
    void PlayEffectRoundUpEndless();
    void PlayEffectError(LevelRun::TypeError why);

    void OnCreate() override;
    void OnStart() override { SetStageEndlessStart(); }

private:
    void SetStageEndlessStart();
    void PlayEffectLevelUp(std::string_view words);
    void CheerGems(int more) const;
};
