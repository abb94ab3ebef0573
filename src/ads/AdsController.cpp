#include "ads/AdsController.h"

#include <utility>

#include "ads/Silence.h"
#include "engine/time/Time.h"

namespace {
constexpr double kApart = 90;  // seconds

bool isWanted = false;
double next = 0;
}  // namespace

void AdsController::ShowInterTransferScene() { isWanted = service && Time::real >= next; }

bool AdsController::Begin(Living& asker, std::function<void()> whenOver) {
    if (!std::exchange(isWanted, false) || !service) return false;
    next = Time::real + kApart;
    service->Show(InSilence(AnswerTo<bool>(asker, [over = std::move(whenOver)](bool) { over(); })));
    return true;
}
