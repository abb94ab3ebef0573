// Food flies in an arc, over everything on its way: from its tray to a plate, from a pan into the bin.
#pragma once

#include <functional>

#include "engine/stage/Geometry.h"

class Object;

// Tosses food from a point of the canvas to where it lies. It lands with a squash.
void Toss(Object& food, Vec2 from, std::function<void()> landed = {});
inline constexpr float kTossSeconds = 0.18f;

void Squash(Object& food);
