// Offers a second chance after a broken rule: for gems the evening goes on. Where only more guests or more time can
// still win, three guests or half a minute are included, so the player pays just once.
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

    bool bringsMore_ = false;  // the offer includes guests or seconds, as nothing could be won without them
};
