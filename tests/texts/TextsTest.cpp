// The texts: what a mistake in their sources is answered with, what the game reads in the end, and that nothing is
// missing in any language.
#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>
#include <pugixml.hpp>

#include "Asked.h"
#include "Tables.h"
#include "Texts.h"
#include "engine/store/Files.h"

namespace fs = std::filesystem;

namespace {

// The one place that the test blocks name. Its width of 200 and its single line come back in the
// message about a text that is too long.
constexpr const char* kPlaces = "Place  Size  Width  Lines  Font\nword  30  200  1  BM JUA  # short ones\n";

class Texts : public testing::Test {
protected:
    // The folder's name is ready here although it is declared further down, since members are
    // built before this body runs.
    Texts() {
        Files::SetAssets(TEXTS_ASSETS);
        fs::create_directories(folder);
        Write("places.txt", kPlaces);
    }
    ~Texts() override { fs::remove_all(folder); }

    void Write(const char* name, const std::string& text) const { std::ofstream(folder / name) << text; }
    std::string FaultsOf(const std::string& source) const {
        // Each call writes over menu.txt but reads the whole folder, so a README.md that a test
        // has written stays in force until it is replaced. The answer has one line for each fault
        // and is empty if there is none.
        Write("menu.txt", source);
        Faults faults;
        ReadFolder(folder, faults);
        std::string all;
        for (const Fault& fault : faults) all += Describe(fault) + "\n";
        return all;
    }

    // The process number keeps test programs that run side by side out of each other's folder.
    const fs::path folder = fs::temp_directory_path() / ("texts-test-" + std::to_string(getpid()));
};

// A block with the same word in all languages, but one line exchanged.
std::string Block(const std::string& line = "", const std::string& word = "Menu") {
    std::string block = "[menu] word: on the wall\n";
    for (const std::string_view language : kLanguages)
        block += line.starts_with(language) ? line + "\n" : std::string(language) + "  " + word + "\n";
    return block;
}

// What the game finds: the section is the first node of the root, which follows the declaration.
std::map<std::string, std::string> ReadTable(const fs::path& file) {
    pugi::xml_document table;
    // By default pugixml leaves the declaration out. Without the second flag the root would be the
    // first child, and the steps to the section below would end in the wrong place.
    EXPECT_TRUE(table.load_file(file.c_str(), pugi::parse_default | pugi::parse_declaration)) << file;
    EXPECT_EQ(table.first_child().type(), pugi::node_declaration);
    std::map<std::string, std::string> texts;
    for (const pugi::xml_node node : table.first_child().next_sibling().first_child())
        if (node.name() == std::string_view("TextKey")) texts[node.attribute("name").value()] = node.child_value();
    return texts;
}

TEST_F(Texts, AMistakeIsNamedWithItsPlace) {
    const struct {
        std::string source;
        const char* says;
    } mistakes[] = {
        {Block("DE"), "menu.txt:3: menu DE: there is no text"},
        {"[menu] word: on the wall\nEN  Menu\n", "menu.txt:1: menu RU: there is no text"},
        {Block("FR  Carte {0}"), "menu.txt:6: menu FR: it has '{0}' where English has ''"},
        {Block("IT  Menu", "<color=#ff0000>Menu</color>"), "menu.txt:7: menu IT: it has '' where English has"},
        {Block("RU  {0} меню[|s]", "{0} menu"), "menu.txt:11: menu RU: [|s] has 2 endings instead of 3"},
        {Block("JA  {0}品[|s]", "{0} menu"), "menu.txt:8: menu JA: [|s] has 2 endings instead of 1"},
        {Block("EN  Menu[|s]"), "menu.txt:2: menu EN: no number stands before its endings"},
        {Block() + Block(), "menu.txt:12: menu: this key has a text in menu.txt:1"},
        {Block() + "EN  Card\n", "menu.txt:12: menu EN: this language has a text already"},
        {Block() + "NL  Kaart\n", "menu.txt:12: menu: 'NL' is none of the ten languages"},
        {"EN  Menu\n", "menu.txt:1: EN: this text has no [key] above it"},
        {"[menu] word\n", "menu.txt:1: a block begins like this"},
        {"[menu] wall: on the wall\n", "menu.txt:1: menu: places.txt knows no place 'wall'"},
        {Block("DE  Speisekartenaushangverordnung"), "menu.txt:3: menu DE: too long for 1 line(s) of 200"},
        {Block("CN  菜\u2603单"), "menu.txt:4: menu CN: letter 2 (U+2603) is in no font"},
    };
    for (const auto& mistake : mistakes) {
        const std::string faults = FaultsOf(mistake.source);
        // One mistake may bring others with it: a block with English alone lacks nine languages.
        // So the expected words need only be among the faults.
        EXPECT_NE(faults.find(mistake.says), std::string::npos) << mistake.source << "\nsaid only:\n" << faults;
    }
    EXPECT_EQ(FaultsOf("# a remark\n\n" + Block("KO  메뉴")), "");
}

TEST_F(Texts, AThingHasOneNameWhereverItIsNamed) {
    Write("README.md",
          "## Names\n\n| | EN | DE | CN | ES | FR | IT | JA | KO | PT | RU |\n|---|\n"
          "| drives | Menu Van | Wagen | M | M | M | M | M | M | M | M |\n"
          "| lists | Menu | Speisekarte | Menu | Menu | Menu | Menu | Menu | Menu | Menu | Меню |\n");
    // "Speisekarten" holds the name "Speisekarte" and passes, while the Russian line still says
    // "Menu". That is the only fault, hence one line end.
    const std::string faults = FaultsOf(Block("DE  Speisekarten"));
    EXPECT_NE(faults.find("menu.txt:11: menu RU: README.md calls the Menu 'Меню'"), std::string::npos) << faults;
    EXPECT_EQ(std::ranges::count(faults, '\n'), 1) << faults;
    // "Menu van" is matched with "Menu Van" whatever the case of its letters. If the shorter
    // "Menu" counted here too, German would have to say "Speisekarte" and Russian "Меню".
    EXPECT_EQ(FaultsOf(Block("DE  Wagen", "Menu van")), "") << "the longer name holds the shorter one";

    Write("README.md", "## Names\n\n| | EN | DE |\n|---|\n");
    EXPECT_EQ(FaultsOf(Block()), "README.md:3: 2 names, for 10 languages\n") << "a new language has no column yet";
}

TEST_F(Texts, TheGameReadsWhatWasWritten) {
    // One block may have several keys, and each gets the same text. The German \n is still two
    // characters in the source and becomes a line break in the table. The French spaces beside the
    // quotation marks and the question mark become ones that don't break.
    Write("menu.txt",
          "[ui_1 77] word: asks \"<&>\"\nEN  Soup & {0}?\nDE  Suppe\\nund {0}?\nFR  De la soupe « {0} » ?\nIT  Zuppa "
          "{0}?\n");
    Faults faults;
    // Six languages have no text here, which brings faults. They aren't looked at, because the
    // tables have to be written all the same.
    WriteTables(ReadFolder(folder, faults), folder / "out");
    const auto text = [&](const char* language) { return ReadTable(folder / "out" / language); };
    EXPECT_EQ(text("EN.xml"), (std::map<std::string, std::string>{{"77", "Soup & {0}?"}, {"ui_1", "Soup & {0}?"}}));
    EXPECT_EQ(text("DE.xml")["ui_1"], "Suppe\nund {0}?");
    EXPECT_EQ(text("FR.xml")["ui_1"], "De la soupe «\u00a0{0}\u00a0»\u00a0?");
    EXPECT_EQ(text("RU.xml")["ui_1"], "Soup & {0}?") << "English steps in for a missing translation";
}

TEST(TheGamesTexts, AreWholeInEveryLanguage) {
    // This test has no fixture, so it sets the assets itself. It reads the real sources, and
    // CheckAsked adds its own faults to the same list. Each fault becomes a failure of its own, so
    // one run names them all.
    Files::SetAssets(TEXTS_ASSETS);
    Faults faults;
    const std::vector<Entry> entries = ReadFolder(TEXTS_SOURCES, faults);
    CheckAsked(entries, fs::path(TEXTS_SOURCES) / "../..", faults);
    for (const Fault& fault : faults) ADD_FAILURE() << Describe(fault);
}

}  // namespace
