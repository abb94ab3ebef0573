// What all lessons share. While one runs its flag is up, and the kitchen waits for the player; what was learnt once is
// remembered, and a lesson that is left halfway is over with its scene.
#pragma once

#include <string_view>

#include "core/state/LessonFlag.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Object.h"

template <class T>
class Lesson : public Component {
public:
    static inline LessonFlag isTutorial;

    // This lesson is still to be taught.
    static bool HasTutorial(std::string_view style) { return !GameConstan::Knows(style); }
};
