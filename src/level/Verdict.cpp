#include "level/Verdict.h"

#include <algorithm>

#include "core/sound/BackgroudMusic.h"
#include "engine/text/Text.h"
#include "level/BrokenRule.h"
#include "level/Door.h"
#include "level/GameManage.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/LostLevel.h"
#include "level/PlayerController.h"
#include "level/Reach.h"
#include "level/SecondChance.h"
#include "level/Tonight.h"
#include "level/TopBar.h"
#include "level/WonLevel.h"

namespace {
// Food that burns after all guests were served doesn't count.
bool ComesTooLate(LevelRun::TypeError mishap) { return mishap != LevelRun::NoCusLeave && Reach::IsEverybodyServed(); }
}  // namespace

Object& Verdict::OfferOfMore() const { return GameSetting.LevelTimer() ? *_CusBuyTime : *_CusBuy; }

std::optional<int> Verdict::PriceToWin(const SecondChance& help) const {
    if (GameSetting.IsHelpFree()) return 0;  // as often as needed
    const auto times = GameSetting.TimesToHelp();
    if (!times) return {};
    int gems = help.Price(1);
    const auto& more = *OfferOfMore().Get<SecondChance>();
    const int before = &more == &help ? 1 : 0;
    for (int i = 1; i < *times; ++i) gems += more.Price(before + i);
    return gems;
}

void Verdict::CountDownTimer() {
    if (GameSetting.isTutorial()) return;
    if (GameSetting.TIME_LEVEL > 0 && !GameSetting.IsDecided() && !GameSetting.IsHappyHour()) --Tonight::Run.TIME_LEVEL;
    CheckGameOver();
}

void Verdict::CheckGameOver() {
    if (!GameSetting.Goal() || GameSetting.state != LevelState::Playing) return;
    const bool haveAllLeft = GameSetting.GuestsToLeave() <= 0 && door_.HaveAllGone();
    // Free help leads to the goal, and no further: else it would pay to miss the goal on purpose.
    const bool hasHelped = GameSetting.IsOnlyHelpLeft() && GameSetting.IsPassLevel() && GameSetting.IsHelpFree();
    if (!hasHelped && !(GameSetting.LevelTimer() ? GameSetting.IsTimeUp() : haveAllLeft)) return;
    PayWhatIsOwed();
    if (GameSetting.IsPassLevel()) Win();
    else Offer(OfferOfMore(), LevelRun::NoEnoughGoal);
}

bool Verdict::IsSafe(LevelRun::TypeError broken) {
    const GoalType* goal = GameSetting.Goal();
    return GameSetting.isBuyNM || !goal || BrokenRule::TillClosing(*goal).empty() || ComesTooLate(broken);
}

// Guests who have got their last dish count as served, and pay at once, even if they still cheer.
void Verdict::PayWhatIsOwed() {
    for (PlayerController* customer : door_.GetPlayer()) customer->CheckDone();
    LevelNews::Counting();
}

bool Verdict::EndNight(LevelRun::TypeError why) {
    if (GameSetting.IsDecided()) return false;
    PayWhatIsOwed();  // the next round or a record may depend on these coins
    return Settle(why);
}

void Verdict::BreakRule(LevelRun::TypeError why) {
    PayWhatIsOwed();
    if (GameSetting.IsPassLevel() && IsSafe(why)) Win();
    else if (!ComesTooLate(why)) Offer(*popupBuyError, why);  // else the missed goal decides, when all have gone
}

void Verdict::Offer(Object& help, LevelRun::TypeError lostFor) {
    Tonight::Run.typeError = lostFor;
    if (LevelState::Turn(LevelState::Offered)) help.Show();
}

// The player may have been called away in the same moment: then the pause would lie over the end.
bool Verdict::Decide(LevelRun::State how) {
    if (!LevelState::Turn(how)) return false;
    if (GameManage::instance) GameManage::instance->popupPause->Hide();
    return true;
}

void Verdict::Win() {
    if (!Decide(LevelState::Won)) return;
    WonLevel::Settle();  // before the cheers: a player who closes the game now has won all the same
    door_.CancelInvokeCharacter();
    door_.RemoveCustomer();
    _gameWin->Show();
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->Sound_GameWin();
}

bool Verdict::Settle(LevelRun::TypeError why) {
    if (!Decide(LevelState::Lost)) return false;
    Tonight::Run.typeError = why;
    return true;
}

void Verdict::Lose(LevelRun::TypeError why) {
    if (!Settle(why)) return;
    LostLevel::Settle();
    const auto tell = [this] {
        _gameLose->Show();
        for (PlayerController* guest : door_.GetPlayer()) guest->DestroyCus();
    };
    if (why == LevelRun::NoEnoughGoal) tell();
    else TopBar::instance->ShowBrokenRule(tell);
}

void Verdict::GoOn() { LevelState::Turn(LevelState::Playing); }

void Verdict::GoOnWithMore() {
    Tonight::Run.lengthWithHelp += GameSetting.Help();
    if (GameSetting.LevelTimer()) Tonight::Run.TIME_LEVEL += GameSetting.Help();
    else door_.LetInMore(GameSetting.Help());
    GoOn();
}
