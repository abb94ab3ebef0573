// Opens every screen and popup of the game, and finds each name that its code asks for.
#include "engine/store/Log.h"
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
}  // namespace
