#include "Thrift.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

#include "Finger.h"
#include "boosters/BuyBoostIap.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Payment.h"
#include "core/wallet/SupportEndless.h"
#include "endless/PopupGoalEndless.h"
#include "level/GameManage.h"
#include "level/SecondChance.h"
#include "map/LevelScreen.h"
#include "store/BoosterPacks.h"

namespace {
constexpr int kLossesBeforePaying = 3;
constexpr int kForBoosters = 100;    // gems that are kept back for boosters
constexpr int kForDoubleCoins = 50;  // gems that are kept back for double coins
constexpr int kPlenty = 230;

// Double coins are what wins an evening. For other help one pays after several losses, or while enough is left for
// them.
bool IsWithinMeans(Booster booster, int losses) {
    const bool isWorthIt = booster == Booster::DoubleCoins || losses >= kLossesBeforePaying;
    return GameConstan::GetBooster(booster) > 0 ||
           BoosterPack::Price(booster) + (isWorthIt ? 0 : kForDoubleCoins) <= GameConstan::GetGem();
}
}  // namespace

int PriceOn(const Object& button) {
    int price = 0;
    ForAllSeen(button, [&price](const Object& thing) {
        const Text* text = thing.Get<Text>();
        const std::string shown = text ? text->Shown() : "";
        if (const std::size_t digit = shown.find_first_of("123456789"); digit != std::string::npos)
            price = std::max(price, std::atoi(shown.c_str() + digit));
    });
    return price;
}

PreLevelBoost* BoosterWithinMeans(const LevelScreen& screen, int losses) {
    for (const Ref<PreLevelBoost>& booster : screen.boosters) {
        const bool isAdvised = screen.boost_recoment == booster->kind.id && !booster->imageLock->IsActive();
        if (isAdvised && IsWithinMeans(booster->kind.id, losses)) return booster.Get();
    }
    return nullptr;
}

bool IsWorthPaying(const Object& button, int losses) {
    if (button.name == "buttonBuy" && !IsPartOf<BuyBoostIap>(button)) return false;  // a button of the store
    int price = PriceOn(button);
    if (price == 0) return true;
    // The offer to play on says what that costs in all, and whether it can win.
    if (const auto* help = button.GetAbove<SecondChance>())
        price = help->toWin.value_or(std::numeric_limits<int>::max());
    if (price > GameConstan::GetGem()) return false;
    if (IsPartOf<BuyBoostIap>(button) || IsPartOf<PopupGoalEndless>(button)) return true;
    return GameManage::instance && (losses >= kLossesBeforePaying || HasGemsToSpare(price + kPlenty));
}

bool HasGemsToSpare(int price) { return GameConstan::GetGem() >= price + kForBoosters; }

bool HasTicketsFor(int nights) {
    return SupportEndless::GetTicketEndless() >= nights || HasGemsToSpare(GameSetting.priceBuyX1);
}

bool IsPayable(int coins, int gems) {
    const Payment payment = Payment::For(coins, gems);
    const bool isWorthIt = coins - payment.coins <= kSmallChange && HasGemsToSpare(payment.gems);
    return payment.isCovered && (payment.gems == 0 || isWorthIt);
}
