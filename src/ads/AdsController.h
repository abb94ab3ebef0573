// Advertising between two scenes, over the loading screen. This build has nobody who shows any; a test or a later build
// puts a service here.
#pragma once

#include <memory>

#include "core/storage/Stored.h"
#include "core/support/Answer.h"
#include "engine/stage/Component.h"

class AdsController {
public:
    static inline std::shared_ptr<AdsController> service;
    static inline Stored<bool> sparesBuyer{"keyBuyedIAP", PreferenceKey::Travels};  // the player has bought something

    virtual ~AdsController() = default;
    virtual void Show(Answer<bool> isWatched) = 0;

    static void ShowInterTransferScene();  // advertises when the scene changes next; not if it did a moment ago
    static void ShowAdIntertitial();       // the same, but spares beginners, and players who have bought something

    // The scene is changing: false if nobody has asked for one. Else the asker waits until it is over, or has lasted
    // longer than any does.
    static bool Begin(Component& asker, std::function<void()> whenOver);
};
