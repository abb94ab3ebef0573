/*
 * Checks the table of goals behind LevelSetup::isFinish: which goal numbers bring a timer, coins
 * or one of the three prohibitions, and in which order a goal with two prohibitions names them.
 */
#include <algorithm>

#include "tests/core/NewPlayer.h"

using GoalTypesTest = NewPlayer;

TEST_F(GoalTypesTest, EachAnswersForItsFeatures) {
    const struct {
        const char* question;
        bool (*answer)();
        std::vector<int> types;
    } cases[] = {
        {"timer", [] { return GameSetting.LevelTimer(); }, {2, 4, 5, 6, 10, 13, 14, 17, 18, 20}},
        {"coins", [] { return GameSetting.LevelCoin(); }, {1, 2, 3, 4, 5, 6, 7, 8, 15, 16, 17, 18}},
        {"no burning", [] { return GameSetting.LevelNoBurn(); }, {4, 8, 11, 13, 15, 18, 19, 20}},
        {"no bin", [] { return GameSetting.LevelNoTrash(); }, {5, 7, 12, 14, 16, 17, 19, 20}},
        {"nobody leaves", [] { return GameSetting.LevelNoCusMove(); }, {3, 6, 15, 16, 17, 18}},
    };
    for (const auto& [question, answer, types] : cases) {
        // Every number is asked, so a goal that wrongly says yes is caught too. -1, 0 and 21 stand
        // in no list and have to answer no to all five questions.
        for (int type = -1; type <= 21; ++type) {
            Pen<LevelSetup>.isFinish = type;
            EXPECT_EQ(answer(), std::ranges::count(types, type) == 1) << question << ", goal " << type;
        }
    }
}

// This order decides which of the two icons shakes when a rule is broken.
TEST_F(GoalTypesTest, HardLevelsKeepTheirRulesInOrder) {
    for (const int type : {16, 17}) EXPECT_EQ(GoalTypes::Of(type)->firstRule, &GoalTypes::NoTrash);
    for (const int type : {15, 18, 19, 20}) EXPECT_EQ(GoalTypes::Of(type)->firstRule, &GoalTypes::NoBurn);
    // Goals 19 and 20 forbid both burning and the bin; burning comes first.
    for (const int type : {19, 20}) EXPECT_EQ(GoalTypes::Of(type)->secondRule, &GoalTypes::NoTrash);
}
