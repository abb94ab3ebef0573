#include "ui/popups/Progress.h"

#include "engine/stage/Graphic.h"
#include "engine/store/Chance.h"
#include "engine/text/Text.h"
#include "ui/localisation/LocalizationText.h"

void ShowProgress(const Ref<Object>& bar, const Ref<Text>& percent, float part) {
    if (Graphic* fill = bar ? bar->Picture() : nullptr) fill->fill = part;
    if (percent) percent->Show(std::to_string(static_cast<int>(part * 100)) + "%");
}

void ShowTip(const Ref<Text>& text) {
    constexpr int kFirst = 2;
    constexpr int kLast = 30;
    if (text) text->Show(LocalizationText::GetText("TipText" + std::to_string(Chance::Range(kFirst, kLast + 1))));
}
