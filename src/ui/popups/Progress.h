// Shows a progress bar and a tip, on the boot screen as on the loading screen.
#pragma once

#include "engine/stage/Object.h"

class Text;

void ShowProgress(const Ref<Object>& bar, const Ref<Text>& percent, float part);
void ShowTip(const Ref<Text>& text);
