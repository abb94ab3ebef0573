// Tells that the evening pays double: a large sign for a moment, and a small one that stays beside the coins.
#pragma once

#include "engine/stage/Object.h"

class DoubleCoinAnimation final : public Component {
public:
    Ref<Object> greeting = object["Greeting"];

    void OnStart() override;
};

// Glitters on the booster's tile, in a pause only.
class IconDoubleCoin final : public Component {
public:
    void OnStart() override;
};
