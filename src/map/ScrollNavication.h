// All nine restaurants on one panel. An open one can be gone to; a closed one tells what it still takes, and shines
// when the player has that.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Earplug.h"
#include "ui/popups/Parts.h"

class ScrollNavication final : public Component {
public:
    static inline Ref<ScrollNavication> intance;

    Ref<Object> panelNavi = object["panelNavi"];
    Ref<Object> bgBlue = object["bgBlue"];
    Ref<Object> viewGridNavi = object["panelNavi/viewGridNavi"];

    void ClickButton();  // slides the panel in, or away again
    void btnCommingSoon();

    void OnCreate() override;

private:
    Ref<Earplug> earplug_;  // keeps taps off while the row slides
};

class ItemNavication final : public Component {
public:
    Ref<Image> imgBg = Drawn(object["imgBg"]);
    Ref<Image> iconRes = Drawn(object["iconRes"]);
    Ref<Object> Closed = object["Closed"];
    Ref<Image> iconStar = Drawn(object["Closed/iconStar"]);
    Ref<Text> txtStar = Words(object["Closed/txtStar"]);

    explicit ItemNavication(int restaurant) : indexResNavi(restaurant) {}

    void ClickItem();

    void OnEnable() override;

private:
    const int indexResNavi;
};
