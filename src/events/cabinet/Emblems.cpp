#include "events/cabinet/Emblems.h"

#include <algorithm>
#include <array>

#include "core/rules/Deeds.h"
#include "core/streets/Streets.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"

namespace {
constexpr std::string_view kNight = "events/moon";
constexpr std::string_view kStar = "interface/icons/star";
constexpr std::string_view kAll = "interface/icons/medal";

std::string_view IconOf(Deed deed) {
    switch (deed) {
        case Deed::ServeGuest:
        case Deed::WinByGuests: return "interface/icons/customer-waiting";
        case Deed::ServeTopping: return "events/topping";
        case Deed::WinLevel:
        case Deed::WinInADay:
        case Deed::ReachRound: return "interface/icons/level";
        case Deed::WinInARow: return "interface/icons/hot";
        case Deed::WinUnburnt: return "interface/icons/no-burning";
        case Deed::EarnCoins: return "interface/icons/coin";
        case Deed::UseBooster: return "interface/icons/double-coins";
        case Deed::BuyUpgrade:
        case Deed::PayForUpgrades:
        case Deed::FinishKitchens: return "interface/emblems/update";
        case Deed::Decorate:
        case Deed::FinishDiningRooms: return "interface/icons/decoration";
        case Deed::PleaseStaff:
        case Deed::PleaseStaffAllDay: return "events/smile";
        case Deed::WatchVideo: return "events/video";
        case Deed::BuyForMoney: return "events/shop";
        case Deed::EmptyJar: return "interface/icons/tip";
        case Deed::BeginNight: return "interface/icons/ticket";
        default: return kStar;
    }
}

std::string_view MarkOf(const Counted& counted) {
    if (counted.where == Counted::AtNight) return kNight;
    if (counted.deed == Deed::CollectStars && counted.kitchen) return kStar;
    const Deed all[] = {Deed::MasterLevels, Deed::FinishKitchens, Deed::FinishDiningRooms};
    return std::ranges::count(all, counted.deed) > 0 ? kAll : "";
}

Emblem EmblemOf(const Counted* counted, const BoosterRow* booster) {
    if (booster) return {booster->Icon()};
    if (!counted) return {std::string(kStar)};
    return {counted->kitchen ? Street::Of(RestaurantOf(counted->kitchen)).Emblem() : std::string(IconOf(counted->deed)),
            MarkOf(*counted)};
}
}  // namespace

Emblem Emblem::Of(DailyType goal) {
    const int number = static_cast<int>(goal);
    return EmblemOf(Deeds::ForGoal(number), Deeds::BoosterOf(number, &BoosterRow::goal));
}

Emblem Emblem::Of(AchievementType achievement) {
    const int number = static_cast<int>(achievement);
    return EmblemOf(Deeds::ForTrophy(number), Deeds::BoosterOf(number, &BoosterRow::trophy));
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
