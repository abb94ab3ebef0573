// A length of time in the player's language, as short as can be: "1h30m", "1 ч 30 мин".
#pragma once

#include "core/wallet/GameUtils.h"
#include "ui/localisation/LocalizationText.h"

inline std::string ShortTime(int seconds) {
    const auto words = LocalizationText::GetText;
    return GameUtils::FormatTextInfiniteHeart(seconds,
                                              {words("hours-short"), words("minutes-short"), words("seconds-short")});
}
