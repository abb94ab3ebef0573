// What is explained in a night shift: how it goes, the star guest, and the festive one.
#pragma once

#include "lessons/Hint.h"

class TutorialEndless final : public Hint<TutorialEndless> {
public:
    static constexpr std::string_view kKey = "TutorialEndless";

    TutorialEndless();
};

class TutorialVipEndless final : public Hint<TutorialVipEndless> {
public:
    static constexpr std::string_view kKey = "TutorialVipEndless";

    TutorialVipEndless();

    bool LetsPansSizzle() const override { return true; }
};

class TutorialNoel final : public Hint<TutorialNoel> {
public:
    static constexpr std::string_view kKey = "TutorialNoel";

    TutorialNoel();

    bool LetsPansSizzle() const override { return true; }
};

void TeachAtNight(Component& run);  // as long as `run` lives
