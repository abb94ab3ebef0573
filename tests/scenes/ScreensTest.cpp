// Opens every screen and popup of the game, and finds each name that its code asks for.
#include <unistd.h>

#include <fstream>
#include <regex>

#include "engine/stage/Drawing.h"
#include "engine/store/Log.h"
#include "engine/store/Trouble.h"
#include "engine/text/Text.h"
#include "tests/WholeGame.h"
#include "ui/localisation/LocalizationText.h"

namespace {
namespace fs = std::filesystem;

// The tests here judge by the log: a listener collects messages while a screen is copied or
// entered and runs for a while, and the messages are then searched for known faults.
class ScreensTest : public WholeGame {
protected:
    // Makes a folder of links to the built assets, without the screens. The process number in its
    // name keeps test runs at the same time apart. The links resolve only if kBuiltAssets is an
    // absolute path. Whoever calls this removes the folder, which deletes the links and not what
    // they point to.
    static fs::path AssetsWithoutScreens() {
        const fs::path folder = fs::temp_directory_path() / ("screens-test-" + std::to_string(getpid()));
        fs::create_directories(folder);
        for (const fs::path& part : fs::directory_iterator(kBuiltAssets))
            if (part.filename() != "screens") fs::create_symlink(part, folder / part.filename());
        return folder;
    }
    // These are pieces of the messages' own wording. If a message is worded anew, its piece has to
    // follow, or the fault passes unnoticed.
    static void ExpectNothingMissing(const Log::Listener& log, const std::string& where) {
        for (const std::string& message : log.messages)
            for (const char* fault : {"' has no ", "nothing answers", "there is no", ".json: is missing", "damaged",
                                      "registered twice", "is no key"})
                EXPECT_EQ(message.find(fault), std::string::npos) << where << ": " << message;
    }
    // Russian has letters of its own. What is still English was drawn without a data-key, or written in code. Only what
    // others wrote in letters, or named their devices, stays as it is.
    static void ExpectNoEnglish(Object& inside, const std::string& where) {
        // Names and markup are taken out first, and only then are three Latin letters in a row
        // looked for. Shorter words such as "OK" therefore pass.
        static const std::regex names("<[^>]*>|Tavolin|FPS"), word("[A-Za-z]{3}");
        for (const auto& part : inside.Everything()) {
            // What lies inside a hidden part is passed over too, since the search doesn't go down
            // into it.
            if (!part->IsShown()) continue;
            const Text* text = part->Get<Text>();
            const std::string shown = text ? std::regex_replace(text->Shown(), names, "") : "";
            if (std::regex_search(shown, word))
                ADD_FAILURE() << where << ": " << part->name << " shows \"" << shown << "\" in Russian";
            ExpectNoEnglish(*part, where);
        }
    }
};

// The three later calls repeat a template's path, a scene's number and a scene's name, and each
// has to leave one message. The boot scene must still be found both ways.
TEST_F(ScreensTest, EveryNameIsTakenOnceAndASecondTakerIsToldSo) {
    ForgetEverything();
    const Log::Listener log;
    RegisterEverything();
    EXPECT_EQ(log.messages, std::vector<std::string>());
    Template::Register({"Prefab/Settings", "other"});
    Scenes::Register({.number = kBootScene, .name = "other"});
    Scenes::Register({.number = 999, .name = "boot"});
    EXPECT_EQ(log.messages.size(), 3u);
    EXPECT_EQ(Scenes::Find("boot"), Scenes::Find(kBootScene));
}

TEST_F(ScreensTest, EveryTemplateFindsWhatItAsksFor) {
    for (const Template* popup : Template::In("Prefab")) {
        // A listener for each popup keeps the messages of one from being blamed on another.
        const Log::Listener log;
        popup->Copy(Stage::Scene());
        Stage::Step(0.1f);
        ExpectNothingMissing(log, popup->Path());
        Stage::ClearScene();
    }
}

TEST_F(ScreensTest, EverySceneFindsWhatItAsksFor) {
    for (const auto& [number, scene] : Scenes::All()) {
        if (number == kBootScene) continue;  // it goes on to the next scene
        const Log::Listener log;
        LocalizationText::SetLanguage("RU");  // anew, as some screens for trying out choose another one
        ASSERT_TRUE(Scenes::Enter(number));
        // Twenty frames of a tenth make two seconds, so that names asked for after the first frame
        // are found out as well.
        for (int frame = 0; frame < 20; ++frame) {
            Scenes::Step();
            Stage::Step(0.1f);
        }
        ExpectNothingMissing(log, scene.name);
        if (!scene.name.starts_with("account/")) ExpectNoEnglish(Stage::Scene(), scene.name);
    }
    LocalizationText::Language("EN");
}

TEST_F(ScreensTest, WithoutAnyDrawingTheGameLivesToTellOfIt) {
    const fs::path folder = AssetsWithoutScreens();
    Files::SetAssets(folder);
    // Drawings that earlier tests have read must be forgotten, or they would stand in for the
    // missing files.
    Drawing::ForgetAll();
    Trouble::ForgetAll();
    const Log::Listener log;
    for (const Template* popup : Template::In("Prefab")) {
        popup->Copy(Stage::Scene());
        Stage::Step(0.1f);
        Stage::ClearScene();
    }
    for (const auto& [number, scene] : Scenes::All()) {
        if (number == kBootScene || number >= 1000) continue;  // those for trying out press buttons that aren't there
        ASSERT_TRUE(Scenes::Enter(number)) << scene.name;
        Run(2, 0.1f);
    }
    // The folder goes before the assertion, which leaves the test at once if it fails. The path
    // compared below is just a name and needs no folder.
    fs::remove_all(folder);
    ASSERT_TRUE(Trouble::Untold());
    EXPECT_EQ(Trouble::Untold()->file.parent_path(), folder / "screens");
}

TEST_F(ScreensTest, AStreetWithoutItsLevelsIsReportedToo) {
    const fs::path folder = AssetsWithoutScreens();
    // The screens are copied and not linked, because one of them is rewritten below and a link
    // would lead to the built file itself.
    fs::copy(fs::path(kBuiltAssets) / "screens", folder / "screens");
    const fs::path file = folder / "screens/map-burger.json";
    std::string street = Files::Read(file).value();
    // The 8 counts the six letters and both quotation marks. If the street had no "Levels", find
    // would give npos and replace would throw, so the test can't pass without its change.
    street.replace(street.find("\"Levels\""), 8, "\"Others\"");
    std::ofstream(file) << street;
    Files::SetAssets(folder);
    Drawing::ForgetAll();
    const Log::Listener log;
    ASSERT_TRUE(Scenes::Enter(2));
    Run(2, 0.1f);
    fs::remove_all(folder);
    EXPECT_TRUE(std::ranges::any_of(
        log.messages, [](const std::string& message) { return message.find("has no 'Levels'") != std::string::npos; }));
}
}  // namespace
