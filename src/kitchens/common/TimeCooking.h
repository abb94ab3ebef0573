// How far food has come on the fire: it is raw until its time is up, then done, and burnt when a second time is up.
// Machines and glasses count the same way. This is all that is true of it. CookingClock shows it, and CookingSound lets
// it be heard.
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

    void Turn(State next, float seconds = kNever);  // a new round begins; what is done burns when it is over
    bool GoOn(float seconds);                       // true: the round is over
    void UsedBoostFastCook(float factor);           // so much is left of the time that raw food needs

    bool isComplete() const { return state == Done; }
    bool IsAboutToBurn() const;
    float BurnsIn() const { return isComplete() ? _timeNum - _timeCook : kNever; }

    // Remembers a tap that comes a moment before the food is done. Another tap meanwhile changes nothing. False: much
    // too early.
    bool TakesEarly(std::function<void()> tap);
    bool TakesNext(std::function<void()> tap);  // one that needs the food follows at once. False: no tap waits here
    void AnswerEarlyTaps();
    bool HasEarlyTap() const;  // it waits, or was answered just now

private:
    std::vector<std::function<void()>> early_;
    double earlyUntil_ = 0;
};
