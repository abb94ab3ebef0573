// Opens the popups of the map.
#pragma once

#include "engine/stage/Object.h"

// Hands a fixed template path to Open for each plain popup, while ShowUnlockRes also needs a
// restaurant. Callers reach it through intance, which OnCreate sets to the latest one created.
class CanvasPopupMap final : public Component {
public:
    static inline Ref<CanvasPopupMap> intance;

    void ShowComplete15level() { Open("Prefab/Map/AllLevels"); }
    void ShowPopupCommingSoon() { Open("Prefab/Map/ComingSoon"); }
    void ShowPopupWhatNew() { Open("Prefab/Map/WhatNews"); }
    void ShowPopupRating() { Open("Prefab/Map/PopupRating"); }
    void ShowUnlockRes(int restaurant);

    void OnCreate() override { intance = *this; }

private:
    void Open(std::string_view popup);
};
