// The screen before a level: what it says, what it recommends, and what it takes along into the kitchen.
#include <fmt/format.h>

#include <regex>
#include <set>
#include <span>

#include "core/storage/GameDatabase.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Overlap.h"
#include "kitchens/common/Kitchen.h"
#include "level/AfterEvening.h"
#include "map/LevelScreen.h"
#include "map/StreetTalk.h"
#include "numbers/LevelReader.h"
#include "tests/map/World.h"
#include "ui/effects/Covers.h"
#include "ui/localisation/LocalizationText.h"
#include "upgrades/Wares.h"

using namespace std::string_literals;

namespace {
// The screen can only recommend boosters the player knows, so three of them are learnt before the
// map is entered.
class LevelScreenTest : public World {
protected:
    LevelScreenTest() {
        Learns({Booster::DoubleCoins, Booster::NoBurning, Booster::FastCooking});
        Scenes::Enter(2);
        Run(2);
    }

    // Fills in the level setup by hand and shows the screen afresh. The 20 customers and 90
    // seconds are what the tests later read as "20" and "90s". The mood isn't touched here, so a
    // test that wants one sets it before calling. The result refers to the current
    // LevelScreen::instance; check it before the next call.
    static LevelScreen& Open(int level, int goal = 1, int star = 1) {
        MapController::instance->levelScreen->Hide();
        Pen<LevelSetup>.Num_Levels = level;
        Pen<LevelSetup>.Num_Class = star;
        Pen<LevelSetup>.isFinish = goal;
        Pen<LevelSetup>.paceAtOpening.CUS_NUM = 20;
        Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 90;
        MapController::instance->levelScreen->Show();
        Run(2);
        return *LevelScreen::instance;
    }

    // As the game database has it, and as far as the street has grown.
    static std::string WordsOf(int level, int star = 1) {
        // The level is loaded first because Open then writes over level, star, goal, customers and
        // time. What it doesn't write, such as the mood, stays as loaded.
        LevelReader::LoadInfoGameplay(level, star);
        return Open(level, 1, star).txtTonight->Shown();
    }
};

TEST_F(LevelScreenTest, ShowsTheLimitsAndRecommendsWhatHelps) {
    constexpr struct {
        int goal;
        const char* limit;
        int rules;
        Booster help;
    } kCases[] = {
        {1, "20", 0, Booster::DoubleCoins}, {4, "90s", 1, Booster::DoubleCoins},  {17, "90s", 2, Booster::DoubleCoins},
        {9, "20", 0, Booster::FastCooking}, {11, "20", 1, Booster::NoBurning},    {13, "90s", 1, Booster::FastCooking},
        {19, "20", 2, Booster::NoBurning},  {20, "90s", 2, Booster::FastCooking},
    };
    for (const auto& one : kCases) {
        SCOPED_TRACE(one.goal);
        const LevelScreen& screen = Open(13, one.goal);
        EXPECT_EQ(screen.txtTarget->Shown(), one.limit);
        // Adding the two flags counts the visible rule icons without saying which one is used:
        // goal 17 needs both, goal 4 either, goal 1 none.
        EXPECT_EQ(screen.iconType[0]->object.IsShown() + screen.iconType[1]->object.IsShown(), one.rules);
        EXPECT_EQ(screen.boost_recoment, one.help);
        EXPECT_TRUE(screen.bubbleRecoment->IsActive());
        // The pointer shows which tile the hint hangs on; a right boost_recoment with the hint on
        // another tile would fail here.
        EXPECT_EQ(screen.recoment->Parent(), &LevelScreen::instance->TileOf(one.help).object["Thumb"]);
    }

    // What was lacking in a lost level counts only when that same level is opened again. After
    // losing 12, level 13 falls back to the advice for goal 1, which is DoubleCoins.
    for (const int lost : {12, 13}) {
        AfterEvening::last = AfterEvening::Result{.lost = lost, .lacked = Booster::NoBurning};
        EXPECT_EQ(Open(13).boost_recoment, lost == 13 ? Booster::NoBurning : Booster::DoubleCoins);
    }
}

TEST_F(LevelScreenTest, WhatABoosterDoesIsToldBesideTheWindowSoThatTheGoalStaysInSight) {
    const LevelScreen& screen = Open(13);
    TapOn(&LevelScreen::instance->TileOf(Booster::NoBurning).object, 0.5f);
    EXPECT_EQ(screen.txtRecomentBoost->Shown(), LocalizationText::GetText("wonder-pan-does"));
    EXPECT_TRUE(screen.charRecoment->IsActive());
    // An overlap of 0 means that the bubble and the goal icon share no area on the screen.
    EXPECT_EQ(Overlap(Covers(*screen.bubbleRecoment), Covers(screen.iconIsFinish->object)), 0);
}

TEST_F(LevelScreenTest, ThePlayerIsLedToTheUpgradesOfANewKitchenFirst) {
    HasWon(Restaurants.back().lastLevel - 1);
    for (const Restaurant& restaurant : Restaurants) {
        // The first restaurant is left out, since nobody comes to it as a new kitchen.
        if (restaurant.firstLevel == 1) continue;
        SCOPED_TRACE(restaurant.place);
        for (const bool isRich : {true, false}) {
            Purse::Set(&ModelReward::coin, isRich ? 6000 : 0);
            Pen<LevelSetup>.mood = "opening";
            const LevelScreen& screen = Open(restaurant.firstLevel);
            // Both outcomes are checked in one line: with 6000 coins the hint must sit on the
            // upgrade button, with none it must sit anywhere else.
            EXPECT_EQ(screen.recoment->Parent() == &(*screen.btnUpgrade)["Thumb"], isRich);
        }
    }
}

TEST_F(LevelScreenTest, AfterALossTheUpgradesOfThatKitchenCallAndOnlyWhoeverCanPay) {
    HasWon(28);
    AfterEvening::last->lost = 28;
    Purse::Set(&ModelReward::coin, 6000);
    // Level 3 belongs to another kitchen than the lost level 28, so the alert stays hidden even
    // though the player is rich. Level 29 below shares the kitchen of 28.
    const LevelScreen& elsewhere = Open(3);
    EXPECT_FALSE(elsewhere.imgAlert->IsActive()) << "nobody has lost in the diner";
    EXPECT_TRUE(elsewhere.New->IsActive());
    for (const int coins : {6000, 0}) {
        Purse::Set(&ModelReward::coin, coins);
        const LevelScreen& screen = Open(29);
        EXPECT_TRUE(screen.imgAlert->IsActive());
        // The alert itself doesn't depend on money. Only the call and the mark do, as they would
        // lead a player without coins to a shop where nothing can be bought.
        EXPECT_EQ(screen.Calls->IsActive(), coins > 0);
        EXPECT_EQ(screen.HasUpgradeMark(), coins > 0);
    }
}

TEST_F(LevelScreenTest, TheBoxBesideTheGoalIsPromisedOnlyForTheThirdStar) {
    for (const int star : {1, 2, 3}) {
        const LevelScreen& screen = Open(29, 1, star);
        // Full opacity is kept for the third star. The tap below must still explain the box on the
        // other two, where it is paler.
        EXPECT_EQ(screen.imgGift->alpha == 1, star == 3) << star;
        TapOn(screen.imgGift.Get(), 0.1f);
        const Object* words = Find("txtGift");
        ASSERT_TRUE(words);
        EXPECT_EQ(words->Get<Text>()->Shown(), "The third star brings you this surprise!");
    }
}

TEST_F(LevelScreenTest, TheStreetTellsWhatKindOfEveningItIs) {
    // Sets the mood before opening, as Open leaves it alone, and returns the line of the evening
    // together with the name of its picture.
    const auto heardOf = [](const char* mood, int level = 29, int stars = 1) {
        Pen<LevelSetup>.mood = mood;
        const LevelScreen& screen = Open(level, 1, stars);
        return std::pair(screen.txtTonight->Shown(), screen.imgMood->Shown()->name);
    };
    EXPECT_EQ(heardOf("jubilee"), std::pair(LocalizationText::GetText("mood-jubilee"), "interface/moods/jubilee"s))
        << "what the street has no story about is told as everywhere";
    // An evening without a mood shows the emblem of its kitchen instead of a mood picture.
    EXPECT_EQ(heardOf("").second, "map/parts/emblem-cake");

    GameConstan::SetlevelUnlock(RestaurantOfLevel(29).lastLevel);
    HasWon(RestaurantOfLevel(29).lastLevel);
    // The nearest goal wins. The gate stands at 45 stars: with 24 it is 21 away and the gems are
    // nearer, with 43 it is 2 away, and with 44 the star of this evening is enough. At 45 it is
    // open, and the gems are next again.
    for (const auto& [stars, words] : {std::pair(24, "5 more stars here: 10 gems!"),
                                       {43, "2 stars to go until the Taqueria!"},
                                       {44, "Tonight’s star opens the Taqueria!"},
                                       {45, "5 more stars here: 10 gems!"}}) {
        // Only the difference is booked, so the purse lands on exactly the wanted number: going
        // from 24 to 43 adds 19.
        Purse::Change({.stars = stars - GameConstan::GetStar()}, Why::Makers);
        EXPECT_EQ(heardOf("", 29, 2).first, words);
    }
}

TEST_F(LevelScreenTest, AStreetsStoryGoesOnFromEveningToEvening) {
    // Counts the evenings in the order in which they are played, first all of the first star, then
    // those of the second. The number is the end of the text's key, so the third row must show
    // talk-mexican-rush-3.
    int chapter = 0;
    for (const Row& rush : ConnectDB().All(
             "SELECT Level, Class FROM GamePlayMexican WHERE Mood = 'rush' AND Class < 3 ORDER BY Class, Level")) {
        Pen<LevelSetup>.mood = "rush";
        EXPECT_EQ(Open(rush.Int(0), 1, rush.Int(1)).txtTonight->Shown(),
                  LocalizationText::GetText(fmt::format("talk-mexican-rush-{}", ++chapter)));
    }
    // If the query found no rows, the loop would check nothing and pass; this demands at least
    // three chapters.
    EXPECT_GT(chapter, 2);
    EXPECT_EQ(LevelScreen::instance->txtMood->Shown(), LocalizationText::GetText("mood-rush"))
        << "the sign beside the goal explains what the story takes for granted";

    // MIN without GROUP BY gives one row in any case, so there is always something to dereference.
    // It is the first evening that has a third food.
    const Row news = *ConnectDB().Find("SELECT MIN(LEVEL) FROM GamePlayMexican WHERE FoodID3 > 0 AND Class = 1");
    EXPECT_EQ(WordsOf(news.Int(0)), "New on the menu: Guacamole!");

    const Row roll = *ConnectDB().Find("SELECT MIN(LEVEL) FROM GamePlaySushi WHERE FoodID3 > 0 AND Class = 1");
    EXPECT_EQ(WordsOf(roll.Int(0)), "New on the menu: Tuna and avocado roll!")
        << "a new dish of foods that have been there for long";
}

// The same level and star are asked for twice, and only the player's progress differs: at level 27
// the food is kept quiet, at 41 it is announced.
TEST_F(LevelScreenTest, ASecondStarsNewFoodIsPromisedOnlyOnceItComes) {
    const std::string blueberries = "New on the menu: Blueberries!";
    GameUtils::SetLevel(27, 1);
    EXPECT_NE(WordsOf(17, 2), blueberries) << "the street still grows";
    GameUtils::SetLevel(41, 1);
    EXPECT_EQ(WordsOf(17, 2), blueberries);
}

TEST_F(LevelScreenTest, WhoeverGoesBackWhileTheStreetGrowsHearsWhereSomethingNewWaits) {
    GameConstan::SetlevelUnlock(RestaurantOfLevel(91).lastLevel);
    HasWon(90);
    EXPECT_EQ(StreetTalk::Ahead(91).words, "1 more level, then: Donut holes!");
    // Level 75 is 17 levels before the news, and the player has already won it. The text therefore
    // names the level to go to, while from 91 it counts the one level that is left.
    EXPECT_EQ(StreetTalk::Ahead(75).words, "In level 92: Donut holes!");
}

// In the first street there is always one thing to look forward to, too.
TEST_F(LevelScreenTest, ANewcomerHearsWhatTheCoinsAreForAndThenWhatComesNext) {
    // Moves the progress to just before the level and asks what is promised there. The purse isn't
    // set here, so coins and stars set between the calls carry over.
    const auto ahead = [](int level) {
        HasWon(level - 1);
        return StreetTalk::Ahead(level).words;
    };
    // Three more levels from 2 and one more from 4 both point to level 5, where the talk turns to
    // coins.
    EXPECT_EQ(ahead(2), "3 more levels, then you can buy a third pan!");
    EXPECT_EQ(ahead(4), "1 more level, then you can buy a third pan!");
    // The price is read from the wares, so a new price doesn't break the test. The full price is
    // still to go because no coins have been given yet.
    const int price = FirstWish()->Next()->price;
    EXPECT_EQ(ahead(5), fmt::format("Frying pan: {} coins to go!", price));
    Purse::Set(&ModelReward::coin, price);
    EXPECT_EQ(ahead(5), "Upgrade ready: Frying pan!");
    // Once upgrades are known the street stops pointing to them and returns to its food: 3 levels
    // after 6 is level 9.
    GameConstan::Learn(Feature::Upgrades);
    EXPECT_EQ(ahead(6), "3 more levels, then: Tomato!");
    // With 11 stars in the purse and 6 to go, the gate of the Cake Shop stands at 17.
    Purse::Set(&ModelReward::stars, 11);
    EXPECT_EQ(ahead(12), "6 stars to go until the Cake Shop!");
}

// The finale's second evening comes last. Until then, a player who has won the finale hears what the other evenings
// bring.
TEST_F(LevelScreenTest, TheFinaleThatWasWonIsNotPromisedAgainBeforeAllElseIsDone) {
    const Restaurant& parlour = Restaurants.back();
    GameConstan::SetlevelUnlock(parlour.lastLevel);
    HasWon(parlour.lastLevel);
    // After the finale the way leads back to the first level of the same kitchen, for its second
    // star.
    const int next = PlayersWay::After(parlour.lastLevel, 1);
    EXPECT_EQ(next, parlour.firstLevel);
    // Both lines mean the same evening, the second level of the kitchen. From the finale the first
    // level still lies between, hence 2; from the first level it is 1.
    EXPECT_EQ(StreetTalk::Ahead(parlour.lastLevel).words, "2 more levels, then: Sprinkles!");
    EXPECT_EQ(StreetTalk::Ahead(next).words, "1 more level, then: Sprinkles!");
    // Stops short of the last two levels. With one of them and the finale still open, the finale
    // is one level away; once that one has its second star too, the finale is what comes next.
    for (int level = parlour.firstLevel; level < parlour.lastLevel - 1; ++level) LevelStars::Set(level, 2);
    EXPECT_EQ(StreetTalk::Ahead(parlour.lastLevel).words, "1 more level, then: the grand finale!");
    LevelStars::Set(parlour.lastLevel - 1, 2);
    EXPECT_EQ(StreetTalk::Ahead(parlour.lastLevel).words, LocalizationText::GetText("mood-jubilee"));
}

// The gate asks for 65 stars, and the first stars of a street are only 30.
TEST_F(LevelScreenTest, OnTheLongWayBackForStarsSomethingIsAlwaysNear) {
    const Restaurant& bar = RestaurantOf(GameSupport::SUSHI);
    GameConstan::SetlevelUnlock(bar.lastLevel);
    HasWon(bar.lastLevel);
    Purse::Set(&ModelReward::stars, 30);
    // Gathers the different things promised. What stands before the colon is cut off, so "2 more
    // levels" and "1 more level" to the same food count once. A text without a colon goes in
    // whole, because npos + 1 is 0.
    std::set<std::string> steps;
    for (int level = bar.firstLevel; level <= bar.lastLevel; ++level) {
        const StreetTalk::Promise next = StreetTalk::Ahead(level);
        // Whatever is promised must be fewer than ten wins away, from every level of the street.
        EXPECT_LT(next.wins, 10) << next.words;
        steps.insert(next.words.substr(next.words.find(": ") + 1));
        // The level's own stars and the purse are kept apart here, so both have to move for the
        // next promise to be right.
        LevelStars::Set(level, 2);
        Purse::Change({.stars = 1}, Why::Makers);
        // Eleven levels have their second star by now, counting the one just set. The question is
        // therefore about the next level, and four more stars bring the gems.
        if (level == bar.firstLevel + 10) {
            EXPECT_EQ(StreetTalk::Ahead(level + 1).words, "4 more stars here: 10 gems!");
        }
    }
    EXPECT_GE(steps.size(), 6U);
}

TEST_F(LevelScreenTest, NothingIsPromisedOnceAllStarsAreWon) {
    for (int level = 1; level <= Restaurants.back().lastLevel; ++level) LevelStars::Set(level, LevelStars::kMost);
    GameConstan::SetLevelOpen(Restaurants.back().lastLevel + 1);
    // The way answers 0 when no level is left to play, and the street must take that 0 and say
    // nothing.
    const int next = PlayersWay::After(Restaurants.back().lastLevel, LevelStars::kMost);
    ASSERT_EQ(next, 0);
    EXPECT_EQ(StreetTalk::Ahead(next).words, "");
}

TEST_F(LevelScreenTest, WhatAStreetPromisesComesTrue) {
    // Plays through each street after the first, once per star, and keeps account of what was
    // promised. A countdown must neither slip nor change its subject, and when it runs out the
    // evening must bring the thing.
    for (const Restaurant& restaurant : std::span(Restaurants).subspan(1)) {
        for (const int star : {1, 2}) {
            GameConstan::SetlevelUnlock(restaurant.lastLevel);
            HasWon(restaurant.lastLevel);
            std::vector<int> way = PlayersWay::LevelsFor(2, restaurant, restaurant.firstLevel);
            // The first star is won in the order of the levels. The second follows the order that
            // PlayersWay gives, so that list stays as it is.
            if (star == 1) std::ranges::sort(way);
            std::string awaited;  // what comes, and on which evening
            int comes = 0, evening = 0;
            for (const int level : way) {
                SCOPED_TRACE(fmt::format("{}-{}", level, star));
                ++evening;
                // On the first round the progress grows with each level; on the second the whole
                // street stays won.
                if (star == 1) HasWon(level - 1);
                const std::string words = StreetTalk::Ahead(level).words;
                // Gems depend on stars and may cut into a running countdown. Such an evening is
                // counted, but leaves the awaited thing as it was.
                if (words.ends_with(" gems!")) {  // they are for stars, and come sooner
                    EXPECT_EQ(star, 2);
                    LevelStars::Set(level, star);
                    continue;
                }
                // Takes out the number and the thing: "2 more levels, then: Sprinkles!" gives 2
                // and "Sprinkles". It is static, so the pattern is built only once.
                static const std::regex kPromise("(\\d+) more levels?, then: (.+)!");
                if (std::smatch found; std::regex_match(words, found, kPromise)) {
                    // On evening 3, "2 more levels" promises evening 5, and on evening 4 "1 more
                    // level" must promise 5 again. A new date is taken only when the old one has
                    // passed, so putting off something due tonight fails.
                    const int promised = evening + std::stoi(found[1]);
                    if (comes < evening) comes = promised;
                    EXPECT_EQ(promised, comes) << words;
                    EXPECT_TRUE(awaited.empty() || awaited == found[2]) << words;
                    EXPECT_NE(found[2], "a new dish") << "it has no name in dishes.txt";
                    awaited = found[2];
                } else {
                    // Words without a countdown are allowed on the evening that was promised, or
                    // when nothing is awaited.
                    EXPECT_TRUE(comes == evening || awaited.empty()) << words;
                    // This opens the screen, so it has to come before txtMood is read below;
                    // otherwise that sign would belong to an earlier level.
                    const std::string tonight = WordsOf(level, star);
                    EXPECT_TRUE(words == tonight || words == LevelScreen::instance->txtMood->Shown())
                        << words << " / " << tonight;
                    // A new dish must be the one that was announced. If nothing was awaited, the
                    // search for an empty text succeeds at position 0.
                    if (words.starts_with("New on the menu")) {
                        EXPECT_NE(words.find(awaited), std::string::npos) << words;
                    }
                    awaited.clear();
                }
                // Won only after the checks, so that the next level is asked about with this star
                // in place.
                LevelStars::Set(level, star);
            }
            // The last promise of the street must fall on its very last evening.
            EXPECT_EQ(comes, evening) << "the feast";
        }
    }
}

TEST_F(LevelScreenTest, AMoodThatHasWordsHasEveningsAndAPicture) {
    // Collects the moods from the level tables of all restaurants, to hold the texts against what
    // is really played.
    std::set<std::string> moods;
    for (const Restaurant& restaurant : Restaurants)
        for (const Row& row : ConnectDB().All(fmt::format("SELECT DISTINCT Mood FROM GamePlay{}", restaurant.levels)))
            moods.insert(row.Text("Mood"));
    constexpr std::string_view kPrefix = "mood-", kStory = "talk-";
    for (const auto& [key, words] : LocalizationText::GetContent()) {
        if (key.starts_with(kStory)) {
            // Cuts off the chapter number and compares the end: talk-mexican-rush-2 becomes
            // talk-mexican-rush, which ends with "-rush".
            const auto isTold = [&key](const std::string& kind) {
                return key.substr(0, key.rfind('-')).ends_with("-" + kind);
            };
            EXPECT_TRUE(std::ranges::any_of(moods, isTold)) << key << " is about no evening";
        }
        if (!key.starts_with(kPrefix)) continue;
        const std::string mood = key.substr(kPrefix.size());
        // Checked from the texts to the evenings only: a mood that has no words of its own isn't
        // reported.
        EXPECT_TRUE(moods.contains(mood)) << mood;
        EXPECT_TRUE(Pictures::Has("interface/moods/" + mood)) << mood;
    }
}

TEST_F(LevelScreenTest, NobodyRecommendsABoosterThatIsStillUnknown) {
    // Open uses goal 1, for which DoubleCoins would be the advice. Once that is forgotten, the
    // whole group hides rather than naming another booster.
    GameConstan::Forget(Booster::DoubleCoins);
    EXPECT_FALSE(Open(5).groupRecoment->IsActive());
}

TEST_F(LevelScreenTest, ABoosterIsTakenAlongOnlyWhileItIsSwitchedOn) {
    Open(13);
    PreLevelBoost& coins = LevelScreen::instance->TileOf(Booster::DoubleCoins);
    coins.ClickUsed();
    EXPECT_TRUE(GameSetting.useBoost[Booster::DoubleCoins]);
    // The tile already shows one less, though the purse still holds 3: switching on only reserves
    // the booster, and so switching off has nothing to give back.
    EXPECT_EQ(coins.numberText->Shown(), "2");
    EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), 3) << "the level pays for it";
    // Once the recommended booster is taken, the hint has done its work and goes.
    EXPECT_FALSE(LevelScreen::instance->boost_recoment || LevelScreen::instance->recoment->IsShown());
    coins.ClickUsed();
    EXPECT_FALSE(GameSetting.useBoost[Booster::DoubleCoins]);

    // Left switched on when the screen closes, to show that the choice doesn't last until the next
    // opening.
    coins.ClickUsed();
    LevelScreen::instance->Closed();
    Run(0.5f);
    Open(13);
    EXPECT_FALSE(GameSetting.useBoost[Booster::DoubleCoins]) << "who comes back chooses anew";

    // Takes away the three that are left; a tap on an empty tile must not switch it on.
    Purse::Change({.boosters = {{Booster::DoubleCoins, -3}}}, Why::Makers);
    Open(13);
    coins.ClickUsed();
    EXPECT_FALSE(GameSetting.useBoost[Booster::DoubleCoins]) << "there are none left";
}

TEST_F(LevelScreenTest, ASecondTapByHabitTakesNoBoosterBack) {
    Open(13);
    Run(2);
    PreLevelBoost& coins = LevelScreen::instance->TileOf(Booster::DoubleCoins);
    // Two taps 0.2 seconds apart count as one, otherwise the second would undo the first. After a
    // pause of another second the next pair is heard again, and switches the booster off.
    for (const bool isOn : {true, false}) {
        for (int taps = 0; taps < 2; ++taps) {
            coins.OnClick({});
            Run(0.2f);
        }
        EXPECT_EQ(GameSetting.useBoost[Booster::DoubleCoins], isOn);
        Run(1);
    }
}

TEST_F(LevelScreenTest, ALockedBoosterStaysOffAndTellsItsNameAndWhatItDoes) {
    GameConstan::Forget(Booster::NoBurning);
    const LevelScreen& screen = Open(11);
    LevelScreen::instance->TileOf(Booster::NoBurning).ClickUsed();
    EXPECT_FALSE(GameSetting.useBoost[Booster::NoBurning]);
    // A tap on a locked booster isn't lost: the same bubble must contain both its name and its
    // description.
    for (const char* words : {"wonder-pan", "wonder-pan-does"})
        EXPECT_NE(screen.txtRecomentBoost->Shown().find(LocalizationText::GetText(words)), std::string::npos) << words;
    // Opening level 12 is enough to unlock it. The test doesn't teach the booster again, yet the
    // tile now switches on.
    GameConstan::SetLevelOpen(12);
    Open(12);
    LevelScreen::instance->TileOf(Booster::NoBurning).ClickUsed();
    EXPECT_TRUE(GameSetting.useBoost[Booster::NoBurning]);
}

TEST_F(LevelScreenTest, PlayLeadsIntoTheKitchenWithTwoPansAtLeast) {
    GameConstan::Learn(Restaurants.front());
    LevelScreen& screen = Open(3);
    screen.Play();
    // Time for the change of scene; the kitchen and its places are looked at only after it.
    Run(6);
    EXPECT_EQ(Scenes::Current(), Restaurants.front().KitchenScene());
    for (const RowName row : {RowName::Pan, RowName::Dish}) EXPECT_EQ(Kitchen::instance->Places(row).size(), 2u);
}
}  // namespace
