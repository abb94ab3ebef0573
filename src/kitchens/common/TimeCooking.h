// How far food has come on the fire: raw until its time is up, then done, and burnt when a second time is up. These are
// only numbers: CookingClock shows them, and CookingSound lets them be heard.
#pragma once

#include <functional>
#include <limits>
#include <vector>

class TimeCooking {
public:
    enum State : unsigned char { Empty, Raw, Done, Burnt };

    static constexpr float kNever = std::numeric_limits<float>::infinity();

    State state = Empty;
    float _timeNum = 0;   // seconds that this round takes
    float _timeCook = 0;  // seconds of this round that have passed
    float fill = 0;       // how far the round has come, 0 to 1

    void Turn(State next, float seconds = kNever);  // begins a new round; done food burns at its end
    bool GoOn(float seconds);                       // true: the round is over
    void UsedBoostFastCook(float factor);           // the part of the time that is left for raw food

    bool isComplete() const { return state == Done; }
    bool IsAboutToBurn() const;
    float BurnsIn() const { return isComplete() ? _timeNum - _timeCook : kNever; }

    // Remembers a tap that comes a moment before the food is done. Another tap meanwhile changes nothing. False: much
    // too early.
    bool TakesEarly(std::function<void()> tap);
    bool TakesNext(std::function<void()> tap);  // a tap that has to follow the one that waits. False: none waits
    void AnswerEarlyTaps();
    bool HasEarlyTap() const;  // a tap waits, or was answered just now

private:
    std::vector<std::function<void()>> early_;
    double earlyUntil_ = 0;
};
