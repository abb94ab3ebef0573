// Fetches the kitchens that don't ship with the game, one after the other, while the player plays on. In a build
// without a download service all nine ship with the game.
#pragma once

#include <functional>
#include <set>

#include "core/rules/Restaurants.h"
#include "core/storage/Stored.h"
#include "core/support/Answer.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"

class DownloadAsset final : public Component {
public:
    static inline Stored<int> onDevice{"keyDownloadAsset", PreferenceKey::Device};  // how many kitchens

    static void CheckDownloadAsset();  // goes on fetching kitchens that are missing
    static bool IsDownloaded(const Restaurant& restaurant);
    static float Progress(const Restaurant& restaurant);  // 0 to 1; 1: the kitchen is on the device
    static bool IsDownloading();                          // false: the line is down, or there is nothing to fetch

    // Each way into a kitchen asks here first. False: the kitchen isn't ready, and the player has been told; goOn is
    // called when it is.
    static bool AskToEnter(const Restaurant& restaurant, const std::function<void()>& goOn);
    static inline Announcement<const Restaurant&, const std::function<void()>&> isAwaited;

    static void Read(const Restaurant& restaurant, const Answer<bool>& isRead);  // a damaged kitchen is fetched anew

private:
    static DownloadAsset& Instance();
    void FetchNext();

    static inline Ref<DownloadAsset> instance_;
    float part_ = 0;  // how much of the kitchen that is on its way has come
    bool isReceiving_ = false;
    std::set<int> read_;
};
