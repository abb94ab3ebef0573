/*
 * Checks on each frame whether the result is ready for an offer, pops the video button up once,
 * and pays the evening's coins a second time when the video is reported as watched.
 */
#include "level/AdGameWin.h"

#include "ads/ShowRewardedVideoScript.h"
#include "core/screen/Lacks.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/Purse.h"
#include "level/GameWin.h"
#include "ui/bar/Counter.h"
#include "ui/effects/Tie.h"
#include "ui/popups/LoadingAnimation.h"
#include "ui/popups/PopupMotion.h"

AdGameWin::AdGameWin() {
    Tie(*btnReward2x, [this] { WatchVideo(); });
}

void AdGameWin::OnFrame() {
    const GameWin& won = *object.Get<GameWin>();
    if (wasOffered_ || !won.btnGreat->IsShown() || (won.LuckyBox && won.LuckyBox->IsShown())) return;
    if (LoadingAnimation::loadingScene) return;  // the player has gone on
    // An evening without coins has nothing to double. wasOffered_ stays false here, so a video
    // that gets ready later is still offered.
    if (GameSetting.Current_Coins <= 0 || !ShowRewardedVideoScript::HasRewardedVideoReady()) return;
    wasOffered_ = true;
    btnReward2x->Show();
    PopupMotion::OpenPanel(*btnReward2x);
    isOffered(*btnReward2x);
}

void AdGameWin::WatchVideo() {
    // A second tap can't start another video while one runs, and the button hidden by the reward
    // ends the offer.
    if (isWatching_ || !btnReward2x->IsShown()) return;
    if (!ShowRewardedVideoScript::HasRewardedVideoReady()) return PlayerLacks(Lacks::Video);
    isWatching_ = true;
    ShowRewardedVideoScript::ShowRewardedVideo(*this, [this](bool isWatched) {
        isWatching_ = false;
        if (isWatched) RewardForVideo();
    });
}

void AdGameWin::RewardForVideo() {
    const int coins = GameSetting.Current_Coins;
    Purse::Give({.coin = coins}, {Why::EveningWon, "Video"});
    btnReward2x->Hide();
    txt2x->Show();
    PopupMotion::OpenPanel(*txt2x);
    // Only the extra share is given above: with 120 coins the purse gets 120, while the number
    // runs to 240.
    Counter::OnPlayCountEffect(0, 2 * coins, 0.5f, *object.Get<GameWin>()->txtTotalCoin, "+");
    SoundManager::Sound_cash();
}
