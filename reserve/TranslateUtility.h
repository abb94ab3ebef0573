// Translated texts whose look changes with the language, too: headlines have a font with an outline of its own in
// English, and a plain one with outline and shadow elsewhere.
#pragma once

#include <string_view>

#include "engine/stage/Geometry.h"
#include "ui/localisation/TranslatedText.h"

namespace GameSupport {
enum FONT_USE { NICE, WHITE, HEADER, CONTENT, BUTTON, WIN };
}  // namespace GameSupport

class TranslateUtility : public TranslatedText {
public:
    // Each has the letters of all ten languages.
    static constexpr std::string_view niceFont = "Cherry Bomb";
    static constexpr std::string_view headerFont = "Cherry Bomb";
    static constexpr std::string_view whiteFont = "BM JUA";
    static constexpr std::string_view segoeFont = "BM JUA";
    static constexpr std::string_view contentFont = "BM JUA";

    bool enableAutoBitmapHeader = false;  // it is a headline
    GameSupport::FONT_USE fontUse = GameSupport::NICE;
    float fontSizeNormal = 36;
    float fontSizeBitmap = 36;
    float fontSizeBitmap2 = 36;  // of English text that is no headline
    bool enableDefaultColor = true;
    Colour colorToSet;

    static Colour HexToColor(std::string_view hex);  // "C8C8C8"; more than six digits are not read

    void SetFont() { SetText(); }
    void OnSetTextHeader();
    void OnSetText();
    void OnSetFontType(bool isBitmapfont);
    void OnEnableShadowOutline(bool enableShadow, bool enableOutline);
    void OnSetStyle(Vec2 outlineDistance, Vec2 shadowDistance, std::string_view colorOutLine,
                    std::string_view colorShadow);

protected:
    void Style(Text& text) override;

private:
    Colour DefaultColour() const;

    float outLine_ = 6;
    Vec2 shadow_{0, -3};
};

// The older sibling of TranslateUtility gives the words, and leaves the look as it was drawn.
class TranslateUtilities final : public TranslatedText {};
