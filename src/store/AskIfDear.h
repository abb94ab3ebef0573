// Before a tap spends a great many gems, the player is asked whether it was meant.
#pragma once

#include <functional>
#include <string_view>

void AskIfDear(int gems, std::string_view what, std::function<void()> buy);
