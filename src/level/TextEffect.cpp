#include "level/TextEffect.h"

#include "engine/text/Text.h"
#include "engine/time/Tween.h"

Task TextEffect::PlayText(std::string story) {
    constexpr double kLetter = 0.014;  // seconds
    for (const Ref<Object>& later : {icon, btnOK})
        if (later) later->Hide();

    double due = Time::real;
    for (std::size_t typed = 0; typed <= story.size(); ++typed) {
        const bool isInsideLetter = typed < story.size() && (static_cast<unsigned char>(story[typed]) & 0xc0) == 0x80;
        if (isInsideLetter) continue;
        object.Get<Text>()->Show(story.substr(0, typed));
        due += kLetter;
        if (due > Time::real) co_await RealSeconds(static_cast<float>(due - Time::real));
    }

    if (btnOK) btnOK->Show();
    if (!icon) co_return;
    icon->Show();
    icon->scale = {};
    Tween::Scales(*icon, {{{0.8f, 0.8f}, 0.25f}, {{1.1f, 1.1f}, 0.35f}, {{1, 1}, 0.3f}}, Clock::Real);
}
