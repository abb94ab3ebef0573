// What a tap on a level opens.
#pragma once

#include "engine/stage/Object.h"

class LevelDoors : public Component {
public:
    static inline Ref<LevelDoors> live;

    Ref<Object> levelScreen;  // opens before a level
    Ref<Object> popupNotJob;  // a level has nothing left to earn
};
