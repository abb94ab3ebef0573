/*
 * Adds to the counts of the running level: combos and foods by their type, boosters by the kind of
 * change.
 */
#include "core/state/SupportTracking.h"

void SupportTracking::CountCombo(COMBO_TYPE type) { ++::SupportTracking.combos.at(static_cast<std::size_t>(type)); }

void SupportTracking::CountIdFoodByType(ID_FOOD_TYPE type, int idFood) {
    // Id 0 stands for no food. Endless levels leave foods uncounted, though combos and boosters
    // still count there.
    if (idFood == 0 || GameSetting.isEndlessLv) return;
    ++::SupportTracking.foods.at(static_cast<std::size_t>(type))[idFood];
}

void SupportTracking::BoostChange(BOOST_CHANCE_TYPE boostChangeType, Booster booster, int valueChange) {
    ::SupportTracking.boosts.at(static_cast<std::size_t>(boostChangeType))[booster] += valueChange;
}
