// Lets code outside of a component hear taps: a button with its listeners, and a trigger for all kinds of touches.
#pragma once

#include <functional>
#include <vector>

#include "engine/stage/Announcement.h"
#include "engine/stage/Component.h"

class Button final : public Component {
public:
    static inline Announcement<> wasSilent;  // a tap did something, but made no sound
    std::vector<std::function<void()>> onClick;
    bool interactable = true;

    explicit Button(std::function<void()> action = {}) {
        if (action) onClick.push_back(std::move(action));
    }

    void Click();  // does what a tap does
    void OnClick(const Touch&) override { Click(); }
};

enum class TouchKind : unsigned char { Press, Release, Click, Enter, Exit };

class EventTrigger : public Component {
public:
    struct Entry {
        TouchKind kind;
        std::function<void(const Touch&)> callback;
    };
    std::vector<Entry> triggers;

    void OnInitButton(std::function<void()> callBack);  // sets what a tap does; a second call changes nothing

    bool Has(TouchKind kind) const;
    void Tell(TouchKind kind, const Touch& touch);

    void OnPress(const Touch& touch) override { Tell(TouchKind::Press, touch); }
    void OnRelease(const Touch& touch) override { Tell(TouchKind::Release, touch); }
    void OnClick(const Touch& touch) override { Tell(TouchKind::Click, touch); }
    void OnEnter(const Touch& touch) override { Tell(TouchKind::Enter, touch); }
    void OnExit(const Touch& touch) override { Tell(TouchKind::Exit, touch); }
};
