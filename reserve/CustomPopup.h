// A message to all players from the settings list. It comes up until the player follows its link, and again on every
// new day. The start of this build doesn't stop for it.
#pragma once

#include <functional>

struct CustomPopup {
    static bool NeedCustomerPopup();
    static void OnShowCustomerPopup(const std::function<void()>& goOn);
};
