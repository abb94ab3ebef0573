// Popups that can't be met on a short walk through the game, each over the town: tavolin --scene popup/chest
#pragma once

void RegisterTryOuts();
