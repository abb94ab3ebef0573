// What is coming to the game: a picture, a few words, and a link for those who want to hear of it.
#pragma once

#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/Popup.h"

class UIComingSoon final : public Popup {
public:
    Ref<Text> txtTitle, txtTitleLogo, txtLabel, txtContent, txtButton;
    Ref<Image> imgContent;

    void OnClickBtnSubscribe();  // without a link it just says OK
    void OnClickBtnClose() { Close(); }
    void IELoadIconSprite(const std::string& url);  // another picture, if it comes

    void OnStart() override;
};
