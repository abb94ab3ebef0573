/*
 * Prepares the settings for a shop of upgrades and loads its scene if the player has come far
 * enough.
 */
#include "map/UpgradeShortcuts.h"

#include <algorithm>

#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/MapReturn.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Preferences.h"

// The shop counts its own pans and dishes.
void UpgradeShortcuts::Open(const Way& way) {
    const int reached = GameConstan::GetLevelOpen();
    GameSetting.endScaleGift = true;
    if (way.scroll != 0) MapReturn::levelScroll = way.scroll;
    // With a cap of 40, a player at level 60 gets 40 and one at level 25 keeps 25.
    GameSetting.Num_Levels = way.cap != 0 ? std::min(reached, way.cap) : reached;
    if (reached >= way.fromLevel && (way.learnt.empty() || Preferences::HasKey(way.learnt)))
        GameSupportUI::OnLoadNextScene(way.scene);
    PlaySoundOf(&SoundManager::SoundButtonClick);
}
