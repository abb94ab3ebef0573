// The thanks for something small: one kind of thing, and how many.
#pragma once

#include <string_view>

#include "ui/popups/Popup.h"

class SmallReward : public Popup {
protected:
    void Show(std::string_view icon, int number);
};
