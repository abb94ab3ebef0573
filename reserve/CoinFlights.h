// Single coins and gems on their way. They only show what the player has got already; their caller removes them.
#pragma once

#include <functional>

#include "engine/stage/Object.h"

// Its parent flies straight while it swings out and back, so it draws an arc.
class UIEffectCoin final : public Component {
public:
    Ref<Object> _target;
    float time = 2;
    std::function<void()> scaleTopbar;  // it has arrived

    void OnStart() override;
};

// Flies to its like in the top bar, which answers with a pulse.
class ClaimEffect : public Component {
public:
    float time = 1;

    void OnStart() override;

private:
    virtual Ref<Object> Target() const;
};

class ClaimGemEffect final : public ClaimEffect {
    Ref<Object> Target() const override;
};
