// How a booster helps in the middle of an evening. Each of the three has an evening that begins with guests who need
// it; and when a guest gets angry for the first time, the cook recommends the lollipop.
#pragma once

#include "engine/time/Task.h"
#include "lessons/EveningLesson.h"

class TutorialBoostGamePlay final : public EveningLesson<TutorialBoostGamePlay> {
public:
    static constexpr std::string_view kAngryKey = "TutorialCustomerAngry";  // the lesson that recommends the lollipop

    // Each step's number also stands in the key of its words.
    enum Step {
        Starving,
        TapLollipop,
        Sweetened,
        LongFaces,
        TapHappyHour,
        AllSmile,
        AllAngry,
        TapGroceries,
        FirstAngryGuest,
    };

    TutorialBoostGamePlay();

    bool HoldsGuestsBack(int guests) const override;
    void Receive(PlayerController& guest) override;
    int OrderKind(int guests, int drawn) override;
    bool TeachesBoosters() const override { return true; }

    void OnCreate() override;
    void OnDisable() override;

    void Begin();  // begins the lesson that is due this evening, if there is one

private:
    Task AwaitGuests(Step step);
    void OnAngryGuest(PlayerController& guest);
    void OnUsed();

    Ref<Object> pause_;
};
