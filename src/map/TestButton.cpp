#include "map/TestButton.h"

#include <algorithm>
#include <charconv>
#include <optional>

#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Object.h"
#include "map/LoadData.h"

namespace {
std::optional<int> NumberIn(const Ref<InputField>& field) {
    if (!field) return {};
    const std::string& text = field->text;
    int number = 0;
    const auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (fault != std::errc() || end != text.data() + text.size()) return {};
    return number;
}
}  // namespace

void TestButton::SetLine1() {
    const auto first = NumberIn(input1);
    const auto last = NumberIn(input2);
    const auto stars = NumberIn(input3);
    if (!first || !last || !stars || *stars < 0 || *stars > 3) return;
    for (int level = std::max(*first, 1); level <= std::min(*last, GameConstan::GetLevelOpen()); ++level)
        DataSyncUtils::SetInt("LevelUp" + std::to_string(level), *stars);
    if (LoadData::instance) LoadData::instance->LoadShowLevel();
}

void TestButton::Closed() { object.Hide(); }
