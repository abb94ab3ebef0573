// Short events for the diary: a name, with a number or two. Each is called like a function: Coin_earning(50).
#pragma once

#include <string_view>

#include "ads/EventLog.h"
#include "core/rules/Boosters.h"
#include "core/rules/Reasons.h"
#include "core/rules/Restaurants.h"

// Holds two kinds of members. Events whose name is fixed and which carry at most one number are
// constant objects, and calling one runs its operator(). Those with several values, or with a name
// that depends on an argument, are static functions. A further simple event needs just one more
// row in a table below.
struct QuenorAnalyticsManager {
    struct Event {
        // A view, not a copy: the text must outlive the object, which the string literals in the
        // tables do.
        std::string_view name;
        void operator()() const { EventLog::Add(name); }
    };
    // An event with a single number. Coin_earning(50) adds "coin_earning" with the value 50 under
    // the key "coins".
    struct Amount {
        std::string_view name;
        // The key of the number, and also what decides its type: exactly "Whisks" sends a text,
        // any other spelling a number. Changing the capital in a row therefore changes the data.
        std::string_view what;
        // Adds nothing when the number is 0.
        void operator()(int number) const;
    };

    // clang-format off
    static constexpr Amount
        Coin_earning                {"coin_earning", "coins"},
        Coin_earning_jackpot_wheel  {"coin_earning_jackpot_wheel", "coins"},
        Coin_spending               {"coin_spending", "coins"},
        Coin_spending_upgrade       {"coin_spending_upgrade", "coins"},
        Coin_spending_customization {"coin_spending_customization", "coins"},
        Whisk_earning               {"whisk_earning", "Whisks"},
        Whisk_earning_achievement   {"whisk_earning_achievement", "whisks"},
        Whisk_earning_jackpot_wheel {"whisk_earning_jackpot_wheel", "whisks"},
        Whisk_spending              {"whisk_spending", "Whisks"},
        Whisk_spending_customization{"whisk_spending_customization", "whisks"},
        Whisk_spending_restore_heart{"whisk_spending_restore_heart", "whisks"},
        Upgrade_made                {"upgrade_made", "restaurantCode"},  // as the shops are numbered
        Decoration_made             {"decoration_made", "restaurantCode"},
        Fail_screen_triggered       {"fail_screen_triggered", "level"};

    // These carry no value, so they are called with empty brackets: Wheel_spinned().
    static constexpr Event
        Pause_during_play_screen_opened       {"pause_during_play_screen_opened"},
        Settings_clicked_on_map_UI            {"settings_clicked_on_map_UI"},
        Review_button_click                   {"review_button_click"},
        Daily_challenge_screen_opened         {"daily_challenge_screen_opened"},
        Achievement_screen_opened             {"achievement_screen_opened"},
        Daily_signin_bonus_claimed            {"daily_signin_bonus_claimed"},
        Happiness_offerwall_claimed_individual{"happiness_offerwall_claimed_individual"},
        Happiness_offerwall_claimed_final     {"happiness_offerwall_claimed_final"},
        Jackpot_wheel_displayed               {"jackpot_wheel_displayed"},
        Wheel_spinned                         {"wheel_spinned"},
        Watch_ads_jackpot_wheel               {"watch_ads_jackpot_wheel"},
        Buffet_ticket_collected               {"buffet_ticket_collected"},
        Buffet_ticket_used                    {"buffet_ticket_used"},
        tutorial_start                        {"tutorial_start"},
        tutorial_complete                     {"tutorial_complete"};
    // clang-format on

    static void tutorial(int step);  // 1 to 23: "tutorial_01"
    // The restaurant's own analytics word begins the name, so each such word gives an event of its
    // own.
    static void restaurant_played(const Restaurant& restaurant);

    // star: how many stars the level has now.
    static void Win_level(int level, int star);
    // Sends the same two keys as Win_level, "level" and "stars", under another name.
    static void Lose_level(int level, int star);
    static void Retry_level(int level, int star);
    // The key is "star" here and in the next one, while the three above send "stars".
    static void Coin_earning_play_level(int coins, int level, int star);
    static void Whisk_earning_play_level(int whisks, int level, int star);
    // Both numbers are sent as they are; unlike with an Amount, a 0 is logged too.
    static void Endless_level_played(int restaurant, int stage);

    // A booster's button: before a level, in it, and in the store.
    static void boost_lvscreen_clicked(Booster booster);
    // The booster's event word stands inside the name, between "boost_playscreen_" and "_clicked".
    static void boost_playscreen_clicked(Booster booster);
    // The gems are sent as a number, even when they are 0.
    static void boost_store_clicked(Booster booster, int whisks);
    // Uses the booster's atNight word, not the event word that the three above use.
    static void Endless_boost_used(Booster booster);
};
