/*
 * Watches a running game from frame to frame and complains when its sums do not add up. AfterFrame
 * lets the checks compare the present state with what was noted one frame earlier, and notes the
 * new state last; noted sooner, it would leave them nothing to compare. A level that comes or goes
 * shows as level_ differing from the current instance, a win as a state that has just become Won.
 */
#include "Accounts.h"

#include <fmt/format.h>

#include <cmath>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/picture/Window.h"
#include "events/goals/DailyTaskControl.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "level/GameManage.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"

namespace {
constexpr DailyType kServeGuests = DailyType::ServeGuests;
constexpr int kFramesUntilItRests = 3;
}  // namespace

void Accounts::AfterFrame(const Complain& complain) {
    if (GameSetting.hasGuests) {
        SeeWhetherItRests(complain);
        if (GameSetting.hasGoal) {
            CountPay(complain);
            CountGuests(complain);
        }
    }
    level_ = GameManage::instance;
    coins_ = GameConstan::GetCoin();
    stars_ = GameConstan::GetStar();
    starsOfLevel_ = level_ ? LevelStars::Of(GameSetting.Num_Levels) : 0;
    wasWon_ = GameSetting.state == LevelState::Won;
    wasAway_ = Window::IsAway();
}

void Accounts::SeeWhetherItRests(const Complain& complain) {
    if (!Window::IsAway() || !GameManage::instance) return;
    const Evening now = AsItStands();
    const bool isSame = wasAway_ && level_ == GameManage::instance;
    const Evening before = std::exchange(evening_, now);
    // The first frame away, or a new level, just sets what to compare with. A frame without a
    // change does not reset moves_, so changes add up over the whole absence; the fourth is the
    // first to bring a complaint.
    if (!isSame) moves_ = 0;
    if (!isSame || now == before || ++moves_ <= kFramesUntilItRests) return;
    // Names the first difference in this order; cooking is the one field left at the end.
    const char* what = now.seconds != before.seconds ? "the clock runs"
                       : now.guests != before.guests ? "guests come in"
                       : now.waited != before.waited ? "guests lose patience"
                                                     : "pans cook";
    complain(fmt::format("while nobody looks {}", what), "");
}

Accounts::Evening Accounts::AsItStands() {
    Evening now{.seconds = GameSetting.TIME_LEVEL, .guests = GameSetting.total_cus};
    for (const Ref<PlayerController>& guest : GameManage::instance->door.Guests())
        if (guest) now.waited += guest->waited;
    // Infinity is kept out, as a sum containing it would look equal in the next frame and hide
    // pans that go on cooking.
    for (const Place* place : Kitchen::instance->AllPlaces())
        if (std::isfinite(place->BurnsIn())) now.cooking += place->BurnsIn();
    return now;
}

void Accounts::CountPay(const Complain& complain) {
    // Goes on in just the first frame of a win, while coins_ still holds the frame before: 500
    // then and 620 now make 120 paid.
    if (wasWon_ || GameSetting.state != LevelState::Won || !level_) return;
    const int coins = GameConstan::GetCoin() - coins_, stars = GameConstan::GetStar() - stars_;
    const bool hasPresent = GameSetting.Num_Class == LevelStars::kMost;  // a box, which may hold coins
    if (hasPresent ? coins < GameSetting.Current_Coins : coins != GameSetting.Current_Coins)
        complain("not all coins were paid, or too many",
                 fmt::format("{} earned, {} paid", GameSetting.Current_Coins, coins));
    // A star is due if the level had fewer than the class played: with 1 star, class 2 brings one;
    // with 2 stars, class 1 brings none.
    if (stars != (starsOfLevel_ < GameSetting.Num_Class ? 1 : 0))
        complain("a won evening brought too few stars, or too many", fmt::format("{}", stars));
}

void Accounts::CountGuests(const Complain& complain) {
    const Ref<GameManage>& level = GameManage::instance;
    // The sum is done once the level has changed, with the numbers of the last frame before that.
    // A score of 40 at the start and 52 at the end needs 12 served guests.
    if (level_ != level) {
        const int counted = counted_ - countedBefore_;
        if (counted != served_)
            complain("not all served guests count for the goals", fmt::format("{} of {}", counted, served_));
        countedBefore_ = counted_ = DailyTaskControl::GetScoreDaily(kServeGuests);
        served_ = 0;
    }
    if (!level) return;
    served_ = GameSetting.Current_Cus;
    counted_ = DailyTaskControl::GetScoreDaily(kServeGuests);
}
