// The wheel of fortune on the map.
#pragma once

#include <array>

#include "engine/stage/Component.h"

class SpinWheel final : public Component {
public:
    enum prizes { kCoins, kGems, kTryAgain, kTeflon, kEco, kInstant, kHeart, kFreeSpin };

    static inline std::array<int, 8> percent{};  // how often it stops at each of them; read from the game database
};
