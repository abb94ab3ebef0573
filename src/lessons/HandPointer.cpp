/*
 * Puts a bobbing hand beside a tip and passes presses on the hand to that tip. The hand goes after
 * 4 seconds, at the ending, or when a tip is taken, whichever comes first.
 */
#include "lessons/HandPointer.h"

#include "engine/stage/Drawing.h"
#include "engine/time/Tween.h"
#include "level/CoinsEffect.h"
#include "level/LevelNews.h"

void HandPointer::PointAt(Object& tip) {
    // Hung on the tip's parent, so that hiding or scaling the tip doesn't touch the hand.
    Object& hand = tip.Parent()->AddChild("handB5");
    hand.position = {0, 16};
    Drawing::Build("screens/tip-hand", hand);
    hand.Add<HandPointer>(*tip.Get<CoinsEffect>());
}

HandPointer::HandPointer(CoinsEffect& tip) : tip_(tip) {}

void HandPointer::OnCreate() {
    constexpr float kPatience = 4;
    const auto leave = [this] { object.Destroy(); };
    After(kPatience, leave);
    LevelNews::Ending.Listen(*this, leave);
    LevelNews::TipTaken.Listen(*this, [leave](int) { leave(); });
    Tween::MoveBy(object["Hand"], {10, -20}, 0.45f).As(Ease::InOutSine).Forever(true);
}

void HandPointer::OnPress(const Touch& touch) {
    // The tip may be gone or hidden while the hand still stands.
    if (tip_ && tip_->object.IsShown()) tip_->OnPress(touch);
}
