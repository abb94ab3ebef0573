/*
 * Checks when Testers::CheckTestMode turns test mode on: the settings list must be fresh and the
 * stored version must equal the app's own, and build 5 passes where 4 doesn't.
 */
#include "core/state/GameSetting.h"
#include "core/state/SettingsList.h"
#include "core/support/App.h"
#include "numbers/Testers.h"
#include "tests/boot/Numbers.h"

namespace {
using TestersTest = Numbers;

TEST_F(TestersTest, WaitsAreShortOnlyInTheVersionThatAFreshListNames) {
    const std::string ours(App::version);
    const auto isShort = [](bool isFresh, const std::string& version, const char* build) {
        SettingsList::isCompleteDownloadPlist = isFresh;
        Preferences::SetString("TestModeVersion", version);
        Preferences::SetString("TestModeBuild", build);
        Testers::CheckTestMode();
        // Reads the flag and lowers it in one step, so one case can't leave it up for the next.
        return std::exchange(Pen<ThisDevice>._isTestMode, false);
    };
    EXPECT_TRUE(isShort(true, ours, "5"));
    EXPECT_FALSE(isShort(false, ours, "5"));
    EXPECT_FALSE(isShort(true, "0.0.1", "5"));
    EXPECT_FALSE(isShort(true, ours, "4"));
}
}  // namespace
