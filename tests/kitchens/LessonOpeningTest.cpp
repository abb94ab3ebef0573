/*
 * Checks that a lesson opens by the food it teaches, not by a fixed number. The evening found with
 * the shipped numbers must be found again after the foods have been renumbered in the database.
 */
#include "kitchens/common/KitchenLesson.h"
#include "kitchens/mexican/FoodManage1.h"
#include "numbers/LevelReader.h"
#include "tests/boot/Numbers.h"

namespace {
using LessonOpeningTest = Numbers;

// Each level is loaded before Fits is asked about it. If none fits, the result is lastLevel + 1.
int FirstEveningOf(const LessonOpening& lesson, const Restaurant& restaurant) {
    const Menu menu = Menu::Read(restaurant);
    int level = restaurant.firstLevel;
    while (level <= restaurant.lastLevel && LevelReader::LoadInfoGameplay(level, 1) && !lesson.Fits(menu)) ++level;
    return level;
}

TEST_F(LessonOpeningTest, FollowsItsFoodWhenAStepIsPutBeforeIt) {
    const Restaurant& cantina = RestaurantOf(GameSupport::MEXICAN);
    const LessonOpening aboutRice{.food = FoodManage1::Rice, .style = "TutorialRiceMexican", .step = 0};
    const int evening = FirstEveningOf(aboutRice, cantina);
    // Were it the first level already, the check after the change would prove little.
    EXPECT_GT(evening, cantina.firstLevel);

    // Both tables move together: step 2 becomes 3, 3 becomes 4, and 2 is left free for the new
    // step.
    Change(
        "UPDATE Dishes SET FoodID1 = FoodID1 + 1 WHERE Restaurant = 'mexican' AND FoodID1 > 1;"
        "UPDATE GamePlayMexican SET FoodID1 = FoodID1 + 1 WHERE FoodID1 > 1");
    EXPECT_EQ(FirstEveningOf(aboutRice, cantina), evening);
    EXPECT_FALSE(IsTaughtBefore(evening, aboutRice, Menu::Read(cantina)));
    EXPECT_TRUE(IsTaughtBefore(evening + 1, aboutRice, Menu::Read(cantina)));
}
}  // namespace
