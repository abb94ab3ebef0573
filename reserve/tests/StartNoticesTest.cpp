// What the start can stop for, although that of this build never does: a newer version, and a message to all players.
#include "boot/EasyDownloaderExample.h"
#include "core/screen/GameSupportUI.h"
#include "core/storage/GameDatabase.h"
#include "core/support/Links.h"
#include "core/wallet/GameConstan.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "map/UIWhatNews.h"
#include "reserve/CheckVersion.h"
#include "reserve/CustomPopup.h"
#include "tests/WholeGame.h"
#include "tests/online/PretendLine.h"
#include "ui/popups/UIMessageBox.h"

namespace {
// The start is run for half a second before each test body begins, with the terms already accepted
// so that it doesn't stop to ask for them. The tests then raise a notice by hand at that point.
class StartNoticesTest : public WholeGame {
protected:
    StartNoticesTest() {
        PretendLine::PlugIn();  // so the start waits
        Preferences::SetInt("TermsAndPolicyAccepted", 1);
        Scenes::Enter(0);
        Run(0.5f);
    }
    // These hooks are static and outlive the fixture. Links::opened can still hold a lambda that
    // refers to a test's local list, so it must be emptied before another test opens a link.
    ~StartNoticesTest() override {
        Downloads::service = nullptr;
        Links::opened = {};
        GameSupportUI::chooseScene = {};
    }
    // The second before the press lets time pass before the button's position is read, and the
    // second after it lets what the tap sets off take place.
    static void Tap(const Object& button) {
        Run(1);
        Touches::Press(1, button.CanvasPosition());
        Touches::Release(1, button.CanvasPosition());
        Run(1);
    }
};

TEST_F(StartNoticesTest, AnUpdateThatIsPutOffLetsTheGameBegin) {
    CheckVersion::OnShowUpdateVersion();
    const CheckVersion* update = Stage::FindComponent<CheckVersion>();
    ASSERT_TRUE(update);
    // The text is compared with the database row, not with a literal, so new wording in NewVersion
    // doesn't break the test.
    EXPECT_EQ(update->txtContent->Shown(), ConnectDB().Find("SELECT * FROM NewVersion")->Text(1));
    EXPECT_TRUE(UIWhatNews::isWhatNewShow);
    Tap(*update->btnLate);
    EXPECT_TRUE(RunUntil([] { return Scenes::Current() == Restaurants.front().KitchenScene(); }, 3));
}

TEST_F(StartNoticesTest, TheMessageComesUntilItsLinkWasFollowed) {
    EXPECT_FALSE(CustomPopup::NeedCustomerPopup());
    Preferences::SetString("CanshowCustomPopup", "YES");
    Preferences::SetString("custom_popup_url", "https://news.example/");
    std::vector<std::string> links;
    Links::opened = [&links](const std::string& link) { links.push_back(link); };
    int wentOn = 0;
    const auto answer = [&wentOn](Ref<Button> UIMessageBox::*button) {
        // A failed ASSERT leaves only this lambda, so the test goes on with the next answer.
        ASSERT_TRUE(CustomPopup::NeedCustomerPopup());
        CustomPopup::OnShowCustomerPopup([&wentOn] { ++wentOn; });
        Tap((Stage::FindComponent<UIMessageBox>()->*button)->object);
    };
    answer(&UIMessageBox::btnClose);  // the buttons have no words
    for (const char* words : {"custom_popup_yes", "custom_popup_no"}) Preferences::SetString(words, "Well");
    answer(&UIMessageBox::btnNo);
    // Yes has to come last: following the link ends the need for the message, and each answer
    // first asserts that it is still needed.
    answer(&UIMessageBox::btnYes);
    // Each of the three answers lets the start go on once, but only Yes opens the link.
    EXPECT_EQ(wentOn, 3);
    EXPECT_EQ(links, std::vector<std::string>{"https://news.example/"});
    EXPECT_FALSE(CustomPopup::NeedCustomerPopup());
}
}  // namespace
