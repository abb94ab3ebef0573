/*
 * Keeps the diary of a player's progress by comparing the game with how it was at the last look.
 * Watch does this for the purse, then for the end of an evening or night shift, then for the goals
 * of the day. Listeners set up in the constructor, and Tapped, add purchases, boosters and claimed
 * rewards as they happen. The results go into the diary's pages and counters, and the main events
 * are also printed with day and time.
 */
#include "Chronicler.h"

#include <fmt/format.h>

#include <algorithm>

#include "Decorator.h"
#include "Finger.h"
#include "Itinerary.h"
#include "Shopping.h"
#include "boosters/InPlayBoost.h"
#include "core/state/GameSetting.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "decoration/DecorateNews.h"
#include "endless/FinishEndless.h"
#include "events/cabinet/AchievementItem.h"
#include "events/cabinet/DailyItem.h"
#include "events/gifts/DailyBonus.h"
#include "events/gifts/LuckyBox.h"
#include "events/goals/DailyTaskControl.h"
#include "events/happiness/UIDailyHappiness.h"
#include "level/GameManage.h"
#include "level/SecondChance.h"
#include "store/BoosterPacks.h"
#include "upgrades/UpgradeManage.h"

namespace {
constexpr int kAllBoostersKnown = 20;  // the level by which the player knows all boosters
constexpr int kShopsOpen = 8;          // the level by which upgrades and decoration are open

bool CanAfford(const Restaurant& restaurant) { return NextPurchase(restaurant) || CanAffordDecoration(restaurant); }

bool Sells(const Restaurant& restaurant) {
    // Something is for sale while an upgrade still has a price or the decoration isn't complete. A
    // restaurant in a street that is closed doesn't count.
    return Street::IsOpen(restaurant) && (PriceOfNext(restaurant) != 0 || SellsLooks(restaurant));
}

// Whether something is for sale, but nothing that the player can pay for. What other restaurants sell counts only when
// this one has nothing left.
bool IsSavingUp(const Restaurant& here) {
    if (Sells(here)) return !CanAfford(here);
    return std::ranges::any_of(Restaurants, Sells) &&
           std::ranges::none_of(Restaurants, [](const Restaurant& other) { return Sells(other) && CanAfford(other); });
}

void Book(int now, int& before, int& earned, int& spent) {
    // Books the net change since the last look: from 120 to 90 adds 30 to spent. A gain of 50 and
    // a cost of 30 between two looks appear as 20 earned.
    const int change = now - std::exchange(before, now);
    (change > 0 ? earned : spent) += std::abs(change);
}

// Today's goals that aren't paid yet.
std::vector<DailyType> TodaysGoals() {
    // Before the goals are picked the list is empty, just as when all are paid.
    if (!DailyData::isPicked) return {};
    std::vector<DailyType> goals = DailyData::Today();
    std::erase_if(goals, [](DailyType goal) { return DailyTaskControl::GetLevelDoneDaily(goal) != 0; });
    return goals;
}

Diary::Stock StockAtHand() {
    Diary::Stock stock{};
    std::ranges::transform(Boosters, stock.begin(),
                           [](const BoosterRow& row) { return GameConstan::GetBooster(row.id); });
    // The last place holds the ticket for the night shift, so Stock needs one place more than
    // there are boosters.
    stock.back() = SupportEndless::GetTicketEndless();
    return stock;
}
}  // namespace

// The purse and the count of days start from what the game holds now, so that the first Watch
// doesn't book the whole fortune as earned. The listeners keep a pointer to this object, which has
// to stay in its place while they can be called.
Chronicler::Chronicler(Diary& diary)
    : diary_(diary),
      level_(std::max(diary.level, 1)),
      coins_(GameConstan::GetCoin()),
      gems_(GameConstan::GetGem()),
      daysOfGoals_(GameData::totalDaysCompleteDailyGoal) {
    UpgradeManage::bought.Listen([this] {
        const DragProductUpgrade& tile = *SetInfoProduct::instance->dragProduct;
        Tell(fmt::format("  bought {} {}, {} coins left", tile.NameItem(), tile.ware.Rank(), GameConstan::GetCoin()));
        NotePurchase(Diary::Upgrade);
        // The upgrade may belong to another restaurant than the level at hand, so the ware says
        // whose page is updated.
        NoteShop(tile.ware.restaurant);
    });
    DecorateNews::bought.Listen([this](bool) {
        Tell(fmt::format("  decorated, {} coins and {} gems left", GameConstan::GetCoin(), GameConstan::GetGem()));
        NotePurchase(Diary::Decoration);
    });
    Purse::changed.Listen([this](const ModelReward& change, const Reason& why) {
        if (why.why == Why::MoreBoosters && change.whisk < 0) diary_.deeds[Diary::BoosterBought] += BoosterPack::kUnits;
    });
    InPlayBoost::used.Listen(
        [this](Booster booster) { diary_.deeds[Diary::Lollipop] += booster == Booster::Lollipop; });
}

void Chronicler::Tell(std::string_view what) const {
    fmt::print("day {:>2} {:>6.0f} s  {}\n", diary_.day, diary_.seconds, what);
}

void Chronicler::Watch(int wanted) {
    // Zero means that no level is wanted now; the last one stays, and with it the page that coins
    // and gems are booked on.
    if (wanted != 0) level_ = wanted;
    // The purse goes first, because NoteEvening prints coins_ and gems_ and would else show the
    // sums of the last look.
    WatchPurse();
    WatchKitchen();
    WatchGoals();
}

void Chronicler::Tapped(const Object& button) {
    std::array<int, Diary::kDeeds>& deeds = diary_.deeds;
    if (button.name == "spinButton") ++deeds[Diary::Wheel];
    if (button.name == "btnBuy") deeds[Diary::SecondChance] += IsPartOf<SecondChance>(button);
    // Several windows share this button's name, so what was claimed is told by the window that the
    // button is part of.
    if (button.name != "btnClaim") return;
    if (IsPartOf<DailyItem>(button)) ++deeds[Diary::DailyGoal];
    else if (IsPartOf<AchievementItem>(button)) ++deeds[Diary::Achievement];
    else if (IsPartOf<ItemHappiness>(button)) ++deeds[Diary::Happiness];
    else if (IsPartOf<LuckyBox>(button)) ++deeds[Diary::TreasureBox];
    else if (IsPartOf<DailyBonus>(button)) ++deeds[Diary::Calendar];
}

void Chronicler::WatchPurse() {
    Diary::Page& page = diary_.Of(RestaurantOfLevel(level_));
    Book(GameConstan::GetCoin(), coins_, page.coinsEarned, page.coinsSpent);
    Book(GameConstan::GetGem(), gems_, page.gemsEarned, page.gemsSpent);
    // Once nothing is left to buy anywhere, coins just pile up and would distort the record.
    if (diary_.soldOutAt == 0) page.coins.Note(coins_, level_);
    page.gems.Note(gems_, level_);
}

// The chest for the seventh day sets the count back, as does a day that was missed.
void Chronicler::WatchGoals() {
    const int days = GameData::totalDaysCompleteDailyGoal;
    const int before = std::exchange(daysOfGoals_, days);
    if (days == before) return;
    // A count that falls from 6 can mean the chest or a missed day. It is the chest if no goal of
    // today is left unpaid; with one left, the days were missed.
    const bool isChest = before == DailyData::kWeek - 1 && TodaysGoals().empty();
    if (days < before && !isChest) return Tell(fmt::format("  a day's goals were missed, after {} days", before));
    ++diary_.deeds[Diary::GoalsOfDay];
    Tell(fmt::format("  all goals of the day: {} in a row", before + 1));
    if (!isChest) return;
    ++diary_.deeds[Diary::ChestOfWeek];
    // The gap is measured before lastChest moves to today, else it would be zero.
    diary_.daysWithoutChest.Note(diary_.day - diary_.lastChest, level_);
    diary_.lastChest = diary_.day;
}

void Chronicler::TellOfGoals() const {
    for (const DailyType goal : TodaysGoals())
        Tell(fmt::format("  goal left: {}, {} of {}", DailyData::Of(goal).Name(), DailyTaskControl::GetScoreDaily(goal),
                         DailyData::Of(goal).level2));
}

void Chronicler::WatchKitchen() {
    const Ref<GameManage>& kitchen = GameManage::instance;
    const bool isWon = kitchen && kitchen->verdict._gameWin->IsShown();
    const bool isMorning = kitchen && FinishEndless::instance && FinishEndless::instance->IsActive();
    const bool isOver = isWon || isMorning || (kitchen && kitchen->verdict._gameLose->IsShown());
    // Stays true once a booster was at work, even if it has ended before the verdict, and is
    // cleared when there is no kitchen.
    isHelped_ = kitchen && (isHelped_ || GameSetting.atWork != PerBooster<bool>{});
    isDoubled_ = kitchen && (isDoubled_ || GameSetting.atWork[Booster::DoubleCoins]);
    // The verdict stays on the screen for many looks, so an evening is noted just at the change
    // from running to over.
    if (isOver == std::exchange(isOver_, isOver) || !isOver) return;
    if (isMorning) NoteNight();
    else NoteEvening(isWon);
}

void Chronicler::NoteEvening(bool isWon) {
    const int level = GameSetting.Num_Levels;
    const bool isCoins = GameSetting.LevelCoin();
    const int reached = isCoins ? GameSetting.Current_Coins : GameSetting.Current_Cus;
    Tell(fmt::format("level {:>3} - {}  {:<4}  {:>4} of {:>4} {:<6}  {} hearts {:>5} coins {:>3} gems {:>2} stars{}",
                     level, GameSetting.Num_Class, isWon ? "won" : "lost", reached, GameSetting.STAR1,
                     isCoins ? "coins" : "guests", GameConstan::GetHeart(), coins_, gems_, GameConstan::GetStar(),
                     isForFun    ? "  (tired)"
                     : isHelped_ ? "  (booster)"
                                 : ""));

    const Restaurant& restaurant = RestaurantOfLevel(level);
    Diary::Page& page = diary_.Of(restaurant);
    diary_.stock = StockAtHand();
    if (page.tries++ == 0) page.stock = diary_.stock;
    // Adds one for the first evening of a day in this restaurant; further evenings on the same day
    // add nothing.
    page.days += std::exchange(page.lastDay, diary_.day) != diary_.day;
    diary_.deeds[Diary::Loss] += !isWon;
    diary_.deeds[Diary::BoosterUsed] += isHelped_;
    int& losses = diary_.losses[static_cast<std::size_t>(level)];
    diary_.lastPlayed = level;
    if (!isForFun) {
        // Defeats so far plus this evening: after two defeats the third try notes 3. It has to
        // come before losses is raised or set back, and before diary_.level moves on.
        if (diary_.level < Restaurants.back().lastLevel) page.triesNeeded.Note(losses + 1, level);
        if (GameSetting.hardLevel == 1 && level >= kAllBoostersKnown) {
            ++diary_.hardLevels;
            diary_.unhelped += !isHelped_;
        }
        ++losses;
        if (const GoalType* goal = GameSetting.Goal())
            diary_.experience.Note(GameSetting.Num_Class, Experience::Of(*goal, isDoubled_), isWon,
                                   2 * reached < GameSetting.STAR1);
    }
    if (diary_.lastNight != 0) diary_.daysWithoutNight.Note(diary_.day - diary_.lastNight, level);
    if (!isWon) return;

    losses = 0;
    // An earlier level may be played again, and that must not take the player back.
    diary_.level = std::max(diary_.level, level);
    // The stars have to be fresh before NoteShop, which stores them as the moment when the
    // upgrades were complete.
    page.stars = LevelStars::Of(restaurant);
    NoteShop(restaurant);
    // Written once, at the first win after which no upgrade is missing and nothing else is for
    // sale for coins.
    if (page.soldOutAt == 0 && page.stepsMissing == 0 && HasAllForCoins(restaurant)) page.soldOutAt = page.stars;
    if (diary_.soldOutAt == 0 && std::ranges::none_of(Restaurants, Sells)) diary_.soldOutAt = diary_.Stars();
    if (isForFun) return;  // back through evenings of a kitchen that still grows: nobody saves up that way
    // Counts won evenings on which something is for sale but too dear. A purchase, or a win after
    // which the player can pay, sets it back to 0; a defeat leaves it alone.
    diary_.drought = IsSavingUp(restaurant) && diary_.level >= kShopsOpen ? diary_.drought + 1 : 0;
    page.drought.Note(diary_.drought, level);
}

void Chronicler::NoteNight() {
    Tell(fmt::format("night shift, {}: round {}", GameSetting.ChosenRestaurant().place, GameSetting.LevelEndless));
    ++diary_.deeds[Diary::Night];
    diary_.lastNight = diary_.day;
}

void Chronicler::NotePurchase(Diary::Deed deed) {
    ++diary_.deeds[deed];
    diary_.drought = 0;
}

void Chronicler::NoteShop(const Restaurant& restaurant) {
    Diary::Page& page = diary_.Of(restaurant);
    // After the last upgrade the page is left alone, so completeAt keeps the stars of that moment.
    // Until then each call moves it along.
    if (page.stepsMissing == 0) return;
    page.stepsMissing = 0;
    // Adds up the ranks still to be bought: if the best rank were 3, wares at 1 and 3 would leave
    // 2 steps.
    for (const Ware& ware : WaresOf(restaurant)) page.stepsMissing += Ware::kBest - ware.Rank();
    page.completeAt = page.stars;
}
