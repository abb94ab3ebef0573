#include "core/wallet/GameConstan.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/storage/Learnt.h"
#include "core/storage/PlayerProgress.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "core/wallet/WalletNews.h"

namespace {
constexpr int kMostHearts = 5;
constexpr int kFewerHearts = 3;  // before more of them were bought
}  // namespace

int GameConstan::GetCoin() { return PlayerProgress::coins; }
void GameConstan::SetCoin(int coins) { PlayerProgress::coins = coins; }
void GameConstan::AddCoin(int number, bool refresh) {
    PlayerProgress::coins += number;
    WalletNews.moneyChanged(refresh);
}

int GameConstan::GetGem() { return PlayerProgress::gems; }
void GameConstan::SetGem(int gems) { PlayerProgress::gems = gems; }
void GameConstan::AddGem(int number, bool refresh) {
    PlayerProgress::gems += number;
    WalletNews.moneyChanged(refresh);
}

bool GameConstan::BuyUpgrade(int numberCoins, int numberGems, std::string_view what) {
    const Reason upgrade{.gems = EVENT_NAME::UPGRADE, .coins = EVENT_COIN::BUY_UPGRADE, .what = what};
    if (!Purse::Pay({.coin = numberCoins, .whisk = numberGems}, upgrade)) return false;
    WalletNews.upgradeBought(numberCoins, numberGems);
    return true;
}

int GameConstan::maxHeart() {
    return TimerHeart::hasRoomForFive || !GameSetting.isBoostHeart ? kMostHearts : kFewerHearts;
}

int GameConstan::GetHeart() { return std::clamp(PlayerProgress::hearts.Get(), 0, maxHeart()); }

void GameConstan::AddHeart(int number) {
    PlayerProgress::hearts = std::clamp(GetHeart() + number, 0, maxHeart());
    TimerHeart::FollowPurse();
    WalletNews.heartsChanged();
}

int GameConstan::GetStar() { return PlayerProgress::stars; }
void GameConstan::AddStar(int number) {
    PlayerProgress::stars += number;
    WalletNews.starsChanged(GetStar());
}

int GameConstan::GetLevelOpen() { return PlayerProgress::level; }
void GameConstan::SetLevelOpen(int level) { PlayerProgress::level = level; }
int GameConstan::GetLevelUnlock() { return PlayerProgress::lastOpenLevel; }
void GameConstan::SetlevelUnlock(int level) { PlayerProgress::lastOpenLevel = level; }

int GameConstan::GetBooster(Booster booster) { return PreferenceKeys::Number(About(booster).stock); }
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
