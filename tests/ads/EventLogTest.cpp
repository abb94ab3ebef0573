/*
 * Checks what the event log writes to disk, from single events to the bookkeeping of a whole
 * evening. The fixture opens a log in a file of its own, and Lines reads it back as one JSON
 * object per line. Tests about the purse call KeepBooks first, because changes are written down
 * from then on; amounts set earlier leave no line. Gem changes are also checked in
 * ChangeLogHelper.
 */
#include <unistd.h>

#include <filesystem>
#include <nlohmann/json.hpp>

#include "ads/EventLog.h"
#include "ads/MyFirebaseTracking.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "level/LostLevel.h"
#include "level/Tonight.h"
#include "level/WonLevel.h"
#include "online/ChangeLogHelper.h"
#include "scenes/Bookkeeping.h"
#include "store/IAPControler.h"
#include "tests/core/NewPlayer.h"

namespace {
class EventLogTest : public NewPlayer {
protected:
    // file is a member, so it exists before this body runs although it is declared further down.
    EventLogTest() { EventLog::Open(file); }
    ~EventLogTest() override {
        // Closed first, so that nothing is written to the file after it is removed.
        EventLog::Close();
        std::filesystem::remove(file);
    }

    std::vector<nlohmann::json> Lines() const {
        std::vector<nlohmann::json> lines;
        std::istringstream text(Files::Read(file).value_or(""));
        for (std::string line; std::getline(text, line);) lines.push_back(nlohmann::json::parse(line));
        return lines;
    }

    // The process number keeps test programs that run side by side out of each other's file.
    const std::filesystem::path file =
        std::filesystem::temp_directory_path() / ("event-log-test-" + std::to_string(getpid()) + ".log");
};

TEST_F(EventLogTest, StaysSmallAndKeepsTheNewest) {
    constexpr int kEvents = 300;
    // A quote takes two characters in JSON, so 300 events come to more than 1.2 million bytes.
    const std::string long_(2000, '"');
    for (int i = 0; i < kEvents; ++i) {
        EventLog::Add("pancake", {{"number", i}, {"text", long_}});
        ASSERT_LE(std::filesystem::file_size(file), EventLog::kMost);
    }
    const auto lines = Lines();
    ASSERT_GT(lines.size(), 10u);
    // The last event must be there and none missing before it: if 12 lines remain, they are
    // numbers 288 to 299.
    for (std::size_t i = 0; i < lines.size(); ++i) EXPECT_EQ(lines[i]["number"], kEvents - lines.size() + i);
}

TEST_F(EventLogTest, TroubleIsToldOnceAndHarmsNobody) {
    Log::Listener log;
    EventLog::Open("/nowhere/events.log");
    EventLog::Add("one");
    // The byte 0xff is not valid UTF-8, which the JSON library refuses to write by default.
    EventLog::Add("two", {{"broken", "\xff"}});
    EXPECT_EQ(log.messages.size(), 1u);
}

TEST_F(EventLogTest, ALevelIsToldWithAllThatWasCounted) {
    Pen<LevelSetup>.Num_Levels = 45;
    ++Pen<LevelRun>.cus_Angry;
    Tonight::CountCombo(COMBO_TYPE::COMBO_4);
    Tonight::BoostChange(BOOST_CHANCE_TYPE::SPENT, Booster::FastCooking, 2);
    Tonight::CountIdFoodByType(ID_FOOD_TYPE::Serve, 12);
    Tonight::CountIdFoodByType(ID_FOOD_TYPE::Serve, 12);
    Tonight::CountIdFoodByType(ID_FOOD_TYPE::Serve, 0);
    // The order counted after this change must not appear in the report, while dishes served
    // before it must.
    Pen<EveningKind> = EveningKind::Night;
    Tonight::CountIdFoodByType(ID_FOOD_TYPE::Order, 12);
    BuyLooks(RestaurantOf(GameSupport::ICE_CREAM), 7);
    MyFirebaseTracking::LevelLose();

    const auto told = Lines().at(0);
    EXPECT_EQ(told["event"], "level_lose");
    EXPECT_EQ(told["level"], 45);
    EXPECT_EQ(told["restaurant"], 3);
    EXPECT_EQ(told["CustomerAngryCount"], 1);
    EXPECT_EQ(told["Combo4Count"], 1);
    EXPECT_EQ(told.at("DecorateCreamLevel"), 7) << "of every restaurant, not only this one";
    EXPECT_EQ(told.at("DecorateMexicanLevel"), 0);
    // The counts follow in further lines: boosters in the second, dishes served in the fourth.
    const auto parts = Lines();
    ASSERT_EQ(parts.size(), 4u);
    EXPECT_EQ(parts[1].at("FLASH_FRY_SPENT"), 2);
    EXPECT_FALSE(parts[2].contains("food12_Order"));
    EXPECT_EQ(parts[3].at("food12_Serve"), 2);
    EXPECT_FALSE(parts[3].contains("food0_Serve"));
}

TEST_F(EventLogTest, ALevelTellsOfTheStarAndTheCoinsThatWereWon) {
    KeepBooks();
    Pen<LevelSetup>.Num_Levels = 4;
    Pen<LevelSetup>.Num_Class = 1;
    Pen<LevelRun>.Current_Coins = 123;
    // Lost before won, with the same coins, so that a coin_earning line can come only from the
    // win.
    LostLevel::Settle();
    for (const auto& line : Lines()) EXPECT_NE(line["event"], "coin_earning") << "a lost evening pays nothing";
    WonLevel::Settle();
    std::map<std::string, nlohmann::json> told;
    for (const auto& line : Lines()) told[line["event"]] = line;
    EXPECT_EQ(told["win_level"]["stars"], 1);
    EXPECT_EQ(told["coin_earning_play_level"]["star"], 1);
    EXPECT_EQ(told["coin_earning"]["coins"], 123);
}

TEST_F(EventLogTest, TheBooksFollowThePurse) {
    Purse::Set(&ModelReward::coin, 100);
    Purse::Set(&ModelReward::whisk, 50);
    KeepBooks();
    EXPECT_TRUE(Purse::Pay({.coin = 30}, Why::Upgrade));
    // Sets the gems from 50 to 40, so the books show a change of -10; the tickets are new.
    GameUtils::ForceSetGiftData({.gem = 40, .ticket = 2});
    EXPECT_TRUE(Purse::Pay(0, Why::MoreGuests)) << "what is free is no news";
    // 40 gems are there, so 41 are refused and leave no line.
    EXPECT_FALSE(Purse::Pay(41, Why::MoreGuests));
    EXPECT_TRUE(Purse::Pay(15, {Why::MoreBoosters, "Teflon", BUY_LOCATION::GAME_PAUSE}));
    Purse::Give({.whisk = 3}, Why::DailyGoal);

    const auto lines = Lines();
    std::vector<std::string> events;
    for (const auto& line : lines) events.push_back(line["event"]);
    ASSERT_EQ(events, (std::vector<std::string>{"coin_spending", "coin_change", "whisk_change", "whisk_spending",
                                                "buffet_ticket_collected", "ticket_change", "whisk_change",
                                                "whisk_spending", "whisk_change", "whisk_earning"}));
    EXPECT_EQ(lines[1]["reason"], "BUY_UPGRADE");
    EXPECT_EQ(lines[1]["change"], -30);
    EXPECT_EQ(lines[1]["after"], 70);
    EXPECT_EQ(lines[1]["report"], "spending");

    const auto gems = ChangeLogHelper::Entries();
    // Just the three gem changes are kept here: 50 to 40, then 25, then 28.
    ASSERT_EQ(gems.size(), 3u);
    EXPECT_EQ(gems[0].delta, -10) << "a mail has set them";
    EXPECT_EQ(gems[0].gems, 40);
    EXPECT_EQ(gems[1].detail, R"({"LOCATION":"GAME_PAUSE"})");
    EXPECT_EQ(gems[2].gems, 28);
}

TEST_F(EventLogTest, ARewardAndAPriceAreBookedWhole) {
    KeepBooks();
    Purse::Give({.coin = 5, .whisk = 2, .boosters = {{Booster::HappyHour, 1}}, .tickets = 3}, Why::Wheel);
    // The coins would do, but 3 whisks are asked and 2 are there; next it is 4 tickets against 3.
    EXPECT_FALSE(Purse::Pay({.coin = 5, .whisk = 3}, Why::Wheel)) << "and takes nothing";
    EXPECT_FALSE(Purse::Pay({.coin = 5, .tickets = 4}, Why::Wheel));
    EXPECT_TRUE(Purse::Pay({.coin = 4, .whisk = 2, .tickets = 1}, Why::Wheel));
    std::vector<std::pair<int, int>> changes;  // each change, and what was left
    for (const auto& line : Lines())
        if (line.contains("change")) changes.emplace_back(line["change"], line["after"]);
    // Three lines from the gift and three from the one price that was paid; the refusals add none.
    EXPECT_EQ(changes, (std::vector<std::pair<int, int>>{{5, 5}, {2, 2}, {3, 3}, {-4, 1}, {-2, 0}, {-1, 2}}));
    EXPECT_EQ(GameSetting.boosts[static_cast<std::size_t>(BOOST_CHANCE_TYPE::EARNED)][Booster::HappyHour], 1);
}

TEST_F(EventLogTest, WhatMoneyBuysIsNotReportedAsEarned) {
    KeepBooks();
    IAPControler::OnBuySuccess(*StoreProduct::Named("com.brennic.tavolin.pack1"));
    Purse::Give({.coin = 5}, Why::Calendar);
    std::vector<std::string> reports;
    for (const auto& line : Lines())
        if (line.contains("report")) reports.push_back(line["report"].get<std::string>());
    EXPECT_EQ(reports, (std::vector<std::string>{"purchase", "purchase", "earning"}));
    ASSERT_EQ(ChangeLogHelper::Entries().size(), 1u);
    EXPECT_EQ(ChangeLogHelper::Entries()[0].delta, 100);
}
}  // namespace
