#include "level/Reach.h"

#include <algorithm>
#include <cmath>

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
int ToCome() {
    if (!GameSetting.LevelTimer()) return GameSetting.GuestsToLeave();
    return GameSetting.TIME_LEVEL + static_cast<int>(std::ceil(GameSetting.happyHour));  // which stops the clock
}

bool CanSwitchTillOn(int gemsSpent) {
    using enum Booster;
    if (!GameSetting.LevelCoin() || GameSetting.atWork[DoubleCoins] || !GameConstan::Knows(DoubleCoins)) return false;
    return GameConstan::GetBooster(DoubleCoins) > 0 ||
           IAPControler::CanHave(gemsSpent + BoosterPack::Price(DoubleCoins));
}

// The coins or guests that the rest of the evening brings, with help, if the player keeps up the pace.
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
    constexpr int kLastMoment = 3;  // seconds
    if (Verdict::IsPassLevel()) return false;
    if (GameSetting.LevelTimer()) return ToCome() <= kLastMoment;
    if (const auto spare = MayLeave()) return *spare < 0;
    const int missing = GameSetting.STAR1 - Verdict::Reached();
    return ToCome() <= Help() && GameSetting.STAR1 * ToCome() < missing * GameSetting.planned;
}

bool Reach::CanStillWin(int gems, bool isForMore, int gemsForMore) {
    if (!IAPControler::CanHave(gems)) return false;
    if (gems <= 0) return true;  // free help may be taken as often as needed
    const bool bringsMore = isForMore || CallsForMore();
    const bool isOpen = 2 * ToCome() > GameSetting.planned;              // nobody can tell yet
    if (bringsMore && !isOpen && Verdict::Reached() == 0) return false;  // so few guests more are no help
    if (const auto spare = MayLeave()) return *spare + kMoreCustomers >= 0;
    // More guests or seconds must be enough by themselves. After a second chance, which brings none, the player may buy
    // some as well, if there are gems left for them.
    const int times = bringsMore || IAPControler::CanHave(gems + gemsForMore) ? 1 : 0;
    return isOpen ||
           static_cast<float>(Verdict::Reached()) + StillToReach(kLucky, times) >=
               static_cast<float>(GameSetting.STAR1) ||
           CallsForTill(gems, times);
}

std::optional<int> Reach::MayLeave() {
    if (GameSetting.LevelCoin() || GameSetting.LevelTimer()) return {};
    return GameSetting.Current_Cus + GameSetting.GuestsToLeave() - GameSetting.STAR1;
}

bool Reach::IsEverybodyServed() {
    if (GameSetting.LevelTimer() || GameSetting.GuestsToCome() > 0) return false;
    return std::ranges::none_of(GameManage::instance->door.Guests(), [](const Ref<PlayerController>& customer) {
        return customer && customer->IsToBeServed();
    });
}
