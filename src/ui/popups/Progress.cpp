#include "ui/popups/Progress.h"

#include <algorithm>
#include <set>
#include <string>
#include <vector>

#include "core/rules/Openings.h"
#include "core/state/Remembered.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Graphic.h"
#include "engine/store/Chance.h"
#include "engine/text/Text.h"
#include "ui/localisation/LocalizationText.h"

namespace {
constexpr int kFirst = 2, kLast = 30;

// Tips about something that a level brings are shown once that level is won, all others from the start.
// clang-format off
constexpr struct Met {
    int tip;
    Opening with;
} kMetLater[] = {
    {2, 1}, {23, 1}, {24, 1},   // tips, large orders, the soda machine
    {7, 2}, {8, 2}, {9, 2},     // patience, the bin, what burns
    {3, 3},                     // combos
    {18, 4}, {19, 4}, {20, 4},  // hearts, the wheel, the weekend
    {13, 4},                    // the next restaurant
    {25, 5},                    // the happy team
    {30, 5},                    // the tip to go to bed: not on the first few evenings
    {21, 14}, {12, 15},         // hot levels, more stars
    {5, Feature::Upgrades}, {6, Feature::Upgrades},
    {10, Feature::Decoration}, {11, Feature::Decoration},
    {14, Booster::Lollipop}, {17, Booster::Lollipop}, {16, Booster::HappyHour}, {15, Booster::Groceries},
    {22, Feature::NightShift},
};
// clang-format on

constexpr int kNextRestaurant = 13;

std::string TipKey(int tip) { return "TipText" + std::to_string(tip); }

std::vector<int> TipsFor(int levelOpen) {
    std::vector<int> tips;
    for (int tip = kFirst; tip <= kLast; ++tip) {
        const auto* met = std::ranges::find(kMetLater, tip, &Met::tip);
        if (met == std::end(kMetLater) || met->with.level < levelOpen) tips.push_back(tip);
    }
    if (!PlayersWay::NextGate().restaurant) std::erase(tips, kNextRestaurant);
    return tips;
}

// The next tip. All tips are shown before one is repeated, and those about the near future come first.
int NextTip() {
    static Remembered<std::set<int>> told;
    std::vector<int> tips = TipsFor(GameConstan::GetLevelOpen());
    if (std::ranges::includes(*told, tips)) told->clear();
    std::erase_if(tips, [](int tip) { return told->contains(tip); });
    const bool leads = std::ranges::find(tips, kNextRestaurant) != tips.end();
    return *told->insert(leads ? kNextRestaurant : Chance::Pick(tips)).first;
}
}  // namespace

void ShowProgress(const Ref<Object>& bar, const Ref<Text>& percent, float part) {
    if (Graphic* fill = bar ? bar->Picture() : nullptr) fill->fill = part;
    if (percent) percent->Show(std::to_string(static_cast<int>(part * 100)) + "%");
}

void ShowTip(const Ref<Text>& text) {
    if (!text) return;
    const int tip = NextTip();
    if (tip != kNextRestaurant) return text->Show(LocalizationText::GetText(TipKey(tip)));
    const Restaurant& next = *PlayersWay::NextGate().restaurant;
    text->Show(LocalizationText::Format(TipKey(tip), LocalizationText::GetText(next.name), Street::Of(next).stars));
}
