// A present is unwrapped: it shakes, bursts open, and behind a flash the new piece stands in its place.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"

class ClickDecorate;

class OpenDecorateDone final : public Component {
public:
    Ref<Object> imgFadeIn = object["imgFadeIn"];  // the dark, and the flash
    Ref<Object> imgFadeOut = object["imgFadeOut"];
    Ref<Object> lightPoin = object["lightPoin"];  // the rays, with the new piece before them
    Ref<Object> boxBig = object["boxBig"];
    Ref<Image> boxSmall = Drawn(object["boxBig/boxSmall"]);
    Ref<Object> confetti = object["Confetti"];
    Ref<Object> upPoin = object["upPoin"];  // marks the spot

    void Reveal(ClickDecorate& spot);

private:
    Task OpenBox(ClickDecorate& spot);
    void ShowPiece(ClickDecorate& spot);
};
