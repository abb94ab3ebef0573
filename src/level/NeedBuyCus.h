// The limit is used up and the goal missed: three more customers, or half a minute more. It is offered as long as it
// can still win (Reach.h), also by being bought again.
#pragma once

#include "level/SecondChance.h"

class NeedBuyCus final : public SecondChance {
public:
    enum class Help : bool { Customers, Time };

    static inline Ref<NeedBuyCus> intance;  // the one that opened last

    explicit NeedBuyCus(Help help);

    void OnEnable() override;

private:
    void GoOn(Verdict& verdict) override;
    void GiveUp(Verdict& verdict) override;
};
