// The picture of each daily goal and achievement, and a small mark beside it where several share one.
#pragma once

#include <string>
#include <string_view>

#include "core/rules/AchievementType.h"
#include "core/rules/DailyType.h"

class Object;

struct Emblem {
    std::string icon;
    std::string_view mark = {};

    static Emblem Of(DailyType goal);
    static Emblem Of(AchievementType achievement);

    void ShowOn(Object& drawn) const;  // shows the emblem in the parts "Icon" and "Mark" of the drawing
};

// Shows an achievement's cup, in the metal of the tier that is being worked for.
void ShowCup(Object& cup, AchievementType achievement, int levelDone);
