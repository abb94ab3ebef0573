#include "level/WonLevel.h"

#include <algorithm>
#include <array>

#include "ads/AdsController.h"
#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pen.h"
#include "core/storage/PlayerProgress.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameData.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "events/goals/LevelResult.h"
#include "level/AfterEvening.h"
#include "level/ShiftNews.h"
#include "online/PlayerGameData.h"
#include "store/DailyRewardManager.h"
#include "store/PantryJar.h"

namespace {
StoredFamily cards{"CardLevel{Level}", PreferenceKey::Stays};  // 1: won. For the support

// The player isn't asked for a rating after these levels. Their numbers are agreed, and not the restaurants' last
// levels.
constexpr std::array kNoRating{30, 70, 110, 160, 220, 250};

void Pay() {
    const int bonus = GameSetting.PercentTotalCoin * GameSetting.Current_Coins / 100;  // for a pretty restaurant
    Pen<LevelRun>.coin_by_decorate = bonus;
    Pen<LevelRun>.Current_Coins += bonus;
    Purse::Give({.coin = GameSetting.Current_Coins, .whisk = GameSetting.WiskEarnDecorate}, Why::EveningWon);
}

// Before the savings jar is offered nothing goes in: the player couldn't get it out.
void PutIntoJar() {
    if (!PantryJar::IsOpen()) return;
    const int before = GameData::totalCoinPantry;
    Pen<LevelRun>.jarBefore = before;
    const int most = GameSetting.totalCoinPantryLevel2;  // until it is emptied for the first time
    const bool isLimited = !PantryJar::wasEmptied;
    const int after = before + GameSetting.Current_Coins;
    GameData::totalCoinPantry = isLimited ? std::min(after, most) : after;
}

Stored<int> wonEvenings{"IndextGameWin", PreferenceKey::Travels};  // for the account

void Count(int level, int stars) {
    PlayerProgress::evenings += 1;
    wonEvenings += 1;
    GameData::countTotalWinLevel += 1;
    ++*AfterEvening::NumberSBR;
    DailyRewardManager::CountWin();
    LevelResult::Won();
    QuenorAnalyticsManager::Win_level(level, stars);
    MyFirebaseTracking::LevelComplete();
    if (!std::ranges::count(kNoRating, level)) AfterEvening::showRateCouter(AfterEvening::NumberSBR);
}
}  // namespace

void WonLevel::Settle() {
    const int level = GameSetting.Num_Levels;
    const int stars = GameSetting.Num_Class;
    KeepStar();
    Pay();
    PutIntoJar();
    Count(level, stars);
    PlayerGameData::UpDataToCloud();
    ShiftNews::Won();
    AdsController::ShowAdIntertitial();
}

void WonLevel::KeepStar() {
    const int level = GameSetting.Num_Levels;
    LevelStars::Earn(level, GameSetting.Num_Class);
    if (GameSetting.NumCard > 0) cards.Of(level) = 1;
}

// After a first star the player's figure walks on by itself; in the diner the next level's screen opens, too.
MapReturn WonLevel::WayOn() {
    const int level = GameSetting.Num_Levels;
    if (GameSetting.Num_Class <= 1) return {.levelScroll = level + 1, .fromUgrade = Restaurants.front().Has(level + 1)};
    const int next = PlayersWay::After(level, GameSetting.Num_Class);
    return {.levelScroll = next, .fromUgrade = next != 0};
}
