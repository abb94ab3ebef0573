/*
 * Sets a text's font, size, colour, shadow and outline by language and by fontUse. Style notes the
 * drawn outline and shadow first, because OnEnableShadowOutline clears them on the text and later
 * restores them from these notes. Headlines then go through OnSetTextHeader to OnSetFontType;
 * OnSetText is a separate way that sorts the languages into eastern ones, English and the rest.
 */
#include "reserve/TranslateUtility.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/text/Text.h"
#include "ui/localisation/LocalizationText.h"

using namespace GameSupport;

Colour TranslateUtility::HexToColor(std::string_view hex) {
    const auto tone = [hex](std::size_t at) {
        std::uint8_t value = 0;
        // A pair that is missing or can't be read stays 0: "FFF800" gives 255, 248, 0, and "C8C8"
        // gives 200, 200, 0.
        if (hex.size() >= at + 2) std::from_chars(hex.data() + at, hex.data() + at + 2, value, 16);
        return value;
    };
    return {tone(0), tone(2), tone(4)};
}

void TranslateUtility::Style(Text& text) {
    // Only values that are there are noted. Noting the zero of a switched-off outline would lose
    // its width for good.
    if (text.outline > 0) outLine_ = text.outline;
    if (text.shadow != Vec2{}) shadow_ = text.shadow;
    if (enableAutoBitmapHeader) OnSetTextHeader();
    text.bestFit = LocalizationText::GetLanguage() != "JA";
}

void TranslateUtility::OnSetTextHeader() { OnSetFontType(LocalizationText::GetLanguage() == "EN"); }

void TranslateUtility::OnSetFontType(bool isBitmapfont) {
    if (!txtToSet) return;
    if (!isBitmapfont) {
        txtToSet->font = segoeFont;
        txtToSet->size = fontSizeNormal;
        txtToSet->colour = DefaultColour();
        return OnEnableShadowOutline(true, true);
    }
    switch (fontUse) {
        case NICE: txtToSet->font = niceFont; break;
        case WHITE: txtToSet->font = whiteFont; break;
        case HEADER: txtToSet->font = headerFont; break;
        case CONTENT: txtToSet->font = contentFont; break;
        case BUTTON:
        // These two keep the font they have; only size and colour change below.
        case WIN: break;
    }
    // Relies on the order of FONT_USE: NICE to CONTENT lose their shadow, and of them only HEADER
    // has an outline. A new value must be placed with this in mind.
    if (fontUse <= CONTENT) OnEnableShadowOutline(false, fontUse == HEADER);
    txtToSet->size = fontSizeBitmap;
    txtToSet->colour = {};
}

void TranslateUtility::OnSetText() {
    if (!txtToSet) return;
    const std::string& language = LocalizationText::GetLanguage();
    const bool isEastern = language == "CN" || language == "KO" || language == "JA";
    OnEnableShadowOutline(isEastern, isEastern);
    if (isEastern) {
        txtToSet->font = segoeFont;
        txtToSet->size = fontSizeNormal;
        txtToSet->colour = enableDefaultColor ? DefaultColour() : colorToSet;
        return;
    }
    const bool isEnglish = language == "EN";
    // Here every use but NICE gets whiteFont, HEADER and CONTENT too.
    txtToSet->font = fontUse == NICE ? niceFont : whiteFont;
    txtToSet->size = isEnglish ? fontSizeBitmap2 : fontSizeBitmap;
    txtToSet->colour = {};
}

void TranslateUtility::OnEnableShadowOutline(bool enableShadow, bool enableOutline) {
    if (!txtToSet) return;
    txtToSet->shadow = enableShadow ? shadow_ : Vec2{};
    txtToSet->outline = enableOutline ? outLine_ : 0;
}

// A text's outline is measured over its whole stroke, of which half is seen.
void TranslateUtility::OnSetStyle(Vec2 outlineDistance, Vec2 shadowDistance, std::string_view colorOutLine,
                                  std::string_view colorShadow) {
    if (!txtToSet) return;
    // The larger distance counts, whatever its sign: (2, -3) gives an outline of 6.
    outLine_ = 2 * std::max(std::abs(outlineDistance.x), std::abs(outlineDistance.y));
    shadow_ = shadowDistance;
    txtToSet->outlineColour = HexToColor(colorOutLine);
    txtToSet->shadowColour = HexToColor(colorShadow);
    // Asks what the text shows now, so the new measures appear only where an effect is already on.
    // One that is off stays off, and takes them when it is switched on.
    OnEnableShadowOutline(txtToSet->shadow != Vec2{}, txtToSet->outline > 0);
}

Colour TranslateUtility::DefaultColour() const {
    return fontUse == NICE && enableAutoBitmapHeader ? HexToColor("FFF800") : Colour{};
}
