// Checks that things come back to the pose in which they were first seen at rest: stations and what lies on them,
// orders, buttons. Meanwhile they may shake, hop and grow.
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
