// Which level comes next, where the player waits for it, and what the next restaurant still lacks.
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "tests/boot/Numbers.h"

namespace {
// Puts the player at a chosen place on the way, with stars set by hand, so that each row of a test
// stands for a complete game.
class PlayersWayTest : public Numbers {
protected:
    // All levels before this one are won, some of them twice or three times.
    static void HasComeTo(int level, int unlocked, int stars, std::initializer_list<std::pair<int, int>> better = {}) {
        // Without this lesson Here() stays in front of the gate instead of leading back to older
        // levels, as TheFirstWayBackWaitsForItsLesson shows.
        GameConstan::Learn(Feature::MoreStars);
        GameConstan::SetLevelOpen(level);
        GameConstan::SetlevelUnlock(unlocked);
        // The stars in the purse are set apart from the stars of the levels below, and the two
        // need not add up.
        Purse::Set(&ModelReward::stars, stars);
        // Levels from this one on are written as 0, so a second call within a test wipes out what
        // the first one set.
        for (int any = 1; any <= Restaurants.back().lastLevel; ++any) LevelStars::Set(any, any < level ? 1 : 0);
        // Pairs are applied in order, and a later one overwrites the lower levels: {70, 2}, {15,
        // 1} leaves one star on 1 to 15 and two on 16 to 70.
        for (const auto& [until, won] : better)
            for (int any = 1; any <= until; ++any) LevelStars::Set(any, won);
    }
};

// Next() and Here() agree while there is something to play at that place. They part when a gate
// can be opened: with 17 stars Next() names level 3, but the player waits at 15, right before the
// gate. With nothing left to win, Next() is 0 and Here() stays at 250.
TEST_F(PlayersWayTest, LeadsToTheNewLevelThenToStarsAndStaysBeforeWhatOpens) {
    const struct {
        int level, unlocked, stars;
        std::initializer_list<std::pair<int, int>> better;
        int next, here;
        const char* why;
    } cases[] = {{8, 15, 7, {}, 8, 8, "there is a new level"},
                 {16, 15, 15, {}, 2, 2, "the gate lacks stars, and 1 is hot"},
                 {16, 15, 15, {{3, 2}}, 4, 4, "the gate lacks stars, and some levels have theirs"},
                 {16, 15, 17, {{2, 2}}, 3, 15, "the gate can be opened"},
                 {71, 70, 64, {{50, 2}}, 51, 51, "the newest street comes first"},
                 {71, 70, 64, {{70, 2}, {15, 1}}, 44, 44, "its third stars, too: 41 is hot, and 42 counts guests"},
                 {71, 70, 64, {{70, 3}, {15, 1}}, 2, 2, "then older ones"},
                 {73, 100, 2, {}, 71, 71, "after two new levels another star, where guests count"},
                 {73, 100, 3, {}, 73, 73, "it is won"},
                 {75, 100, 4, {}, 75, 75, "who went on instead isn't asked again"},
                 {233, 250, 0, {}, 233, 233, "no gate is left"},
                 {251, 250, 0, {}, 221, 250, "all levels are won"},
                 {251, 250, 0, {{250, 3}, {9, 2}}, 1, 1, "an old star is left"},
                 {251, 250, 0, {{250, 3}}, 0, 250, "all stars are won"}};
    for (const auto& one : cases) {
        SCOPED_TRACE(one.why);
        HasComeTo(one.level, one.unlocked, one.stars, one.better);
        EXPECT_EQ(PlayersWay::Next(), one.next);
        EXPECT_EQ(PlayersWay::Here(), one.here);
    }
}

// The second HasComeTo sets level 71 back to one star, so the loop has to give it its second star
// again, together with 73.
TEST_F(PlayersWayTest, AfterAStarWonInPassingTheWayLeadsOnToTheNewLevel) {
    HasComeTo(73, 100, 3);
    LevelStars::Set(71, 2);
    EXPECT_EQ(PlayersWay::After(71, 2), 73);
    HasComeTo(77, 100, 8);
    for (const int level : {71, 73}) LevelStars::Set(level, 2);
    EXPECT_EQ(PlayersWay::Next(), 74) << "76 has just been played, and 75 is a hot one";
}

// Level 148 is reached after 131, 137, 143 and 145 have got their second star; before that the way
// leads to 145.
TEST_F(PlayersWayTest, TheClockRunsOnlyWhereNothingElseIsLeft) {
    HasComeTo(151, 160, 29);
    EXPECT_EQ(PlayersWay::Next(), 145) << "147 is a hot one";
    for (const int level : {131, 137, 143, 145}) LevelStars::Set(level, 2);
    EXPECT_EQ(PlayersWay::Next(), 148) << "149 keeps something back, and 150 has just been played";
}

TEST_F(PlayersWayTest, BeforeAGateWhoHasNoGoldenTillFindsStarsWithoutAClockFirst) {
    HasComeTo(161, 160, 45);
    EXPECT_EQ(PlayersWay::LevelsFor(2, RestaurantOfLevel(160), 132).front(), 132);
    // Takes one after the other until Use() fails, which leaves the player without this booster.
    // The same question then begins its list with 137 instead of 132.
    while (Purse::Use(Booster::DoubleCoins)) {
    }
    EXPECT_EQ(PlayersWay::LevelsFor(2, RestaurantOfLevel(160), 132).front(), 137);
}

TEST_F(PlayersWayTest, TheFirstWayBackWaitsForItsLesson) {
    HasComeTo(16, 15, 15);
    // Must follow HasComeTo, which teaches the lesson. The same numbers lead to level 2 in the
    // table above; here the player stays at 15.
    GameConstan::Forget(Feature::MoreStars);
    EXPECT_EQ(PlayersWay::Here(), 15);
}

// Missing stars are the price less what the purse holds, so a surplus is negative: 65 stars at a
// gate that costs 45 give -20. Level 15 still being open counts as one missing level.
TEST_F(PlayersWayTest, OnlyTheNextRestaurantOpensAndOnlyWithItsStarsAndLevels) {
    const struct {
        int level, unlocked, stars, missingStars, missingLevels;
    } cases[] = {
        {16, 15, 17, 0, 0}, {15, 15, 17, 0, 1}, {16, 15, 16, 1, 0}, {41, 40, 65, -20, 0}, {101, 100, 64, 1, 0}};
    for (const auto& one : cases) {
        HasComeTo(one.level, one.unlocked, one.stars);
        const PlayersWay::Gate gate = PlayersWay::NextGate();
        // Has to stop the test, because the next line reads through the pointer.
        ASSERT_TRUE(gate.restaurant);
        EXPECT_EQ(gate.restaurant->firstLevel, one.unlocked + 1);
        EXPECT_EQ(std::pair(gate.stars, gate.levels), std::pair(one.missingStars, one.missingLevels));
        // The gate points into the Restaurants table itself, so comparing addresses finds the one
        // restaurant that may open; the others must refuse even when stars and levels suffice.
        for (const Restaurant& restaurant : Restaurants)
            EXPECT_EQ(PlayersWay::MayOpen(restaurant),
                      &restaurant == gate.restaurant && one.missingStars <= 0 && one.missingLevels <= 0);
    }
    // With everything unlocked there is no next restaurant, and even 700 stars open nothing.
    HasComeTo(251, 250, 700);
    EXPECT_FALSE(PlayersWay::NextGate().restaurant || PlayersWay::NextGate().MayOpen());
}
}  // namespace
