// The first time that a guest leaves hungry.
#pragma once

#include "lessons/Hint.h"

class TutorialCustomer final : public Hint<TutorialCustomer> {
public:
    static constexpr std::string_view kKey = "TutorialCustomer";

    Ref<Object> guest;

    TutorialCustomer();

    void Explain(const Ref<Object>& whoLeaves);
    bool Detains(const PlayerController* who) const override;
};
