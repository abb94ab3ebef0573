/*
 * Checks how translated text gets its words and its look. TranslateUtility changes both with the
 * language, while TranslateUtilities changes just the words. The language is shared by all texts,
 * so the fixture sets English before each test and puts it back afterwards.
 */
#include "engine/text/Text.h"
#include "reserve/TranslateUtility.h"
#include "tests/WholeGame.h"
#include "ui/localisation/LocalizationText.h"

namespace {
class SpareWordsTest : public WholeGame {
protected:
    SpareWordsTest() { LocalizationText::Language("EN"); }
    ~SpareWordsTest() override { LocalizationText::Language("EN"); }
};

TEST_F(SpareWordsTest, AHeadlineChangesItsLookWithTheLanguage) {
    Object& place = Stage::Scene().AddChild();
    // Hidden while its settings are filled in, so that the headline first applies them when it is
    // shown.
    place.Hide();
    Text& text = place.Add<Text>(TextStyle{.outline = 8}, "Pepper");
    auto& headline = place.Add<TranslateUtility>();
    headline.enableAutoBitmapHeader = true;
    headline.fontSizeBitmap = 60;
    headline.fontSizeNormal = 50;
    place.Show();
    EXPECT_EQ(text.Shown(), "Pepper") << "without a key it keeps its words";
    // English takes the bitmap size, 60, and drops the outline. Japanese below takes the normal
    // size, 50, and the outline of 8 must come back from the text's original style.
    EXPECT_EQ(text.size, 60);
    EXPECT_EQ(text.outline, 0);

    headline.keyTranslate = "shop";
    headline.SetFont();
    LocalizationText::Language("JA");
    EXPECT_EQ(text.Shown(), LocalizationText::GetText("shop"));
    EXPECT_EQ(text.size, 50);
    EXPECT_EQ(text.outline, 8);
    EXPECT_EQ(text.colour, (Colour{0xff, 0xf8, 0x00}));
    EXPECT_FALSE(text.bestFit);

    // With the default colour off, the headline takes colorToSet. OnSetStyle then changes outline
    // and shadow, but the letters keep their colour.
    headline.enableDefaultColor = false;
    headline.colorToSet = {1, 2, 3};
    headline.OnSetText();
    headline.OnSetStyle({2, -3}, {0, -5}, "FF0000", "000000");
    EXPECT_EQ(text.colour, (Colour{1, 2, 3}));
    EXPECT_EQ(text.outline, 6);
    EXPECT_EQ(text.shadow, (Vec2{0, -5}));

    Text& plain = Stage::Scene().AddChild().Add<Text>(TextStyle{.size = 21});
    plain.object.Add<TranslateUtilities>().keyTranslate = "shop";
    // The text was made while Japanese was on, so this change of language is what must bring in
    // the English word.
    LocalizationText::Language("EN");
    EXPECT_EQ(plain.Shown(), LocalizationText::GetText("shop"));
    EXPECT_EQ(plain.size, 21) << "its older sibling leaves the look alone";
}

TEST_F(SpareWordsTest, AColourIsReadFromItsSixDigits) {
    // Two digits make one part: FF is 255, 80 is 128, 00 is 0. The last two of these eight digits
    // are ignored.
    EXPECT_EQ(TranslateUtility::HexToColor("FF800000"), (Colour{255, 128, 0}));
    EXPECT_EQ(TranslateUtility::HexToColor("FF8").g, 0) << "nothing is read beyond the end";
}
}  // namespace
