#include "level/Verdict.h"

#include <algorithm>

#include "core/sound/BackgroudMusic.h"
#include "core/state/GameSetting.h"
#include "core/state/Pen.h"
#include "engine/stage/Canvas.h"
#include "engine/text/Text.h"
#include "level/BrokenRule.h"
#include "level/LevelState.h"
#include "level/LostLevel.h"
#include "level/PlayerController.h"
#include "level/Reach.h"
#include "level/SecondChance.h"
#include "level/ShiftNews.h"
#include "level/Tonight.h"
#include "level/TopBar.h"
#include "level/WonLevel.h"

namespace {
constexpr float kEdge = 700;  // of what is seen of the counter, from its middle
constexpr float kGuest = 80;  // from nose to back: narrow screens end sooner
}  // namespace

void Verdict::CountDownTimer() {
    if (GameSetting.isTutorial()) return;
    if (GameSetting.TIME_LEVEL > 0 && !LevelState::IsDecided() && happyHour <= 0) --Pen<LevelPace>.TIME_LEVEL;
    CheckGameOver();
}

void Verdict::CheckGameOver() {
    const GoalType* goal = GoalTypes::Of(GameSetting.isFinish);
    if (!goal || LevelState::Now() != LevelState::Playing) return;
    const bool isTimed = goal->limit == GameSupport::TIME_LIMIT;
    const bool haveAllLeft = GameSetting.num_customer >= GameSetting.CUS_NUM && IsCounterEmpty();
    if (!(isTimed ? IsTimeUp() : haveAllLeft || HaveTooManyLeft())) return;
    PayWhatIsOwed();
    if (IsPassLevel()) Win();
    else MissGoal(LevelRun::NoEnoughGoal);
}

void Verdict::MissGoal(LevelRun::TypeError why) { Offer(HelpForGoal(), why); }

Object& Verdict::HelpForGoal() const { return GameSetting.LevelTimer() ? *_CusBuyTime : *_CusBuy; }

bool Verdict::HaveTooManyLeft() { return Reach::MayLeave().value_or(0) < 0; }

bool Verdict::IsCounterEmpty() const {
    const float edge = std::min(kEdge, Canvas::width / 2 + kGuest);
    for (const PlayerController* customer : GetPlayer())
        if (std::abs(customer->object.position.x) < edge) return false;
    return std::ranges::none_of(coins, [](const Ref<Object>& coin) { return coin->IsShown(); });
}

int Verdict::Reached() { return GameSetting.LevelCoin() ? GameSetting.Current_Coins : GameSetting.Current_Cus; }

bool Verdict::IsPassLevel() { return Reached() >= GameSetting.STAR1; }
bool Verdict::IsNearMiss() { return !IsPassLevel() && 100 * Reached() >= 85 * GameSetting.STAR1; }
bool Verdict::IsSafe() {
    const GoalType* goal = GoalTypes::Of(GameSetting.isFinish);
    return GameSetting.isBuyNM || !goal || BrokenRule::TillClosing(*goal).empty();
}
bool Verdict::IsStarSaved() { return !GameSetting.isEndlessLv && !GameSetting.isDecorate && IsPassLevel() && IsSafe(); }

// All that was earned counts: a guest who has got the last dish is served, also before the tip and the cheer.
void Verdict::PayWhatIsOwed() {
    for (PlayerController* customer : GetPlayer()) customer->CheckDone();
    ShiftNews::Counting();
}

bool Verdict::HasWon() {
    PayWhatIsOwed();
    return IsStarSaved();
}

// A broken rule has one of four ends: the evening is won all the same, its goal is missed anyhow, nothing can save it
// any more, or the player is asked whether to go on. Once the goal is reached, one second chance pardons all mishaps
// that follow, and food that burns after all guests were served doesn't count.
void Verdict::BreakRule(LevelRun::TypeError why) {
    PayWhatIsOwed();
    const bool isPardoned = GameSetting.isBuyNM || (why != LevelRun::NoCusLeave && Reach::IsEverybodyServed());
    if (IsPassLevel() && isPardoned) return Win();
    const bool isToBlame = 2 * Reached() >= GameSetting.STAR1;  // far from the goal the rule isn't why it is lost
    if (!IsPassLevel() && IsNearlyOver()) return MissGoal(isToBlame ? why : LevelRun::NoEnoughGoal);
    Offer(*popupBuyError, why);
}

// A second chance alone could no longer change the evening's result.
bool Verdict::IsNearlyOver() const {
    constexpr int kLastMoment = 3;
    if (GameSetting.LevelTimer()) return GameSetting.TIME_LEVEL <= kLastMoment && happyHour <= 0;
    return Reach::AreTooFewToCome();
}

void Verdict::Offer(Object& help, LevelRun::TypeError lostFor) {
    if (!Reach::IsWorthOffering(help.Get<SecondChance>()->NextPrice())) return Lose(lostFor);
    Pen<LevelRun>.typeError = lostFor;
    if (LevelState::Turn(LevelState::Offered)) help.Show();
}

void Verdict::Win() {
    if (!LevelState::Turn(LevelState::Won)) return;
    WonLevel::Settle();  // before the cheers: a game that is ended now has been won all the same
    CancelInvokeCharacter();
    RemoveCustomer();
    _gameWin->Show();
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->Sound_GameWin();
}

void Verdict::Lose(LevelRun::TypeError why) {
    if (!Tonight::Lose(why)) return;
    LostLevel::Settle();
    if (why == LevelRun::NoEnoughGoal) _gameLose->Show();
    else TopBar::instance->ShowBrokenRule([this] { _gameLose->Show(); });
}

// The player has declined help, and reads at once what went wrong.
void Verdict::LoseWithoutHelp() {
    if (!LevelState::Turn(LevelState::Lost)) return;
    LostLevel::Settle();
    _gameLose->Show();
}

// Where the goal is still to be reached, there is at least as much time for it as the player could have bought.
void Verdict::GoOn() {
    if (GameSetting.LevelTimer() && !IsPassLevel())
        Pen<LevelPace>.TIME_LEVEL = std::max(GameSetting.TIME_LEVEL, Reach::kMoreSeconds);
    LevelState::Turn(LevelState::Playing);
}

// The new customers come after those who are still expected.
void Verdict::GoOnWithCustomers(int customers) {
    ForgetThoseWhoLeft();
    Pen<LevelPace>.CUS_NUM += customers;
    closed->Hide();
    GoOn();
    CallNext(1);
}

void Verdict::GoOnWithTime(int seconds) {
    Pen<LevelPace>.TIME_LEVEL += seconds;
    GoOn();
}
