// Tells that this evening pays double: a greeting that goes again, and a tag that stays beside the takings.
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
