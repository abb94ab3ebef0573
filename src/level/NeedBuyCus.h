// Offers three more customers, or half a minute more, whenever the limit is used up and the goal missed.
#pragma once

#include "level/SecondChance.h"

class NeedBuyCus final : public SecondChance {
public:
    enum class Help : bool { Customers, Time };

    static inline Ref<NeedBuyCus> intance;  // the offer that opened last

    explicit NeedBuyCus(Help help);

    void OnEnable() override;

private:
    void GoOn(Verdict& verdict) override;
    void GiveUp(Verdict& verdict) override;
};
