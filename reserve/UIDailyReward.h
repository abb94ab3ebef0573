// A gift box that draws the daily gift whenever it is shown. The gift is the player's at once; a tap shows what it is.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"

class UIDailyReward final : public Component {
public:
    Ref<Image> iconLuckyBox = Drawn(object["iconLuckyBox"]);
    Ref<Image> iconReward = Drawn(object["iconReward"]);
    Ref<Text> numberClaim = Words(object["iconReward/numberClaim"]);
    Ref<Object> btnClaim = object["btnClaim"];

    void ShowReward();
    Task ClosePopup();

    void OnEnable() override;

private:
    void OnChooseReward();

    enum class Step : unsigned char { Closed, Open, Leaving } step_ = Step::Closed;
};
