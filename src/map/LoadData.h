// The map's controller: it knows which part of the world is shown, and which levels are open. What the game database
// says can be asked of it too, with or without a map.
#pragma once

#include "boot/LevelReader.h"
#include "boot/WheelReader.h"
#include "core/NotBuilt.h"
#include "engine/Component.h"

class LoadData final : public Component, public LevelReader, public WheelReader {
public:
    static inline Ref<LoadData> instance;

    void LoadShowLevel() { NotBuilt("LoadData::LoadShowLevel"); }
};
