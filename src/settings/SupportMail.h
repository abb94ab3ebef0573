// The mail that a player writes to the makers: it begins with what they need to know about the game and the device.
#pragma once

#include <string>

#include "core/storage/Stored.h"

// By this code the makers can send a present to a device that tells nobody its own number.
inline Stored<std::string> presentCode{"KeyPromocode", PreferenceKey::Device};
void MakePresentCode();  // makes a code for a device that has none

std::string SupportMail();  // a link that opens the mail
