// Opens every screen and popup of the game, and finds each name that its code asks for.
#include "engine/picture/Animations.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "scenes/Everything.h"
#include "tests/BuiltAssets.h"
#include "tests/core/NewPlayer.h"
#include "tests/engine/Scrapbook.h"

namespace {
class ScreensTest : public NewPlayer {
protected:
    ScreensTest() {
        Files::SetAssets(kBuiltAssets);
        Pictures::Open(Files::Assets());
        Animations::Read(Files::Assets() / "animations.json");
        Stage::Clear();
        RegisterEverything();
    }
    ~ScreensTest() override {
        Stage::Clear();
        Scenes::ForgetAll();
        Template::ForgetAll();
        Drawing::ForgetAll();
        Drawing::label = {};
        Pictures::Close();
        Files::SetAssets({});
    }

    static void ExpectNothingMissing(const Log::Listener& log, const std::string& where) {
        for (const std::string& message : log.messages)
            for (const char* fault : {"' has no '", "there is no", ".json: is missing", "damaged"})
                EXPECT_EQ(message.find(fault), std::string::npos) << where << ": " << message;
    }
};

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
