// Opens every screen and popup of the game, and finds each name that its code asks for.
#include <unistd.h>

#include "engine/stage/Drawing.h"
#include "engine/store/Log.h"
#include "engine/store/Trouble.h"
#include "tests/WholeGame.h"

namespace {
class ScreensTest : public WholeGame {
protected:
    static void ExpectNothingMissing(const Log::Listener& log, const std::string& where) {
        for (const std::string& message : log.messages)
            for (const char* fault : {"' has no '", "there is no", ".json: is missing", "damaged", "registered twice"})
                EXPECT_EQ(message.find(fault), std::string::npos) << where << ": " << message;
    }
};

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
        ASSERT_TRUE(Scenes::Enter(number));
        for (int frame = 0; frame < 20; ++frame) {
            Scenes::Step();
            Stage::Step(0.1f);
        }
        ExpectNothingMissing(log, scene.name);
    }
}

TEST_F(ScreensTest, WithoutAnyDrawingTheGameLivesToTellOfIt) {
    namespace fs = std::filesystem;
    const fs::path folder = fs::temp_directory_path() / ("screens-test-" + std::to_string(getpid()));
    fs::create_directories(folder);
    for (const fs::path& part : fs::directory_iterator(kBuiltAssets))
        if (part.filename() != "screens") fs::create_symlink(part, folder / part.filename());
    Files::SetAssets(folder);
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
    fs::remove_all(folder);
    ASSERT_TRUE(Trouble::Untold());
    EXPECT_EQ(Trouble::Untold()->file.parent_path(), folder / "screens");
}
}  // namespace
