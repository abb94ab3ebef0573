// Texts on the screen that speak the player's language: the words of their key, again at every showing and whenever the
// language changes.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/stage/Component.h"

class Text;

class TranslatedText : public Component {
public:
    std::string keyTranslate;  // none: the text keeps the words it has
    Ref<Text> txtToSet;        // on the same object

    void SetText();
    void Refresh();  // shows its words, unless a screen has written something else

    void OnEnable() override { Refresh(); }

protected:
    virtual void Style(Text&) {}

private:
    std::optional<std::string> words_;  // the words that it showed last
};

// Every drawn text with a key has one.
class AutoTranslate final : public TranslatedText {
protected:
    void Style(Text& text) override;
};

struct Translate {
    // From now on the text says what this key stands for. None: nothing happens.
    static void SetTextItem(Text* txt, std::string_view key);
};
