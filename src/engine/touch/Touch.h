// Fingers and the mouse. The topmost picture under a finger gets the touch, or the nearest object above it that
// listens; what covers something blocks it.
#pragma once

#include "engine/stage/Announcement.h"
#include "engine/stage/Geometry.h"

class Object;

struct Touch {
    int finger = 0;
    Vec2 at;     // the place on the canvas
    Vec2 moved;  // since the last report
    Vec2 from;   // the place of the press
};

class Touches {
public:
    static constexpr int kMouse = 0;          // a mouse can hover; fingers count from 1
    static constexpr float kDragBegins = 12;  // canvas units: less is still a tap

    static inline bool multiTouch = false;
    static inline Announcement<Object*> mousePointsAt;  // something else that hears a press or a click; null: nothing

    static void Press(int finger, Vec2 at);
    static void Move(int finger, Vec2 at);
    static void Release(int finger, Vec2 at);
    static void LetGo();  // lets go of all touches without a click: the scene changes, or the window loses the player

    static Object* Topmost(Vec2 at);  // the topmost object there that a finger would touch, listening or not
    static bool Listens(const Object& object);
    static bool WentDown();  // a finger or the mouse's button went down somewhere, since the last frame
    static bool AreDown();   // a finger, or the mouse's button, is still held somewhere
    static Vec2 LastPress();
};
