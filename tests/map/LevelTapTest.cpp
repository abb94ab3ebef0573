// What a level on the map looks like, and what a tap on it leads to.
#include "core/state/SetData.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "engine/picture/Image.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Overlap.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "level/WonLevel.h"
#include "numbers/LevelReader.h"
#include "tests/map/World.h"
#include "ui/effects/Covers.h"

namespace {
// The fixture adds helpers for reading a level button and tapping it. A test writes progress first
// and then lets Arrive bring up the map, so the buttons are read as they stand for that progress.
// Tap returns what the tap led to as plain words, with an empty string where none of the known
// screens came up.
class LevelTapTest : public World {
protected:
    // Hides the method of the same name in World, hence the qualified call; without it this would
    // call itself forever. Closing windows first lets one test tap several times without the last
    // popup counting as the new answer.
    std::string Tap(int level) {
        CloseWindows();
        return World::Tap(level);
    }
    // The face is whatever follows the last '-' in the picture's name, so a name ending in "-two"
    // gives "two". Without a '-', npos + 1 wraps to 0 and the whole name comes back.
    static std::string Face(int level) {
        const std::string picture = Level(level).imageButton->Shown()->name;
        return picture.substr(picture.rfind('-') + 1);
    }
    // What a tap on the bubble over a level tells.
    static std::string WordsOf(const Object& bubble) {
        bubble.Get<Button>()->Click();
        Object* tag = Find("StationTag");
        if (!tag) return {};
        // CanvasPosition counts from the middle of the canvas, so the absolute value checks both
        // sides at once: the middle of the tag stays at least 120 from either edge.
        EXPECT_LE(std::abs(tag->CanvasPosition().x), Canvas::width / 2 - 120) << "cut off at the edge of the screen";
        return (*tag)["txtWords"].Get<Text>()->Shown();
    }
};

TEST_F(LevelTapTest, ButtonsShowWhatWasWon) {
    // Level 1 keeps the star HasWon gave it, and 2 to 4 are set by hand. Level 5 is the next to
    // play, so it is open without stars, and everything after it is locked.
    HasWon(4);
    LevelStars::Set(2, 2);
    LevelStars::Set(3, 3);
    LevelStars::Set(4, 0);  // skipped
    Arrive();
    const std::vector<std::string> faces{Face(1), Face(2), Face(3), Face(4), Face(5), Face(6), Face(15)};
    EXPECT_EQ(faces, (std::vector<std::string>{"only", "two", "three", "new", "open", "locked", "locked"}));
    // The class is the stars won plus one: three stars on level 3 give 4, none on level 6 give 1.
    EXPECT_EQ(Level(3).idClass, 4);
    EXPECT_EQ(Level(6).idClass, 1);
}

TEST_F(LevelTapTest, OnlyTheFirstGateInTheWayStopsThePlayer) {
    HasWon(15);
    LevelStars::Set(7, 3);
    LevelStars::Set(8, 2);
    Arrive();
    // The count is kept so that taking it away leaves exactly zero, and the same number can be
    // given back further down.
    const int hearts = GameConstan::GetHeart();
    Purse::Change({.hearts = -hearts}, Why::Makers);

    EXPECT_EQ(Tap(8), "buy a heart");
    EXPECT_EQ(GameConstan::LevelUnlockWhenNoHeart, 8);
    EXPECT_EQ(Tap(7), "nothing left") << "a finished level asks for no heart";

    // Level 8 has two stars, so its next round is for the third, which has a lesson of its own.
    // With both gates shut, the answer shows which is asked first.
    GameConstan::Forget(Feature::MissingStar);
    EXPECT_EQ(Tap(8), "buy a heart") << "hearts come first";
    GameConstan::Learn(Feature::MissingStar);

    // Sixty seconds on the timer let a tap through with no hearts at all. The clock is then moved
    // on by the same sixty, so the checks below rest on the hearts given back.
    TimerHeart::OnSetSeconds(60);
    EXPECT_EQ(Tap(8), "level screen");
    WallClock::Advance(60);

    Purse::Change({.hearts = hearts}, Why::Makers);
    GameConstan::Forget(Feature::MissingStar);
    EXPECT_EQ(Tap(8), "") << "the third star waits for its lesson";
    // Level 5 has only its first star, so it is played for the second and the lesson of the third
    // doesn't hold it up. That tap is the one whose level, class and goal are read below.
    EXPECT_EQ(Tap(5), "level screen") << "the second doesn't";
    EXPECT_EQ(GameSetting.Num_Levels, 5);
    EXPECT_EQ(GameSetting.Num_Class, 2);
    EXPECT_GT(GameSetting.STAR1, 0);
    EXPECT_GT(Preferences::GetInt("TimeBurger"), 0);
}

TEST_F(LevelTapTest, TheFigureTakesNoTapFromALevelBehindIt) {
    HasWon(100);
    LevelStars::Set(71, 2);
    LooksAt(GameSupport::DONUT);
    Arrive();
    // The figure hangs below the button of level 72, so a tap on its body belongs to that level.
    // The two taps must choose different levels, 73 and then 72, or the second check could pass on
    // what the first left behind.
    ASSERT_TRUE((*MapController::instance->avatar).GetAbove<DragSelectLevel>() == &Level(72));
    TapOn(&Level(73).object);
    EXPECT_EQ(GameSetting.Num_Levels, 73);
    Arrive();
    TapOn(&(*MapController::instance->avatar)["Body"]);
    EXPECT_EQ(GameSetting.Num_Levels, 72);
}

TEST_F(LevelTapTest, ThePlayerAndTheOtherLevelsHideNothingOfEachOther) {
    constexpr Vec2 kNumber{84, 74};
    // The player's middle may be off by less than 46 - 24 = 22, which keeps the shoes, 24 to
    // either side, within the rim of the button.
    constexpr float kRim = 46, kShoes = 24;  // from the middle of the button, and of the player
    for (const Restaurant& restaurant : Restaurants) {
        HasWon(restaurant.firstLevel - 1, 3);
        LooksAt(restaurant.id);
        Arrive(0);
        for (int level = restaurant.firstLevel; level <= restaurant.lastLevel; ++level) {
            // Progress grows by one level on the same map, and the figure is sent after it, so
            // every stop of the street is checked without a new arrival.
            HasWon(level - 1, 3);
            for (int time = 0; time < 2; ++time) MapController::instance->avatarPosition();  // the second ends the walk
            const Object& body = (*MapController::instance->avatar)["Body"];
            ASSERT_TRUE(body.GetAbove<DragSelectLevel>() == &Level(level)) << level;
            EXPECT_LT(std::abs(MapController::instance->avatar->position.x), kRim - kShoes) << "half beside " << level;
            for (const Ref<DragSelectLevel>& other : GridMapControl::instance->dragLevel) {
                if (&*other == &Level(level)) continue;
                EXPECT_EQ(Overlap(Covers(body), Rect::Around(other->object.CanvasPosition(), kNumber)), 0)
                    << "at " << level << " and " << other->idLevel;
                // The button that carries the player must come after all others in order, or a
                // neighbour could be drawn over the figure.
                EXPECT_LT(other->object.Index(), Level(level).object.Index()) << "at " << level;
            }
        }
    }
}

TEST_F(LevelTapTest, WithAllStarsOfTheGameEveryLevelIsPlayedForFun) {
    constexpr int kLast = Restaurants.back().lastLevel;
    HasWon(kLast, 3);
    GameConstan::SetlevelUnlock(kLast);
    Arrive();  // hears of all trophies
    // With two stars on the very last level one star of the game is missing, and "OK" only closes
    // the popup. With three the same tap goes on to the level screen.
    for (const int stars : {2, 3}) {
        LevelStars::Set(kLast, stars);
        ASSERT_TRUE(Scenes::Enter(2));
        Run(2);
        Level(7).ClickButton();
        Run(1);
        const MapController& map = *MapController::instance;
        ASSERT_TRUE(map.popupNotJob->IsShown());
        TapOn(Find("btnOK", *map.popupNotJob));
        Run(1);
        EXPECT_FALSE(map.popupNotJob->IsShown()) << stars;
        EXPECT_EQ(map.levelScreen->IsShown(), stars == 3) << stars;
    }
    // These are left by the second pass. Level 7 already has three stars, so the class stays at 3
    // and doesn't go on to 4.
    EXPECT_EQ(GameSetting.Num_Levels, 7);
    EXPECT_EQ(GameSetting.Num_Class, 3);
}

TEST_F(LevelTapTest, NoLevelOfAnyStreetPassesUnderAButtonAtTheEdge) {
    // Half the height of a level and half that of a button. Only the vertical distance is
    // compared, so the two stay apart wherever the street is moved sideways.
    constexpr float kTwoHalves = 46 + 45;
    for (const Restaurant& restaurant : Restaurants) {
        Pen<RunningGame>.idRestaurant = restaurant.id;
        Arrive(0);
        for (const char* edge : {"Left", "Right", "LowerLeft", "LowerRight"})
            for (const auto& button : MapController::instance->object[edge].Everything())
                for (const Ref<DragSelectLevel>& level : GridMapControl::instance->dragLevel)
                    ASSERT_GT(std::abs(button->CanvasPosition().y - level->object.CanvasPosition().y), kTwoHalves)
                        << button->name << " and level " << level->idLevel;
    }
}

TEST_F(LevelTapTest, MoreStarsWaitUntilTheFirstRestaurantIsWon) {
    HasWon(7);
    Arrive();
    // A number that none of the taps below would write, so any write by a refused tap shows. Level
    // 7 is won and would be played for more stars, 9 is still locked, and 8 is next.
    Pen<LevelSetup>.Num_Levels = 3;
    EXPECT_EQ(Tap(7), "");
    EXPECT_EQ(Tap(9), "");
    EXPECT_EQ(GameSetting.Num_Levels, 3) << "a refused tap writes nothing";
    EXPECT_EQ(Tap(8), "level screen");
}

TEST_F(LevelTapTest, EveryStreetAnnouncesItsNextNewFood) {
    for (const Restaurant& restaurant : Restaurants) {
        SCOPED_TRACE(restaurant.place);
        std::vector<int> news;
        // The last menu lives in the loop's own opening and is replaced on every pass, the first
        // included, because the exchange stands left of the &&. Menus A, A, B on the first three
        // levels note only the third; the first level never counts as news.
        for (std::tuple<int, int, int> before;
             const int level : std::views::iota(restaurant.firstLevel, restaurant.lastLevel + 1)) {
            LevelReader::LoadInfoGameplay(level, 1);
            const std::tuple menu{GameSetting.FoodID1, GameSetting.FoodID2, GameSetting.FoodID3};
            if (std::exchange(before, menu) != menu && level > restaurant.firstLevel) news.push_back(level);
        }
        Pen<RunningGame>.idRestaurant = restaurant.id;
        for (const int won : {0, 10}) {
            HasWon(restaurant.firstLevel - 1 + won);
            Arrive(0);
            const auto& bubbles = GridMapControl::instance->itemUnlockHandle;
            // The order matters below, where the last bubble is taken for the last news of the
            // street.
            EXPECT_TRUE(std::ranges::is_sorted(bubbles, {}, &GridMapControl::ItemUnlockHandle::unlockAtLevel));
            std::vector<int> shown, announced;
            for (const auto& bubble : bubbles) announced.push_back(bubble.unlockAtLevel);
            EXPECT_EQ(announced, news);
            for (const auto& [level, bubble] : bubbles) {
                if (!bubble->IsShown()) continue;
                shown.push_back(level);
                // The words must begin with the number, or std::stoi throws. With level 5 open and
                // new food at level 8 they say 3.
                EXPECT_EQ(std::stoi(WordsOf(*bubble)), level - GameConstan::GetLevelOpen()) << "levels until then";
            }
            const bool isComplete = bubbles.back().unlockAtLevel <= GameConstan::GetLevelOpen();
            // Every bubble exists, but just one is shown at a time, and none once the level of the
            // last news is open.
            ASSERT_EQ(shown.size(), isComplete ? 0U : 1U);
            for (const int level : shown) EXPECT_TRUE(level > GameConstan::GetLevelOpen() && restaurant.Has(level));
        }
    }
}

TEST_F(LevelTapTest, WithAllFirstStarsAStreetAnnouncesWhatSecondStarsBring) {
    for (const Restaurant& restaurant : Restaurants) {
        SCOPED_TRACE(restaurant.place);
        Pen<RunningGame>.idRestaurant = restaurant.id;
        // Arrives anew each time, so the signs follow the stars set since the last call. Levels
        // come from the first list and then from the second, and the comparisons below depend on
        // that order.
        const auto announced = [this] {
            Arrive(0);
            std::vector<int> levels;
            for (const auto* signs :
                 {&GridMapControl::instance->itemUnlockHandle, &GridMapControl::instance->secondStars})
                for (const auto& [level, sign] : *signs) {
                    if (!sign->IsShown()) continue;
                    levels.push_back(level);
                    EXPECT_NE(WordsOf(*sign), "");
                }
            return levels;
        };
        constexpr const char* kNews =
            "SELECT Level FROM SecondRound JOIN Restaurants USING (Restaurant) WHERE Id = ? ORDER BY Level";
        const auto news = ConnectDB().All(kNews, static_cast<int>(restaurant.id));
        // The last level but one is now the open one, so signs for second stars must already show
        // here if the street has any, and no sign at all if it has none.
        HasWon(restaurant.lastLevel - 2);
        SetData::startGame = true;  // the map draws near before the player
        EXPECT_EQ(announced().empty(), news.empty()) << "what comes next is seen before the last level";
        const GridMapControl& street = *GridMapControl::instance;
        const Object& last = street.ButtonOf(restaurant.lastLevel)->object;
        for (const auto& [level, sign] : street.secondStars)
            if (sign->IsShown()) {
                EXPECT_NEAR(sign->position.x, last.position.x, 60) << "beside it";
            }
        HasWon(restaurant.lastLevel);
        std::vector<int> ahead;
        for (const Row& row : news) ahead.push_back(row.Int("Level"));
        // Each pass gives the front level its second star and drops it from the list. News at
        // levels 3 and 6 would be announced as 3 and 6, then as 6 alone, then not at all.
        for (; !ahead.empty(); ahead.erase(ahead.begin())) {
            EXPECT_EQ(announced(), ahead);
            LevelStars::Set(ahead.front(), 2);
        }
        EXPECT_EQ(announced(), std::vector<int>{});
    }
}

TEST_F(LevelTapTest, LevelsOfAClosedRestaurantStayLocked) {
    // Level 16 would be next by number, but its restaurant hasn't been opened, so winning 15 isn't
    // enough.
    HasWon(15);
    Pen<RunningGame>.idRestaurant = GameSupport::CAKE_SHOP;
    Arrive();
    EXPECT_EQ(Face(16), "locked");
    EXPECT_EQ(Tap(16), "");
}
}  // namespace
