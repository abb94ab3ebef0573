#include "core/wallet/GameConstan.h"

#include <algorithm>
#include <cmath>

#include "core/state/GameSetting.h"
#include "core/storage/Learnt.h"
#include "core/storage/PreferenceKeys.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "core/wallet/WalletNews.h"
#include "engine/store/Preferences.h"

namespace {
constexpr int kMostHearts = 5;
constexpr int kFewerHearts = 3;  // before more of them were bought

int Stock(std::string_view key) { return PreferenceKeys::Number(key); }
}  // namespace

int GameConstan::GetCoin() { return Stock("PlayerCoins"); }
void GameConstan::SetCoin(int coins) { Preferences::SetInt("PlayerCoins", coins); }
void GameConstan::AddCoin(int number, bool refresh) {
    PreferenceKeys::Add("PlayerCoins", number);
    WalletNews.moneyChanged(refresh);
}

int GameConstan::GetGem() { return Stock("PlayerGems1"); }
void GameConstan::SetGem(int gems) { Preferences::SetInt("PlayerGems1", gems); }
void GameConstan::AddGem(int number, bool refresh) {
    PreferenceKeys::Add("PlayerGems1", number);
    WalletNews.moneyChanged(refresh);
}

void GameConstan::BuyUpgrade(int numberCoins, int numberGems, std::string_view what) {
    const Reason upgrade{.gems = EVENT_NAME::UPGRADE, .coins = EVENT_COIN::BUY_UPGRADE, .what = what};
    if (!Purse::Pay({.coin = numberCoins, .whisk = numberGems}, upgrade)) return;
    WalletNews.upgradeBought(numberCoins, numberGems);
}

int GameConstan::maxHeart() {
    return Preferences::HasKey("BoostShopHeart") || !GameSetting.isBoostHeart ? kMostHearts : kFewerHearts;
}

int GameConstan::GetHeart() {
    const int first = GameSetting.isBoostHeart ? kFewerHearts : kMostHearts;
    return std::clamp(Preferences::GetInt("PlayerHeart", first), 0, maxHeart());
}

void GameConstan::AddHeart(int number) {
    Preferences::SetInt("PlayerHeart", std::clamp(GetHeart() + number, 0, maxHeart()));
    TimerHeart::FollowPurse();
    WalletNews.heartsChanged();
}

int GameConstan::GetStar() { return Stock("PlayerStar"); }
void GameConstan::AddStar(int number) {
    PreferenceKeys::Add("PlayerStar", number);
    WalletNews.starsChanged(GetStar());
}

int GameConstan::GetLevelOpen() { return Stock("Levels"); }
void GameConstan::SetLevelOpen(int level) { Preferences::SetInt("Levels", level); }
int GameConstan::GetLevelUnlock() { return Stock("LevelUnlock"); }
void GameConstan::SetlevelUnlock(int level) { Preferences::SetInt("LevelUnlock", level); }

int GameConstan::GetBooster(Booster booster) { return Stock(About(booster).stock); }
void GameConstan::AddBooster(Booster booster, int number) {
    const BoosterRow& row = About(booster);
    if (row.use == BoosterRow::ForEvening) PreferenceKeys::Add(row.stock, number, 0);
    else PreferenceKeys::Add(row.stock, number);
}

bool GameConstan::Has(const Opening& what) {
    return GetLevelOpen() >= what.level || (!what.lesson.empty() && Knows(what));
}
bool GameConstan::Knows(const Opening& what) { return what.lesson.empty() ? Has(what) : !IsNew(what.lesson); }
void GameConstan::Learn(const Opening& what) { Preferences::SetInt(what.lesson, 1); }

std::string GameConstan::convertTime(float timeLeft) {
    return TimeUtils::Countdown(std::floor(timeLeft), TimeUtils::From::Minutes);
}

std::string GameConstan::convertTimeHourt(float timeLeft) { return TimeUtils::Countdown(std::floor(timeLeft)); }
