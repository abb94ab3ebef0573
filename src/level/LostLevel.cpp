#include "level/LostLevel.h"

#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/state/GameSetting.h"
#include "core/storage/PlayerProgress.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/TimerHeart.h"
#include "events/goals/LevelResult.h"
#include "level/AfterEvening.h"

namespace {
Stored<int> lostEvenings{"indextGameLost", PreferenceKey::Stays};  // for the support

void Count() {
    PlayerProgress::evenings += 1;
    lostEvenings += 1;
    LevelResult::Lost();
    const int level = GameSetting.Num_Levels;
    QuenorAnalyticsManager::Lose_level(level, LevelStars::Of(level));
    MyFirebaseTracking::LevelLose();
}
}  // namespace

void LostLevel::Settle() {
    TimerHeart::Sub_1Heart();
    Count();
    AfterEvening::showSbrOrAds(PlayerProgress::evenings);
}
