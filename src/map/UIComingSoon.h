// What is coming to the game: a picture, a few words, and a link for those who want to hear of it.
#pragma once

#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class UIComingSoon final : public Popup {
public:
    UIComingSoon();

    Object& panel = object["panelObject"];
    Ref<Text> txtTitle = Words(panel["Title/txtTitle"]);
    Ref<Text> txtTitleLogo = Words(panel["txtTitleLogo"]);
    Ref<Text> txtLabel = Words(panel["txtLabel"]);
    Ref<Text> txtContent = Words(panel["txtContent"]);
    Ref<Text> txtButton = Words(panel["btnSubscribe/txtButton"]);
    Ref<Image> imgContent = Drawn(panel["imgContent"]);

    void OnClickBtnSubscribe();  // opens the link; without one, only closes
    void OnClickBtnClose() { Close(); }

    void OnStart() override;
};
