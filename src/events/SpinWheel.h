// The wheel of fortune on the map.
#pragma once

#include "engine/stage/Component.h"
#include "numbers/WheelReader.h"

class SpinWheel final : public Component, public WheelReader {};
