// A message to all players from the settings list, with a link. The start of this build doesn't stop for it.
#pragma once

#include <functional>

struct CustomPopup {
    static bool NeedCustomerPopup();
    static void OnShowCustomerPopup(const std::function<void()>& goOn);
};
