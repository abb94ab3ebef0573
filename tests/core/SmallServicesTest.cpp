// What lies ready for screens, although few or none use it so far.
#include "core/screen/GameSupportUI.h"
#include "engine/sound/Sounds.h"
#include "level/ExpressionsController.h"
#include "level/TopBar.h"
#include "reserve/SpareLevelControls.h"
#include "reserve/SpareSounds.h"
#include "reserve/StopEffect.h"
#include "tests/level/Evening.h"
#include "ui/popups/UILoadingIndicator.h"

namespace {
using SmallServicesTest = Evening;

TEST_F(SmallServicesTest, ACoverGoesByItselfAfterFourSeconds) {
    Object& cover = Stage::Scene().AddChild("Cover").Add<BlueLoading>().object;
    for (int time = 0; time < 2; ++time) {
        cover.Show();
        Run(3.8f);
        EXPECT_TRUE(cover.IsShown());
        Run(0.4f);
        EXPECT_FALSE(cover.IsShown());
    }
}

TEST_F(SmallServicesTest, TheMixerSilencesEverythingAndBringsItBack) {
    SpareSounds::MuteSound();
    EXPECT_LT(Sounds::Volume(), 0.001f);
    Immortal::UnmuteSound();
    EXPECT_EQ(Sounds::Volume(), 1);
}

TEST_F(SmallServicesTest, AnEffectLastsAsLongAtEachShowing) {
    Object& effect = Stage::Scene().AddChild().Add<StopEffect>().object;
    Run(0.8f);
    effect.Hide();
    effect.Show();
    Run(1);
    EXPECT_TRUE(effect.IsShown());
    Run(0.2f);
    EXPECT_FALSE(effect.IsShown());
}

TEST_F(SmallServicesTest, AGuestsJoyCanBeWorthCoins) {
    Begin(6, [] { Pen<LevelSetup>.isFinish = 1, Pen<LevelSetup>.STAR1 = 10; });
    auto& joy = *Template::Find("Prefab/gamePlay/Expression")->Copy(level->object).Get<ExpressionsController>();
    SpareLevelControls::CaculatorCoins(4);
    SpareLevelControls::disableExpressions(joy);
    EXPECT_FALSE(joy.object["ExpressImage"].IsShown());
    Run(1);
    EXPECT_EQ(TopBar::instance->txtCoins->Shown(), "4/10");
}

TEST_F(SmallServicesTest, AColourIsReadAndATapIsBoundOnce) {
    const Colour orange = GameSupportUI::HexToColor("FF800000");
    EXPECT_EQ((std::array<int, 4>{orange.r, orange.g, orange.b, orange.a}), (std::array{255, 128, 0, 255}));
    EXPECT_EQ(GameSupportUI::HexToColor("FF8").g, 0) << "nothing is read beyond the end";

    std::string heard;
    auto& trigger = Stage::Scene().AddChild().Add<EventTrigger>();
    for (const char* word : {"first", "second"})
        GameSupportUI::OnInitButton(trigger, [&heard, word] { heard += word; });
    trigger.OnClick({});
    EXPECT_EQ(heard, "first");
}
}  // namespace
