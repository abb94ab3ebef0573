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

    static void ShowInterTransferScene();  // advertises when the scene changes next; not if it did a moment ago
    static void ShowAdIntertitial();       // the same, but spares beginners, and players who have bought something

    static void SpareBuyer();  // the player has just bought something: also what was asked for before doesn't come

    // Called when the scene changes: shows the advertisement that was asked for, and then calls whenOver, after two
    // minutes at the latest. False: there is none to show.
    static bool Begin(Component& asker, std::function<void()> whenOver);
};
