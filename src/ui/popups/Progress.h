// What the boot and the loading screen show alike: how far the game has come, and a tip for the player.
#pragma once

#include "engine/stage/Object.h"

class Text;

void ShowProgress(const Ref<Object>& bar, const Ref<Text>& percent, float part);
void ShowTip(const Ref<Text>& text);
