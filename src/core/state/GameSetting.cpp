/*
 * Answers questions about the running game by combining its current state with the player's
 * progress and the restaurant tables. The methods of GameSettingRecord only read; the one write
 * here, LookAt, goes through the pen of RunningGame, since everyone else sees the record as const.
 */
#include "core/state/GameSetting.h"

#include <algorithm>

#include "core/rules/KitchenItems.h"
#include "core/state/LessonFlag.h"
#include "core/state/Pen.h"
#include "core/storage/PlayerProgress.h"
#include "engine/stage/Canvas.h"

void RunningGame::LookAt(const Restaurant& street) { PenCase<RunningGame>::pen.idRestaurant = street.id; }

bool GameSettingRecord::IsHelpFree() const { return ChosenRestaurant().id == GameSupport::BURGER && Num_Class == 1; }

// With the default ladder the second purchase costs 50 gems, the fifth and all later ones 200.
int GameSettingRecord::PriceOfHelp(const PriceLadder& ladder, int purchase) const {
    return IsHelpFree() ? 0 : ladder.Of(purchase);
}

bool GameSettingRecord::isTutorial() const { return LessonFlag::AnyRaised(); }

bool GameSettingRecord::HasTutorial() const {
    // Until the burger restaurant's first day is learnt, this holds for whichever restaurant and
    // level is chosen.
    if (!PlayerProgress::HasLearnt(RestaurantOf(GameSupport::BURGER).firstDay)) return true;
    const Restaurant& restaurant = ChosenRestaurant();
    return restaurant.beginsWithLesson && Num_Levels == restaurant.firstLevel &&
           !PlayerProgress::HasLearnt(restaurant.firstDay);
}

bool GameSettingRecord::isFullUpgradeInRestaurant(const Restaurant& restaurant) const {
    // Compared by address below, so KitchenItems must yield the same objects as ItemCalled, not
    // copies.
    static constexpr const KitchenItem& kLuxury = ItemCalled("CakeShopPanCanolli");  // complete without this one
    return std::ranges::all_of(KitchenItems(restaurant), [](const KitchenItem& item) {
        return !item.isSold || &item == &kLuxury || item.Bought() == KitchenItem::kBest;
    });
}

int GameSettingRecord::GetIdResOpened() const {
    const int lastLevel = PlayerProgress::lastOpenLevel;
    // Only an exact match with a restaurant's last level counts; any other number yields the
    // burger restaurant.
    const auto found = std::ranges::find(Restaurants, lastLevel, &Restaurant::lastLevel);
    return found == Restaurants.end() ? GameSupport::BURGER : found->id;
}

int GameSettingRecord::GetNumberDay(const DateTime& Spanday1, const DateTime& Spanday2) const {
    // Counts calendar months across the turn of the year: December to January is 12 + 1 - 12 = 1.
    const int months = (Spanday2.year - Spanday1.year) * 12 + Spanday2.month - Spanday1.month;
    // Days are counted exactly only within a month or into the next. Two or more months ahead
    // count as 30, an earlier month of the same year as 1, and an earlier month of another year as
    // 30.
    if (months == 0 || months == 1) return Spanday2.DayNumber() - Spanday1.DayNumber();
    return months < 0 && Spanday1.year == Spanday2.year ? 1 : 30;
}

// A 4:3 screen, about 1.33, is below the limit; a 16:9 one, about 1.78, is above it.
bool GameSettingRecord::ScreenIpad() const { return Canvas::width / Canvas::kHeight < 1.65f; }
