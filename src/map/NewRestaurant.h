// The sign at the newest restaurant, until the player has tapped it or come there.
#pragma once

#include "engine/stage/Component.h"

class NewRestaurant final : public Component {
public:
    static constexpr const char* keyNewRes = "NewRestaurant221";

    void ClickButton();
    void OnStart() override;
};
