/*
 * Turns changes of the purse and the ends of levels into entries for statistics, the gem book and
 * goals. KeepBooks ties the listeners to their events. A purse change reaches Book, which finds
 * the names for its reason in kNames, enters coins, gems and tickets separately, and leaves the
 * extra statistics of some reasons to Specify. CountUpgrade hears the same change and passes
 * upgrades on to the goals. Amounts are signed throughout: below zero is spent, above zero is
 * earned.
 */
#include "scenes/Bookkeeping.h"

#include "ads/MyFirebase.h"
#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "ads/ShowRewardedVideoScript.h"
#include "core/rules/WholeTable.h"
#include "core/state/GameSetting.h"
#include "core/state/SetData.h"
#include "core/support/NameOf.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "events/goals/CountDeeds.h"
#include "events/goals/LevelResult.h"
#include "level/LevelNews.h"
#include "level/Tonight.h"
#include "online/ChangeLogHelper.h"
#include "store/DailyRewardManager.h"
#include "store/IAPControler.h"

namespace {
using Statistics = QuenorAnalyticsManager;

// The names of a reason in the books of gems, coins and tickets. A book that has no name for it gets no entry.
struct BookNames {
    // Compared with the row's position when the table is checked; Book itself never reads it.
    Why id{};
    std::optional<EVENT_NAME> gems = {};
    std::optional<EVENT_COIN> coins = {};
    std::optional<EVENT_TICKET> tickets = {};
};
// A row with nothing but its reason still has its coins, gems and tickets counted in the general
// statistics; only the entries that need a name are left out.
constexpr BookNames kNames[] = {
    {.id = Why::EveningWon, .gems = EVENT_NAME::DECORATE_USING_REWARD, .coins = EVENT_COIN::WIN_LEVEL},
    {Why::HeartLost},
    {Why::HeartGrownBack},
    {Why::BoosterUsed},
    {Why::Makers, EVENT_NAME::EMAIL_FORCE_SET, EVENT_COIN::EMAIL_FORCE_SET, EVENT_TICKET::EMAIL_FORCE_SET},
    {.id = Why::Upgrade, .gems = EVENT_NAME::UPGRADE, .coins = EVENT_COIN::BUY_UPGRADE},
    {.id = Why::Decoration, .gems = EVENT_NAME::BUY_DECORATE, .coins = EVENT_COIN::BUY_DECORATE_ITEM},
    {.id = Why::Workmen, .gems = EVENT_NAME::BUY_TIME_DECORATE},
    {.id = Why::MoreTime, .gems = EVENT_NAME::BUY_NMT},
    {.id = Why::MoreGuests, .gems = EVENT_NAME::BUY_NMC},
    {.id = Why::SecondChance, .gems = EVENT_NAME::BUY_NSC},
    {.id = Why::Star, .gems = EVENT_NAME::BUY_NSC},
    {.id = Why::Heart, .gems = EVENT_NAME::BUY_HEART},
    {Why::AllHearts},
    {.id = Why::MoreBoosters, .gems = EVENT_NAME::BUY_BOOST},
    {.id = Why::Truck, .gems = EVENT_NAME::UPGRADE_LOLLIPOP_TRUCK},
    {Why::InHurry},
    {.id = Why::Ticket, .gems = EVENT_NAME::BUY_TICKET},
    {.id = Why::ThreeTickets, .gems = EVENT_NAME::BUY_3_TICKET, .tickets = EVENT_TICKET::BUY_3_TICKET},
    {Why::NightShift},
    {Why::NextStreet},
    {.id = Why::AnotherSpin, .gems = EVENT_NAME::BUY_SPIN_AGAIN},
    {.id = Why::Money, .gems = EVENT_NAME::BUY_IAP, .coins = EVENT_COIN::BUY_IAP},
    {.id = Why::Lesson, .coins = EVENT_COIN::FINISH_TUTORIAL_LOSE},
    {Why::Video},
    {.id = Why::Calendar, .coins = EVENT_COIN::DAILY_BONUS, .tickets = EVENT_TICKET::DAILY_BONUS},
    {Why::DailyGoal, EVENT_NAME::DAILY_GOAL, EVENT_COIN::DAILY_TASK, EVENT_TICKET::DAILY_TASK},
    {.id = Why::WeekOfGoals, .gems = EVENT_NAME::DAILY_GOAL, .coins = EVENT_COIN::DAILY_TASK_7_DAYS},
    {.id = Why::Trophy, .gems = EVENT_NAME::ACHIEVEMENT},
    {.id = Why::HappyTeam, .gems = EVENT_NAME::DAILY_HAPINESS, .coins = EVENT_COIN::DAILY_HAPINESS_REWARD},
    {Why::Wheel, EVENT_NAME::SPINWHEEL_REWARD, EVENT_COIN::SPIN_WHEEL, EVENT_TICKET::SPINE_WHEEL},
    {.id = Why::TreasureBox, .gems = EVENT_NAME::LUCKY_BOX_REWARD, .coins = EVENT_COIN::LUCKY_BOX_REWARD},
    {.id = Why::Night, .gems = EVENT_NAME::ENDLESS_LEVEL_REWARD},
    {.id = Why::WeekendQuest, .gems = EVENT_NAME::TIME_QUEST_REWARD},
    {Why::WeekendIsOver},
    {.id = Why::FullRoom, .gems = EVENT_NAME::DECORATE_BUYING_REWARD, .coins = EVENT_COIN::DECORATE_GIFT_BOX},
    {Why::StoreGift},
    {.id = Why::Rating, .gems = EVENT_NAME::RATE_REWARD},
    {Why::Login},
    {Why::Mail},
    {Why::Promotion, EVENT_NAME::ADD_PROMOTE_CODE, EVENT_COIN::PROMOTE_CODE, EVENT_TICKET::PROMOTE_CODE},
    {Why::StreetsMoved},
};
static_assert(IsWhole(kNames), "a reason lacks its row, or the rows stand in another order than the words of Why");

// Adds the statistics that only some reasons have.
void Specify(Why why, int coins, int gems) {
    // Read from the settings and not from the change, so the level played last must still be set
    // there when its reward is booked.
    const int level = GameSetting.Num_Levels;
    switch (why) {
        // An evening's win and a treasure box share their statistics, which carry the level and
        // its stars along with the amount.
        case Why::EveningWon:
        case Why::TreasureBox:
            if (coins > 0) Statistics::Coin_earning_play_level(coins, level, LevelStars::Of(level));
            if (gems > 0) Statistics::Whisk_earning_play_level(gems, level, LevelStars::Of(level));
            break;
        case Why::Wheel:
            if (coins > 0) Statistics::Coin_earning_jackpot_wheel(coins);
            if (gems > 0) Statistics::Whisk_earning_jackpot_wheel(gems);
            break;
        case Why::Decoration:
            // The statistics of spending want positive amounts, so the sign is turned. A gain
            // under this reason gets no entry here.
            if (coins < 0) Statistics::Coin_spending_customization(-coins);
            if (gems < 0) Statistics::Whisk_spending_customization(-gems);
            break;
        case Why::Trophy: Statistics::Whisk_earning_achievement(gems); break;
        case Why::Heart:
            if (gems < 0) Statistics::Whisk_spending_restore_heart(-gems);
            break;
        default: break;
    }
}

void Book(const ModelReward& change, const Reason& why) {
    // Looked up by position without a search, which works because the check below the table ties
    // each row to the number of its reason.
    const BookNames& names = kNames[static_cast<std::size_t>(why.why)];
    const int coins = change.coin, gems = change.whisk, tickets = change.tickets;
    // Statistics take the size of a change, tracking its signed value: -500 coins for an upgrade
    // become Coin_spending(500) and a CoinChange of -500.
    if (coins != 0) {
        if (coins < 0) Statistics::Coin_spending(-coins);
        else Statistics::Coin_earning(coins);
        if (names.coins) MyFirebaseTracking::CoinChange(*names.coins, why.what, {}, coins);
    }
    if (gems != 0) {
        if (names.gems) {
            // The gem book is written only for reasons with a gem name, and keeps the sign: five
            // gems paid are entered as -5.
            ChangeLogHelper::AddChangeLog(*names.gems, gems, why.what, why.where);
            // The place is optional. Tracking gets an empty text where there is none, while the
            // gem book is handed the optional itself.
            MyFirebaseTracking::WhiskChange(*names.gems, why.what, why.where ? NameOf(*why.where) : "", gems);
        }
        if (gems < 0) Statistics::Whisk_spending(-gems);
        else Statistics::Whisk_earning(gems);
    }
    if (tickets != 0) {
        // These two take no amount: three tickets at once make one call, and only TicketChange is
        // told the 3.
        if (tickets < 0) Statistics::Buffet_ticket_used();
        else Statistics::Buffet_ticket_collected();
        if (names.tickets) MyFirebaseTracking::TicketChange(*names.tickets, why.what, {}, tickets);
    }
    // The property holds the total and not the difference, so it is read from the wallet instead
    // of the change.
    if (change.stars != 0) MyFirebase::SetUserProperty("STAR", std::to_string(GameConstan::GetStar()));
    Specify(why.why, coins, gems);
}

// The price arrives as a change of the purse, below zero, so both parts are negated, and gems are
// converted to coins. At a rate of 100, -300 coins and -2 gems count as 300 + 200 = 500 paid.
void CountUpgrade(const ModelReward& price, const Reason& why) {
    if (why.why != Why::Upgrade) return;
    Deeds::Count(Deed::BuyUpgrade);
    Deeds::Count(Deed::PayForUpgrades, -price.coin - price.whisk * GameSetting.exchangeRate);
}

// Level and class come from the settings, so this has to run before another level is chosen.
void BookWin() {
    Statistics::Win_level(GameSetting.Num_Levels, GameSetting.Num_Class);
    MyFirebaseTracking::LevelComplete();
}

void BookLoss() {
    const int level = GameSetting.Num_Levels;
    Statistics::Lose_level(level, LevelStars::Of(level));
    MyFirebaseTracking::LevelLose();
}
}  // namespace

void KeepBooks() {
    SetData::starts.Listen(IAPControler::GetTypeCustomer);
    Purse::changed.Listen(Book);
    Purse::changed.Listen(CountUpgrade);
    // Book, CountUpgrade and this one all hear each change and pick out what concerns them.
    Purse::changed.Listen(Tonight::CountGoods);
    LevelNews::Won.Listen(DailyRewardManager::CountWin);
    LevelNews::Won.Listen(LevelResult::Won);
    LevelNews::Won.Listen(BookWin);
    LevelNews::Lost.Listen(LevelResult::Lost);
    LevelNews::Lost.Listen(BookLoss);
    // Each watched video counts as one deed, whatever it was watched for.
    ShowRewardedVideoScript::watched.Listen(Deeds::CountOne<Deed::WatchVideo>);
}
