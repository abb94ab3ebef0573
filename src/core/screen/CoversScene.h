// What lies over the scene while it is shown, such as a popup or the map's wheel, has one of these: nothing else comes
// up by itself meanwhile.
//
//     panel.Add<CoversScene>();
#pragma once

#include <vector>

#include "engine/stage/Object.h"

class CoversScene final : public Component {
public:
    static bool IsAny() { return !shown_.empty(); }
    static Object* Topmost() { return shown_.empty() ? nullptr : shown_.back(); }  // the one that came last

    void OnEnable() override { shown_.push_back(&object); }
    void OnDisable() override { std::erase(shown_, &object); }

private:
    static inline std::vector<Object*> shown_;
};
