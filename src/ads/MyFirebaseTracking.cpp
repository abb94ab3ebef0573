/*
 * Turns what happens in the game into entries of the EventLog. Everything goes through Tell, which
 * puts level, tier and restaurant in front; changes of money pass through TellChange first, and
 * ends of levels through TellLevel, which can write four entries. Nothing is counted here: the
 * numbers are read from GameSetting and the wallet at the moment of the call, so callers have to
 * update those first.
 */
#include "ads/MyFirebaseTracking.h"

#include <fmt/format.h>

#include <string>

#include "ads/EventLog.h"
#include "core/rules/DecorationSpots.h"
#include "core/state/GameSetting.h"
#include "core/support/NameOf.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/SupportEndless.h"
#include "engine/store/Preferences.h"

namespace {
// EventLog writes details by name, so one in `more` that is called "level", "tier" or "restaurant"
// would replace the value set here.
void Tell(std::string_view event, const EventLog::Details& more = {}) {
    EventLog::Details details = {{"level", GameSetting.Num_Levels},
                                 {"tier", GameSetting.Num_Class},
                                 {"restaurant", GameSetting.ChosenRestaurant().id}};
    details.insert(details.end(), more.begin(), more.end());
    EventLog::Add(event, details);
}

// A negative amount is reported as "spending" whatever the reason, so -50 never counts as a
// purchase. Zero or more is "purchase" if the reason is BUY_IAP and "earning" otherwise. The
// reason arrives as text because the callers use different enums.
void TellChange(std::string_view event, std::string_view reason, std::string_view desc, std::string_view detail,
                int amount, int after) {
    // An empty text is written as the word "null", so the field is there in each entry.
    const auto orNull = [](std::string_view text) { return std::string(text.empty() ? "null" : text); };
    const char* gain = reason == NameOf(EVENT_NAME::BUY_IAP) ? "purchase" : "earning";
    Tell(event, {{"reason", std::string(reason)},
                 {"desc", orNull(desc)},
                 {"detail", orNull(detail)},
                 {"change", amount},
                 {"report", std::string(amount < 0 ? "spending" : gain)},
                 {"after", after}});
}

// LOLLIPOP_EARNED, LOLLIPOP_PURCHASE, …: only of boosters that came or went.
void AddBoosts(EventLog::Details& details, BOOST_CHANCE_TYPE type) {
    // The type's number is the place in the array, so the order of the enum and that of the
    // counters must stay in step.
    const PerBooster<int>& numbers = GameSetting.boosts[static_cast<std::size_t>(type)];
    for (const BoosterRow& row : Boosters)
        if (const int number = numbers[row.id]; number != 0)
            details.emplace_back(fmt::format("{}_{}", row.counted, NameOf(type)), number);
}

// food12_Order, food12_Serve, …
void AddFoods(EventLog::Details& details, ID_FOOD_TYPE type) {
    // Unlike AddBoosts, this doesn't leave out zeros: each food in the list gets its detail.
    for (const auto& [food, number] : GameSetting.foods[static_cast<std::size_t>(type)])
        details.emplace_back(fmt::format("food{}_{}", food, NameOf(type)), number);
}

// DecorateBurgerLevel, …
void GetDecorateCout(EventLog::Details& details) {
    // Each restaurant gets an entry, even one where nothing was bought.
    for (const Restaurant& restaurant : Restaurants)
        details.emplace_back(DecorationLevelKey(restaurant), LooksBought(restaurant));
}

// The level's counters; then, as parts A, B and C, its boosters, the dishes that were wanted, and those that were
// served.
void TellLevel(std::string_view event) {
    const LevelRun& counted = GameSetting;
    // The names on the left belong to the diary and can differ from the fields: Current_Cus is
    // written as OrderCompletedCount, whisk_3star as gems_lucky_box. Whoever evaluates the diary
    // relies on them, so renaming a field mustn't change them. The combos start at three, so
    // combos[0] is Combo3Count.
    EventLog::Details details = {{"coins", GameSetting.Current_Coins},
                                 {"coins_by_decorate", counted.coin_by_decorate},
                                 {"gems_lucky_box", counted.whisk_3star},
                                 {"CustomerCount", counted.total_cus},
                                 {"OrderCompletedCount", counted.Current_Cus},
                                 {"CustomerImpatientCount", counted.cus_Sad},
                                 {"CustomerAngryCount", counted.cus_Angry},
                                 {"CustomerHungryCount", counted.cus_out_hungry},
                                 {"DishServedCount", counted.order_sever},
                                 {"DishTrashedCount", counted.item_trash},
                                 {"DishBurntCount", counted.item_fire},
                                 {"Combo3Count", counted.combos[0]},
                                 {"Combo4Count", counted.combos[1]},
                                 {"Combo5Count", counted.combos[2]},
                                 {"MoreCustomersCount", counted.need_more_cus_count},
                                 {"MoreTimeCount", counted.need_more_time_count},
                                 {"SecondChanceCount", counted.need_more_second_chance}};
    GetDecorateCout(details);
    Tell(event, details);
    // A level that was quit while dishes aren't counted gets only the entry above. Won and lost
    // levels get their parts regardless. The text must stay the same as the one that LevelQuit
    // passes.
    if (!GameSetting.countsDishes && event == "level_quit") return;

    EventLog::Details boosters, wanted, served;
    using enum BOOST_CHANCE_TYPE;
    // All three types share one entry. The type at the end of each name keeps the numbers of one
    // booster apart.
    for (const auto type : {EARNED, PURCHASE, SPENT}) AddBoosts(boosters, type);
    using enum ID_FOOD_TYPE;
    // A food can appear twice in this part, once as ordered and once as Hungry, told apart by the
    // ending.
    for (const auto type : {Order, Hungry}) AddFoods(wanted, type);
    AddFoods(served, Serve);
    // A lost level, for example, gives level_lose, level_lose_a, level_lose_b and level_lose_c. A
    // part is written even when it has no details of its own.
    Tell(fmt::format("{}_a", event), boosters);
    Tell(fmt::format("{}_b", event), wanted);
    Tell(fmt::format("{}_c", event), served);
}
}  // namespace

void MyFirebaseTracking::CoinChange(EVENT_COIN reason, std::string_view desc, std::string_view detail, int amount) {
    // The balance is read here, so "after" is right only if the coins were changed before this
    // call: 300 coins and a gain of 50 must already read 350.
    TellChange("coin_change", NameOf(reason), desc, detail, amount, GameConstan::GetCoin());
}

void MyFirebaseTracking::WhiskChange(EVENT_NAME reason, std::string_view desc, std::string_view detail, int amount) {
    // What the diary calls whisks are the gems of the wallet.
    TellChange("whisk_change", NameOf(reason), desc, detail, amount, GameConstan::GetGem());
}

void MyFirebaseTracking::TicketChange(EVENT_TICKET reason, std::string_view desc, std::string_view detail, int amount) {
    TellChange("ticket_change", NameOf(reason), desc, detail, amount, SupportEndless::GetTicketEndless());
}

void MyFirebaseTracking::BoostEarn(BOOST_CHANCE_LOCATION location) {
    EventLog::Details details = {{"location", std::string(NameOf(location))}};
    // Takes the numbers from the EARNED counters, so a new booster must be counted before this is
    // called.
    AddBoosts(details, BOOST_CHANCE_TYPE::EARNED);
    Tell("boost_earn", details);
}

void MyFirebaseTracking::LevelStart() {
    Tell("gameplay_start_play");
    // The second entry for the same start tells whether the level is endless, as 1 or 0.
    Tell("level_start", {{"endless", GameSetting.isEndlessLv ? 1 : 0}});
}

void MyFirebaseTracking::Level_Retry(std::string_view typeReplay, int costRetry, int numReplay) {
    Tell("level_retry", {{"type", std::string(typeReplay)}, {"cost", costRetry}, {"number", numReplay}});
}

void MyFirebaseTracking::LevelComplete() { TellLevel("level_complete"); }
void MyFirebaseTracking::LevelLose() { TellLevel("level_lose"); }

// The tap on quit is noted before the level's numbers, as an entry of its own that is written
// whether or not dishes are counted.
void MyFirebaseTracking::LevelQuit() {
    Tell("gameplay_click_quit");
    TellLevel("level_quit");
}
