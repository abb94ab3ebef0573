/*
 * Writes small language tables into a folder of its own, switches the language and compares what
 * the lookup returns or the labels show. Every test runs on a stage with preferences in memory. A
 * table has to be written before Speak, because that is when it is read. The first tests deal with
 * single texts, gaps, endings and broken tables, the last ones with the player's choice and the
 * labels already on the screen.
 */
#include <unistd.h>

#include <fstream>

#include "core/support/NameOf.h"
#include "engine/stage/Drawing.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "tests/BuiltAssets.h"
#include "tests/engine/Scrapbook.h"
#include "ui/localisation/Languages.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"

namespace fs = std::filesystem;

namespace {
class LocalizationTextTest : public StageTest {
protected:
    LocalizationTextTest() {
        Preferences::Open(":memory:");
        fs::create_directories(folder / "texts");
        Files::SetAssets(folder);
        // This sets Drawing::label, which Label calls below, so the labels in these tests get
        // their texts in the same way as those in drawings.
        LocalizationText::LabelDrawings();
    }
    ~LocalizationTextTest() override {
        Drawing::label = {};
        // The order matters: the built assets come back first, so that Speak reads the real
        // English table for whatever runs next in this process. Only then are the assets reset and
        // the folder removed.
        Files::SetAssets(kBuiltAssets);
        Speak("EN");
        Files::SetAssets({});
        Preferences::Close();
        fs::remove_all(folder);
    }

    void Write(const std::string& language, const std::string& entries) const {
        // The remarks before the root and before the section are there on purpose, as the reader
        // has to step over both.
        std::ofstream(folder / "texts" / (language + ".xml"))
            << "<?xml version=\"1.0\"?><!-- before --><All><!-- first --><Texts>" << entries << "</Texts></All>";
    }
    // Reads the language's table anew, even if the language was being spoken.
    static void Speak(std::string_view language) {
        LocalizationText::Language("");
        LocalizationText::Language(language);
    }
    static Text& Label(Object& inside, const std::string& key) {
        Text& text = inside.AddChild().Add<Text>(TextStyle{}, "sample");
        Drawing::label(text, key);
        return text;
    }

    const fs::path folder = fs::temp_directory_path() / ("languages-test-" + std::to_string(getpid()));
    Log::Listener log;
};

std::string Entry(const std::string& key, const std::string& text) {
    return "<TextKey name=\"" + key + "\">" + text + "</TextKey>";
}

TEST_F(LocalizationTextTest, ATextWithAWrongGapIsShownAsItIs) {
    Write("DE", Entry("price", "Für {0} Edelsteine") + Entry("wrong", "Für {1} Edelsteine"));
    Speak("DE");
    EXPECT_EQ(LocalizationText::Format("price", 5), "Für 5 Edelsteine");
    // Only one value is passed, so {1} has nothing to stand for. The text is shown with its gap
    // instead of failing.
    EXPECT_EQ(LocalizationText::Format("wrong", 5), "Für {1} Edelsteine");
}

TEST_F(LocalizationTextTest, AWordTakesTheEndingThatItsNumberAsksFor) {
    // The ending follows {0}, the first value, even though {1} comes before it in the text.
    // English has its singular for 1 alone, French for 0 as well. Russian goes by the last digits:
    // 21 is like 1 and 3 has a form of its own, but 11 and 112 take the third.
    Write("EN", Entry("served", "{1}: {0} guest[|s]"));
    Write("FR", Entry("served", "{1} : {0} client[|s]"));
    Write("RU", Entry("served", "{1}: {0} гост[ь|я|ей]"));
    const struct {
        const char* language;
        int count;
        const char* text;
    } evenings[] = {{"EN", 0, "8: 0 guests"},   {"EN", 1, "8: 1 guest"},    {"EN", 21, "8: 21 guests"},
                    {"FR", 0, "8 : 0 client"},  {"FR", 2, "8 : 2 clients"}, {"RU", 0, "8: 0 гостей"},
                    {"RU", 1, "8: 1 гость"},    {"RU", 3, "8: 3 гостя"},    {"RU", 5, "8: 5 гостей"},
                    {"RU", 11, "8: 11 гостей"}, {"RU", 21, "8: 21 гость"},  {"RU", 112, "8: 112 гостей"}};
    for (const auto& [language, count, text] : evenings) {
        Speak(language);
        EXPECT_EQ(LocalizationText::Format("served", count, 8), text);
    }
}

TEST_F(LocalizationTextTest, ATableSaysItselfWhatIsWrongWithIt) {
    // A remark inside a text and a foreign node between the entries do no harm. A key given three
    // times, a node in place of the text and an empty text each show a message instead, so the
    // mistake can be seen on the screen.
    Write("DE", "<!-- salt -->" + Entry("salt", "Salz<!-- white -->") + "<Note>no text</Note>" +
                    Entry("soup", "Suppe") + Entry("soup", "Brühe") + Entry("soup", "Eintopf") +
                    Entry("bread", "<b/>") + Entry("wine", ""));
    Speak("DE");
    const std::pair<const char*, const char*> texts[] = {
        {"salt", "Salz"},
        {"soup", "soup has been found multiple times in the XML allowed only once!"},
        {"bread", "No Text for bread found"},
        {"wine", "wine[DE] No Text defined"},
        {"ui_999", "ui_999[DE] No Text defined"},
    };
    for (const auto& [key, text] : texts) EXPECT_EQ(LocalizationText::GetText(key), text);
}

TEST_F(LocalizationTextTest, WithoutATableEnglishStepsInAndThenTheKeys) {
    Write("EN", Entry("salt", "Salt"));
    // The French file breaks off in the middle and the Italian one doesn't exist. Both fall back
    // on English, yet the language is still the one that was asked for.
    std::ofstream(folder / "texts/FR.xml") << "<All><Texts><TextKey name=";
    for (const char* language : {"FR", "IT"}) {
        Speak(language);
        EXPECT_EQ(LocalizationText::GetText("salt"), "Salt");
        EXPECT_EQ(LocalizationText::GetLanguage(), language);
    }
    fs::remove(folder / "texts/EN.xml");
    Speak("IT");
    // Reading the missing tables may have left messages of its own. They are cleared, so only
    // those of the two lookups count, and the second lookup must add none.
    log.messages.clear();
    EXPECT_EQ(LocalizationText::GetText("salt"), "salt[IT] No Text defined");
    EXPECT_EQ(LocalizationText::GetText("salt"), "salt[IT] No Text defined");
    EXPECT_EQ(log.messages, Events{"there is no text \"salt\" in IT"}) << "told once, and the files aren't tried again";
}

TEST_F(LocalizationTextTest, OnlyAChoiceIsRemembered) {
    // Speaking a language, as at a start, stores nothing. Only SetLanguage writes it down as the
    // player's own.
    Speak("PT");
    EXPECT_FALSE(GameSupport::playersLanguage.IsThere());
    LocalizationText::SetLanguage("PT");
    EXPECT_EQ(GameSupport::playersLanguage.Get(), "PT");
}

TEST_F(LocalizationTextTest, ANewLanguageRelabelsWhatIsOnTheScreen) {
    Write("EN", Entry("salt", "Salt"));
    Write("JA", Entry("salt", "塩"));
    Speak("EN");
    Text& seen = Label(scene, "salt");
    Object& popup = scene.AddChild("popup");
    popup.Hide();
    Text& hidden = Label(popup, "salt");
    Text& overwritten = Label(popup, "salt");
    Text& switchedOff = Label(scene, "salt");
    Text& kept = Label(Stage::Kept(), "salt");
    EXPECT_EQ(seen.Shown(), "Salt");

    // The label is written on while its popup is still hidden. Neither opening the popup nor the
    // new language may put the translation back over it.
    overwritten.Show("50 g");
    popup.Show();
    EXPECT_EQ(overwritten.Shown(), "50 g") << "a popup may be written on before it opens";
    popup.Hide();
    switchedOff.object.Get<AutoTranslate>()->Enable(false);

    // The new language reaches labels in a hidden popup and those outside the scene, in
    // Stage::Kept. It passes over the one that was written on and the one whose AutoTranslate is
    // off, which therefore still says "Salt".
    Speak("JA");
    EXPECT_EQ(seen.Shown(), "塩");
    EXPECT_EQ(hidden.Shown(), "塩");
    EXPECT_EQ(kept.Shown(), "塩");
    EXPECT_EQ(overwritten.Shown(), "50 g");
    EXPECT_EQ(switchedOff.Shown(), "Salt");
    EXPECT_FALSE(seen.bestFit);
}
}  // namespace
