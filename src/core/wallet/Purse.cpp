#include "core/wallet/Purse.h"

#include <algorithm>

#include "core/screen/Lacks.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"

namespace {
using enum EVENT_NAME;

// The purchases that say at once that gems can't be had without a network. All others lead to the store, which says so
// itself.
constexpr EVENT_NAME kAsksForNetwork[] = {BUY_NSC, BUY_SPIN_AGAIN, UPGRADE_LOLLIPOP_TRUCK};

void ShowWayToStore(EVENT_NAME reason) {
    if (std::ranges::count(kAsksForNetwork, reason) && SkeletonIRVExample::IsStoreCutOff()) PlayerLacks(Lacks::Network);
    else PlayerLacks(Lacks::Gems);
}
}  // namespace

bool Purse::Pay(int gems, EVENT_NAME reason, std::string_view what, std::optional<BUY_LOCATION> where) {
    if (gems <= 0) return true;
    if (GameConstan::GetGem() < gems) {
        ShowWayToStore(reason);
        return false;
    }
    GameConstan::AddGem(-gems, true);
    changed(-gems, reason, what, where);
    return true;
}

void Purse::Give(int gems, EVENT_NAME reason, std::string_view what) {
    if (gems <= 0) return;
    GameConstan::AddGem(gems, true);
    changed(gems, reason, what, {});
}
