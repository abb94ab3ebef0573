// What the boot and the loading screen show alike: how far the game has come, and a tip for the player.
#pragma once

#include <string>
#include <string_view>

#include "engine/stage/Object.h"

class Text;

void ShowProgress(const Ref<Object>& bar, const Ref<Text>& percent, float part);
void ShowTip(const Ref<Text>& text);

// Says in these words how many stars are still missing ({0}) for which restaurant ({1}). Empty: none are
std::string StarsToGo(std::string_view words);
