/*
 * Runs the calendar of daily gifts. Three stored values carry it: when the run began, how many
 * treats were claimed, and the day of the last payment. DueDay works out from them which treat is
 * due, with 0 for none; ClickButton fixes that answer in CurDay for as long as the popup is open.
 * A claim goes from ClaimButton through ShowReward, which first books the treat and then plays the
 * effects, and ClosePopupClaim ends the show.
 */
#include "events/gifts/DailyBonus.h"

#include <algorithm>

#include "ads/QuenorAnalyticsManager.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/SetData.h"
#include "core/storage/Deadline.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/OnceADay.h"
#include "core/wallet/Purse.h"
#include "engine/picture/Image.h"
#include "engine/picture/Pictures.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "events/Payout.h"
#include "numbers/Presents.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"

namespace {
// One row for each day, in order: day 1 is row 0. The column is the name under which the game
// database may give another amount.
constexpr struct {
    const char* column;
    int amount;  // as long as the game database names no other number
    Good good;
} kTreats[DailyBonus::kDays] = {
    {"Coins1", 250, &ModelReward::coin},   {"Coins2", 500, &ModelReward::coin},
    {"Lollipops", 1, Booster::Lollipop},   {"DoubleCoins", 3, Booster::DoubleCoins},
    {"HappyHours", 3, Booster::HappyHour}, {"Groceries", 2, Booster::Groceries},
    {"Tickets", 1, &ModelReward::tickets},
};

constexpr float kDomeRests = 24;

// A date that lies a whole run ahead was written by a clock that was wrong.
std::optional<DateTime> RunBegan() {
    const auto day = StoredDate(DailyBonus::began.key);
    // A date less than a run ahead is kept; DueDay then answers 0 until the clock has caught up.
    return day && *day < WallClock::Now().PlusDays(DailyBonus::kDays) ? day : std::nullopt;
}

// The day on which the calendar paid last.
const OnceADay kPaid{"DailyBonusDay", PreferenceKey::Travels};

int DaysSince(const DateTime& began) { return GameSetting.GetNumberDay(began, WallClock::Now()); }
bool WasClaimedToday() { return !kPaid.IsDue(); }

// Prepares an offer of day 1: what is left of an earlier run is forgotten. The new run begins when its treat is taken;
// only a player's very first run begins when it is seen.
void ForgetEarlierRun() {
    // Three cases: with no run, one begins now and the count is dropped. After a finished run the
    // date is dropped, and DueDay goes on offering day 1. After a missed day the count becomes 0,
    // which also keeps day 1 on offer until it is taken. On the day the run began, nothing
    // changes.
    const auto first = RunBegan();
    if (!first) {
        DailyBonus::began = WallClock::Now().Text();
        DailyBonus::claimed.Forget();
    } else if (DaysSince(*first) >= DailyBonus::kDays) {
        DailyBonus::began.Forget();
    } else if (DaysSince(*first) > 0) {
        DailyBonus::claimed = 0;
    }
}

int DaysBehind() {
    const auto first = RunBegan();
    // Tells how many days to tick off when nothing is due. For a run begun on Monday and claimed
    // on Wednesday, two days have passed, so three are behind.
    return first && WasClaimedToday() ? DaysSince(*first) + 1 : DailyBonus::claimed;
}
}  // namespace

bool DailyBonus::IsOpen() { return SetData::opensCalendar.IsThere(); }

// Compares the days since the run began with the treats claimed. A run begun on Monday with two
// claims gives 2 and 2 on Wednesday, so day 3 is due. With one claim, a day was missed and the
// answer is 1.
int DailyBonus::DueDay() {
    if (!IsOpen() || WasClaimedToday()) return 0;
    const auto first = RunBegan();
    if (!first) return 1;
    if (WallClock::Now() < *first) return 0;  // the clock was set back
    const int days = DaysSince(*first);
    if (days <= 0) return claimed == 0 ? 1 : 0;     // day 1 was seen, but perhaps not taken
    if (days == 1) return claimed > 1 ? 0 : 2;      // day 2 is due also for a player who has only seen day 1
    if (days >= kDays || claimed < days) return 1;  // the run is over, or a day was missed
    return claimed == days ? days + 1 : 0;          // a claim ahead of the days means that the clock was set back
}

Good DailyBonus::TreatOf(int day) { return kTreats[day - 1].good; }

bool DailyBonus::ShowDailyBonus() {
    // An open popup is left alone, as opening it again would work out CurDay anew in the middle of
    // a claim.
    if (object.IsShown()) return true;
    if (DueDay() == 0) return false;
    ClickButton();
    return true;
}

void DailyBonus::ClickButton() {
    // Both values are set before the popup is shown, because OnEnable draws from CurDay. The date
    // of the offer is kept for GiveTreat.
    CurDay = DueDay();
    offeredOn_ = WallClock::Now().DayNumber();
    if (CurDay == 1) ForgetEarlierRun();
    object.ToFront();
    object.Show();
}

void DailyBonus::OnEnable() {
    Popup::OnEnable();
    if (GameSetting.ScreenIpad()) object["Fit"].scale = {0.88f, 0.88f};
    // The flags, the effect and the title are put back here, since an earlier claim leaves them
    // changed.
    isClickClaim = canClose_ = false;
    object["objFX"].Hide();
    (*panelObject)["Title"].alpha = 1;
    // The amounts must be loaded before ShowDaily prints them.
    LoadAmounts();
    // With a treat due, the days before it are ticked off; otherwise the days already behind. The
    // player then sees either the claim button or the close button, not both.
    ShowDaily(CurDay > 0 ? CurDay : DaysBehind() + 1);
    (*panelObject)["btnClaim"].Show(CurDay > 0);
    (*panelObject)["btnClose"].Show(CurDay == 0);
    Translate::SetTextItem((*panelObject)["txtHint"].Get<Text>(), CurDay > 0 ? "login-gift-text" : "login-gift-later");
}

void DailyBonus::LoadAmounts() {
    const auto row = FindRow("DailyBonus", "Level", 1);
    for (int i = 0; i < kDays; ++i) {
        const auto& [column, amount, good] = kTreats[i];
        // The table's amount stands in when the row is missing, and is passed as the fallback for
        // the column. Coins alone go through Presents.
        const int number = row ? row->Int(column, amount) : amount;
        numberReward[i] = good == &ModelReward::coin ? Presents::Coins(number) : number;
    }
}

void DailyBonus::ShowDaily(int day) {
    for (int i = 0; i < kDays; ++i) {
        Object& cell = Cell(i);
        // Past days follow the parameter, today follows CurDay. With both at 3, cells 0 and 1 are
        // ticked and cell 2 is today; with CurDay 0 no cell is.
        const bool isPast = i + 1 < day;
        const bool isToday = i + 1 == CurDay;
        cell["imgToday"].Show(isToday);
        cell["checkDone"].Show(isPast);
        cell["Treat"].Show(!isPast);
        cell["txtReward"].Show(!isPast);
        cell["txtReward"].GetOrAdd<Text>().Show(numberReward[i]);
        cell["bgDailyDay"].GetOrAdd<Image>().Show(isPast    ? "events/platter-done"
                                                  : isToday ? "events/platter-today"
                                                            : "events/platter");
        // Later days stay tappable, but ClaimButton ignores any day other than CurDay.
        cell.GetOrAdd<Button>().interactable = !isPast;
        auto& caption = cell["Tag/txtDay"].GetOrAdd<Text>();
        caption.Show(LocalizationText::Format("day-number", i + 1));
        caption.colour = isPast || isToday ? Colour{0x64, 0x9c, 0x1c} : Colour{0xc9, 0x5f, 0x36};

        // Today's dome trembles, so that the player sees which one to tap.
        Object& dome = cell["Dome"];
        // A claim moves, turns and fades the dome, and today's sway runs on without end. So the
        // old tweens are stopped before its place, angle and alpha are reset.
        Tween::Stop(dome);
        dome.Show(!isPast);
        dome.position = {0, kDomeRests};
        dome.turn = 0;
        dome.alpha = 1;
        if (!isToday) continue;
        Sway(dome, {0, 16}, 0.55f);
        Tween::Turn(dome, 5, 0.55f).As(Ease::InOutSine).Forever(true).Real();
    }
}

void DailyBonus::ClaimButton(int id) {
    // The flag stops a second tap during the 0.1 seconds before ShowReward, and afterwards until
    // the popup is opened again. CurDay is 0 when nothing is due, and the check for id < 1 refuses
    // that too.
    if (isClickClaim || id != CurDay || id < 1 || id > kDays) return;
    isClickClaim = true;
    if (id == kDays) QuenorAnalyticsManager::Daily_signin_bonus_claimed();
    Cell(id - 1).GetOrAdd<Button>().interactable = false;
    After(0.1f, &DailyBonus::ShowReward, Clock::Real);
}

void DailyBonus::ShowReward() {
    // Booked before the effects, so the reward doesn't depend on the animation reaching its end.
    GiveTreat();
    CallFXClaim(CurDay - 1);
}

void DailyBonus::GiveTreat() {
    // Day 1 starts the count and the run afresh, whatever an earlier run left behind.
    claimed = CurDay == 1 ? 1 : claimed + 1;
    if (CurDay == 1) began = WallClock::Now().Text();
    // Books the day of the offer, not that of the tap. A day 3 treat offered before midnight and
    // taken after it counts for the old day, so day 4 can still be claimed on the new one.
    Preferences::SetInt(kPaid.key, offeredOn_);
    ModelReward treat;
    treat[kTreats[CurDay - 1].good] = numberReward[CurDay - 1];
    Purse::Give(treat, Why::Calendar);
}

// The dome flies off, and the treat jumps towards the player.
void DailyBonus::CallFXClaim(int id) {
    // The id is the cell's index here, one less than the day that ClaimButton receives.
    Object& cell = Cell(id);
    Object& dome = cell["Dome"];
    Tween::MoveBy(dome, {90, 260}, 0.5f).Real();
    Tween::Turn(dome, -50, 0.5f).Real();
    Tween::FadeAll(dome, 0, 0.25f).Delay(0.25f).Real();
    cell["Treat"].Hide();
    cell["txtReward"].Hide();
    cell["checkDone"].Show();
    (*panelObject)["btnClaim"].Hide();
    SoundManager::Sound_Open_Gift();

    Object& effect = object["objFX"];
    effect.Show();
    effect["btnOK"].Hide();
    Tween::FadeAll((*panelObject)["Title"], 0, 0.25f).Real();  // the treat's ribbon takes the title's place
    for (const char* name : {"panelClose", "Rays", "Won"}) {
        effect[name].alpha = 0;
        Tween::FadeAll(effect[name], 1, 0.3f).Delay(0.25f).Real();
    }
    Object& icon = effect["iconReward"];
    if (const Picture* treat = cell["Treat/imgClaim"].GetOrAdd<Image>().Shown())
        icon["Icon"].GetOrAdd<Image>().Show(treat->name);
    icon["txtNumberFx"].GetOrAdd<Text>().Show(numberReward[id]);
    isServed(icon, kTreats[id].good, numberReward[id]);
    // The icon starts small at the cell and flies to the rays in 0.5 seconds. Its size changes in
    // three steps of 0.3, 0.2 and 0.25 seconds, so it settles after 0.75. Only then does the OK
    // button appear and canClose_ allow closing. The purse was filled earlier; the flying coins
    // are for show.
    icon.SetCanvasPosition(cell["Treat/imgClaim"].CanvasPosition());
    icon.scale = {0.4f, 0.4f};
    Tween::Move(icon, effect["Rays"].position, 0.5f).Real();
    Tween::Scales(icon, {{{1.3f, 1.3f}, 0.3f}, {{0.9f, 0.9f}, 0.2f}, {{1, 1}, 0.25f}}, Clock::Real,
                  [this, id, &effect, &icon] {
                      canClose_ = true;
                      effect["btnOK"].Show();
                      if (kTreats[id].good == &ModelReward::coin)
                          Payout::FlyToPurse(icon, Payout::Money::Coins, numberReward[id]);
                  });
    After(
        0.3f, [&effect] { Scatter(effect["Confetti"], Bursts::kConfetti); }, Clock::Real);
}

void DailyBonus::ClosePopupClaim() {
    // Ignores taps before the effect has settled, and takes the permission away at once, so a
    // second tap can't start the closing again.
    if (!std::exchange(canClose_, false)) return;
    Object& effect = object["objFX"];
    effect["btnOK"].Hide();
    panelObject->alpha = 0;  // the treat was the last thing to see
    for (const char* name : {"panelClose", "Rays", "Won"}) Tween::FadeAll(effect[name], 0, 0.2f).Real();
    // The popup closes after the icon has shrunk, as closing at once would cut the animation off.
    Tween::Scale(effect["iconReward"], 0, 0.2f).As(Ease::InBack).Real().Then([this, &effect] {
        effect.Hide();
        Close();
    });
}

void DailyBonus::WhenClosed() { object.Hide(); }
