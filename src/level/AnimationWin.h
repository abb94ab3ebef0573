// The last customer is served: a banner drops in, the cook cheers, and the coins fly into the savings jar. Then the
// evening's result opens below the banner, which becomes its heading.
#pragma once

#include <array>
#include <vector>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"

// The cook falls from the first height to the last, and bounces at the two between.
void DropIn(Object& cook, const std::array<float, 4>& heights);

class AnimationWin final : public Component {
public:
    Ref<Object> complete = object["Complete"];  // everything that the player sees before the result
    Ref<Object> gameWin = object["GameWin"];    // the result
    Object& place = object["Complete/Place"];
    Ref<Object> rectLevelComplete = place["rectLevelComplete"];  // the banner
    Ref<Text> txtLevelComplete = rectLevelComplete->GetBelow<Text>();
    Ref<Object> Rays = place["rectLevelComplete/Rays"];
    Ref<Object> character = place["Corner/character"];
    std::vector<Ref<Object>> crowd;  // guests who cheer with the cook
    Ref<Object> Confetti = object["Complete/Confetti"];

    // The savings jar, which is there once a second restaurant is open.
    Ref<Object> animationPantryParent = place["animationPantryParent"];
    Object& jar = place["animationPantryParent"];
    Ref<Object> imgTopPantryPrize = jar["imgTopPantryPrize"];
    Ref<Object> imgCoin = jar["imgCoin"];
    Ref<Text> txtPantryPrize = Words(jar["txtPantryPrize"]);
    Ref<Text> txtCoin = Words(jar["txtCoin"]);
    Ref<Object> parentEffect = jar["parentEffect"];
    Ref<Object> prefabEffect = jar["parentEffect/prefabEffect"];
    std::vector<Ref<Object>> followPath;

    AnimationWin();

    void AciteGameWin();

    void OnStart() override;
    void OnFrame() override;

private:
    Task GoOn();
    Task PlayBanner();
    Task PlayJar(int before);  // the savings jar held so many coins
    void DropBanner();
    void BecomeHeading(Object& title);
    void LiftCloche();
    void ShowCook();
    void ThrowCoin();

    bool mayHurry_ = false;  // a tap cuts the cheers short
};
