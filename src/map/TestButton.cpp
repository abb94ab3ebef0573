/*
 * Writes one star count to a whole range of levels and then has the map, if it is there, load them
 * afresh.
 */
#include "map/TestButton.h"

#include <algorithm>

#include "core/support/NumberIn.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/stage/Object.h"
#include "map/LoadData.h"
#include "ui/effects/Tie.h"

TestButton::TestButton() {
    Tie(object["btnRange"], [this] { SetLine1(); });
}

void TestButton::SetLine1() {
    if (!input1 || !input2 || !input3) return;
    const auto first = NumberIn(input1->text);
    const auto last = NumberIn(input2->text);
    const auto stars = NumberIn(input3->text);
    // Nothing is written unless all three fields hold numbers and the stars lie between 0 and
    // kMost.
    if (!first || !last || !stars || *stars < 0 || *stars > LevelStars::kMost) return;
    // The range is cut to open levels: with 12 open, 0 to 99 sets levels 1 to 12.
    for (int level = std::max(*first, 1); level <= std::min(*last, GameConstan::GetLevelOpen()); ++level)
        LevelStars::Set(level, *stars);
    if (LoadData::instance) LoadData::instance->LoadShowLevel();
}
