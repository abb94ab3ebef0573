// The map's pictures that carry words.
#pragma once

#include "core/NotBuilt.h"
#include "engine/stage/Component.h"

class ResourceMapHandle final : public Component {
public:
    static inline Ref<ResourceMapHandle> Instance;

    void OnSetButton() { NotBuilt("ResourceMapHandle::OnSetButton"); }  // in the player's language
};
