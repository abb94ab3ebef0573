// One visit of a guest, as plain values: how far it has come, what is still wanted, how long the guest has waited and
// will wait. The rules of an evening ask these values, and PlayerController shows them.
#pragma once

#include <array>

#include "core/state/OneEvening.h"

struct Visit {
    // A served guest waits for the dishes that are still in the air. Once all have gone out of the door, the evening
    // may end.
    enum class Stage : unsigned char { Called, ComingIn, Waiting, Served, Leaving, Gone };
    enum class Mood : unsigned char { Content, Sad, Angry };

    static constexpr float kAngry = 0.8f;  // the part of the patience that is gone when a guest gets angry

    // These two stay from visit to visit, as the same people come again and again.
    bool isNoel = false;        // a festive guest, who pays and tips double
    bool isVipEndless = false;  // a star guest: no dish calms her, and her anger spreads

    Stage stage = Stage::Called;
    bool isAway = true;         // this guest is out of sight, and may be called in again
    bool leftUnserved = false;  // this guest went hungry, or was sent away
    int place = 0;              // the number of the place at the counter

    int Food_ID = 0;              // the kind of order; one that is set before the guest reaches the counter is kept
    std::array<int, 3> idFood{};  // codes of the dishes still wanted; 0 is none

    int TimeCus = 0;   // seconds that this guest waits before leaving hungry
    float waited = 0;  // seconds that this guest has waited since the last dish
    int bonus = 0;     // the tip

    void Begin(int at, const OneEvening& tonight);
    void Wait(float seconds, const OneEvening& tonight);
    // Takes a dish that is wanted, and returns its place in the bubble.
    int Take(int dish, const OneEvening& tonight);
    void TakeAll();  // takes all dishes that are still missing
    void Leave();

    bool Waits() const { return stage == Stage::Waiting; }  // this guest stands at the counter, and waits for a dish
    bool IsToBeServed() const { return stage <= Stage::Waiting; }
    bool IsServed() const { return stage == Stage::Served; }
    bool IsLeaving() const { return stage >= Stage::Leaving; }
    bool HasOrdered() const { return stage >= Stage::Waiting; }
    bool Wants(int dish) const;
    bool WantsNothing() const { return idFood == std::array<int, 3>{}; }
    int Pays(int price) const { return isNoel ? 2 * price : price; }

    // What is left of the patience, from 1 to 0.
    float Patience() const;
    void SetPatience(float left);
    // Where customers are counted, a part of their patience is gone when they come in.
    static float PatienceAtFirst(const OneEvening& tonight);
    Mood HowPatient() const;

private:
    void OrderDone();
};
