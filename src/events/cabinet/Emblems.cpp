#include "events/cabinet/Emblems.h"

#include <algorithm>
#include <array>
#include <vector>

#include "core/rules/Deeds.h"
#include "core/streets/Streets.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "events/goals/AchievementData.h"
#include "events/goals/DailyData.h"

namespace {
constexpr std::string_view kNight = "events/moon";
constexpr std::string_view kStar = "interface/icons/star";
constexpr std::string_view kAll = "interface/icons/medal";

const struct {
    std::string_view icon;
    std::vector<int> goals;
    std::vector<int> achievements;
} kIcons[] = {
    {"interface/icons/no-burn", {}, {1}},
    {"interface/icons/double-coins", {1, 10, 19}, {2}},
    {"interface/icons/fast-cooking", {25}, {3}},
    {"interface/icons/lollipop", {17}, {4, 52}},
    {"interface/icons/happy-hour", {16}, {5}},
    {"interface/icons/groceries", {24}, {6}},
    {"events/topping", {2, 11, 20}, {7}},
    {"interface/icons/no-burning", {}, {8}},
    {"interface/icons/customer-waiting", {4, 13, 22}, {9}},
    {"interface/icons/hot", {27, 38, 49}, {10}},
    {"interface/icons/level", {5, 6, 14, 15, 23, 26, 28, 39, 50}, {11, 51}},
    {kStar, {}, {12}},
    {"interface/icons/coin", {9, 18}, {13}},
    {"events/video", {8}, {14}},
    {"interface/emblems/update", {3, 12}, {15, 16}},
    {"interface/icons/decoration", {21}, {17, 18}},
    {"events/smile", {7}, {19}},
    {"events/shop", {}, {20}},
    {"interface/icons/tip", {}, {37}},
    {"interface/icons/ticket", {}, {50}},
    {"map/parts/emblem-burger", {}, {22, 53}},
    {"map/parts/emblem-cake", {}, {24, 54}},
    {"map/parts/emblem-sushi", {}, {26, 55}},
    {"map/parts/emblem-mexican", {}, {28, 56}},
    {"map/parts/emblem-donut", {}, {30, 57}},
    {"map/parts/emblem-deli", {}, {32, 58}},
    {"map/parts/emblem-pizza", {}, {34, 59}},
    {"map/parts/emblem-seafood", {}, {36, 60}},
    {"map/parts/emblem-icecream", {}, {39, 40, 61}},
};

std::string IconOf(int shop) { return Street::Of(RestaurantInShop(shop)).Emblem(); }
bool IsForNight(const Counted* counted) { return counted && counted->where == Counted::AtNight; }
}  // namespace

Emblem Emblem::Of(DailyType goal) {
    if (const int shop = DailyData::ShopOf(goal)) return {IconOf(shop), kNight};
    for (const auto& one : kIcons)
        if (std::ranges::count(one.goals, static_cast<int>(goal)))
            return {std::string(one.icon), IsForNight(Deeds::ForGoal(static_cast<int>(goal))) ? kNight : ""};
    return {std::string(kStar)};
}

Emblem Emblem::Of(AchievementType achievement) {
    using enum AchievementType;
    if (const int shop = AchievementData::StarsOfShop(achievement)) return {IconOf(shop), kStar};
    if (const int shop = AchievementData::TiersOfShop(achievement)) return {IconOf(shop), kAll};
    const int number = static_cast<int>(achievement) + 1;
    const std::string_view mark = IsForNight(Deeds::ForTrophy(number))                                    ? kNight
                                  : achievement == KitchensFinished || achievement == DiningRoomsFinished ? kAll
                                                                                                          : "";
    for (const auto& one : kIcons)
        if (std::ranges::count(one.achievements, number)) return {std::string(one.icon), mark};
    return {std::string(kStar)};
}

void Emblem::ShowOn(Object& drawn) const {
    drawn["Icon"].GetOrAdd<Image>().Show(icon);
    drawn["Mark"].Show(!mark.empty());
    if (!mark.empty()) drawn["Mark"].GetOrAdd<Image>().Show(mark);
}

void ShowCup(Object& cup, AchievementType achievement, int levelDone) {
    static constexpr std::array kMetals = {"events/cup", "events/cup-silver", "events/cup-gold",
                                           "events/cup-gold-wreath"};
    cup.GetOrAdd<Image>().Show(kMetals[std::clamp(levelDone, 0, 3)]);
    Emblem::Of(achievement).ShowOn(cup);
}
