// Says in these words how many stars are still missing ({0}) for which restaurant ({1}). Empty: no stars are missing.
#pragma once

#include "core/streets/PlayersWay.h"
#include "ui/localisation/LocalizationText.h"

inline std::string StarsToGo(std::string_view words) {
    const PlayersWay::Gate gate = PlayersWay::NextGate();
    if (gate.stars <= 0) return {};
    return LocalizationText::Format(words, gate.stars, LocalizationText::GetText(gate.restaurant->name));
}
