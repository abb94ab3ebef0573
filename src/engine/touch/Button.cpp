/*
 * Passes a tap or touch on to callbacks in the order they were added; a button also tells when its
 * listeners played no sound.
 */
#include "engine/touch/Button.h"

#include <algorithm>

#include "engine/sound/Sounds.h"

// Listeners are copied first: one may add others, or take away the button.
void Button::Click() {
    if (!interactable) return;
    const int played = Sounds::Played();
    const auto listeners = onClick;
    for (const auto& listener : listeners) listener();
    // Nothing here reads the button itself, which a listener may have taken away by now.
    if (Sounds::Played() == played) wasSilent();
}

void EventTrigger::OnInitButton(std::function<void()> callBack) {
    if (Has(TouchKind::Click)) return;
    triggers.push_back({TouchKind::Click, [action = std::move(callBack)](const Touch&) { action(); }});
}

bool EventTrigger::Has(TouchKind kind) const {
    return std::ranges::find(triggers, kind, &Entry::kind) != triggers.end();
}

void EventTrigger::Tell(TouchKind kind, const Touch& touch) {
    // A callback may add entries; those hear the next touch, not this one.
    const auto entries = triggers;
    for (const Entry& entry : entries)
        if (entry.kind == kind) entry.callback(touch);
}
