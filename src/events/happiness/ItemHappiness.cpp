/*
 * Runs one task of the day from its database row to its payout. OnSetData fills the fields and
 * draws the item, and a click either completes the task at once or announces that it begins.
 * OnCompleteTask marks it done, pays, counts the deed and announces the end. The marks are stored
 * and shared by all items: they keep the last task locked until the others are done, and
 * BeginDayIfNew deletes them.
 */
#include "events/happiness/ItemHappiness.h"

#include <fmt/format.h>

#include <array>

#include "ads/QuenorAnalyticsManager.h"
#include "core/sound/SoundManager.h"
#include "core/storage/Deadline.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/Stored.h"
#include "core/wallet/GameData.h"
#include "core/wallet/Purse.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "events/goals/CountDeeds.h"
#include "events/goals/Streak.h"
#include "numbers/Presents.h"
#include "ui/effects/AnimationButton.h"
#include "ui/localisation/TranslatedText.h"

namespace {
const Deadline kEndOfDay{"TIME_DAILY_HAPPINESS", PreferenceKey::Travels, Deadline::Tonight};
StoredFamily doneToday{"ItemDailyHappinessDone{5}", PreferenceKey::Travels};

// Runs when the last task is completed. It counts the whole day as a deed of its own and gives the
// streak a new deadline.
void CountHappyDay() {
    Deeds::Count(Deed::PleaseStaffAllDay);
    Streak::ofGoodMood.Begin();
    Streak::hadGoodMood = true;
    GameData::countTotalWinLevel = 0;
    SoundManager::Achievement_Alert();
    QuenorAnalyticsManager::Happiness_offerwall_claimed_final();
}
}  // namespace

bool ItemHappiness::BeginDayIfNew() {
    if (!kEndOfDay.BeginNextIfOver()) return false;
    GameData::countTotalWinLevel = 0;
    doneToday.Forget();
    return true;
}

bool ItemHappiness::IsDone(int id) { return doneToday.Of(id).IsThere(); }

int ItemHappiness::CountDone() {
    int done = 0;
    for (int id = 1; id <= kLast; ++id) done += IsDone(id) ? 1 : 0;
    return done;
}

std::string ItemHappiness::Picture(bool isDone) const {
    // The names stand in the order of the task numbers, which begin at 1: task 3, not done yet,
    // gives "events/flowers-before".
    static constexpr std::array kThings = {"plant", "glasses", "flowers", "radio", "coffee"};
    return fmt::format("events/{}{}", kThings.at(static_cast<std::size_t>(id) - 1), isDone ? "" : "-before");
}

void ItemHappiness::OnSetData() {
    // Read before anything is drawn, because Money and Amount depend on these fields. Without a
    // row they keep their values, at first 0.
    if (const auto row = FindRow("DailyHappiness", "Type", id)) {
        title = row->Text("Title");
        coinReward = Presents::Coins(row->Int("Coins"));
        whiskReward = row->Int("Gems");
        timeElapse = row->Int("Seconds");
    }
    object["imgReward"].GetOrAdd<Image>().Show(Payout::IconOf(Money()));
    object["txtReward"].GetOrAdd<Text>().Show(fmt::format("x{}", Amount()));

    const bool done = IsDone(id);
    const bool isAvailable = !done && !IsLocked();
    Object& button = object["btnClaim"];
    button.GetOrAdd<Button>().interactable = isAvailable;
    button.GetOrAdd<AnimationButton>().Enable(isAvailable);
    button.GetOrAdd<Image>().Show(done          ? "interface/parts/button-small-done"
                                  : isAvailable ? "interface/parts/button-small"
                                                : "interface/parts/button-small-off");
    auto& label = button["txtClaim"].GetOrAdd<Text>();
    constexpr Colour kGreen{0x1d, 0x5c, 0x12}, kPale{0xd3, 0xef, 0xb0};
    label.colour = done ? kGreen : Colour{};
    label.outlineColour = done ? kPale : isAvailable ? kGreen : Colour{0x5e, 0x4f, 0x63};
    Translate::SetTextItem(&label, done ? "task-done" : "task-begin");
    object["Lock"].Show(!done && IsLocked());
    object["Check"].Show(done);
}

void ItemHappiness::onClickBtnClaim() {
    if (IsDone(id) || IsLocked()) return;
    // A task without a duration is completed by the click itself. For the others, listeners of
    // begins take over.
    if (timeElapse < 1) OnCompleteTask();
    else begins();
}

void ItemHappiness::OnCompleteTask() {
    // Keeps a task from being paid twice. The lock is not looked at here but in the click.
    if (IsDone(id)) return;
    doneToday.Of(id) = 1;
    Pay();
    Deeds::Count(Deed::PleaseStaff);
    if (id == kLast) CountHappyDay();
    else QuenorAnalyticsManager::Happiness_offerwall_claimed_individual();
    // Announced last, so listeners find the task marked, paid and counted.
    isFinished();
}

void ItemHappiness::Pay() {
    if (Amount() < 1) return;
    // Pays one currency only, the one that the item shows: a row with 50 coins and 2 gems pays
    // just the coins.
    Purse::Give({.coin = coinReward, .whisk = PaysCoins() ? 0 : whiskReward}, {Why::HappyTeam, title});
    Payout::Float(object["txtReward"], Money(), Amount(), 80);
    Payout::FlyToPurse(object["imgReward"], Money(), Amount());
}
