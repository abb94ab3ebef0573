// Turns an evening into a night shift: enough coins begin the next round, and the first mishap ends the night.
#pragma once

#include "core/state/LevelRun.h"
#include "engine/stage/Object.h"

class GameManage;
class TopBarEndless;

class EndlessManager final : public Component {
public:
    static inline Ref<EndlessManager> instance;  // there is one only in a night shift

    explicit EndlessManager(GameManage& evening) : level_(evening) {}

    Ref<TopBarEndless> topBar;
    Ref<Object> FxError, popupFinish;

    void LevelUp(int stage);
    void CallGameLostEndless(LevelRun::TypeError why);
    void ShowPopupQuitEndless();
    void ShowPopupFinish();

    void OnCreate() override;

private:
    void CountCoins();

    GameManage& level_;
};
