#include "level/BrokenRule.h"

#include <fmt/format.h>

#include "core/state/GameSetting.h"
#include "ui/localisation/LocalizationText.h"

const LevelRule* BrokenRule::Find() {
    for (const LevelRule* rule : {&GoalTypes::NoBurn, &GoalTypes::NoTrash, &GoalTypes::NoLeaving})
        if (rule->broken == GameSetting.typeError) return rule;
    return nullptr;
}

std::string BrokenRule::TillClosing(const LevelRule& rule) {
    return LocalizationText::GetText(fmt::format("{}-till-closing", rule.picture));
}

std::string BrokenRule::TillClosing(const GoalType& goal) {
    if (!goal.firstRule) return {};
    return goal.secondRule ? LocalizationText::GetText("both-rules-till-closing") : TillClosing(*goal.firstRule);
}
