#include "online/ModelConfigSync.h"

#include <set>

#include "core/storage/PreferenceKeys.h"

namespace {
std::vector<ModelItemConfig> RowsOfThisGame() {
    std::vector<ModelItemConfig> rows;
    for (const auto& [key, known] : PreferenceKeys::All()) {
        if (known.home != PreferenceKey::Travels) continue;
        const bool isPaidFor = key.starts_with("DayBuyVip") || key.starts_with("com.brennic.tavolin.vip");
        rows.push_back({.key = key,
                        .code = key,
                        .value_type = static_cast<int>(known.first.index()),
                        .cate_type = isPaidFor ? ModelConfigSync::kMerged : 1});
    }
    return rows;
}

std::vector<ModelItemConfig> FirstOfEach(const std::vector<ModelItemConfig>& rows, std::string ModelItemConfig::*name) {
    std::vector<ModelItemConfig> firsts;
    std::set<std::string_view> seen;
    for (const ModelItemConfig& row : rows)
        if (seen.insert(row.*name).second) firsts.push_back(row);
    return firsts;
}
}  // namespace

ModelConfigSync::ModelConfigSync() : ModelConfigSync(RowsOfThisGame()) {}

ModelConfigSync::ModelConfigSync(const std::vector<ModelItemConfig>& rows)
    : listModelItemConfigByKey(FirstOfEach(rows, &ModelItemConfig::key)),
      listModelItemConfigByCode(FirstOfEach(rows, &ModelItemConfig::code)) {}
