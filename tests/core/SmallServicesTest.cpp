// What lies ready for screens, although few or none use it so far.
#include "core/screen/GameSupportUI.h"
#include "core/sound/Immortal.h"
#include "engine/sound/Sounds.h"
#include "level/TopBar.h"
#include "tests/level/Evening.h"
#include "ui/popups/UILoadingIndicator.h"

namespace {
using SmallServicesTest = Evening;

TEST_F(SmallServicesTest, TheBarCanCountDishesOrHeartsInstead) {
    Begin(6, [] { GameSetting.STAR1 = 10; });
    TopBar& bar = *TopBar::instance;
    GameSetting.Current_Gems = -2;
    bar.updateProgressGem();
    EXPECT_EQ(bar.txtCoins->Shown(), "0/10");
    GameSetting.Current_Heart = 4;
    bar.updateProgressHeart();
    Run(0.5f);
    EXPECT_FLOAT_EQ(bar.imgCoin->fill, 0.4f);
}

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
    const Immortal& mixer = Stage::Scene().AddChild("Immortal").Add<Immortal>();
    mixer.MuteSound();
    EXPECT_LT(Sounds::Volume(), 0.001f);
    mixer.UnmuteSound();
    EXPECT_EQ(Sounds::Volume(), 1);
}
}  // namespace
