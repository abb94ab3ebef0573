#include "level/WonLevel.h"

#include <algorithm>
#include <array>

#include "ads/AdsController.h"
#include "core/state/GameSetting.h"
#include "core/storage/PlayerProgress.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameData.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "level/AfterEvening.h"
#include "level/ShiftNews.h"
#include "level/Tonight.h"
#include "online/PlayerGameData.h"
#include "store/PantryJar.h"

namespace {
StoredFamily cards{"CardLevel{Level}", PreferenceKey::Stays};  // 1: the level's card was won. Read by the support

// The player isn't asked for a rating after these levels. Their numbers are agreed, and not the restaurants' last
// levels.
constexpr std::array kNoRating{30, 70, 110, 160, 220, 250};

Stored<int> wonEvenings{"IndextGameWin", PreferenceKey::Travels};  // only the account reads it

void Count() {
    PlayerProgress::evenings += 1;
    wonEvenings += 1;
    GameData::countTotalWinLevel += 1;
    ++*AfterEvening::NumberSBR;
    if (!std::ranges::count(kNoRating, GameSetting.Num_Levels)) AfterEvening::showRateCouter(AfterEvening::NumberSBR);
}
}  // namespace

// Pays everything for the evening. What the decoration adds is paid first, so that it counts for the jar, the goals and
// the statistics, too.
void WonLevel::Settle() {
    KeepStar();
    PutIntoJar(Pay());
    Count();
    ShiftNews::Won();
    PlayerGameData::UpDataToCloud();
    AdsController::ShowAdIntertitial();
}

int WonLevel::Pay() {
    LevelRun& won = Tonight::Run;
    won.coin_by_decorate = won.PercentTotalCoin * won.Current_Coins / 100;
    won.Current_Coins += won.coin_by_decorate;
    Purse::Give({.coin = won.Current_Coins, .whisk = won.WiskEarnDecorate}, Why::EveningWon);
    return won.Current_Coins;
}

// Before the savings jar is offered, no coins go into it: the player couldn't get them out.
void WonLevel::PutIntoJar(int coins) {
    if (!PantryJar::IsOpen()) return;
    const int before = GameData::totalCoinPantry;
    Tonight::Run.jarBefore = before;
    const int most = GameSetting.totalCoinPantryLevel2;  // the jar holds no more until it is emptied once
    const bool isLimited = !PantryJar::wasEmptied;
    GameData::totalCoinPantry = isLimited ? std::min(before + coins, most) : before + coins;
}

void WonLevel::KeepStar() {
    const int level = GameSetting.Num_Levels;
    LevelStars::Earn(level, GameSetting.Num_Class);
    if (GameSetting.NumCard > 0) cards.Of(level) = 1;
}

// Where the player goes on the map. After a first star the player's figure walks on by itself; in the diner the next
// level's screen opens, too.
MapReturn WonLevel::WayOn() {
    const int level = GameSetting.Num_Levels;
    const int next = GameSetting.Num_Class > 1            ? PlayersWay::After(level, GameSetting.Num_Class)
                     : Restaurants.front().Has(level + 1) ? level + 1
                                                          : 0;
    return {.levelScroll = next, .fromUgrade = next != 0};
}
