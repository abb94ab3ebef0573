// The stack of windows. A popup, or anything else that covers the scene, carries this component: it draws the window
// over the others, keeps more from opening by themselves, and tells the back key which button to tap.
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

    bool isClosing = false;  // a window that opens now needn't lie over this one

private:
    static inline std::vector<const CoversScene*> shown_;

    WayOut wayOut_;
    std::optional<int> layer_;  // the window's own layer, while the window may be drawn higher
};
