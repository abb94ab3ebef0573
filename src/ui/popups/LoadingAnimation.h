// The screen between two scenes: hungry guests watch a dish being made, the player reads a tip, and a bar fills until
// the next scene is loaded. A tap fills it at once.
#pragma once

#include <array>

#include "engine/picture/Figure.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "engine/time/Tween.h"
#include "ui/popups/Parts.h"

class Text;

class LoadingAnimation final : public Component {
public:
    static inline bool loadingScene = false;  // a loading screen is there

    Ref<Text> txtProgress = Words(object["Loading/txtProgress"]);
    Ref<Object> emptyProgressBar = object["Loading/emptyProgressBar"];
    Ref<Text> loadingTxt = Words(object["Loading/loadingTxt"]);
    std::array<Ref<Object>, 5> ListFood;  // the dishes, of which one is shown
    std::array<Ref<Figure>, 5> listSpineFood;
    std::array<Ref<Object>, 5> walls;  // the wall behind each dish
    std::array<Ref<Figure>, 2> guests;

    // Covers the scene and leads to the one of that number. While a scene is being loaded, other calls are ignored.
    static void Open(int sceneId, float wait = 0);

    Task LoadNextScene(int sceneId, float wait = 0);

    void OnEnable() override;
    void OnPress(const Touch&) override { Hurry(); }
    void OnAway(bool isAway) override;
    void OnDestroy() override { loadingScene = false; }

private:
    void Cook();
    void HearKitchen(int sceneId);
    void CallBand(int sceneId);
    void Hurry();
    Task Leave();

    std::size_t rand_ = 0;
    Tween bar_;
    bool isHurried_ = false;
};
