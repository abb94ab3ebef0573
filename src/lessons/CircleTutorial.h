// The ring that a lesson draws around what it is about, with a sound. Then comes the hand.
#pragma once

#include "engine/picture/Image.h"

class CircleTutorial final : public Component {
public:
    float countTime = 0;
    Ref<Image> ImageCircle;
    Ref<Object> hand;

    void ShowHandAnimation();

    void OnEnable() override;
    void OnFrame() override;
    void OnDisable() override { CancelAll(); }

private:
    void Draw(float part);
};
