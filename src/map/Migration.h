// Mends what older versions of the game have left in a player's progress.
#pragma once

#include "core/state/GameSetting.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class Text;

struct Migration {
    static void Mend();  // silent repairs of older progress, at each arrival on the map

    // Whether the save comes from when the sushi bar was the third restaurant, not the sixth: then its stars move with
    // the restaurants.
    static bool IsDue();
    static bool CheckLevelSushi();  // moves the stars. False: nothing had to move, and the player gets no message
};

// Tells what makes up for the sushi bar that has closed again.
class UIRewardSushi final : public Popup {
public:
    UIRewardSushi();

    Ref<Text> txtContent = Words(object["panelObject/txtContent"]);
    Ref<Object> loadingBg = object["loadingBg"];

    void ClickClaim();

    void OnCreate() override;
};
