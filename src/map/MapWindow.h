// The window onto the street: it can be scrolled, and covered.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "engine/touch/ScrollView.h"

class MapWindow : public Component {
public:
    static inline Ref<MapWindow> live;

    Ref<Object> buleBg = object["buleBg"];  // keeps fingers off the map while it is busy
    Ref<Object> grid;                       // the street that is scrolled
    Ref<ScrollView> scrollrectMap;

    void SetStreet(Object& street, Ref<Object> sign);  // shows another street; its last one has no sign
    // Into the middle of the screen, or so far beside it that the sign at the street's end isn't cut.
    void ScrollTo(const Object& place, float seconds = 0);

    static void Cover(bool on) {
        if (live && live->buleBg) live->buleBg->Show(on);
    }

private:
    float RoomForSign(float left, float width) const;

    Tween scrolling_;
    Ref<Object> sign_;
};
