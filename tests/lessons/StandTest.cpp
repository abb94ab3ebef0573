/*
 * Checks where speech bubbles and rings land on canvases of different widths. Each stand is asked
 * for its bubble, which ExpectReadable turns into rectangles: paper and button must lie whole on
 * the screen and off the head, the text whole on the paper, and the tail must point into the head.
 * Canvas::width is shared by everything here, so it is set before the stands and the screen are
 * asked for.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "engine/stage/Canvas.h"
#include "lessons/Outline.h"
#include "lessons/Stand.h"

namespace {
float AreaOf(const Rect& rect) { return rect.width * rect.height; }

void ExpectReadable(const Stand& stand, const Stand::Speech& speech) {
    SCOPED_TRACE(fmt::format("{} wide, floor {}, words {}, side {}, text {}, button {}", Canvas::width,
                             static_cast<int>(stand.floor), static_cast<int>(stand.words), stand.side, speech.text.x,
                             speech.button.x));
    const Stand::Bubble bubble = stand.BubbleFor(speech);
    const Rect text = Rect::Around(bubble.text, speech.text);
    const Rect head = Rect::Around(stand.Waist() + Vec2{0, 200} * stand.CookSize(), Vec2{150, 200} * stand.CookSize());
    for (const Rect& part : {bubble.paper, bubble.button}) {
        // An overlap as large as the part itself means that nothing of it sticks out; the 1 allows
        // for rounding.
        EXPECT_NEAR(Overlap(part, Screen()), AreaOf(part), 1);
        EXPECT_EQ(Overlap(part, head), 0);
    }
    EXPECT_NEAR(Overlap(text, bubble.paper), AreaOf(text), 1);
    EXPECT_EQ(Overlap(text, bubble.button), 0);
    // The tail's tip lies on its own left, 150 or 90 along x, and is carried to the screen by the
    // tail's place and turn.
    const Vec2 pointsAt =
        Placement::Of(bubble.tail, bubble.tailTurn, {1, 1}) * Vec2{stand.words == Stand::Beneath ? -150.0f : -90.0f, 0};
    EXPECT_TRUE(head.Holds(pointsAt));
}

TEST(StandTest, WhereverTheCookStandsHisWordsAreOnTheScreenAndPointAtHim) {
    for (const float width : {Canvas::kNarrowest, Canvas::kWidest, Canvas::kDrawnWidth}) {
        Canvas::width = width;
        for (const auto& stands : {Stand::All(true), Stand::AbovePanel()})
            for (const Stand& stand : stands)
                for (const Vec2 text : {Vec2{120, 32}, Vec2{440, 110}})
                    for (const Vec2 button : {Vec2{}, Vec2{172, 84}}) ExpectReadable(stand, {text, button});
        for (const Stand& stand : Stand::InColumn()) ExpectReadable(stand, {{Stand::kColumn, 220}, {}});
    }
}

TEST(StandTest, RingsAtTheEdgeOfTheScreenAreWholeAndStillAroundTheirThing) {
    const Rect screen = Screen();
    for (const Rect& thing : {Rect{screen.left, 0, 70, 130}, Rect{0, screen.Top() - 64, 62, 62},
                              Rect{screen.Right() - 150, screen.bottom, 150, 110}})
        for (const Rect& ring : {RingAround(thing, 1), FrameAround(thing, 1)}) {
            EXPECT_NEAR(Overlap(ring, screen), AreaOf(ring), 1);
            EXPECT_TRUE(thing.Holds(ring.Middle()));
        }
}
}  // namespace
