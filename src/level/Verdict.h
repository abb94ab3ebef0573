// How the evening ends. A timed one is decided when its time is up, any other when the last customer has left, even if
// the goal was reached long before. Only when too few customers are left for the goal, it is decided at once.
#pragma once

#include "core/state/LevelRun.h"
#include "level/Door.h"

class Verdict : public Door {
public:
    // Popups, hidden until they are needed.
    Ref<Object> _gameWin, _gameLose;
    Ref<Object> _CusBuy, _CusBuyTime;  // popups that offer more customers, and more time
    Ref<Object> popupBuyError;

    float happyHour = 0;  // seconds that it still lasts. Until then neither patience nor the evening's clock runs

    static int Reached();  // coins or served customers, whichever the goal asks for
    static bool IsPassLevel();
    static bool IsNearMiss();   // so little is missing that the game tells the player
    static bool IsSafe();       // no rule can be broken any more, or a second chance pardons it
    static bool IsStarSaved();  // the goal is reached, and nothing can take it away
    void BreakRule(LevelRun::TypeError why);
    // Offers help to play on. A player who declines has lost, for that reason.
    void Offer(Object& help, LevelRun::TypeError lostFor);
    void Win();
    void Lose(LevelRun::TypeError why);
    void LoseWithoutHelp();  // help was offered and not wanted
    bool HasWon();           // asked when the player leaves before the evening is over
    void PayWhatIsOwed();    // coins still on their way count, too: tips, combos and the last dishes served

    // The player took an offer, and the evening goes on.
    void GoOn();
    void GoOnWithCustomers(int customers);
    void GoOnWithTime(int seconds);

protected:
    void CountDownTimer();

private:
    void CheckGameOver();
    bool IsCounterEmpty() const;
    bool IsNearlyOver() const;
    static bool HaveTooManyLeft();  // hungry: more than the goal can do without
    void MissGoal(LevelRun::TypeError why);
    Object& HelpForGoal() const;
};
