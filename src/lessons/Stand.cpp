#include "lessons/Stand.h"

#include "engine/stage/Canvas.h"
#include "lessons/Outline.h"

namespace {
constexpr float kCounter = 5;
constexpr float kInMedallion = 0.7f;  // times the cook's own size
constexpr float kInLocket = 0.39f;
constexpr float kLocketFromSide = 76;

// The cook's outline, seen from his waist, when he stands on the left.
constexpr Rect kCook{-112, 0, 200, 310};
constexpr Vec2 kMouth{122, 128};  // the bubble's paper comes no nearer to the cook than this
constexpr float kChin = 110;
constexpr float kSash = 24;  // how far the sash hangs below the medallion

constexpr Vec2 kMargin{30, 22};  // free paper around the text
constexpr float kLeastHigh = 96;
constexpr float kCorner = 50;   // the tail keeps this far from the paper's corners
constexpr float kTail = 26;     // how long the bubble's tail is
constexpr float kOnPaper = 24;  // how much of a button lies on the paper
constexpr float kFromEdge = 12;
}  // namespace

std::vector<Stand> Stand::All(bool hasCounter) {
    std::vector<Stand> stands;
    const auto add = [&stands](Floor on, Words where) {
        for (const float from : {1.0f, -1.0f}) stands.push_back({on, where, from});
    };
    if (hasCounter) add(Counter, Beside);
    for (const Words where : {Beside, Low, Overhead}) add(LowerEdge, where);
    add(Medallion, Beside);
    return stands;
}

std::vector<Stand> Stand::AbovePanel() { return {{Locket, Low, 1}}; }

std::vector<Stand> Stand::InColumn() { return {{Medallion, Beneath, -1}}; }

float Stand::CookSize() const {
    if (floor == Medallion) return kInMedallion;
    return floor == Locket ? kInLocket : 1;
}

Vec2 Stand::Waist() const {
    const float room = std::min(Canvas::Beyond(), 0.0f) / 6 + 155;  // a narrow screen has less to spare
    if (floor == Locket)
        return {side * (kLocketFromSide - Canvas::kNarrowest / 2), Canvas::kHeight / 2 - kCook.height * kInLocket - 2};
    const float x = side * (room - Canvas::width / 2);
    if (floor == Medallion) return {x, Canvas::kHeight / 2 - kFromEdge - kCook.height * kInMedallion};
    return {x, floor == Counter ? kCounter : -Canvas::kHeight / 2};
}

// The lower left corner of the bubble's paper, seen from the cook's waist when he stands on the left.
Vec2 Stand::CornerOf(Vec2 paper, Vec2 button) const {
    if (words == Overhead) return {kCook.left + 8, kCook.height + kTail};
    if (words == Beneath)
        return {std::max(-paper.x / 2, kFromEdge - Canvas::width / 2 - side * Waist().x), -kSash - kTail - paper.y};
    if (floor == Locket) return {kLocketFromSide + 10, Canvas::kHeight / 2 - Waist().y - kFromEdge - paper.y};
    if (words == Low) return {kMouth.x, std::max(kFromEdge, kChin + kCorner - paper.y)};
    if (floor == Medallion)
        return {kMouth.x, std::min(kMouth.y * CookSize() - kCorner / 2, kCook.height * CookSize() - paper.y)};
    const float centred = kMouth.y - paper.y / 2;
    return {kMouth.x, floor == LowerEdge ? std::max(centred, button.y - kOnPaper + kFromEdge) : centred};
}

Stand::Bubble Stand::BubbleFor(const Speech& speech) const {
    const Vec2 button = speech.button;
    const float onPaper = button.y > 0 ? kOnPaper * 0.7f : 0;  // the text keeps clear of the button on the paper
    const Vec2 room = words == Low ? Vec2{onPaper, 0} : Vec2{0, onPaper};
    Vec2 size = speech.text + kMargin * 2 + room;
    const float besideButton = words == Overhead && button.x > 0 ? kCook.width : kMargin.x;  // the cook's hat is there
    size = {std::max(size.x, (words == Low ? 0 : button.x) + besideButton + kOnPaper), std::max(size.y, kLeastHigh)};

    const Vec2 corner = CornerOf(size, button);
    const Rect paper{corner.x, corner.y, size.x, size.y};

    const Vec2 buttonAt = words == Low
                              ? Vec2{paper.Right() + button.x / 2 - kOnPaper, paper.Middle().y}
                              : Vec2{paper.Right() - button.x / 2 - kOnPaper, paper.bottom - button.y / 2 + kOnPaper};
    const float reach = std::max(size.y / 2 - kCorner, 0.0f);
    const float toMouth = std::clamp(kMouth.y * CookSize() - paper.Middle().y, -reach, reach);
    const bool isUpright = words == Overhead || words == Beneath;
    const Vec2 tail = isUpright ? Vec2{0, words == Overhead ? paper.bottom : paper.Top()}
                                : Vec2{paper.left, paper.Middle().y + toMouth};
    const auto placed = [this](Vec2 point) { return Waist() + point * Vec2{side, 1}; };
    const float towardsHim = side > 0 ? 0 : 180;
    return {.paper = Placed(paper, Waist(), side),
            .button = Rect::Around(placed(buttonAt), button),
            .text = placed(paper.Middle() + room * Vec2{-0.5f, 0.5f}),
            .tail = placed(tail),
            .tailTurn = words == Overhead  ? 90
                        : words == Beneath ? -90
                                           : towardsHim};
}

float Stand::Hides(const Rect& thing, const Speech& speech) const {
    const Bubble bubble = BubbleFor(speech);
    const float size = CookSize();
    const Rect cook{kCook.left * size, 0, kCook.width * size, kCook.height * size};
    return Overlap(thing, Placed(cook, Waist(), side)) + Overlap(thing, bubble.paper) + Overlap(thing, bubble.button);
}
