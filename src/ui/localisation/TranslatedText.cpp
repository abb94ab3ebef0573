#include "ui/localisation/TranslatedText.h"

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/localisation/LocalizationText.h"

namespace {
bool Fits(Text& text) {
    const Rect& room = text.object.rect;
    const Vec2 size = text.Size();
    return (room.width <= 0 || size.x <= room.width) && (room.height <= 0 || size.y <= room.height);
}
}  // namespace

void TranslatedText::SetText() {
    txtToSet = object.Get<Text>();
    if (!txtToSet) return;
    if (!keyTranslate.empty()) {
        words_ = LocalizationText::GetText(keyTranslate);
        txtToSet->Show(*words_);
    }
    Style(*txtToSet);
}

void TranslatedText::Refresh() {
    if (!IsEnabled()) return;
    if (!words_ || !txtToSet || txtToSet->Shown() == *words_) SetText();
}

// Chinese and Japanese letters are too dense to get small, so their texts rather take another line, as long as there is
// room.
void AutoTranslate::Style(Text& text) {
    const std::string& language = LocalizationText::GetLanguage();
    text.bestFit = language != "CN" && language != "JA";
    if (!text.bestFit) text.bestFit = !Fits(text);
}

void Translate::SetTextItem(Text* txt, std::string_view key) {
    if (!txt) return;
    auto& label = txt->object.GetOrAdd<AutoTranslate>();
    label.keyTranslate = key;
    label.SetText();
}
