/*
 * Turns the presses, moves and releases of numbered fingers into calls on components. Press, Move
 * and Release look up the topmost picture with a Probe that walks the view, and TouchRoute climbs
 * from there to the nearest object that listens. The press settles who gets the release, the click
 * and the drag; what follows can only hand over or drop these roles. One Finger record per number
 * carries them from step to step, as Refs that are tested before a call, because a listener may
 * have destroyed the object meanwhile.
 */
#include "engine/touch/Touch.h"

#include <algorithm>
#include <map>
#include <utility>
#include <vector>

#include "engine/sound/HeardFrom.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"
#include "engine/stage/View.h"
#include "engine/time/Time.h"
#include "engine/touch/AskedFor.h"

namespace {
using Listening = void (Component::*)(const Touch&);

struct Finger {
    Touch touch;
    bool isDown = false;
    bool drags = false;
    Ref<Object> pressed;
    Ref<Object> clicked;
    Ref<Object> dragged;
    Ref<Object> hit;                 // the picture that the finger came down on
    Placement hitAt;                 // how that picture lay on the canvas then
    std::vector<Ref<Object>> under;  // the listeners below the finger, the innermost first
};

// The mouse keeps its record after a release, so that it can hover; a finger's record goes when it
// lifts. References into a map stay valid while other entries are added.
std::map<int, Finger> fingers;
Ref<Object> pointedAt;  // the object that the mouse points at
long lastPressFrame = -1;
Vec2 lastPress;

// Remembers the last picture in drawing order that lies under the point.
class Probe : public Viewer {
public:
    explicit Probe(Vec2 at) : at_(at) {}

    // Each later picture overwrites the one before, so the last one drawn wins. The point is
    // brought into the object's own coordinates, where its rectangle is given.
    void See(Object& object, Graphic* graphic, const Placement& place, float) override {
        if (clippedAway_ == 0 && graphic && graphic->catchesTouch && object.rect.Holds(place.Inverse(at_)))
            topmost = &object;
    }
    // Once the point is outside one clip, the clips within are counted too, whether they hold it
    // or not, so that each EndClip finds its partner. Outside the outer and inside the inner one,
    // the count goes 1, 2, 1, 0.
    void BeginClip(const Rect& rect, const Placement& place) override {
        if (clippedAway_ > 0 || !rect.Holds(place.Inverse(at_))) ++clippedAway_;
    }
    void EndClip() override {
        if (clippedAway_ > 0) --clippedAway_;
    }

    Object* topmost = nullptr;

private:
    Vec2 at_;
    int clippedAway_ = 0;
};
}  // namespace

// Finds the objects that listen to a touch, and calls them. A friend of Object.
struct TouchRoute {
    static bool Listens(const Object& object, unsigned char to) {
        return std::ranges::any_of(object.Components(),
                                   [to](const auto& one) { return one->IsActive() && (one->hears_ & to); });
    }
    static bool ListensToFingers(const Object& object) {
        return Listens(object, Component::Press | Component::Release | Component::Click | Component::Drag);
    }
    // Begins with the object itself, and gives null if nothing up to the root listens, or if there
    // was no object.
    static Object* Listener(Object* from, unsigned char to) {
        while (from && !Listens(*from, to)) from = from->Parent();
        return from;
    }
    // Gathers the listeners before calling any, so that a component added during a call can't
    // upset the loop. Whether one is active is asked right before its own call, since an earlier
    // listener may have switched it off.
    static void Tell(const Ref<Object>& object, unsigned char what, Listening step, const Touch& touch) {
        if (!object) return;
        std::vector<Component*> listeners;
        for (const auto& one : object->Components())
            if (one->hears_ & what) listeners.push_back(one.get());
        const HeardFrom finger(touch.at.x);
        const AskedFor byFinger;
        for (Component* listener : listeners)
            if (listener->IsActive()) (listener->*step)(touch);
    }
    static bool IsStopped(const Object& object, const Touch& touch) {
        return std::ranges::any_of(object.Components(),
                                   [&](const auto& one) { return one->IsActive() && one->IsStoppedBy(touch); });
    }
    // Only differences are told, exits first: from button and panel to icon and panel, the button
    // hears OnExit, the icon OnEnter, and the panel nothing. The new list is stored before the
    // first call, and the loops use local copies.
    static void Hover(Finger& finger, Object* over) {
        std::vector<Ref<Object>> now;
        for (Object* object = Listener(over, Component::Hover); object;
             object = Listener(object->Parent(), Component::Hover))
            now.emplace_back(*object);
        const std::vector<Ref<Object>> before = std::exchange(finger.under, now);
        const Touch touch = finger.touch;
        if (touch.finger == Touches::kMouse) Point(Listener(over, Component::Press | Component::Click));
        for (const Ref<Object>& object : before)
            if (object && std::ranges::find(now, object) == now.end())
                Tell(object, Component::Hover, &Component::OnExit, touch);
        for (const Ref<Object>& object : now)
            if (object && std::ranges::find(before, object) == before.end())
                Tell(object, Component::Hover, &Component::OnEnter, touch);
    }
    static void Point(Object* at) {
        // Announces changes only. The new object is noted before the announcement, so asking for
        // the same one again meanwhile ends here.
        if (pointedAt == Ref<Object>(at)) return;
        pointedAt = at;
        Touches::mousePointsAt(at);
    }
    static void Press(Finger& finger, Object* hit) {
        finger.pressed = Listener(hit, Component::Press | Component::Release);
        finger.clicked = Listener(hit, Component::Click);
        finger.dragged = Listener(hit, Component::Drag);
        finger.hit = hit;
        if (hit) finger.hitAt = hit->PlaceOnCanvas();
        // If the object that would be dragged says that this touch stops it, it takes the press as
        // well and the click is dropped. A button inside it then isn't pressed by that touch.
        if (finger.dragged && IsStopped(*finger.dragged, finger.touch)) {
            finger.pressed = finger.dragged;
            finger.clicked = nullptr;
        }
        Tell(finger.pressed, Component::Press, &Component::OnPress, Touch(finger.touch));
    }
    // A button shrinks under a finger. A finger that came down near the button's edge still counts as on it, unless
    // something else covers that place by now.
    static Object* Under(const Finger& finger) {
        Object* topmost = Touches::Topmost(finger.touch.at);
        Object* hit = finger.hit.Get();
        // Without a pending click, or if the topmost picture leads to the same click listener, the
        // plain answer will do.
        if (!finger.clicked || !hit || finger.clicked == Listener(topmost, Component::Click)) return topmost;
        // Finds the spot of the picture that was under this place at the press, then looks where
        // that spot lies now. Take a picture 100 wide around 0, shrunk to 0.9, with the finger at
        // 48: the edge is now at 45, but spot 48 is within 50 and lies at 43.2, so it counts if
        // nothing covers it there.
        const Vec2 onPicture = finger.hitAt.Inverse(finger.touch.at);
        const bool isOnIt = hit->rect.Holds(onPicture) && Touches::Topmost(hit->PlaceOnCanvas() * onPicture) == hit;
        return isOnIt ? hit : topmost;
    }
    static void Drag(Finger& finger) {
        if (!finger.drags) {
            // Measured from the place of the press: 6 across and 8 up make 10, still a tap; 9 and
            // 12 make 15, a drag. Without a drag listener the click stays possible however far the
            // finger goes.
            if ((finger.touch.at - finger.touch.from).Length() < Touches::kDragBegins || !finger.dragged) return;
            finger.drags = true;
            finger.clicked = nullptr;
            if (finger.pressed != finger.dragged) {  // a button in a list lets go when the list begins to move
                // The button gets its release now, and the dragged object inherits the one that
                // comes when the finger lifts.
                const Ref<Object> pressed = std::exchange(finger.pressed, finger.dragged);
                Tell(pressed, Component::Release, &Component::OnRelease, Touch(finger.touch));
            }
        }
        Tell(finger.dragged, Component::Drag, &Component::OnDrag, Touch(finger.touch));
    }
    // Clears the finger's state before calling anyone, so listeners already find it up. The click
    // comes after the release, and only if the finger is still over the listener that it came down
    // on.
    static void Release(Finger& finger, Object* hit) {
        const Touch touch = finger.touch;
        const Ref<Object> clicked = std::exchange(finger.clicked, nullptr);
        finger.isDown = finger.drags = false;
        finger.dragged = nullptr;
        Tell(std::exchange(finger.pressed, nullptr), Component::Release, &Component::OnRelease, touch);
        if (clicked && hit && clicked == Listener(hit, Component::Click))
            Tell(clicked, Component::Click, &Component::OnClick, touch);
    }
};

void Touches::Press(int number, Vec2 at) {
    const bool anotherIsDown =
        std::ranges::any_of(fingers, [number](const auto& one) { return one.first != number && one.second.isDown; });
    // A finger refused here gets no record, so its later moves and its release are ignored too.
    if (anotherIsDown && !multiTouch) return;
    lastPressFrame = Time::frame;
    lastPress = at;
    Finger& finger = fingers[number];
    finger.touch = {number, at, {}, at};
    finger.isDown = true;
    finger.drags = false;
    Object* hit = Topmost(at);
    TouchRoute::Hover(finger, hit);
    TouchRoute::Press(finger, hit);
}

void Touches::Move(int number, Vec2 at) {
    const auto found = fingers.find(number);
    // Only the mouse may move without having been pressed; its record is made here at need.
    if (found == fingers.end() && number != kMouse) return;
    Finger& finger = found == fingers.end() ? fingers[number] : found->second;
    finger.touch.finger = number;
    finger.touch.moved = at - finger.touch.at;
    finger.touch.at = at;
    if (finger.isDown) TouchRoute::Drag(finger);
    // Comes after Drag, which may drop the click, and Under is lenient only while a click is
    // pending.
    TouchRoute::Hover(finger, TouchRoute::Under(finger));
}

void Touches::Release(int number, Vec2 at) {
    const auto found = fingers.find(number);
    if (found == fingers.end() || !found->second.isDown) return;
    Finger& finger = found->second;
    finger.touch.at = at;
    TouchRoute::Release(finger, TouchRoute::Under(finger));
    if (number == kMouse) return;
    TouchRoute::Hover(finger, nullptr);
    fingers.erase(number);
}

void Touches::LetGo() {
    while (!fingers.empty()) {
        // Takes each record out of the map before its listeners are called, and begins anew at the
        // front, so no iterator has to outlive a call that changes the map.
        Finger finger = std::move(fingers.begin()->second);
        fingers.erase(fingers.begin());
        finger.clicked = nullptr;
        if (finger.isDown) TouchRoute::Release(finger, nullptr);
        TouchRoute::Hover(finger, nullptr);
    }
}

Object* Touches::Topmost(Vec2 at) {
    Probe probe(at);
    WalkView({}, probe);
    return probe.topmost;
}

// A press in frame 10 is reported throughout frame 11, whatever the order of the components.
// Without the first test, the -1 of no press at all would count as one in frame 0.
bool Touches::WentDown() { return lastPressFrame >= 0 && lastPressFrame + 1 == Time::frame; }
bool Touches::AreDown() {
    return std::ranges::any_of(fingers, [](const auto& one) { return one.second.isDown; });
}
Vec2 Touches::LastPress() { return lastPress; }

bool Touches::Listens(const Object& object) { return TouchRoute::ListensToFingers(object); }
