// Everybody speaks in a voice of their own: a skipper low, a girl with plaits high.
#pragma once

#include <string_view>

float VoiceOf(std::string_view guest);  // as a pitch, by the name of the figure
