// One of the five things that make the team happy: its row, and what it pays.
#pragma once

#include <string>

#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "events/Payout.h"

class ItemHappiness final : public Component {
public:
    static constexpr int kLast = 5;

    const int id;  // the task's number, 1 to 5
    std::string title;
    int coinReward = 0;
    int whiskReward = 0;  // gems, for a task that pays no coins
    int timeElapse = 0;

    Announcement<> begins;  // the player has begun the task, and the popup counts down its time
    Announcement<> isFinished;

    explicit ItemHappiness(int number) : id(number) {}

    static bool BeginDayIfNew();  // true once a day: all five tasks are open again
    static bool IsDone(int id);
    static int CountDone();
    std::string Picture(bool isDone) const;

    void OnSetData();
    void onClickBtnClaim();
    void OnCompleteTask();

private:
    bool PaysCoins() const { return coinReward >= 1; }
    int Amount() const { return PaysCoins() ? coinReward : whiskReward; }
    Payout::Money Money() const { return PaysCoins() ? Payout::Money::Coins : Payout::Money::Gems; }
    bool IsLocked() const { return id == kLast && CountDone() < kLast - 1; }
    void Pay();
};
