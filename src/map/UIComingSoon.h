// What is coming to the game: a picture, a few words, and a link for those who want to hear of it.
#pragma once

#include "engine/text/Text.h"
#include "ui/popups/Popup.h"

class UIComingSoon final : public Popup {
public:
    Ref<Text> txtTitle, txtLabel, txtContent, txtButton;
    Ref<Object> btnSubscribe;

    void OnClickBtnSubscribe();
    void OnClickBtnClose() { Close(); }

    void OnStart() override;
};
