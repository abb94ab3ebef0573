// Checks that things come back to their pose: stations and what lies on them, orders, buttons. It learns a pose when it
// first sees the thing at rest. From then on the thing may shake, hop and grow, but has to come back.
#pragma once

#include <optional>
#include <unordered_map>

#include "Complain.h"
#include "engine/stage/Object.h"

class Posture {
public:
    struct Pose {
        float turn = 0;
        Vec2 scale;
        bool operator==(const Pose&) const = default;
    };

    void Look(const Complain& complain);  // some times a second

private:
    struct Stand {
        Ref<const Object> thing;
        bool hasHome = false;
        std::optional<Pose> last, home;
        bool isTold = false;
    };

    std::unordered_map<const Object*, Stand> stands_;
    const Object* scene_ = nullptr;
};
