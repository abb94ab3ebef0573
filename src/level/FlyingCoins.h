// Coins that were earned, and count already, but aren't seen yet: the dish or the coin that brings them is still
// flying. It carries this component; they are seen when it has arrived, or at once if the evening is decided meanwhile.
#pragma once

#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"

class FlyingCoins final : public Component {
public:
    static inline Announcement<> Landed;

    explicit FlyingCoins(int coins) : coins_(coins) {}

    static int Seen();             // how much of the evening's coins has arrived, and is seen
    static const char* Picture();  // at night guests pay in points, which are no money

    void OnCreate() override;
    void OnDestroy() override { Land(); }

private:
    void Land();

    static inline int flying_ = 0;

    int coins_;
};
