// Nobody is asked for a rating without a page for it, and the thanks are paid once.
#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/support/Links.h"
#include "core/wallet/Purse.h"
#include "engine/touch/Button.h"
#include "events/gifts/Rating.h"
#include "lessons/TutorialMap.h"
#include "level/AfterEvening.h"
#include "level/GameWin.h"
#include "tests/level/Evening.h"
#include "tests/map/World.h"
#include "ui/popups/UIEffectHandle.h"

namespace {
class RatingTest : public World {
protected:
    RatingTest() {
        HasWon(13);
        GoOnline();
        // The hook holds a pointer to this fixture, so it has to be taken away again before links_
        // is gone.
        Links::opened = [this](const std::string& link) { links_.push_back(link); };
    }
    // Both are static and outlive the test: a page left behind would let the next test ask for a
    // rating it doesn't expect.
    ~RatingTest() override {
        Links::opened = {};
        Rating::pretendedPage.clear();
    }
    template <class T>
    static T* Shown() {
        return Stage::Find("Canvas")->GetBelow<T>();
    }
    static Object& MapsButton() { return (*Stage::Find("Canvas"))["Right/btnRate"]; }

    // Forgets the lesson and empties the purse first, so it can run twice in one test and still
    // find exactly 20 gems. The waits give the windows time to open and close before the next step
    // looks for them.
    void TakeTheLessonsGift() {
        GameConstan::Forget(Feature::RatingGift);
        Purse::Set(&ModelReward::whisk, 0);
        Arrive(3);
        TutorialMap::instance->object["Cover/Screen"].Get<Button>()->Click();
        Run(0.5f);
        Shown<UIEffectHandle>()->ShowReward();
        Run(2);
        Shown<UIEffectHandle>()->ClosePopup();
        Run(2);
        EXPECT_EQ(GameConstan::GetGem(), 20);
    }

    // Links in the order they were opened. The whole list is compared, so a link that is opened
    // twice fails the test too.
    std::vector<std::string> links_;
};

// The same lesson runs twice, first with no page set and then with one. Without a page it ends
// with its gift and the map gets no button; with one the cook waits for an answer.
TEST_F(RatingTest, TheCookAsksOnlyWhereThereIsAPage) {
    TakeTheLessonsGift();
    EXPECT_FALSE(TutorialMap::isTutorialMap);
    EXPECT_FALSE(MapsButton().IsShown());

    Rating::pretendedPage = "https://store.example/";
    TakeTheLessonsGift();
    ASSERT_TRUE(TutorialMap::instance->object["Bubble/Answers"].IsActive());
    // Putting the question off keeps the way to it open: the button stays on the map until the
    // rating is sent.
    TutorialMap::instance->ClickbtnLaterStep5();
    ASSERT_TRUE(MapsButton().IsShown());

    MapsButton().Get<Button>()->Click();
    Run(1);
    EXPECT_FALSE(Shown<ButtonRate>()->IsActive());
    Shown<RatingManager>()->SendRate();
    Run(1);
    EXPECT_EQ(links_, std::vector{Rating::pretendedPage});
    EXPECT_FALSE(MapsButton().IsShown());
}

TEST_F(RatingTest, ThanksArePaidOnce) {
    Rating::pretendedPage = "https://store.example/";
    Arrive();
    Purse::Set(&ModelReward::whisk, 0);
    // The purse is emptied before the loop and not in it, so the second round shows that the
    // thanks aren't added again: still 5, not 10.
    for (int time = 0; time < 2; ++time) {
        SceneHandle::Open("Prefab/Map/PopupRating");
        Run(1);
        Shown<RatingPopup>()->closeRate();
        Run(1);
        EXPECT_TRUE(Shown<ButtonRate>()->IsActive());
        EXPECT_EQ(GameConstan::GetGem(), 5);
    }
}

// Makes World's GoOnline public, so that tests built on Evening can call it without being a World.
struct Network : World {
    using World::GoOnline;
};

class RatingAfterAWin : public Evening {
protected:
    // The network check and the page are static, so both are put back for the tests that follow.
    ~RatingAfterAWin() override {
        InternetReachabilityVerifier::isNetworkUp = {};
        Rating::pretendedPage.clear();
    }
    // Taps at the button's place on the canvas instead of calling its handler, so the touch takes
    // the way a finger's would.
    static void Tap(const Object& button) {
        WholeGame::Tap(button.CanvasPosition());
        Run(1);
    }
};

// The player is asked the first two times after seven wins, and then after twelve.
TEST_F(RatingAfterAWin, HasItsRhythmUntilThePlayerHasRated) {
    Begin(3);
    Preferences::SetString("CanRate_", "YES");
    // Tries every number of wins from 0 to 40. The exchange reads the request and clears it at
    // once, otherwise one that is due at 7 would be counted again at 8.
    const auto dueAfter = [this] {
        std::vector<int> due;
        for (int wins = 0; wins <= 40; ++wins) {
            AfterEvening::showRateCouter(wins);
            if (std::exchange(AfterEvening::due->hasRate, false)) due.push_back(wins);
        }
        return due;
    };
    EXPECT_TRUE(dueAfter().empty()) << "without a network";
    Network::GoOnline();
    // Seven apart twice, then twelve: 14 + 12 = 26 and 26 + 12 = 38. The next would be 50, beyond
    // the loop.
    EXPECT_EQ(dueAfter(), (std::vector{7, 14, 26, 38}));
    Preferences::SetInt("isAlreadyRateGame", 1);
    EXPECT_TRUE(dueAfter().empty());
}

TEST_F(RatingAfterAWin, IsAskedForOnTheWayToTheMapWhereThereIsAPage) {
    // A bare entry with a number and a name takes the map's place, so the test can see that the
    // map is reached without needing what the map does.
    Scenes::Forget(GameSupportUI::kMapScene);
    Scenes::Register({.number = GameSupportUI::kMapScene, .name = "map"});
    Network::GoOnline();
    Preferences::SetString("CanRate_", "YES");
    // The count is the one before the win, which adds one: 6 becomes 7 and is due, 7 becomes 8 and
    // isn't. The last case is due by its count but has no page.
    const struct {
        int winsBefore;
        std::string page;
        bool isAsked;
    } cases[] = {{6, "https://store.example/", true}, {7, "https://store.example/", false}, {6, "", false}};
    for (const auto& one : cases) {
        SCOPED_TRACE(testing::Message() << one.winsBefore << ' ' << one.page);
        AfterEvening::NumberSBR = one.winsBefore;
        Rating::pretendedPage = one.page;
        Begin(3);
        level->verdict.Win();
        // The win screen doesn't exist at first, so the pointer is checked before its button is
        // asked for.
        ASSERT_TRUE(RunUntil([] { return GameWin::intance && GameWin::intance->btnGreat->IsShown(); }, 15));
        Run(1);
        Tap(*GameWin::intance->btnGreat);
        const RatingManager* request = Stage::FindComponent<RatingManager>();
        ASSERT_EQ(request != nullptr, one.isAsked);
        // Where the request is shown it stands between the win and the map, and has to be closed
        // before the way goes on.
        if (request) Tap(request->object["panelObject/btnClose"]);
        EXPECT_TRUE(RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10));
    }
}
}  // namespace
