// Food that is put together before the player's eyes: layers on one canvas, of which the new ones fly in.
#pragma once

#include <string>
#include <vector>

#include "engine/stage/Component.h"
#include "engine/stage/Geometry.h"

class FoodStack final : public Component {
public:
    // Shows these layers, from the back to the front. New ones fly in from that point of the canvas.
    void Show(const std::vector<std::string>& pictures, Vec2 from);
    void ShowAtOnce(const std::vector<std::string>& pictures);
    void Clear();

private:
    Object& Add(const std::string& picture);

    std::vector<Ref<Object>> layers_;  // each is named after its picture
};
