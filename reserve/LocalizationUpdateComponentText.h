// Gives a text the words of a key once. No scene uses it.
#pragma once

#include "engine/stage/Object.h"
#include "engine/store/Log.h"
#include "engine/text/Text.h"
#include "ui/localisation/LocalizationText.h"

struct LocalizationUpdateComponentText {
    static void SetTextItem(Text* txt, std::string_view key) {
        if (!txt) return;
        Log::Error("name = {}", txt->object.name);
        txt->Show(LocalizationText::GetText(key));
    }
};
