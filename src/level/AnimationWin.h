// The last customer is served: a banner drops in, the cook cheers, and the coins fly into the savings jar. Then the
// evening's result opens below the banner, which becomes its heading.
#pragma once

#include <vector>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"

class AnimationWin final : public Component {
public:
    Ref<Object> gameWin;            // the result
    Ref<Object> complete;           // everything that is seen until then
    Ref<Object> rectLevelComplete;  // the banner
    Ref<Text> txtLevelComplete;
    Ref<Object> character;
    std::vector<Ref<Object>> crowd;  // guests who cheer with the cook
    Ref<Object> Confetti;
    Ref<Object> Rays;

    // The jar, once a second restaurant is open.
    Ref<Object> animationPantryParent;
    Ref<Object> imgTopPantryPrize;
    Ref<Object> imgCoin;
    Ref<Text> txtPantryPrize, txtCoin;
    Ref<Object> parentEffect, prefabEffect;
    std::vector<Ref<Object>> followPath;

    void AciteGameWin();

    void OnStart() override;
    void OnFrame() override;

private:
    Task GoOn();
    Task PlayBanner();
    Task PlayJar();
    void DropBanner();
    void BecomeHeading(Object& title);
    void LiftCloche();
    void ShowCook();
    void ThrowCoin();

    bool mayHurry_ = false;  // a tap cuts the cheers short
};
