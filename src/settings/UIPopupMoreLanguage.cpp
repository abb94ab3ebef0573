/*
 * Gives each flag in the list its chosen or plain picture, by comparing its language with the one
 * in use. This happens on enabling and again when SettingControler changes the language.
 */
#include "settings/UIPopupMoreLanguage.h"

#include "core/support/NameOf.h"
#include "engine/stage/Object.h"
#include "settings/LanguageFlags.h"
#include "ui/localisation/LocalizationText.h"

void ModelLanguage::OnSetStatus(std::string_view spriteFlag) {
    if (Image* flag = object.Get<Image>()) flag->Show(spriteFlag);
}

void UIPopupMoreLanguage::OnRefreshFlagPopup() {
    // If the current code is unknown this is -1, and no flag is drawn as chosen.
    const int spoken = LanguageFlags::OnGetLanguageID(LocalizationText::GetLanguage());
    for (const Ref<ModelLanguage>& one : modelLanguage) {
        if (!one) continue;
        const std::string_view code = NameOf(one->language);
        one->OnSetStatus(one->language == spoken ? LanguageFlags::OnGetFlagSelected(code)
                                                 : LanguageFlags::OnGetFlagDeSelected(code));
    }
}
