/*
 * Checks what SetData decides when it joins the stage: the calendar is offered to a player who has
 * learnt the first restaurant, not to a newcomer. The last test shows that LocalStorage puts a
 * prefix before its keys in Preferences.
 */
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
    EXPECT_FALSE(SetData::opensCalendar.IsThere());

    GameConstan::Learn(Restaurants.front());
    Stage::Scene().AddChild("Data").Add<SetData>();
    EXPECT_TRUE(SetData::opensCalendar);
}

TEST_F(SetDataTest, UserHasKeysOfTheirOwn) {
    LocalStorage::SetInt("coins", 5);
    EXPECT_EQ(Preferences::All(), (Preferences::Entries{{"uidUID_coins", 5}}));
    EXPECT_EQ(LocalStorage::GetInt("coins"), 5);
}
