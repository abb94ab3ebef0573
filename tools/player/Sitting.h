// A sitting: from a start of the game until the player has come far enough, or puts the game away.
#pragma once

#include <deque>
#include <optional>
#include <string>
#include <tuple>

#include "Chronicler.h"
#include "Journey.h"
#include "Newcomer.h"
#include "Watch.h"

class Sitting {
public:
    enum End { Arrived, Stuck, PutAway };

    struct Mood {
        double length = 0;      // seconds; then it is put away, as soon as the map is seen
        bool isKilled = false;  // the game is killed in the middle of whatever is going on
        bool isTired = false;   // slow, and out for stars that aren't needed, until no heart is left
    };

    Sitting(const Trip& trip, Mood mood, Diary& diary);

    End Play();
    End Romp();  // of the monkey

private:
    // Numbers of which at least one changes as long as the player gets on.
    using Standing = std::tuple<int, int, int, int, int, int, int>;

    void Step();
    void MakeUpMind();
    bool WaitForHeart();
    bool GetsOn();
    bool Complain(const std::string& what) const;  // tells it, and answers false
    void Remember(std::string_view what);

    const Trip& trip_;
    Mood mood_;
    Diary& diary_;
    std::optional<Chronicler> chronicler_;  // the monkey has none
    Hand hand_;
    Watch watch_;
    Newcomer player_;
    int onMap_ = 0;   // frames
    int forFun_ = 0;  // levels that were played for fun
    std::deque<std::string> taps_;
    Standing standing_{};
    double since_ = 0;
};
