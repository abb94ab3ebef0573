// Numbers and marks that no screen of this build asks for.
#include "core/wallet/GameData.h"
#include "numbers/EconomyReader.h"
#include "numbers/WheelReader.h"
#include "reserve/SingleReads.h"
#include "tests/WholeGame.h"

namespace {
using SingleReadsTest = WholeGame;

TEST_F(SingleReadsTest, CardsAndLanguageTravelAndExperienceStays) {
    // Starts with an empty list of changes, so that whatever is found in it later was put there by
    // this test.
    DataSyncUtils::ClearAllKeySync();
    // 40 + 2 = 42. Neither experience nor a card's star asks for the account to be synced.
    for (const int more : {40, 2}) SingleReads::AddCurrent_XP(more);
    SingleReads::isSaveStar(2, "CardLevel3");
    EXPECT_EQ(SingleReads::GetCurrent_XP(), 42);
    EXPECT_EQ(SingleReads::getStar("CardLevel3"), 2);
    EXPECT_FALSE(DataSyncUtils::IsNeedSync());

    EXPECT_EQ(SingleReads::GetLanguage(), 1);
    SingleReads::saveLanguage(4);
    for (const int more : {1, 2}) SingleReads::AddCard(more);
    EXPECT_EQ(SingleReads::GetCard(), 3);
    // The language was saved once and the cards twice, but the list holds each key a single time.
    EXPECT_EQ(DataSyncUtils::Changed().size(), 2U);
}

TEST_F(SingleReadsTest, ASettingIsReadFromTheListOnceThatIsKept) {
    // Before the list is kept, the answer is empty and is not stored, so it cannot hide the real
    // value later.
    EXPECT_EQ(SingleReads::getValueFromKeyInPlist("rateCounter2"), "");
    EXPECT_FALSE(Preferences::HasKey("rateCounter2"));
    SettingsList::saveContentPlist();
    // With the key gone the value has to come from the kept list, and reading it puts the key
    // back.
    Preferences::DeleteKey("rateCounter2");
    EXPECT_EQ(SingleReads::getValueFromKeyInPlist("rateCounter2"), "12");
    EXPECT_EQ(Preferences::GetString("rateCounter2"), "12");
}

TEST_F(SingleReadsTest, ADoubleIsStoredWithAllItsDigits) {
    // A third has no exact decimal form. It comes back equal only if enough digits were written,
    // which can take 17 for a double.
    SingleReads::SetDouble("Mission_share", 1.0 / 3);
    EXPECT_EQ(std::stod(Preferences::GetString("Mission_share")), 1.0 / 3);
}

TEST_F(SingleReadsTest, SingleCellsComeFromTheirColumns) {
    EXPECT_EQ(WheelReader::onGetColumn(9), "Get1Gem");
    EXPECT_EQ(WheelReader::onGetColumn(10), "Coins");
    EXPECT_EQ(SingleReads::LoadWheelProb("Teflon"), 4);
    // The chance found by name must be the weight in the row of spin 4, the number read just
    // above.
    EXPECT_EQ(WheelReader::OnGetProbability("Teflon"),
              ConnectDB().Find("SELECT * FROM SpinWheel WHERE Spin = ?", 4)->Int("Weight"));
    // Quotes in a name are looked up as part of the name; no row matches, and the answer is 0.
    EXPECT_EQ(WheelReader::OnGetProbability("' OR ''='"), 0);
    EXPECT_EQ(SingleReads::loadValueClickSoon(), 3);
    EXPECT_FALSE(SingleReads::LoadFriceFromDB("Pack1")) << "no pack is listed";

    // Both begin at -1 to show which loader fills which field: the first brings 3 advertisements
    // and leaves the combo alone, the second sets the combo to 20.
    Pen<Economy>.NumberWatchAds = Pen<Economy>.rewardCombo5 = -1;
    EconomyReader::LoadTimesAds();
    EXPECT_EQ(std::pair(GameSetting.NumberWatchAds, GameSetting.rewardCombo5), std::pair(3, -1));
    EconomyReader::LoadValueParFromDB();
    EXPECT_EQ(GameSetting.rewardCombo5, 20);
}

TEST_F(SingleReadsTest, AKeyCanLeaveTheAccountAndStayOnTheDevice) {
    Preferences::SetInt("PlayerCard", 2);
    // Marked twice, the key is listed once. The value on the device is not touched, so 2 cards can
    // still be read.
    for (int time = 0; time < 2; ++time) DataSyncUtils::AddKeyToListDelete("PlayerCard");
    EXPECT_EQ(DataSyncUtils::Deleted(), std::vector<std::string>{"PlayerCard"});
    EXPECT_EQ(SingleReads::GetCard(), 2);
}
}  // namespace
