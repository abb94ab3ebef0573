// Further things for a kitchen. No drawing has them.
#pragma once

#include "engine/picture/Image.h"
#include "ui/popups/Parts.h"

// A cake plate that is decorated picture by picture: one icing, and one thing on top of it.
class CakeDish final : public Component {
public:
    Ref<Image> topping1 = Drawn(object["topping1"]);
    Ref<Image> topping2 = Drawn(object["topping2"]);

    void ClickPink() const { Lay(*topping1, "pink"); }
    void ClickWhite() const { Lay(*topping1, "white"); }
    void ClickChocolateIcing() const { Lay(*topping1, "chocolate"); }
    void ClickStrawberry() const { Lay(*topping2, "strawberry"); }
    void ClickChocolateFlake() const { Lay(*topping2, "flake"); }
    void ClickBlueburry() const { Lay(*topping2, "blueberry"); }
    void RefreshDish() const;  // the plate goes, too

private:
    static void Lay(Image& layer, std::string_view food);
};

// Beside the sushi bar's menu board: notices when nobody has touched the things around it for a while.
class IdleClock final : public Component {
public:
    static inline Ref<IdleClock> intance;

    bool isShowingHandAnimation = false;  // a hand could point at the board from now on
    float timecount = 0;

    void OnStart() override { intance = *this; }
    void OnFrame() override;
};

// One of those things.
class EventTap final : public Component {
public:
    void OnPress(const Touch&) override;
};
