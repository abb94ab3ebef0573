// The sushi bar once was the third restaurant, and is the sixth now. Progress from that time moves with its
// restaurants.
#pragma once

#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class Text;

struct Migration {
    static bool IsDue();
    static bool CheckLevelSushi();  // false: nothing had to move, and nothing is told
};

// Makes up for the sushi bar that has closed again. It pays as it opens.
class UIRewardSushi final : public Popup {
public:
    UIRewardSushi();

    static inline int NumCoin = 5000;
    static inline int NumGem = 200;

    static void LoadRewardConvertSushi();  // from a game database that has just come

    Ref<Text> txtContent = Words(object["panelObject/txtContent"]);
    Ref<Object> loadingBg = object["loadingBg"];

    void ClickClaim();

    void OnCreate() override;
};
