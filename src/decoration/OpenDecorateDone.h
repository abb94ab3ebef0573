// A present is unwrapped: it shakes, bursts open, and behind a flash the new piece stands in its place.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class ClickDecorate;

class OpenDecorateDone final : public Component {
public:
    Ref<Object> imgFadeIn, imgFadeOut;  // the dark, and the flash
    Ref<Object> lightPoin, boxBig;      // rays, and all that stands before them
    Ref<Image> boxSmall;
    Ref<Object> confetti;
    Ref<Object> upPoin;  // marks the spot

    void Reveal(ClickDecorate& spot);

private:
    Task OpenBox(ClickDecorate& spot);
    void ShowPiece(ClickDecorate& spot);
    void Land(ClickDecorate& spot);
};
