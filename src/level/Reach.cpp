#include "level/Reach.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "store/BoosterPacks.h"
#include "store/IAPControler.h"

namespace {
// How much more the last guests bring than the others: in a lucky evening, and in a usual one.
constexpr float kLucky = 2, kUsual = 1.2f;

int Help() { return GameSetting.LevelTimer() ? Reach::kMoreSeconds : Reach::kMoreCustomers; }
int ToCome() { return GameSetting.LevelTimer() ? GameSetting.TIME_LEVEL : GameSetting.GuestsToLeave(); }

bool CanSwitchTillOn(int gemsSpent) {
    constexpr Booster kTill = Booster::DoubleCoins;
    if (!GameSetting.LevelCoin() || GameSetting.atWork[kTill] || !GameConstan::Knows(kTill)) return false;
    return GameConstan::GetBooster(kTill) > 0 || IAPControler::CanHave(gemsSpent + BoosterPack::Price(kTill));
}

// How often the player can get more guests or seconds: once if the help that is offered brings them, and then as often
// as the player can pay for it.
int TimesInReach(int gems, bool isForMore) {
    constexpr int kMost = 5;  // a player who can buy gems for money never comes to an end
    int times = isForMore || Reach::CallsForMore() ? 1 : 0;
    int next = GameSetting.need_more_cus_count + GameSetting.need_more_time_count + (isForMore ? 2 : 1);
    while (times < kMost) {
        gems += GameSetting.PriceOfHelp(GameSetting.priceBuyNMC, next++);
        if (!IAPControler::CanHave(gems)) break;
        ++times;
    }
    return times;
}

// What the rest of the evening can bring with help, if the player goes on as until now.
float StillToReach(float luck, int times) {
    const auto toCome = static_cast<float>(ToCome() + times * Help());
    const auto gone = static_cast<float>(std::max(GameSetting.planned - ToCome(), 1));
    return luck * static_cast<float>(Verdict::Reached()) * toCome / gone;
}
}  // namespace

bool Reach::CallsForTill(int gemsSpent, int times) {
    const auto missing = static_cast<float>(GameSetting.STAR1 - Verdict::Reached());
    const float comes = StillToReach(kUsual, times);
    return comes < missing && kTill * comes >= missing && CanSwitchTillOn(gemsSpent);
}

bool Reach::CallsForMore() {
    constexpr float kLastMoment = 3;  // seconds
    if (Verdict::IsPassLevel()) return false;
    if (GameSetting.LevelTimer())
        return static_cast<float>(GameSetting.TIME_LEVEL) + GameSetting.happyHour <= kLastMoment;
    if (const auto spare = MayLeave()) return *spare < 0;
    const int missing = GameSetting.STAR1 - Verdict::Reached();
    return ToCome() <= Help() && GameSetting.STAR1 * ToCome() < missing * GameSetting.planned;
}

bool Reach::CanStillWin(int gems, bool isForMore) {
    if (!IAPControler::CanHave(gems)) return false;
    if (gems <= 0) return true;  // free help comes again and again
    const int times = TimesInReach(gems, isForMore);
    if (const auto spare = MayLeave()) return *spare + times * kMoreCustomers >= 0;
    const bool isOpen = 2 * ToCome() > GameSetting.planned;  // nobody can tell yet
    return isOpen ||
           static_cast<float>(Verdict::Reached()) + StillToReach(kLucky, times) >=
               static_cast<float>(GameSetting.STAR1) ||
           CallsForTill(gems, times);
}

std::optional<int> Reach::MayLeave() {
    if (GameSetting.LevelCoin() || GameSetting.LevelTimer() || GameSetting.isEndlessLv) return {};
    return GameSetting.Current_Cus + GameSetting.GuestsToLeave() - GameSetting.STAR1;
}

bool Reach::IsEverybodyServed() {
    if (GameSetting.LevelTimer() || GameSetting.GuestsToCome() > 0) return false;
    return std::ranges::none_of(GameManage::instance->door.Guests(), [](const Ref<PlayerController>& customer) {
        return customer && customer->IsToBeServed();
    });
}
