// What all screens share: how popups open and close, how a number counts up, how a tap is bound.
#pragma once

#include <functional>
#include <string_view>

#include "core/state/MapReturn.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Geometry.h"
#include "engine/stage/Object.h"
#include "engine/touch/Button.h"

class Text;
class Tween;

struct GameSupportUI {
    static constexpr float timeStart = 0.5f;  // a popup's first scale-up, to startScale
    static constexpr float startScale = 1.02f;
    static constexpr float timeStart2 = 0.2f;  // it settles to realScale
    static constexpr float realScale = 1;
    static constexpr float timeFade = 0.2f;   // the backdrop darkens
    static constexpr float timeClose = 0.1f;  // it shrinks to endScale
    static constexpr float endScale = 0.7f;

    static inline bool playingEffectIAP = false;  // a chest or a purchase is being shown: the back key waits

    // The one way to another scene: behind the loading screen, wherever the player is. While the game starts, the
    // player's progress chooses the scene instead.
    static void OnLoadNextScene(int sceneID);
    // The same, and for what the player comes to the map: now, or after a shop on the way.
    static void OnLoadNextScene(int sceneID, const MapReturn& comesFor);
    static inline Announcement<int> sceneIsLeft;  // for the scene of that number
    static constexpr int kMapScene = 2;           // the restaurants know their own
    static inline std::function<void()> chooseScene;

    // The motion of every popup, on real time since the game may be paused.
    static void OpenPanel(Object& panel);
    static void Darken(Object& backdrop, float wait = 0);  // darkens after so many seconds, but blocks taps at once
    static void ClosePanel(Object& panel, std::function<void()> then);

    static Tween OnPlayCountEffect(int countFrom, int countTo, float timeCount, Text& txtCount,
                                   std::string_view strAdd = {});  // stands before the number
    // A second action for the same trigger is dropped.
    static void OnInitButton(EventTrigger& trigger, std::function<void()> callBack);
    static Colour HexToColor(std::string_view hex);  // "C8C8C8"; more than six digits are not read

    static constexpr int GetSecondByHours(int num) { return num * 3600; }
};
