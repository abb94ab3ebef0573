/*
 * Takes the day's goals from the database to their payment. Load fills listDaily, and Today picks
 * the goals if the day has none yet and sees to it that those paying boosters have a kind drawn.
 * Claim pays one of them and, after the last, lengthens the streak. Picks, drawn kinds, scores and
 * claims are all stored, so a new day starts by forgetting them and loading the list again.
 */
#include "events/goals/DailyData.h"

#include <algorithm>
#include <charconv>
#include <sstream>

#include "core/rules/Deeds.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "core/wallet/Purse.h"
#include "engine/store/Chance.h"
#include "engine/store/Log.h"
#include "events/goals/DailyTaskControl.h"
#include "events/goals/Streak.h"
#include "numbers/Presents.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// Set when the day's last goal is claimed, and used up by the first look after the streak's
// deadline.
Stored<bool> wasInTime{"completed_hard_task_daily_goal", PreferenceKey::Travels};
StoredFamily drawnKinds{"RandomBoostType{Goal}", PreferenceKey::Travels, 1};
StoredFamily alerts{"DailyGoalAlertType{Goal}", PreferenceKey::Travels};

// The kinds of boosters that may be drawn. Their places in this list are stored, counted from 1.
constexpr Booster kKinds[] = {Booster::Lollipop, Booster::HappyHour, Booster::Groceries, Booster::DoubleCoins,
                              Booster::FastCooking};

// The numbers in a text such as "10,19". Anything else in it is passed over.
std::vector<int> Numbers(const std::string& text) {
    std::vector<int> numbers;
    std::istringstream list(text);
    for (std::string piece; std::getline(list, piece, ',');) {
        int number = 0;
        // Leading blanks are not skipped here: "10,19" gives 10 and 19, but "10, 19" gives only
        // 10. In "19x" the digits before the letter still count.
        if (std::from_chars(piece.data(), piece.data() + piece.size(), number).ec == std::errc())
            numbers.push_back(number);
    }
    return numbers;
}

// On the first day, some goals ask for twice as much, and pay twice as many coins and gems. New players see their goals
// only after a few evenings, which count already, so something must be left to do.
int Times(DailyType type) {
    constexpr DailyType kHardOnFirstDay[] = {DailyType::ServeManyGuests, DailyType::WinManyLevels,
                                             DailyType::WinLevelsForTicket};
    // What matters is that isFirstDay is stored, not its value, so the flag is ended with Forget.
    return DailyData::isFirstDay.IsThere() && std::ranges::count(kHardOnFirstDay, type) > 0 ? 2 : 1;
}

DailyObject Read(const Row& row, DailyType type) {
    // On the first day, a doubled goal with Shown 10, Count 10 and Coins 50 becomes 20, 20 and
    // 100. Tickets and boosters are not doubled.
    const int times = Times(type);
    return {
        .dailyType = type,
        .level1 = row.Int("Shown") * times,
        .level2 = row.Int("Count", 1) * times,
        .reward = {.coin = row.Int("Coins") * times, .whisk = row.Int("Gems") * times, .tickets = row.Int("Tickets")},
        .boosters = row.Int("Boosters"),
        .excludeID = Numbers(row.Text("Excludes")),
        .unlockAt = row.Int("UnlockAt"),
        .IsEndLess = row.Int("Endless"),
        .day = row.Text("Day")};
}

void SetGiftClaim(const DailyObject& goal) { Purse::Give(goal.TodaysReward(), {Why::DailyGoal, goal.Member()}); }
}  // namespace

std::string DailyObject::AlertKey() const { return alerts.Of(dailyType).key; }
std::string DailyObject::Name() const { return LocalizationText::Format("DailyGoal" + Member(), level1); }

int DailyObject::Score() const { return DailyTaskControl::GetScoreDaily(dailyType); }
bool DailyObject::IsClaimed() const {
    return DailyTaskControl::GetLevelDoneDaily(dailyType) == DailyTaskControl::kClaimed;
}

ModelReward DailyObject::TodaysReward() const {
    ModelReward today = reward;
    // Stored kinds count from 1. The clamp keeps the index inside kKinds whatever is stored: 3
    // gives Groceries, and 0 is treated as 1.
    const int kind = std::clamp<int>(drawnKinds.Of(dailyType), 1, static_cast<int>(std::size(kKinds)));
    // The boosters replace what the reward held of this kind, while their worth in coins is added
    // to its coins: 2 boosters at a rate of 30 make 60 coins more.
    if (const Booster booster = kKinds[kind - 1]; GameConstan::Has(booster)) today.boosters[booster] = boosters;
    else today.coin += boosters * GameSetting.rewardHardTypeDailyGoal.coin;
    // Comes last, so that coins paid in place of boosters are passed through it too.
    return Presents::Grown(today);
}

void DailyData::Load() {
    if (!toClaim.IsThere()) toClaim = 0;
    // Emptied first, so a goal without a row has the type 0, which Today tests for. The query's
    // bounds keep Of within the array.
    listDaily = {};
    for (const Row& row : ConnectDB().All("SELECT * FROM DailyTask WHERE ID BETWEEN 1 AND ?", kDailyGoals)) {
        const auto type = static_cast<DailyType>(row.Int("ID", 1));
        Of(type) = Read(row, type);
    }
}

// A newcomer's very first evening counts for the first goals.
bool DailyData::CheckResetNewDay() {
    const bool hadGoals = newGoals.IsThere() || isPicked.IsThere();
    // With neither a date nor a pick stored there is no earlier day to end, and the counts made so
    // far stay.
    if (!hadGoals || !newGoals.IsDue()) return false;
    ResetNewDay();
    return true;
}

void DailyData::ResetNewDay() {
    for (const StoredFamily* counted : {&DailyTaskControl::scores, &DailyTaskControl::levelsDone, &drawnKinds, &alerts})
        counted->Forget();
    toClaim.Forget();
    isPicked.Forget();
    // Has to go before Load, because Read asks Times, which would double the new day's goals too.
    // The date in newGoals stays, so Pick doesn't take the new day for a first one.
    isFirstDay.Forget();
    Load();
}

std::vector<DailyType> DailyData::Today() {
    if (!isPicked.IsThere()) Pick();
    std::vector<DailyType> goals;
    for (const int number : {easy.Get(), normal.Get(), hard.Get()}) {
        // Of throws for a number outside the list, so such a pick is left out, and the day has
        // fewer goals.
        if (number < 1 || number > kDailyGoals) continue;
        const DailyObject& goal = Of(static_cast<DailyType>(number));
        if (goal.dailyType == DailyType{}) {
            Log::Once("the game database has no daily goal {}", number);
            continue;
        }
        const auto kind = drawnKinds.Of(goal.dailyType);
        // Drawn once and stored, so the goal promises and pays the same kind however often Today
        // is called that day.
        if (goal.boosters > 0 && !kind.IsThere()) kind = OnGetRandomReward();
        goals.push_back(goal.dailyType);
    }
    return goals;
}

int DailyData::OnGetRandomReward() {
    const auto upTo = [](Booster one) { return GameSetting.rewardHardTypeDailyGoal.upTo.boosters[one]; };
    const auto* drawn = Chance::Taken(kKinds, Chance::Range(0, 100), upTo);
    // The place in the list becomes a number from 1: Groceries, at place 2, gives 3. If no kind is
    // taken, the first one is used.
    return drawn == std::end(kKinds) ? 1 : static_cast<int>(drawn - kKinds) + 1;
}

bool DailyData::Claim(const DailyObject& goal) {
    const std::vector<DailyType> today = Today();
    if (!goal.IsClaimable() || std::ranges::count(today, goal.dailyType) == 0) return false;
    // Marked before the loop below, which looks at this goal too. The mark also makes a second
    // claim of the same goal return false.
    DailyTaskControl::SetLevelDoneDaily(goal.dailyType, DailyTaskControl::kClaimed);
    SetGiftClaim(goal);

    for (const DailyType one : today)
        if (!Of(one).IsClaimed()) return false;
    GameData::totalDaysCompleteDailyGoal += 1;
    Streak::ofGoals.Begin();
    wasInTime = true;
    return true;
}

bool DailyData::OnCheckAndResetDailyGoalProgress() {
    if (GameData::totalDaysCompleteDailyGoal <= 0 || !Streak::ofGoals.IsOver()) return false;
    // The flag spares the streak once. With 4 days counted, the first look after the deadline
    // leaves 4, and a later one, if no new deadline was set, makes it 0.
    if (wasInTime.IsThere()) {
        wasInTime.Forget();
        return false;
    }
    GameData::totalDaysCompleteDailyGoal = 0;
    return true;
}
