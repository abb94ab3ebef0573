// How every popup opens and closes: on real time, since the game may be paused.
#pragma once

#include <functional>

class Object;

struct PopupMotion {
    static constexpr float timeStart = 0.5f;  // seconds in which the panel grows to startScale
    static constexpr float startScale = 1.02f;
    static constexpr float timeStart2 = 0.2f;  // seconds in which the panel settles to realScale
    static constexpr float realScale = 1;
    static constexpr float timeFade = 0.2f;   // seconds in which the backdrop darkens
    static constexpr float timeClose = 0.1f;  // seconds in which the panel shrinks to endScale
    static constexpr float endScale = 0.7f;

    static void OpenPanel(Object& panel);
    static void OpenPanelAfter(Object& panel, float wait);  // for a panel that stands beside another one
    static void ClosePanel(Object& panel, std::function<void()> then = {});
};
