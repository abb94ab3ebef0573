/*
 * Shows a reward as a grid of items, one for each good with an amount above zero, in the order of
 * kGoods. LayOutGoods empties the place, works out the grid and sets the positions; AddGood builds
 * each item from a drawing.
 */
#include "ui/popups/GoodsTray.h"

#include <algorithm>

#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/localisation/ShortTime.h"

namespace {
constexpr int kInRow = 6;
constexpr float kPackedHigh = 84;  // the height of a packed row, with air around it; more height makes goods larger

// Counts in steps from the centre: three items stand at -1, 0 and 1, two at -0.5 and 0.5.
float FromMiddle(int one, int of) { return static_cast<float>(one) - static_cast<float>(of - 1) / 2; }
}  // namespace

int GoodsIn(const ModelReward& reward) {
    // Must count by the same rule as the loop in LayOutGoods, or the rows wouldn't match the
    // items.
    return static_cast<int>(std::ranges::count_if(kGoods, [&](const ShownGood& one) { return reward[one.good] > 0; }));
}

Object& AddGood(Object& place, std::string_view drawing, const ShownGood& good, int amount) {
    Object& item = place.AddChild("Good");
    Drawing::Build(drawing, item);
    item["Icon"].GetOrAdd<Image>().Show(std::string("interface/icons/").append(good.icon));
    // The amount of this good is in seconds, so it is written as a time.
    const bool isTime = good.good == &ModelReward::infiniteHeart;
    item["txtNum"].GetOrAdd<Text>().Show(isTime ? ShortTime(amount) : std::to_string(amount));
    return item;
}

// Lays the goods of a reward on plates if one row is enough, and packs them closely if not.
void LayOutGoods(const ModelReward& reward, Object& place, float high) {
    while (Object* old = place.Child(0)) old->Destroy();
    const int goods = GoodsIn(reward);
    const int rows = CalculateGridConstantRow(goods, kInRow);
    // An empty reward leaves here, before anything is divided by the rows.
    if (rows == 0) return;
    const int inRow = CalculateGridConstantRow(goods, rows);
    // Four in a row stand 136 apart, as 636 / 4 = 159 is more; five stand 636 / 5 = 127.2 apart.
    const Vec2 step{std::min(136.0f, 636.0f / static_cast<float>(inRow)), high / static_cast<float>(rows)};
    for (int i = 0; const ShownGood& good : kGoods) {
        const int amount = reward[good.good];
        if (amount <= 0) continue;
        Object& item = AddGood(place, rows == 1 ? "screens/tray-good" : "screens/tray-good-packed", good, amount);
        // Packed goods grow but don't shrink: two rows in a height of 210 get 105 each, and 105 /
        // 84 = 1.25.
        if (rows > 1) item.scale = Vec2{1, 1} * std::max(1.0f, step.y / kPackedHigh);
        const int row = i / inRow;
        // A shorter last row is centred by its own count: of 7 goods, 4 in a row, the last 3 stand
        // at -1, 0 and 1 steps.
        item.position = {step.x * FromMiddle(i % inRow, std::min(inRow, goods - row * inRow)),
                         -step.y * FromMiddle(row, rows)};
        // Counts only the goods shown, so that those passed over leave no hole.
        ++i;
    }
}
