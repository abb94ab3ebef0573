// A long text that scrolls by itself, again and again, and can be dragged.
#pragma once

#include "engine/stage/Component.h"
#include "engine/time/Tween.h"
#include "engine/touch/ScrollView.h"

class ScrollFx final : public Component {
public:
    Ref<ScrollView> scroll;
    Ref<Object> txtContent;
    float TimeTotal = 60;  // for the whole way from top to bottom
    float TimeCurrent = 0;

    void OnEnable() override;
    void OnPress(const Touch&) override;
    void OnRelease(const Touch&) override;
    void OnDestroy() override;

private:
    void Run();
    void BeginAgain();

    Tween tween_;
};
