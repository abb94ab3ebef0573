// The mail that a player writes to the makers: it begins with what they need to know about the game and the device.
#pragma once

#include <string>

std::string SupportMail();  // a link that opens it
