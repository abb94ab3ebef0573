/*
 * Turns game events into entries of EventLog, most of them made of a fixed name and a few numbers.
 * Where a step, restaurant or booster is part of the name, the name is put together here with fmt.
 * No state is kept between calls, so they need no order and each call adds at most one entry.
 */
#include "ads/QuenorAnalyticsManager.h"

#include <fmt/format.h>

// Those who read the events expect "Whisks" as a text.
void QuenorAnalyticsManager::Amount::operator()(int number) const {
    // A change of nothing leaves no entry, so callers may pass 0; an amount below 0 is still
    // logged.
    if (number == 0) return;
    // The comparison minds the capital: Whisk_earning(3) logs the text "3", but
    // Whisk_earning_jackpot_wheel(3), whose key is "whisks", logs the number 3.
    EventLog::Add(name, {{std::string(what), what == "Whisks" ? Value(std::to_string(number)) : Value(number)}});
}

// Two digits at least: step 7 becomes "tutorial_07" and step 12 "tutorial_12", so the names sort
// in the order of the steps.
void QuenorAnalyticsManager::tutorial(int step) { EventLog::Add(fmt::format("tutorial_{:02}", step)); }

void QuenorAnalyticsManager::restaurant_played(const Restaurant& restaurant) {
    EventLog::Add(fmt::format("{}_restaurant_played", restaurant.analytics));
}

void QuenorAnalyticsManager::Win_level(int level, int star) {
    EventLog::Add("win_level", {{"level", level}, {"stars", star}});
}

void QuenorAnalyticsManager::Lose_level(int level, int star) {
    EventLog::Add("lose_level", {{"level", level}, {"stars", star}});
}

void QuenorAnalyticsManager::Retry_level(int level, int star) {
    EventLog::Add("retry_level", {{"level", level}, {"stars", star}});
}

void QuenorAnalyticsManager::Coin_earning_play_level(int coins, int level, int star) {
    EventLog::Add("coin_earning_play_level", {{"coins", coins}, {"star", star}, {"level", level}});
}

void QuenorAnalyticsManager::Whisk_earning_play_level(int whisks, int level, int star) {
    EventLog::Add("whisk_earning_play_level", {{"whisks", whisks}, {"star", star}, {"level", level}});
}

void QuenorAnalyticsManager::Endless_level_played(int restaurant, int stage) {
    EventLog::Add("endless_level_played", {{"restaurant", restaurant}, {"stage", stage}});
}

void QuenorAnalyticsManager::boost_lvscreen_clicked(Booster booster) {
    EventLog::Add(fmt::format("boost_lvscreen_{}_clicked", About(booster).event));
}

void QuenorAnalyticsManager::boost_playscreen_clicked(Booster booster) {
    EventLog::Add(fmt::format("boost_playscreen_{}_clicked", About(booster).event));
}

void QuenorAnalyticsManager::boost_store_clicked(Booster booster, int whisks) {
    EventLog::Add(fmt::format("boost_store_{}_clicked", About(booster).event), {{"whisks", whisks}});
}

void QuenorAnalyticsManager::Endless_boost_used(Booster booster) {
    // The booster is a value here, not part of the name, so one event covers them all.
    EventLog::Add("endless_boost_used", {{"boost", std::string(About(booster).atNight)}});
}
