// Food that is put together before the player's eyes. What is new flies in, and whatever lies above it hops to make
// room.
#pragma once

#include <string>
#include <vector>

#include "engine/stage/Component.h"
#include "engine/stage/Geometry.h"

class FoodStack final : public Component {
public:
    struct Layer {
        std::string picture;
        float thickness = 0;  // how much higher the next one lies
    };

    // lift: from where the food stands up to the middle of its lowest layer.
    explicit FoodStack(float lift) : lift_(lift) {}

    // From the lowest layer up. The first new one comes from that point of the canvas, others drop onto it.
    void Show(const std::vector<Layer>& layers, Vec2 from);
    void Clear();

private:
    struct Piece {
        std::string picture;
        Ref<Object> object;
    };

    Piece Bring(const std::string& picture, float place, Vec2 from);
    Piece Drop(const std::string& picture, float place);
    static void Hop(Object& layer, float place);

    float lift_;
    std::vector<Piece> pieces_;
};
