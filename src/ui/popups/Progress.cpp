#include "ui/popups/Progress.h"

#include <algorithm>
#include <set>
#include <string>
#include <vector>

#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Graphic.h"
#include "engine/store/Chance.h"
#include "engine/text/Text.h"
#include "ui/localisation/LocalizationText.h"

namespace {
constexpr int kFirst = 2, kLast = 30;

// These tips speak of things that come with a level, and wait for it. All others are told from the start.
constexpr struct Met {
    int tip, levelOpen;
} kMetLater[] = {
    {2, 2},   {23, 2},  {24, 2},   // tips, large orders, the soda machine
    {7, 3},   {8, 3},   {9, 3},    // patience, the bin, what burns
    {3, 4},                        // combos
    {18, 5},  {19, 5},  {20, 5},   // hearts, the wheel, the weekend
    {5, 6},   {6, 6},   {25, 6},   // upgrades, the happy team
    {10, 8},  {11, 8},             // decoration
    {14, 9},  {17, 9},             // lollipops and their van
    {16, 11}, {21, 15}, {15, 16},  // happy hour, hot levels, the picnic basket
    {12, 16}, {22, 17},            // more stars, the night shift
    {13, 5},                       // the next restaurant
    {30, 6},                       // the tip to go to bed: not on the first few evenings
};

constexpr int kNextRestaurant = 13;

std::string TipKey(int tip) { return "TipText" + std::to_string(tip); }

std::vector<int> TipsFor(int levelOpen) {
    std::vector<int> tips;
    for (int tip = kFirst; tip <= kLast; ++tip) {
        const auto* met = std::ranges::find(kMetLater, tip, &Met::tip);
        if (met == std::end(kMetLater) || met->levelOpen <= levelOpen) tips.push_back(tip);
    }
    if (!PlayersWay::NextGate().restaurant) std::erase(tips, kNextRestaurant);
    return tips;
}

// Each tip is told once before the first comes again. What there is to look forward to leads.
int NextTip() {
    static std::set<int> told;
    std::vector<int> tips = TipsFor(GameConstan::GetLevelOpen());
    if (std::ranges::includes(told, tips)) told.clear();
    std::erase_if(tips, [](int tip) { return told.contains(tip); });
    const bool leads = std::ranges::find(tips, kNextRestaurant) != tips.end();
    return *told.insert(leads ? kNextRestaurant : Chance::Pick(tips)).first;
}
}  // namespace

void ShowProgress(const Ref<Object>& bar, const Ref<Text>& percent, float part) {
    if (Graphic* fill = bar ? bar->Picture() : nullptr) fill->fill = part;
    if (percent) percent->Show(std::to_string(static_cast<int>(part * 100)) + "%");
}

std::string StarsToGo(std::string_view words) {
    const PlayersWay::Gate gate = PlayersWay::NextGate();
    if (gate.stars <= 0) return {};
    return LocalizationText::Format(words, gate.stars, LocalizationText::GetText(gate.restaurant->name));
}

void ShowTip(const Ref<Text>& text) {
    if (!text) return;
    const int tip = NextTip();
    if (tip != kNextRestaurant) return text->Show(LocalizationText::GetText(TipKey(tip)));
    const Restaurant& next = *PlayersWay::NextGate().restaurant;
    text->Show(LocalizationText::Format(TipKey(tip), LocalizationText::GetText(next.name), Street::Of(next).stars));
}
