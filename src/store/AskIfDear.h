// Who is about to spend a great many gems with one tap is asked whether that was meant.
#pragma once

#include <functional>

void AskIfDear(int gems, std::function<void()> buy);
