// The bar above the map: hearts, coins and gems.
#pragma once

#include "core/NotBuilt.h"
#include "engine/Object.h"

class TopBarMap final : public Component {
public:
    static inline Ref<TopBarMap> instance;

    Ref<Object> buyHeart;  // opens when a level asks for a heart, and there is none

    void OnUpdateInfiniteHeart() { NotBuilt("TopBarMap::OnUpdateInfiniteHeart"); }
};
