/*
 * Sets and clears the global service pointers through which the game reaches the network, store,
 * films, account and cloud. They can be plugged in for the whole program, or through a component
 * that clears them when its object is destroyed. Whatever is plugged in must also be cleared in
 * UnplugServices.
 */
#include "scenes/PretendServices.h"

#include "ads/AdsController.h"
#include "ads/RewardedVideos.h"
#include "core/screen/SceneHandle.h"
#include "core/support/SkeletonIRVExample.h"
#include "events/gifts/Rating.h"
#include "online/PretendAccount.h"
#include "online/PretendDownloads.h"
#include "scenes/Map.h"
#include "scenes/PretendCloud.h"
#include "scenes/PretendVideos.h"
#include "store/PretendStore.h"
#include "ui/localisation/LocalizationText.h"

namespace {
class PluggedIn final : public Component {
public:
    PluggedIn() { PlugInPretendServices(); }
    void OnDestroy() override { UnplugServices(); }
};
}  // namespace

// Each pretend service has one line here.
void PlugInPretendServices() {
    InternetReachabilityVerifier::isNetworkUp = [] { return true; };
    Downloads::service = std::make_shared<PretendDownloads>();
    Purchases::service = std::make_shared<PretendStore>();
    Rating::pretendedPage = "https://store.example/tavolin";
    // One object serves both rewards and advertising, so a film shown for one makes the other
    // unready too.
    const auto films = std::make_shared<PretendVideos>();
    RewardedVideos::service = films;
    AdsController::service = films;
    const auto account = std::make_shared<PretendAccount>();
    account->translate = [](EmailData& letter) {
        // Only the welcome letter is translated; others keep their text.
        if (letter.id != PretendAccount::kWelcome) return;
        letter.title = LocalizationText::GetText("pretend-letter-title");
        letter.content = LocalizationText::GetText("pretend-letter");
    };
    Account::service = account;
    GPGS_CloudSave::service = std::make_shared<PretendCloud>();
}

void UnplugServices() {
    InternetReachabilityVerifier::isNetworkUp = {};
    Downloads::service = nullptr;
    Purchases::service = nullptr;
    Rating::pretendedPage.clear();
    RewardedVideos::service = nullptr;
    AdsController::service = nullptr;
    Account::service = nullptr;
    GPGS_CloudSave::service = nullptr;
}

// Needs a live scene, whose object then carries the services.
void PlugInForThisScene() { SceneHandle::live->object.Add<PluggedIn>(); }

void MapWithServices(Object& canvas) {
    // Comes before the map, so that features joining it find the services in place.
    canvas.Add<PluggedIn>();
    Map(canvas);
}
