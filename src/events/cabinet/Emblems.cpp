/*
 * Chooses the picture for a goal or achievement from the deed that it counts. Both kinds are
 * looked up as a Counted and go through EmblemOf, so the same deed looks the same on tickets, cups
 * and alerts.
 */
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

std::string_view MarkOf(const Counted& counted) {
    // The order decides: a night deed gets the moon even if it also collects stars in a kitchen.
    if (counted.where == Counted::AtNight) return kNight;
    if (counted.deed == Deed::CollectStars && counted.kitchen) return kStar;
    const Deed all[] = {Deed::MasterLevels, Deed::FinishKitchens, Deed::FinishDiningRooms};
    return std::ranges::count(all, counted.deed) > 0 ? kAll : "";
}

Emblem EmblemOf(const Counted* counted) {
    if (!counted) return {std::string(kStar)};
    // A booster's icon returns early and so carries no mark. Otherwise a kitchen shows its
    // street's emblem, and a deed without a kitchen its own picture.
    if (counted->booster) return {About(*counted->booster).Icon()};
    return {counted->kitchen ? Street::Of(RestaurantOf(counted->kitchen)).Emblem()
                             : std::string(Deeds::About(counted->deed).picture),
            MarkOf(*counted)};
}
}  // namespace

Emblem Emblem::Of(DailyType goal) { return EmblemOf(Deeds::ForGoal(static_cast<int>(goal))); }
Emblem Emblem::Of(AchievementType achievement) { return EmblemOf(Deeds::ForTrophy(static_cast<int>(achievement))); }

void Emblem::ShowOn(Object& drawn) const {
    drawn["Icon"].GetOrAdd<Image>().Show(icon);
    // Alerts reuse one drawing, so an old mark has to be hidden.
    drawn["Mark"].Show(!mark.empty());
    if (!mark.empty()) drawn["Mark"].GetOrAdd<Image>().Show(mark);
}

void ShowCup(Object& cup, AchievementType achievement, int levelDone) {
    static constexpr std::array kMetals = {"events/cup", "events/cup-silver", "events/cup-gold",
                                           "events/cup-gold-wreath"};
    // Past the third tier the wreath stays: 5 is clamped to 3.
    cup.GetOrAdd<Image>().Show(kMetals[std::clamp(levelDone, 0, 3)]);
    Emblem::Of(achievement).ShowOn(cup);
}
