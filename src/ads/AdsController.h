// Advertising between two scenes, over the loading screen. This build has no service for it; a test or a later build
// puts one here.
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

    static void ShowInterTransferScene();  // at the next change of scene, unless the last one was a moment ago
    static void ShowAdIntertitial();       // at the next change of scene, but never for beginners and buyers

    static void SpareBuyer();  // after a purchase: no more advertisements, nor the one that was already asked for

    // Called when the scene changes: shows the advertisement that was asked for, and then calls whenOver, after two
    // minutes at the latest. False: there is none to show.
    static bool Begin(Component& asker, std::function<void()> whenOver);
};
