/*
 * Reveals a text by the real clock, so that it goes on while the game's clock stands.
 */
#include "level/TextEffect.h"

#include "engine/text/Text.h"
#include "engine/time/Tween.h"

Task TextEffect::PlayText(std::string story) {
    constexpr double kLetter = 0.016;  // seconds
    for (const Ref<Object>& later : {icon, btnOK})
        if (later) later->Hide();

    auto& text = *object.Get<Text>();
    text.Show(story);
    double due = Time::real;
    // Letters keep to a timetable instead of waiting a fixed time each: after a frame of 50 ms,
    // those already due follow without a pause.
    for (std::size_t typed = 0; typed <= text.Letters(); ++typed) {
        text.Reveal(typed);
        due += kLetter;
        if (due > Time::real) co_await RealSeconds(static_cast<float>(due - Time::real));
    }

    if (btnOK) btnOK->Show();
    if (!icon) co_return;
    icon->Show();
    icon->scale = {};
    Tween::Scales(*icon, {{{0.8f, 0.8f}, 0.25f}, {{1.1f, 1.1f}, 0.35f}, {{1, 1}, 0.3f}}, Clock::Real);
}
