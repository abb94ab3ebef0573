// The first time that a guest leaves hungry.
#pragma once

#include "lessons/Hint.h"

class TutorialCustomer final : public Hint<TutorialCustomer> {
public:
    static constexpr std::string_view kKey = "TutorialCustomer";

    void FinishTutorial() { Learnt(); }

    void Explain(const Ref<Object>& guest);
    bool Detains(const PlayerController* guest) const override;

private:
    Ref<Object> guest_;
};
