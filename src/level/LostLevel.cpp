#include "level/LostLevel.h"

#include "core/storage/PlayerProgress.h"
#include "core/wallet/TimerHeart.h"
#include "level/AfterEvening.h"
#include "level/ShiftNews.h"

namespace {
Stored<int> lostEvenings{"indextGameLost", PreferenceKey::Stays};  // only written, so that the support can look it up

void Count() {
    PlayerProgress::evenings += 1;
    lostEvenings += 1;
    ShiftNews::Lost();
}
}  // namespace

void LostLevel::Settle() {
    TimerHeart::Sub_1Heart();
    Count();
    AfterEvening::showSbrOrAds(PlayerProgress::evenings);
}
