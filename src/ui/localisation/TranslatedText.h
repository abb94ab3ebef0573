// Keeps a text on the screen in the player's language: it shows the words of its key anew at every showing, and
// whenever the language changes.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/stage/Component.h"

class Text;

class TranslatedText : public Component {
public:
    std::string keyTranslate;  // empty: the text keeps the words it has
    Ref<Text> txtToSet;        // on the same object

    void SetText();
    void Refresh();  // shows the words of the key, unless a screen has written something else

    void OnEnable() override { Refresh(); }

protected:
    virtual void Style(Text&) {}

private:
    std::optional<std::string> words_;  // the words of the key that were shown last
};

// For drawn texts with a key, each of which has one of these.
class AutoTranslate final : public TranslatedText {
protected:
    void Style(Text& text) override;
};

struct Translate {
    // From now on the text shows the words of this key. A null text is left alone.
    static void SetTextItem(Text* txt, std::string_view key);
};
