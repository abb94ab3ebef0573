// What a customer wants, as pictures in the bubble, one below the other. Each is ticked off once it has come, and the
// rest move together.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "engine/stage/Object.h"

class Image;

class MenuOrder final : public Component {
public:
    std::vector<Ref<Image>> listFood;

    void Show(std::span<const std::string> pictures);

    Object* PlaceOf(int id) const;  // where a dish flies to; none: null
    void SetDone(int id);

private:
    void Tick(Image& dish);
    void CloseUp();
};
