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

    void SetStreet(Object& street);                         // shows another street
    void ScrollTo(const Object& place, float seconds = 0);  // into the middle of the screen

    static void Cover(bool on) {
        if (live && live->buleBg) live->buleBg->Show(on);
    }

private:
    Tween scrolling_;
};
