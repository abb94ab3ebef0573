#include "core/state/SetData.h"
#include "core/storage/LocalStorage.h"
#include "engine/stage/Stage.h"
#include "tests/core/NewPlayer.h"

class SetDataTest : public NewPlayer {
protected:
    ~SetDataTest() override { Stage::Clear(); }
};

TEST_F(SetDataTest, CooksAreOfferedTheDailyBonus) {
    Stage::Scene().AddChild("Data").Add<SetData>();
    EXPECT_TRUE(SetData::startGame);
    EXPECT_FALSE(Preferences::HasKey("ShowDaily"));

    Preferences::SetInt("TutorialDay1", 1);
    Stage::Scene().AddChild("Data").Add<SetData>();
    EXPECT_EQ(Preferences::GetInt("ShowDaily"), 1);
}

TEST_F(SetDataTest, UserHasKeysOfTheirOwn) {
    LocalStorage::SetInt("coins", 5);
    EXPECT_EQ(Preferences::All(), (Preferences::Entries{{"uidUID_coins", 5}}));
    EXPECT_EQ(LocalStorage::GetInt("coins"), 5);
}
