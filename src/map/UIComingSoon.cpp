/*
 * Fills the popup with words from the settings and the picture that UIMapHandle fetched. Whatever
 * is missing keeps what the popup was drawn with.
 */
#include "map/UIComingSoon.h"

#include "core/state/SettingsList.h"
#include "core/support/Links.h"
#include "map/UIMapHandle.h"
#include "map/UIWhatNews.h"
#include "ui/effects/Tie.h"

UIComingSoon::UIComingSoon() {
    Tie(object["panelObject/btnSubscribe"], [this] { OnClickBtnSubscribe(); });
    Tie(object["panelObject/btnClose"], [this] { OnClickBtnClose(); });
}

void UIComingSoon::OnStart() {
    const auto fill = [](const Ref<Text>& text, const char* setting) {
        const std::string words = SettingsList::Text(setting);
        if (!words.empty()) text->Show(words);
    };
    fill(txtTitle, "TitleComing");
    fill(txtLabel, "LableComingSoon");
    fill(txtContent, "ComingSoonText");
    fill(txtTitleLogo, "TitleLogo");
    // Without a link the button only closes the popup, so it doesn't take the words meant for the
    // link.
    if (!SettingsList::Text("LinkURL").empty()) fill(txtButton, "ButtonText");
    // This is looked up once, so a picture that arrives later is not shown until the popup is
    // opened again.
    if (UIMapHandle::Instance && !UIMapHandle::Instance->spriteComingSoon.empty())
        imgContent->Show(UIMapHandle::Instance->spriteComingSoon);
}

void UIComingSoon::OnClickBtnSubscribe() {
    const std::string link = SettingsList::Text("LinkURL");
    if (link.empty()) Close();
    else Links::Open(link);
    UIWhatNews::Subscribe();
}
