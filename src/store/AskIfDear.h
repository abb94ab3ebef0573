// Before a tap spends a great many gems, the player is asked whether it was meant.
#pragma once

#include <functional>
#include <string_view>

#include "core/wallet/Payment.h"

class UIPopupNotEnough;

void AskIfDear(int gems, std::string_view what, std::function<void()> buy);

// Asks before a tap spends coins, or a great many gems in their place. If there are too few coins, ifShort asks whether
// gems may stand in for them. The purse may change meanwhile, so buy gets what is to be paid when the player agrees.
void AskIfShortOrDear(UIPopupNotEnough& ifShort, int coins, const std::function<Payment()>& fromPurse,
                      std::string_view what, std::function<void(const Payment&)> buy);
