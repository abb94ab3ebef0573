// Does the sums of an evening once more: every guest, coin and star must count once, and nothing may change while the
// player looks elsewhere.
#pragma once

#include <string>

#include "Complain.h"
#include "engine/stage/Object.h"

class GameManage;

class Accounts {
public:
    void AfterFrame(const Complain& complain);

private:
    struct Evening {
        int seconds = 0;   // left
        int guests = 0;    // who have come in
        float waited = 0;  // seconds that all guests together have waited
        float cooking = 0;

        bool operator==(const Evening&) const = default;
    };

    void SeeWhetherItRests(const Complain& complain);
    void CountPay(const Complain& complain);
    void CountGuests(const Complain& complain);
    static Evening AsItStands();

    Ref<GameManage> level_;
    int served_ = 0;
    int countedBefore_ = 0, counted_ = 0;  // for the goals of the day
    int coins_ = 0, stars_ = 0, starsOfLevel_ = 0;
    bool wasWon_ = false;
    bool wasAway_ = false;
    Evening evening_;
    int moves_ = 0;  // frames in which evening_ went on while the player looked elsewhere
};
