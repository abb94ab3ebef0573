// "+500" and "+30": the coins and gems that have just arrived, rising.
#pragma once

#include <fmt/format.h>

#include <string>

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "ui/popups/Parts.h"

class UIRewardIAP final : public Component {
public:
    Ref<Text> txtCoin = Words(object["Coins/txtAmount"]);  // coins and gems have a row each
    Ref<Text> txtGem = Words(object["Gems/txtAmount"]);
    float yPosition = 0;

    void onSetData(int coin, int gem) {
        Fill(*txtCoin, coin);
        Fill(*txtGem, gem);
        if (gem == 0) txtCoin->object.Parent()->position.x = 100;
    }

    void OnStart() override { Tween::MoveY(object, yPosition, 2).Real(); }

private:
    static void Fill(Text& text, int amount) {
        text.object.Parent()->Show(amount != 0);
        text.Show(fmt::format("+{}", amount));
    }
};
