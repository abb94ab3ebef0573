// What lies ready for screens, although few or none use it so far.
#include "engine/touch/Button.h"
#include "tests/WholeGame.h"
#include "ui/popups/UILoadingIndicator.h"

namespace {
using SmallServicesTest = WholeGame;

// The cover still stands after 3.8 seconds and is gone at 4.2. The second round shows that Show()
// starts the wait afresh.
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

// A second OnInitButton is ignored instead of replacing the first or adding to it, so one tap is
// heard once.
TEST_F(SmallServicesTest, ATriggerKeepsTheFirstActionForATap) {
    std::string heard;
    auto& trigger = Stage::Scene().AddChild().Add<EventTrigger>();
    for (const char* word : {"first", "second"}) trigger.OnInitButton([&heard, word] { heard += word; });
    trigger.OnClick({});
    EXPECT_EQ(heard, "first");
}
}  // namespace
