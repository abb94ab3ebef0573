// A screen that is drawn with its scene and shown later.
#pragma once

#include <optional>
#include <string>

#include "engine/stage/Drawing.h"
#include "engine/stage/Object.h"

inline Object& Hidden(Object& parent, const char* name, const std::string& drawing, std::optional<int> order = {}) {
    Object& screen = parent.AddChild(name);
    screen.Hide();
    screen.drawOrder = order;
    Drawing::Build(drawing, screen);
    return screen;
}
