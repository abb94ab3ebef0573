// A letter from the makers of the game.
#pragma once

#include <string>

#include "core/rules/GiftData.h"

struct EmailData {
    int id = 0;
    std::string title = {};
    std::string content = {};
    std::string gift = {};  // JSON, with the names of GiftData
    bool isForced = false;  // the player's values are set to those of the gift
    GiftData giftData = {};

    void ParseGiftData();  // reads the gift; a text with any fault gives nothing
};
