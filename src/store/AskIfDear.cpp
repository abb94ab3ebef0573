#include "store/AskIfDear.h"

#include "core/screen/SceneHandle.h"
#include "core/wallet/GameConstan.h"
#include "store/UIPopupNotEnough.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Notice.h"

void AskIfDear(int gems, std::string_view what, std::function<void()> buy) {
    constexpr int kDear = 100;
    const bool leadsToStore = gems > GameConstan::GetGem();  // and asks about that
    if (gems < kDear || leadsToStore || !SceneHandle::live) return buy();
    AskFirst(LocalizationText::Format("dear-question", gems, what), std::move(buy));
}

void AskIfShortOrDear(UIPopupNotEnough& ifShort, int coins, int gems, std::string_view what,
                      std::function<void(const Payment&)> buy) {
    const auto pay = [coins, gems, act = std::move(buy)] { act(Payment::For(coins, gems)); };
    const Payment payment = Payment::For(coins, gems);
    if (!payment.isShort) return AskIfDear(gems, what, pay);
    ifShort.onSetData(coins, payment.gems);
    ifShort.object.Show();
    ifShort.onSetEvent(pay);
}
