// Watches the windows that open over a scene. One that opens by itself must not be tapped away, or take a payment,
// before the player can have read it; and no two of them may open over each other.
#pragma once

#include <string>
#include <vector>

#include "Complain.h"
#include "engine/stage/Object.h"

class Hand;

class Windows {
public:
    void AfterTaps(const Complain& complain);
    void AfterFrame(const Hand& hand, const Complain& complain);

private:
    struct Open {
        Ref<const Object> window;
        std::string name;
        double since = 0;
        bool isAsked = false;

        bool IsUnread() const;
    };
    struct Purse {
        int coins = 0, gems = 0, hearts = 0;
    };

    void Note(bool isAsked, const Complain& complain);
    static Purse InPurse();

    std::vector<Open> open_;
    Purse purse_;
    bool wasLoading_ = false;
};
