/*
 * Drives a scroll view with made-up fingers and wheel turns and measures where its list ends up.
 * The fixture stacks ten clickable rows and takes one step to settle them. Pull leaves the finger
 * down, so the tests release it themselves when they want a throw.
 */
#include "engine/stage/Graphic.h"
#include "engine/touch/Rows.h"
#include "engine/touch/ScrollView.h"
#include "tests/engine/Scrapbook.h"

namespace {
class Row : public Component {
public:
    int clicks = 0;
    void OnClick(const Touch&) override { ++clicks; }
};

// A window 300 high onto ten rows of 100 with gaps of 10.
class ScrollViewTest : public StageTest {
protected:
    ScrollViewTest() {
        window.rect = {-100, -150, 200, 300};
        window.Add<Area>();
        for (int i = 0; i < 10; ++i) {
            Object& row = list.AddChild("row");
            row.rect = {-50, -50, 100, 100};
            row.Add<Area>();
            row.Add<Row>();
        }
        PutInRows(list, {.gap = {0, 10}});
        Stage::Step(0.1f);
    }

    static void Pull(std::initializer_list<float> heights) {
        Touches::Press(1, {0, *heights.begin()});
        for (const float height : heights) {
            Touches::Move(1, {0, height});
            Stage::Step(0.02f);
        }
    }
    int Clicks() const {
        int clicks = 0;
        for (const auto& row : list.Everything()) clicks += row->Get<Row>()->clicks;
        return clicks;
    }
    // The upper edge of the list as the window sees it: 150 at rest, more the further one scrolls
    // down.
    float Top() const { return list.position.y + list.rect.Top(); }

    Object& window = scene.AddChild("window");
    Object& list = window.AddChild("list");
    ScrollView& view = window.Add<ScrollView>(list);
};

TEST_F(ScrollViewTest, BeginsAtTheTopAndShowsAnyPlace) {
    // Ten rows of 100 and nine gaps of 10 make 1090, which leaves 790 to scroll in a window of
    // 300; position 0.5 is 395.
    EXPECT_EQ(list.rect.height, 1090);
    EXPECT_EQ(view.Position(), (Vec2{0, 1}));
    EXPECT_EQ(Top(), 150);
    int moves = 0;
    view.onMove = [&] { ++moves; };
    view.SetPosition({0, 0.5f});
    Run(1);
    EXPECT_FLOAT_EQ(Top(), 150 + 790 / 2.0f);
    EXPECT_FLOAT_EQ(view.Position().y, 0.5f);
    EXPECT_EQ(moves, 1);
}

TEST_F(ScrollViewTest, FollowsTheFingerGlidesOnAndClicksNothing) {
    Pull({0, 30, 60, 90, 120});
    const float held = Top();
    EXPECT_NEAR(held, 150 + 120, 30) << "it follows the finger";
    Touches::Release(1, {0, 120});
    Run(0.5f, 0.02f);
    EXPECT_GT(Top(), held + 150);
    EXPECT_TRUE(view.IsMoving());
    EXPECT_EQ(Clicks(), 0);

    Touches::Press(1, {0, 0});
    Run(0.1f, 0.02f);
    EXPECT_FALSE(view.IsMoving()) << "a finger stops it";
    Touches::Release(1, {0, 0});
    EXPECT_EQ(Clicks(), 0) << "and taps nothing by that";
    // The same press and release counts as a tap only once the list stands still.
    Touches::Press(1, {0, 0});
    Touches::Release(1, {0, 0});
    EXPECT_EQ(Clicks(), 1);
}

TEST_F(ScrollViewTest, AFingerThatRestsBeforeItLetsGoDoesNotThrow) {
    // The rest lasts many frames, so the speed of the first pull is forgotten.
    Pull({0, 40, 80, 80, 80, 80, 80, 80, 80, 80, 80, 80, 80, 80, 80, 80, 80, 80, 80});
    const float held = Top();
    Touches::Release(1, {0, 80});
    Run(1, 0.02f);
    EXPECT_NEAR(Top(), held, 5);
}

TEST_F(ScrollViewTest, GivesALittleBeyondItsEndsAndComesBack) {
    Pull({0, -50, -100, -150});
    EXPECT_LT(Top(), 150 - 30);
    EXPECT_GT(Top(), 150 - 100) << "it resists";
    EXPECT_EQ(view.Position().y, 1);
    Touches::Release(1, {0, -150});
    Run(2, 0.02f);
    EXPECT_NEAR(Top(), 150, 0.01f);
    EXPECT_FALSE(view.IsMoving());
}

TEST_F(ScrollViewTest, NeverShowsWhatNobodyHasPainted) {
    constexpr float kPaintedBeyond = 240;
    Pull({0, -900, -1800, -2700});
    EXPECT_GE(Top(), 150 - kPaintedBeyond);
}

TEST_F(ScrollViewTest, TurnsWithTheWheelUpToItsEnds) {
    view.Wheel({0, -2});
    Run(1, 0.02f);
    // A notch is worth 110, so two down give 220; five up would go 550 and stop at the end.
    EXPECT_NEAR(Top(), 150 + 220, 0.01f);
    view.Wheel({0, 5});
    Run(1, 0.02f);
    EXPECT_EQ(Top(), 150);
}

TEST_F(ScrollViewTest, ChangesItsContent) {
    Object& few = window.AddChild("few");
    few.rect = {0, 0, 100, 120};
    view.SetContent(few);
    Stage::Step(0.02f);
    EXPECT_EQ(few.position.y + few.rect.Top(), 150) << "what is smaller than the window stays at its top";
    few.Destroy();
    Run(0.1f);
    EXPECT_EQ(view.Position(), (Vec2{0, 1}));
}

TEST_F(ScrollViewTest, RowsAndGridsLeaveOutTheHidden) {
    Object& prizes = scene.AddChild("prizes");
    prizes.rect = {-500, -300, 1000, 600};
    for (int i = 0; i < 6; ++i) {
        Object& prize = prizes.AddChild("prize" + std::to_string(i));
        prize.rect = {0, 0, 100, 80};
        prize.scale = {0, 0};
    }
    prizes["prize1"].Hide();
    PutInRows(prizes, {.columns = 3, .gap = {20, 10}, .isCentred = true});
    // Without prize1, three stand in the first row: 3 * 100 + 2 * 20 = 340 wide, so it starts at
    // -170. Two rows and a gap are 170 high, from 85 down to -85, which puts the first row's lower
    // edge at 5.
    EXPECT_EQ(prizes["prize0"].position, (Vec2{-170, 5}));
    EXPECT_EQ(prizes["prize2"].position, (Vec2{-50, 5}));
    EXPECT_EQ(prizes["prize4"].position, (Vec2{-110, -85})) << "the last row stands in the middle as well";
    EXPECT_EQ(prizes["prize5"].position, (Vec2{10, -85}));

    PutInRows(prizes, {.columns = 0, .gap = {20, 0}, .edge = {30, 15}});
    // No columns means a single row, and the rect shrinks to it with its left and top kept: 5 *
    // 100 + 4 * 20 + 2 * 30 = 640 wide, 80 + 2 * 15 = 110 high, lower edge at 300 - 110 = 190.
    EXPECT_EQ(prizes.rect, (Rect{-500, 190, 640, 110}));
    EXPECT_EQ(prizes["prize5"].position, (Vec2{10, 205}));
}
}  // namespace
