#include "endless/RoundPrizes.h"

#include <fmt/format.h>

#include "core/wallet/SupportEndless.h"
#include "ui/popups/Goods.h"
#include "ui/popups/Parts.h"

namespace {
// The icon of a good that this round pays and the one before doesn't, or else of a good that this round pays more of.
// Empty: this round pays no more.
std::string_view WhatIsAdded(const ModelReward& before, const ModelReward& reward) {
    std::string_view first, more;
    for (const auto& [good, icon] : kGoods) {
        if (reward[good] <= before[good]) continue;
        if (before[good] == 0) first = icon;
        else if (more.empty()) more = icon;
    }
    return first.empty() ? more : first;
}
}  // namespace

// The last round keeps the chest that is drawn there: it adds a share of the score.
void RoundPrizes::Show(Object& row) {
    for (const auto& [i, round] : row.Numbered("Round")) {
        if (i + 1 == SupportEndless::kLastStage) break;
        const auto stage = static_cast<std::size_t>(i);
        const ModelReward& reward = SupportEndless::chosen->List_Reward.at(stage);
        const std::string_view icon =
            WhatIsAdded(i > 0 ? SupportEndless::chosen->List_Reward.at(stage - 1) : ModelReward(), reward);
        Object& prize = round.get()["Prize"];
        prize.Show(!icon.empty());
        if (!icon.empty()) Drawn(prize)->Show(fmt::format("interface/icons/{}", icon));
    }
}
