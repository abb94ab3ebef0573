// Marks a thing that brings coins and is still flying, such as a dish. The coins were earned and count already, but the
// player sees them only when the thing has arrived, or at once if the evening is decided meanwhile.
#pragma once

#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"

class FlyingCoins final : public Component {
public:
    static inline Announcement<> Landed;

    explicit FlyingCoins(int coins) : coins_(coins) {}

    static int Seen();             // the evening's coins that have arrived, and are shown
    static const char* Picture();  // at night guests pay in points, which are no money

    void OnCreate() override;
    void OnDestroy() override { Land(); }

private:
    void Land();

    static inline int flying_ = 0;

    int coins_;
};
