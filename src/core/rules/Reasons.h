// The names under which the game's diary counts: why gems, coins and tickets come and go, and what else is counted
// separately. The diary holds the numbers or the names, so neither may change.
#pragma once

#include <optional>
#include <string_view>

enum class EVENT_NAME {  // gems
    LUCKY_BOX_REWARD = 1,
    RATE_REWARD = 2,
    ACHIEVEMENT = 3,
    TIME_QUEST_REWARD = 4,
    DAILY_GOAL = 5,
    SPINWHEEL_REWARD = 6,
    BUY_SPIN_AGAIN = 7,
    DAILY_HAPINESS = 8,
    DECORATE_USING_REWARD = 13,
    DECORATE_BUYING_REWARD = 14,
    BUY_DECORATE = 15,
    SOCIAL_NETWORK_REWARD = 18,
    UPGRADE_LOLLIPOP_TRUCK = 20,
    UPGRADE = 21,
    BUY_NMT = 22,  // need more time, more customers, a second chance
    BUY_NMC = 23,
    BUY_NSC = 24,
    ADD_PROMOTE_CODE = 25,
    ENDLESS_LEVEL_REWARD = 27,
    BUY_HEART = 28,
    BUY_BOOST = 29,
    BUY_TIME_DECORATE = 31,
    BUY_3_TICKET = 32,
    BUY_TICKET = 33,
    EMAIL_FORCE_SET = 34,
    BUY_IAP = 35  // for money
};

enum class EVENT_COIN {
    WIN_LEVEL = 1,
    SOCIAL_NETWORK_REWARD = 2,
    DAILY_TASK = 3,
    DAILY_TASK_7_DAYS = 4,
    BUY_DECORATE_ITEM = 5,
    DECORATE_GIFT_BOX = 6,
    BUY_UPGRADE = 7,
    FINISH_TUTORIAL_LOSE = 8,
    DAILY_HAPINESS_REWARD = 9,
    LUCKY_BOX_REWARD = 10,
    DAILY_BONUS = 11,
    PROMOTE_CODE = 12,
    SPIN_WHEEL = 15,
    EMAIL_FORCE_SET = 16,
    BUY_IAP = 17
};

enum class EVENT_TICKET {
    BUY_3_TICKET = 1,
    DAILY_BONUS = 3,
    DAILY_TASK = 4,
    SPINE_WHEEL = 5,
    PROMOTE_CODE = 11,
    EMAIL_FORCE_SET = 12
};

// How boosters came or went, and where.
enum class BOOST_CHANCE_TYPE { EARNED, PURCHASE, SPENT };
enum class BOOST_CHANCE_LOCATION { GamePlay, Decorate, Endless, IAP };
enum class BUY_LOCATION { LEVEL_SCREEN, GAME_PLAY, GAME_PAUSE, IAP_POPUP };

// Why the player's purse changes. scenes/Bookkeeping.cpp turns each reason into one of the names above.
enum class Why : unsigned char {
    EveningWon,
    HeartLost,
    HeartGrownBack,
    BoosterUsed,
    Makers,  // the game's makers give or take something: by a mail, or to try it out
    // Bought.
    Upgrade,
    Decoration,
    Workmen,  // paid to finish a piece at once
    MoreTime,
    MoreGuests,
    SecondChance,
    Star,  // of a lost level
    Heart,
    AllHearts,
    MoreBoosters,
    Truck,    // the lollipop truck, and what it brings
    InHurry,  // the next lollipops without waiting
    Ticket,
    ThreeTickets,
    NightShift,  // the way into it, and the tickets for it
    NextStreet,
    AnotherSpin,
    Money,
    // Presents.
    Lesson,
    Video,
    Calendar,
    DailyGoal,
    WeekOfGoals,
    Trophy,
    HappyTeam,
    Wheel,
    TreasureBox,
    Night,
    WeekendQuest,
    WeekendIsOver,  // the weekend quest's gifts, which nobody had fetched
    FullRoom,
    StoreGift,
    Rating,
    Login,
    Mail,
    Promotion,
    StreetsMoved
};

struct Reason {
    constexpr Reason(Why its, std::string_view exactly = {}, std::optional<BUY_LOCATION> shop = {})
        : why(its), what(exactly), where(shop) {}

    Why why;
    std::string_view what;              // exactly what was bought or done
    std::optional<BUY_LOCATION> where;  // the shop in which that was bought
};

enum class COMBO_TYPE { COMBO_3, COMBO_4, COMBO_5 };
enum class ID_FOOD_TYPE { Order, Hungry, Serve };

// The store: where the player opened it, its tabs, and what was bought meanwhile.
enum class IAP_State {
    None = 0,
    IAP_store_clicked_on_map_UI = 1,
    IAP_store_opened_during_gameplay = 2,
    IAP_store_opened_upgrade_screen = 4,
    IAP_store_opened_customization_screen = 5
};
enum class IAP_TAB { TAB_GEM, TAB_BOOST, TAB_FREE, TAB_BUNDLES };
enum class IAP_BUY_TYPE { NONE, NORMAL, STARTERPACK };

enum class LOGIN_TYPE { NEVER = -1, DEVICE, FACEBOOK, GOOGLE };
