// The bar above the map: hearts, coins and gems.
#pragma once

#include "core/NotBuilt.h"
#include "engine/Component.h"

class TopBarMap final : public Component {
public:
    static inline Ref<TopBarMap> instance;

    void OnUpdateInfiniteHeart() { NotBuilt("TopBarMap::OnUpdateInfiniteHeart"); }
};
