// Leads a level from its start to its end.
#pragma once

#include "engine/Component.h"

class GameManage final : public Component {
public:
    static inline Ref<GameManage> instance;
};
