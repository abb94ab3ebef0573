/*
 * Keeps the wish for an advertisement apart from its showing. The Show functions only note the
 * wish, and Begin uses it up at the next change of scene, starts the pause until the next one, and
 * hands the service an answer that goes on with the game.
 */
#include "ads/AdsController.h"

#include <utility>

#include "ads/InSilence.h"
#include "core/state/Remembered.h"
#include "core/wallet/GameConstan.h"
#include "engine/time/Time.h"

namespace {
constexpr double kApart = 90;    // seconds from one advertisement to the next
constexpr float kLongest = 120;  // seconds: a service that hasn't answered by then never will

Remembered<bool> isWanted;
Remembered<double> next;
}  // namespace

// This sets the wish anew each time, so asking too early also withdraws an older wish. After a
// showing at second 100, asking counts again from second 190.
void AdsController::ShowInterTransferScene() { isWanted = service && Time::real >= next; }

void AdsController::ShowAdIntertitial() {
    constexpr int minLevelShowInterstitial = 5;
    if (GameConstan::GetLevelOpen() >= minLevelShowInterstitial && !sparesBuyer) ShowInterTransferScene();
}

void AdsController::SpareBuyer() {
    sparesBuyer = true;
    isWanted = false;
}

bool AdsController::Begin(Component& asker, std::function<void()> whenOver) {
    // The wish is used up even if there is no service to fulfil it.
    if (!std::exchange(*isWanted, false) || !service) return false;
    // The pause counts from the beginning of the advertisement, not from its end.
    next = Time::real + kApart;
    const Answer<bool> ends = InSilence(AnswerTo<bool>(asker, [over = std::move(whenOver)](bool) { over(); }));
    asker.After(
        kLongest, [ends] { ends(false); }, Clock::Real);
    service->Show(ends);
    return true;
}
