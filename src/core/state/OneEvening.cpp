#include "core/state/OneEvening.h"

#include <algorithm>
#include <cmath>

bool OneEvening::IsNearMiss() const { return 100 * Reached() >= 85 * STAR1; }

bool OneEvening::IsClosing() const {
    constexpr int kLastSeconds = 10;
    if (IsDecided()) return false;  // the evening is decided, and nobody has to hurry any more
    return LevelTimer() ? TIME_LEVEL <= kLastSeconds : GuestsToCome() <= 0;
}

std::optional<int> OneEvening::MayLeave() const {
    if (LevelCoin() || LevelTimer()) return {};
    return Current_Cus + GuestsToLeave() - STAR1;
}

int OneEvening::Help() const {
    constexpr int kMoreCustomers = 3, kMoreSeconds = 30;
    return LevelTimer() ? kMoreSeconds : kMoreCustomers;
}

bool OneEvening::IsOnlyHelpLeft() const {
    const int help = lengthWithHelp - LengthAtOpening();
    return help > 0 && (LevelTimer() ? TIME_LEVEL : GuestsToLeave()) <= help;
}

int OneEvening::ToCome() const {
    constexpr int kLastMoment = 3;  // seconds, in which nobody is served any more
    if (!LevelTimer()) return GuestsToLeave();
    const int left = TIME_LEVEL + static_cast<int>(std::ceil(happyHour));  // happy hour stops the clock
    return left > kLastMoment ? left : 0;
}

std::optional<int> OneEvening::TimesToHelp(float more) const {
    const auto purchases = [this](float lacking) {
        return std::max(static_cast<int>(std::ceil(lacking / static_cast<float>(Help()))), 0);
    };
    if (const auto mayLeave = MayLeave()) return purchases(static_cast<float>(-*mayLeave));  // everybody counts
    const auto missing = static_cast<float>(STAR1 - Reached());
    const bool isOpen = 2 * ToCome() > lengthWithHelp;  // more than half is left, so nobody can tell yet
    if (missing <= 0 || isOpen) return 0;
    constexpr float kUsual = 1.2f;  // those who still come bring a little more than the others did
    const float each =
        more * kUsual * static_cast<float>(Reached()) / static_cast<float>(std::max(lengthWithHelp - ToCome(), 1));
    if (missing > each * static_cast<float>(lengthWithHelp)) return {};
    return purchases(missing / each - static_cast<float>(ToCome()));
}
