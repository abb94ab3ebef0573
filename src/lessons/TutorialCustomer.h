// Explains what it means when a guest leaves hungry for the first time.
#pragma once

#include "lessons/Hint.h"

class TutorialCustomer final : public Hint<TutorialCustomer> {
public:
    static constexpr std::string_view kKey = "TutorialCustomer";

    TutorialCustomer();

    bool Detains(const PlayerController* guest) const override;
};
