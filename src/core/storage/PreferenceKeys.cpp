#include "core/storage/PreferenceKeys.h"

#include <algorithm>
#include <charconv>
#include <functional>

#include "core/rules/AchievementType.h"
#include "core/rules/DailyType.h"
#include "core/rules/DecorationSpots.h"
#include "core/rules/KitchenItems.h"
#include "core/rules/Openings.h"
#include "core/rules/Restaurants.h"
#include "core/storage/KeyUpgrade.h"
#include "core/storage/LocalStorage.h"
#include "core/storage/Stored.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"

namespace {
using Home = PreferenceKey::Home;

// Keys that no Stored declares. {19} in a key stands for the numbers 1 to 19; {Level}, {Trophy} and the like for each
// level or trophy; a star at the end for any ending. Dates are texts. A key without a value beside it begins at 0.
struct Row {
    constexpr Row(const char* keys, std::variant<int, float, std::string_view> value = 0)
        : pattern(keys), first(value) {}

    std::string_view pattern;
    std::variant<int, float, std::string_view> first;
};

// clang-format off
constexpr Row kTravels[] = {
    // When each membership began, and the last day whose gift was taken.
    {"DayBuyVip{3}", ""}, {"com.brennic.tavolin.vip1new", -1}, {"com.brennic.tavolin.vip2", -1},
    {"com.brennic.tavolin.vip3new", -1},

    "AchievementAlertType{Trophy}*",  // the player was told of the tier with that count

    // Older progress and copies of it have these keys. The game itself has no use for them.
    "PlayerCard", {"TimeBurger", 4}, {"TimeHotdog", 4}, {"Language", 1},
    "RewardConnect", "LikeFB", "Pinterest", "Twitter",

    // Lessons that were learnt: 1. Features, boosters and restaurants have their own in core/rules/Openings.h, and each
    // kitchen those of its food.
    "TutorialBurn", "TutorialTrash", "TutorialCustomer", "TutorialCustomerAngry", "TutorialCard", "OpenBoost2",
    "startBoost{3}", "TutorialLuckyBox", "TutorialWatchVideo", "TutorialEndless", "TutorialVipEndless", "TutorialNoel",
    "TutorialIAP", "keyTutorialBonus", "NewRestaurant221", "TutorialUpgradeCoke", "TutorialSalad7", "TutorialChicken",
    "OpenSalmon", "OpenGinger", "OpenAvocado", "OpenSeaweed", "OpenSoup", "OpenOnion",

    // Older progress has these lessons. The game doesn't read them any more.
    "TutorialLevel{19}", "TutorialDay2", "TutorialHeart", "TutorialGem", "TutorialBin", "TutorialItemBurn",
    "TutorialCustomerHungry", "TutorialBacon",
};

constexpr Row kStays[] = {
    "click_what_new*", {"CHANGE_LOG_STORAGE", ""},

    // Older progress has these keys. The game doesn't read them any more.
    "CurrentXP", "Text_mission_done", "highScoreLevel0", "highScoreLevel{Level}", "Reload Endless Level",
    {"startsaveTimeReloadEndless", ""}, {"reactivatesaveTimeReloadEndless", ""}, {"Mission_*", ""}, {"FBInvites*", ""},
    "FacebookInvitesSent", "click_ComingSoon",
};

// All settings are stored as texts.
constexpr std::string_view kSettings[] = {
    "TestMode_PN", "TestModeBuild", "TestModeVersion", "AdsOnPause", "AdsOnMenu", "AdsShowEvery", "SPShowEvery",
    "rateCounter1", "rateCounter2", "CanRate_", "RateSystem", "rateText", "rateTextStand", "numberGemReward",
    "numberCoinReward", "CanshowCustomPopup", "custom_popup_name", "custom_popup_text", "custom_popup_url",
    "custom_popup_yes", "custom_popup_no", "Version", "LableWhatNew", "WhatNewText", "ClickComingSoons",
    "LableComingSoon", "TitleComing", "ComingSoonText", "ButtonText", "TitleLogo", "LinkURL",
};

// An account's own names and secrets are never written in this build.
constexpr Row kDevice[] = {
    {"PATH_DATABASE", ""}, {"SYNC_LOGIN_TYPE", -1}, {"SYNC_USER_NAME", ""}, {"SYNC_FULL_NAME", ""},
    {"FACEBOOK_ID_KEY", ""}, {"FACEBOOK_ACCESSTOKEN_KEY", ""}, {"isLoginFB", ""}, {"GOOGLE_ID", ""},
    {"GOOGLE_AUTH_CODE", ""},
};
// clang-format on

constexpr int kLongestCooking = 60;  // seconds

// How far a family of keys counts: "Level" up to the last level, "7" up to seven.
int LastOf(std::string_view what) {
    if (what == "Level") return Restaurants.back().lastLevel;
    if (what == "Id") return Restaurants.back().id;
    if (what == "Trophy") return kAchievements;
    if (what == "Goal") return kDailyGoals;
    int last = 0;
    std::from_chars(what.data(), what.data() + what.size(), last);
    return last;
}

// Calls back with every name that the pattern stands for.
void Unfold(const std::string& pattern, const std::function<void(std::string)>& add) {
    const std::size_t open = pattern.find('{');
    if (open == std::string::npos) return add(pattern);
    const std::size_t close = pattern.find('}', open);
    const std::string what = pattern.substr(open + 1, close - open - 1);
    const auto with = [&](std::string_view word) {
        Unfold(pattern.substr(0, open) + std::string(word) + pattern.substr(close + 1), add);
    };
    if (what == "Restaurant" || what == "RESTAURANT") {
        for (const Restaurant& restaurant : Restaurants)
            with(what == "Restaurant" ? restaurant.word : restaurant.capitals);
        return;
    }
    const int last = LastOf(what);
    for (int number = 1; number <= last; ++number) with(std::to_string(number));
}

PreferenceKeys::Table Build() {
    PreferenceKeys::Table table;
    const auto add = [&table](std::string_view pattern, const PreferenceKey& row) {
        for (std::string& key : PreferenceKeys::Family(pattern)) table.try_emplace(std::move(key), row);
    };
    for (const Row& row : kTravels) add(row.pattern, {row.first, Home::Travels});
    for (const Row& row : kStays) add(row.pattern, {row.first, Home::Stays});
    for (const std::string_view setting : kSettings) add(setting, {"", Home::Setting});
    for (const Row& row : kDevice) add(row.pattern, {row.first, Home::Device});
    for (const StoredKey* one = StoredKey::last; one; one = one->before) add(one->key, one->about);
    for (const BoosterRow& booster : Boosters) add(booster.stock, {booster.stockAtFirst, Home::Travels});
    for (const Opening& one : Opening::Lessons()) add(one.lesson, {0, Home::Travels});

    for (const Restaurant& restaurant : Restaurants) {
        for (const KitchenItem& item : KitchenItems(restaurant)) {
            add(item.key, {item.levels.front(), Home::Travels, {0, item.levels.back()}});
            if (!item.timeKey.empty()) add(item.timeKey, {restaurant.cookingTime, Home::Travels, {0, kLongestCooking}});
        }
        for (const std::string_view spot : DecorationSpots(restaurant))
            if (!spot.empty()) add(BuildingKey(restaurant) + std::string(spot) + "{3}", {"", Home::Travels});
    }
    for (const std::string& key : KeyUpgrade::ListKeyTime()) add(key, {7, Home::Travels});
    for (const auto* keys : {&KeyUpgrade::ListKeyAchievement(), &KeyUpgrade::ListKeyAchievementScore(),
                             &KeyUpgrade::ListKeyDecorate(), &KeyUpgrade::ListKeyEndless()})
        for (const std::string& key : *keys) add(key, {0, Home::Travels});
    return table;
}
}  // namespace

const PreferenceKeys::Table& PreferenceKeys::All() {
    static const Table table = Build();
    return table;
}

const PreferenceKey* PreferenceKeys::Find(std::string_view key) {
    const auto found = All().find(key);
    if (found != All().end()) return &found->second;
    for (std::string start(key); !start.empty(); start.pop_back()) {
        const auto open = All().find(start + '*');
        if (open != All().end()) return &open->second;
    }
    return nullptr;
}

bool PreferenceKeys::Is(std::string_view key, PreferenceKey::Home home) {
    const PreferenceKey* known = Find(key);
    return known && known->home == home;
}

int PreferenceKeys::Number(std::string_view key) {
    const PreferenceKey* known = Find(key);
    const int* first = known ? std::get_if<int>(&known->first) : nullptr;
    return Preferences::GetInt(key, first ? *first : 0);
}

void PreferenceKeys::Add(std::string_view key, int number) {
    using Limits = std::numeric_limits<int>;
    const long long sum = static_cast<long long>(Number(key)) + number;
    if (number != 0)
        Preferences::SetInt(key, static_cast<int>(std::clamp<long long>(sum, Limits::min(), Limits::max())));
}

std::vector<std::string> PreferenceKeys::Family(std::string_view pattern) {
    std::vector<std::string> keys;
    Unfold(std::string(pattern), [&keys](std::string key) { keys.push_back(std::move(key)); });
    return keys;
}

void PreferenceKeys::WatchOver() {
    Preferences::Accepts = [](std::string_view key, Preferences::Kind kind) {
        if (key.starts_with(LocalStorage::kUser)) return true;  // the names of a user's own values are free
        constexpr std::string_view kKinds[] = {"a whole number", "a real number", "a text"};
        const PreferenceKey* known = Find(key);
        if (!known) {
            Log::Error("\"{}\" is no key of the player's: they all stand in core/storage/PreferenceKeys.cpp", key);
            return false;
        }
        if (kind == Preferences::Kind::Any || known->first.index() == static_cast<std::size_t>(kind)) return true;
        Log::Error("\"{}\" holds {}, not {}", key, kKinds[known->first.index()],
                   kKinds[static_cast<std::size_t>(kind)]);
        return false;
    };
}
