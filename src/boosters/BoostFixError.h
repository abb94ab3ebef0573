// The player has broken a rule of the evening. For gems it is forgiven, and the evening goes on: with three more guests
// or half a minute more, where only these can still win. So the player pays once.
#pragma once

#include "level/SecondChance.h"

class BoostFixError final : public SecondChance {
public:
    static inline Ref<BoostFixError> intance;

    Ref<Text> txtRule = Words(panel["txtRule"]);
    Ref<Object> Burnt = panel["Burnt"], Binned = panel["Binned"], Left = panel["Left"];  // emblems of the mishaps

    BoostFixError();

    void OnEnable() override;

private:
    void ShowWhatHappened();
    void SayWhatIsAtStake();
    void ShowWhoLeft();
    void GoOn(Verdict& verdict) override;

    bool bringsMore_ = false;  // guests or seconds: without them the pardon couldn't win
};
