/*
 * Opens the game's page in its store, remembers that this was done and pays the thanks once.
 * RatingPopup gives the gems and, when it closes, opens the request with its extra button if there
 * is a page. Rating::Send and ButtonRate::SendRate both write hasRated, which makes Rating::MayAsk
 * false from then on.
 */
#include "events/gifts/Rating.h"

#include "ads/QuenorAnalyticsManager.h"
#include "core/screen/Lacks.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/SettingsList.h"
#include "core/storage/Stored.h"
#include "core/support/Links.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/Purse.h"
#include "ui/effects/Tie.h"

namespace {
Stored<bool> hasRated{"isAlreadyRateGame", PreferenceKey::Travels};
Stored<bool> isThanked{"Reward5gem_showrate", PreferenceKey::Travels};

std::string PageOr(const std::string& setting, const std::string& otherwise) {
    const std::string page = SettingsList::Text(setting);
    return page.empty() ? otherwise : page;
}
}  // namespace

std::string Rating::Page() { return PageOr("RatePage", pretendedPage); }
// Falls back in steps: the review page, then the store page, then pretendedPage. It is empty only
// if all three are.
std::string Rating::ReviewPage() { return PageOr("ReviewPage", Page()); }
// Asks whether a value is stored, not what it is.
bool Rating::HasRated() { return hasRated.IsThere(); }

bool Rating::Send() {
    if (!SkeletonIRVExample::HasInternet()) {
        PlayerLacks(Lacks::Network);
        return false;
    }
    Links::Open(Page());
    hasRated = true;
    return true;
}

RatingManager::RatingManager() {
    Tie(object["panelObject/btnRateNow"], [this] { SendRate(); });
    Tie(object["panelObject/btnClose"], [this] { closeRate(); });
}

void RatingManager::SendRate() {
    // Without a network the popup stays open, so the player can try again.
    if (!Rating::Send()) return;
    SoundManager::SoundButtonClosed();
    QuenorAnalyticsManager::Review_button_click();
    object.Destroy();
}

RatingPopup::RatingPopup() {
    Tie(object["panelObject/btnOK"], [this] { Close(); });
}

void RatingPopup::OnStart() {
    // The thanks are tied to the stored mark and not to a rating, so the popup can appear again
    // without paying again.
    if (isThanked.IsThere()) return;
    Purse::Give({.whisk = kGems}, Why::Rating);
    isThanked = true;
}

void RatingPopup::WhenClosing() {
    if (Rating::Page().empty()) return;
    if (Object* request = SceneHandle::Open("Prefab/Rating")) (*request)["panelObject/ButtonRate"].Show();
}

void ButtonRate::SendRate() {
    Links::Open(Rating::ReviewPage());
    hasRated = true;
    SoundManager::SoundButtonClick();
    object.Hide();
}
