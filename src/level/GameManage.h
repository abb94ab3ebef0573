// Leads a level from its start to its end. Who comes in is up to the Door, and how it ends to the Verdict.
#pragma once

#include "core/state/GameSetting.h"
#include "level/Verdict.h"
#include "ui/popups/Parts.h"

class GameManage final : public Verdict {
public:
    static inline Ref<GameManage> instance;

    static bool IsHappyHour() { return instance && instance->happyHour > 0; }

    Ref<Object> behindGuests;  // coins fly in here, so that they cover no order
    Ref<Object> popupPause;    // hidden until it is needed
    Ref<Object> canvasParent;

    // A booster for the whole evening is paid for when it begins to work: at the start, or after the pause in which it
    // was switched on.
    void UseBoost(Booster booster);

    void PauseGame();                          // what the pause button does
    void OnSetActiveTopbarMap(bool toActive);  // the level's own bar makes way for that of the purse, or comes back
    void backToMap();

    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;
    void OnAway(bool away) override;
    void OnDestroy() override;
};
