/*
 * Compares the recorded error with the three rules to name the one that ended play, and picks the
 * reminder of what may not happen till closing.
 */
#include "level/BrokenRule.h"

#include <fmt/format.h>

#include "core/state/GameSetting.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// Whether the player can still break this rule. With the booster against burning, nothing can burn.
bool CanBeBroken(const LevelRule* rule) {
    // Rules are told apart by their address: a copy of NoBurn would count as breakable even with
    // the booster at work.
    return rule && !(rule == &GoalTypes::NoBurn && GameSetting.atWork[Booster::NoBurning]);
}
}  // namespace

const LevelRule* BrokenRule::Find() {
    for (const LevelRule* rule : {&GoalTypes::NoBurn, &GoalTypes::NoTrash, &GoalTypes::NoLeaving})
        if (rule->broken == GameSetting.typeError) return rule;
    return nullptr;
}

std::string BrokenRule::TillClosing(const LevelRule& rule) {
    return LocalizationText::GetText(fmt::format("{}-till-closing", rule.picture));
}

// Two breakable rules share one text. With NoBurn and NoTrash and the booster at work, only
// NoTrash is left, so its own text is shown.
std::string BrokenRule::TillClosing(const GoalType& goal) {
    const LevelRule* first = CanBeBroken(goal.firstRule) ? goal.firstRule : nullptr;
    const LevelRule* second = CanBeBroken(goal.secondRule) ? goal.secondRule : nullptr;
    if (first && second) return LocalizationText::GetText("both-rules-till-closing");
    if (!first && !second) return {};
    return TillClosing(first ? *first : *second);
}
