/*
 * Fetches the missing kitchens in the service's order, one at a time, and remembers only how many
 * are there. That works because the fetched kitchens are the first ones of the list, so a
 * kitchen's turn compared with the count tells whether it is present. FetchNext calls itself after
 * each success, waits after a failure, and is started again when the net status changes. Being
 * fetched isn't enough for entry: a kitchen must also have been unpacked by Read in this run.
 */
#include "online/DownloadAsset.h"

#include <algorithm>

#include "core/support/SkeletonIRVExample.h"
#include "engine/stage/Stage.h"
#include "online/Downloads.h"

namespace {
std::span<const GameSupport::RESTAURANT_NAME> Kitchens() {
    return Downloads::service ? Downloads::service->Kitchens() : std::span<const GameSupport::RESTAURANT_NAME>();
}

// A kitchen's turn to be fetched, from 0 on; -1: it ships with the game.
int TurnOf(const Restaurant& restaurant) {
    const auto kitchens = Kitchens();
    const auto found = std::ranges::find(kitchens, restaurant.id);
    return found == kitchens.end() ? -1 : static_cast<int>(found - kitchens.begin());
}
}  // namespace

DownloadAsset& DownloadAsset::Instance() {
    if (!instance_) {
        instance_ = Stage::Kept().AddChild("Downloads").Add<DownloadAsset>();
        SkeletonIRVExample::netStatusChanged.Listen(*instance_, CheckDownloadAsset);
    }
    return *instance_;
}

// With onDevice at 2, turns 0 and 1 are there and turn 2 is not. Kitchens that ship have turn -1,
// which is below a count of 0 too.
bool DownloadAsset::IsDownloaded(const Restaurant& restaurant) { return TurnOf(restaurant) < onDevice; }

// The kitchens that are fetched before this one are part of its way.
float DownloadAsset::Progress(const Restaurant& restaurant) {
    if (IsDownloaded(restaurant)) return 1;
    const float part = instance_ ? instance_->part_ : 0;
    // One kitchen there, half of the next and a wanted turn of 2 give 1.5 / 3, so 0.5.
    return (static_cast<float>(onDevice) + part) / static_cast<float>(TurnOf(restaurant) + 1);
}

bool DownloadAsset::IsDownloading() { return instance_ && instance_->isReceiving_; }

void DownloadAsset::CheckDownloadAsset() {
    if (onDevice >= std::ssize(Kitchens())) return;
    // After a failed download a new attempt is already waiting, and starting another here would
    // cut its pause short.
    if (!Instance().IsWaiting(&DownloadAsset::FetchNext)) Instance().FetchNext();
}

void DownloadAsset::FetchNext() {
    const auto next = static_cast<std::size_t>(onDevice);
    if (isReceiving_ || next >= Kitchens().size() || !SkeletonIRVExample::HasInternet()) return;
    isReceiving_ = true;
    // The service may report after this object is gone, so the reference is tested before use.
    const auto hasCome = [who = Ref<DownloadAsset>(*this)](float part) {
        if (who) who->part_ = part;
    };
    const auto found = [this, next](const std::string& file) {
        constexpr float kPause = 3;
        // The part goes back to 0 before the count rises, or Progress would count this kitchen
        // twice.
        part_ = 0;
        isReceiving_ = false;
        if (file.empty()) return After(kPause, &DownloadAsset::FetchNext, Clock::Real);
        onDevice = static_cast<int>(next) + 1;
        FetchNext();
    };
    Downloads::service->Fetch(std::string(RestaurantOf(Kitchens()[next]).place), hasCome,
                              AnswerTo<std::string>(*this, found));
}

bool DownloadAsset::AskToEnter(const Restaurant& restaurant, const std::function<void()>& goOn) {
    if (TurnOf(restaurant) < 0 || Instance().read_.contains(restaurant.id)) return true;
    isAwaited(restaurant, goOn);
    return false;
}

void DownloadAsset::Read(const Restaurant& restaurant, const Answer<bool>& isRead) {
    if (!Downloads::service) return isRead(true);  // without a download service kitchens aren't packed
    DownloadAsset& self = Instance();
    const auto hear = [&self, &restaurant, isRead](bool isSound) {
        if (isSound) {
            self.read_.insert(restaurant.id);
        } else {
            // The count can only shrink from its end: if turn 1 of 3 fetched kitchens is damaged,
            // it falls to 1, and turn 2 is fetched again as well.
            onDevice = std::min<int>(onDevice, TurnOf(restaurant));
            CheckDownloadAsset();
        }
        isRead(isSound);
    };
    Downloads::service->Read(restaurant, AnswerTo<bool>(self, hear));
}
