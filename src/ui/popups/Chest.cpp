/*
 * Plays a chest's motions on real time and keeps count of its steps. BounceIn ends by starting the
 * swaying, which starts itself again after each round.
 */
#include "ui/popups/Chest.h"

#include "engine/time/Tween.h"

void Chest::BounceIn() {
    Object& box = object["iconLuckyBox"];
    box.scale = {};
    Tween::Scales(box, {{{1.2f, 1.2f}, 0.5f}, {{0.9f, 0.9f}, 0.2f}, {{1, 1}, 0.2f}}, Clock::Real,
                  [this] { ScaleRuong(); });
}

// The chest sways, so that the player taps it.
void Chest::ScaleRuong() {
    // Checked before each round; this is what ends the swaying once the chest is open.
    if (!IsClosed()) return;
    Object& box = object["iconLuckyBox"];
    Object* lid = box.Child("Lid");
    Tween::ShakeTurn(lid ? *lid : box, 4, 4, 0.45f).Real();
    Tween::Scales(box, {{{1.02f, 0.97f}, 0.7f}, {{0.97f, 1.02f}, 0.7f}}, Clock::Real, [this] { ScaleRuong(); });
}

bool Chest::GoOn(Step next) {
    // No step can be skipped or repeated: a closed chest refuses Claimed.
    if (next != step_ + 1) return false;
    step_ = next;
    return true;
}

Task Chest::Leave() {
    object["btnClaim"].Hide();
    Tween::MoveY(object["iconReward"], 330, 0.2f).Real();
    co_await RealSeconds(0.2f);
    object["iconReward"].Hide();
    Tween::Scales(object["iconLuckyBox"], {{{1.4f, 1.4f}, 0.2f}, {{0, 0}, 0.2f}}, Clock::Real);
    // Delay and fade take 0.4 seconds together, like the box's two steps, so the wait below covers
    // both.
    Tween::FadeAll(object, 0, 0.2f).Delay(0.2f).Real();
    co_await RealSeconds(0.4f);
    object.Hide();
}
