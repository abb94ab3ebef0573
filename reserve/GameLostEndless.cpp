/*
 * Ends an endless run: the player pays for another chance or takes the run's coins to the map.
 * Both offers set numberCoin when they are enabled, and the shared Pay takes that sum. Prices and
 * gems follow from the guests served and the purchases counted in the global OlderRun.
 */
#include "reserve/GameLostEndless.h"

#include <algorithm>

#include "core/screen/GameSupportUI.h"
#include "core/screen/Lacks.h"
#include "core/sound/BackgroudMusic.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "engine/store/Preferences.h"

namespace {
Stored<bool> hasLeft{"LostEndlessLV", PreferenceKey::Travels};  // the player went from a run to the map
}

void GoOnForCoins::OnCreate() { object.Add<Pause>(Pause::Time); }

void GoOnForCoins::OnEnable() {
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PauseMusic();
}

bool GoOnForCoins::Pay() {
    // The offer is hidden before the coins are taken, so a second tap ends here and pays nothing.
    if (!object.IsShown()) return false;
    if (GameConstan::GetCoin() < numberCoin) {
        OnShowShop(IAP_TAB::TAB_GEM);
        return false;
    }
    object.Hide();
    Purse::Change({.coin = -numberCoin}, Why::SecondChance);
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
    return true;
}

void GameLostEndless::OnEnable() {
    GoOnForCoins::OnEnable();
    intance = *this;
    numberCoin = CaculateNumCoin(OlderRun.numCusDone);
    txtEarnedCoin->Show(GameSetting.Current_Coins);
    txtEarnedGem->Show(CaculateGemEarn(OlderRun.numCusDone));
    txtBuyCoin->Show(numberCoin);
    iconFire->Show(GameSetting.typeError == LevelRun::NoBurn);
    iconBin->Show(GameSetting.typeError == LevelRun::NoTrash);
    // Anger stands for each end that is neither burnt food nor waste.
    iconAngry->Show(!iconFire->IsShown() && !iconBin->IsShown());

    const std::string best = "highScoreLevel" + std::to_string(GameSetting.Num_Levels);
    if (Preferences::GetInt(best) < GameSetting.Current_Coins) Preferences::SetInt(best, GameSetting.Current_Coins);
}

void GameLostEndless::ButtonBuy() {
    if (!isLeaving_ && Pay() && GameSetting.typeError == LevelRun::NoBurn) emptyPans();
}

void GameLostEndless::BackMap() {
    // Only the first tap gets through, so the coins are given once. ButtonBuy heeds the same mark.
    if (std::exchange(isLeaving_, true)) return;
    hasLeft = true;
    Purse::Give({.coin = GameSetting.Current_Coins}, Why::Night);
    GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene);
}

int GameLostEndless::CaculateNumCoin(int numCus) {
    if (OlderRun.numBuyEl == 0) OlderRun.numBuyEl = 1;
    const int first = numCus > 50 ? OlderRun.Coin2Endless : OlderRun.Coin1Endless;
    // The price is stored with each call, and doubles from the stored one when numBuyEl isn't 1.
    // If the first were 100, the next calls at numBuyEl 2 and 3 would give 200 and 400. Calling it
    // just to look would raise the price, too.
    return OlderRun.numCoiBuyEl = OlderRun.numBuyEl == 1 ? first : 2 * OlderRun.numCoiBuyEl;
}

int GameLostEndless::CaculateGemEarn(int numCus) {
    const int steps = numCus / 25;
    // 150 guests make 6 steps: 3 times Gem1Endless and 2 times Gem2Endless. Below 50 guests there
    // is nothing.
    return std::clamp(steps - 1, 0, 3) * OlderRun.Gem1Endless + std::max(steps - 4, 0) * OlderRun.Gem2Endless;
}

int GameLostEndless::CaculateGemEl(int numCus) {
    const int steps = numCus / 25;
    // 100 guests give 2, 125 give 3 and 150 give 5.
    return steps >= 5 ? 2 * steps - 7 : std::max(steps - 2, 0);
}

int GameLostEndless::CaculateLostGem(int numCus) {
    return numCus < 25 ? 0 : numCus < 125 ? OlderRun.Gem1Endless : OlderRun.Gem2Endless;
}

void BuyEndless::OnEnable() {
    GoOnForCoins::OnEnable();
    numberCoin = Price(OlderRun.numCusDone);
    txtCoins->Show(numberCoin);
}

int BuyEndless::Price(int numCus) {
    if (OlderRun.numBuyEl < 1) return 80;
    // 60 guests cost 40 at one purchase and 80 at more; 30 guests cost 20 and 40.
    return (numCus > 50 ? 40 : 20) * (OlderRun.numBuyEl > 1 ? 2 : 1);
}

void BuyEndless::Quit() {
    if (GameLost) GameLost->Show();
    object.Hide();
}
