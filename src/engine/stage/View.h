// Visits all visible objects, in drawing order. Drawing and touching both take it, so what covers something also blocks
// it.
#pragma once

#include "engine/stage/Geometry.h"

class Graphic;
class Object;

class Viewer {
public:
    virtual ~Viewer() = default;
    virtual void See(Object& object, Graphic* graphic, const Placement& place, float alpha) = 0;
    virtual void BeginClip(const Rect& rect, const Placement& place) = 0;
    virtual void EndClip() = 0;
};

// window: how the canvas lies in the window. Objects of no size are passed over with all they hold.
void WalkView(const Placement& window, Viewer& viewer);
