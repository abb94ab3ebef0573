/*
 * Checks that the coming-soon popup takes its behaviour from the stored preferences. Without a
 * link its button reads OK and closes it; with a link the button opens that page and the popup
 * stays. The fixture opens the popup anew for each half of the test.
 */
#include "core/screen/SceneHandle.h"
#include "core/support/Links.h"
#include "map/UIComingSoon.h"
#include "tests/map/World.h"
#include "tests/online/PretendLine.h"

namespace {
class ComingSoonTest : public World {
protected:
    // Both are static and outlive the test. The link handler also holds a reference to a local
    // string of the test, so it must not remain set.
    ~ComingSoonTest() override {
        Downloads::service = nullptr;
        Links::opened = {};
    }
    Ref<UIComingSoon> Open() {
        Arrive();
        SceneHandle::Open("Prefab/Map/ComingSoon");
        Run(1);
        return Stage::FindComponent<UIComingSoon>();
    }
};

TEST_F(ComingSoonTest, ItsButtonClosesItUntilTheSettingsGiveALinkWordsAndAPicture) {
    // Button words alone change nothing: without LinkURL the button still shows OK.
    Preferences::SetString("ButtonText", "Tell me");
    Ref<UIComingSoon> popup = Open();
    EXPECT_EQ(popup->txtButton->Shown(), "OK");
    popup->OnClickBtnSubscribe();
    Run(1);
    EXPECT_FALSE(popup);

    std::string link;
    Links::opened = [&link](const std::string& page) { link = page; };
    // Whatever address is asked for, the line brings this picture's name, so the check on
    // imgContent shows that the download was used.
    PretendLine::PlugIn().brings = [](const std::string&) { return "map/parts/site"; };
    Preferences::SetString("KEY_CONTENT_PLIST",
                           "<plist><dict><key>ComingSoonPicture</key>"
                           "<string>https://a.example/soon.png</string></dict></plist>");
    Preferences::SetString("LinkURL", "https://a.example/");
    Preferences::SetString("TitleLogo", "Noodle Bar");
    popup = Open();
    EXPECT_EQ(popup->txtButton->Shown(), "Tell me");
    EXPECT_EQ(popup->txtTitleLogo->Shown(), "Noodle Bar");
    EXPECT_EQ(popup->imgContent->Shown()->name, "map/parts/site");
    popup->OnClickBtnSubscribe();
    Run(1);
    EXPECT_TRUE(popup);
    EXPECT_EQ(link, "https://a.example/");
}
}  // namespace
