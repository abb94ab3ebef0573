// When a level is over. A timed one is decided when its time is up, any other when the last customer has left: also if
// its goal was reached long before.
#include "core/sound/BackgroudMusic.h"
#include "core/state/GameSetting.h"
#include "engine/text/Text.h"
#include "engine/touch/Touch.h"
#include "level/CoinsEffect.h"
#include "level/GameManage.h"
#include "level/NeedBuyCus.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"

namespace {
constexpr float kEdge = 700;  // of what is seen of the counter, from its middle
}

// Lowers the clock first and checks afterwards, so the tick that brings it from 1 to 0 also
// decides a timed level.
void GameManage::CountDownTimer() {
    if (GameSetting.isTutorial()) return;
    const bool isLost = _gameLose && _gameLose->IsShown();
    if (GameSetting.TIME_LEVEL > 0 && !isLost && !isTimeStopped) --GameSetting.TIME_LEVEL;
    if (TopBar::instance) TopBar::instance->txtTimer->Show(GameSetting.TIME_LEVEL);
    CheckGameOver();
}

void GameManage::CheckGameOver() {
    const GoalType* goal = GoalTypes::Of(GameSetting.isFinish);
    if (!goal || !_checkGameOver || _StateGame) return;

    const bool isTimed = goal->limit == GameSupport::TIME_LIMIT;
    if (isTimed) {
        if (GameSetting.TIME_LEVEL > 0) return;
        RemoveAllCoin();
    } else if (num_customer < GameSetting.CUS_NUM || !IsCounterEmpty()) {
        return;
    }

    const int reached = goal->target == GameSupport::COIN ? GameSetting.Current_Coins : GameSetting.Current_Cus;
    // Later ticks return early once this is set, so the offer or the win comes only once, until
    // GoOn clears it.
    _StateGame = true;
    // Reaching the first star exactly is enough: with STAR1 at 300, 299 brings the offer and 300
    // the win.
    if (reached < GameSetting.STAR1) Offer(isTimed ? *_CusBuyTime : *_CusBuy);
    else Win(isTimed);
}

void GameManage::Win(bool sendsGuestsAway) {
    _checkGameOver = false;
    // When the time runs out guests may still be at the counter; in any other level it is empty by
    // now.
    if (sendsGuestsAway) RemoveCustomer();
    _gameWin->Show();
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->Sound_GameWin();
}

// A guest at -650 or 650 still counts as present, one at 700 doesn't. A coin that is still shown
// keeps the level open, too.
bool GameManage::IsCounterEmpty() const {
    for (const PlayerController* customer : GetPlayer())
        if (std::abs(customer->object.position.x) < kEdge) return false;
    return std::ranges::none_of(coins, [](const Ref<Object>& coin) { return coin->IsShown(); });
}

void GameManage::Offer(Object& offer) {
    NeedBuyCus::isLost = true;  // if the player says no
    offer.Show();
}

// Counts from 0 again: with 3 customers, num_customer must reach 3 before the level can end. What
// was reached towards the goal is kept.
void GameManage::GoOnWithCustomers(int customers) {
    GameSetting.CUS_NUM = customers;
    num_customer = 0;
    CountCus = 0;
    closed->Hide();
    GoOn();
    ShowCustomersLeft();
    CallNext(1);
}

// In a timed level the seconds must be above 0, or the next check would decide it again at once.
void GameManage::GoOnWithTime(int seconds) {
    GameSetting.TIME_LEVEL = seconds;
    CountCus = 0;
    GoOn();
}

// Both flags must be put back, as CheckGameOver does nothing while either is wrong.
void GameManage::GoOn() {
    _checkGameOver = true;
    _StateGame = false;
    Touches::multiTouch = true;
}

void GameManage::RemoveCustomer() {
    for (PlayerController* customer : GetPlayer()) customer->RemoveCharacter();
}

void GameManage::RemoveAllCoin() {
    for (const Ref<Object>& coin : coins)
        if (coin->IsShown()) coin->Get<CoinsEffect>()->DestroyCoins();
}
