/*
 * Stands between a tap and a purchase, which runs at once, after a question, or after ifShort has
 * been agreed to.
 */
#include "store/AskIfDear.h"

#include "core/screen/SceneHandle.h"
#include "core/wallet/GameConstan.h"
#include "store/UIPopupNotEnough.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Notice.h"

void AskIfDear(int gems, std::string_view what, std::function<void()> buy) {
    constexpr int kDear = 100;
    const bool leadsToStore = gems > GameConstan::GetGem();  // the way to the store asks by itself
    // A price of 99 is bought at once, while 100 is asked about if the player has that many gems.
    // Without a live scene the purchase also goes straight through.
    if (gems < kDear || leadsToStore || !SceneHandle::live) return buy();
    AskFirst(LocalizationText::Format("dear-question", gems, what), std::move(buy));
}

void AskIfShortOrDear(UIPopupNotEnough& ifShort, int coins, const std::function<Payment()>& fromPurse,
                      std::string_view what, std::function<void(const Payment&)> buy) {
    // May run long after this function has returned, so it keeps its own copy of fromPurse and
    // takes over buy.
    const auto pay = [fromPurse, act = std::move(buy)] { act(fromPurse()); };
    const Payment payment = fromPurse();
    if (!payment.isShort) return AskIfDear(payment.gems, what, pay);
    ifShort.onSetData(coins, payment.gems);
    ifShort.object.Show();
    ifShort.onSetEvent(pay);
}
