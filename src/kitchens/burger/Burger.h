// A burger on its plate, as it grows layer by layer.
#pragma once

#include <string_view>

#include "engine/stage/Component.h"
#include "kitchens/common/FoodStack.h"

class Burger final : public Component {
public:
    void OnCreate() override;
    void OnEnable() override;

    // The look that a dish rule names: "_7" is a bare bun. What is new comes from that point of the canvas.
    void Become(std::string_view look, Vec2 from);
    void Become(std::string_view look);  // from above
    void Glint(bool on);                 // somebody may have it now

private:
    Ref<FoodStack> layers_;
    Ref<Object> glint_;
};
