// Who is about to spend a great many gems with one tap is asked whether that was meant.
#pragma once

#include <functional>
#include <string_view>

void AskIfDear(int gems, std::string_view what, std::function<void()> buy);
