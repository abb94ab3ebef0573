// The popup in which the player logs in.
#pragma once

#include <functional>

#include "engine/stage/Object.h"

class UILoginController final : public Component {
public:
    std::function<void()> callBackClose;

    void Init(int orderInLayer, std::function<void()> whenClosed) {
        object.drawOrder = orderInLayer;
        callBackClose = std::move(whenClosed);
    }
};
