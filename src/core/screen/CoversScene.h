// What lies over the scene while it is shown, such as a popup or the map's wheel, has one of these: nothing else comes
// up by itself meanwhile.
//
//     panel.Add<CoversScene>();
#pragma once

#include "engine/stage/Object.h"

class CoversScene final : public Component {
public:
    static bool IsAny() { return shown_ > 0; }

    void OnEnable() override { ++shown_; }
    void OnDisable() override { --shown_; }

private:
    static inline int shown_ = 0;
};
