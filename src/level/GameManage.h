// An evening in a kitchen, from its opening until the player leaves. Its Door lets the guests in, its Verdict decides
// how it ends, and the LevelRun in GameSetting says what has happened.
#pragma once

#include "core/state/GameSetting.h"
#include "level/Door.h"
#include "level/Verdict.h"

class GameManage final : public Component {
public:
    static inline Ref<GameManage> instance;

    Door& door = object.Add<Door>();
    Verdict& verdict = object.Add<Verdict>(door);

    const Ref<Object> canvasParent = object["Panel"];      // where windows go
    const Ref<Object> popupPause = object["Panel/Pause"];  // hidden until the player pauses

    void PauseGame();  // what the pause button does
    void backToMap();

    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;
    void OnAway(bool away) override;
    void OnDestroy() override;

private:
    void UseBoosters();
};
