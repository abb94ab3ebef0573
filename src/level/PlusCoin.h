// Shows what a served dish brought: "+13" rises from the counter before the guest, and fades.
#pragma once

#include "engine/stage/Object.h"
#include "ui/popups/Parts.h"

class Text;

class PlusCoin final : public Component {
public:
    Ref<Text> txtNUmber = Words(object["txtNUmber"]);

    static void Rise(int coins, const Object& dish);

private:
    void Add(int coins);

    int coins_ = 0;
    Vec2 place_;
    Colour colour_;
};
