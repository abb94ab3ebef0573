// What lies over the scene while it is shown, such as a popup or the map's wheel, has one of these: nothing else comes
// up by itself meanwhile, and the back key taps the button that it names.
//
//     panel.Add<CoversScene>([&panel] { return panel["btnClose"].Get<Button>(); });
#pragma once

#include <functional>
#include <vector>

#include "engine/stage/Object.h"
#include "engine/touch/Button.h"

class CoversScene final : public Component {
public:
    using WayOut = std::function<Button*()>;  // null: there is none at the moment

    explicit CoversScene(WayOut wayOut) : wayOut_(std::move(wayOut)) {}

    static bool IsAny() { return !shown_.empty(); }
    static Button* WayOutOfLast() { return shown_.empty() ? nullptr : shown_.back()->wayOut_(); }

    void OnEnable() override { shown_.push_back(this); }
    void OnDisable() override { std::erase(shown_, this); }

private:
    static inline std::vector<const CoversScene*> shown_;

    WayOut wayOut_;
};
