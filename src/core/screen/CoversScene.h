// The stack of windows. Everything that lies over the scene, such as a popup or the map's wheel, has one of these: it
// lies over the windows that were there before, nothing else comes up by itself meanwhile, and the back key taps the
// button that it names.
//
//     panel.Add<CoversScene>([&panel] { return panel["btnClose"].Get<Button>(); });
#pragma once

#include <algorithm>
#include <functional>
#include <optional>
#include <vector>

#include "engine/stage/Object.h"
#include "engine/touch/Button.h"

class CoversScene final : public Component {
public:
    using WayOut = std::function<Button*()>;  // null: there is none at the moment

    explicit CoversScene(WayOut wayOut) : wayOut_(std::move(wayOut)) {}

    static bool IsAny() { return !shown_.empty(); }
    static Button* WayOutOfLast() { return shown_.empty() ? nullptr : shown_.back()->wayOut_(); }

    void OnEnable() override {
        isClosing = false;
        layer_ = object.drawOrder;
        for (const CoversScene* other : shown_)
            if (!other->isClosing) object.drawOrder = std::max(object.drawOrder, other->object.drawOrder);
        shown_.push_back(this);
    }
    void OnDisable() override {
        std::erase(shown_, this);
        object.drawOrder = layer_;
    }

    bool isClosing = false;  // what opens now needn't lie over it

private:
    static inline std::vector<const CoversScene*> shown_;

    WayOut wayOut_;
    std::optional<int> layer_;  // the window's own layer, while the window may be drawn higher
};
