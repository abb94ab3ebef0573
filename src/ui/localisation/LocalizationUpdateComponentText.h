// Knows the language of the moment, and gives a text the words of a key once. No scene places it.
#pragma once

#include <string>

#include "engine/stage/Object.h"
#include "engine/store/Log.h"
#include "engine/text/Text.h"
#include "ui/localisation/LocalizationText.h"

class LocalizationUpdateComponentText final : public Component {
public:
    std::string _language = LocalizationText::GetLanguage();

    static void SetTextItem(Text* txt, std::string_view key) {
        if (!txt) return;
        Log::Error("name = {}", txt->object.name);
        txt->Show(LocalizationText::GetText(key));
    }

    void OnFrame() override { _language = LocalizationText::GetLanguage(); }
};
