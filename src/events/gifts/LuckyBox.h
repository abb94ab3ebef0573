// A jack-in-the-box for a level's third star. The surprise inside belongs to the player with the win; a tap lets it
// jump out.
#pragma once

#include <string_view>

#include "core/rules/ModelReward.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/Chest.h"
#include "ui/popups/Parts.h"

class LuckyBox final : public Chest {
public:
    LuckyBox();

    struct Surprise {
        Good good;
        int amount;
    };
    // The surprise for two rolls of 0 to 99. The second roll chooses among the boosters that are used before a level.
    static Surprise At(int roll, int secondRoll);

    Ref<Object> iconLuckyBox = object["iconLuckyBox"];
    Ref<Object> Lid = object["iconLuckyBox/Lid"];
    Ref<Object> Spring = object["iconLuckyBox/Spring"];
    Ref<Object> Confetti = object["Confetti"];
    Ref<Object> iconReward = object["iconReward"];
    Ref<Image> Icon = Drawn(object["iconReward/Icon"]);
    Ref<Text> numberClaim = Words(object["iconReward/numberClaim"]);
    Ref<Object> Tutorial = object["Tutorial"];  // a pointing hand, until the player has opened a box once
    Ref<Object> btnClaim = object["btnClaim"];

    void randomLuckyBox();  // draws and pays the surprise, once
    void ShowReward();
    void ClosePopup();
    void Tap() { IsClosed() ? ShowReward() : ClosePopup(); }

    void OnStart() override;

private:
    Task Jump();

    bool isPaid_ = false;
};
